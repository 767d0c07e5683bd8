import { type LogEntry, RecordDefinition } from '../../../core/tables/RecordDefinition';
import type { ChatLine } from '../../../social/chat/ChatLine';

/** The log of who has won what, and the broadcast that tells it to everybody. */
export const EGG_LOG = 41;
const EGG_NEWS = 170;

const GOLD = '#ffc527';
const BLUE = '#6ddde6';

/** What a broadcast says of the eggs, as styled text: who in gold, what in blue. Others say nothing. */
export function newsOf(line: ChatLine | undefined): string[] {
  if (!line || !('broadcast' in line) || line.broadcast.id !== EGG_NEWS) return [];
  const { id, params } = line.broadcast;
  return [RecordDefinition.instance.getRecordVo(id)?.broadcast(params, GOLD, BLUE) ?? ''];
}

/** The same for the lines of the log, the newest first. */
export function loggedNews(entries: readonly LogEntry[]): string[] {
  return [...entries]
    .sort((a, b) => b.timeSec - a.timeSec)
    .flatMap(
      ({ type, state, params = '' }) =>
        RecordDefinition.instance.getVo(type, state)?.broadcast(params, GOLD, BLUE) ?? [],
    );
}
