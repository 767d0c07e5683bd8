/*
 * Turns the campaign's events into server requests and writes the replies into `BattleData`.
 * Screens learn of changes through its counters, so the data has to be written before a counter
 * rises. Claims and builds change just the stronghold concerned, and a refusal of such a request
 * loads the whole campaign again. `endBuilds` completes builds by the clock first and asks the
 * server afterwards.
 */
import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import type { ICommand } from '../core/mvc/ICommand';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RmList } from '../core/net/RmList';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { panel } from '../core/panels';
import { after } from '../engine';
import { OffLineRewardEvent2 } from '../mainscreen/idle/IdleEvents';
import { EffectUtil } from '../ui/anim/EffectUtil';
import { thingsOf } from '../ui/cells/things';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { BattleData, type BuildSlot, type Income, type StrongholdInfo } from './BattleData';
import {
  BattleAddEvent,
  BattleChaXEvent,
  BattleDrawEvent,
  BattleEvent,
  BattleLbEvent,
  BattleLbEvent1,
  BattleRewardEvent,
  BattleRewardEvent1,
  BattleUpCanelEvent,
  BattleUpEvent,
  StrongHoldChangeEvent,
} from './BattleEvents';
import { Hold } from './HoldVo';

/** ms until buildings that were finished meanwhile are celebrated. */
const SOON = 300;

interface Campaign {
  /** Output of all strongholds. */
  sa?: Income;
  /** Ids of the chapter rewards that have been claimed. */
  award?: number[];
  /**
   * Here `award` is the output of the chapter's strongholds, unlike the list of claimed rewards
   * above.
   */
  in?: { chapter: number; strongholds?: StrongholdInfo[]; award?: Income }[];
  /** Build slots by their numbers, from 1. */
  openMap?: Record<string, Partial<BuildSlot>>;
}

class BattleCommand extends ServerQuery<BattleEvent, Campaign> {
  command = RmList.BATTLE_INFO;

  done({ sa, award = [], in: chapters = [], openMap }: Campaign): void {
    const data = BattleData.instance;
    if (sa) data.allOutput = sa;
    data.isKnown = true;
    data.award = award;
    // The inner `award` hides the outer one: this is the chapter's output, not the claimed
    // rewards.
    for (const { chapter, strongholds, award } of chapters) data.setChapter(chapter, strongholds, award);
    if (openMap) {
      // Object keys are strings, so "2" becomes 2. `setSlot` fills missing lower slots with locked
      // ones, so the order of the entries doesn't matter.
      for (const [number, slot] of Object.entries(openMap)) data.setSlot(Number(number), slot);
    }
    // Rises once, after chapters and slots are stored, so that listeners don't see half of the
    // reply.
    data.update++;
    const isHeld = chapters.some(({ strongholds = [] }) =>
      strongholds.some(({ status }) => status >= Hold.held),
    );
    // Idle rewards are requested only if at least one stronghold is held.
    if (isHeld) dispatch(new OffLineRewardEvent2(false));
  }
}

/** Loads the campaign again after a refusal or a lost connection, because it may differ from what the screen shows. */
abstract class LandCommand<E extends MvcEvent, R> extends ServerCommand<E, R> {
  override refused(): void {
    dispatch(new BattleEvent());
  }
}

interface Award {
  award?: string;
}

class BattleRewardCommand extends LandCommand<BattleRewardEvent, Award> {
  command = RmList.BATTLE_RUINS_REWARD;

  override payload({ data }: BattleRewardEvent) {
    const { chapterId, battleId } = data;
    // Leaves out `x` and `y`, which only serve the effect on the screen.
    return { chapterId, battleId };
  }

  done({ award }: Award, { data }: BattleRewardEvent): void {
    const { x, y, ...place } = data;
    const popup = ShowRwPanel.instance;
    popup.show(award);
    if (award) popup.callBack = () => EffectUtil.showEft('out', x, y);
    // `place` is the event's data without the coordinates. `updateNowCity` also raises `update`.
    BattleData.instance.updateNowCity(place, { status: Hold.held, level: 0 });
  }
}

class BattleRewardCommand1 extends LandCommand<BattleRewardEvent1, Award> {
  command = RmList.BATTLE_JIANZHU_REWARD;

  done({ award }: Award, { data }: BattleRewardEvent1): void {
    ShowRwPanel.instance.show(award);
    // No level is given, so the stronghold keeps the one it has.
    BattleData.instance.updateNowCity(data, { status: Hold.held });
  }
}

class BattleUpCommand extends LandCommand<BattleUpEvent, number> {
  command = RmList.BATTLE_STRONGHOLD_UP;

  done(end: number, { data }: BattleUpEvent): void {
    // An end above 0 also makes `updateNowCity` put the build into a free slot, or update the slot
    // it already has.
    BattleData.instance.updateNowCity(data, { upTime: Number(end) });
  }

  override opens(): void {
    EffectUtil.playMc('kaishijianzhao', 320, 540);
  }
}

class BattleUpCanelCommand extends LandCommand<BattleUpCanelEvent, unknown> {
  command = RmList.BATTLE_STRONGHOLD_UP_CANEL;

  done(_: unknown, { data }: BattleUpCanelEvent): void {
    // An end of 0 also frees the slot that holds this build.
    BattleData.instance.updateNowCity(data, { upTime: 0 });
  }
}

class BattleAddCommand extends LandCommand<BattleAddEvent, { level: number }> {
  command = RmList.BATTLE_STRONGHOLD_UP_ADD;

  done({ level }: { level: number }, { data }: BattleAddEvent): void {
    const campaign = BattleData.instance;
    campaign.effList.push(data.battleId);
    // The building is finished but its reward still has to be claimed, hence `Hold.reward`. The
    // end of 0 frees the slot.
    campaign.updateNowCity(data, { level, status: Hold.reward, upTime: 0 });
    // Loads the campaign again, which replaces the values set here with the server's.
    dispatch(new BattleEvent());
  }
}

class BattleChaXCommand extends ServerQuery<BattleChaXEvent, { strongholdIds?: number[] }> {
  command = RmList.BATTLE_STRONGHOLD_UP_CHAX;

  done({ strongholdIds = [] }: { strongholdIds?: number[] }): void {
    const data = BattleData.instance;
    // Replaces the list, so a reply without ids empties it. The counter rises later, after `SOON`.
    data.effList = strongholdIds;
    after(SOON, () => data.effChange1++);
  }
}

class BattleDrawCommand extends LandCommand<BattleDrawEvent, Award> {
  command = RmList.BATTLE_DRAW;

  done({ award }: Award, { data }: BattleDrawEvent): void {
    const campaign = BattleData.instance;
    // `canClaim` checks this list, so the reward stops being offered without a new request. `push`
    // notifies nobody, which is why `update` has to rise below.
    campaign.award.push(data.id);
    ShowRwPanel.instance.show(award);
    campaign.update++;
  }
}

class BattleLbCommand extends ServerQuery<BattleLbEvent, { num?: number }> {
  command = RmList.BATTLE_LIBAO_CHAX;

  done({ num = 0 }: { num?: number }): void {
    BattleData.instance.lbNum = num;
    BattleData.instance.update++;
  }
}

class BattleLbCommand1 extends ServerCommand<BattleLbEvent1, Award> {
  command = RmList.BATTLE_LIBAO_LQ;

  done({ award }: Award): void {
    panel('BagUseData')?.getRewardFromBack(thingsOf(award));
    // `packs` skips this many prices: with 5 packs and `lbNum` 2, the last 3 are left. The count
    // rises even if the panel doesn't exist.
    BattleData.instance.lbNum++;
    BattleData.instance.update++;
  }
}

class StrongHoldChangeCommand implements ICommand<StrongHoldChangeEvent> {
  execute({ data }: StrongHoldChangeEvent): void {
    if (!data) return;
    const { chapter, strongholdInfo, chaSa } = data;
    // Reads `citys` directly, so a change for a chapter that isn't stored yet is dropped instead
    // of creating the chapter.
    const city = BattleData.instance.citys[chapter];
    if (!strongholdInfo || !city) return;
    // Set before `updateNowCity`, because that call raises `update`.
    if (chaSa) city.award = chaSa;
    BattleData.instance.updateNowCity({ chapterId: chapter, battleId: strongholdInfo.id }, strongholdInfo);
  }
}

/** Completes builds whose time is over, without waiting for the server to say so. */
export function endBuilds(): void {
  // A build with `upTime` 1000 counts as ended from second 1000 on. `finishBuilds` sets its
  // `upTime` to 0, so the next call doesn't find it again and sends no second request.
  const ended = BattleData.instance.finishBuilds();
  if (ended.length === 0) return;
  dispatch(new BattleEvent());
  // Asks which buildings to celebrate, for the chapter on the screen, even if the ended builds are
  // in other chapters.
  dispatch(new BattleChaXEvent({ chapterId: BattleData.instance.nowId }));
}

/** Sends the requests of the campaign's screens. */
export class BattleController extends FrontController {
  /**
   * Links each event to the command that handles it. An event without such a line here isn't
   * handled by this controller.
   */
  constructor() {
    super(Constants.UI_ID_BATTLE);
    this.addCommand(BattleEvent, BattleCommand);
    this.addCommand(BattleRewardEvent, BattleRewardCommand);
    this.addCommand(BattleRewardEvent1, BattleRewardCommand1);
    this.addCommand(BattleUpEvent, BattleUpCommand);
    this.addCommand(BattleUpCanelEvent, BattleUpCanelCommand);
    this.addCommand(BattleAddEvent, BattleAddCommand);
    this.addCommand(BattleChaXEvent, BattleChaXCommand);
    this.addCommand(BattleDrawEvent, BattleDrawCommand);
    this.addCommand(BattleLbEvent, BattleLbCommand);
    this.addCommand(BattleLbEvent1, BattleLbCommand1);
    this.addCommand(StrongHoldChangeEvent, StrongHoldChangeCommand);
  }
}
