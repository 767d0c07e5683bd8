import { later } from '../../core/mvc/life';
import { Component, cancel, ease, type Parts, stopTweens, tween } from '../../engine';
import type { ShopVo } from '../../shop/ShopDefinition';
import { SoundManager } from '../../ui/sound/SoundManager';
import { HuoDong5RenderSkin } from './skins';

/** Length of each step of a smash, in ms: the hammer hits, the shell bursts, the prize rises. */
const [HIT, BURST, RISE] = [250, 240, 420];
/** How far down in the egg the prize starts, and its final scale. */
const DEPTH = 46;
const SIZE = 0.86;

export interface HuoDong5Render extends Parts<typeof HuoDong5RenderSkin> {}

/** A golden egg. Once smashed, it shows its prize in the broken shell. */
export class HuoDong5Render extends Component {
  static override readonly skin = HuoDong5RenderSkin;

  private readonly rest = this.prize.y;
  isBusy = false;
  private steps: number[] = [];

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** Shows the prize in the broken shell, or a whole egg if there are no goods. */
  show(goods: ShopVo | undefined): void {
    if (this.isBusy) this.halt();
    this.egg.visible = !goods;
    this.cup.visible = this.prize.visible = !!goods;
    this.lay(SIZE, this.rest);
    this.prize.data = goods;
  }

  /** Stops all animations. */
  halt(): void {
    this.isBusy = false;
    for (const step of this.steps.splice(0)) cancel(step);
    stopTweens(this.prize);
    this.hammer.visible = false;
    this.egg.stand();
  }

  /** Starts rocking after `wait` ms, so that the eggs do not rock in step. */
  rock(wait: number): void {
    this.follow(wait + 1, () => {
      if (!this.isBusy) this.egg.repeat('daiji');
    });
  }

  /**
   * Smashes the egg after `wait` ms, and calls `then` when the prize has appeared. Each step starts only when the
   * last one is done, so that the order stays right even if another window covers the page meanwhile.
   */
  smash(goods: ShopVo, wait: number, then: () => void): void {
    this.isBusy = true;
    this.prize.data = goods;
    // Brings the egg to the front, because its pieces fly over the neighbours.
    this.parent?.addChild(this);
    this.follow(wait + 1, () => {
      this.hammer.visible = true;
      this.hammer.play('daiji', () => {
        this.hammer.visible = false;
      });
      this.follow(HIT, () => this.burst(then));
    });
  }

  private burst(then: () => void): void {
    SoundManager.instance.play('crumble_mp3');
    this.egg.play('posui', () => {
      this.egg.visible = false;
    });
    this.follow(BURST, () => {
      this.cup.visible = this.prize.visible = true;
      this.lay(0.2, this.rest + DEPTH);
      tween(this.prize)
        .to({ scaleX: SIZE, scaleY: SIZE, y: this.rest }, RISE, ease.backOut)
        .call(() => {
          this.isBusy = false;
          then();
        });
    });
  }

  private follow(ms: number, step: () => void): void {
    this.steps.push(later(this, ms, step));
  }

  private lay(scale: number, y: number): void {
    Object.assign(this.prize, { scaleX: scale, scaleY: scale, y });
  }
}
