import { MINUTE } from '../../../src/core/time/units';
import { findRow, findRows } from '../../tables/pack';
import { activity, ownsFund, tellActivities } from '../activities';
import { now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, spend, times } from '../goods';
import { type Player, playerState } from '../Player';
import { speedUp } from '../speedUp';
import { tuningText } from '../tuning';

enum Refused {
  noPool = 100225,
  noSlot = 100327,
  notReady = 100141,
}

const TAVERN = 118;
/** The activity in which the player names the hero they would like. */
const WISHES = 230;

/** By quality: how often a hero comes, and for how many minutes a guest stays in the tavern before joining. */
const CHANCES = [0, 50, 34, 13, 3];
const MINUTES = [0, 1, 10, 20, 40];
const BEST = 4;
/** After how many draws one of the best heroes comes at the latest. */
const PATIENCE = { tavern: 30, pool: 50 };
/**
 * Like `PATIENCE`, but for the first of the best heroes that a newcomer draws. The tokens of a newcomer last that
 * long.
 */
const FIRST_LUCK = { [TAVERN]: 10, 2093: 3 };
/** A newcomer's first guest is 赵云, who joins at once. */
const FIRST_GUEST = 204;
const FUND = 271;
/** Tuning value: above which player levels the second and the third slot open. */
const SLOT_LEVELS = 367;

interface Guest {
  heroId: number;
  /** When the guest is ready to join, in ms. */
  endTime: number;
  shopHallId: number;
  time: number;
}

const tavern = playerState((player) => ({
  card: (player.isVeteran ? { 1: guest(205, 0), 2: guest(303, 3), 3: guest(401, 40) } : {}) as Partial<
    Record<string, Guest>
  >,
  isFirst: player.isNewcomer,
  /** How many draws are left until one of the best is sure to come, by pool. */
  left: (player.isNewcomer ? { ...FIRST_LUCK } : {}) as Record<number, number>,
}));

const guest = (heroId: number, minutes: number): Guest => ({
  heroId,
  endTime: now() + minutes * MINUTE,
  shopHallId: TAVERN,
  time: minutes,
});

/** The slots and counters, which each answer holds. */
function state(player: Player, pool = TAVERN) {
  const { card, left } = tavern(player);
  return { card, up: left[pool] ?? PATIENCE.pool, ssr: left[TAVERN] ?? PATIENCE.tavern };
}

/** Draws a hero from a pool: one of the best if the player has waited long enough. */
function draw(player: Player, pool: number): number {
  const { left } = tavern(player);
  const patience = pool === TAVERN ? PATIENCE.tavern : PATIENCE.pool;
  const waiting = (left[pool] ?? patience) - 1;
  const quality = waiting <= 0 ? BEST : pick([1, 2, 3, 4], (one) => CHANCES[one]!);
  left[pool] = quality === BEST ? patience : waiting;
  const featured = findRows('recruit_box', { shop_hall_id: pool });
  const wish = activity(player, pool)?.paramMap.heroid;
  if (quality === BEST && featured.length > 0) return Number(wish || pick(featured).hero_id);
  return Number(pick(findRows('hero_list', { quality })).id);
}

/** The slots that are open to the player and empty. */
function emptySlots(player: Player): number[] {
  const [second, third] = tuningText(SLOT_LEVELS).split(';').map(Number);
  const open = [true, player.level > second!, player.level > third!, ownsFund(player, FUND)];
  return [1, 2, 3, 4].filter((slot) => open[slot - 1] && !tavern(player).card[slot]);
}

/** Seats a hero in each of these slots. */
function seat(player: Player, slots: number[]): void {
  pay(player, TAVERN, slots.length);
  for (const slot of slots) {
    const { card, isFirst } = tavern(player);
    tavern(player).isFirst = false;
    const heroId = isFirst ? FIRST_GUEST : draw(player, TAVERN);
    const minutes = isFirst ? 0 : MINUTES[Number(findRow('hero_list', { id: heroId })?.quality)];
    card[slot] = guest(heroId, minutes ?? 1);
  }
}

function pay(player: Player, pool: number, draws: number): void {
  const row = findRow('recruit_main', { shop_hall_id: pool });
  if (!row || !activity(player, pool)) refuse(Refused.noPool);
  spend(player, times(row.cost, draws));
  if (row.reward) gain(player, times(row.reward, draws));
  did(player, 'recruit', draws);
}

interface Slot {
  type: number;
}

/** New heroes. Some come to the tavern and must be entertained for a while, others join at once. */
export const feature: Feature = {
  replies: {
    RECRUITCHAX: (player, { shopHallId }: { shopHallId: number }) => state(player, shopHallId),
    RECRUITCHOUJ(player, { shopHallId, n }: { shopHallId: number; n: number }) {
      if (shopHallId === TAVERN) {
        seat(player, [emptySlots(player)[0] ?? refuse(Refused.noSlot)]);
        return state(player);
      }
      const draws = n === 10 ? 10 : 1;
      pay(player, shopHallId, draws);
      const heroIds = Array.from({ length: draws }, () => draw(player, shopHallId));
      gain(player, heroIds.map((id) => `[hero:${id}:1]`).join(';'));
      return { ...state(player, shopHallId), heroIds, status: 1 };
    },
    RECRUITALL(player) {
      const slots = emptySlots(player);
      if (slots.length === 0) refuse(Refused.noSlot);
      seat(player, slots);
      return state(player);
    },
    RECRUITLINGQ(player, { type }: Slot) {
      const { card } = tavern(player);
      const ready = card[type];
      if (!ready || ready.endTime > now()) return refuse(Refused.notReady);
      delete card[type];
      gain(player, `[hero:${ready.heroId}:1]`);
      return { ...state(player), heroId: ready.heroId };
    },
    RECRUITEND(player, { type }: Slot) {
      finish(player, [tavern(player).card[type] ?? refuse(Refused.notReady)]);
      return state(player);
    },
    RECRUITENDALL(player) {
      finish(
        player,
        Object.values(tavern(player).card).filter((one) => one !== undefined),
      );
      return state(player);
    },
    RECRUIT_BAOCUN(player, { heroid }: { heroid: number }) {
      const isFeatured = findRow('recruit_box', { shop_hall_id: WISHES, hero_id: heroid });
      const wishes = activity(player, WISHES);
      if (!isFeatured || !wishes) return refuse(Refused.noPool);
      wishes.paramMap = { heroid };
      tellActivities(player, WISHES);
      return {};
    },
  },
};

function finish(player: Player, guests: Guest[]): void {
  const waiting = guests.filter(({ endTime }) => endTime > now());
  speedUp(player, 'recruiting', ...waiting.map(({ endTime }) => endTime - now()));
  // The clocks of phones may be a little behind.
  for (const one of waiting) one.endTime = now() - 1000;
}
