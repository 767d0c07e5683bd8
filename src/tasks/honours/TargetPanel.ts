/*
 * Shows the milestones of the campaign as a road, and below it the progress to the next unclaimed
 * one. `way` combines the table with the last claimed id from `TargetData`, and `nextMilestone`
 * and `milestoneWaits` decide what can be claimed. A tap on the waiting stop and a tap on the
 * button both end in `claim`. The reply to it raises `TargetData.update`, which draws the page
 * again.
 */
import { BattleDefinition } from '../../campaign/BattleDefinition';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { GuideManager } from '../../ui/managers/GuideManager';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { onRecordTap, showRecords } from '../../ui/records';
import { TargetData } from '../TargetData';
import { TargetBattleDrawEvent } from './HonourEvents';
import { MILESTONE_BAR, MilestoneRenderSkin, STOP, TargetPanelSkin } from './skins';
import { milestoneWaits, nextMilestone } from './waiting';

/**
 * `lang` takes either a text id or the text itself. The stage number replaces `{1}`.
 */
const [REWARD_AT, ALL_CLAIMED, STAGE, REWARD] = [1001607, '征程奖励已全部领取', 1001609, '通关第{1}关奖励'];
const [DRAW, GO] = ['领取', '前往征战'];
const CAMPAIGN = '0,2';

/** A milestone of the campaign. */
interface Stop {
  id: number;
  reward: string;
  claimed: boolean;
  /**
   * True for one stop at most: the next milestone, once its reward can be claimed.
   */
  waits: boolean;
}

export interface TargetPanel extends Parts<typeof TargetPanelSkin> {}

/** The page with the milestones of the campaign, their rewards, and the progress to the next one. */
export class TargetPanel extends UIComponent {
  static override readonly skin = TargetPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.stops.cellClass = MilestoneRender;
    // Stops that don't wait show their reward, whether it is claimed or still ahead.
    onRecordTap(this.stops, (stop: Stop) => {
      if (stop.waits) claim();
      else ShowRwPanel1.instance.show(stop.reward, lang(REWARD, stop.id));
    });
    this.btn.on('tap', () => {
      if (milestoneWaits()) claim();
      else GuideManager.show(CAMPAIGN);
    });
    watch(this, RoleData.instance, 'dungeonId', this.showWay);
    watch(this, TargetData.instance, 'update', this.showWay);
  }

  override create(): void {
    // Fills the road first, because the scroll limit `maxH` is read from it below.
    this.showWay();
    const behind = this.way.filter(({ claimed }) => claimed).length;
    // Scrolls so that the last two claimed milestones stay in view.
    this.road.scrollH = Math.min(this.road.maxH, Math.max(0, (behind - 2) * STOP));
  }

  /**
   * Built anew on each read. Claims follow the order of the stages, so the single number
   * `hasRewardId` marks every milestone up to it as claimed.
   */
  private get way(): Stop[] {
    const { hasRewardId } = TargetData.instance;
    const next = nextMilestone();
    return BattleDefinition.instance.milestones.map((stage) => ({
      id: stage.id,
      reward: stage.chapter_reward,
      claimed: stage.id <= hasRewardId,
      waits: stage === next && milestoneWaits(),
    }));
  }

  private showWay(): void {
    const { nowBattleVo: stage, dungeonId } = RoleData.instance;
    this.nameLb.text = stage ? `${stage.chapter_name} ${stage.level_name}` : '';
    showRecords(this.stops, this.way);

    const next = nextMilestone();
    // `dungeonId` is one ahead of the stages won. At 12 there are 11 won, so with milestone 20
    // next the bar is 400 * 11 / 20 = 220 wide and the text reads 11/20.
    const won = dungeonId - 1;
    this.note.text = next ? lang(REWARD_AT, next.id) : lang(ALL_CLAIMED);
    for (const part of [this.barBg, this.hp, this.rateLb, this.thing, this.btn]) part.visible = !!next;
    // After the last claim there is no milestone to measure against, and the parts below are
    // hidden already.
    if (!next) return;
    this.hp.width = MILESTONE_BAR * Math.min(1, won / next.id);
    // Must come after the loop, which makes the bar visible again.
    this.hp.visible = won > 0;
    this.rateLb.text = `${Math.min(won, next.id)}/${next.id}`;
    [this.thing.data] = thingsOf(next.chapter_reward);
    const waits = milestoneWaits();
    this.btn.label = lang(waits ? DRAW : GO);
  }
}

/** Claims the next milestone. Later ones can't be claimed before it. */
function claim(): void {
  const next = nextMilestone();
  if (next) dispatch(new TargetBattleDrawEvent({ dungeonId: next.id }));
}

export interface MilestoneRender extends Parts<typeof MilestoneRenderSkin> {}

/** A milestone on the road, with its reward. */
export class MilestoneRender extends ListRenderer<Stop> {
  static override readonly skin = MilestoneRenderSkin;

  protected override draw({ id, reward, claimed, waits }: Stop): void {
    // A stop has room for one thing, so the first of the reward stands for all of it.
    [this.thing.data] = thingsOf(reward);
    this.thing.grey = this.linq.visible = claimed;
    this.glow.visible = waits;
    this.lb.text = lang(STAGE, id);
    // The road is lit up to and including the milestone that waits.
    this.lit.visible = this.star.visible = claimed || waits;
  }
}
