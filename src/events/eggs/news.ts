import { type LogEntry, RecordDefinition, type RecordVo } from '../../core/tables/RecordDefinition';
import type { ChatLine } from '../../social/chat/ChatLine';

/** The log of who has won what, and the broadcast that tells it to everybody. */
export const EGG_LOG = 41;
const EGG_NEWS = 170;

const GOLD = '#ffc527';
const BLUE = '#6ddde6';

/** Without the space that parts it from a time. */
const textOf = (row: RecordVo | undefined, params = ''): string[] =>
  row ? [row.broadcast(params, GOLD, BLUE).trimStart()] : [];

/** What a broadcast says of the eggs, as styled text: who in gold, what in blue. Others say nothing. */
export function newsOf(line: ChatLine | undefined): string[] {
  if (!line || !('broadcast' in line) || line.broadcast.id !== EGG_NEWS) return [];
  const { id, params } = line.broadcast;
  return textOf(RecordDefinition.instance.getRecordVo(id), params);
}

/** The same for the lines of the log, the newest first. */
export function loggedNews(entries: readonly LogEntry[]): string[] {
  return [...entries]
    .sort((a, b) => b.timeSec - a.timeSec)
    .flatMap(({ type, state, params }) => textOf(RecordDefinition.instance.getVo(type, state), params));
}
