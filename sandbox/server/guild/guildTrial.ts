/*
 * Runs a weekly boss trial in which guild members fight bosses of their own and bosses shared by
 * the guild. Each player's difficulty, bosses, chests and hero wounds last a week, while `common`
 * and `passed` hold what a guild shares. A difficulty is chosen first, since it selects the
 * player's own bosses, and `openStage` then limits which bosses can be fought. Each fight starts
 * from the health left by the last one and stores what remains for the next. On Monday the
 * rankings are paid before the shared bosses are cleared.
 */
import { WarType } from '../../../src/battle/WarType';
import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { attempt, buy } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { leftOf, standing, Wounds } from '../battle/wounds';
import { atMonday, sinceMonday } from '../clock';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { gain, openDrops, sumOf } from '../goods';
import { heroOf } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { type Player, players, weeklyState } from '../Player';
import { prizeOf } from '../prizes';
import { sendMail } from '../social/mail';
import { type Guild, guildOf, myGuild } from './guild';

/** Ids of the attempts at the guild's boss, and of the revivals, which are bought one by one. */
const [BOSSES, REVIVALS] = [110, 109];
/**
 * The item that WAR_5537 names as the price of a revival when the request's type is 2.
 */
const REVIVER = 12123;
/**
 * Values of the table's `type` column, kept as text because rows are compared with them by `===`.
 */
const [PERSONAL, COMMON] = ['1', '2'];
/** How many levels a guild must gain for each further difficulty. */
const LEVELS = 3;
const DIFFICULTIES = 3;
/** The number of a ranking in `hd_ranking_reward` is this plus the stage. */
const RANKING = 930;
const REWARD_MAIL = 261;
const CHEST_MAIL = 263;

/**
 * CLOSED answers an unknown boss as well as a difficulty or stage that is not open yet.
 */
const [CLOSED, CHOSEN, BEATEN, NO_CHEST] = [100207, 100141, 100407, 100277];

const number = (row: Row, field: string) => Number(row[field]);
const rowOf = (id: number) => findRow('country_trial', { id }) ?? refuse(CLOSED);
/**
 * Only the first wave counts, and a row without monsters gives an empty list.
 */
const enemiesOf = (row: Row) => wavesOf(row.monster_group ?? '')[0] ?? [];
/**
 * An enemy without `hp` counts as having 1, so it still has to be beaten. The order matches
 * `enemiesOf`, and stored health relies on that.
 */
const healthOf = (row: Row) => enemiesOf(row).map(({ attributes }) => attributes.hp ?? 1);
const sum = (list: readonly number[]) => list.reduce((all, one) => all + one, 0);

const newWeek = () => ({
  difficulty: 0,
  /** The health left to the player's own bosses, and whether their chests wait (1) or are taken (2). */
  bosses: new Map<number, number[]>(),
  chests: new Map<number, 1 | 2>(),
});
/** Chests that the player has won but not opened come by mail. */
const trial = weeklyState(newWeek, (player, { chests }) => {
  // A taken chest yields an empty list, which flatMap drops, so only waiting ones (1) reach the
  // mail.
  const waiting = [...chests].flatMap(([id, state]) => (state === 1 ? (rowOf(id).reward_box ?? '') : []));
  if (waiting.length > 0) sendMail(player, CHEST_MAIL, sumOf(waiting));
});
const wounds = new Wounds(weeklyState);

/** The guild's bosses of this week: the health that they have left, and the damage of each member. */
interface Common {
  /**
   * By boss id, the health of each enemy in the order of `enemiesOf`. A missing entry means that
   * the boss is unhurt.
   */
  left: Map<number, number[]>;
  damage: Map<number, Map<Player, number>>;
}
const common = shared(new Map<Guild, Common>());

/** The bosses that all members of a guild fight. Neighbours do their share of the damage each day. */
function bossesOf(guild: Guild): Common {
  const known = common.get(guild);
  if (known) return known;
  const fresh: Common = { left: new Map(), damage: new Map() };
  common.set(guild, fresh);
  const days = 1 + sinceMonday();
  const helpers = [...guild.members.keys()].filter((one) => neighbours.includes(one));
  // Only the first two shared bosses get this head start. Any other has no entry here, and readers
  // fall back to full health.
  for (const row of findRows('country_trial', { type: COMMON }).slice(0, 2)) {
    const most = sum(healthOf(row));
    // The factor runs from 1 to 4 by the helper's place. With 100000 health and 3 days, the second
    // helper does 100000 * 0.008 * 3 * 2 = 4800.
    const done = helpers.map((one, i) => [one, Math.round(most * 0.008 * days * (1 + (i % 4)))] as const);
    // The cap leaves about 30% of the health for the players, however many helpers there are.
    const share = Math.min(0.7, sum(done.map(([, damage]) => damage)) / most);
    fresh.damage.set(number(row, 'id'), new Map(done));
    fresh.left.set(
      number(row, 'id'),
      healthOf(row).map((one) => Math.round(one * (1 - share))),
    );
  }
  return fresh;
}

/**
 * Left out or undefined, `left` means full health and gives 100. With 300 and 100 at full and 100
 * and 0 left, the result is 25.
 */
const percent = (row: Row, left = healthOf(row)) => (100 * sum(left)) / sum(healthOf(row));

const ownBosses = (player: Player) =>
  findRows('country_trial', { type: PERSONAL, difficulty: trial(player).difficulty });

const isBeaten = (player: Player, row: Row) => sum(trial(player).bosses.get(number(row, 'id')) ?? [1]) === 0;

/** The stage that the player can fight. The next one opens when all three bosses of the last are beaten. */
function openStage(player: Player): number {
  // A Set keeps the order of first appearance, so the stages open in the order in which the table
  // lists them.
  const stages = [...new Set(readRows('country_trial').map((row) => number(row, 'stage')))];
  // Finds the first stage with an unbeaten boss. The result is -1 when all are beaten, but also
  // when the player has no bosses because no difficulty is chosen.
  const done = stages.findIndex((stage) =>
    ownBosses(player).some((row) => number(row, 'stage') === stage && !isBeaten(player, row)),
  );
  // The difficulty tells the two meanings of -1 apart: a player who has finished stays at the last
  // stage, and one who has not chosen starts at the first.
  const isPassed = done < 0 && trial(player).difficulty > 0;
  return stages[isPassed ? stages.length - 1 : Math.max(0, done)] ?? 1;
}

/**
 * The highest difficulty at which a member of the guild has passed a stage. The next one is then open to all members.
 * The guild's level opens difficulties as well.
 */
const passed = shared(new Map<Guild, number>());
const offered = (guild: Guild): number[] => {
  // Level 4 gives floor(3 / 3) = 1 and so offers [1, 2]. A guild at level 1 that has passed
  // difficulty 2 gets [1, 2, 3].
  const done = Math.max(passed.get(guild) ?? 0, Math.floor((guild.level - 1) / LEVELS));
  return Array.from({ length: Math.min(DIFFICULTIES, done + 1) }, (_, i) => i + 1);
};

function ranking(damage = new Map<Player, number>()) {
  // Sorts a copy, so the stored map keeps its order. Equal damage ranks by who entered the map
  // first.
  return [...damage]
    .sort(([, a], [, b]) => b - a)
    .map(([{ pid, name }, dmg], i) => ({ rank: i + 1, pid, name, dmg }));
}

function state(player: Player) {
  const guild = myGuild(player);
  const { difficulty, bosses, chests } = trial(player);
  const { left, damage } = bossesOf(guild);
  const own = ownBosses(player).map((row) => {
    const id = number(row, 'id');
    // Status 0 means that no chest was won yet; 1 and 2 are as in `chests`.
    return [id, { hp: percent(row, bosses.get(id)), status: chests.get(id) ?? 0 }];
  });
  const shared = findRows('country_trial', { type: COMMON }).map((row) => {
    const id = number(row, 'id');
    return [id, { hp: percent(row, left.get(id)) }];
  });
  return {
    stage: difficulty,
    stages: offered(guild),
    openStage: openStage(player),
    playerBossMap: Object.fromEntries(own),
    bossMap: Object.fromEntries(shared),
    rankInfos: Object.fromEntries([...damage].map(([id, by]) => [id, ranking(by)])),
  };
}

const heroInfo = (player: Player) => ({ heroInfo: Object.fromEntries(wounds.all(player)) });

/** Pays all who have hurt a boss this week, by their place in its ranking. */
function pay({ damage: bosses }: Common): void {
  for (const [id, damage] of bosses) {
    const stage = number(rowOf(id), 'stage');
    // Neighbours keep their place but get no mail: behind one neighbour, the best player is paid
    // for place 2. The sort must match `ranking`, or the mail would differ from the list shown.
    for (const [i, [player]] of [...damage].sort(([, a], [, b]) => b - a).entries()) {
      if (!player.account || neighbours.includes(player)) continue;
      sendMail(player, REWARD_MAIL, openDrops(prizeOf(RANKING + stage, i + 1)), `${stage}#${i + 1}`);
    }
  }
}

atMonday(() => {
  // Paying has to come first, because the damage it reads is gone after the clear.
  for (const one of common.values()) pay(one);
  common.clear();
  for (const player of players.all()) trial(player);
});

/**
 * The guild's trial: bosses for each member, whose fights leave lasting wounds, and one in each stage for the whole
 * guild.
 */
export const feature: Feature = {
  veteran(player) {
    const state = trial(player);
    // Must be set before `ownBosses` is called, which picks rows by this difficulty.
    state.difficulty = 2;
    const [first, second, third] = ownBosses(player);
    for (const row of [first, second]) {
      if (!row) continue;
      const id = number(row, 'id');
      state.bosses.set(
        id,
        healthOf(row).map(() => 0),
      );
      // The first chest is already taken and the second still waits, so both states can be seen.
      state.chests.set(id, row === first ? 2 : 1);
    }
    if (third)
      state.bosses.set(
        number(third, 'id'),
        healthOf(third).map((one) => Math.round(one * 0.4)),
      );
    const team = wounds.all(player).slice(0, 8);
    // Shares of full health by place: with a `maxHp` of 1000 the first hero keeps 800, and the
    // third has 0 and can be revived.
    for (const [i, [id, { maxHp }]] of team.entries())
      wounds.set(player, heroOf(player, id), maxHp * [0.8, 1, 0, 0.5, 1, 0, 0.9, 1][i]!);
    gain(player, `[item:${REVIVER}:1]`);
  },
  replies: {
    WAR_COUNTRY_TRIAL_INFO(player) {
      // A player without a guild gets an empty answer here instead of going through `myGuild`.
      if (!guildOf(player)) return {};
      const { bosses, chests } = trial(player);
      const rows = ownBosses(player);
      const ids = (of: (row: Row, id: number) => number) =>
        Object.fromEntries(rows.map((row) => [number(row, 'id'), of(row, number(row, 'id'))]));
      return {
        chapter: openStage(player),
        chapterAward: {},
        bossInfos: ids((row, id) => percent(row, bosses.get(id))),
        bossAward: ids((_, id) => (chests.get(id) === 1 ? 1 : 0)),
      };
    },
    WAR_5533: (player) => state(player),
    WAR_5534(player, { stage }: { stage: number }) {
      const guild = myGuild(player);
      // Any difficulty but 0 means that the choice for this week is made.
      if (trial(player).difficulty) refuse(CHOSEN);
      if (!offered(guild).includes(stage)) refuse(CLOSED);
      trial(player).difficulty = stage;
      return state(player);
    },
    WAR_5536: (player) => heroInfo(player),
    WAR_5537(player, { heroPid, type }: { heroPid: number; type: 1 | 2 }) {
      const hero = heroOf(player, Number(heroPid));
      // Only a hero with no health left can be revived.
      if (wounds.of(player, hero).hp > 0) refuse(CHOSEN);
      // Comes before the healing, so a purchase that throws leaves the hero as they were.
      buy(player, 'permission', REVIVALS, 1, type === 2 ? `[item:${REVIVER}:1]` : undefined);
      wounds.set(player, hero, wounds.of(player, hero).maxHp);
      return heroInfo(player);
    },
    WAR_5530(player, { id }: { id: number }) {
      const guild = myGuild(player);
      const row = rowOf(id);
      const { difficulty, bosses, chests } = trial(player);
      // The id comes from the client, so the row must be a personal boss of the chosen difficulty.
      const isHis = row.type === PERSONAL && number(row, 'difficulty') === difficulty;
      if (!isHis || number(row, 'stage') > openStage(player)) refuse(CLOSED);
      if (isBeaten(player, row)) refuse(BEATEN);
      const team = wounds.team(player, WarType.TYPE114);
      const enemies = enemiesOf(row);
      // Undefined before the first fight against this boss.
      const before = bosses.get(id);
      const battle = fight(team, [standing(enemies, before)], [lordOf(player)]);
      wounds.take(player, battle);
      // A win writes a zero for each enemy, because `isBeaten` asks for a sum of exactly 0.
      bosses.set(id, battle.won ? enemies.map(() => 0) : leftOf(enemies, battle, before));
      if (battle.won) chests.set(id, 1);
      // Runs after the result is stored, so `openStage` sees it. Beating the last boss of stage 1
      // moves the open stage to 2, and 2 > 1 records the difficulty for the guild. Math.max keeps
      // an earlier, higher record.
      if (openStage(player) > number(row, 'stage'))
        passed.set(guild, Math.max(difficulty, passed.get(guild) ?? 0));
      beginFight(player, WarType.TYPE114, battle);
      return {};
    },
    WAR_5531(player, { id }: { id: number }) {
      const { chests } = trial(player);
      if (chests.get(id) !== 1) refuse(NO_CHEST);
      // Marked as taken before the goods are given, so a second request is refused.
      chests.set(id, 2);
      const { reward_box: reward = '' } = rowOf(id);
      gain(player, reward);
      return { reward };
    },
    WAR_5532(player, { id }: { id: number }) {
      const guild = myGuild(player);
      const row = rowOf(id);
      if (row.type !== COMMON || number(row, 'stage') > openStage(player)) refuse(CLOSED);
      const { left, damage } = bossesOf(guild);
      const enemies = enemiesOf(row);
      const before = left.get(id) ?? healthOf(row);
      if (sum(before) === 0) refuse(BEATEN);
      // Against this boss all heroes begin unhurt.
      const team = teamOf(player, WarType.TYPE115);
      // Counted only after the checks above, so a refused request uses up no attempt.
      attempt(player, 'permission', BOSSES);
      const battle = fight(team, [standing(enemies, before)], [lordOf(player)]);
      const after = battle.won ? enemies.map(() => 0) : leftOf(enemies, battle, before);
      left.set(id, after);
      const by = damage.get(id) ?? new Map<Player, number>();
      // Adds the health lost in this fight: from 900 down to 650 adds 250 to the member's total.
      // `set` returns the map itself, so a newly made one is stored too.
      damage.set(id, by.set(player, (by.get(player) ?? 0) + sum(before) - sum(after)));
      beginFight(player, WarType.TYPE115, battle, { pay: row.reward });
      did(player, 'trial.boss');
      did(player, `trial.boss.${row.stage}`);
      return {};
    },
  },
};
