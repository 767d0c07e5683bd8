import { WarType } from '../../../src/battle/WarType';
import type { RankInfos, WorldBossReply } from '../../../src/campaign/BossData';
import { DAY, HOUR, MINUTE, SECOND } from '../../../src/core/time/units';
import { findRow, readRows } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { attempt } from '../attempts';
import { type Battle, beginFight, fight, lordOf } from '../battle/fight';
import { type Fighter, monsterFighter, spotOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { at, midnight, now } from '../clock';
import { commands } from '../console';
import { type Feature, refuse } from '../Feature';
import { openDrops, spend } from '../goods';
import { icons, tellIcons } from '../icons';
import { neighbours } from '../neighbours';
import type { Player } from '../Player';
import { sendMail } from '../social/mail';
import { tuning, tuningText } from '../tuning';

/** Tuning values: at what times the boss comes, and for how many minutes. */
const TIMES = 194;
const STAY = 195;
const ICON = 6;
const FIGHTS = 6;
const REWARD_MAIL = 601;
const KILL_MAIL = 602;

const NOT_THERE = 100102;
const ALL_INSPIRED = 100103;

const HIGHEST = 5;
const INSPIRES = 5;
/** How many neighbours attack, how often each does, and what share of the boss's health they take together. */
const HELPERS = 20;
const HELPER_FIGHTS = 5;
const THEIR_SHARE = 0.85;
/** Each neighbour's first attack begins within this time. */
const RUSH = 40 * SECOND;
/** The boss's attack, as a share of the attackers' average health. With this they last about 40 seconds. */
const FURY = 0.23;

/** Where the boss stands on the battlefield, in points. Here all its arms are on the screen. */
const HOME_X = 258;

const RANKS_BESIDE = 7;
const RANKS_IN_BATTLE = 10;

interface Helped {
  player: Player;
  damage: number;
  from: number;
  ms: number;
}

/** How the neighbours do against the boss, by its level. Neighbours never change, so it is worked out once. */
const fought = new Map<number, Omit<Helped, 'from'>[]>();

/** One visit of the boss, from its arrival to its end. */
class Visit {
  readonly damage = new Map<Player, number>();
  readonly inspired = new Map<Player, number>();
  private readonly helped: readonly Helped[];
  readonly health: number;

  constructor(
    readonly level: number,
    readonly end: number,
  ) {
    const begin = now();
    const each = (end - begin) / HELPER_FIGHTS;
    const helped = this.helpers().flatMap(({ player, damage, ms }) =>
      Array.from({ length: HELPER_FIGHTS }, (_, i) => ({
        player,
        damage: damage * (0.9 + Math.random() * 0.2),
        from: begin + (i ? (i + Math.random()) * each - ms : Math.random() * RUSH),
        ms,
      })),
    );
    this.helped = Object.freeze(helped);
    this.health = Math.round(this.helped.reduce((sum, { damage }) => sum + damage, 0) / THEIR_SHARE);
  }

  /** The neighbours who attack, with the damage and length of a battle. */
  private helpers(): Omit<Helped, 'from'>[] {
    const known = fought.get(this.level);
    if (known) return known;
    const every = neighbours.length / HELPERS;
    const helpers = neighbours
      .filter((_, i) => i % every === 0)
      .map((player) => {
        const team = teamOf(player, WarType.TYPE30);
        const battle = fight(team, [[this.boss(team)]]);
        return { player, damage: losses(battle).at(-1) ?? 0, ms: battle.report.length * SECOND };
      });
    fought.set(this.level, helpers);
    return helpers;
  }

  get row() {
    return findRow('boss_world', { boss_level: this.level }) ?? {};
  }

  /** The boss as a fighter against this team. */
  boss(team: Fighter[], health = Number.MAX_SAFE_INTEGER, most = health): Fighter {
    const { group1 = '' } = findRow('monster_group', { id: this.row.monster_group ?? '' }) ?? {};
    const [, id, place, level] = /\[(\d+):(\d+):(\d+)\]/.exec(group1)?.map(Number) ?? [];
    const boss = monsterFighter(id ?? 0, { ...spotOf(place ?? 1), x: HOME_X }, level);
    const usual = team.reduce((sum, { attributes }) => sum + (attributes.hp ?? 0), 0) / team.length;
    Object.assign(boss.attributes, { att: usual * FURY, def: 0, m_def: 0, hp: most });
    return { ...boss, health };
  }

  /** The damage of each player so far, the highest first. */
  ranking(): { player: Player; damage: number }[] {
    const sums = new Map(this.damage);
    for (const { player, damage, from, ms } of this.helped) {
      const done = damage * Math.max(0, Math.min(1, (now() - from) / ms));
      if (done) sums.set(player, (sums.get(player) ?? 0) + done);
    }
    return [...sums]
      .map(([player, damage]) => ({ player, damage: Math.round(damage) }))
      .filter(({ damage }) => damage > 0)
      .sort((a, b) => b.damage - a.damage);
  }

  get left(): number {
    return Math.max(0, this.health - this.ranking().reduce((sum, { damage }) => sum + damage, 0));
  }
}

interface WorldBoss {
  level: number;
  visit?: Visit;
  /** The ranking of the last visit. It shows until the next one. */
  last: ReturnType<Visit['ranking']>;
}
const world: WorldBoss = shared({ level: 1, last: [] });

const isThere = () => world.visit !== undefined && world.visit.left > 0 && world.visit.end > now();
icons[ICON] = isThere;

function come(minutes: number): void {
  leave();
  world.visit = new Visit(world.level, now() + minutes * MINUTE);
  tellIcons();
  stay(world.visit);
}

function stay(here: Visit): void {
  if (world.visit !== here) return;
  if (isThere()) at(Math.min(here.end, now() + 5 * SECOND), () => stay(here));
  else leave();
}

/** Ends the visit because the boss is dead or its time is up, and pays the ranking. */
function leave(): void {
  const gone = world.visit;
  if (!gone) return;
  world.visit = undefined;
  world.last = gone.ranking();
  const isDead = gone.left === 0;
  if (isDead) world.level = (world.level % HIGHEST) + 1;
  world.last.forEach(({ player }, i) => {
    if (!gone.damage.has(player)) return;
    const rank = i + 1;
    const prize = readRows('boss_reward').find(
      ({ boss_level, rank_min, rank_max }) =>
        Number(boss_level) === gone.level && Number(rank_min) <= rank && rank <= Number(rank_max),
    );
    if (prize) sendMail(player, REWARD_MAIL, prize.reward, String(rank));
    if (isDead) sendMail(player, KILL_MAIL, openDrops(gone.row.reward));
  });
  tellIcons();
}

/** Schedules the next visit. */
function announce(): void {
  const [times, stay] = [TIMES, STAY].map((id) => tuningText(id));
  const next = (times ?? '').split(';').map((time) => {
    const [hour = 0, minute = 0] = time.split(':').map(Number);
    const begin = midnight() + hour * HOUR + minute * MINUTE;
    return begin > now() ? begin : begin + DAY;
  });
  at(Math.min(...next), () => {
    come(Number(stay));
    announce();
  });
}
announce();

/** "boss" brings the boss for the usual time, "boss|5" for five minutes, "boss|0" sends it away. */
commands.boss = (_, minutes) => {
  if (minutes === '0') leave();
  else come(Number(minutes) || tuning(STAY));
};

/**
 * The first `most` rows of the ranking, and the player's own row. If the player is further down, that row shows
 * `outside` as the rank.
 */
function ranksFor(player: Player, most: number, outside?: number): RankInfos[] {
  const all = (world.visit?.ranking() ?? world.last).map(({ player: one, damage }, i) => ({
    one,
    damage,
    rank: i + 1,
  }));
  return all
    .filter(({ one, rank }) => rank <= most || one === player)
    .map(({ one, damage, rank }) => ({
      rank: rank <= most ? rank : (outside ?? rank),
      name: one.name,
      pid: one.pid,
      dmg: damage,
    }));
}

/** How much health the boss has lost after each second of a battle. */
function losses({ report }: Battle): number[] {
  let boss = 0;
  let first = 0;
  let lost = 0;
  return report.flatMap((item) => {
    if (item.type !== 2) return [];
    const enemy = item.addFighters?.find(({ camp }) => camp === 1);
    if (enemy && !boss) [boss, first] = [enemy.fid, enemy.curHp];
    const changes = [
      ...(item.buffStates ?? []),
      ...(item.skillReleases ?? []).flatMap(({ skillResults = [] }) => skillResults),
    ];
    const last = changes.filter(({ fid }) => fid === boss).pop();
    if (last) lost = first - last.curHp;
    return lost;
  });
}

/**
 * Counts the damage while the battle plays, so that the player can watch their rank rise. The damage so far stays
 * when they leave early.
 */
function count(here: Visit, player: Player, lost: number[], before: number, isOn: () => boolean): void {
  const begin = now();
  const tick = () => {
    if (!isOn() || world.visit !== here) return;
    const second = Math.floor((now() - begin) / SECOND);
    here.damage.set(player, before + (lost[second] ?? lost.at(-1) ?? 0));
    player.push(1809, ranksFor(player, RANKS_IN_BATTLE));
    at(now() + 2 * SECOND, tick);
  };
  at(now() + 2 * SECOND, tick);
}

/** The world boss, whom everybody fights together. It comes twice a day, or when a developer calls it. */
export const feature: Feature = {
  replies: {
    WAR_WORLDSTARTBOSS(player): WorldBossReply {
      const there = isThere() ? world.visit : undefined;
      return {
        bossLv: there?.level ?? world.level,
        start: there !== undefined,
        curHp: there?.left ?? 0,
        maxHp: there?.health ?? 0,
        inspireCnt: there?.inspired.get(player) ?? 0,
        subTime: there ? there.end - now() : 0,
        rankInfos: ranksFor(player, RANKS_BESIDE, -1),
      };
    },
    WAR_WORLDINSPIRECNT(player) {
      if (!world.visit || !isThere()) refuse(NOT_THERE);
      const steps = world.visit.inspired.get(player) ?? 0;
      if (steps >= INSPIRES) refuse(ALL_INSPIRED);
      spend(player, findRow('boss_world_inspire', { id: steps + 1 })?.cost ?? '');
      world.visit.inspired.set(player, steps + 1);
      return {};
    },
    WAR_WORLDBOSS(player) {
      if (!world.visit || !isThere()) refuse(NOT_THERE);
      const here = world.visit;
      const team = teamOf(player, WarType.TYPE4);
      attempt(player, 'vip_permission', FIGHTS);
      const { effect = '' } = findRow('boss_world_inspire', { id: here.inspired.get(player) ?? 0 }) ?? {};
      const inspired = 1 + Number(/att_percent:(\d+)/.exec(effect)?.[1] ?? 0) / 10_000;
      const stronger = team.map((one) => ({
        ...one,
        attributes: { ...one.attributes, att: (one.attributes.att ?? 0) * inspired },
      }));
      const boss = here.boss(team, here.left, here.health);
      // The battle always counts as won, because everybody who takes part gets a reward.
      const battle = { ...fight(stronger, [[boss]], [lordOf(player)]), won: true, rounds: [true] };
      const before = here.damage.get(player) ?? 0;
      const lost = losses(battle);
      const prize = readRows('boss_reward').find(
        ({ boss_level, rank_max }) => Number(boss_level) === here.level && rank_max === '0',
      );
      const isOn = beginFight(player, WarType.TYPE4, battle, {
        prize: openDrops(prize?.reward),
        seen() {
          if (world.visit !== here) return;
          here.damage.set(player, before + (lost.at(-1) ?? 0));
          if (here.left === 0) leave();
        },
      });
      count(here, player, lost, before, isOn);
      return {};
    },
  },
};
