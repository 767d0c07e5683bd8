/*
 * Shows the player's own mine and up to five mines of others, all read from `YewaiData`. Taps
 * check the state there first, then either show an error code, open another panel or dispatch an
 * event. The panel never changes the mines' fields directly: answers to those events raise
 * counters in `YewaiData`, and the watchers set up in `childrenCreated` redraw the part concerned.
 * Moments that pass without an answer, such as the end of a mine, make the panel ask for the state
 * again.
 */
import { everySecond, hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import type { Parts } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { countdown } from '../../ui/countdown';
import { GoldAlertPanel } from '../../ui/dialogs/GoldAlertPanel';
import { canPay } from '../../ui/holdings';
import { RecordPanel } from '../../ui/log/RecordPanel';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries } from '../../ui/tries/tries';
import { MORE_TRIES } from './moreTries';
import { Yewai1PanelSkin } from './skins';
import { YewaiData, type YewaiDiggingsInfo } from './YewaiData';
import { YewaiDefinition } from './YewaiDefinition';
import { YewaiDrawPanel } from './YewaiDrawPanel';
import { YewaiEvent, YewaiHuanEvent, YewaiSuduEvent } from './YewaiEvents';
import { YewaiMaiPanel } from './YewaiMaiPanel';
import { YewaiPanel } from './YewaiPanel';
import { YewaiRewardPanel } from './YewaiRewardPanel';

/**
 * At this layer the hint names no further level to reach.
 */
const LAYERS = 4;
const LOG = 26;
const RULES = { text: 1005032, parts: 6 };
/** ms until the player can look for other mines again. */
const REST = 3000;
/**
 * `DIGS` answers a search while the player has a mine, `FOUND` an attempt to buy while a found
 * mine still waits.
 */
const [DIGS, FOUND] = [100111, 100119];

export interface Yewai1Panel extends Parts<typeof Yewai1PanelSkin> {}

/** The mines of a layer, with the player's own in the middle. */
export class Yewai1Panel extends UIComponent {
  static override readonly skin = Yewai1PanelSkin;

  private readonly mines = YewaiData.instance;
  private readonly others = [this.mine0, this.mine1, this.mine2, this.mine3, this.mine4];

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The yield comes only with the server's answer, so the end of the digging has to ask for it.
    this.own.ended = () => dispatch(new YewaiEvent());
    this.own.on('tap', this.collect, this);
    // A slot without a mine has no `vo` and ignores the tap.
    for (const mine of this.others) mine.on('tap', () => mine.vo && this.plunder(mine.vo));
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    this.recordBtn.on('tap', () => {
      HongDianData.instance.delHongdian(RedDot.wildsRecords);
      RecordPanel.instance.show(LOG, 1002832);
    });
    this.refreshBtn.on('tap', () => dispatch(new YewaiHuanEvent()));
    sellTries(this.addBtn, MORE_TRIES);
    this.findBtn.on('tap', this.prospect, this);
    this.buyBtn.on('tap', this.buyOrHurry, this);
    watch(this, this.mines, 'update', this.showOwn);
    // Opens the yield without a tap as soon as an answer brings one. `collect` does nothing on the
    // other updates.
    hear(this, this.mines, 'update', this.collect);
    hear(this, this.mines, 'pickupdate', () => EffectUtil.showOver(this, 'guanquan', 256, 590));
    hear(this, this.mines, 'cdChange', this.rest);
    watch(this, this.mines, 'mvcUpdate', this.showOthers);
    // `dropEnded` takes finished mines off the screen by raising `mvcUpdate`. The event is sent
    // only in a second in which a mine was removed.
    everySecond(this, () => {
      if (this.mines.dropEnded()) dispatch(new YewaiEvent());
    });
    whenDotsMayChange(this, () => {
      this.recordBtn.note.visible = HongDianData.instance.getState(RedDot.wildsRecords);
    });
  }

  override create(): void {
    super.create();
    dispatch(new YewaiEvent());
  }

  private showOwn(): void {
    const { level, myKuang, plunderNum, mostPlunders, refillTime, speedUpPrice, reward } = this.mines;
    this.layerLb.text = lang(1002837, level);
    this.hintLb.text =
      level < LAYERS ? lang(1002838, YewaiDefinition.instance.levelOf(level + 1)) : lang(1002840);
    this.plunderLb.text = `${lang(1002815)} ${plunderNum}/${mostPlunders}`;
    // With all plunders saved up, the time of the next one is hidden.
    this.refillLb.visible = plunderNum < mostPlunders;
    countdown(this.refillLb, refillTime, { before: '下次恢复 ', onEnd: () => dispatch(new YewaiEvent()) });
    this.slotLb.text = `${lang(1002816)} 1/1`;
    this.own.data = myKuang;
    // The yield comes first, then the mine, then buying. `buyOrHurry` checks in the same order, so
    // the label fits what a tap does.
    this.buyBtn.label = lang(reward ? 1002828 : myKuang ? 1002222 : 1002812);
    this.price.visible = !!myKuang && !reward;
    this.num.text = speedUpPrice;
  }

  private showOthers(): void {
    // Goes by the slots, not the list: with three mines the last two slots get undefined and lose
    // their old data, and a sixth mine would not be shown.
    this.others.forEach((mine, i) => {
      mine.data = this.mines.kuamgList[i];
    });
  }

  /** Opens the yield of the player's finished mine. */
  private collect(): void {
    const { myKuang, reward } = this.mines;
    if (myKuang && reward) YewaiDrawPanel.instance.show(myKuang, reward);
  }

  private prospect(): void {
    if (this.mines.myKuang) ErrorCode.addCode(DIGS);
    else YewaiPanel.instance.show();
  }

  private buyOrHurry(): void {
    const { mines } = this;
    // A finished mine still sits in `myKuang`, so the yield must be checked before the mine.
    // Otherwise the tap would try to hurry it.
    if (mines.reward) this.collect();
    else if (mines.myKuang) this.hurry();
    else if (mines.findNum) ErrorCode.addCode(FOUND);
    else YewaiMaiPanel.instance.show();
  }

  private hurry(): void {
    const { mines } = this;
    // Time is checked before gold, so a mine that is nearly done gives its own error whatever the
    // player owns. The event goes out only from the dialog's callback.
    const error = mines.whyNotFaster();
    if (error) ErrorCode.addCode(error);
    else if (canPay(`[gold:0:${mines.speedUpPrice}]`, 100105))
      GoldAlertPanel.instance.show(mines.speedUpPrice, () => dispatch(new YewaiSuduEvent()), lang(1002829));
  }

  private plunder(mine: YewaiDiggingsInfo): void {
    // Leaves out the player's own count of plunders, so the panel opens even when none are left.
    const error = this.mines.whyNobodyPlunders(mine);
    if (error) ErrorCode.addCode(error);
    else YewaiRewardPanel.instance.show(mine);
  }

  private rest(): void {
    this.refreshBtn.enabled = false;
    // The end is a moment on the server's clock, three seconds from now. Only `onEnd` enables the
    // button again.
    countdown(this.lockLb, serverNow() + REST, {
      seconds: true,
      ended: '',
      onEnd: () => {
        this.refreshBtn.enabled = true;
      },
    });
  }
}
