import { mvcEvent } from '../../core/mvc/MvcEvent';

interface Mails {
  emailIdList: number[];
}

/** Requests the mailbox. */
export class EmailInfoEvent extends mvcEvent('core.EmailInfoEvent') {}

/** Reads mails and claims their gifts. */
export class EmailReadInfoEvent extends mvcEvent<Mails>('core.EmailReadInfoEvent') {}

/** Deletes mails. */
export class EmailDelInfoEvent extends mvcEvent<Mails>('core.EmailDelInfoEvent') {}
