/*
 * Exchanges a code for its gift and remembers it per player, so that a second try is refused.
 */
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { playerState } from '../Player';

const [UNKNOWN, USED] = [100150, 100151];

/** Codes that bring a gift. Each works once for every player. */
const CODES: Record<string, string> = {
  WELCOME: '[gold:0:100];[copper:0:50000]',
  HEROES: '[item:102:3];[item:112:20]',
};
const used = playerState(() => new Set<string>());

export const feature: Feature = {
  replies: {
    EXCHALLEGE_TAKE(player, { code }: { code: string }) {
      // The cleaned form is also what gets remembered, so " welcome " and WELCOME count as one
      // code.
      const key = code.trim().toUpperCase();
      const reward = Object.hasOwn(CODES, key) ? CODES[key]! : refuse(UNKNOWN);
      if (used(player).has(key)) refuse(USED);
      used(player).add(key);
      gain(player, reward);
      return reward;
    },
  },
};
