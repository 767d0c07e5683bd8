/*
 * Shows a fight, a gift or a trade at sea in one popup and turns the player's choice into an
 * action. `show` keeps the event and picks texts and buttons by its kind; `accept` and `leave`
 * read it back, close the popup and then start the battle or dispatch an event. The outcome is
 * handled elsewhere: `HaiYuEventCommand` removes a gift or a trade from the sea and shows its
 * reward.
 */
import { startWar } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { getRewardNum } from '../../core/tables/rewards';
import { NO_GOLD } from '../../core/text/errorTexts';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { amountOf, thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { Alert } from '../../ui/dialogs/Alert';
import { ask } from '../../ui/dialogs/ask';
import { canPay } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { HaiYuData, type Happening } from './HaiYuData';
import { EventKind } from './HaiYuDefinition';
import { HaiYuEvent, HaiYuEventEvent, HaiYuEventEvent1 } from './HaiYuEvents';
import { HaiYuEvent2PanelSkin, REWARDS } from './popupSkins';
import { timeLeft } from './timeLeft';

const [FOR_VICTORY, FOR_GOLD, FOR_NOTHING] = [1006433, 1006470, 1006471];
const [FIGHT, BUY] = [1006436, 1006438];
const SEND_AWAY = 1008177;
const TIME_OVER = 100195;

export interface HaiYuEvent2Panel extends Parts<typeof HaiYuEvent2PanelSkin> {}

/** An event at sea: enemies, a gift or a trader. */
export class HaiYuEvent2Panel extends Popup {
  static override readonly skin = HaiYuEvent2PanelSkin;

  static get instance(): HaiYuEvent2Panel {
    return only(HaiYuEvent2Panel);
  }

  private vo?: Happening;

  constructor() {
    super();
    // Both buttons accept, since `show` makes exactly one of them visible: `btn1` for a fight or a
    // trade, `btn` for anything else.
    this.btn.on('tap', this.accept, this);
    this.btn1.on('tap', this.accept, this);
    this.btn0.on('tap', this.leave, this);
  }

  show(event: Happening): void {
    this.vo = event;
    const { type, name, pic, cost, win_reward } = event;
    const isTrade = type === EventKind.trade;
    const isFight = type === EventKind.fight;
    this.title1.text = name;
    this.pic.source = `${pic}1_png`;
    this.title2.text = lang(isFight ? FOR_VICTORY : isTrade ? FOR_GOLD : FOR_NOTHING);
    this.btn1.label = lang(isFight ? FIGHT : BUY);
    this.btn1.visible = isFight || isTrade;
    this.btn.visible = !this.btn1.visible;
    this.price.visible = isTrade;
    // Only the first thing in `cost` is shown as the price. Without one, the text is emptied, so
    // that no price of an earlier event remains.
    const [price] = thingsOf(cost);
    this.cost.text = price ? amountOf(price) : '';
    showCentredRewards(this.list, win_reward, REWARDS);
    // The end of the time loads the sea again but does not close the popup, so `accept` has to
    // check the time itself.
    countdown(this.time1, event.end, { ...timeLeft, onEnd: () => dispatch(new HaiYuEvent()) });
    this.open();
  }

  private accept(): void {
    const { vo } = this;
    this.close();
    if (!vo) return;
    const { pos, type, pre_type, cost } = vo;
    // A gift calls this at once. A trade first checks that the player can pay, then hands it to
    // the gold dialog.
    const take = () => dispatch(new HaiYuEventEvent({ pos, param: 1 }));
    // Checked before the kinds are told apart, because the event may have ended or been removed
    // while the popup was open.
    if (!HaiYuData.instance.getInfo(pos)) ErrorCode.addCode(TIME_OVER);
    else if (type === EventKind.fight) startWar(WarType.TYPE29, pre_type, pos);
    else if (type !== EventKind.trade) take();
    else if (canPay(cost, NO_GOLD, { ways: false })) Alert.instance.showGoldTip(getRewardNum(cost), take);
  }

  private leave(): void {
    const { vo } = this;
    this.close();
    if (!vo) return;
    const { pos, type } = vo;
    // Sending a trader away needs a confirmation and uses an event of its own. The other kinds
    // send `param` 0, and for a gift the reward is still shown.
    if (type === EventKind.trade) ask(lang(SEND_AWAY), { ok: () => dispatch(new HaiYuEventEvent1({ pos })) });
    else dispatch(new HaiYuEventEvent({ pos, param: 0 }));
  }
}
