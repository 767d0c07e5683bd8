/*
 * Shows arena windows with invented data. The graded arena keeps its state in the `ArenaData`
 * singleton, which is filled before the panel is built. The buttons then send further replies
 * through `setStep`, as a server would.
 */
import { ArenaData, type GradedVo, type StepReply } from '../../../src/arena/ArenaData';
import { ArenaUpPanel } from '../../../src/arena/ArenaUpPanel';
import { ArenaStepPanel } from '../../../src/arena/graded/ArenaStepPanel';
import { ArenaStepRewardPanel } from '../../../src/arena/graded/ArenaStepRewardPanel';
import { ArenaStepUpPanel } from '../../../src/arena/graded/ArenaStepUpPanel';
import { Common } from '../../../src/core/Common';
import { SingleRoleData } from '../../../src/social/profile/SingleRoleData';
import { Flow } from '../flow';

const NAMES = ['常山赵子龙', '江东小霸王', '云中鹤'];

/**
 * The index sets everything but the grade: 0 gives pid 11 and a strength of 523000, 2 gives pid 13
 * and 401000.
 */
const rival = (i: number, gradingId: number): GradedVo => ({
  pid: 11 + i,
  name: NAMES[i]!,
  rank: i + 1,
  fighting: 523_000 - 61_000 * i,
  gradingId,
  star: 1 + i,
  status: i,
});

/**
 * The opponents lie one grade below, at and above the player's: 9, 10 and 11 for grade 10. The
 * lower limit keeps grade 1 from producing a 0.
 */
const standing = (gradingId: number, star: number): StepReply => ({
  gradingId,
  star,
  starScore: 120,
  zone: 3,
  zoneRange: '200000;500000',
  ranks: [0, 1, 2].map((i) => rival(i, 24 - i)),
  challenges: [0, 1, 2].map((i) => rival(i, Math.max(1, gradingId - 1 + i))),
});

/** No screen leads to the graded arena. This shows it with what a server could send. */
function graded(): void {
  // These pids must match those that `rival` gives out, 11 to 13.
  for (const [i, pictureId] of [1031, 0, 2011].entries())
    SingleRoleData.instance.addPaly({ pid: 11 + i, pictureId, titleId: 0 });
  ArenaData.instance.gradingId = 0;
  ArenaData.instance.setStep(standing(10, 2));
  Common.uiLayer.removeChildren();
  Common.uiLayer.addChild(new ArenaStepPanel()).create();
  // Created after the panel, so that its buttons lie above it.
  const flow = new Flow();
  const turn = (change: number) => () => {
    const arena = ArenaData.instance;
    const reply = standing(arena.gradingId + change, 1);
    // Cleared first, so that the flag read below tells only of this reply and not of an earlier
    // rise.
    arena.hasRisen = false;
    arena.setStep(reply);
    if (arena.hasRisen) ArenaStepUpPanel.instance.show(reply.gradingId, reply.star);
  };
  flow.buttons({ 升段: turn(1), 降段: turn(-1), 王者: () => ArenaData.instance.setStep(standing(22, 7)) });
}

export default () =>
  new Flow().buttons({
    段位赛: graded,
    段位奖励: () => ArenaStepRewardPanel.instance.show(),
    名次提升: () => ArenaUpPanel.instance.show({ curRank: 1200, hrank: 0, gold: 210 }),
  });
