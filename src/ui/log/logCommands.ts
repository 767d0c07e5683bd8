import { Common } from '../../core/Common';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { type LogEntry, RecordDefinition } from '../../core/tables/RecordDefinition';
import { Consoles } from './Consoles';
import type { ConsoleEvent, RecordEvent } from './RecordEvents';
import { RecordPanel } from './RecordPanel';

export interface LogReply {
  /** What happened on the whole server, and to the player. */
  allLog?: LogEntry[];
  selfLog?: LogEntry[];
}

/** Screens that have asked for a log themselves take it; the first that wants it gets it. */
export const logTakers: ((reply: LogReply) => boolean)[] = [];

/** The newest lines first, as styled text; lines of an unknown kind are left out. */
export function logText(entries: LogEntry[]): string {
  return [...entries]
    .sort((a, b) => b.timeSec - a.timeSec)
    .flatMap((entry) => RecordDefinition.instance.getVo(entry.type, entry.state)?.getTxt(entry) ?? [])
    .join('\n');
}

/** Loads a log. */
export class RecordCommand implements ICommand<RecordEvent> {
  execute({ logType }: RecordEvent): void {
    Common.service.send(RmList.RECORD_INFO, { logType }, this.result, this);
  }

  result(ok: boolean, reply?: LogReply): void {
    if (!ok || !reply || logTakers.some((take) => take(reply))) return;
    RecordPanel.instance.setData(reply);
  }
}

export class ConsoleCommand implements ICommand<ConsoleEvent> {
  execute({ txt }: ConsoleEvent): void {
    Common.service.send(RmList.CONSOLE_REQUEST, { txt }, this.result, this);
  }

  result(ok: boolean): void {
    Consoles.trace(ok ? '发送成功！' : '发送失败！');
  }
}
