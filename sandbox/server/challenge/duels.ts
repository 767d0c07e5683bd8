/*
 * Runs a daily round of duels: the player picks a chapter, fights its stages for stars, draws
 * chests for the sum of the stars and tries to capture heroes from stages with full stars. The
 * daily state holds this progress, while the lasting one holds the open chapters, best results and
 * captives. Once a battle has been seen, its stars are stored first, then the targets are made,
 * and finish may open the next chapter.
 */
import { WarType } from '../../../src/battle/WarType';
import { findRow, type Row, readRows } from '../../tables/pack';
import { holdsCard, LIFETIME_CARD } from '../activities';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend, times } from '../goods';
import { dailyState, type Player, playerState } from '../Player';
import { tuning, tuningText } from '../tuning';

/**
 * In finish, the next chapter counts as present only if it has a stage with this number.
 */
const STAGES = 6;
/**
 * Tuning values: attempts to capture a hero, how many more the lifetime card gives, and the prestige needed to
 * persuade a captive. The last two list the fragments and the reward for exile by the captive's quality.
 */
const [ATTEMPTS, WITH_CARD, PRESTIGE, FRAGMENTS, EXILE] = [380, 514, 374, 377, 379];
/** What it costs to persuade a captive, and what the captive pays for food meanwhile. */
const [COST, BOARD] = ['[prestige:0:2]', '[copper:0:500]'];

/**
 * CHOSEN answers three cases: a chapter was picked already today, a stage has its full stars, or a
 * captive is not there.
 */
const [NOT_REACHED, CHOSEN, NONE_LEFT, FULL, TOO_LITTLE_PRESTIGE] = [100207, 100141, 100003, 100404, 100306];
const NO_CHEST = 100277;
const RED_DOTS = 6006;
/** Red dots: a hero can be captured; a captive can be persuaded. */
const [CAPTURE_DOT, PRISON_DOT] = [23, 24];

interface Target {
  pos: number;
  heroId: number;
  /** 0 not tried yet, 1 captured, 2 failed. */
  captureState: 0 | 1 | 2;
}

/**
 * The capturerId numbers the captures and is not a hero id, since the same hero can be held twice.
 * At a zxVal of 100 the captive is won over.
 */
interface Captive {
  capturerId: number;
  heroId: number;
  zxVal: number;
}

const career = playerState(() => ({
  /** The highest chapter that is open. */
  most: 1,
  /** The most stars that the player has had in each chapter. */
  best: {} as Record<number, number>,
  captives: [] as Captive[],
  lastId: 0,
}));

/** The player takes on one chapter a day. */
const today = dailyState(() => ({
  chapter: 0,
  stars: {} as Record<number, number>,
  chests: [] as number[],
  targets: new Map<number, Target[]>(),
}));

const number = (row: Row | undefined, field: string) => Number(row?.[field] ?? 0);
const chapterRow = (chapter: number) => findRow('wf_yqdq_reward', { chapter });
const stageRow = (chapter: number, gk: number) => findRow('wf_yqdq_mian', { chapter, gk });
const qualityOf = (heroId: number) => findRow('hero_list', { id: heroId })?.quality ?? '';

/** Finds the value for a hero's quality in a list such as "3,10;4,8". */
const byQuality = (list: string, heroId: number) =>
  list
    .split(';')
    .map((entry) => entry.split(','))
    .find(([quality]) => quality === qualityOf(heroId))?.[1];

const sum = (stars: Record<number, number>) => Object.values(stars).reduce((all, one) => all + one, 0);

const attemptsOf = (player: Player) =>
  tuning(ATTEMPTS) + (holdsCard(player, LIFETIME_CARD) ? tuning(WITH_CARD) : 0);

/** The heroes who fought in this stage and can now be captured. */
function targetsOf(row: Row): Target[] {
  // Enemies and heroes are matched by the name of the enemy's model. A hero who fights in several
  // waves gives one target, because the filter runs over hero_list, and an enemy without a hero of
  // that name gives none. Positions count from 1 in the order of hero_list.
  const fighters = wavesOf(row.monster_group ?? '').flat();
  const models = fighters.map(({ look }) => findRow('monster_list', { id: look.heroId })?.model_id ?? '');
  const names = models.map((id) => findRow('monster_model', { id })?.name);
  const ids = readRows('hero_list')
    .filter(({ name }) => names.includes(name))
    .map(({ id }) => Number(id));
  return ids.map((heroId, i) => ({ pos: i + 1, heroId, captureState: 0 }));
}

const tried = (targets: Target[] = []) => targets.filter(({ captureState }) => captureState > 0).length;

const openCaptures = (player: Player) =>
  [...today(player).targets]
    .filter(([, targets]) => tried(targets) < attemptsOf(player))
    .map(([stage]) => stage);

/**
 * Without a given loyalty the captive starts at 20 to 49. Ids begin at 1, so 0 can mean no captive
 * in the reply to YQDX_CATHC, which also checks the limit on captives.
 */
function capture(player: Player, heroId: number, zxVal = 20 + Math.floor(Math.random() * 30)): Captive {
  const state = career(player);
  const captive = { capturerId: ++state.lastId, heroId, zxVal };
  state.captives.push(captive);
  return captive;
}

const captiveOf = (player: Player, id: number) =>
  career(player).captives.find(({ capturerId }) => capturerId === id) ?? refuse(CHOSEN);

function release(player: Player, captive: Captive): void {
  const state = career(player);
  state.captives = state.captives.filter((one) => one !== captive);
}

/** Seven chapters of six duels. Heroes of a stage that is won with all stars can be captured, and won over. */
export const feature: Feature = {
  veteran(player) {
    Object.assign(career(player), { most: 5, best: { 1: 18, 2: 18, 3: 17, 4: 13 } });
    for (const [heroId, loyalty] of [
      [203, 95],
      [107, 40],
      [302, 70],
      [406, 20],
      [209, 55],
      [110, 33],
      [310, 61],
      [410, 12],
      [304, 48],
      [105, 27],
      [206, 36],
      [405, 15],
    ] as const)
      capture(player, heroId, loyalty);
    const row = stageRow(4, 1);
    const day = today(player);
    Object.assign(day, { chapter: 4, stars: { 1: 3, 2: 3, 3: 1 }, chests: [0] });
    if (row) day.targets.set(1, targetsOf(row));
    gain(player, '[prestige:0:600]');
  },
  enter(player) {
    const mayTalk = career(player).captives.length > 0 && count(player, 'prestige') >= tuning(PRESTIGE);
    const dots = [
      ...(openCaptures(player).length > 0 ? [CAPTURE_DOT] : []),
      ...(mayTalk ? [PRISON_DOT] : []),
    ];
    if (dots.length > 0) player.push(RED_DOTS, dots);
  },
  replies: {
    YQDX_INFO(player, { chapterId }: { chapterId: number }) {
      const { chapter, stars, chests } = today(player);
      const { most, best } = career(player);
      // A request for chapter 0 falls back to today's chapter, then to the highest open one.
      // Before a choice today's chapter is 0, so nothing shown counts as being on.
      const shown = chapterId || chapter || most;
      const isOn = shown === chapter;
      return {
        chapterId: shown,
        curChapterId: chapter,
        maxChapterId: most,
        maxStar: best[shown] ?? 0,
        reward: isOn ? chests : [],
        point: isOn ? stars : {},
        captures: isOn ? openCaptures(player) : [],
      };
    },
    YQDX_SELECT(player, { chapterId }: { chapterId: number }) {
      const day = today(player);
      if (day.chapter) refuse(CHOSEN);
      if (!chapterRow(chapterId) || chapterId > career(player).most) refuse(NOT_REACHED);
      day.chapter = chapterId;
      return {};
    },
    YQDX_FIGHT(player, { gk }: { gk: number }) {
      const day = today(player);
      const row = stageRow(day.chapter, gk) ?? refuse(NOT_REACHED);
      const won = day.stars[gk] ?? 0;
      const groups = (row.monster_group ?? '').split(';');
      if (won >= number(row, 'star')) refuse(CHOSEN);
      // Each group is a wave and each beaten wave a star, so a new try skips the beaten ones. With
      // 1 star and three groups, only the second and third are fought.
      const battle = fight(teamOf(player, WarType.TYPE12, gk), wavesOf(groups.slice(won).join(';')), [
        lordOf(player),
      ]);
      beginFight(player, WarType.TYPE12, battle, {
        prize: row.reward,
        seen() {
          // The count from before the fight is the base: 1 star and two beaten waves make 3. It
          // must be stored first, as the next two lines read it.
          day.stars[gk] = won + battle.wavesWon;
          if (day.stars[gk] >= number(row, 'star')) day.targets.set(gk, targetsOf(row));
          finish(player, day.chapter, sum(day.stars));
        },
      });
      return {};
    },
    YQDX_DRAW(player, { index, chapterId }: { index: number; chapterId: number }) {
      const day = today(player);
      const { reward_star = '', reward = '' } = chapterRow(chapterId) ?? {};
      const needed = Number(reward_star.split(';')[index]);
      // An index outside the list makes needed NaN. Comparisons with NaN are false, so this
      // negated form refuses it, whereas "sum < needed" would let it pass.
      if (chapterId !== day.chapter || day.chests.includes(index) || !(sum(day.stars) >= needed))
        refuse(NO_CHEST);
      day.chests.push(index);
      gain(player, reward.split(';')[index] ?? '');
      return {};
    },
    YQDX_CATHC_INFO: (player, { gk }: { gk: number }) => today(player).targets.get(gk) ?? [],
    YQDX_CATHC(player, { pos, gk }: { pos: number; gk: number }) {
      const { targets, chapter } = today(player);
      const all = targets.get(gk) ?? refuse(NOT_REACHED);
      const target = all.find((one) => one.pos === pos);
      if (!target || target.captureState || tried(all) >= attemptsOf(player)) refuse(NONE_LEFT);
      const { captives, most } = career(player);
      // This comes before the try is recorded, so a full prison costs no attempt. The limit
      // belongs to the highest open chapter, the odds below to today's.
      if (captives.length >= number(chapterRow(most), 'custody_limit')) refuse(FULL);
      const rate = Number(byQuality(chapterRow(chapter)?.capture_pro ?? '', target.heroId) ?? 0);
      // The rate is a percentage: at 30, a draw of 29.9 captures and a draw of 30 fails. A quality
      // that is not listed has rate 0 and never succeeds. A failure is stored as 2 and uses up an
      // attempt as well.
      target.captureState = Math.random() * 100 < rate ? 1 : 2;
      const captive = target.captureState === 1 ? capture(player, target.heroId) : undefined;
      return { captureState: target.captureState, capturerId: captive?.capturerId ?? 0 };
    },
    YQDX_ROOM_INFO: (player) => career(player).captives,
    YQDX_SURRENDER(player, { capturerId }: { capturerId: number }) {
      const captive = captiveOf(player, capturerId);
      spendPrestige(player);
      gain(player, BOARD);
      // Each request adds 2 to 5, so a captive at 40 needs 12 to 30 of them.
      captive.zxVal = Math.min(100, captive.zxVal + 2 + Math.floor(Math.random() * 4));
      if (captive.zxVal >= 100) {
        const { chip = '' } = findRow('hero_list', { id: captive.heroId }) ?? {};
        gain(player, times(chip, Number(byQuality(tuningText(FRAGMENTS), captive.heroId) ?? 1)));
        release(player, captive);
      }
      return { capturerId, zxVal: captive.zxVal };
    },
    YQDX_EXILE(player, { capturerId }: { capturerId: number }) {
      const captive = captiveOf(player, capturerId);
      // Once released, the captive is no longer found by captiveOf, so a second request is refused
      // and the reward is paid once.
      release(player, captive);
      gain(player, byQuality(tuningText(EXILE), captive.heroId) ?? '');
      return {};
    },
  },
};

function spendPrestige(player: Player): void {
  // The player must hold the tuning value, but pays only the amount in COST.
  if (count(player, 'prestige') < tuning(PRESTIGE)) refuse(TOO_LITTLE_PRESTIGE);
  spend(player, COST);
}

/** Notes the stars of a chapter. Enough of them open the next one. */
function finish(player: Player, chapter: number, stars: number): void {
  const state = career(player);
  state.best[chapter] = Math.max(state.best[chapter] ?? 0, stars);
  const needed = number(chapterRow(chapter), 'new_chapter_star');
  // Only the highest open chapter can open another: with chapter 5 open, more stars in chapter 4
  // change nothing here. A star requirement that is missing or 0 opens nothing either.
  if (chapter === state.most && needed && stars >= needed && stageRow(chapter + 1, STAGES)) state.most++;
}
