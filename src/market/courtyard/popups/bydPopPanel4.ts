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

export interface bydPopPanel4 extends Parts<typeof BackyardPopPanel4Skin> {}

/** Tells in passing that a guest goes into a building, and for what. */
export class bydPopPanel4 extends Component {
  static override readonly skin = BackyardPopPanel4Skin;

  show(pid: number): void {
    const hero = RoleData.instance.getHero(pid);
    const { type = 0 } = BackyardData.instance.getRoleVo(pid) ?? {};
    Object.assign(this, { touchEnabled: false, touchChildren: false });
    this.hPic.source = `${hero?.pic}_png`;
    this.hTxt.runs = [
      { text: lang(ENJOYS, hero?.name ?? ''), color: 0xffffff },
      { text: `“${BackyardDefinition.instance.getNameByType(type)}”`, color: tint.gold },
    ];
    Object.assign(this.grp, { y: TOP + RISE, alpha: 0 });
    tween(this.grp)
      .to({ y: TOP, alpha: 1 }, 200, ease.quartOut)
      .wait(1000)
      .to({ y: TOP - RISE, alpha: 0 }, 300)
      .call(() => this.detach());
  }
}
