import { group, image, type Parts, skin } from '../engine';
import { AutoUtil } from '../ui/AutoUtil';
import { type CurrencyCodes, ceiling } from '../ui/kit';
import { Popup } from '../ui/popups/Popup';
import { showCurrencies } from '../ui/window/currency';
import { headParts } from '../ui/window/skins';
import { toMainScreen } from '../ui/window/toMainScreen';

/** What the market pays with: the material of its workshops stands at the left, its tickets at the right. */
export const marketMoney = {
  gold: 'market_material',
  copper: 'market_ticket',
} as const satisfies CurrencyCodes;

/**
 * The parts that a `MarketPopup` has of itself: `place` is the room that fills the screen (a `_jpg` key), `title` the
 * picture of its name, which the popup may change later (`this.title.source`). The screen has the points from y 80 to
 * 1130 for itself.
 *
 *     export const SupplySkin = skin(640, 1136, {
 *       ...marketFrame('room_market_jpg', 'wz_json.89'),
 *       ...listBox({ x: 12, y: 168, width: 616, height: 850 }),
 *     });
 */
export const marketFrame = (place: string, title = '') => ({
  room: group({ width: 640, height: 1136 }, { bg: image(place, { width: 640 }), roof: ceiling() }),
  head: group({ width: 640, height: 72, touchThrough: true }, headParts(title, marketMoney)),
});

const FrameSkin = skin(640, 1136, marketFrame(''));
export interface MarketPopup extends Parts<typeof FrameSkin> {}

/**
 * A screen over the market town: a workshop, a shop, the lobby of a game. It fills the whole screen and has the market's
 * two currencies with their pluses, a way back and one home.
 *
 *     export interface SupplyPanel extends Parts<typeof SupplySkin> {}
 *     export class SupplyPanel extends MarketPopup {
 *       static override readonly skin = SupplySkin;         // with `marketFrame(…)` first
 *       static get instance() { return only(SupplyPanel); }
 *       show(): void { this.open(); }
 *     }
 *
 * `back()` is for the button and the phone's own: override it for what else happens then, and end with `super.back()`.
 * `leaves()` returns false to stay, as a game does that is still running: it holds for both buttons.
 */
export abstract class MarketPopup extends Popup {
  constructor() {
    super();
    showCurrencies(this, undefined, marketMoney);
    this.backBtn.on('tap', this.back, this);
    this.mainBtn.on('tap', () => {
      if (this.leaves()) toMainScreen();
    });
  }

  /** It fills the screen, so it only fades in. */
  protected override open(): void {
    AutoUtil.showTip(this, false, 1);
    this.putOnTop();
  }

  /** There is nothing behind it that a tap could mean. */
  protected override onTap(): void {}

  /** Whether the player may go now. */
  protected leaves(): boolean {
    return true;
  }

  override back(): void {
    if (this.leaves()) this.close();
  }
}
