/*
 * Keeps nine workshops and a warehouse for each player, all in the `halls` state. Requests name a
 * row of `market_build` by id, and the row's `build` tells which workshop is meant. Starting a
 * production pays its cost and stores an end time; no timer runs, since readiness is worked out
 * from the clock when it is needed. Collecting frees the slot and gives the goods, as long as the
 * warehouse has room. Raising a workshop or the warehouse spends goods first and then adds one
 * level.
 */
import { findRow, findRows, type Row } from '../../tables/pack';
import { now } from '../clock';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { counts, gain, spend } from '../goods';
import { logOwn } from '../log';
import { type Player, playerState } from '../Player';
import { tuning, tuningText } from '../tuning';
import { stallOf } from './stalls';

const BUILDS = [101, 102, 103, 104, 105, 106, 107, 108, 109];
/** The pages of the bag that make up the warehouse. */
const PAGES = ['10', '11'];
/**
 * Tuning values of the warehouse: its room, how much each level adds, the price of a level, how much that rises, and
 * the highest level.
 */
const [ROOM, MORE_ROOM, PRICE, MORE_PRICE, TOP] = [457, 458, 459, 460, 461];
/** The town's log, and its lines about finished goods and raised workshops. */
const [TOWN_LOG, MADE, RAISED] = [23, 1, 3];
const [CLOSED, BUSY, NOT_READY, FULL, HIGHEST] = [100141, 100331, 100332, 100333, 1501];

interface Slot {
  /** Id of the recipe's row in `market_build`. */
  id: number;
  /**
   * In whole seconds, while `now()` counts milliseconds; hence the factor of 1000 in `isReady`.
   */
  endTime: number;
}

const halls = playerState(() => ({
  levels: new Map(BUILDS.map((build) => [build, 1])),
  slots: new Map<number, Slot[]>(BUILDS.map((build) => [build, []])),
  warehouse: 1,
  hasBegun: false,
}));

/** Enough for three productions. Players find it there at their first visit. */
const FIRST_STOCK = '[item:1401:3];[market_material:0:15]';

function begin(player: Player): void {
  if (halls(player).hasBegun) return;
  halls(player).hasBegun = true;
  gain(player, FIRST_STOCK);
}

const rowOf = (id: number): Row => findRow('market_build', { id }) ?? refuse(CLOSED);
const rowsOf = (build: number) => findRows('market_build', { build });
/**
 * The first row of the workshop's current level. A request to raise the workshop must name exactly
 * the id of this row.
 */
const levelRow = (player: Player, build: number) =>
  rowsOf(build).find(({ level }) => Number(level) === halls(player).levels.get(build)) ?? refuse(CLOSED);

/**
 * One recipe for each product: the one that is being made, or the best that the workshop has reached, or the first,
 * which is still locked.
 */
function recipes(player: Player, build: number): number[] {
  const { levels, slots } = halls(player);
  const level = levels.get(build) ?? 1;
  const types = new Set(rowsOf(build).map(({ type }) => type));
  return [...types].map((type) => {
    const rows = rowsOf(build).filter((row) => row.type === type);
    // A running production keeps its own recipe here even when the workshop has since been raised,
    // so the better one shows up only after collecting.
    const making = slots.get(build)?.find(({ id }) => rows.some((row) => Number(row.id) === id));
    // Relies on the table listing lower levels first. With rows for levels 1, 3 and 5, a workshop
    // of level 4 gets the row of level 3.
    const best = rows.filter((row) => Number(row.level) <= level).at(-1) ?? rows[0]!;
    return making?.id ?? Number(best.id);
  });
}

const isReady = ({ endTime }: Slot) => endTime * 1000 <= now();

function workshop(player: Player, build: number) {
  const goods = halls(player)
    .slots.get(build)!
    .map((slot) => ({
      id: slot.id,
      status: isReady(slot) ? 1 : 0,
      endTime: isReady(slot) ? 0 : slot.endTime,
    }));
  return { build, id: Number(levelRow(player, build).id), ids: recipes(player, build), goods };
}

const room = (player: Player) => tuning(ROOM) + (halls(player).warehouse - 1) * tuning(MORE_ROOM);

/**
 * Counts places and not pieces. An item with `fold` '2' takes one place per `fold2` pieces,
 * rounded up, so 100 pieces at 99 a stack take 2; other items take one place whatever their
 * number.
 */
function stacks(player: Player): number {
  return counts(player, 'item').reduce((sum, [id, num]) => {
    const { page = '', fold, fold2 } = findRow('item', { id }) ?? {};
    if (!PAGES.includes(page)) return sum;
    return sum + (fold === '2' ? Math.ceil(num / Number(fold2)) : 1);
  }, 0);
}

function collect(player: Player, id: number): string {
  const row = rowOf(id);
  const slots = halls(player).slots.get(Number(row.build))!;
  const slot = slots.find((one) => one.id === Number(id));
  if (!slot || !isReady(slot)) return refuse(NOT_READY);
  // Checked before anything changes, so goods that find a full warehouse stay in their slot for a
  // later try.
  if (stacks(player) >= room(player)) refuse(FULL);
  // The probability counts in ten-thousandths: 500 gives the rare reward in 5% of cases.
  const isRare = Math.random() * 10_000 < Number(row.probability);
  const reward = [row.reward, isRare && row.rare_reward].filter(Boolean).join(';');
  slots.splice(slots.indexOf(slot), 1);
  gain(player, reward);
  logOwn(player, TOWN_LOG, MADE, row.name ?? '', reward);
  did(player, 'market.make');
  return reward;
}

/** The market's workshops, which go on while the player is away, and the warehouse for their goods. */
export const feature: Feature = {
  veteran(player) {
    const own = halls(player);
    // Gives levels 1 and 4 in turn. They must be set before `recipes` is called below, which picks
    // by level.
    for (const [i, build] of BUILDS.entries()) own.levels.set(build, 1 + ((i * 3) % 6));
    own.warehouse = 14;
    own.hasBegun = true;
    const seconds = Math.floor(now() / 1000);
    own.slots.get(103)!.push({ id: recipes(player, 103)[0]!, endTime: seconds + 200 });
    own.slots.get(104)!.push({ id: recipes(player, 104)[0]!, endTime: seconds - 10 });
    const things = BUILDS.flatMap((_, i) => {
      const product = (n: number) => `[item:${1410 + 10 * i + n}:${460 + 7 * ((i + n) % 5)}]`;
      return [`[item:${1401 + i}:240]`, product(1), product(2), product(3)];
    });
    gain(player, `${things.join(';')};[market_ticket:0:800];[market_material:0:2600];[zbg_exp:0:180]`);
  },
  replies: {
    SHICHANG_CHAX(player) {
      begin(player);
      return {
        marketBuilderVoMap: Object.fromEntries(BUILDS.map((build) => [build, workshop(player, build)])),
        marketShopVo: stallOf(player, player),
        bagLevel: halls(player).warehouse,
      };
    },
    SHICHANG_ZHIZUO(player, { build: id }: { build: number }) {
      const row = rowOf(id);
      const build = Number(row.build);
      const slots = halls(player).slots.get(build)!;
      const isOpen = Number(row.level) <= halls(player).levels.get(build)!;
      // `recipes` also returns locked first rows, so the level needs its own check. It names one
      // recipe per product, so a better recipe is refused while an older one of that product is in
      // work.
      if (!isOpen || !recipes(player, build).includes(Number(id))) refuse(CLOSED);
      if (slots.some((slot) => slot.id === Number(id))) refuse(BUSY);
      spend(player, row.produce_consume ?? '');
      // Rounded up so that a production never ends early: begun at 5400 ms with 60 seconds to go,
      // it ends at second 66.
      slots.push({ id: Number(id), endTime: Math.ceil(now() / 1000) + Number(row.produce_time) });
      return { build: workshop(player, build) };
    },
    SHICHANG_REWARDLQ(player, { build: id }: { build: number }) {
      const reaward = collect(player, id);
      return { reaward, build: workshop(player, Number(rowOf(id).build)) };
    },
    SHICHANG_GFLEVELE(player, { id }: { id: number }) {
      const build = Number(rowOf(id).build);
      const now = levelRow(player, build);
      const isLast = !rowsOf(build).some(({ level }) => Number(level) === Number(now.level) + 1);
      // After a raise the old id no longer matches, so a repeated request cannot pay for a second
      // level.
      if (Number(now.id) !== Number(id) || isLast) refuse(HIGHEST);
      spend(player, now.consume ?? '');
      halls(player).levels.set(build, Number(now.level) + 1);
      logOwn(player, TOWN_LOG, RAISED, now.name ?? '', Number(now.level) + 1);
      did(player, 'market.raise');
      return { id: Number(levelRow(player, build).id), ids: recipes(player, build) };
    },
    SHICHANG_BAGLEVEL(player) {
      const own = halls(player);
      if (own.warehouse >= tuning(TOP)) refuse(HIGHEST);
      // The price rises evenly. With a base of 200 and a rise of 50, going from level 3 to 4 costs
      // 200 + 50 * 2 = 300; the first step costs the plain base.
      const more = Number(/:(\d+)\]/.exec(tuningText(MORE_PRICE))?.[1]) * (own.warehouse - 1);
      spend(
        player,
        tuningText(PRICE).replace(/:(\d+)\]/, (_, num) => `:${Number(num) + more}]`),
      );
      own.warehouse++;
      return {};
    },
  },
};
