/*
 * Runs a player's sea as a map from point to island, with heroes sent out, shared trips and chance
 * events. Requests look an island up, check its `taskType` and change the island in place, so the
 * state decides which request may come next. On the player's own islands heroes are first placed,
 * then started, then brought in, then the reward is collected; enough collected rewards open the
 * next sea. A shared island lives in its host's map, while each guest holds just a reference to
 * the host, so joining and leaving must change both sides. Timers end shared trips and play the
 * neighbours' part.
 */
import { WarType } from '../../../src/battle/WarType';
import { MINUTE, SECOND } from '../../../src/core/time/units';
import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { afterAnswer } from '../allOrNothing';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { at, now } from '../clock';
import { commands } from '../console';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, openDrops, spend, times } from '../goods';
import { strengthOf } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState, players } from '../Player';
import { sendMail } from '../social/mail';
import { speedUp } from '../speedUp';
import { tuning, tuningText } from '../tuning';

/** `type` of the islands that players explore together. */
const TOGETHER = 6;
/**
 * Tuning values: free refreshes a day, and islands that can be explored at the same time; the most members on a
 * shared island, what each of them adds in percent, and the price of waking it.
 */
const [REFRESHES, DISPATCHES] = [409, 410];
const [MEMBERS, PER_MEMBER, ACTIVATION] = [319, 320, 321];
const REFRESH = '[item:111:1]';
const [HOST_MAIL, MEMBER_MAIL] = [281, 282];

const [NOT_THERE, TOO_MANY, TOO_FEW] = [100141, 100317, 100280];
const [TIME_OVER, UNDER_WAY, FULL, NOT_YET, HAS_ENDED] = [100195, 100282, 100286, 100284, 100356];

/**
 * An own island goes from idle to running, over and then explored, or back to idle if it is not
 * yet at 100 percent; collecting the reward makes it done. A shared island goes from asleep to
 * gathering and running, and is asleep again after the trip. Calling a trip off leads back to idle
 * or gathering.
 */
const State = { idle: 0, explored: 1, done: 2, running: 3, over: 4, asleep: 5, gathering: 6 } as const;
const Kind = { fight: 1, question: 2, gift: 3, trade: 4 } as const;
/**
 * `lasts` and `every` are minutes. A batch lives for 40 minutes and the next can come 120 minutes
 * after it was drawn, so the sea is quiet for at least 80 minutes in between.
 */
const EVENTS = { most: 3, lasts: 40, every: 120 };

/**
 * `heroPids` holds ids of the owner's heroes, but `inPid` holds the pids of the players on a
 * shared island. `endTime` is a moment as `now()` counts it, and 0 while nobody is under way;
 * `islandTime` is the length of a trip in the same unit.
 */
interface Island {
  islandId: number;
  taskType: number;
  endTime: number;
  heroPids: number[];
  inPid: number[];
  /** How far the island is explored, and how far it will be when the heroes on it are done. */
  percentage: number;
  oldPercentage: number;
  islandTime: number;
}

/**
 * `endSec` is in whole seconds, unlike the `endTime` of an island, so the two can't be compared
 * directly.
 */
interface Happening {
  eventId: number;
  pos: number;
  endSec: number;
}

/**
 * `explored` counts the rewards collected in the present sea, not the islands at 100 percent.
 * `nextEvents` starts at 0, so the first look at the sea draws events at once. `setOut` works from
 * its arguments alone and must not read `seas(player)`, because that state is still being built
 * here.
 */
const seas = playerState((player) => ({
  level: 1,
  stars: 0,
  explored: 0,
  islands: setOut(player, 1, new Map()),
  events: [] as Happening[],
  nextEvents: 0,
  /** Whether the client has been told about the events since the last login. */
  isTold: false,
  /** The owner of the shared island that this player is helping to explore. */
  host: undefined as Player | undefined,
}));
const today = dailyState(() => ({ refreshes: 0 }));

const seaRow = (level: number) => findRow('expedition_main', { level }) ?? refuse(NOT_THERE);
/**
 * Without a row this gives an empty object where `seaRow` refuses, so callers have to cope with
 * undefined columns.
 */
const rowOf = ({ islandId }: Island): Row => findRow('expedition_island', { id: islandId }) ?? {};
const isTogether = (island: Island) => rowOf(island).type === String(TOGETHER);

/**
 * An own island has no timer: it turns from running to over when somebody looks it up here, from
 * one minute before `endTime` on. A trip that ends at 12:10 is over for a look at 12:09. Shared
 * islands are left out, because `bringHome` ends them. The keys of the map are numbers, hence the
 * conversion of a point that may come as text.
 */
function islandAt(player: Player, point: number): Island {
  const island = seas(player).islands.get(Number(point));
  if (!island) refuse(NOT_THERE);
  // The client's clock may be a little ahead.
  if (island.taskType === State.running && !isTogether(island) && island.endTime <= now() + MINUTE)
    island.taskType = State.over;
  return island;
}

function newIsland(islandId: number): Island {
  const { type, time } = findRow('expedition_island', { id: islandId }) ?? {};
  const taskType = type === String(TOGETHER) ? State.asleep : State.idle;
  // Built anew in each call, so that no two islands share the same arrays.
  const nothing = { endTime: 0, heroPids: [], inPid: [], percentage: 0, oldPercentage: 0 };
  return { islandId, taskType, ...nothing, islandTime: Number(time) * MINUTE };
}

/** Draws an island for a point. It does not repeat any of `others`, as long as there is another. */
function drawn(level: number, point: number, others: Iterable<Island> = []): Island {
  const isShared = findRow('expedition_point', { id: point })?.island_type === '1';
  const rows = findRows('expedition_island', { island_level: level }).filter(
    ({ type }) => (type === String(TOGETHER)) === isShared,
  );
  // Callers that redraw a point pass its present island along with the rest, so the player gets a
  // different one if any is free. If all rows are taken, the draw falls back to the full list and
  // may repeat.
  const taken = [...others].map(({ islandId }) => islandId);
  const fresh = rows.filter(({ id }) => !taken.includes(Number(id)));
  // The first sea has the same easy islands for everybody.
  const row = level === 1 && fresh[0] ? fresh[0] : pick(fresh.length > 0 ? fresh : rows);
  return newIsland(Number(row.id));
}

/** The islands of the next sea. Those with heroes under way stay as they are. */
function setOut(_player: Player, level: number, before: Map<number, Island>): Map<number, Island> {
  const islands = new Map<number, Island>();
  for (const point of (seaRow(level).point ?? '').split(';').map(Number)) {
    const old = before.get(point);
    // Islands that are over, explored or gathering stay too, so a reward that waits to be
    // collected is not lost. This works by point: an old island is kept if the next sea lists the
    // same point.
    const stays = old && ![State.idle, State.done, State.asleep].some((state) => state === old.taskType);
    islands.set(point, stays ? old : drawn(level, point, islands.values()));
  }
  return islands;
}

const running = (player: Player) =>
  [...seas(player).islands.values()].filter(({ taskType }) => taskType === State.running).length;

/**
 * One own island may be left out: with nine of them, eight collected rewards open the next sea.
 */
const goalOf = (player: Player) =>
  [...seas(player).islands.values()].filter((island) => !isTogether(island)).length - 1;

function sharedOf(player: Player): [point: number, island: Island] {
  return [...seas(player).islands].find(([, island]) => isTogether(island)) ?? refuse(NOT_THERE);
}

const hasShared = (player: Player) => [...seas(player).islands.values()].some(isTogether);

/** The shared island that the player is on, be it their own or another's. */
function teamOfIsland(player: Player) {
  // Being a guest comes first: a player who is on another's island is shown that one, even if
  // their own shared island is awake. Zeros stand for no island at all.
  const { host } = seas(player);
  const of = host ?? (hasShared(player) && sharedOf(player)[1].inPid.length > 0 ? player : undefined);
  if (!of) return { islandPoint: 0, islandId: 0, inPid: 0, islandEndTime: 0 };
  const [islandPoint, { islandId, endTime }] = sharedOf(of);
  return { islandPoint, islandId, inPid: of.pid, islandEndTime: endTime };
}

function seaState(player: Player) {
  const { level, stars, explored, islands } = seas(player);
  // Looked up for the side effect: trips whose time is up turn to over before `running` counts
  // them below.
  for (const point of islands.keys()) islandAt(player, point);
  return {
    id: Number(seaRow(level).id),
    expeditionLevel: level,
    recreationExp: stars,
    pro: goalOf(player),
    curPro: explored,
    ...teamOfIsland(player),
    dispatchNum: running(player),
    updateIslandNum: today(player).refreshes,
    islandEntityMap: Object.fromEntries(islands),
  };
}

// Heroes on an island

/** By how many percent the heroes on an island explore it. */
function reachOf(player: Player, island: Island): number {
  // An island asks either for fighting strength or, if `hero_fighting` is 0 or empty, for stars. A
  // team of 850 on an island that needs 1000 reaches 85 percent. The result may exceed 100;
  // `complete` caps it.
  const { hero_fighting, hero_star } = rowOf(island);
  const team = heroes(player).filter(({ id }) => island.heroPids.includes(id));
  const sum = (value: (hero: (typeof team)[number]) => number) =>
    team.reduce((total, one) => total + value(one), 0);
  const needed = Number(hero_fighting);
  const share = needed
    ? sum((hero) => strengthOf(player, hero).fighting) / needed
    : sum(({ star }) => star) / Number(hero_star);
  return Math.floor(100 * share);
}

function send(player: Player, point: number, ids: number[]): Island {
  const island = islandAt(player, point);
  if (island.taskType !== State.idle) refuse(UNDER_WAY);
  const own = heroes(player);
  const kind = (id: number) => own.find((hero) => hero.id === id)?.heroId;
  const elsewhere = [...seas(player).islands.values()].filter((one) => one !== island);
  // Heroes are compared by `heroId`, not by their own id, so two copies of the same hero can't be
  // out at once. In `kinds`, a repeated entry is found because `indexOf` gives the place of the
  // first: for two equal entries the second yields 0 instead of 1. An id that the player doesn't
  // own gives undefined and is refused as well.
  const busy = elsewhere.flatMap(({ heroPids }) => heroPids).map(kind);
  const kinds = ids.map(kind);
  const isWrong = kinds.some((one, i) => !one || busy.includes(one) || kinds.indexOf(one) !== i);
  if (isWrong || ids.length > Number(rowOf(island).hero_num)) refuse(NOT_THERE);
  island.heroPids = ids;
  // This is a forecast, and `percentage` stays put until `complete`. With 40 percent done and a
  // team that reaches 35, it becomes 75. Sending another team replaces the forecast instead of
  // adding to it.
  island.oldPercentage = island.percentage + reachOf(player, island);
  return island;
}

function goHome(island: Island): void {
  Object.assign(island, { heroPids: [], oldPercentage: island.percentage, endTime: 0 });
}

function complete(player: Player, point: number): Island {
  const island = islandAt(player, point);
  if (island.taskType !== State.over) refuse(NOT_YET);
  // The forecast has to be taken over before `goHome`, which sets it back to `percentage`. From 75
  // the island is idle again and the next team goes on from there; a forecast of 115 counts as 100
  // and makes it explored.
  island.percentage = Math.min(100, island.oldPercentage);
  island.taskType = island.percentage < 100 ? State.idle : State.explored;
  goHome(island);
  return island;
}

// Together

/** Tells everybody on the shared island how it stands. `name` is a player who has left. */
function tellTeam(host: Player, name?: string): void {
  const [islandPoint, island] = sharedOf(host);
  const { islandId, endTime: islandEndTime } = island;
  const told = { islandPoint, islandId, inPid: host.pid, islandEndTime, islandVo: island };
  const members = players.all().filter((one) => one === host || island.inPid.includes(one.pid));
  for (const one of members) one.push(6316, { ...told, ...(name && { name }) });
}

function join(player: Player, host: Player): void {
  const [, island] = sharedOf(host);
  // Joining the same host twice does nothing, and this must come before the checks below, which
  // would refuse a guest whose island has already sailed.
  if (seas(player).host === host) return;
  if (island.taskType === State.asleep) refuse(HAS_ENDED);
  if (seas(player).host || player === host || island.taskType !== State.gathering) refuse(UNDER_WAY);
  if (island.inPid.length >= tuning(MEMBERS)) refuse(FULL);
  island.inPid.push(player.pid);
  seas(player).host = host;
  tellTeam(host);
  // The guest may leave again during the wait, so `setSail` checks once more that they are still
  // there and that the host has not started yet.
  if (neighbours.includes(host)) at(now() + HURRY, () => setSail(host, player));
}

/** A neighbour sets sail as soon as one guest has come. */
function setSail(host: Player, guest: Player): void {
  const [point, island] = sharedOf(host);
  if (seas(guest).host === host && island.taskType === State.gathering) start(host, point);
}

function leave(player: Player): void {
  const { host } = seas(player);
  if (!host) return;
  seas(player).host = undefined;
  const [, island] = sharedOf(host);
  // Taken off the list before the others are told, so the message goes to those who remain. A
  // guest who leaves during the trip gets no reward, since `bringHome` goes by this list.
  island.inPid = island.inPid.filter((pid) => pid !== player.pid);
  tellTeam(host, player.name);
}

function start(player: Player, point: number): Island {
  const island = islandAt(player, point);
  // An own island needs its full crew here, although `send` accepts a smaller one. A shared island
  // needs no heroes and no minimum of guests, just to be awake.
  const isReady = isTogether(island)
    ? island.taskType === State.gathering
    : island.taskType === State.idle && island.heroPids.length >= Number(rowOf(island).hero_num);
  if (running(player) >= tuning(DISPATCHES)) refuse(TOO_MANY);
  if (!isReady) refuse(TOO_FEW);
  Object.assign(island, { taskType: State.running, endTime: now() + island.islandTime });
  if (isTogether(island)) {
    const { endTime } = island;
    // The timer is not cancelled when the trip is called off or sped up. Both change `endTime`, so
    // an outdated timer finds a different value and does nothing, even if the island has set sail
    // again since.
    at(endTime, () => island.endTime === endTime && bringHome(player, island));
    tellTeam(player);
  }
  return island;
}

/** Ends a shared exploration. The host gets more for each member, and the members have a reward of their own. */
function bringHome(host: Player, island: Island): void {
  const { reward, member_reward } = rowOf(island);
  // The host does not count as a member for the bonus. With three on the island and 10 percent
  // each, the factor is 1.2, and `[gold:0:50]` becomes `[gold:0:60]`. Fractions are rounded down.
  const more = 1 + ((island.inPid.length - 1) * tuning(PER_MEMBER)) / 100;
  const raised = (reward ?? '').replace(/:(\d+)\]/g, (_, num) => `:${Math.floor(num * more)}]`);
  for (const one of players.all()) {
    if (!island.inPid.includes(one.pid)) continue;
    sendMail(one, one === host ? HOST_MAIL : MEMBER_MAIL, one === host ? raised : (member_reward ?? ''));
    one.push(6315, island.islandId);
    // The host may be on another player's island, and stays there.
    if (one === host) continue;
    one.push(6319, {});
    seas(one).host = undefined;
  }
  // Resets the same object instead of putting a new one into the map, so the host's map and the
  // callers that hold this island see it asleep and empty.
  Object.assign(island, newIsland(island.islandId));
}

/**
 * How long a neighbour waits on an island that does not sail, and how soon a neighbour's own island sails with a
 * guest.
 */
const [PATIENCE, HURRY] = [3 * MINUTE, 30 * SECOND];

function hasRoom(host: Player): boolean {
  const [, island] = sharedOf(host);
  return island.taskType === State.gathering && island.inPid.length < tuning(MEMBERS);
}

function hearInvitation(host: Player, guest: Player, delay: number): void {
  at(now() + delay, () => {
    // Checked again after the delay, because the island may have filled up or sailed, or the guest
    // may have gone elsewhere.
    if (!hasRoom(host) || seas(guest).host) return;
    join(guest, host);
    const [, island] = sharedOf(host);
    at(
      now() + PATIENCE,
      () => seas(guest).host === host && island.taskType === State.gathering && leave(guest),
    );
  });
}

function invite(host: Player, guest: Player): void {
  const [pointId, { islandId }] = sharedOf(host);
  guest.push(6313, { islandId, inPid: host.pid, name: host.name, pointId });
}

// What happens at sea

const alive = ({ endSec }: Happening) => endSec > now() / SECOND;
function tellEvents(player: Player): void {
  seas(player).isTold = true;
  player.push(6021, seas(player).events);
}

function letHappen(player: Player): void {
  const sea = seas(player);
  if (sea.nextEvents > now()) return;
  sea.nextEvents = now() + EVENTS.every * MINUTE;
  // The tutorial leads newcomers to the first island, so no event may lie in front of it.
  const [, ...points] = [...sea.islands].filter(([, island]) => !isTogether(island)).map(([point]) => point);
  const rows = readRows('expedition_event');
  Object.assign(sea, { events: [], isTold: false });
  // Each event needs a point of its own, so a sea with two free points gets two events and not
  // three. A draw that repeats a point or an event is thrown away and tried again.
  while (sea.events.length < Math.min(EVENTS.most, points.length)) {
    const pos = pick(points);
    const row = pick(rows);
    if (sea.events.some((one) => one.pos === pos || one.eventId === Number(row.id))) continue;
    const endSec = Math.floor(now() / SECOND) + EVENTS.lasts * 60;
    sea.events.push({ eventId: Number(row.id), pos, endSec });
  }
}

function happened(player: Player, event: Happening): void {
  const sea = seas(player);
  sea.events = sea.events.filter((one) => one !== event);
}

function meet(player: Player, event: Happening, row: Row): void {
  const battle = fight(teamOf(player, WarType.TYPE29), wavesOf(row.monster_group ?? ''), [lordOf(player)]);
  beginFight(player, WarType.TYPE29, battle, {
    prize: row.win_reward ?? '',
    // The event goes away after a win alone. After a defeat it stays, and the player can try again
    // until it runs out.
    seen(won) {
      if (!won) return;
      happened(player, event);
      tellEvents(player);
    },
  });
}

function answer(player: Player, pos: number, param: number): void {
  const event = seas(player).events.find((one) => one.pos === Number(pos));
  if (!event || !alive(event)) refuse(TIME_OVER);
  const row = findRow('expedition_event', { id: event.eventId }) ?? refuse(TIME_OVER);
  const kind = Number(row.type);
  if (kind === Kind.fight) {
    if (param > 0) meet(player, event, row);
    return;
  }
  if (kind === Kind.trade && param > 0) spend(player, `[gold:0:${amountIn(row.cost)}]`);
  // A question is won by the right answer, a gift in any case, and a trade if the player accepts
  // with a `param` above 0. The event is gone afterwards either way, so a wrong answer or a
  // declined trade can't be repeated.
  const wins = kind === Kind.question ? param === Number(row.answer) : kind === Kind.gift || param > 0;
  if (wins) gain(player, row.win_reward ?? '');
  happened(player, event);
}

/** "sea|8": eight islands are explored, and the next sea lies open. */
commands.sea = (player, explored) => {
  seas(player).explored = Number(explored);
};

interface At {
  pointId: number;
}

/** The sea: the player sends heroes to islands, explores some together with others, and meets events on the way. */
export const feature: Feature = {
  enter(player) {
    seas(player).isTold = false;
    const host = neighbours[14]!;
    if (!player.isVeteran || seas(player).host) return;
    // Neighbours look for members for shared islands of their own as well.
    if (!hasShared(host)) Object.assign(seas(host), { level: 3, islands: setOut(host, 3, new Map()) });
    const [, island] = sharedOf(host);
    // An island that is already gathering or under way since an earlier login is left alone. A
    // second neighbour is aboard from the start, so the player would be the third.
    if (island.taskType === State.asleep)
      Object.assign(island, { taskType: State.gathering, inPid: [host.pid, neighbours[20]!.pid] });
    at(
      now() + 45 * SECOND,
      () => player.connection && !seas(player).host && hasRoom(host) && invite(host, player),
    );
  },
  veteran(player) {
    const sea = seas(player);
    Object.assign(sea, { level: 3, stars: 2, explored: 3, islands: setOut(player, 3, new Map()) });
    const own = [...sea.islands.values()].filter((island) => !isTogether(island));
    const team = heroes(player).map(({ id }) => id);
    const stand = (i: number, taskType: number, percentage: number, endTime = 0) => {
      const num = Number(rowOf(own[i]!).hero_num);
      // `splice` also removes the heroes from `team`, so the next island gets different ones.
      // Islands without an `endTime` get none.
      const heroPids = endTime ? team.splice(-num) : [];
      Object.assign(own[i]!, { taskType, percentage, oldPercentage: 100, heroPids, endTime });
    };
    // This exploration is done in one minute, because the last minute does not count.
    stand(0, State.running, 0, now() + 2 * MINUTE);
    stand(1, State.running, 40, now() + 50 * MINUTE);
    stand(2, State.explored, 100);
    stand(3, State.idle, 40);
    // `stand` sets the forecast to 100, but on an idle island without heroes it has to equal
    // `percentage`.
    own[3]!.oldPercentage = 40;
    gain(player, '[item:111:5];[item:158:3]');
  },
  replies: {
    WAR_YUANZHHAIYUCHAX(player) {
      letHappen(player);
      // Comes after `letHappen`, which clears `isTold` when it draws a new batch.
      if (!seas(player).isTold) afterAnswer(() => tellEvents(player));
      return seaState(player);
    },
    WAR_YUANZHHAIYWANF(player, { pointId, inPid }: At & { inPid: number }) {
      const host = inPid ? players.all().find(({ pid }) => pid === Number(inPid)) : player;
      return islandAt(host ?? refuse(NOT_THERE), pointId);
    },
    WAR_YUANZHHAIYPAIQHEROTRUE: (player, { pointId, heroPids }: At & { heroPids: number[] }) =>
      send(player, pointId, heroPids.filter(Boolean)),
    WAR_YUANZHHAIYPAIQ: (player, { pointId }: At) => start(player, pointId),
    WAR_YUANZHHAIYEND(player, { pointId }: At) {
      const island = islandAt(player, pointId);
      if (island.taskType !== State.running) refuse(NOT_YET);
      const isShared = isTogether(island);
      // The heroes come back without any gain, as the forecast is dropped. On a shared island the
      // guests stay aboard, and the host can start again.
      goHome(island);
      island.taskType = isShared ? State.gathering : State.idle;
      if (isShared) tellTeam(player);
      return island;
    },
    WAR_YUANZHHAIYTASK(player, { pointId }: At) {
      const island = islandAt(player, pointId);
      if (island.taskType !== State.running) refuse(NOT_YET);
      speedUp(player, 'sailing', island.endTime - now());
      Object.assign(island, { taskType: State.over, endTime: 0 });
      if (isTogether(island)) bringHome(player, island);
      return island;
    },
    WAR_YUANZHHAIYEWANCH: (player, { pointId }: At) => complete(player, pointId),
    WAR_YUANZHHAIYRW(player, { pointId }: At) {
      const island = islandAt(player, pointId);
      if (island.taskType !== State.explored) refuse(NOT_YET);
      const award = openDrops(rowOf(island).reward);
      gain(player, award);
      // Once the island is done, the check above refuses a second request, so the reward is paid
      // and counted once.
      island.taskType = State.done;
      seas(player).explored++;
      return { ...island, award };
    },
    WAR_YUANZHHAIYNEXT(player) {
      const sea = seas(player);
      if (sea.explored < goalOf(player)) refuse(NOT_YET);
      const { exp, max_level, lord_level } = seaRow(sea.level);
      const canRise = max_level !== '1' && player.level >= Number(lord_level);
      // With `exp` at 3, the step from 2 to 3 stars raises the sea and starts again at 0. If the
      // player's level is too low, the stars wait at 3, and a later call raises the sea as soon as
      // the level suffices.
      sea.stars = Math.min(Number(exp), sea.stars + 1);
      const rises = canRise && sea.stars >= Number(exp);
      if (rises) Object.assign(sea, { level: sea.level + 1, stars: 0 });
      Object.assign(sea, { explored: 0, events: [] });
      afterAnswer(() => tellEvents(player));
      // Needs the new `sea.level` from above. `nextEvents` is not reset, so the emptied sea stays
      // without events until the next batch is due.
      sea.islands = setOut(player, sea.level, sea.islands);
      // Islands kept from the sea before have a lower `island_level`, so they are not reported as
      // new.
      const isNew = (island: Island) => Number(rowOf(island).island_level) === sea.level;
      const raised = new Set([...sea.islands.values()].filter(isNew).map(({ islandId }) => islandId));
      return { ...seaState(player), islandIds: rises ? [...raised] : [] };
    },
    /** Takes the heroes back from an island that the player has only looked at. */
    WAR_YUANZHHAIYENDPANEL(player, { pointId }: At) {
      const island = islandAt(player, pointId);
      if (island.taskType === State.idle) goHome(island);
      return {};
    },
    WAR_YUANZHDAOYSHUAX(player, { pointId }: At) {
      const { islands, level } = seas(player);
      // A point without a row counts as fixed too, since undefined is not '0'.
      const isFixed = findRow('expedition_point', { id: pointId })?.island_type !== '0';
      if (isFixed || islandAt(player, pointId).taskType !== State.idle) refuse(UNDER_WAY);
      const own = today(player);
      // Compared before counting up: with five free refreshes, the sixth of the day is the first
      // to cost an item.
      if (own.refreshes >= tuning(REFRESHES)) spend(player, REFRESH);
      own.refreshes++;
      const island = drawn(level, Number(pointId), islands.values());
      islands.set(Number(pointId), island);
      return island;
    },
    WAR_YUANZHDAOYJH(player) {
      const [, island] = sharedOf(player);
      if (island.taskType !== State.asleep) refuse(UNDER_WAY);
      spend(player, times(tuningText(ACTIVATION)));
      Object.assign(island, { taskType: State.gathering, inPid: [player.pid] });
      hearInvitation(player, neighbours[30]!, 20 * SECOND);
      return {};
    },
    WAR_HAIYUYAOQFRIEND(player, { pids }: { pids: number[] }) {
      for (const guest of players.all().filter(({ pid }) => pids.includes(pid))) {
        invite(player, guest);
        // Real players answer the invitation with a request of their own; for neighbours the
        // server plays the answer after four seconds.
        if (neighbours.includes(guest)) hearInvitation(player, guest, 4 * SECOND);
      }
      return {};
    },
    WAR_HAIYUYAOQJIARU(player, { inPid }: { inPid: number }) {
      join(player, players.all().find(({ pid }) => pid === Number(inPid)) ?? refuse(NOT_THERE));
      return {};
    },
    WAR_YUANZHXWOEND(player) {
      leave(player);
      return {};
    },
    WAR_COUNTRY_EVENT(player, { pos, param }: { pos: number; param: number }) {
      answer(player, pos, Number(param));
      return {};
    },
    WAR_YUANZHEVENTEND(player, { pos }: { pos: number }) {
      const sea = seas(player);
      // Clears away expired events along with the one at `pos`, and the answer lists what is left.
      sea.events = sea.events.filter((one) => one.pos !== Number(pos) && alive(one));
      return sea.events;
    },
  },
};
