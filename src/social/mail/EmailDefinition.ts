import { table } from '../../core/tables/Definition';
import { EmailVo } from './EmailVo';

/** The templates of mails. */
export class EmailDefinition extends table('email', EmailVo, 'emailId') {}
