/*
 * Runs achievements, their chests, the office with its daily salary, and chapter rewards. Deeds
 * are summed in counted, PROGRESS turns sums or the player's present state into one number per
 * group, and stepOf compares it with the first unclaimed row. Claimed steps bring achievement
 * points, from which standing works out the level that opens chests. tellProgress remembers what
 * it sent and pushes only groups that differ.
 */
import { findRow, type Row, readRows } from '../../tables/pack';
import { hearDeeds } from '../deeds';
import { type Feature, refuse, when } from '../Feature';
import { count, gain, spend } from '../goods';
import { shares, tellHeroes } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { dailyState, type Player, playerState } from '../Player';
import { friendsOf } from '../social/friends';

const [CLAIMED, NOT_DONE, NOT_REACHED, LEVEL_TOO_LOW] = [100258, 100152, 100141, 100914];
const TASKS_CHANGED = 6010;
const ACHIEVEMENT = 2;
/** `type` of the chests for levels of achievement. */
const CHESTS = 2;
enum State {
  running = 1,
  claimable,
  claimed,
}

/** How often the player has done each deed, from the first day on. */
const counted = playerState((): Partial<Record<string, number>> => ({}));
const times = (what: string) => (player: Player) => counted(player)[what] ?? 0;

/** How far a player is in each group of achievements. */
const PROGRESS: Record<string, (player: Player) => number> = {
  // The stage in dungeonId is still to be won, so a player at 25 has 24 behind them.
  1: ({ dungeonId }) => dungeonId - 1,
  2: times('stronghold.cleared'),
  3: ({ level }) => level,
  4: (player) => heroes(player).length,
  5: (player) => friendsOf(player).length,
  6: times('equip.level'),
  7: times('recruit'),
  8: times('friends.gift'),
  9: times('stronghold.built'),
  10: times('gem.merge'),
};

const kept = playerState(() => ({
  achieved: [] as number[],
  chests: [] as number[],
  /** What the client was last told about each group. */
  told: new Map<string, string>(),
  /** The stage of the last chapter reward that was claimed. */
  stage: 0,
}));
const salary = dailyState(() => ({ drawn: false }));

/** The next achievement of a group, or the last one if all are claimed. */
function stepOf(player: Player, group: string) {
  const rows = readRows('task_achieve').filter((row) => row.group === group);
  // Steps come in table order, so that order decides which must be claimed first.
  const next = rows.find(({ id }) => !kept(player).achieved.includes(Number(id)));
  const { id, value } = next ?? rows[rows.length - 1]!;
  // Capped at the goal: 14 of 10 shows as 10 and is claimable, 7 of 10 is still running.
  const judge = Math.min(Number(value), PROGRESS[group]!(player));
  const taskState = !next ? State.claimed : judge < Number(value) ? State.running : State.claimable;
  return { taskId: Number(id), taskType: ACHIEVEMENT, judge, taskState };
}

function tellProgress(player: Player, all = false): void {
  const { told } = kept(player);
  // Forgetting what was told makes every group count as changed, so a client that starts afresh
  // gets them all.
  if (all) told.clear();
  const changed = Object.keys(PROGRESS).flatMap((group) => {
    const step = stepOf(player, group);
    const text = JSON.stringify(step);
    if (told.get(group) === text) return [];
    told.set(group, text);
    return step;
  });
  if (changed.length > 0) player.push(TASKS_CHANGED, changed);
}

hearDeeds((player, what, number) => {
  const sums = counted(player);
  sums[what] = (sums[what] ?? 0) + number;
  // Without a connection the deed is still summed; told stays as it was, so the difference goes
  // out later.
  if (player.connection) tellProgress(player);
});

function claimAchievement(player: Player, id: number): object {
  const { reward = '', achieve = '', group = '' } = findRow('task_achieve', { id }) ?? refuse(NOT_DONE);
  const step = stepOf(player, group);
  // Only the current step of the group can be claimed, so none can be skipped.
  if (step.taskId !== id || step.taskState !== State.claimable) refuse(NOT_DONE);
  kept(player).achieved.push(id);
  gain(player, `${reward};${achieve}`);
  // With the id now in achieved, this sends the group's following step.
  tellProgress(player);
  return {};
}

const chestOf = (level: number) => findRow('task_box', { type: CHESTS, level });

/** The level that the player's points have reached, and the points left over. */
function standing(player: Player) {
  let [lv, achieve] = [1, count(player, 'achieve')];
  // Each level uses up its own value, and the last one keeps whatever is left. With values of 100
  // and 200, 250 points give level 2 with 150 left over.
  for (let need = Number(chestOf(1)?.value); achieve >= need && chestOf(lv + 1); lv++) {
    achieve -= need;
    need = Number(chestOf(lv + 1)?.value);
  }
  return { lv, achieve };
}

const officeOf = ({ officialId }: Player) => findRow('position', { id: officialId });
/**
 * An office without a reward never has a salary waiting.
 */
const salaryWaits = (player: Player) => !!officeOf(player)?.reward && !salary(player).drawn;

shares.push((player) => officeOf(player)?.effect);

/** What the login tells the client about honours. */
export const honoursOf = (player: Player) => ({
  officialId: player.officialId,
  achieveLv: standing(player).lv,
  takeDungId: kept(player).stage,
});

/** Achievements, the office at court, and rewards for chapters of the campaign. */
export const feature: Feature = {
  tell: (player) => tellProgress(player, true),
  veteran(player) {
    player.officialId = 2;
    kept(player).stage = 105;
    Object.assign(counted(player), {
      'equip.level': 64,
      recruit: 38,
      'friends.gift': 12,
      'gem.merge': 9,
      'stronghold.cleared': 24,
      'stronghold.built': 68,
    });
    // Marked as claimed without checking progress, and only the points are given, not the reward.
    for (const id of [1, 2, 3, 12, 13, 14, 21]) {
      kept(player).achieved.push(id);
      gain(player, findRow('task_achieve', { id })?.achieve ?? '');
    }
  },
  replies: {
    TASK_TAKE: when(
      ({ type }: { taskId: number; type: number }) => type === ACHIEVEMENT,
      (player, { taskId }) => claimAchievement(player, taskId),
    ),
    ACHIEVE_INFO(player) {
      // New levels and heroes are no deeds, so their progress has not been told yet.
      tellProgress(player);
      return {
        ...standing(player),
        totalAchieve: count(player, 'achieve'),
        rewardLv: kept(player).chests,
      };
    },
    ACHIEVE_DRAW_BOX(player, { level }: { level: number }) {
      const { lv, achieve } = standing(player);
      const { chests } = kept(player);
      const chest = chestOf(level) ?? refuse(NOT_REACHED);
      if (chests.includes(level)) refuse(CLAIMED);
      // Lower levels are already paid for. At the player's own level the points can suffice only
      // if no chest follows, as standing would otherwise have moved on.
      if (lv < level || (lv === level && achieve < Number(chest.value))) refuse(NOT_REACHED);
      chests.push(level);
      gain(player, chest.reward ?? '');
      return {};
    },
    // 0 means that the salary can be drawn.
    OFFICE_INFO: (player) => (salaryWaits(player) ? 0 : 1),
    OFFICE_DRAW(player) {
      if (!salaryWaits(player)) refuse(CLAIMED);
      salary(player).drawn = true;
      gain(player, officeOf(player)?.reward ?? '');
      return {};
    },
    OFFICE_UP(player) {
      const next = findRow('position', { id: player.officialId + 1 }) ?? refuse(NOT_REACHED);
      // The level must be above the one in the row: with 30 there, level 30 is refused and 31
      // passes.
      if (player.level <= Number(next.level)) refuse(LEVEL_TOO_LOW);
      // The price stands in the row of the present office, so it must be read before officialId
      // rises.
      spend(player, officeOf(player)?.consume ?? '');
      player.officialId++;
      // The office's effect is among the shares, so the heroes are told again after the change.
      tellHeroes(player, heroes(player));
      return {};
    },
    BOSS_REWARD(player, { dungeonId }: { dungeonId: number }) {
      const mine = kept(player);
      const isNext = ({ id, chapter_reward }: Row) => !!chapter_reward && Number(id) > mine.stage;
      const next = readRows('battle').find(isNext);
      // Chapter rewards are claimed one after another, each once its stage is passed. If none is
      // left, the id is NaN and matches nothing.
      if (Number(next?.id) !== dungeonId || player.dungeonId <= dungeonId) refuse(NOT_REACHED);
      mine.stage = dungeonId;
      gain(player, next?.chapter_reward ?? '');
      return {};
    },
  },
};
