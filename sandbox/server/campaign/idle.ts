import type { Income } from '../../../src/campaign/BattleData';
import { MINUTE } from '../../../src/core/time/units';
import { findRow } from '../../tables/pack';
import { holdsCard, LIFETIME_CARD, MONTHLY_CARD } from '../activities';
import { attempt } from '../attempts';
import { now } from '../clock';
import { did } from '../deeds';
import type { Feature } from '../Feature';
import { gain, sumOf } from '../goods';
import { tuning } from '../tuning';
import '../heroes/lord';
import { type Player, playerState } from '../Player';

const MOST_HOURS = 107;
const QUICK_FIGHTS = 7;
const LORD_EXP = 'lord_exp:0';
/** Tuning value: how many percent more copper and experience for heroes the lifetime card brings. */
const MORE_SPOILS = 103;
/** Items that the heroes find, and how many a minute: a book every half hour, an invitation every four hours. */
const FINDS = [
  ['item:112', 1 / 30],
  ['item:101', 1 / 240],
] as const;
/** A new player's chest starts with the earnings of this time. */
const BEFORE_THE_FIRST_LOGIN = 40 * MINUTE;
/** Only after an absence longer than this is the player told what it has brought. */
const LONG = 5 * MINUTE;

const chest = playerState(() => ({
  /** When the chest was last emptied, and when its owner was last online. */
  since: now() - BEFORE_THE_FIRST_LOGIN,
  seen: now(),
  stopTelling() {},
}));

/** Other things that fill the chest, such as buildings: what they bring, and how much of it is in the chest now. */
export const sources: {
  income(player: Player): Income;
  waiting(player: Player): string;
  emptied(player: Player): void;
}[] = [];

/** All that the player earns over time. Each key is the number of minutes in which its rewards are earned once. */
export const allIncome = (player: Player): Income =>
  Object.assign({ 60: output(player, 60, /^(?!lord_exp)/) }, ...sources.map(({ income }) => income(player)));

function seconds(player: Player, at = now()): number {
  const most = 3600 * tuning(MOST_HOURS);
  return Math.min(most, Math.floor((at - chest(player).since) / 1000));
}

/** The minutes since `from` in which the chest was filling. A full chest gains nothing. */
export const minutesFilled = (player: Player, from: number): number =>
  (seconds(player) - Math.max(0, seconds(player, from))) / 60;

/** What the heroes earn in so many minutes, by the player's stage and level. `codes` tells which rewards count. */
function output(player: Player, minutes: number, codes = /./): string {
  const { dungeonId, level } = player;
  const stage = findRow('battle', { id: dungeonId });
  const lord = findRow('lord', { level });
  const perMinute = `${lord?.lord_exp_reward};${stage?.offline_reward}`;
  const { mcardAdd, lcardAdd } = cards(player);
  const spoils = holdsCard(player, LIFETIME_CARD) ? 1 + tuning(MORE_SPOILS) / 100 : 1;
  const raised: Partial<Record<string, number>> = {
    [LORD_EXP]: mcardAdd + lcardAdd - 1,
    'copper:0': spoils,
    'hero_exp:0': spoils,
  };
  const brought = [...perMinute.matchAll(/\[(\w+:0):(\d+)\]/g)].map(
    ([, thing = '', count]) => [thing, Number(count)] as const,
  );
  return [...brought, ...FINDS]
    .map(([thing, count]) => [thing, Math.floor(count * minutes * (raised[thing] ?? 1))] as const)
    .filter(([thing, count]) => count > 0 && codes.test(thing))
    .map(([thing, count]) => `[${thing}:${count}]`)
    .join(';');
}

const content = (player: Player) => ({
  award: sumOf([output(player, seconds(player) / 60), ...sources.map(({ waiting }) => waiting(player))]),
  timeNum: seconds(player),
});

/** The two factors by which the monthly card raises the lord's experience. */
function cards(player: Player) {
  const bonus = (id: number) => (holdsCard(player, MONTHLY_CARD) ? 1 + tuning(id) / 100 : 1);
  return { mcardAdd: bonus(103), lcardAdd: bonus(104) };
}

function tellChest(player: Player): void {
  chest(player).seen = now();
  player.push(1304, { ...cards(player), ...content(player) });
  player.push(1316, allIncome(player));
}

function welcome(player: Player): void {
  const { seen } = chest(player);
  const offlineTime = Math.floor((now() - seen) / 1000);
  if (offlineTime * 1000 < LONG) return;
  const award = output(player, minutesFilled(player, seen), /^lord_exp/);
  player.push(1315, { ...cards(player), award, offlineTime });
}

/** What the heroes earn while the player does nothing. */
export const feature: Feature = {
  enter: welcome,
  tell(player) {
    const state = chest(player);
    tellChest(player);
    state.stopTelling();
    // biome-ignore lint/style/noRestrictedGlobals: when the clock jumps by a month, no push must come for each minute of it.
    const clock = setInterval(() => {
      if (player.connection) tellChest(player);
      else clearInterval(clock);
    }, MINUTE).unref();
    state.stopTelling = () => clearInterval(clock);
  },
  replies: {
    QUICK_REWARDALL: content,
    QUICK_REWARDLQU(player) {
      const { award } = content(player);
      Object.assign(chest(player), { since: now(), seen: now() });
      for (const { emptied } of sources) emptied(player);
      gain(player, award);
      did(player, 'idle.claim');
      return { award };
    },
    QUICK_FIGHT(player) {
      const { price, price_add } = findRow('vip_permission', { id: QUICK_FIGHTS })!;
      attempt(
        player,
        'vip_permission',
        QUICK_FIGHTS,
        (used) => `[gold:0:${Number(price) + used * Number(price_add)}]`,
      );
      const award = output(player, 60);
      gain(player, award);
      did(player, 'idle.quick');
      return { award };
    },
  },
};
