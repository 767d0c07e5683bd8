import { Pool } from '../../core/util/Pool';
import { BitmapLabel, Container, stopTweens, tween } from '../../engine';
import type { HurtVo } from '../report/HurtVo';
import { Hurt } from '../report/reportItems';

const idle = new Pool(() => new FontUnit());
const between = (from: number, to: number) => from + Math.random() * (to - from);

/** The screen's width, and the distance that numbers keep from its edges. */
const SCREEN = 640;
const EDGE = 6;

/** Types of changes with a font of their own. */
const FONTS: Partial<Record<number, string>> = { 3: 'font6_fnt', 4: 'font1_fnt' };
/** Types whose numbers use the font of the words, such as shields, reflected damage and drained health. */
const LIKE_WORDS = [5, 9, 11, 16, 25];
/** Type of a shield. Its number has no sign. */
const SHIELD = 5;
/** Types with three words. `WORST` and `MIDDLE` are the letters of two of them. */
const VARIANTS = [Hurt.critical, Hurt.blocked];
const WORST = ['f', 'z'];
const MIDDLE = ['d', 'y'];

/** The font for the number of a change of health. */
export function fontOf({ type, att, hurt, restrain, font }: HurtVo): string {
  const own = FONTS[type];
  if (own) return own;
  if (VARIANTS.includes(type)) {
    if (WORST.includes(att)) return 'font4_fnt';
    return MIDDLE.includes(att) ? 'font6_fnt' : 'font1_fnt';
  }
  if (LIKE_WORDS.includes(type)) return 'font3_fnt';
  if (hurt > 0) return 'font2_fnt';
  if (restrain) return 'font6_fnt';
  if (type === Hurt.burning) return 'font7_fnt';
  return font || 'font6_fnt';
}

/**
 * A number that jumps out of a fighter who is hit or healed, with a word if the change has one. Its pace does not
 * follow the speed of the playback, so that it can be read.
 */
export class FontUnit extends Container {
  private readonly font = this.addChild(new BitmapLabel());
  private readonly font1 = this.addChild(new BitmapLabel());

  constructor() {
    super();
    this.font.font = 'font3_fnt';
    Object.assign(this.font1, { x: 49, y: 4, letterSpacing: -2 });
  }

  /** `facing` is the fighter's. The number jumps backwards from there. */
  static getFont(change: HurtVo, x: number, y: number, facing: 1 | -1): FontUnit {
    const unit = idle.take();
    Object.assign(unit, { x: x + between(-20, 20), y: y + 40 + between(-30, 30) });
    unit.setData(change, facing);
    return unit;
  }

  private setData(change: HurtVo, facing: 1 | -1): void {
    const { att, hurt, type } = change;
    const number = hurt ? `${hurt > 0 && (type as number) !== SHIELD ? '+' : ''}${Math.abs(hurt)}` : '';
    this.font.text = att;
    this.font1.font = fontOf(change);
    this.font1.text = number;
    stopTweens(this);
    this.alpha = 1;
    if (number) this.jump(number.length, facing, type === Hurt.critical, att !== '');
    else this.rise();
  }

  /** Shows a word without a number: it pops up and rises. */
  private rise(): void {
    const { x, y } = this;
    Object.assign(this, { x: x + 14, y: y + 10, scaleX: 0, scaleY: 0 });
    tween<FontUnit>(this)
      .to({ x: x - 46, y: y - 10, scaleX: 1, scaleY: 1 }, 200)
      .wait(200)
      .to({ y: y - 70, alpha: 0 }, 400)
      .call(this.end, this);
  }

  private jump(digits: number, facing: 1 | -1, isCritical: boolean, hasWord: boolean): void {
    const drift = (12 * digits + 49) / 2;
    const x = this.x - (hasWord ? drift + 10 : (49 + 14 * digits) / 2 + 20);
    const y = this.y + 20;
    const goal = x + (facing > 0 ? -drift - 60 : drift);
    const [wide, high] = isCritical ? [3, 2] : [2, 1.5];
    const left = hasWord ? 0 : this.font1.x;
    const right = this.font1.x + this.font1.textWidth;
    const seen = (at: number, scale: number) =>
      Math.max(EDGE - left * scale, Math.min(SCREEN - EDGE - right * scale, at));
    Object.assign(this, { x, y, scaleX: 1, scaleY: 1 });
    tween<FontUnit>(this)
      .to({ x: seen(goal, wide), y: y - 50, scaleX: wide, scaleY: high }, 120)
      .to({ x: seen(goal + 20, 1), scaleX: 1, scaleY: 1 }, 120)
      .wait(400)
      .to({ alpha: 0 }, 200)
      .call(this.end, this);
  }

  private end(): void {
    this.detach();
    idle.give(this);
  }
}
