/*
 * Shows the market's tasks above which chests stand along a bar of points. Taps change nothing
 * here directly: claiming a task or a chest dispatches an event, and update redraws the whole
 * panel when the tasks, the market data or the player's points report a change. Opening the panel
 * dispatches an event as well, after showing what is already known.
 */
import { hear, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { closePanels } from '../../../core/panels';
import { FunVo } from '../../../core/tables/FunVo';
import type { TaskBoxVo } from '../../../core/tables/TaskBoxDefinition';
import { LanguageManager } from '../../../core/text/LanguageManager';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { barWidth, ChestCell } from '../../../tasks/ChestCell';
import { TargetData } from '../../../tasks/TargetData';
import { TargetTaskTakeEvent } from '../../../tasks/TargetEvents';
import type { TaskVo } from '../../../tasks/TaskDefinition';
import { type Task, TaskRow } from '../../../tasks/TaskRow';
import { countdown } from '../../../ui/countdown';
import { GuideManager } from '../../../ui/managers/GuideManager';
import { Popup } from '../../../ui/popups/Popup';
import { ShowRwPanel1 } from '../../../ui/popups/ShowRwPanel1';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ShiChangController } from '../../ShiChangController';
import { ShiChangData } from '../../ShiChangData';
import { ShiChangTaskEvent, ShiChangTaskRwEvent } from '../../ShiChangEvents';
import { CHEST, ShiChangTaskPanelSkin, START, TRACK } from './skins';

const [TIME_LEFT, DAYS, ENDED] = [1008949, 1007502, 1007515];
const GREEN = 0x186e2e;

const isOpened = ({ id }: TaskBoxVo) => ShiChangData.instance.rwList.includes(id);
/**
 * Reaching the value exactly is enough: a chest at 60 counts as reached with 60 points.
 */
const isReached = ({ value }: TaskBoxVo) => value <= RoleData.instance.market_point;

/** A chest that opens at a certain number of points. */
class ShiChangTaskRender1 extends ChestCell<TaskBoxVo> {
  protected override draw(box: TaskBoxVo): void {
    this.show(box.reward, String(box.value), {
      isOpened: isOpened(box),
      waits: isReached(box) && !isOpened(box),
    });
  }
}

/** A task of the market. */
class ShiChangTaskRender extends TaskRow<TaskVo> {
  protected task({ name, intro, value, judge, reward, taskState }: TaskVo): Task {
    const text = LanguageManager.getInstance().getReplaceString(intro, value);
    // The first entry of the reward is the points, and the rest is joined again: 'a;b;c' gives
    // points 'a' and reward 'b;c'. An empty reward leaves both empty.
    const [points = '', ...others] = reward.split(';');
    return { name, text, have: judge, need: value, points, reward: others.join(';'), state: taskState };
  }

  protected go({ function_id, guide }: TaskVo): void {
    // An unmet condition stops here with both panels still open; otherwise they close before the
    // guide starts.
    if (!FunVo.checkCondition(function_id)) return;
    closePanels(['ShiChangTaskPanel', 'ShiChangShopPanel']);
    GuideManager.show(guide);
  }

  protected claim({ taskId, type }: TaskVo): void {
    dispatch(new TargetTaskTakeEvent({ taskId, type }));
  }
}

/**
 * Merges with the class of the same name, which gives the skin's parts their types without
 * declaring them as fields.
 */
export interface ShiChangTaskPanel extends Parts<typeof ShiChangTaskPanelSkin> {}

/** Today's tasks of the market, and the chests that open for their points. */
export class ShiChangTaskPanel extends Popup {
  static override readonly skin = ShiChangTaskPanelSkin;

  static get instance(): ShiChangTaskPanel {
    return only(ShiChangTaskPanel);
  }

  private readonly market = ShiChangData.instance;

  constructor() {
    super();
    ShiChangController.listen();
    this.list.cellClass = ShiChangTaskRender;
    this.chests.cellClass = ShiChangTaskRender1;
    onRecordTap(this.chests, this.openBox, this);
    watch(this, TargetData.instance, 'taskUpdate', this.update);
    hear(this, this.market, 'taskupdate', this.update);
    hear(this, RoleData.instance, 'market_point', this.update);
  }

  show(): void {
    this.bar.scrollV = 0;
    this.open();
    dispatch(new ShiChangTaskEvent());
  }

  private openBox(box: TaskBoxVo): void {
    // A chest that is out of reach or already opened only shows its contents.
    if (isReached(box) && !isOpened(box)) dispatch(new ShiChangTaskRwEvent({ id: box.id }));
    else ShowRwPanel1.instance.show(box.reward);
  }

  private update(): void {
    const { tasks, boxes } = this.market;
    const points = RoleData.instance.market_point;
    showRecords(this.list, tasks, this.none);
    // With 4 chests a step is 112.5, so their centres lie at 220.5, 333, 445.5 and 558, the end of
    // the bar. The minimum of 1 avoids dividing by zero while there are no chests.
    const step = TRACK / Math.max(1, boxes.length);
    this.chests.x = START + step - CHEST / 2;
    this.chests.layout = { type: 'horizontal', gap: step - CHEST };
    showRecords(this.chests, boxes);
    this.fzd.text = points;
    const marks = boxes.map(({ value }) => value);
    // Chests stand at even steps whatever their values, so the width depends on the marks as well
    // as on the points.
    this.bar0.width = barWidth(points, marks, step);
    this.bar0.visible = points > 0;
    countdown(this.time, this.market.taskTime, {
      before: TIME_LEFT,
      color: GREEN,
      days: DAYS,
      ended: ENDED,
    });
  }
}
