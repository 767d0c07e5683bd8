import { WarType } from '../../../src/battle/WarType';
import { MINUTE } from '../../../src/core/time/units';
import { findRow, type Row, readRows } from '../../tables/pack';
import { afterAnswer } from '../allOrNothing';
import { uses } from '../bag/bag';
import { beginFight, fight, lordOf } from '../battle/fight';
import { type Fighter, wavesOf } from '../battle/fighters';
import { lineUpOf, teamOf } from '../battle/lineups';
import { leftOf, standing, Wounds } from '../battle/wounds';
import { at, atMidnight, day, midnight, now } from '../clock';
import { commands } from '../console';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, openDrops, spend } from '../goods';
import { heroes } from '../heroes/roster';
import { type Player, playerState, players } from '../Player';
import { isComputer } from '../presence';
import { write } from '../social/chat';
import { areFriends, friendsOf } from '../social/friends';
import { sendMail } from '../social/mail';

const POINTS = 60;
const DIFFICULTIES = 3;
const FIRST_CHAPTER = 2;
const DAYS = 3;

/** What stands on a point. These are the ids in `secret_type`. */
const Kind = {
  general: 1,
  city: 2,
  cave: 3,
  village: 4,
  chest: 5,
  spring: 6,
  monster: 7,
  traveller: 8,
  hermit: 9,
  search: 10,
  shop: 11,
  done: 12,
  boss: 13,
  summons: 14,
  empty: 15,
  buff: 16,
} as const;

const FIGHTS: readonly number[] = [Kind.general, Kind.city, Kind.monster, Kind.boss];
const COSTED: readonly number[] = [Kind.general, Kind.city, Kind.cave, Kind.village, Kind.summons];
/** Points where the player can stand. A shop can be walked through, but not stood on. */
const FREE: readonly number[] = [Kind.done, Kind.empty];
const PRIZES: Partial<Record<number, string>> = {
  [Kind.general]: 'wj_reward',
  [Kind.city]: 'city_reward',
  [Kind.cave]: 'hole_reward',
  [Kind.village]: 'village_reward',
  [Kind.monster]: 'monster_reward',
  [Kind.boss]: 'boss_reward',
  [Kind.summons]: 'summon_reward2',
};

const [CLOSED, NOT_THERE, NO_FRIEND, HAS_HELPED, BOSS_GONE] = [100207, 100141, 100142, 100416, 100417];
const REALM_MAIL = 241;
/** Tells the client that the run has ended in a battle; 0 would mean outside of one. */
const IN_BATTLE = 1;
const INVITATION = 3;
const START = '[item:21001:8];[item:21002:4];[item:21003:4];[item:21004:4];[item:21005:2];[item:21006:3]';
const [BALM, ELIXIR] = [21006, 21007];

interface Point {
  typeId: number;
  monsterId?: string;
  country?: number;
  showBoss?: boolean;
  /** Whether the cost of this point has been paid. */
  sign?: boolean;
  raIds?: number[];
  hp: number;
  maxHp: number;
}

interface Run {
  chapter: number;
  type: number;
  here: number;
  opened: Set<number>;
  points: Map<number, Point>;
  /** The health that each enemy has left, by point. */
  wounded: Map<number, number[]>;
  buffs: number[];
  /** How often friends have helped against the summoned boss. */
  helps: number;
  /** Friends who have fought the summoned boss in person. Each can do so once. */
  helpers: Set<Player>;
  /** The chapter and difficulty behind the gate of the beaten boss. */
  gate: number[];
}

const realm = playerState(() => ({
  run: undefined as Run | undefined,
  /** How many difficulties of each chapter are open. */
  open: { [FIRST_CHAPTER]: 1 } as Record<number, number>,
  best: FIRST_CHAPTER,
  asked: new Set<number>(),
}));

const number = (row: Row | undefined, field: string) => Number(row?.[field] ?? 0);
const rowOf = (stage: number, type: number) => findRow('secret_main', { stage, type });
const kindRow = (kind: number) => findRow('secret_type', { id: kind });
const pointRow = (id: number) => findRow('secret_point', { id });
const runOf = (player: Player): Run => realm(player).run ?? refuse(NOT_THERE);
const pointOf = (run: Run, id: number): Point => run.points.get(id) ?? refuse(NOT_THERE);

/** The end of the current period of three days. It ends the runs of all players. */
const endOfPeriod = () => midnight(DAYS - (day() % DAYS));

const firstOf = (chapter: number, type: number) =>
  POINTS * (DIFFICULTIES * (chapter - FIRST_CHAPTER) + type - 1);

const neighboursOf = (id: number): number[] => {
  const base = POINTS * Math.floor((id - 1) / POINTS);
  return (pointRow(id)?.point_link ?? '').split(';').flatMap((one) => (one ? [base + Number(one)] : []));
};

// Health lasts from fight to fight

const wounds = new Wounds();

const isAnybodyLeft = (player: Player) => wounds.all(player).some(([, { hp }]) => hp > 0);

function heal(player: Player, share: number, revives = false): void {
  for (const hero of heroes(player)) {
    const { hp, maxHp } = wounds.of(player, hero);
    if (hp > 0 || revives) wounds.set(player, hero, Math.min(maxHp, hp + maxHp * share));
  }
}

uses[BALM] = (player, times) => heal(player, 0.5 * times);
uses[ELIXIR] = (player) => heal(player, 0.5, true);

/** The team with its wounds, made stronger by the buffs found in this run. */
function strengthened(player: Player, buffs: readonly number[]): Fighter[] {
  const team = wounds.team(player, WarType.TYPE24);
  const effects = buffs.flatMap((id) => [
    ...(findRow('secret_effect', { id })?.effect ?? '').matchAll(/\[(\w+):(\d+)\]/g),
  ]);
  for (const { attributes } of team)
    for (const [, code = '', more] of effects)
      attributes[code] = Math.round((attributes[code] ?? 0) * (1 + Number(more) / 100));
  return team;
}

// The map

function startRun(player: Player, chapter: number, type: number): Run {
  const base = firstOf(chapter, type);
  const points = new Map<number, Point>();
  for (let i = 1; i <= POINTS; i++) points.set(base + i, freshPoint(base + i, chapter, type));
  const here = base + 1;
  const run: Run = {
    chapter,
    type,
    here,
    points,
    buffs: realm(player).run?.buffs ?? [],
    helps: 0,
    gate: [],
    helpers: new Set(),
    opened: new Set([here]),
    wounded: new Map(),
  };
  openAround(run, here);
  const state = realm(player);
  state.run = run;
  state.asked.clear();
  state.best = Math.max(state.best, chapter);
  player.push(7019, state.best);
  return run;
}

function freshPoint(id: number, chapter: number, type: number): Point {
  const typeId = number(pointRow(id), 'point_coding');
  const point: Point = { typeId, hp: 0, maxHp: 0 };
  const country = 1 + (id % 4);
  if (FIGHTS.includes(typeId)) {
    point.monsterId = String(groupOf(chapter, type, typeId, typeId === Kind.boss ? 0 : id % 4));
    point.maxHp = point.hp = enemiesOf(point).reduce((sum, { attributes }) => sum + (attributes.hp ?? 0), 0);
  }
  if (typeId === Kind.city) point.country = country;
  if (typeId === Kind.buff) {
    const ids = readRows('secret_effect').map((row) => number(row, 'id'));
    point.raIds = [0, 1, 2].map((k) => ids[(id * 3 + k * 5) % ids.length]!);
  }
  return point;
}

const groupOf = (chapter: number, type: number, kind: number, variant: number) =>
  700_000 + 1000 * (DIFFICULTIES * (chapter - FIRST_CHAPTER) + type - 1) + 10 * kind + variant;

const enemiesOf = ({ monsterId = '' }: Point): Fighter[] => wavesOf(monsterId)[0] ?? [];

/** Opens the points next to this one. Empty points and shops also open those behind them. */
function openAround(run: Run, id: number): void {
  for (const next of neighboursOf(id)) {
    if (run.opened.has(next)) continue;
    run.opened.add(next);
    const kind = pointOf(run, next).typeId;
    if (FREE.includes(kind) || kind === Kind.shop) openAround(run, next);
  }
}

function clear(run: Run, id: number): void {
  run.points.set(id, { typeId: Kind.done, hp: 0, maxHp: 0 });
  run.wounded.delete(id);
  openAround(run, id);
}

/** The shortest path from a point to one that passes `isEnd`, with both ends. Empty if there is none. */
function shortest(from: number, isEnd: (id: number) => boolean, next: (id: number) => number[]): number[] {
  const cameFrom = new Map([[from, 0]]);
  for (const id of cameFrom.keys()) {
    if (isEnd(id)) {
      const way = [id];
      while (cameFrom.get(way[0]!)) way.unshift(cameFrom.get(way[0]!)!);
      return way;
    }
    for (const one of next(id)) if (!cameFrom.has(one)) cameFrom.set(one, id);
  }
  return [];
}

/** The player's path to a point, over those that can be passed. It ends next to the point if something stands there. */
function wayTo(run: Run, goal: number): number[] {
  const isFree = (id: number) => FREE.includes(pointOf(run, id).typeId);
  const passes = (id: number) => run.opened.has(id) && (isFree(id) || pointOf(run, id).typeId === Kind.shop);
  const ends = isFree(goal) ? [goal] : neighboursOf(goal).filter(isFree);
  return shortest(
    run.here,
    (id) => ends.includes(id),
    (id) => neighboursOf(id).filter(passes),
  );
}

const firstOfKind = (run: Run, kind: number) => [...run.points].find(([, { typeId }]) => typeId === kind)![0];

/** Clears the way to a point, but not the point itself nor those beside the way. Returns the way. */
function clearWay(run: Run, goal: number): number[] {
  const way = shortest(run.here, (id) => neighboursOf(id).includes(goal), neighboursOf);
  for (const id of way) clear(run, id);
  return way;
}

// What the client is told

function mapState(player: Player) {
  const run = runOf(player);
  return {
    stage: run.chapter,
    type: run.type,
    typeMap: realm(player).open,
    userPaths: [...run.opened],
    point: run.here,
    enter: run.gate,
    battleNum: run.helps,
    idMap: { bossInfoMap: Object.fromEntries(run.points) },
  };
}

/** The answer to an event leaves out where the player stands, so that the client does not move them. */
function eventState(player: Player) {
  const { stage, point, enter, ...rest } = mapState(player);
  return rest;
}

function endRun(player: Player, eventType: number): void {
  const state = realm(player);
  state.run = undefined;
  wounds.heal(player);
  player.push(7047, { eventType });
}

// Events

interface Found {
  res?: string;
  random?: { randomId: number; res?: string; type?: number };
}

const prizeOf = ({ chapter, type }: Run, kind: number) =>
  openDrops(rowOf(chapter, type)?.[PRIZES[kind] ?? 'monster_reward'] ?? '');

/** What the player finds at a point without a fight. */
function happen(player: Player, run: Run, kind: number): Found {
  const res = prizeOf(run, kind === Kind.search || kind === Kind.chest ? Kind.cave : kind);
  if (kind === Kind.spring || kind === Kind.hermit) {
    heal(player, 0.3);
    return { random: { randomId: 1, type: 1 } };
  }
  gain(player, res);
  if (kind === Kind.traveller || kind === Kind.search) return { random: { randomId: pick([2, 3, 4]), res } };
  return { res };
}

function pay(run: Run, player: Player, id: number): void {
  const point = pointOf(run, id);
  if (!COSTED.includes(point.typeId) || point.sign) return;
  spend(player, (kindRow(point.typeId)?.cost_item ?? '').split(';')[0] ?? '');
  point.sign = true;
}

/** Fights the enemies on a point. Wounds last on both sides. */
function meet(player: Player, run: Run, id: number): void {
  const point = pointOf(run, id);
  const team = strengthened(player, run.buffs);
  const left = run.wounded.get(id);
  const enemies = enemiesOf(point);
  pay(run, player, id);
  const battle = fight(team, [standing(enemies, left)], [lordOf(player)]);
  const isSummoned = point.typeId === Kind.summons;
  wounds.take(player, battle);
  if (!battle.won) {
    const after = leftOf(enemies, battle, left);
    run.wounded.set(id, after);
    point.hp = after.reduce((sum, one) => sum + one, 0);
  }
  const isOver = !battle.won && !isAnybodyLeft(player);
  beginFight(player, WarType.TYPE24, battle, {
    prize: prizeOf(run, point.typeId),
    seen(won) {
      if (!won || realm(player).run !== run) return;
      if (point.typeId === Kind.boss) openGate(player, run, id);
      else clear(run, id);
      if (isSummoned) run.helps = 0;
    },
  });
  // The result page tells the player that the run is over.
  if (isOver) afterAnswer(() => endRun(player, IN_BATTLE));
}

/** A beaten boss opens the next chapter, and the next difficulty of this one. */
function openGate(player: Player, run: Run, id: number): void {
  const { open } = realm(player);
  const { chapter, type } = run;
  const point = pointOf(run, id);
  Object.assign(point, { hp: point.maxHp });
  open[chapter] = Math.min(DIFFICULTIES, Math.max(open[chapter] ?? 1, type + 1));
  if (rowOf(chapter + 1, 1)) open[chapter + 1] ??= 1;
  run.gate = rowOf(chapter + 1, 1) ? [chapter + 1, 1] : [chapter, open[chapter]];
}

// Friends

function bossAt(player: Player) {
  const { run } = realm(player);
  const found = [...(run?.points ?? [])].find(([, { showBoss }]) => showBoss);
  return run && found ? { run, id: found[0], point: found[1] } : undefined;
}

/** Leaves the summoned boss this much health, but never none: only its owner can kill it and win the prize. */
function weaken(owner: Player, left: number[]): void {
  const boss = bossAt(owner);
  if (!boss) return;
  boss.run.wounded.set(boss.id, left);
  boss.point.hp = Math.max(1, Math.round(left.reduce((sum, one) => sum + one, 0)));
  boss.run.helps++;
  owner.push(7048);
}

const healthAt = (run: Run, id: number) =>
  run.wounded.get(id) ?? enemiesOf(pointOf(run, id)).map(({ attributes }) => attributes.hp ?? 0);

/** The boss that the friend has summoned. Refuses if the player has fought it before. */
function bossFor(player: Player, friend: Player) {
  const boss = bossAt(friend) ?? refuse(BOSS_GONE);
  if (boss.run.helpers.has(player)) refuse(HAS_HELPED);
  return boss;
}

function helpFriend(player: Player, friend: Player): void {
  const boss = bossFor(player, friend);
  const left = healthAt(boss.run, boss.id);
  const enemies = enemiesOf(boss.point).map((enemy, i) => ({ ...enemy, health: Math.max(1, left[i] ?? 1) }));
  const battle = fight(teamOf(player, WarType.TYPE24), [enemies], [lordOf(player)]);
  beginFight(player, WarType.TYPE24, battle, {
    prize: rowOf(boss.run.chapter, boss.run.type)?.summon_reward1,
  });
  boss.run.helpers.add(player);
  weaken(
    friend,
    battle.sides[1].map(({ after }) => Math.max(1, after)),
  );
}

/** Invites a friend by private message to fight the summoned boss. */
function callForHelp(owner: Player, friend: Player): void {
  const { run, point } = bossAt(owner) ?? refuse(NOT_THERE);
  const leader = findRow('monster_list', { id: enemiesOf(point)[0]?.look.heroId ?? 0 });
  const message = findRow('monster_model', { id: leader?.model_id ?? 0 })?.name ?? '';
  write(owner, friend, { type: INVITATION, message }, { stage: run.chapter, hard: run.type });
}

/**
 * Computer players come one after the other, and each takes a fifth of the boss's health. Other friends decide for
 * themselves.
 */
function sendHelp(owner: Player, friend: Player, place: number): void {
  if (!isComputer(friend)) return;
  at(now() + (place * MINUTE) / 12, () => {
    const boss = bossAt(owner);
    if (boss)
      weaken(
        owner,
        healthAt(boss.run, boss.id).map((left) => Math.max(1, left * 0.8)),
      );
  });
}

atMidnight(() => {
  if (day() % DAYS) return;
  for (const player of players.all()) {
    const state = realm(player);
    if (!state.run) continue;
    const { chapter } = state.run;
    state.run = undefined;
    wounds.heal(player);
    sendMail(player, REALM_MAIL, `[ms_medal:0:${100 * chapter}]`);
    player.push(7020);
  }
});

/**
 * "realm|3 1" starts chapter 3 at difficulty 1, "realm|3 1 13" in front of its first point of kind 13. "realm" leaves
 * the realm.
 */
commands.realm = (player, value) => {
  const [chapter = 0, type = 1, kind] = value.split(' ').map(Number);
  wounds.heal(player);
  realm(player).run = undefined;
  const run = chapter ? startRun(player, chapter, type) : undefined;
  if (run && kind) run.here = clearWay(run, firstOfKind(run, kind)).at(-1)!;
  player.push(7018);
};

/** "wounds|0.02 5" leaves five heroes 2 % of their health, and the others none. */
commands.wounds = (player, value) => {
  const [share = 0, most = Infinity] = value.split(' ').map(Number);
  for (const [i, hero] of heroes(player).entries())
    wounds.set(player, hero, i < most ? wounds.of(player, hero).maxHp * share : 0);
};

/** "call": a friend has summoned a boss in the first chapter, and calls the player. */
commands.call = (player) => {
  const friend = friendsOf(player).find(({ connection }) => !connection) ?? refuse(NO_FRIEND);
  const run = startRun(friend, FIRST_CHAPTER, 1);
  summon(run, firstOfKind(run, Kind.summons));
  callForHelp(friend, player);
};

/** The secret realm: maps of 60 points on which wounds last, and where friends help against summoned bosses. */
export const feature: Feature = {
  enter(player) {
    player.push(7019, realm(player).best);
  },
  veteran(player) {
    const state = realm(player);
    state.open = { 2: 3, 3: 2 };
    const run = startRun(player, 3, 1);
    run.buffs = [5, 10, 16];
    const [summons, boss] = [firstOfKind(run, Kind.summons), firstOfKind(run, Kind.boss)];
    // The veteran has gone straight to the summons, and from there to the boss of the chapter.
    clearWay(run, summons);
    const way = clearWay(run, boss);
    run.here = way[Math.ceil(way.length / 2)]!;
    openGate(player, run, boss);
    summon(run, summons);
    for (const [i, hero] of heroes(player).slice(0, 9).entries())
      wounds.set(player, hero, wounds.of(player, hero).maxHp * [1, 0.6, 0.3, 1, 0.8, 1, 0, 0.5, 0][i]!);
    gain(player, `${START};[item:21007:1];[ms_medal:0:1500]`);
  },
  replies: {
    WAR_MIJINGZHJIECHAX(player) {
      const { run, open } = realm(player);
      return { stage: run?.chapter ?? 0, type: run?.type ?? 1, typeMap: open, endTime: endOfPeriod() };
    },
    WAR_MIJINGZHANGJ(player, { stage, type }: { stage: number; type: number }) {
      const { run, open } = realm(player);
      const row = rowOf(stage, type);
      if (run || !row || number(row, 'lord_level') > player.level || type > Math.max(1, open[stage] ?? 0))
        refuse(CLOSED);
      startRun(player, stage, type);
      gain(player, START);
      return {};
    },
    WAR_MIJINGCHAX(player) {
      const { stage, ...map } = mapState(player);
      return map;
    },
    WAR_MIJINGXIAZHANG(player) {
      const { gate } = runOf(player);
      const [chapter = 0, type = 0] = gate;
      if (!chapter || number(rowOf(chapter, type), 'lord_level') > player.level) refuse(CLOSED);
      startRun(player, chapter, type);
      return mapState(player);
    },
    WAR_MIJINGYDONG(player, { endPoint }: { endPoint: number }) {
      const run = runOf(player);
      const way = run.opened.has(endPoint) ? wayTo(run, endPoint) : refuse(CLOSED);
      run.here = way.at(-1) ?? refuse(CLOSED);
      const { typeId, monsterId } = pointOf(run, endPoint);
      return {
        endPoint,
        tarId: endPoint,
        obstacle: typeId,
        eventId: Number(monsterId?.split(';')[0] ?? 0),
        path: way,
        userPaths: [...run.opened],
      };
    },
    WAR_MIJINGSHIJIANCHF(player, { endPoint: id }: { endPoint: number }) {
      const run = runOf(player);
      const { typeId, showBoss } = pointOf(run, id);
      if (!neighboursOf(id).includes(run.here)) refuse(NOT_THERE);
      if (FIGHTS.includes(typeId) || showBoss) {
        meet(player, run, id);
        return {};
      }
      if (FREE.includes(typeId) || typeId === Kind.shop || typeId === Kind.buff) refuse(NOT_THERE);
      pay(run, player, id);
      if (typeId === Kind.summons) {
        summon(run, id);
        return { random: { randomId: 1 }, ...eventState(player) };
      }
      const found = happen(player, run, typeId);
      clear(run, id);
      return { ...found, ...eventState(player) };
    },
    WAR_MIJINGMIAOSHA(player, { endPoint: id }: { endPoint: number }) {
      const run = runOf(player);
      const isEasy = run.type < (realm(player).open[run.chapter] ?? 0);
      if (!isEasy || pointOf(run, id).typeId !== Kind.monster || !neighboursOf(id).includes(run.here))
        refuse(NOT_THERE);
      const award = prizeOf(run, Kind.monster);
      gain(player, award);
      clear(run, id);
      return { ...mapState(player), award };
    },
    WAR_MIJINGQIANGHXZ(player, { endPoint: id, id: buff }: { endPoint: number; id: number }) {
      const run = runOf(player);
      if (!pointOf(run, id).raIds?.includes(buff)) refuse(NOT_THERE);
      run.buffs.push(buff);
      clear(run, id);
      return {};
    },
    WAR_MIJINGKEZHICHAX: (player) => realm(player).run?.buffs ?? [],
    WAR_HEROSCHAX(player) {
      const places = Object.entries(lineUpOf(player, WarType.TYPE24));
      const health = wounds.all(player).map(([id, hp]) => {
        const pos = Number(places.find(([, hero]) => hero === id)?.[0] ?? 0);
        return [id, { ...hp, pos }];
      });
      return { herInfoMap: Object.fromEntries(health) };
    },
    WAR_MIJINGFRIENDCHAX: (player) => [...realm(player).asked],
    WAR_MIJINGFRIENDLIST(player, { uids }: { uids: number[] }) {
      if (!bossAt(player)) refuse(NOT_THERE);
      const { asked } = realm(player);
      for (const friend of friendsOf(player)) {
        if (!uids.includes(friend.pid) || asked.has(friend.pid)) continue;
        asked.add(friend.pid);
        callForHelp(player, friend);
        sendHelp(player, friend, asked.size);
      }
      return {};
    },
    /** Type 2 accepts an invitation, type 1 begins the fight. */
    WAR_MIJINGFRIENDZHAND(player, { id, type }: { id: number; type: number }) {
      const friend = players.find(({ pid }) => pid === id) ?? refuse(NO_FRIEND);
      if (!areFriends(player, friend)) refuse(NO_FRIEND);
      bossFor(player, friend);
      if (type === 1) helpFriend(player, friend);
      return {};
    },
  },
};

function summon(run: Run, id: number): void {
  const point = pointOf(run, id);
  point.monsterId = rowOf(run.chapter, run.type)?.summon_monster ?? '';
  point.maxHp = point.hp = enemiesOf(point).reduce((sum, { attributes }) => sum + (attributes.hp ?? 0), 0);
  Object.assign(point, { showBoss: true, sign: true });
  run.helps = 0;
  run.helpers.clear();
}
