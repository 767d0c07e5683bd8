/*
 * Runs a tower in which each player climbs floor by floor for as long as the event lasts. Turning
 * a card sets `face`, the fight takes its prize from floor and face, and a win that has been seen
 * raises the floor and clears the face. All of this lives in `climbs`, which starts afresh with
 * each round of the event and also feeds the ranking. Coins are ordinary goods, but the event
 * carries a copy of their number that has to be refreshed whenever they change.
 */
import { WarType } from '../../../src/battle/WarType';
import { findRows } from '../../tables/pack';
import { activity, contests, lastingShops, roundState, starts, tellActivities } from '../activities';
import { attempt } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { hearDeeds } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { count, gain, times } from '../goods';
import { neighbours } from '../neighbours';
import type { Player } from '../Player';
import { type Ranked, ranking, rankings } from '../rankings';
import { deals } from '../shop/shops';
import { tuning } from '../tuning';

const EVENT = 54;
const ATTEMPTS = 27;
/** Tuning value: the highest floor. */
const TOP = 181;
const FACES = 4;
const COIN = 'hd_gold1';
const [NOT_RUNNING, NOTHING] = [100225, 100141];

/**
 * Neighbours get a head start so that the ranking is not empty: the first stands on floor 48, the
 * next on 47, and none below 2. Everyone else starts on floor 1.
 */
const climbs = roundState({ activity: EVENT }, (player) => {
  const place = neighbours.indexOf(player);
  // `before` is the floor that the player has just cleared, until the client has been told of it.
  return { floor: place >= 0 ? Math.max(2, 48 - place) : 1, face: 0, before: 0 };
});
// `floor` is the one to be fought next, so the ranking counts one less. A player who has cleared
// nothing has 0.
rankings.floor = (player) => climbs(player).floor - 1;
contests[EVENT] = { by: 'floor', bands: 401 };
lastingShops.add(EVENT);
starts[EVENT] = (player) => ({ num: count(player, COIN) });

const runs = (player: Player) => activity(player, EVENT) ?? refuse(NOT_RUNNING);
const entry = ({ player: { pid, name, msid, pictureId }, rank, value }: Ranked) => ({
  pid,
  name,
  sid: msid,
  acsendLayer: value,
  picture: pictureId,
  rank,
});

/** A short message tells the player what they have bought. This shop shows it nowhere else. */
deals[EVENT] = (player, { goods, num }) => {
  const award = times(goods.reward, num);
  gain(player, award, true);
  return { award };
};

/** Higher floors bring more, and so do better cards. */
const prizeOf = (floor: number, face = 1) =>
  `[${COIN}:0:${4 + Math.ceil(floor / 5) + 2 * face}];[copper:0:${2000 + 400 * floor}]`;

/** A tower for the holidays. Each floor is a card, and then a fight. */
export const feature: Feature = {
  veteran(player) {
    climbs(player).floor = 23;
    gain(player, `[${COIN}:0:150]`);
    tellCoins(player);
  },
  replies: {
    WAR_CHINACHAXUN(player) {
      const own = climbs(player);
      // Reading `before` also resets it, so a cleared floor is reported once. When it is 0, the
      // spread below adds no fields.
      const { before: previousLayer } = own;
      own.before = 0;
      const [best] = ranking('floor', player).list;
      return {
        currLay: own.floor,
        firstInfo: best ? entry(best) : {},
        ...(previousLayer && { previousLayer, tt: true }),
      };
    },
    WAR_CHINAFANPZ(player) {
      runs(player);
      const own = climbs(player);
      // Clearing the highest floor leaves `floor` one above it, and that is where the climb stops.
      if (own.floor > tuning(TOP)) refuse(NOTHING);
      own.face = 1 + Math.floor(Math.random() * FACES);
      return own.face;
    },
    WAR_CHINAZHANDOU(player) {
      runs(player);
      const own = climbs(player);
      if (own.floor > tuning(TOP)) refuse(NOTHING);
      // Copied now, because the prize and the check in `seen` must refer to the floor that was
      // fought. Floor 23 with face 4 brings 4 + 5 + 8 = 17 coins; without a turned card the face
      // is 0 and adds none.
      const { floor, face } = own;
      const groups = findRows('monster_group', {}).filter(({ id }) => id?.startsWith('2500'));
      // Spreads the groups evenly over all floors. With 10 groups and 100 floors, floors 1 to 10
      // would use the first group and floor 11 the second.
      const group = groups[Math.floor(((floor - 1) * groups.length) / tuning(TOP))]?.id ?? '';
      const battle = fight(teamOf(player, WarType.TYPE1), wavesOf(group), [lordOf(player)]);
      attempt(player, 'vip_permission', ATTEMPTS);
      beginFight(player, WarType.TYPE21, battle, {
        prize: prizeOf(floor, face),
        seen(won) {
          // If the floor has changed since the fight began, for example because the event began
          // again, the win must not move the player.
          if (!won || own.floor !== floor) return;
          Object.assign(own, { floor: floor + 1, before: floor, face: 0 });
          tellCoins(player);
        },
      });
      return {};
    },
    WAR_CHINASAODANG(player) {
      runs(player);
      // A sweep repeats the last cleared floor at the lowest face, and leaves the floor as it is.
      const cleared = climbs(player).floor - 1;
      if (cleared < 1) refuse(NOTHING);
      attempt(player, 'vip_permission', ATTEMPTS);
      const reward = prizeOf(cleared);
      gain(player, reward);
      tellCoins(player);
      return reward;
    },
    WAR_CHINAPAIHB(player) {
      const { list, own } = ranking('floor', player);
      return { rank: list.map(entry), my: entry(own) };
    },
  },
};

/** The client also reads the player's coins from the event. */
function tellCoins(player: Player): void {
  const one = activity(player, EVENT);
  if (!one) return;
  one.num = count(player, COIN);
  tellActivities(player, EVENT);
}

hearDeeds((player, what) => {
  // Covers spending wherever it happens. The handlers above that give coins call `tellCoins`
  // themselves.
  if (what === `spend.${COIN}`) tellCoins(player);
});
