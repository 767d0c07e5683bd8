import { group, image, type Parts, skin } from '../engine';
import { AutoUtil } from '../ui/AutoUtil';
import { type CurrencyCodes, ceiling } from '../ui/kit';
import { Popup } from '../ui/popups/Popup';
import { showCurrencies } from '../ui/window/currency';
import { headParts } from '../ui/window/skins';
import { toMainScreen } from '../ui/window/toMainScreen';

/**
 * The currencies of the market: `gold`, on the left, is the workshops' material, `copper`, on the right, its tickets.
 */
export const marketMoney = {
  gold: 'market_material',
  copper: 'market_ticket',
} as const satisfies CurrencyCodes;

/**
 * The parts that every `MarketPopup` needs. `place` is the picture of the room that fills the screen (a `_jpg` key),
 * `title` the picture of the popup's name, which may change later (`this.title.source`). The popup's own parts have the
 * points from y 80 to 1130.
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
 * A screen over the market town: a workshop, a shop, the lobby of a game. It fills the whole screen. At the top it has
 * the market's two currencies with their pluses, a back button and one to the main screen.
 *
 *     export interface SupplyPanel extends Parts<typeof SupplySkin> {}
 *     export class SupplyPanel extends MarketPopup {
 *       static override readonly skin = SupplySkin;         // with `marketFrame(…)` first
 *       static get instance() { return only(SupplyPanel); }
 *       show(): void { this.open(); }
 *     }
 *
 * `back()` runs for this back button and for the phone's own. Override it to do more, and end with `super.back()`.
 * `leaves()` returns false to stay, as a running game does. Both buttons ask it.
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

  /** Only fades in, because it fills the screen. */
  protected override open(): void {
    AutoUtil.showTip(this, false, 1);
    this.putOnTop();
  }

  /** A tap on the background does not close it, because it fills the screen. */
  protected override onTap(): void {}

  /** Whether the player may leave now. */
  protected leaves(): boolean {
    return true;
  }

  override back(): void {
    if (this.leaves()) this.close();
  }
}
