import { HOUR } from '../../../src/core/time/units';
import { findRow, readRows } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { at, now } from '../clock';
import { type Feature, refuse } from '../Feature';
import { gain, makers, spend } from '../goods';
import { powerOf } from '../heroes/power';
import { nameFrom } from '../login/login';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState } from '../Player';
import { awaySince } from '../presence';
import { gates } from '../shop/shops';
import { forgetGuild, guildChat, posts, sayToGuild } from '../social/chat';
import { tuning, tuningText } from '../tuning';

/** How long a player who has left a guild must wait before joining another. */
const PAUSE = 12 * HOUR;
const ACCUSED_FOR = 24 * HOUR;
/** How long neighbours think about an application, and how long they wait for a leader who is away. */
const THINKING = 20_000;
const PATIENCE = 7 * 24 * HOUR;

export const Post = { new: 1, member: 2, deputy: 3, leader: 4 } as const;
/** The halls by their number. These are also the codes of the rewards that raise them. */
export const HALLS = ['medicine', 'fish', 'wood'] as const;

/**
 * Tuning values: the price of founding, the length of a name, up to how many members a guild can be dissolved, the
 * length of a notice, and the range of levels that it can ask for.
 */
const [FOUNDING, NAME, FEW, NOTICE, LEVELS] = [330, 331, 339, 340, 341];

const [NO_GUILD, IN_GUILD, NOT_YOURS, FULL, TOO_YOUNG, NAME_TAKEN, LOCKED, ACCUSED, GONE] = [
  100298, 100405, 100293, 100406, 100292, 100185, 100291, 100296, 100418,
];
const [TOO_SMALL, SIGNED, NO_CHEST] = [100415, 100251, 100277];

interface Member {
  post: number;
  honour: number;
}

/** A guild, with all that its members share. */
export class Guild {
  level = 1;
  exp = 0;
  notice = '';
  isAuto = false;
  limitLevel = Number(tuningText(LEVELS).split(';')[0]) || 1;
  readonly members = new Map<Player, Member>();
  readonly applicants = new Set<Player>();
  /** Level and experience of the three halls. */
  readonly halls = HALLS.map(() => ({ lv: 0, exp: 0 }));
  /** The members who want another leader, and when that is decided. */
  accusers = new Set<Player>();
  accuseTime = 0;

  constructor(
    readonly id: number,
    readonly name: string,
  ) {}

  get most(): number {
    return Number(findRow('contry', { id: this.level })?.munber ?? 15);
  }

  get leader(): Player {
    return [...this.members].find(([, { post }]) => post === Post.leader)![0];
  }

  tell(command: Parameters<Player['push']>[0], data: (player: Player) => unknown): void {
    for (const player of this.members.keys()) player.push(command, data(player));
  }
}

const guilds = shared(new Map<number, Guild>());
let lastId = 5000;

const own = playerState(() => ({
  guild: undefined as Guild | undefined,
  /** Until when the player can't join another guild. */
  lockedUntil: 0,
  levelsTaken: [] as number[],
  work: tuning(147),
}));
const today = dailyState(() => ({ honour: 0, signed: false }));

/** The player's guild, if there is one. */
export const guildOf = (player: Player): Guild | undefined => own(player).guild;
export const myGuild = (player: Player): Guild => guildOf(player) ?? refuse(NO_GUILD);
const memberOf = (player: Player): Member => myGuild(player).members.get(player)!;
export const honourOf = (player: Player): number => guildOf(player)?.members.get(player)?.honour ?? 0;
const isNeighbour = (player: Player) => neighbours.includes(player);
const levelsTaken = (player: Player): number[] => own(player).levelsTaken;
export const energy = (player: Player) => own(player);

/** The guild's shop only sells some of its goods once the guild has grown. */
gates[31] = (player, { group }) => {
  if (myGuild(player).level < Number(group)) refuse(TOO_SMALL);
};

/** The members who have honour, those with the most first. */
export const byHonour = (guild: Guild): Player[] =>
  [...guild.members]
    .filter(([, { honour }]) => honour > 0)
    .sort(([, a], [, b]) => b.honour - a.honour)
    .map(([player]) => player);

/** What other features add to the first answer about the guild. */
export const guildParts: ((player: Player, guild: Guild) => object)[] = [];

posts.of = (player) => guildOf(player)?.members.get(player)?.post ?? 0;

function found(name: string, leader: Player): Guild {
  const guild = new Guild(++lastId, name);
  guilds.set(guild.id, guild);
  join(leader, guild, Post.leader);
  return guild;
}

/**
 * Pushes the notice, which the first answer about the guild lacks. By this push an applicant also learns that the
 * guild has taken them in.
 */
function tellNotice(player: Player, { notice }: Guild): void {
  player.push(5525, { notice });
}

function join(player: Player, guild: Guild, post: number = Post.new): void {
  for (const one of guilds.values()) one.applicants.delete(player);
  guild.members.set(player, { post, honour: 0 });
  own(player).guild = guild;
  player.guild = guild.name;
  guildChat(player);
  tellNotice(player, guild);
  const host = [...guild.members.keys()].find(isNeighbour);
  if (host && !isNeighbour(player)) sayToGuild(host, `欢迎${player.name}加入，一起建设公会！`);
}

/**
 * Takes a player out of their guild. If they were its leader, another member takes over. The guild ends with its last
 * member.
 */
function leave(player: Player, locked = true): void {
  const { guild } = own(player);
  if (guild) {
    if (guild.leader === player) replaceLeader(guild);
    guild.members.delete(player);
    guild.accusers.delete(player);
    if (guild.members.size === 0) {
      guilds.delete(guild.id);
      forgetGuild(guild.name);
    }
  }
  Object.assign(own(player), { guild: undefined, lockedUntil: locked ? now() + PAUSE : 0 });
  player.guild = '';
}

// The neighbours have ten guilds. One takes everybody, one is full, one wants level 60, and the leader of the fifth
// has long been away.
const NAMES = [
  '青龙会',
  '白虎堂',
  '朱雀阁',
  '玄武营',
  '桃园义社',
  '赤壁水寨',
  '卧龙岗',
  '凤鸣山庄',
  '铁骑盟',
  '落日亭',
];
const SIZES = [15, 12, 10, 8, 6, 4, 2, 1, 1, 1];
const [OPEN, PROUD] = [1, 3];

let next = 0;
for (const [i, name] of NAMES.entries()) {
  const [leader, ...others] = neighbours.slice(next, next + SIZES[i]!);
  next += SIZES[i]!;
  const guild = found(name, leader!);
  guild.level = Math.max(1, 8 - i);
  guild.isAuto = i === OPEN;
  guild.limitLevel = i === PROUD ? 60 : 1 + 2 * (9 - i);
  guild.notice = `${name}欢迎各位主公，一同建设我们的家园！`;
  for (const [k, hall] of guild.halls.entries())
    Object.assign(hall, { lv: Math.max(0, 4 - Math.floor(i / 2) - (k % 2)), exp: 40 * k });
  for (const [k, one] of others.entries())
    join(one, guild, k < 2 ? Post.deputy : k < 6 ? Post.member : Post.new);
  for (const [k, member] of [...guild.members.values()].entries()) member.honour = 4000 - 230 * k - 90 * i;
}
const [whole] = guilds.values();

/** Neighbours who can move to another guild: they neither lead theirs nor share it with a real player. */
const freeNeighbours = () =>
  neighbours.filter((one) => {
    const guild = guildOf(one);
    return !guild || (guild.leader !== one && [...guild.members.keys()].every(isNeighbour));
  });

/** What the members of the veteran's guild have said. */
const TALK = ['药庐快到三级了，大家把草药捐一捐。', '第二关的首领谁一起打？', '今天的签到奖励不错！'];

const sum = (guild: Guild, player: Player) => ({
  idStr: String(guild.id),
  name: guild.name,
  lv: guild.level,
  member: guild.members.size,
  memberMax: guild === whole ? guild.members.size : guild.most,
  limitLelve: guild.limitLevel,
  sid: guild.leader.msid,
  presidentProfile: guild.leader.pictureId,
  statusType: guild.applicants.has(player) ? 1 : 0,
});

const listFor = (player: Player, name = '') =>
  [...guilds.values()].filter((guild) => guild.name.includes(name)).map((guild) => sum(guild, player));

const absence = (player: Player) => now() - (awaySince(player) || now());

function personOf(player: Player, guild?: Guild, asking?: Player) {
  const { pid, name, pictureId, level, titleId } = player;
  const away = absence(player);
  const accused = guild?.leader === player && guild.accuseTime > now();
  return {
    pid,
    name,
    pictureId,
    level,
    title: titleId,
    fighting: powerOf(player),
    type: guild?.members.get(player)?.post ?? 0,
    // 1 when the asking player has joined the impeachment. Until then they still can.
    accuse: accused && asking && guild.accusers.has(asking) ? 1 : 0,
    offlineTime: away,
    isOnline: away === 0,
  };
}

function applications(guild: Guild) {
  return {
    isAuto: guild.isAuto ? 1 : 0,
    limitLevel: guild.limitLevel,
    // The latest application comes first.
    list: [...guild.applicants].reverse().map((one) => personOf(one)),
  };
}

function apply(player: Player, guild: Guild): boolean {
  const { lockedUntil } = own(player);
  if (guildOf(player)) refuse(IN_GUILD);
  if (lockedUntil > now()) refuse(LOCKED);
  if (player.level < guild.limitLevel) refuse(TOO_YOUNG);
  if (guild.members.size >= sum(guild, player).memberMax) refuse(FULL);
  if (guild.isAuto) join(player, guild);
  else guild.applicants.add(player);
  if (isNeighbour(guild.leader)) at(now() + THINKING, () => welcome(player, guild));
  return guild.isAuto;
}

/** Takes in an applicant, who leaves any other guild for it. */
function admit(applicant: Player, guild: Guild): void {
  if (guildOf(applicant)) leave(applicant, false);
  join(applicant, guild);
}

/** Neighbours take in everybody, as long as there is room. */
function welcome(player: Player, guild: Guild): void {
  if (guild.applicants.has(player) && guild.members.size < guild.most) join(player, guild);
}

const byId = (id: number) => guilds.get(id) ?? refuse(GONE);

/** The player's guild. Refuses if the player's post is too low for what they want to do. */
function lead(player: Player, least: number = Post.leader): Guild {
  if (memberOf(player).post < least) refuse(NOT_YOURS);
  return myGuild(player);
}

function another(guild: Guild, pid: number): [Player, Member] {
  return [...guild.members].find(([one]) => one.pid === Number(pid)) ?? refuse(GONE);
}

function handOver(guild: Guild, to: Player): void {
  guild.members.get(guild.leader)!.post = Post.member;
  guild.members.get(to)!.post = Post.leader;
  Object.assign(guild, { accusers: new Set(), accuseTime: 0 });
}

/** The member with the most honour takes over. */
function replaceLeader(guild: Guild): void {
  const [best] = [...guild.members]
    .filter(([one]) => one !== guild.leader)
    .sort(([, a], [, b]) => b.honour - a.honour);
  if (best) handOver(guild, best[0]);
}

/** Replaces the leader if at least a third of the members want it. */
function judge(guild: Guild): void {
  if (guild.accusers.size * 3 < guild.members.size)
    Object.assign(guild, { accusers: new Set(), accuseTime: 0 });
  else replaceLeader(guild);
}

makers.honour = (player, _, count) => {
  const member = guildOf(player)?.members.get(player);
  if (!member) return;
  member.honour += count;
  today(player).honour += count;
  player.push(6000, [{ type: 'honour', itemId: member.honour, number: today(player).honour }]);
};

makers.contry_exp = (player, _, count) => {
  const guild = guildOf(player);
  if (!guild) return;
  guild.exp += count;
  for (;;) {
    const needed = Number(findRow('contry', { id: guild.level })?.contry_exp ?? 0);
    if (!needed || guild.exp < needed) break;
    guild.exp -= needed;
    guild.level++;
  }
  guild.tell(6000, () => [{ type: 'contry_exp', itemId: guild.level, number: guild.exp }]);
};

/** Guilds: who can join, who leads, and what members tell one another. */
export const feature: Feature = {
  order: 102,
  tell(player) {
    const guild = guildOf(player);
    if (guild) tellNotice(player, guild);
  },
  newDay: (player) => {
    own(player).work = Math.max(own(player).work, tuning(147));
  },
  veteran(player) {
    // Later veterans join the guild of the first one as deputies, as long as there is room.
    const home =
      player.account !== 'veteran' &&
      [...guilds.values()].find((one) => one.leader.isVeteran && one.members.size < one.most);
    if (home) {
      join(player, home, Post.deputy);
      return;
    }
    const guild = found(`${player.name}盟`, player);
    Object.assign(guild, { level: 6, exp: 900, notice: '每天记得签到、捐献，晚上八点一起挑战公会首领！' });
    for (const [k, hall] of guild.halls.entries())
      Object.assign(hall, { lv: 2 + (k > 0 ? 1 : 0), exp: [150, 20, 90][k] });
    // Every third neighbour, so that some are left for other guilds.
    const crew = freeNeighbours()
      .filter((_, i) => i % 3 === 0)
      .slice(0, 14);
    for (const [i, one] of crew.entries()) {
      leave(one, false);
      join(one, guild, i === 0 ? Post.deputy : i < 6 ? Post.member : Post.new);
      guild.members.get(one)!.honour = 3000 - 180 * i;
    }
    for (const [i, one] of crew.slice(0, TALK.length).entries()) sayToGuild(one, TALK[i]!);
    guild.members.get(player)!.honour = 2600;
    for (const one of freeNeighbours().slice(0, 8)) guild.applicants.add(one);
    own(player).levelsTaken = [2, 3, 4];
  },
  replies: {
    WAR_COUNTRY_MAIN(player) {
      const { guild, work, levelsTaken, lockedUntil } = own(player);
      const { honour, signed } = today(player);
      const common = { honourToday: honour, totalHonour: honourOf(player), work, dayAward: signed ? 1 : 0 };
      if (!guild) {
        const countryListResp = {
          countrys: listFor(player),
          ...(lockedUntil > now() && { limitTime: lockedUntil }),
        };
        return { ...common, countryListResp };
      }
      const [medicine, fish, wood] = guild.halls;
      return Object.assign(
        {
          ...common,
          countryLvRewarded: levelsTaken,
          countryInfo: {
            ...{
              id: guild.id,
              name: guild.name,
              lv: guild.level,
              exp: guild.exp,
              type: memberOf(player).post,
            },
            prefixNameSid: guild.leader.msid,
            number: guild.members.size,
            numberMax: guild.most,
            medicineLv: medicine!.lv,
            medicineExp: medicine!.exp,
            fishLv: fish!.lv,
            fishExp: fish!.exp,
            woodLv: wood!.lv,
            woodExp: wood!.exp,
          },
        },
        ...guildParts.map((part) => part(player, guild)),
      );
    },
    WAR_COUNTRY_QIANDAORW(player) {
      myGuild(player);
      if (today(player).signed) refuse(SIGNED);
      today(player).signed = true;
      const reward = '[devote:0:100];[copper:0:5000];[item:1201:1];[item:1205:1];[item:1209:1]';
      gain(player, reward);
      return reward;
    },
    WAR_GONGHUICHUANGJ(player, { name: written }: { name: string }) {
      if (guildOf(player)) refuse(IN_GUILD);
      const name = nameFrom(written);
      const isTaken = [...guilds.values()].some((one) => one.name === name);
      if (isTaken || name.length > tuning(NAME)) refuse(NAME_TAKEN);
      spend(player, tuningText(FOUNDING));
      found(name, player);
      return {};
    },
    WAR_GONGHUIJIARU(player, { id }: { id: number }) {
      const succeed = apply(player, byId(id));
      return { succeed, countrys: listFor(player) };
    },
    WAR_GONGHUIJIARUEND(player, { id }: { id: number }) {
      byId(id).applicants.delete(player);
      return { countrys: listFor(player) };
    },
    WAR_GONGHUIALLRHUI(player) {
      for (const guild of guilds.values()) {
        const fits = player.level >= guild.limitLevel && guild.members.size < sum(guild, player).memberMax;
        if (fits && apply(player, guild)) break;
      }
      return {};
    },
    WAR_GONGHUISUOSUO: (player, { name }: { name: string }) => ({ countrys: listFor(player, name) }),
    WAR_GONGHUIJIARUXXCHAX: (player) => applications(lead(player, Post.deputy)),
    WAR_GONGHUIJIARUTONGUO(player, { pid, type }: { pid: number; type: number }) {
      const guild = lead(player, Post.deputy);
      const applicant = [...guild.applicants].find((one) => one.pid === Number(pid)) ?? refuse(GONE);
      if (type === 1 && guild.members.size >= guild.most) refuse(FULL);
      guild.applicants.delete(applicant);
      if (type === 1) admit(applicant, guild);
      return applications(guild);
    },
    WAR_GONGHUIJIARISTRUE(player, { type }: { type: number }) {
      const guild = lead(player);
      guild.isAuto = type === 1;
      if (guild.isAuto)
        for (const one of guild.applicants) if (guild.members.size < guild.most) admit(one, guild);
      return {};
    },
    WAR_GONGHUIJIARTJIAN(player, { level }: { level: number }) {
      const [least = 1, most = 100] = tuningText(LEVELS).split(';').map(Number);
      lead(player).limitLevel = Math.min(most, Math.max(least, level));
      return {};
    },
    WAR_GONGHUICHENGYUANXX(player, { id }: { id: number }) {
      const guild = byId(id);
      const list = [...guild.members]
        .sort(([, a], [, b]) => b.post - a.post || b.honour - a.honour)
        .map(([one]) => personOf(one, guild, player));
      return { accuseTime: guild.accuseTime, list };
    },
    WAR_GONGHUICHYUANZHWEI(player, { pid, type }: { pid: number; type: number }) {
      const guild = lead(player, Post.deputy);
      const [, member] = another(guild, pid);
      const post = member.post + Math.sign(type);
      if (post < Post.new || Math.max(post, member.post) >= memberOf(player).post) refuse(NOT_YOURS);
      member.post = post;
      return {};
    },
    WAR_GONGHUITIREN(player, { pid }: { pid: number }) {
      const [other, member] = another(lead(player, Post.deputy), pid);
      if (member.post >= memberOf(player).post) refuse(NOT_YOURS);
      leave(other);
      return {};
    },
    WAR_GONGHUIZHYHZH(player, { pid }: { pid: number }) {
      const guild = lead(player);
      handOver(guild, another(guild, pid)[0]);
      return {};
    },
    /** Type 1 begins an impeachment, type 2 joins it. */
    WAR_GONGHUITANHE(player, { type }: { type: number }) {
      const guild = myGuild(player);
      if (type === 1 && guild.accuseTime <= now()) {
        guild.accuseTime = now() + ACCUSED_FOR;
        const { accuseTime } = guild;
        at(accuseTime, () => guild.accuseTime === accuseTime && judge(guild));
        if (absence(guild.leader) > PATIENCE)
          for (const one of guild.members.keys()) if (isNeighbour(one)) guild.accusers.add(one);
      }
      guild.accusers.add(player);
      return {};
    },
    WAR_GONGHUIXGGGAO(player, { notice }: { notice: string }) {
      const guild = lead(player);
      guild.notice = notice.slice(0, tuning(NOTICE));
      for (const one of guild.members.keys()) if (one !== player) one.push(5525, { notice: guild.notice });
      return {};
    },
    WAR_GONGHUIJIESAN(player) {
      const guild = lead(player);
      if (guild.members.size > tuning(FEW)) refuse(NOT_YOURS);
      for (const one of [...guild.members.keys()]) leave(one, one === player);
      return {};
    },
    WAR_GONGHUITUICHU(player) {
      const guild = myGuild(player);
      if (guild.accuseTime > now()) refuse(ACCUSED);
      if (memberOf(player).post === Post.leader) refuse(NOT_YOURS);
      leave(player);
      return {};
    },
    WAR_COUNTRY_LVREWARD(player) {
      const { level, exp } = myGuild(player);
      return { lv: level, exp, countryLvRewarded: levelsTaken(player) };
    },
    WAR_COUNTRY_LINGQUREWARD(player, { lv }: { lv: number }) {
      const taken = levelsTaken(player);
      if (lv > myGuild(player).level || lv < 2 || taken.includes(lv)) refuse(NO_CHEST);
      taken.push(lv);
      gain(player, readRows('contry').find(({ id }) => Number(id) === lv)?.contry_reward ?? '');
      return {};
    },
    WAR_COUNTRY_PAIHANGB(player) {
      const rankDataList = byHonour(myGuild(player)).map((one, i) => ({
        rank: i + 1,
        pid: one.pid,
        name: one.name,
        value: honourOf(one),
      }));
      return { rankDataList, myRank: rankDataList.findIndex(({ pid }) => pid === player.pid) + 1 || -1 };
    },
  },
};
