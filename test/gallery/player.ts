/*
 * Overwrites some fields of the shared role data with fixed values, sets the server clock to this
 * machine's time and puts a few things into the bag. Role fields not named here stay as they were.
 */
import { BagData } from '../../src/bag/inventory/BagData';
import { ServerClock } from '../../src/core/time/serverNow';
import { RoleData } from '../../src/heroes/RoleData';

/** Sets up a player who has played for a while. */
export function meetPlayer(): void {
  Object.assign(RoleData.instance, {
    pid: 1,
    nickName: '云中鹤',
    level: 42,
    vip: 3,
    dungeonId: 60,
    gold: 12_880,
    copper: 3_456_000,
    hero_exp: 52_000,
  });
  ServerClock.instance.mvcTime = Date.now();
  for (const [type, itemId, number] of [
    ['item', 101, 12],
    ['item', 113, 340],
    ['chip', 20101, 64],
  ] as const)
    BagData.instance.changeBag({ type, itemId, number });
}
