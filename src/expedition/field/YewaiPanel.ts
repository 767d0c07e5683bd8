import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import { ease, type Parts, stopTweens, tween } from '../../engine';
import { turnCard } from '../../ui/anim/turnCard';
import { Alert } from '../../ui/dialogs/Alert';
import { canPay } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { CARDS, MIDDLE, YewaiPanelSkin } from './popupSkins';
import { YewaiData } from './YewaiData';
import { YewaiDefinition } from './YewaiDefinition';
import { YewaiKantanEvent, YewaiPickEvent } from './YewaiEvents';

const AGAIN = 52;
/**
 * ms in which the cards come from the corners of the screen, the other cards fade, and the picked one moves to the
 * middle.
 */
const [DEAL, FADE, MOVE] = [450, 500, 200];

export interface YewaiPanel extends Parts<typeof YewaiPanelSkin> {}

/** The search for a mine. The player picks one of four cards, and finds a mine under it. */
export class YewaiPanel extends Popup {
  static override readonly skin = YewaiPanelSkin;

  static get instance(): YewaiPanel {
    return only(YewaiPanel);
  }

  private readonly all = [this.card0, this.card1, this.card2, this.card3];

  constructor() {
    super();
    this.all.forEach((one, card) => {
      one.on('tap', () => dispatch(new YewaiKantanEvent({ card })));
    });
    this.againBtn.on('tap', () => {
      if (canPay(`[gold:0:${tuning(AGAIN)}]`, 100105))
        Alert.instance.showGoldTip(tuning(AGAIN), () => this.deal());
    });
    this.digBtn.on('tap', () => {
      dispatch(new YewaiPickEvent({ type: 0 }));
      this.close();
    });
    this.mine.btn.visible = false;
    hear(this, YewaiData.instance, 'kantanupdate', this.turn);
  }

  /** Opens with the cards, or with a mine that was found before and still waits. */
  show(): void {
    if (YewaiData.instance.findNum) this.showResult();
    else this.deal();
    this.open();
  }

  private deal(): void {
    this.result.visible = false;
    this.cards.visible = this.note.visible = true;
    this.cards.touchChildren = true;
    this.all.forEach((card, i) => {
      stopTweens(card);
      const { x, y } = CARDS[i]!;
      Object.assign(card, { x: x < 300 ? -280 : 660, y: y < 300 ? -340 : 1140, scaleX: 1, alpha: 1 });
      tween(card)
        .wait(60 * i)
        .to({ x, y }, DEAL, ease.quartOut);
    });
  }

  private turn(): void {
    this.cards.touchChildren = this.note.visible = false;
    const picked = this.all[YewaiData.instance.yewaiAnNiu];
    for (const card of this.all) {
      stopTweens(card);
      if (card !== picked) tween(card).to({ alpha: 0 }, FADE);
    }
    if (!picked) return;
    tween(picked)
      .wait(FADE)
      .to({ ...MIDDLE }, MOVE)
      .call(() => turnCard(picked, () => this.showResult()));
  }

  private showResult(): void {
    this.cards.visible = this.note.visible = false;
    this.result.visible = true;
    this.mine.data = YewaiDefinition.instance.row(YewaiData.instance.findNum);
    this.priceLb.text = tuning(AGAIN);
  }
}
