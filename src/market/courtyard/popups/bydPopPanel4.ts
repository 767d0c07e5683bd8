/*
 * Floats a notice up the screen, holds it for a moment and removes it, without the player having
 * to close it. Each notice is an instance of its own and finds a free row by looking at its
 * siblings, so it must be added to its parent before `show()` runs. Without a parent it would see
 * no others and take row 0.
 */
import { lang } from '../../../core/text/lang';
import { Component, ease, type Parts, tween } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { tint } from '../../../ui/kit';
import { BackyardData } from '../BackyardData';
import { BackyardDefinition } from '../BackyardDefinition';
import { BackyardPopPanel4Skin } from './skins';

const ENJOYS = 1009011;
const TOP = 190;
const RISE = 60;
/**
 * A notice is 84 high in the skin, so 4 px stay free between rows.
 */
const HEIGHT = 88;

export interface bydPopPanel4 extends Parts<typeof BackyardPopPanel4Skin> {}

/** A short notice that a guest goes into a building, and for which service. */
export class bydPopPanel4 extends Component {
  static override readonly skin = BackyardPopPanel4Skin;

  /** Several guests may go in at once, so each notice has a row of its own. */
  private row = 0;

  show(pid: number): void {
    const others = (this.parent?.children ?? []).filter(
      (part) => part instanceof bydPopPanel4 && part !== this,
    );
    const taken = others.map((notice) => (notice as bydPopPanel4).row);
    // Takes the lowest free row: with 0 and 2 taken it becomes 1, and `top` is 190 + 88 = 278.
    while (taken.includes(this.row)) this.row++;
    const top = TOP + this.row * HEIGHT;
    const hero = RoleData.instance.getHero(pid);
    const { type = 0 } = BackyardData.instance.getRoleVo(pid) ?? {};
    // Taps go through the notice to what lies under it.
    Object.assign(this, { touchEnabled: false, touchChildren: false });
    this.hPic.source = `${hero?.pic}_5_png`;
    this.hTxt.runs = [
      { text: lang(ENJOYS, hero?.name ?? ''), color: 0xffffff },
      { text: `“${BackyardDefinition.instance.getNameByType(type)}”`, color: tint.gold },
    ];
    // Starts 60 px below its row and invisible, then rises into place.
    Object.assign(this.grp, { y: top + RISE, alpha: 0 });
    // Lasts 1.5 seconds: 200 ms in, 1000 ms still, 300 ms out. Detaching at the end also frees the
    // row, since rows are only compared among children of the same parent.
    tween(this.grp)
      .to({ y: top, alpha: 1 }, 200, ease.quartOut)
      .wait(1000)
      .to({ y: top - RISE, alpha: 0 }, 300)
      .call(() => this.detach());
  }
}
