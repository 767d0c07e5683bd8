/*
 * Counts deeds towards daily and weekly tasks and lets the points of claimed tasks open weekly
 * boxes. Deeds reach the listener given to hearDeeds, which raises the progress and pushes the
 * changed tasks to the client. Claiming goes through take, which adds points to the week's track,
 * and TASK_TAKE_HUOYUEDU compares these with the value of a box. The pass, sold through sellers,
 * adds a second box at each level.
 */
import { findRow, readRows } from '../tables/pack';
import { activity, standing, tellActivities } from './activities';
import { day, now } from './clock';
import { did, hearDeeds } from './deeds';
import { type Feature, refuse } from './Feature';
import { amountIn, gain } from './goods';
import { claimAchievement } from './honours';
import { dailyState, type Player, weeklyState } from './Player';
import { sellers } from './payments';

enum Kind {
  daily = 1,
  weekly,
}
enum State {
  running = 1,
  claimable,
  claimed,
}

const [NOT_DONE, NOT_REACHED] = [100152, 100153];
const CHANGED = 6010;
const ACHIEVEMENT = 2;
const PASS = 103;
/** The free boxes; those of the pass have the next type. */
const BOXES = 11;

/** What a player does for each task. */
const DEEDS: Record<number, string> = {
  1: 'login',
  2: 'win.1',
  5: 'hero.level',
  6: 'recruit',
  7: 'idle.claim',
  8: 'equip.level',
  9: 'friends.gift',
  10: 'gem.merge',
  11: 'shop.buy',
  12: 'spend.gold',
  13: 'chat.world',
  14: 'boss.fight',
  15: 'stronghold.built',
  16: 'order.done',
  17: 'pet.cultivate',
  18: 'treasure.piece',
  101: 'win.1',
  102: 'hero.level',
  103: 'recruit',
  104: 'equip.level',
  105: 'friends.gift',
  106: 'spend.gold',
  107: 'idle.claim',
  108: 'stronghold.built',
};

interface Progress {
  judge: number;
  taskState: State;
}
const begun = () => new Map<number, Progress>();
/**
 * Both periods hold the same kind of map; the state it lives in decides when it begins anew.
 */
const progress = { [Kind.daily]: dailyState(begun), [Kind.weekly]: weeklyState(begun) };
/** Points and boxes last for a week. */
const track = weeklyState(() => ({ points: 0, opened: [] as number[], paid: [] as number[] }));

const rowOf = (id: number) => findRow('task_daily', { id }) ?? refuse(NOT_DONE);
const kindOf = (id: number) => Number(rowOf(id).type) as Kind;

/**
 * Reading also creates: a task without progress is stored as running at 0, so callers may change
 * the object they get.
 */
function progressOf(player: Player, id: number): Progress {
  const all = progress[kindOf(id)](player);
  const one = all.get(id) ?? { judge: 0, taskState: State.running };
  all.set(id, one);
  return one;
}

const entry = (player: Player, id: number) => ({ taskId: id, taskType: 1, ...progressOf(player, id) });

hearDeeds((player, what, times) => {
  // One deed can count for several tasks, as hero.level does for 5 and 102. Each such id needs a
  // row in task_daily, or rowOf refuses.
  const changed = Object.keys(DEEDS)
    .map(Number)
    .filter((id) => DEEDS[id] === what && progressOf(player, id).taskState === State.running);
  for (const id of changed) {
    const one = progressOf(player, id);
    const need = Number(rowOf(id).value);
    // Progress stops at the target, which makes the equality below reliable: with 2 of 3 done, 5
    // more give 3, and the task becomes claimable.
    one.judge = Math.min(need, one.judge + times);
    if (one.judge === need) one.taskState = State.claimable;
  }
  if (changed.length > 0)
    player.push(
      CHANGED,
      changed.map((id) => entry(player, id)),
    );
});

function take(player: Player, id: number): object {
  const one = progressOf(player, id);
  if (one.taskState !== State.claimable) refuse(NOT_DONE);
  // From here on a second claim of the same task is refused.
  one.taskState = State.claimed;
  const { reward = '', active = '' } = rowOf(id);
  track(player).points += amountIn(active);
  gain(player, reward);
  return {};
}

/**
 * Without the activity or its useCnt this compares NaN with 0 and is false.
 */
const hasPass = (player: Player) => Number(activity(player, PASS)?.useCnt) > 0;

standing.push(PASS);
sellers[PASS] = (player) => {
  const pass = activity(player, PASS);
  if (pass) pass.useCnt = 1;
  tellActivities(player, PASS);
};

const DAY = 24 * 3_600_000;
const midnight = (days: number) => new Date(now()).setHours(0, 0, 0, 0) + days * DAY;

function tellAll(player: Player): void {
  player.push(
    CHANGED,
    readRows('task_daily')
      .map(({ id }) => Number(id))
      .filter((id) => id in DEEDS)
      .map((id) => entry(player, id)),
  );
}

/** Tasks of the day and the week, whose points open boxes. */
export const feature: Feature = {
  enter(player) {
    // Task 1 leaves the running state with the first login, so entering again on the same day does
    // not count as another.
    if (progressOf(player, 1).taskState === State.running) did(player, 'login');
    tellAll(player);
  },
  newDay(player) {
    did(player, 'login');
    tellAll(player);
  },
  veteran(player) {
    for (const [what, times] of [
      ['win.1', 14],
      ['hero.level', 55],
      ['friends.gift', 3],
      ['spend.gold', 320],
      ['idle.claim', 5],
    ] as const)
      did(player, what, times);
    // Needs the wins counted above, because take refuses a task that is not claimable.
    take(player, 2);
    // Replaces the points that take has just added, so the total is exactly 345.
    track(player).points = 345;
    track(player).opened = [1101, 1102, 1103];
  },
  replies: {
    TASK_TAKE: (player, { taskId, type }: { taskId: number; type: number }) =>
      type === ACHIEVEMENT ? claimAchievement(player, taskId) : take(player, taskId),
    TASK_TAKE_MEIZHOU: (player, { id }: { id: number }) => take(player, id),
    TASK_TAKE_HUOYUEDUCHAX(player) {
      const { points, opened, paid } = track(player);
      // Days until the next Monday, from 1 to 7 and never 0, if day 0 is a Thursday: day 4 gives
      // 7, day 10 gives 1.
      const monday = 7 - ((day() + 3) % 7);
      const time = { 1: midnight(1), 2: midnight(monday), 3: midnight(monday) };
      return { ac: points, to: opened, pre: paid, type: BOXES, time };
    },
    TASK_TAKE_HUOYUEDU(player, { lv }: { lv: number }) {
      const { points, opened, paid } = track(player);
      const box = (type: number) => findRow('task_box', { type, level: lv }) ?? refuse(NOT_REACHED);
      // Both rows must exist, even for a player without the pass.
      const [free, other] = [box(BOXES), box(BOXES + 1)];
      // The value of the free box decides for both.
      if (points < Number(free.value)) refuse(NOT_REACHED);
      const open = (row: typeof free, list: number[]) => {
        const id = Number(row.id);
        // An opened box gives 0 instead of refusing, so a player who gets the pass later can still
        // open the second box of a level.
        if (list.includes(id)) return 0;
        list.push(id);
        gain(player, row.reward ?? '');
        return id;
      };
      const answer = [open(free, opened), hasPass(player) ? open(other, paid) : 0];
      // Refused only if neither box could be opened now.
      return answer.some((id) => id > 0) ? answer : refuse(NOT_REACHED);
    },
  },
};
