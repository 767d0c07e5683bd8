/*
 * Turns log entries into styled text and defines two server requests: a query that hands the
 * loaded log to the callback its event carries, and a command that sends a text and traces whether
 * it was accepted.
 */
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { type LogEntry, RecordDefinition } from '../../core/tables/RecordDefinition';
import { Consoles } from './Consoles';
import type { ConsoleEvent, LogReply, RecordEvent } from './RecordEvents';

/** The lines of a log as styled text, the newest first. Lines of an unknown kind are left out. */
export function logText(entries: LogEntry[]): string {
  // Sorts a copy, so the caller's array keeps its order. Entries at 10, 30 and 20 seconds come out
  // as 30, 20, 10.
  return [...entries]
    .sort((a, b) => b.timeSec - a.timeSec)
    .flatMap((entry) => RecordDefinition.instance.getVo(entry.type, entry.state)?.getTxt(entry) ?? [])
    .join('\n');
}

/** Loads a log. */
export class RecordCommand extends ServerQuery<RecordEvent, LogReply> {
  command = RmList.RECORD_INFO;

  override payload({ logType }: RecordEvent) {
    return { logType };
  }

  done(reply: LogReply = {}, { take }: RecordEvent): void {
    take(reply);
  }
}

export class ConsoleCommand extends ServerCommand<ConsoleEvent> {
  command = RmList.CONSOLE_REQUEST;

  override payload({ txt }: ConsoleEvent) {
    return { txt };
  }

  done(): void {
    Consoles.trace('发送成功！');
  }

  override refused(): void {
    Consoles.trace('发送失败！');
  }
}
