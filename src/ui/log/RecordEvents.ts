import { mvcEvent } from '../../core/mvc/MvcEvent';
import type { LogEntry } from '../../core/tables/RecordDefinition';

export interface LogReply {
  /** What happened on the whole server, and to the player. */
  allLog?: LogEntry[];
  selfLog?: LogEntry[];
}

/** Asks for what happened in one feature, and says who takes the answer. */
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
