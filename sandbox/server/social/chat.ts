import { shared } from '../allOrNothing';
import { at, calendar, day, now } from '../clock';
import { commands } from '../console';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { isComputer } from '../presence';
import { tuning } from '../tuning';
import { areFriends, friendsOf } from './friends';

const [TOO_SOON, TOO_LONG, TOO_YOUNG, NO_GUILD, NOBODY] = [109061, 109062, 109063, 100298, 100142];
const [MOST_LETTERS, LEVEL, PAUSE] = [100, 347, 349];

interface Said {
  type: number;
  id: number;
  message: string;
}

interface Line {
  sendPid: number;
  /** The player to whose island an invitation leads. */
  pid: number;
  type: number;
  templateId?: number;
  message: string;
  time: number;
  /** The number of the line. Numbers go on when old lines are dropped. */
  no: number;
  [field: string]: unknown;
}

const KEPT = 50;
const QUIET = 5 * 60_000;
let written = 0;
const world: Line[] = shared([]);
const guilds = shared(new Map<string, Line[]>());
/** Private talks, by the two players who have them. */
const talks = shared(new Map<string, Line[]>());
const writer = playerState(() => ({
  last: 0,
  /** The number of the newest line, in any channel, when a push last reached the player. */
  heard: 0,
}));
/** Private lines that the player has not read, and whether each has arrived. */
const unread = playerState((): { line: Line; hasArrived: boolean }[] => []);

/** The post of a player in their guild. The guild's feature sets `of`. */
export const posts = { of: (_player: Player) => 0 };

/** Adds a line. The time stands over it if nobody has written for a while. */
function add(lines: Line[], player: Player, said: { type: number; id?: number; message: string }): Line {
  const { pid, name, level, pictureId, titleId, guild } = player;
  const time = now();
  const [before] = lines.slice(-1);
  const { hour, minute } = calendar(time);
  const clock = `${hour}:${String(minute).padStart(2, '0')}`;
  const line = {
    no: ++written,
    sendPid: pid,
    pid,
    nickName: name,
    level,
    pictureId,
    titleId,
    countryName: guild,
    time,
    memberType: posts.of(player),
    type: said.type,
    templateId: said.id,
    message: said.message,
    strTime: before && time - before.time < QUIET ? '' : clock,
  };
  lines.push(line);
  if (lines.length > 400) lines.shift();
  return line;
}

function check(player: Player, { message }: { message: string }): void {
  if (player.level < tuning(LEVEL)) refuse(TOO_YOUNG);
  if (message.length > tuning(MOST_LETTERS)) refuse(TOO_LONG);
  if (now() - writer(player).last < 1000 * tuning(PAUSE)) refuse(TOO_SOON);
  writer(player).last = now();
}

/** Pushes lines that everybody can read. */
function show(player: Player, command: 6012 | 6035, lines: Line | Line[]): void {
  const upTo = written;
  player.push(command, lines);
  player.connection?.whenArrived(() => {
    writer(player).heard = upTo;
  });
}

/** After writing, players must pause until another player writes. This ends the pause of all but the writer. */
function endPauses(writing?: Player): void {
  for (const one of players.all()) if (one !== writing) writer(one).last = 0;
}

function toWorld(player: Player, said: Said): void {
  const line = add(world, player, said);
  endPauses(player);
  for (const one of players.all()) show(one, 6012, line);
}

const guildLines = (name: string) => {
  const lines = guilds.get(name) ?? [];
  guilds.set(name, lines);
  return lines;
};
function toGuild(player: Player, said: Omit<Said, 'id'> & { id?: number }): void {
  const { guild } = player;
  const lines = guildLines(guild);
  add(lines, player, said);
  for (const one of players.all()) if (one.guild === guild && one.connection) one.push(6033, lines);
}

/** Forgets the lines of a guild that has ended. Another guild may take its name, and must not read them. */
export const forgetGuild = (name: string) => guilds.delete(name);

/** Lets a neighbour write to their guild. */
export const sayToGuild = (player: Player, message: string) => toGuild(player, { type: 0, message });

/** Pushes the guild's lines to a player who has just joined. */
export const guildChat = (player: Player) => player.push(6033, guildLines(player.guild));

const talkOf = (a: Player, b: Player) => {
  const key = [a.pid, b.pid].sort().join(' ');
  const lines = talks.get(key) ?? [];
  talks.set(key, lines);
  return lines;
};
const byPid = (pid: number) => players.find((one) => one.pid === Number(pid)) ?? refuse(NOBODY);

const ANSWERS = [
  '好的，一会儿见！',
  '主公的阵容真厉害。',
  '今晚首领来袭，一起去吗？',
  '多谢礼物！',
  '正在攻打第八章，稍等。',
];
const CHATTER = [
  '有人一起讨伐首领吗？',
  '第五章的最后一关怎么过？',
  '刚招到关羽，开心！',
  '公会收人，欢迎主公们加入。',
  '今天的活动奖励不错。',
  '求助：装备先强化还是先升品？',
  '新人报到，请多关照。',
  '三章的山寨终于打下来了，建造真费木材。',
];

function tell(player: Player, line: Line): void {
  // Nobody reads what is written to computer players.
  if (isComputer(player)) return;
  const one = { line, hasArrived: false };
  unread(player).push(one);
  unread(player).splice(0, unread(player).length - KEPT);
  player.push(6011, line);
  whenArrived(player, [one]);
}

function whenArrived(player: Player, lines: ReturnType<typeof unread>): void {
  player.connection?.whenArrived(() => {
    for (const one of lines) one.hasArrived = true;
  });
}

/** Marks private lines as read: all of them, or those of one partner. */
function read(player: Player, partner?: Player): void {
  const lines = unread(player);
  lines.splice(0, Infinity, ...lines.filter(({ line }) => partner && line.sendPid !== partner.pid));
}

/**
 * Pushes private lines that are unread: all after a login, but after a lost connection only those that had not
 * arrived.
 */
function tellUnread(player: Player, lines = unread(player)): void {
  if (lines.length === 0) return;
  player.push(
    6011,
    lines.map(({ line }) => line),
  );
  whenArrived(player, lines);
}

/** Sends a private line. `more` is what an invitation says besides. */
export function write(
  from: Player,
  to: Player,
  said: { type: number; message: string },
  more: object = {},
): void {
  tell(to, Object.assign(add(talkOf(from, to), from, said), more));
}

const market: Line[] = shared([]);

/**
 * Writes to the market that a player shows their stall. `goodsPrice` says by how much its best price has risen, in
 * hundredths of a percent.
 */
export function showStall(player: Player, shopId: number, goodsPrice: number): void {
  const line = Object.assign(add(market, player, { type: 0, message: String(shopId) }), { goodsPrice });
  for (const one of players.all()) show(one, 6035, line);
}

/** Neighbours answer private lines after a moment. */
function answer(from: Player, to: Player): void {
  if (!neighbours.includes(to)) return;
  at(
    now() + 1500,
    () => to !== from && tell(from, add(talkOf(from, to), to, { type: 0, message: pick(ANSWERS) })),
  );
}

/** "chatter|300": neighbours write 300 lines to the world. */
const chatter = (count: number) =>
  Array.from({ length: count }, (_, i) => {
    const said = i % 9 === 5 ? { type: 2, id: i % 15, message: '' } : { type: 0, message: pick(CHATTER) };
    return add(world, pick(neighbours), said);
  });
commands.chatter = (player, count) => {
  const lines = chatter(Number(count) || 1);
  endPauses();
  show(player, 6012, lines);
};

/** "broadcast|210#赵云#[hero:203:1]": the player reads an announcement that the server makes to everybody. */
commands.broadcast = (player, line) => {
  const [id = '', ...params] = line.split('#');
  player.push(6013, { id: Number(id), params: params.join('#'), type: 3 });
};

/** "whisper|晚上好": a friend writes to the player. */
commands.whisper = (player, message) => {
  const [friend = neighbours[0]!] = friendsOf(player);
  write(friend, player, { type: 0, message });
};

/** Only pushes today's lines, because prices change every day. */
function tellMarket(player: Player, lines: readonly Line[]): void {
  const valid = lines.filter(({ time }) => day(time) === day());
  for (const line of valid.slice(-KEPT)) show(player, 6035, line);
}

/** The chat. It comes after the friends, because a veteran has already talked with them. */
export const feature: Feature = {
  order: 101,
  enter(player) {
    // The world always has something to read.
    if (world.length === 0) chatter(8);
    show(player, 6012, world.slice(-KEPT));
    tellMarket(player, market);
    tellUnread(player);
  },
  /** After a lost connection the client still has the lines that had arrived. */
  back(player) {
    const { heard } = writer(player);
    const isNew = ({ no }: Line) => no > heard;
    const news = world.filter(isNew).slice(-KEPT);
    if (news.length > 0) show(player, 6012, news);
    tellMarket(player, market.filter(isNew));
    tellUnread(
      player,
      unread(player).filter(({ hasArrived }) => !hasArrived),
    );
  },
  tell(player) {
    if (player.guild) player.push(6033, guildLines(player.guild));
  },
  replies: {
    WAR_WORDCHAT(player, said: Said) {
      check(player, said);
      toWorld(player, said);
      did(player, 'chat.world');
      return { msg: said.message };
    },
    WAR_CHATGONGHUI(player, said: Said) {
      if (!player.guild) refuse(NO_GUILD);
      check(player, said);
      toGuild(player, said);
      endPauses(player);
      return {};
    },
    WAR_CHAT(player, { type, recvPid, message }: { type: number; recvPid: number; message: string }) {
      const to = byPid(recvPid);
      if (message.length > tuning(MOST_LETTERS)) refuse(TOO_LONG);
      write(player, to, { type, message });
      answer(player, to);
      return { msg: message };
    },
    WAR_CHATCHAXUN(player) {
      read(player);
      const partners = players
        .others(player)
        .filter((other) => talkOf(player, other).some(({ sendPid }) => sendPid === other.pid));
      const message = partners
        .map(
          (other) =>
            talkOf(player, other)
              .filter(({ sendPid }) => sendPid === other.pid)
              .slice(-1)[0]!,
        )
        .sort((a, b) => b.time - a.time);
      return { message };
    },
    WAR_CHATCHAXUNFIVE(player, { chatUid }: { chatUid: number }) {
      const partner = byPid(chatUid);
      read(player, partner);
      return talkOf(player, partner).slice(-KEPT);
    },
  },
  veteran(player) {
    for (const [i, friend] of neighbours.slice(0, 5).entries()) {
      if (!areFriends(player, friend)) continue;
      add(talkOf(player, friend), friend, { type: 0, message: ANSWERS[i]! });
      add(talkOf(player, friend), player, { type: 0, message: '好！' });
      add(talkOf(player, friend), friend, { type: 1, message: String(i) });
    }
  },
};
