/*
 * Draws the prize for a top rank on a block whose height depends on that rank. The first thing in
 * `extra_reward` appears either as a hero figure or as an item cell, and a tap shows it in the
 * reward panel. All other heights are derived from the top of the block.
 */
import { Common } from '../../../core/Common';
import type { HDRankRewardVo } from '../../../core/tables/HDRankRewardDefinition';
import type { Parts } from '../../../engine';
import { HeroVo } from '../../../heroes/HeroVo';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { thingsOf } from '../../../ui/cells/things';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { HDRankFristRenderSkin } from './cellSkins';

/** Height of the podium's steps for the first three ranks. */
const STEPS = [124, 110, 98];
/**
 * Distances from the top of the block up to the y of the hero, the item and the halo.
 */
const [FEET, ICON, HALO] = [50, 98, 190];

export interface HDRankFristRender extends Parts<typeof HDRankFristRenderSkin> {}

/** The best prize for one of the first three ranks, on its step of the podium. */
export class HDRankFristRender extends ListRenderer<HDRankRewardVo> {
  static override readonly skin = HDRankFristRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
    this.on('tap', () => {
      const [thing] = thingsOf(this.vo?.extra_reward);
      if (thing) ShowRewardPanel.instance.show(thing);
    });
  }

  protected override draw({ from, extra_reward, name }: HDRankRewardVo): void {
    const [thing] = thingsOf(extra_reward);
    const isHero = thing instanceof HeroVo;
    this.hero.visible = isHero;
    this.thing.visible = !!thing && !isHero;
    // Without a prize, the hero, the item and the halo are all hidden.
    if (isHero) this.hero.show(thing.pic);
    else this.thing.data = thing;
    this.pic.source = `ui_json.ui_8${from}`;
    this.lb.text = name;
    this.standOn(STEPS[from - 1] ?? 0);
    this.halo.visible = !!thing;
    if (thing) this.lb.color = Common.config.getColor(thing.quality);
  }

  /**
   * With a cell height of 300, rank 1 has a step of 124: the top is at 176, the hero at 126, the
   * item at 78 and the halo at -14. The label comes to 266 for every step.
   */
  private standOn(step: number): void {
    const top = this.height - step;
    Object.assign(this.block, { y: top, height: step });
    this.hero.y = top - FEET;
    this.thing.y = top - ICON;
    this.halo.y = top - HALO;
    this.pic.y = top + 6;
    this.lb.y = top + step - 34;
  }
}
