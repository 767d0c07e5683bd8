import { WarType } from '../../../src/battle/WarType';
import { type Players, RoomType } from '../../../src/campaign/boss/bossRooms';
import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { afterAnswer, shared } from '../allOrNothing';
import { attempt, attemptsLeft } from '../attempts';
import { endOf, fight, lordOf } from '../battle/fight';
import { heroFighter, spotOf, wavesOf } from '../battle/fighters';
import { type LineUp, lineUpNotes, lineUpOf, lineUpTakers } from '../battle/lineups';
import { at, now } from '../clock';
import { commands } from '../console';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { heroRecord } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState, players } from '../Player';
import { isComputer } from '../presence';

/** Error codes of the tables. */
const Refused = {
  nobody: 100270,
  tooEarly: 1764,
  noAttempts: 100320,
  full: 100272,
  gone: 100273,
  tooLow: 100362,
  notOwner: 100354,
  isReady: 100355,
  alone: 100322,
  noGuild: 100298,
};
/** Told to the members when the owner closes the room. */
const DISSOLVED = 2;
const REMINDER = 100274;

const FIGHTS = 100;
/** How many more fights a day the player can help in once their own are used up. */
const HELPS = 2;
const SEATS = 2;

/** The owner's places in the line-up, in the order in which they fill. The partner's are three higher. */
const UPPER = [2, 1, 3, 8, 7, 9];
const LOWER = UPPER.map((place) => place + 3);
const ALL = Array.from({ length: 12 }, (_, i) => i + 1);

const MATCHING = 5000;
/** How long a computer player waits before doing something, in ms. */
const THINKS = 2000;
/** How long a computer player reads the result of a battle, in ms. */
const READS = 6000;

interface Room {
  id: number;
  type: RoomType;
  boss: Row;
  /** The owner comes first. */
  members: Player[];
  ready: Set<Player>;
  /** Whether the owner wants to fight. */
  called: boolean;
  goesOn: boolean;
  matched: boolean;
  createdAt: number;
  lineUps: Map<Player, LineUp>;
}

const rooms = shared(new Map<number, Room>());
let latest = 1000;

const state = playerState(() => ({
  room: undefined as Room | undefined,
  /** Id of the boss for which the player is looking for a partner. */
  wants: 0,
  /** When the battle that the player is watching ends. */
  busyUntil: 0,
  /** `open_level` of the highest boss that the player has fought. Higher ones that are open show as new. */
  seen: 0,
}));
const today = dailyState(() => ({ helps: HELPS }));

const bossOf = (id: number) => findRow('boss_people', { id }) ?? refuse(Refused.gone);
const isOpen = (player: Player) => (boss: Row) => Number(boss.open_level) <= player.level;

function roomOf(player: Player): Room {
  return state(player).room ?? refuse(Refused.gone);
}

// Line-ups

function placesOf(room: Room, player: Player): number[] {
  if (room.type === RoomType.alone) return ALL;
  return room.members[0] === player ? UPPER : LOWER;
}

const sizeOf = (room: Room) => (room.type === RoomType.alone ? 12 : 6);

/** Lines up the player's last team, moved to the places that are theirs in this room. */
function moveIn(room: Room, player: Player): void {
  const own = placesOf(room, player);
  const team = Object.entries(lineUpOf(player, WarType.TYPE28, sizeOf(room)));
  const lineUp: LineUp = {};
  for (const [place, hero] of team) if (own.includes(Number(place))) lineUp[Number(place)] = hero;
  for (const [place, hero] of team) {
    const free = own.find((one) => !lineUp[one]);
    if (!own.includes(Number(place)) && free) lineUp[free] = hero;
  }
  room.lineUps.set(player, lineUp);
}

function placed(room: Room, player: Player) {
  return Object.entries(room.lineUps.get(player) ?? {}).flatMap(([place, id]) => {
    const hero = heroes(player).find((one) => one.id === id);
    return hero ? [{ place: Number(place), hero }] : [];
  });
}

// What the client is told

function rowFor(room: Room, player?: Player): Players {
  const seats = room.members.map((one, i) => ({
    id: one.pid,
    index: i + 1,
    status: room.ready.has(one) ? 1 : 0,
    name: one.name,
    lv: one.level,
    pictureId: one.pictureId,
    titleId: one.titleId,
  }));
  const teams = room.members.flatMap((one) =>
    placed(room, one).map(({ place, hero }) => {
      return { ...heroRecord(one, hero), teamPos: place, heroPid: hero.id };
    }),
  );
  return {
    roomId: room.id,
    roomType: room.type,
    bossId: Number(room.boss.id),
    pid: room.members[0]!.pid,
    players: seats,
    index: player ? room.members.indexOf(player) + 1 : 0,
    ackFighters: player ? teams : [],
    teamStatus: room.matched ? 1 : 0,
    battleStatus: room.goesOn ? 1 : 0,
    creatTime: room.createdAt,
  };
}

function tell(room: Room): void {
  for (const member of room.members) member.push(1823, rowFor(room, member));
}

const tellSoon = (room: Room) => afterAnswer(() => tell(room));

// Coming and going

function open(owner: Player, type: RoomType, boss: Row): Room {
  leave(owner);
  const room: Room = {
    id: ++latest,
    type,
    boss,
    members: [],
    ready: new Set(),
    called: false,
    goesOn: false,
    matched: false,
    createdAt: now(),
    lineUps: new Map(),
  };
  rooms.set(room.id, room);
  enter(owner, room);
  return room;
}

function enter(player: Player, room: Room): void {
  leave(player);
  room.members.push(player);
  Object.assign(state(player), { room, wants: 0 });
  moveIn(room, player);
}

/** Takes the player out of their room. If they own it, it closes. */
function leave(player: Player): void {
  const { room } = state(player);
  state(player).wants = 0;
  if (!room) return;
  const isOwner = room.members[0] === player;
  for (const member of isOwner ? room.members : [player]) {
    state(member).room = undefined;
    if (member !== player) member.push(1821, { errorCode: DISSOLVED });
  }
  room.members = room.members.filter((one) => one !== player && !isOwner);
  room.ready.delete(player);
  Object.assign(room, { called: false, goesOn: false });
  if (isOwner) rooms.delete(room.id);
  else tellSoon(room);
}

function canFight(player: Player, alone = false): boolean {
  const helps = alone ? 0 : today(player).helps;
  return isComputer(player) || helps > 0 || attemptsLeft(player, 'permission', FIGHTS) > 0;
}

function mayFight(player: Player, alone?: boolean): void {
  if (!canFight(player, alone)) refuse(Refused.noAttempts);
}

function join(player: Player, id: number): Room {
  const room = rooms.get(id) ?? refuse(Refused.gone);
  if (room.members.length >= SEATS || room.type === RoomType.alone) refuse(Refused.full);
  if (!isOpen(player)(room.boss)) refuse(Refused.tooLow);
  mayFight(player);
  enter(player, room);
  tellSoon(room);
  return room;
}

/** Lets a computer player do something after a while, if they are still in the room by then. */
function think(room: Room, player: Player | undefined, act: () => void, after = THINKS): void {
  if (!player || !isComputer(player)) return;
  at(now() + after, () => {
    if (state(player).room === room) act();
  });
}

function getReady(room: Room, player: Player | undefined, after?: number): void {
  if (!player) return;
  think(
    room,
    player,
    () => {
      room.ready.add(player);
      tell(room);
      fightIfAll(room);
    },
    after,
  );
}

/** The strongest neighbour who is free and not far above the player. */
function partnerFor(player: Player): Player {
  const free = neighbours.filter((one) => isComputer(one) && !state(one).room);
  return free.find(({ level }) => level <= player.level + 3) ?? free.at(-1)!;
}

/** Lines up the first heroes of a computer player. */
function dress(room: Room, computer: Player): void {
  const places = placesOf(room, computer);
  const team = heroes(computer).slice(0, 6);
  room.lineUps.set(computer, Object.fromEntries(team.map(({ id }, i) => [places[i], id])));
}

function bringPartner(room: Room, partner: Player): void {
  enter(partner, room);
  dress(room, partner);
  tell(room);
  getReady(room, partner);
}

function match(player: Player, bossId: number): void {
  const boss = bossOf(bossId);
  mayFight(player);
  state(player).wants = bossId;
  const waiting = players.others(player).find((one) => one.connection && state(one).wants === bossId);
  if (waiting) {
    const room = open(waiting, RoomType.open, boss);
    room.matched = true;
    enter(player, room);
    tellSoon(room);
    return;
  }
  at(now() + MATCHING, () => {
    if (state(player).wants !== bossId || !player.connection) return;
    const room = open(player, RoomType.open, boss);
    room.matched = true;
    bringPartner(room, partnerFor(player));
  });
}

// Rooms of computer players, so that there is always somebody to join

/** How many rooms stand open for each kind of boss. */
const ROOMS = 3;

function openForOthers(kind: number): void {
  const own = [...rooms.values()].filter(({ boss, members }) => {
    return Number(boss.type) === kind && isComputer(members[0]!) && members.length < SEATS;
  });
  for (let i = own.length; i < ROOMS; i++) {
    const bosses = findRows('boss_people', { type: kind });
    const owner = [...neighbours].reverse().find((one) => isComputer(one) && !state(one).room);
    const boss = bosses[i % 4];
    if (!owner || !boss) return;
    dress(open(owner, RoomType.open, boss), owner);
  }
}

commands.rooms = (_, count) => {
  for (let i = 0; i < Number(count); i++) {
    const owner = players.add(`crowd${latest}`);
    Object.assign(owner, { name: `游侠${latest}`, level: 20 + (i % 60) });
    dress(open(owner, RoomType.open, bossOf(101 + (i % 8))), owner);
  }
};

/** "invited": a computer player invites the player to a room. */
commands.invited = (player) => {
  openForOthers(1);
  const room = [...rooms.values()].find(
    ({ boss, members }) => isOpen(player)(boss) && members.length < SEATS && isComputer(members[0]!),
  );
  if (room) player.push(1818, { bossId: Number(room.boss.id), roomId: room.id, name: room.members[0]!.name });
};

// Fights

/** Uses up one of the player's fights, or a help when no fight is left. */
function use(player: Player): void {
  if (isComputer(player)) return;
  if (attemptsLeft(player, 'permission', FIGHTS) > 0) attempt(player, 'permission', FIGHTS);
  else today(player).helps--;
}

/** Starts the battle once the owner wants to fight and the partner is ready. */
function fightIfAll(room: Room): void {
  const { members, ready, boss } = room;
  const [owner, partner] = members;
  if (!room.called || !owner || (partner && !ready.has(partner))) return;
  const alone = room.type === RoomType.alone;
  room.called = false;
  ready.clear();
  if (!members.every((member) => canFight(member, alone) && placed(room, member).length > 0)) {
    room.goesOn = false;
    tellSoon(room);
    return;
  }
  const team = members.flatMap((member) =>
    placed(room, member).map(({ place, hero }) => {
      const fighter = heroFighter(member, hero, spotOf(place, 6));
      return { ...fighter, look: { ...fighter.look, playerPid: member.pid } };
    }),
  );
  const battle = fight(team, wavesOf(boss.monster_group ?? ''), [lordOf(owner)]);
  const report = [...battle.report, endOf(battle, boss.win_reward)];
  const over = now() + battle.report.length * 1000;
  // Two players fight on until one leaves. They must be told before the battle: while it plays, the room's screen
  // does not listen.
  if (!alone && !room.goesOn) {
    room.goesOn = true;
    tellSoon(room);
  }
  for (const member of members) {
    use(member);
    const one = state(member);
    one.busyUntil = over;
    one.seen = Math.max(one.seen, Number(boss.open_level));
    afterAnswer(() => member.push(1826, report));
  }
  const fighters = [...members];
  at(over, () => {
    for (const member of fighters) {
      did(member, 'boss.fight');
      if (battle.won) gain(member, `${boss.win_reward};${boss.exp_reward}`);
    }
  });
  const rest = over - now() + READS;
  getReady(room, partner, rest);
  think(room, owner, () => call(room), rest);
}

function call(room: Room): void {
  room.called = true;
  fightIfAll(room);
}

lineUpNotes[WarType.TYPE28] = (player) => {
  const { room } = state(player);
  return room ? { army: room.lineUps.get(player) } : {};
};
lineUpTakers[WarType.TYPE28] = (player, army) => {
  const { room } = state(player);
  if (!room) return;
  if (room.ready.has(player)) refuse(Refused.isReady);
  const own = placesOf(room, player);
  // Players can only fill their own places, whatever their client sends.
  room.lineUps.set(
    player,
    Object.fromEntries(Object.entries(army).filter(([place]) => own.includes(Number(place)))),
  );
  tellSoon(room);
};

/** Bosses that players fight in rooms, alone or in twos. */
export const feature: Feature = {
  left: leave,
  replies: {
    WAR_QUANMBOSSCHAX(player, { bossType }: { bossType?: number }) {
      const { room, busyUntil, seen } = state(player);
      const bosses = readRows('boss_people').filter(isOpen(player));
      const kinds = [...new Set(bosses.map(({ type }) => Number(type)))];
      const maxBossLevel = Math.max(0, ...bosses.map(({ open_level }) => Number(open_level)));
      return {
        type: bossType ?? kinds[0] ?? 1,
        openBossType: kinds,
        maxBossLevel,
        levelStatus: seen < maxBossLevel ? 1 : 0,
        status: room?.type ?? 0,
        teamNum: today(player).helps,
        battleEndTime: Math.max(0, Math.ceil((busyUntil - now()) / 1000)),
        battleStatus: room?.goesOn ? 1 : 0,
      };
    },
    WAR_BOSSFANGJIANSTART(player, { roomType, bossId }: { roomType: RoomType; bossId: number }) {
      const boss = bossOf(bossId);
      if (!isOpen(player)(boss)) refuse(Refused.tooLow);
      if (roomType === RoomType.guild && !player.guild) refuse(Refused.noGuild);
      mayFight(player, roomType === RoomType.alone);
      tellSoon(open(player, roomType, boss));
      return {};
    },
    WAR_BOSSFANGJIANCHAX(player, { bossType }: { bossType: number }) {
      openForOthers(bossType);
      return [...rooms.values()]
        .filter(({ boss, type, members }) => {
          const isListed =
            type === RoomType.open ||
            (type === RoomType.guild && !!player.guild && members[0]?.guild === player.guild);
          return isListed && Number(boss.type) === bossType && !members.includes(player);
        })
        .map((room) => rowFor(room));
    },
    WAR_BOSSFANGJIANJIAR(player, { roomId }: { roomId: number }) {
      join(player, roomId);
      return {};
    },
    WAR_BOSSFANGJEND(player) {
      leave(player);
      return {};
    },
    WAR_BOSSZUIDUI(player, { bossId }: { bossId: number }) {
      if (bossId > 0) match(player, bossId);
      else state(player).wants = 0;
      return {};
    },
    WAR_BOSSYAOQFRIEND(player, invited: Record<number, number>) {
      const room = roomOf(player);
      const bossId = Number(room.boss.id);
      for (const pid of Object.keys(invited)) {
        const friend = players.find((one) => one.pid === Number(pid));
        friend?.push(1818, { bossId, roomId: room.id, name: player.name });
        if (!friend || !isComputer(friend) || state(friend).room) continue;
        // A computer player accepts every invitation.
        at(now() + THINKS, () => {
          if (rooms.has(room.id) && room.members.length < SEATS && !state(friend).room)
            bringPartner(room, friend);
        });
      }
      return {};
    },
    WAR_BOSSTSHFRIEND(player) {
      for (const member of roomOf(player).members) if (member !== player) member.push(1019, REMINDER);
      return {};
    },
    WAR_BOSSZHDCHIX(player, { battleStatus }: { battleStatus: number }) {
      const room = roomOf(player);
      if (room.members[0] !== player) refuse(Refused.notOwner);
      room.goesOn = battleStatus === 1;
      tellSoon(room);
      return {};
    },
    WAR_BOSSZHDONE(player, { status }: { status: number }) {
      const room = roomOf(player);
      if (status === 1 && placed(room, player).length === 0) refuse(Refused.nobody);
      if (status === 1) room.ready.add(player);
      else room.ready.delete(player);
      tellSoon(room);
      fightIfAll(room);
      // If the owner is a computer player, the fight starts soon after.
      const [owner] = room.members;
      if (status === 1) think(room, owner, () => call(room));
      return {};
    },
    /** The owner wants to fight, or the partner is back from a fight and ready for the next one. */
    WAR_QUANMBOSSSTARTZHD(player) {
      const room = roomOf(player);
      if (state(player).busyUntil > now()) refuse(Refused.tooEarly);
      const isOwner = room.members[0] === player;
      const alone = room.type === RoomType.alone;
      if (isOwner && !alone && room.members.length < SEATS) refuse(Refused.alone);
      if (placed(room, player).length === 0) refuse(Refused.nobody);
      if (!canFight(player, alone)) room.goesOn = false;
      mayFight(player, alone);
      if (isOwner) room.called = true;
      else room.ready.add(player);
      fightIfAll(room);
      return {};
    },
  },
};
