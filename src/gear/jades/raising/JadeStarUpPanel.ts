/*
 * Plays a timed celebration for a jade that has just gained a star. `show` resets the popup, fills
 * in the old and new values while their groups are hidden, and starts two timers. The later one
 * lights the newest star, which leads to `reveal`. The last callback there sets `isOver`, and
 * until then taps and `back` leave the popup open.
 */
import { later } from '../../../core/mvc/life';
import { AttributeDefinition } from '../../../core/tables/AttributeDefinition';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { appear, hide } from '../../../heroes/growth/appear';
import { lightStar } from '../../../ui/anim/lightStar';
import { Popup } from '../../../ui/popups/Popup';
import type { JadeInfo } from '../HeroJadeDefinition';
import { JadeData } from '../JadeData';
import { JadeStarUpPanelSkin } from './skins';

const BEGIN = 200;
const LIGHTS = 800;

export interface JadeStarUpPanel extends Parts<typeof JadeStarUpPanelSkin> {}

/** Celebrates the new star of a jade: the star flies to its place, then the attributes before and after appear. */
export class JadeStarUpPanel extends Popup {
  static override readonly skin = JadeStarUpPanelSkin;

  static get instance(): JadeStarUpPanel {
    return only(JadeStarUpPanel);
  }

  private isOver = false;

  show(jade: JadeInfo): void {
    const { eft, group, group1, img1, img2, lc1, lc2, img, title, stars } = this;
    const { itemId, level, starLv, jadeVo, rdmAttr } = jade;
    this.isOver = false;
    this.open();
    hide(group, group1, img1, img2, lc1, lc2, img, title);
    // The jade already has its new star, so one fewer is lit at first. With `starLv` 3 two stars
    // are lit, and `stars.stars[2]` is the one that the animation lights.
    stars.lit = starLv - 1;
    this.nameLb.text = jadeVo.name;
    this.jade.data = jade;
    this.jade.count.visible = false;
    // Calculated at the same level, so that the two values differ only by the star.
    const before = JadeData.instance.getRdmAttr(itemId, level, starLv - 1);
    const lines = [
      [this.lb1, this.after0],
      [this.lb2, this.after1],
    ] as const;
    const codes = Object.keys(rdmAttr);
    lines.forEach(([was, is], i) => {
      const code = codes[i] ?? '';
      was.text = AttributeDefinition.instance.getNameAtt1(code, before[code] ?? 0);
      is.text = AttributeDefinition.instance.getNameAtt1(code, rdmAttr[code] ?? 0);
    });

    eft.show();
    eft.show('shengxing04');
    later(this, BEGIN, () => appear(this, [[group, 300]]));
    later(this, LIGHTS, () => {
      // Without a star at this place `reveal` must still run, because otherwise `isOver` would
      // stay false and the popup could not be closed.
      const place = stars.stars[starLv - 1];
      if (place) lightStar(place, this.reveal.bind(this));
      else this.reveal();
    });
  }

  private reveal(): void {
    const { group1, img1, img2, lc1, lc2, img, title } = this;
    appear(this, [
      [group1, 200],
      [img2, 450],
      [lc2, 450],
    ]);
    const steps = [
      [img1, 450],
      [lc1, 450],
      [img, 100],
      [title, 100],
    ] as const;
    later(this, 200, () =>
      appear(this, steps, () => {
        this.isOver = true;
      }),
    );
  }

  protected override onTap(): void {
    this.back();
  }

  override back(): void {
    if (this.isOver) this.close();
  }
}
