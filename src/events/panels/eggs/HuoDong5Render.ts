import { later } from '../../../core/mvc/life';
import type { ShopVo } from '../../../core/tables/ShopDefinition';
import { Component, ease, type Parts, stopTweens, tween } from '../../../engine';
import { SoundManager } from '../../../ui/sound/SoundManager';
import { HuoDong5RenderSkin } from './skins';

/** The hammer comes down, the shell bursts, and the prize has come out. */
const [HIT, BURST, RISE] = [250, 240, 420];
/** So far into the egg it lies at first. */
const DEPTH = 46;

export interface HuoDong5Render extends Parts<typeof HuoDong5RenderSkin> {}

/** A golden egg on its cushion. Once it is smashed, its prize lies in what is left of it. */
export class HuoDong5Render extends Component {
  static override readonly skin = HuoDong5RenderSkin;

  private readonly rest = this.prize.y;
  isBusy = false;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** As it is, without goods a whole egg. Whatever moved ends. */
  show(goods: ShopVo | undefined): void {
    this.isBusy = false;
    stopTweens(this.prize);
    this.hammer.visible = false;
    this.egg.stand();
    this.egg.visible = !goods;
    this.cup.visible = this.prize.visible = !!goods;
    this.lay(1, this.rest);
    this.prize.data = goods;
  }

  /** Smashes it after so many ms, and tells when its prize lies there. */
  smash(goods: ShopVo, wait: number, then: () => void): void {
    this.isBusy = true;
    this.prize.data = goods;
    // Over its neighbours: pieces fly far.
    this.parent?.addChild(this);
    later(this, wait + 1, () => {
      this.hammer.visible = true;
      this.hammer.play('daiji', () => {
        this.hammer.visible = false;
      });
    });
    later(this, wait + HIT, () => {
      SoundManager.instance.play('crumble_mp3');
      this.egg.play('posui', () => {
        this.egg.visible = false;
      });
    });
    later(this, wait + HIT + BURST, () => {
      this.cup.visible = this.prize.visible = true;
      this.lay(0.2, this.rest + DEPTH);
      tween(this.prize)
        .to({ scaleX: 1, scaleY: 1, y: this.rest }, RISE, ease.backOut)
        .call(() => {
          this.isBusy = false;
          then();
        });
    });
  }

  private lay(scale: number, y: number): void {
    Object.assign(this.prize, { scaleX: scale, scaleY: scale, y });
  }
}
