import { later } from '../../core/mvc/life';
import { Pool } from '../../core/util/Pool';
import { Container, cancel, ease, Picture, type Point, stopTweens, tween } from '../../engine';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { Figure } from '../../ui/anim/Figure';
import { WarData } from '../WarData';

/** ms that loot lies on the ground. For chests it follows the speed of the playback. */
const LIES = 3000;
/** Where loot flies, as a point on the field. Coins leave the screen, chests go to the counter at the top. */
const COINS: Point = { x: 353, y: -294 };
const CHESTS: Point = { x: 519, y: -256 };

/** A piece of loot: a coin, or a chest. */
class DropUnit extends Container {
  num = 1;
  tid = 0;
  isFlying = false;

  constructor(readonly isCoin: boolean) {
    super();
    this.touchChildren = false;
    const picture = isCoin
      ? new Picture('copper_png')
      : Object.assign(new Figure('diaoluobx01'), { scale: 0.5 });
    this.addChild(picture);
    if (isCoin) Object.assign(picture, { x: -25, y: -25, width: 50, height: 50 });
  }

  override covers(x: number, y: number): boolean {
    return Math.hypot(x, y) < 45;
  }
}

const coins = new Pool(() => new DropUnit(true));
const chests = new Pool(() => new DropUnit(false));

/** The loot on the field. It flies away after a while, or when the player taps it. */
export class DropUtil extends Container {
  constructor() {
    super();
    this.touchEnabled = false;
    this.on('tap', ({ target }) => {
      if (target instanceof DropUnit) this.flyDrop(target);
    });
  }

  /** Drops a coin or a chest near a point. */
  drop(isCoin: boolean, { x, y }: Point, num = 1): void {
    const one = (isCoin ? coins : chests).take();
    const scale = isCoin ? 0.55 : 1;
    Object.assign(one, { num, isFlying: false, x, y, scaleX: scale, scaleY: scale, touchEnabled: true });
    this.addChild(one);
    const war = WarData.instance;
    const goal = { x: x + 30 - 60 * Math.random(), y: y + 20 + 40 * Math.random() };
    tween<DropUnit>(one).to(goal, isCoin ? 300 : war.getJiasuNum(300), ease.bounceOut);
    one.tid = later(this, isCoin ? LIES : war.getJiasuNum(LIES), () => this.flyDrop(one));
  }

  /** Makes everything that still lies on the ground fly at once. */
  flyDrops(): void {
    for (const one of [...this.children]) if (one instanceof DropUnit) this.flyDrop(one);
  }

  private flyDrop(one: DropUnit): void {
    if (one.isFlying) return;
    Object.assign(one, { isFlying: true, touchEnabled: false });
    cancel(one.tid);
    stopTweens(one);
    const to = one.isCoin ? COINS : CHESTS;
    const scale = one.isCoin ? 0.5 : 0.6;
    const ms = WarData.instance.getJiasuNum(Math.hypot(to.x - one.x, to.y - one.y));
    tween<DropUnit>(one)
      .to({ ...to, scaleX: scale, scaleY: scale }, ms)
      .call(() => this.collect(one));
  }

  private collect(one: DropUnit): void {
    this.removeChild(one);
    (one.isCoin ? coins : chests).give(one);
    if (one.isCoin) return;
    WarData.instance.dropOther += one.num;
    const burst = EffectUtil.playMc('lingqubaodian', CHESTS.x, CHESTS.y, this);
    Object.assign(burst, { scaleX: 0.5, scaleY: 0.5 });
  }

  /** Loot that was not picked up is lost. */
  override leaveStage(): void {
    for (const one of this.children) stopTweens(one);
    super.leaveStage();
  }
}
