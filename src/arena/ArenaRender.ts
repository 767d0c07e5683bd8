/*
 * Draws one place of the ladder, for an opponent as well as for the player, and tells the two
 * apart by comparing the `pid` with that in `RoleData`. A cell stays hidden until `draw` gets
 * data, and `clear` hides it again.
 */
import type { Parts } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { AutoUtil } from '../ui/AutoUtil';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { fitText } from '../ui/placing';
import { placeText } from '../ui/ranks';
import { type ArenaRankVo, LAST_PLACE } from './ArenaData';
import { ArenaRenderSkin } from './cellSkins';

export interface ArenaRender extends Parts<typeof ArenaRenderSkin> {}

/** A player of the ladder on a pedestal. The player's own place glows. */
export class ArenaRender extends ListRenderer<ArenaRankVo> {
  static override readonly skin = ArenaRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
    this.visible = false;
  }

  protected override clear(): void {
    this.visible = false;
  }

  protected override draw({ pid, name, rank, fighting, pictureId = 0 }: ArenaRankVo): void {
    const role = RoleData.instance;
    // A `pid` may be a number or a string, so both sides are converted before they are compared.
    const isOwn = Number(pid) === Number(role.pid);
    this.visible = true;
    this.glow.visible = isOwn;
    this.mc.visible = !isOwn;
    this.dais.source = `211_json.${isOwn ? 'own' : 'other'}`;
    // The player's picture comes from `RoleData`, because the data that `ArenaModule` builds for
    // its own cell has no `pictureId`.
    this.eft.show(AutoUtil.getMovieClipStr(isOwn ? role.pictureId : pictureId));
    this.nameLb.text = name;
    fitText(this.nameLb, 19);
    this.lv.text = placeText(rank, LAST_PLACE);
    // Without a defence there is no power below the name.
    this.img.visible = this.zdl.visible = fighting > 0;
    this.nameLb.height = fighting > 0 ? 27 : 52;
    this.zdl.text = AutoUtil.getNumberStr(fighting);
  }
}
