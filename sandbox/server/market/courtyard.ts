/*
 * Runs a yard in which the player's heroes are guests. `serve` brings in a free hero, `advance`
 * leads them to a service and a timed place, and `collect` empties the finished places and pays
 * out. Guests served this way unlock more places and raise the building, and higher buildings
 * offer more services and let in more guests a day. One task at a time runs beside this; `collect`
 * counts its progress, and a new one is drawn when it is rewarded or exchanged. Nearly all state
 * lies in `yards`; only the count of rewarded tasks is daily.
 */
import { findRow, findRows, readRows } from '../../tables/pack';
import { attempt, moreTries, nextAttempt } from '../attempts';
import { now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, openDrops, spend, sumOf } from '../goods';
import { heroes } from '../heroes/roster';
import { dailyState, type Player, playerState } from '../Player';
import { tuning, tuningText } from '../tuning';

const GROUPS = [1, 2, 3, 4, 5];
const GUESTS = 103;
const TOP = 7;
/** The key of the yard. It raises buildings, and opens places before enough guests have come. */
const KEY = 119;
/**
 * Tuning values: how many places are open from the start, how many guests open the others, and how many guests a key
 * stands for.
 */
const [FREE, NEEDED, PER_KEY] = [450, 452, 453];
const [TASKS, OTHER_TASK] = [455, 456];
const PLACES = 4;
const LUCK = 0.25;
/** A building rises by itself when it has pleased this many guests for each of its levels. */
const PLEASED = 10;
const [NOBODY, FULL, CLOSED, NOT_DONE, TOP_LEVEL] = [100219, 100348, 100141, 100152, 1501];

/**
 * A guest moves from `arrived` to `received` to `served` without skipping a stage. `left` is not
 * stored: it removes the guest.
 */
const Stage = { arrived: 1, received: 2, served: 3, left: 5 } as const;
/**
 * A `ready` place has been earned by enough guests but takes nobody until the player opens it.
 */
const Place = { locked: 0, ready: 1, open: 2 } as const;

interface Guest {
  heroPid: number;
  type: number;
  group: number;
  point: number;
}
/**
 * A place for one guest. `heroPid` 0 means that it is empty, `endTime` is in seconds, and
 * `typeStatus` is a value of `Place`. Places are unlocked from the front, so the locked ones come
 * last.
 */
interface Slot {
  heroPid: number;
  endTime: number;
  typeStatus: number;
}
interface Service {
  slots: Slot[];
  served: number;
}

/**
 * Buildings 1 and 2 start at level 1 and the others closed at 0. The sum of 2 is what `moreTries`
 * subtracts, so a new yard gets no extra guests.
 */
const startLevels = () => new Map(GROUPS.map((group) => [group, group <= 2 ? 1 : 0]));
const yards = playerState(() => ({
  levels: startLevels(),
  services: new Map<number, Service>(),
  /** How many guests each building has pleased since it last rose by itself. */
  pleased: new Map<number, number>(),
  guests: new Map<number, Guest>(),
  drops: new Map<number, { index: number; id: number }>(),
  task: newTask(startLevels()),
}));
const today = dailyState(() => ({ tasks: 0 }));

/** Each level of a building makes room for one more guest a day. Two are open from the start. */
moreTries[GUESTS] = (player) => [...yards(player).levels.values()].reduce((sum, level) => sum + level, 0) - 2;

const seconds = () => Math.floor(now() / 1000);
/**
 * The tens of a service's type name its building: type 11 belongs to building 1.
 */
const groupOf = (type: number) => Math.floor(type / 10);
const rowsOf = (group: number) => findRows('yoke_backyard', { group });
const firstRow = (type: number) => findRow('yoke_backyard', { type }) ?? refuse(CLOSED);

/** Draws a task for one of the player's buildings. The first two are always open. */
function newTask(levels: ReadonlyMap<number, number>, before = 0) {
  // Leaves out the task that was just replaced, so the player does not get the same one twice in a
  // row, and those of closed buildings.
  const rows = readRows('yoke_mission').filter(
    ({ id, group }) => Number(id) !== before && levels.get(Number(group)),
  );
  return { id: Number(pick(rows).id), num: 0, status: 0 };
}

/** The services that a building offers at its level. */
function openTypes(player: Player, group: number): number[] {
  const level = yards(player).levels.get(group) ?? 0;
  // A type can have several rows, one for each level, so the set keeps it from being listed more
  // than once.
  return [
    ...new Set(
      rowsOf(group)
        .filter((row) => Number(row.level) <= level)
        .map(({ type }) => Number(type)),
    ),
  ];
}

function serviceOf(player: Player, type: number): Service {
  const { services } = yards(player);
  const service = services.get(type) ?? {
    served: 0,
    slots: Array.from({ length: PLACES }, (_, i) => ({
      heroPid: 0,
      endTime: 0,
      typeStatus: i < tuning(FREE) ? Place.open : Place.locked,
    })),
  };
  // A new service is stored at once, because callers change the returned object and its slots
  // directly.
  services.set(type, service);
  return service;
}

/** How many guests the next locked place needs. */
function neededFor({ slots }: Service): number {
  const open = slots.filter(({ typeStatus }) => typeStatus > Place.locked).length;
  // Places that are open or ready count as `open` here. If one place is free and the list were
  // "10;30", the second place would need 10 guests and the third 30. Past the end of the list the
  // need is infinite, so guests alone open no more.
  return Number(tuningText(NEEDED).split(';')[open - tuning(FREE)] ?? Number.POSITIVE_INFINITY);
}

/**
 * Makes at most one place ready per call. `served` is a running total that is not used up, so the
 * next call may unlock another.
 */
function unlock(service: Service): void {
  const next = service.slots.find(({ typeStatus }) => typeStatus === Place.locked);
  if (next && service.served >= neededFor(service)) next.typeStatus = Place.ready;
}

const isDone = ({ heroPid, endTime }: Slot) => heroPid > 0 && endTime <= seconds();

function building(player: Player, group: number) {
  const level = yards(player).levels.get(group) ?? 0;
  const types = openTypes(player, group).map((type) => {
    const { slots, served } = serviceOf(player, type);
    // Every occupied place is sent as `served`, even when its time is over; `endTime` tells the
    // two apart.
    return [type, slots.map((slot) => ({ ...slot, status: slot.heroPid ? Stage.served : 0, num: served }))];
  });
  return { group, level, isOpen: level > 0, typeInfoMap: Object.fromEntries(types) };
}

/** Now and then a guest loses something on the way. */
function lose(player: Player, group: number) {
  const { drops } = yards(player);
  const free = Array.from({ length: 10 }, (_, index) => index).filter((index) => !drops.has(index));
  // A guest who has no service yet has group 0 and loses nothing. Otherwise about one call in four
  // leaves a drop, as long as one of the ten spots is free.
  if (!group || free.length === 0 || Math.random() > LUCK) return {};
  const drop = { index: pick(free), id: group * 10 + 1 };
  drops.set(drop.index, drop);
  return { [drop.index]: drop };
}

function serve(player: Player) {
  const { guests } = yards(player);
  // A hero can be a guest only once at a time. This is checked before the attempt is counted, so a
  // yard without free heroes costs none.
  const free = heroes(player).filter(({ id }) => !guests.has(id));
  if (free.length === 0) refuse(NOBODY);
  attempt(player, 'permission', GUESTS);
  const { id: heroPid } = pick(free);
  guests.set(heroPid, { heroPid, type: 0, group: 0, point: Stage.arrived });
  return { heroPid, type: 0 };
}

/** Moves a guest on. At the desk they learn which service they get, and at its door they take a place. */
function advance(player: Player, heroPid: number, point: number) {
  const { guests, levels } = yards(player);
  const guest = guests.get(Number(heroPid)) ?? refuse(NOBODY);
  // The guest leaves the map, but the object is still at hand for the answer below.
  if (point === Stage.left) guests.delete(guest.heroPid);
  // Each step needs exactly the stage before it, so a repeated message neither draws another
  // service nor takes a second place.
  if (point === Stage.received && guest.point === Stage.arrived) {
    const open = GROUPS.filter((group) => levels.get(group)).flatMap((group) => openTypes(player, group));
    const type = pick(open);
    Object.assign(guest, { type, group: groupOf(type), point });
  }
  if (point === Stage.served && guest.point === Stage.received) {
    const free = serviceOf(player, guest.type).slots.find(
      (slot) => slot.typeStatus === Place.open && !slot.heroPid,
    );
    // The guest stays at `received` and can try again when a place has become free.
    if (!free) return refuse(FULL);
    const endTime = seconds() + Number(firstRow(guest.type).time);
    Object.assign(free, { heroPid: guest.heroPid, endTime });
    guest.point = point;
  }
  return { type: guest.type, dropMap: lose(player, guest.group) };
}

/** Adds the bonus for the building's level to what guests leave. */
function better(player: Player, group: number, award: string): string {
  const level = yards(player).levels.get(Number(group)) ?? 0;
  // The highest bonus among the building's first `level` rows counts; bonuses are not added up.
  // The 0 covers a building without any.
  const percent = Math.max(
    0,
    ...rowsOf(group)
      .slice(0, level)
      .map((row) => Number(row.effect_vlaue)),
  );
  // Changes only the amount before each closing bracket. With 10 percent, `[copper:0:5000]`
  // becomes 5500, while `[item:112:2]` stays at 2, because 2.2 is rounded down.
  return award.replace(/:(\d+)\]/g, (_, n) => `:${Math.floor((Number(n) * (100 + percent)) / 100)}]`);
}

/** Counts the guests whom a building has pleased. Returns its new level if it rises, or else 0. */
function please(player: Player, group: number, guests: number): number {
  const { levels, pleased } = yards(player);
  const level = levels.get(group) ?? 0;
  const sum = (pleased.get(group) ?? 0) + guests;
  // Level 1 needs 10 guests and level 3 needs 30. Guests beyond that are not carried over: with 29
  // counted at level 3, two more raise the building and the count restarts at 0.
  const rises = level < TOP && sum >= PLEASED * level;
  pleased.set(group, rises ? 0 : sum);
  if (!rises) return 0;
  levels.set(group, level + 1);
  return level + 1;
}

function collect(player: Player, group: number, type: number) {
  const yard = yards(player);
  const service = serviceOf(player, Number(type));
  const done = service.slots.filter(isDone);
  if (done.length === 0) refuse(NOT_DONE);
  // Drops are opened once for each finished guest and then added up, so guests in the same batch
  // can leave different things.
  const award = better(player, group, sumOf(done.map(() => openDrops(firstRow(type).reward))));
  // The guests stay on the list until they have walked out.
  for (const slot of done) Object.assign(slot, { heroPid: 0, endTime: 0 });
  // The total has to grow before `unlock` compares it with what the next place needs.
  service.served += done.length;
  unlock(service);
  const row = findRow('yoke_mission', { id: yard.task.id });
  const isOver = today(player).tasks >= tuning(TASKS);
  // A task of type 0 accepts any service of its building. Once the day's number of tasks is
  // reached, guests no longer count.
  if (!isOver && row?.group === String(group) && (row.type === '0' || row.type === String(type))) {
    // Capped at the goal: with 4 of 5 done, three more guests give 5 and make the task ready for
    // its reward.
    yard.task.num = Math.min(Number(row.value), yard.task.num + done.length);
    yard.task.status = yard.task.num >= Number(row.value) ? 1 : 0;
  }
  gain(player, award);
  did(player, 'courtyard.serve', done.length);
  // The building rises after the award was worked out, so the higher bonus starts with the next
  // collection. `group` in the answer is 0 if nothing rose.
  const level = please(player, Number(group), done.length);
  const raised = level ? Number(group) : 0;
  return { dropMap: lose(player, Number(group)), group: raised, level, num: service.served, award };
}

const taskState = (player: Player) => ({ taskInfos: [yards(player).task], taskNum: today(player).tasks });

/** The courtyard, where the player's heroes are guests. */
export const feature: Feature = {
  veteran(player) {
    const yard = yards(player);
    // Shows buildings in different states: building 3 is at the top level and building 5 is still
    // closed.
    for (const [group, level] of [5, 3, 7, 1, 0].entries()) yard.levels.set(group + 1, level);
    const guests = heroes(player).slice(-12);
    const open = GROUPS.filter((group) => yard.levels.get(group)).flatMap((group) =>
      openTypes(player, group),
    );
    for (const [i, { id: heroPid }] of guests.entries()) {
      const type = open[(i * 2) % open.length]!;
      // The first three guests have just arrived, the next three know their service, and the rest
      // sit at a place. Those who find none free are put back to `received` below.
      const point = i < 3 ? Stage.arrived : i < 6 ? Stage.received : Stage.served;
      const isKnown = point > Stage.arrived;
      const slot = serviceOf(player, type).slots.find((one) => one.typeStatus === Place.open && !one.heroPid);
      const stays = point === Stage.served && !slot ? Stage.received : point;
      yard.guests.set(heroPid, {
        heroPid,
        type: isKnown ? type : 0,
        group: isKnown ? groupOf(type) : 0,
        point: stays,
      });
      // Guests with an even number finished five seconds ago and can be collected; the others
      // still need four minutes.
      if (stays === Stage.served) Object.assign(slot!, { heroPid, endTime: seconds() + (i % 2 ? 240 : -5) });
    }
    const first = serviceOf(player, 11);
    first.served = 12;
    unlock(first);
    // The next guest raises this building.
    yard.pleased.set(1, 5 * PLEASED - 1);
    yard.drops.set(3, { index: 3, id: 11 });
    gain(player, `[item:${KEY}:60]`);
  },
  replies: {
    BACKYARD_MAIN(player) {
      const { guests, drops } = yards(player);
      return {
        courtyardInfoMap: Object.fromEntries(GROUPS.map((group) => [group, building(player, group)])),
        heroPidPointMap: Object.fromEntries(guests),
        endTime: Math.ceil(nextAttempt(player, 'permission', GUESTS) / 1000),
        dropMap: Object.fromEntries(drops),
      };
    },
    BACKYARD_SERVE: serve,
    BACKYARD_POS: (player, { heroPid, point }: { heroPid: number; point: number }) =>
      advance(player, heroPid, Number(point)),
    BACKYARD_BUILDINFO: (player, { group }: { group: number }) => ({
      courtyardInfo: building(player, Number(group)),
    }),
    BACKYARD_REWARDREC: (player, { group, type }: { group: number; type: number }) =>
      collect(player, group, type),
    BACKYARD_6509(player, { group }: { group: number }) {
      const { levels } = yards(player);
      const level = levels.get(Number(group)) ?? refuse(CLOSED);
      if (level >= TOP) refuse(TOP_LEVEL);
      // The price stands in the row of the current level. A closed building has no row for level
      // 0, so it pays that of level 1.
      const price = rowsOf(Number(group)).find((row) => Number(row.level) === Math.max(1, level))?.level_cost;
      spend(player, price ?? '');
      // The guests counted in `pleased` stay, and go towards the next rise.
      levels.set(Number(group), level + 1);
      return {};
    },
    BACKYARD_6510(player, { type }: { type: number }) {
      const service = serviceOf(player, Number(type));
      const next = service.slots.find(({ typeStatus }) => typeStatus === Place.locked) ?? refuse(CLOSED);
      // Keys make up only for the guests still missing. If 20 were needed, 12 served and a key
      // stood for 5, the 8 missing would cost 2 keys.
      const keys = Math.ceil((neededFor(service) - service.served) / tuning(PER_KEY));
      if (keys > 0) spend(player, `[item:${KEY}:${keys}]`);
      next.typeStatus = Place.open;
      return {};
    },
    BACKYARD_6511(player, { type }: { type: number }) {
      const service = serviceOf(player, Number(type));
      const next = service.slots.find(({ typeStatus }) => typeStatus === Place.ready) ?? refuse(CLOSED);
      next.typeStatus = Place.open;
      // Opening a place may be all that held up the next one, since enough guests may have come
      // for it meanwhile.
      unlock(service);
      return {};
    },
    BACKYARD_6512: taskState,
    BACKYARD_6513(player, { id }: { id: number }) {
      const yard = yards(player);
      // The id must be that of the current task, so a repeated request is not paid again once
      // another task has been drawn.
      if (yard.task.id !== Number(id) || !yard.task.status) refuse(NOT_DONE);
      gain(player, findRow('yoke_mission', { id })?.reward1 ?? '');
      yard.task = newTask(yard.levels, yard.task.id);
      today(player).tasks++;
      return {};
    },
    BACKYARD_6514(player, { id }: { id: number }) {
      const yard = yards(player);
      // Only an unfinished task can be exchanged; a finished one has to be turned in for its
      // reward.
      if (yard.task.id !== Number(id) || yard.task.status) refuse(NOT_DONE);
      spend(player, tuningText(OTHER_TASK));
      yard.task = newTask(yard.levels, yard.task.id);
      return taskState(player);
    },
    BACKYARD_6515(player, { index }: { index: number }) {
      const { drops } = yards(player);
      // `delete` returns false when nothing lies there, so each drop can be picked up once.
      if (!drops.delete(Number(index))) refuse(CLOSED);
      const award = pick(['[copper:0:5000]', '[gold:0:5]', '[item:112:2]', `[item:${KEY}:1]`]);
      gain(player, award);
      return { award };
    },
  },
};
