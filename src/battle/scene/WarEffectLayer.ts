import { later } from '../../core/mvc/life';
import { MathUtil } from '../../core/util/MathUtil';
import { Container, type Point, tween } from '../../engine';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { MovieClip } from '../../ui/anim/MovieClip';
import type { HurtVo } from '../report/HurtVo';
import { Hurt } from '../report/reportItems';
import { WarData } from '../WarData';
import { EffectFont } from './EffectFont';
import { FontUnit } from './FontUnit';

const ENDLESS = -1;
/** ms for each point of distance that something flies straight. */
const PACE = 1.5;
/** ms from a hit to its number. A great skill needs longer, because the player watches its picture first. */
const NUMBER = { blow: 150, great: 1200 };
/** Types of changes that leave a mark on the target. */
const MARKS = [Hurt.blow, Hurt.critical, Hurt.blocked];

/** Short effects over the fighters. */
export class WarEffectLayer extends Container {
  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /** Plays a picture once. */
  play(name: string, { x, y }: Point, facing: 1 | -1 = 1): void {
    if (name) EffectUtil.showEft(name, x, y, undefined, undefined, facing, 1, this);
  }

  /** Plays a clip over the whole screen. */
  playGreat(name: string, { x, y }: Point, facing: 1 | -1): void {
    const clip = new MovieClip(name, () => clip.destroy());
    if (clip.isDestroy) return;
    Object.assign(this.addChild(clip), { x, y, scaleX: facing });
    clip.gotoAndPlay('gongji', 0, 1);
  }

  /** Lets a clip fly from one point to another, straight or in an arc. */
  fly(name: string, from: Point, to: Point, facing: 1 | -1, inArc: boolean): void {
    const clip = EffectUtil.showEft(name, from.x, from.y, undefined, undefined, 0.8 * facing, 0.8, this);
    if (clip.isDestroy) return;
    clip.gotoAndPlay(1, ENDLESS);
    if (inArc) {
      clip.factorTween(to.x, to.y, undefined, facing);
      return;
    }
    const way: [number, number, number, number] = [from.x, from.y, to.x, to.y];
    clip.rotation = facing > 0 ? MathUtil.getAngle(...way) : MathUtil.getAngle(to.x, to.y, from.x, from.y);
    tween<{ x: number; y: number }>(clip)
      .to({ x: to.x, y: to.y }, WarData.instance.getJiasuNum(PACE * MathUtil.getDistence(...way)))
      .call(() => EffectUtil.release(clip));
  }

  /** Marks the place where a blow has landed. */
  spark(name: string, at: Point, { type }: HurtVo, facing: 1 | -1): void {
    if (MARKS.includes(type)) this.play(name || 'shouji', at, facing);
  }

  /** Shows the number and the word for a change of health. */
  tell(change: HurtVo, { x, y }: Point, facing: 1 | -1, isGreat: boolean): void {
    if (!change.type) return;
    later(this, isGreat ? NUMBER.great : NUMBER.blow, () =>
      this.addChild(FontUnit.getFont(change, x, y, facing)),
    );
  }

  word(name: string, { x, y }: Point): void {
    this.addChild(EffectFont.show(name, x, y));
  }
}
