import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { LogEntry } from '../../core/tables/RecordDefinition';

export interface LogReply {
  /** What has happened on the whole server (`allLog`), and to the player (`selfLog`). */
  allLog?: LogEntry[];
  selfLog?: LogEntry[];
}

/** Asks what has happened in one feature. `take` gets the answer. */
export class RecordEvent extends mvcEvent('core.RecordEvent') {
  constructor(
    readonly logType: number,
    readonly take: (reply: LogReply) => void,
  ) {
    super();
  }
}

/** Sends a developer's command to the server. */
export class ConsoleEvent extends mvcEvent('core.ConsoleEvent') {
  constructor(readonly txt: string) {
    super();
  }
}
