import { later } from '../../core/mvc/life';
import { Component, cancel, ease, type Parts, stopTweens, tween } from '../../engine';
import type { ShopVo } from '../../shop/ShopDefinition';
import { SoundManager } from '../../ui/sound/SoundManager';
import { HuoDong5RenderSkin } from './skins';

/** The hammer comes down, the shell bursts, and the prize has come out. */
const [HIT, BURST, RISE] = [250, 240, 420];
/** So far into the egg it lies at first, and so large it is in what is left of it. */
const DEPTH = 46;
const SIZE = 0.86;

export interface HuoDong5Render extends Parts<typeof HuoDong5RenderSkin> {}

/** A golden egg on its cushion. Once it is smashed, its prize lies in what is left of it. */
export class HuoDong5Render extends Component {
  static override readonly skin = HuoDong5RenderSkin;

  private readonly rest = this.prize.y;
  isBusy = false;
  private steps: number[] = [];

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** As it is, without goods a whole egg. */
  show(goods: ShopVo | undefined): void {
    if (this.isBusy) this.halt();
    this.egg.visible = !goods;
    this.cup.visible = this.prize.visible = !!goods;
    this.lay(SIZE, this.rest);
    this.prize.data = goods;
  }

  /** Ends what moves. */
  halt(): void {
    this.isBusy = false;
    for (const step of this.steps.splice(0)) cancel(step);
    stopTweens(this.prize);
    this.hammer.visible = false;
    this.egg.stand();
  }

  /** Begins to rock after so many ms: eggs don't do it all at once. */
  rock(wait: number): void {
    this.follow(wait + 1, () => {
      if (!this.isBusy) this.egg.repeat('daiji');
    });
  }

  /**
   * Smashes it after so many ms, and tells when its prize lies there. Each step waits for the last one: who has turned
   * away meanwhile sees the hammer before the prize.
   */
  smash(goods: ShopVo, wait: number, then: () => void): void {
    this.isBusy = true;
    this.prize.data = goods;
    // Over its neighbours: pieces fly far.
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
