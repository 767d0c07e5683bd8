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
const everybodys: Line[] = [];

type Params = (string | number)[];

function write(lists: Line[][], type: number, row: number, params: Params): void {
  const line = { type, state: row, timeSec: Math.floor(now() / 1000), params: params.join('#') };
  for (const lines of lists) {
    lines.unshift(line);
    lines.splice(KEPT);
  }
}

/**
 * Writes a line into a log that players can open: `type` and `row` are the columns "function" and "type" of
 * `wf_log`, the params what its text lists. Everybody reads it, so it names the player.
 */
export function log(player: Player, type: number, row: number, ...params: Params): void {
  write([own(player), everybodys], type, row, params);
}

/** The same for a line that only he reads: "you have lost". */
export function logOwn(player: Player, type: number, row: number, ...params: Params): void {
  write([own(player)], type, row, params);
}

/** Who wants to know that a player has looked into a log, by its type. */
export const whenRead: Partial<Record<number, (player: Player) => void>> = {};

export const feature: Feature = {
  replies: {
    RECORD_INFO(player, { logType }: { logType: number }) {
      whenRead[logType]?.(player);
      const ofType = (lines: Line[]) => lines.filter(({ type }) => type === logType).slice(0, SHOWN);
      return { allLog: ofType(everybodys), selfLog: ofType(own(player)) };
    },
  },
};
