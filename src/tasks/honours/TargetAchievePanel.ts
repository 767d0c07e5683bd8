/*
 * Shows the achievements of one tab together with the points and the next chest. Opening the page
 * asks the server for the points and draws what is already held; the reply raises
 * `achieveInfoChange`, which draws everything again. The figures live in `AchieveData` and
 * `TargetData`, and the panel itself keeps just the chosen tab. Rows turn an achievement into the
 * `Task` that `TaskRow` works with.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import { fillBar } from '../../ui/anim/fillBar';
import { GuideManager } from '../../ui/managers/GuideManager';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { showRecords } from '../../ui/records';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { TargetData } from '../TargetData';
import { TargetTaskTakeEvent } from '../TargetEvents';
import { ACHIEVEMENT } from '../TaskDefinition';
import { type Task, TaskRow } from '../TaskRow';
import { AchieveData, type AchieveVo, isClaimable } from './AchieveData';
import { TargetAchieveBoxEvent, TargetAchieveEvent } from './HonourEvents';
import { POINTS_BAR, TargetAchievePanelSkin } from './skins';

/**
 * Captions of the tabs. A place counts from 0 while `AchieveData.list` counts from 1, hence the `+
 * 1` in `showAll`.
 */
const TABS = [1002541, 1002542, 1002543, 1002544];

export interface TargetAchievePanel extends Parts<typeof TargetAchievePanelSkin> {}

/** The page with the achievements and the chest for their points. */
export class TargetAchievePanel extends UIComponent {
  static override readonly skin = TargetAchievePanelSkin;

  private tab = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = TargetTaskRender;
    onSubTab(this.tabs, (place) => this.turnTo(place));
    this.box.on('tap', openChest);
    watch(this, AchieveData.instance, 'achieveInfoChange', this.showAll);
  }

  override create(): void {
    // The reply comes later, so the next line first draws the page with the values at hand.
    dispatch(new TargetAchieveEvent());
    this.turnTo(0);
  }

  private turnTo(tab: number): void {
    this.tab = tab;
    this.bar.scrollV = 0;
    this.showAll();
  }

  private showAll(): void {
    const achievements = AchieveData.instance;
    const { achieve, totalAchieve } = achievements;
    const { achieveLv } = TargetData.instance;
    const need = achievements.needOf(achieveLv);
    // The dots look into the lists of all tabs, so a reward under a hidden tab is noticed too.
    showSubTabs(this.tabs, TABS, this.tab, (place) => achievements.list(place + 1).some(isClaimable));
    showRecords(this.list, achievements.list(this.tab + 1));
    this.levelLb.text = `Lv.${achieveLv}`;
    this.total.text = totalAchieve;
    this.rateLb.text = `${achieve}/${need}`;
    // With 20 of 80 points the bar is 324 * 0.25 = 81 wide. Surplus points stop at the full width,
    // and a need of 0 gives an empty bar instead of a division by zero.
    fillBar(this.hp, need > 0 ? POINTS_BAR * Math.min(1, achieve / need) : 0);
    this.box.data = achievements.getNowAchieveBox();
  }
}

function openChest(): void {
  const achievements = AchieveData.instance;
  const level = achievements.getNowAchieveBox();
  // A chest that can't be opened yet shows its contents instead. Once it has been opened, a tap
  // does nothing.
  if (achievements.canOpen(level)) dispatch(new TargetAchieveBoxEvent({ level }));
  else if (!achievements.achieveLvs.includes(level)) ShowRwPanel1.instance.show(achievements.rewardOf(level));
}

/** An achievement in the list. */
export class TargetTaskRender extends TaskRow<AchieveVo> {
  protected task({
    name,
    intro,
    value,
    judge,
    reward,
    active,
    taskState,
    progress_bar,
    guide,
  }: AchieveVo): Task {
    const whole = progress_bar === 1;
    // With `progress_bar` 1 the row counts the achievement as a single step, 0 of 1, and leaves
    // `judge` and `value` out.
    const [have, need] = whole ? [0, 1] : [judge, value];
    return {
      name,
      text: intro,
      have,
      need,
      reward,
      points: active,
      state: taskState,
      stays: !GuideManager.leads(guide),
    };
  }

  protected go({ guide }: AchieveVo): void {
    GuideManager.show(guide);
  }

  protected claim({ taskId }: AchieveVo): void {
    // Ordinary tasks can have the same ids, so the type must go along with the id.
    dispatch(new TargetTaskTakeEvent({ taskId, type: ACHIEVEMENT }));
  }
}
