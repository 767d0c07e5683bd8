import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks for what happened in one feature. */
export class RecordEvent extends mvcEvent('core.RecordEvent') {
  constructor(readonly logType: number) {
    super();
  }
}

/** Sends a developer's command to the server. */
export class ConsoleEvent extends mvcEvent('core.ConsoleEvent') {
  constructor(readonly txt: string) {
    super();
  }
}
