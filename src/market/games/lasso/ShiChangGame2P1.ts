import { everyFrame, later } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { only } from '../../../core/util/only';
import { clock, ease, type Parts, stopTweens, tween } from '../../../engine';
import { amountOf, firstOf, iconOf, thingsOf } from '../../../ui/cells/things';
import { SoundManager } from '../../../ui/sound/SoundManager';
import { MarketGame } from '../../MarketGame';
import { burst, leap, rise } from '../juice';
import { RoundField } from '../RoundField';
import { ShiChangGame6912Event } from '../ShiChangGameEvents';
import { Runner } from './Runner';
import { BAR_WIDTH, HAND, ShiChangGame2Skin, TRACK } from './skins';
import { bonusOf, tiers } from './tiers';
import { WF_LoopDefinition } from './WF_LoopDefinition';

/** ms from a throw until the loop comes down, between two throws, and for hauling a catch in. */
const [FLIGHT, PAUSE, HAUL] = [330, 1000, 380];
/** Tuning value: ms from one animal to the next. */
const PACE = 485;
/** An animal between these two x is caught when the loop comes down. */
const [NEAR, FAR] = [260, 379];
/** The id that the server expects when there is no animal at all. */
const NOBODY = 1;
/** The item of an animal is this plus its kind: 1401 for an ox. */
const ITEMS = 1400;
const BONUS = '连中奖励';

/** Index of the animal that the loop catches, or -1. It is the first one that will be under the loop. */
export const caughtBy = (runners: readonly Pick<Runner, 'placeIn'>[]) =>
  runners.findIndex((runner) => {
    const place = runner.placeIn(FLIGHT);
    return place >= NEAR && place <= FAR;
  });

export interface ShiChangGame2P1 extends Parts<typeof ShiChangGame2Skin> {}

/** The lasso: animals run past, and the player must throw in time. */
export class ShiChangGame2P1 extends RoundField {
  static override readonly skin = ShiChangGame2Skin;

  static get instance(): ShiChangGame2P1 {
    return only(ShiChangGame2P1);
  }

  protected readonly game = MarketGame.lasso;
  private cutTime = 0;
  private nextAnimal = 0;
  /** Catches in a row before the last throw. */
  private row = 0;
  private readonly steps = tiers();

  constructor() {
    super();
    this.cut0.on('begin', this.throwRope, this);
    this.marks.forEach((mark, i) => {
      mark.show(this.steps[i] ?? { need: 0, bonus: 0 });
    });
    everyFrame(this, this.sendAnimals);
  }

  private get marks() {
    return [this.tier0, this.tier1, this.tier2, this.tier3, this.tier4];
  }

  protected setUp(): void {
    Object.assign(this, { cutTime: Number.NEGATIVE_INFINITY, nextAnimal: clock.now });
    for (const runner of this.runners) stopTweens(runner);
    this.field.removeChildren();
    for (const label of this.counts) label.text = 'x0';
    for (const thing of thingsOf(this.data.rewards)) this.count(thing.itemId ?? 0, amountOf(thing));
    this.rope.rest();
    this.cut0.alpha = 1;
    this.showRow();
  }

  private get runners(): Runner[] {
    return this.field.children.filter((part): part is Runner => part instanceof Runner);
  }

  private get counts() {
    return [this.myNum1, this.myNum2, this.myNum3];
  }

  private count(item: number, more: number): void {
    const label = this.counts[item - ITEMS - 1];
    if (!label) return;
    label.text = `x${Number(String(label.text).slice(1)) + more}`;
    leap(label);
  }

  /** Animals set out before the start, because they come from far away. */
  private sendAnimals(): void {
    if (!this.data.isRunning || clock.now < this.nextAnimal) return;
    this.nextAnimal = clock.now + tuning(PACE);
    const vo = WF_LoopDefinition.instance.getVoByRandomNum(Math.random(), this.data.curScore);
    if (!vo) return;
    const runner = this.field.addChild(new Runner(vo));
    runner.y = TRACK.y;
    runner.run();
  }

  private throwRope(): void {
    if (!this.isPlaying || clock.now - this.cutTime <= PAUSE) return;
    this.cutTime = clock.now;
    const { runners } = this;
    const prey = runners[caughtBy(runners)];
    const { vo } = prey ?? runners[runners.length - 1] ?? {};
    dispatch(new ShiChangGame6912Event({ id: vo?.id ?? NOBODY, result: prey ? 1 : 0 }));

    SoundManager.instance.play('throw_mp3');
    this.man.play('gongji');
    this.cut0.alpha = 0.5;
    later(this, PAUSE, () => Object.assign(this.cut0, { alpha: 1 }));
    const x = prey ? prey.placeIn(FLIGHT) : TRACK.x;
    const to = { x: x - HAND.x, y: TRACK.y - (prey ? 70 : 8) - HAND.y };
    this.rope.fly(to, FLIGHT, () => (prey ? this.haul(prey) : this.miss()));
  }

  /** Hauls the animal over the grass to the man. */
  private haul(prey: Runner): void {
    const { reward, score } = prey.vo;
    SoundManager.instance.play('catch_mp3');
    stopTweens(prey);
    prey.hold();
    this.rope.tighten();
    burst(this.air, '273g1_json.dust', { x: prey.x, y: TRACK.y, count: 7, size: 34 });
    rise(this.air, { x: prey.x, y: TRACK.y - 190, text: `+${score}`, size: 46, icon: 'lc_jf_png' });
    const thing = firstOf(reward);
    this.rope.pull({ x: 0, y: -60 }, HAUL);
    tween<Runner>(prey)
      .to({ x: HAND.x, y: HAND.y, scaleX: 0.5, scaleY: 0.5, alpha: 0 }, HAUL, ease.quadIn)
      .call(() => {
        prey.detach();
        if (!thing) return;
        this.count(thing.itemId ?? 0, amountOf(thing));
        const text = `+${amountOf(thing)}`;
        rise(this.air, { x: HAND.x + 100, y: HAND.y - 40, text, color: 0xffffff, icon: iconOf(thing) });
      });
  }

  private miss(): void {
    SoundManager.instance.play('miss_mp3');
    burst(this.air, '273g1_json.dust', { x: TRACK.x, y: TRACK.y, count: 5, size: 28 });
    this.rope.comeBack();
  }

  protected judged(): void {
    const bonus = bonusOf(this.row);
    const hasEnded = this.data.doubleHit === 0;
    this.showScore();
    if (hasEnded && bonus) {
      rise(this.air, { x: 320, y: 300, text: `${BONUS} +${bonus}`, size: 34, icon: 'lc_jf_png' });
      SoundManager.instance.play('lv_mp3');
    }
    this.showRow();
  }

  private showRow(): void {
    const { doubleHit } = this.data;
    this.row = doubleHit;
    this.curLv.text = doubleHit;
    if (doubleHit) leap(this.curLv, 1.7);
    const most = this.steps[this.steps.length - 1]?.need || 1;
    stopTweens(this.cBg1);
    this.cBg1.visible = doubleHit > 0;
    tween(this.cBg1).to({ width: 20 + (BAR_WIDTH - 20) * Math.min(1, doubleHit / most) }, 160);
    this.marks.forEach((mark, i) => {
      mark.grey = doubleHit < (this.steps[i]?.need ?? 0);
    });
  }
}
