import { table } from '../../core/tables/Definition';
import { EmailVo } from './EmailVo';

/** What mails say. */
export class EmailDefinition extends table('email', EmailVo, 'emailId') {}
