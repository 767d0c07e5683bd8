/*
 * Shows one caravan task and lets the player accept it, pay to finish it, or claim it. The panel
 * keeps only the task's index and reads the record from `ShiChangData` whenever it needs it.
 * Buttons send events and do not touch the record; the screen follows when the market reports a
 * change, through `update` and `takenOn`. Countdowns drive the two changes that come with time:
 * arrival, and the replacement of tasks not yet taken on.
 */
import { startWar } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { BossData } from '../../campaign/BossData';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { green, lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { amountOf, iconOf, thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { Alert1 } from '../../ui/dialogs/Alert1';
import { haveAndNeedOnDark, isHeld } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { showRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CARAVANS } from '../ShiChangController';
import { ShiChangData } from '../ShiChangData';
import {
  ShiChangTask6546Event,
  ShiChangTask6547Event,
  ShiChangTask6548Event,
  TakeOn,
} from '../ShiChangEvents';
import { Caravan, Progress, type ShiChangTaskVo } from '../ShiChangTaskDefinition';
import { announce } from './announce';
import { ShiChangTaskItemRender } from './ShiChangTaskItemRender';
import { ShiChangRandomTaskPanelSkin } from './taskSkins';

const [TIMES, NO_TRIES, ON_ROAD, CLAIM] = [1008981, 1008980, 1008982, 1008931];
const [TIME_LEFT, RENEWED] = [1002901, 1009510];
/** Tuning value: after how many hours other tasks come. */
const HOURS = 528;
const NO_GOLD = 100120;

/** Whether the player has yet to take the task on. */
const isOpen = (task: ShiChangTaskVo) => !task.isDone && task.taskProcNum === Progress.open;

export interface ShiChangRandomTaskPanel extends Parts<typeof ShiChangRandomTaskPanelSkin> {}

/** A caravan's task: what it asks, what it pays, and what it costs to have it done at once. */
export class ShiChangRandomTaskPanel extends Popup {
  static override readonly skin = ShiChangRandomTaskPanelSkin;

  static get instance(): ShiChangRandomTaskPanel {
    return only(ShiChangRandomTaskPanel);
  }

  private readonly market = ShiChangData.instance;
  /**
   * No task is chosen until `show` sets the index.
   */
  private index = -1;

  constructor() {
    super();
    this.btn0.on('tap', this.finish, this);
    this.btn1.on('tap', this.accept, this);
    this.btn2.on('tap', () => dispatch(new ShiChangTask6547Event({ index: this.index })));
    this.timesLb.text = lang(TIMES, tuning(HOURS));
    this.glass.show('hourglass2');
    watch(this, this.market, 'rTaskUpdate', this.update);
    hear(this, this.market, 'rTaskChuLChange', this.takenOn);
  }

  /** The task. Looked up each time, because every answer of the server brings new records. */
  private get vo(): ShiChangTaskVo | undefined {
    return this.market.getMarketTask(this.index);
  }

  show(index: number): void {
    this.index = index;
    const { vo } = this;
    if (!vo) return;
    // A task not yet taken on lapses at the refresh time, and the exact moment counts as past. One
    // that is under way or done still opens after that time.
    if (isOpen(vo) && this.market.RTaskRefreshTime <= serverNow()) {
      this.renewed();
      return;
    }
    this.open();
    this.update();
  }

  private update(): void {
    const { vo } = this;
    // The task can vanish while the panel is open, for instance once it has been claimed and the
    // records are replaced.
    if (!vo) {
      this.close();
      return;
    }
    const { type, NPC_PIC, talk, txt_colour, intro, reward, consume, item } = vo;
    this.taskTitle.source = `273_json.task_txt${type}`;
    this.taskRole.source = `273_json.${NPC_PIC}_pic`;
    // Every `[br]` becomes a line break, but only the first `{1}` is filled in.
    this.taskTalk.html = talk.replaceAll('[br]', '\n').replace('{1}', green(txt_colour));
    this.taskIntro.text = intro;
    // `consume` counts for deliveries alone; for the other kinds it is passed over even if the
    // record has one.
    const asked = type === Caravan.delivery ? consume : '';
    showRewards(this.list0, asked, ShiChangTaskItemRender);
    // If the task asks for no goods, the person who needs help shows in their place.
    this.askBg.visible = this.askPic.visible = !asked;
    this.askPic.source = `273_json.${NPC_PIC}_face`;
    showRewards(this.list1, reward);
    // Only the first thing in `item` is shown as the price. Without one, icon and number are
    // cleared, so nothing stays from the task shown before.
    const [price] = thingsOf(item);
    this.costImg.source = price ? iconOf(price) : '';
    this.costNum.runs = price ? haveAndNeedOnDark(price) : [];
    this.showState(vo);
  }

  /**
   * Sets every part that depends on the task's state, hidden ones too, because the same panel
   * serves one task after another. A new task shows the group for taking it on and the refresh
   * countdown. One taken on shows `btn2` instead, disabled until the task is done and then
   * labelled for the claim.
   */
  private showState(vo: ShiChangTaskVo): void {
    const isNew = isOpen(vo);
    this.taskProcGrp.visible = isNew;
    this.tpTimeGrp.visible = vo.isOnRoad;
    this.btn2.visible = !isNew;
    this.btn2.enabled = vo.isDone;
    this.btn2.label = lang(vo.isDone ? CLAIM : ON_ROAD);
    countdown(this.tpTime, vo.isOnRoad ? vo.taskEndTime : 0, { onEnd: () => this.arrived() });
    this.endTime.visible = this.timesLb.visible = isNew;
    countdown(this.endTime, isNew ? this.market.RTaskRefreshTime : 0, {
      before: TIME_LEFT,
      onEnd: () => this.renewed(),
    });
  }

  /**
   * Runs when the travel time is up. `update` reads the record again, so the button's state is
   * worked out anew without waiting for the server.
   */
  private arrived(): void {
    announce('shijianwancheng');
    this.update();
  }

  /** Other tasks have come, and this one is gone. */
  private renewed(): void {
    // Reached from the countdown and also from `show`, before the panel has opened. The message is
    // therefore given apart from the panel, and the new tasks are asked for in both cases.
    ErrorCode.addLanguage(lang(RENEWED));
    this.close();
    dispatch(new ShiChangTask6548Event());
  }

  /**
   * Tells the player itself when no tries are left, so callers need only return. Accepting and
   * paying both pass through it, claiming does not.
   */
  private hasTries(): boolean {
    const has = BossData.instance.getWanjNum(CARAVANS) > 0;
    if (!has) ErrorCode.addLanguage(lang(NO_TRIES));
    return has;
  }

  private accept(): void {
    const { vo, index } = this;
    if (!vo || !this.hasTries()) return;
    // A fight is not accepted by event: the battle starts at once and gets the task's index. The
    // other kinds are taken on by the server, and the panel waits for `takenOn`.
    if (vo.type !== Caravan.fight) {
      dispatch(new ShiChangTask6546Event({ index, type: TakeOn.accept }));
      return;
    }
    this.close();
    startWar(WarType.TYPE116, vo.pre_type, index);
  }

  /** Finishes the task at once. This costs an item, or gold if the player lacks that item. */
  private finish(): void {
    const { vo, index } = this;
    if (!vo || !this.hasTries()) return;
    // `index` was copied above, so a payment confirmed later in the dialog still concerns this
    // task even if the panel has moved to another.
    const pay = () => dispatch(new ShiChangTask6546Event({ index, type: TakeOn.pay }));
    const [[item], [money]] = [thingsOf(vo.item), thingsOf(vo.gold)];
    // The item goes first and is spent without a question. If it is lacking, gold is checked next,
    // and only a player with enough gold is asked. Say the task costs 2 of an item or 50 gold, and
    // the player holds 1 and has 80 gold: the dialog gets the item, 2 and 50, and `pay` runs on
    // agreement.
    if (isHeld(item)) pay();
    else if (!isHeld(money)) ErrorCode.addCode(NO_GOLD);
    else if (item && money) Alert1.instance.show([item, amountOf(item), amountOf(money)], { ok: pay });
  }

  private takenOn(): void {
    const { vo } = this;
    // The change may concern any task, so those with another index are ignored. A cart that sets
    // off closes the panel; a task finished at once leaves it open, where the reward can be
    // claimed.
    if (this.market.rTaskChuLChange?.index !== this.index || !vo) return;
    if (vo.isOnRoad) this.close();
    announce(vo.isOnRoad ? 'kaishiyabiao' : 'shijianwancheng');
  }
}
