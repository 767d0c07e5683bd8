import type { Feature } from './Feature';
import { counts } from './goods';
import { playerState } from './Player';

/** One piece of equipment; the client knows the rest from its tables. */
export interface Equipment {
  id: number;
  itemId: number;
  /** The hero who wears it; 0 in the bag. */
  belongPid: number;
  enhanceLv: number;
}

/** Weapon, helmet, armour and boots of a recruit. */
const FIRST_SET = [1011, 1012, 1013, 1014];

let latest = 5000;

/** The equipment that a player has. */
export const equipment = playerState(() =>
  FIRST_SET.map((itemId): Equipment => ({ id: ++latest, itemId, belongPid: 0, enhanceLv: 0 })),
);

enum Table {
  item = 1,
  chip = 2,
}

/** What the player holds, told in full at each login. */
export const bag: Feature = {
  enter(player) {
    const things = (['item', 'chip'] as const).flatMap((code) =>
      counts(player, code).map(([itemId, num]) => ({
        tableType: Table[code],
        id: itemId,
        itemId,
        num,
        redStatus: 0,
        bagType: 1,
      })),
    );
    player.push(6001, things);
    player.push(6003, equipment(player));
  },
};
