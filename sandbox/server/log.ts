import { findRow } from '../tables/pack';
import { shared } from './allOrNothing';
import { now } from './clock';
import type { Feature } from './Feature';
import { type Player, playerState } from './Player';

interface Line {
  type: number;
  state: number;
  timeSec: number;
  params: string;
}

const KEPT = 500;
const SHOWN = 50;

const own = playerState((): Line[] => []);
const everybodys: Line[] = shared([]);

type Params = (string | number)[];

function write(lists: Line[][], type: number, row: number, params: Params): void {
  if (!findRow('wf_log', { function: type, type: row }))
    throw new Error(`The table "wf_log" has no line ${row} of function ${type}`);
  const line = { type, state: row, timeSec: Math.floor(now() / 1000), params: params.join('#') };
  for (const lines of lists) {
    lines.unshift(line);
    lines.splice(KEPT);
  }
}

/**
 * Writes a line into a log that players can open. `type` and `row` are the columns "function" and "type" of the table
 * `wf_log`, and `params` are the values for its text. Everybody reads the line, so it has to name the player.
 */
export function log(player: Player, type: number, row: number, ...params: Params): void {
  write([own(player), everybodys], type, row, params);
}

/** Like `log`, for a line that only the player reads: "you have lost". */
export function logOwn(player: Player, type: number, row: number, ...params: Params): void {
  write([own(player)], type, row, params);
}

/** The red dots of logs about what others have done to a player, by the log's type. */
const DOTS: Partial<Record<number, number>> = { 25: 2, 26: 10, 27: 5, 211: 26 };
const unread = playerState(() => new Set<number>());

/** Like `logOwn`, for what another player has done to this one. The log has a red dot until the player has read it. */
export function logNews(player: Player, type: number, row: number, ...params: Params): void {
  logOwn(player, type, row, ...params);
  unread(player).add(type);
  player.push(6006, [DOTS[type]]);
}

function tellNews(player: Player): void {
  const dots = [...unread(player)].map((type) => DOTS[type]);
  if (dots.length > 0) player.push(6006, dots);
}

export const feature: Feature = {
  tell: tellNews,
  replies: {
    RECORD_INFO(player, { logType }: { logType: number }) {
      unread(player).delete(logType);
      const ofType = (lines: Line[]) => lines.filter(({ type }) => type === logType).slice(0, SHOWN);
      return { allLog: ofType(everybodys), selfLog: ofType(own(player)) };
    },
  },
};
