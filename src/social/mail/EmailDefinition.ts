import { Definition, reader } from '../../core/tables/Definition';
import { EmailVo } from './EmailVo';

/** What mails say. */
export class EmailDefinition extends Definition<EmailVo> {
  static get instance(): EmailDefinition {
    return reader(EmailDefinition);
  }

  constructor() {
    super('email', EmailVo, 'emailId');
  }
}
