import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Loads the mailbox. */
export class EmailInfoEvent extends mvcEvent('core.EmailInfoEvent') {}

/** Reads mails and claims what they carry. */
export class EmailReadInfoEvent extends mvcEvent('core.EmailReadInfoEvent') {
  constructor(readonly emailIdList: number[]) {
    super();
  }
}

export class EmailDelInfoEvent extends mvcEvent('core.EmailDelInfoEvent') {
  constructor(readonly emailIdList: number[]) {
    super();
  }
}
