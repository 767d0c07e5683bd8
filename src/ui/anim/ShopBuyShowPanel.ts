import { Common } from '../../core/Common';
import { Group, Picture, type Point, tween } from '../../engine';
import { frameOf, type Thing } from '../cells/things';
import { balanceOf } from '../window/currency';

declare module '../../core/panels' {
  interface Panels {
    ShopBuyShowPanel: typeof ShopBuyShowPanel;
  }
}

const DRAGON_COIN = 'dragon_coin_png';
const GOLD = 2;
/** The most icons that fly at once: `FEW` for things, `MANY` for currencies. */
const FEW = 5;
const MANY = 10;
const REST = 400;
const FADE_IN = 120;
/** ms that the first icon takes for each third of its way, and how much longer each further icon takes. */
const LEG = 120;
const LATER = 50;
const SWAY = 45;

/** A flying icon, with or without a frame. Taps go to what lies below it. */
class Gain extends Group {
  readonly frame = this.addChild(new Picture());
  readonly icon = this.addChild(new Picture());
  override touchEnabled = false;
  override touchChildren = false;
}

const idle: Gain[] = [];
/** Icons come in from the left and from the right in turn. */
let side = SWAY;

/** Lets icons of what the player gains fly from the middle of the screen to where it is kept. */
export class ShopBuyShowPanel {
  static get instance(): typeof ShopBuyShowPanel {
    return ShopBuyShowPanel;
  }

  /**
   * The icons fly to their balance if the screen shows one. Otherwise dragon coins fly to the top, and everything
   * else to the bag in the lower corner. Pets fly with their frame, because their pictures are cut off there.
   */
  static show({ kind, pic, quality }: Thing, count: number): void {
    const icon = `${pic}_png`;
    const balance = balanceOf(icon);
    const toBag = { x: Common.stageWidth - 100, y: Common.stageHeight - 80 };
    if (balance) fly(icon, Math.min(count, MANY), balance);
    else if (icon === DRAGON_COIN) fly(icon, Math.min(count, MANY), { x: Common.stageWidth - 180, y: 10 });
    else fly(icon, Math.min(count, FEW), toBag, kind === 'pet' ? frameOf(quality) : '');
  }

  /** The icons fly to the player's copper at the top, or to the gold if `kind` is 2. */
  static show1(icon: string, count: number, kind: number): void {
    fly(icon, Math.min(count, MANY), { x: kind === GOLD ? 360 : 510, y: 20 });
  }
}

function fly(icon: string, count: number, { x, y }: Point, frame = ''): void {
  for (let i = 0; i < count; i++) {
    const gain = idle.pop() ?? new Gain();
    gain.icon.source = icon;
    gain.frame.source = frame;
    gain.scaleX = gain.scaleY = 0.75;
    gain.alpha = 0;
    gain.x = Common.stageWidth / 2 + 100 - 200 * Math.random();
    gain.y = 530 - 140 * Math.random();
    Common.stage.addChild(gain);

    const third = (y - gain.y) / 3;
    const time = LEG + LATER * i;
    side = -side;
    tween(gain)
      .to({ alpha: 1 }, FADE_IN)
      .wait(REST - FADE_IN)
      .to({ x: x + side, y: y - 2 * third }, time)
      .to({ x: x + side, y: y - third }, time)
      .to({ x, y }, time)
      .call(() => {
        gain.detach();
        idle.push(gain);
      });
  }
}
