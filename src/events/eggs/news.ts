import { type LogEntry, RecordDefinition, type RecordVo } from '../../core/tables/RecordDefinition';
import type { ChatLine } from '../../social/chat/ChatLine';

/** Id of the server's log of egg prizes. `EGG_NEWS` is the broadcast about the same prizes. */
export const EGG_LOG = 41;
const EGG_NEWS = 170;

const GOLD = '#ffc527';
const BLUE = '#6ddde6';

/** The text starts with a space that would separate it from a time. */
const textOf = (row: RecordVo | undefined, params = ''): string[] =>
  row ? [row.broadcast(params, GOLD, BLUE).trimStart()] : [];

/**
 * The text of a broadcast about the eggs, with the player in gold and the prize in blue. Empty for other broadcasts.
 */
export function newsOf(line: ChatLine | undefined): string[] {
  if (!line || !('broadcast' in line) || line.broadcast.id !== EGG_NEWS) return [];
  const { id, params } = line.broadcast;
  return textOf(RecordDefinition.instance.getRecordVo(id), params);
}

/** Like `newsOf`, but for the entries of the log, newest first. */
export function loggedNews(entries: readonly LogEntry[]): string[] {
  return [...entries]
    .sort((a, b) => b.timeSec - a.timeSec)
    .flatMap(({ type, state, params }) => textOf(RecordDefinition.instance.getVo(type, state), params));
}
