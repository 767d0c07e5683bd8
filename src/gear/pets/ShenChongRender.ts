import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, iconOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { ShenChongRenderSkin } from './cellSkins';
import type { ShenChongVo } from './ShenChongDefinition';

export interface PetPlace {
  /** The player's own record, or the row of the table. */
  pet: ShenChongVo;
  isOwn: boolean;
  chosen: boolean;
  /** Whether the pet has a red dot. */
  waits: boolean;
}

const MISSING = 0xffb09c;
const OWN = tint.cream;

export interface ShenChongRender extends Parts<typeof ShenChongRenderSkin> {}

/** A pet of the chosen group. It is grey until it has joined the player. */
export class ShenChongRender extends ListRenderer<PetPlace> {
  static override readonly skin = ShenChongRenderSkin;

  protected override draw({ pet, isOwn, chosen, waits }: PetPlace): void {
    const { face, lv, lv0, nameLb } = this;
    this.quality.source = frameOf(pet.quality);
    this.pic.source = iconOf(pet);
    face.grey = !isOwn;
    this.bg0.visible = chosen;
    this.note.visible = waits;
    lv.visible = lv0.visible = isOwn;
    lv.text = `Lv.${pet.enhance}`;
    lv0.text = `+${pet.level}`;
    nameLb.text = isOwn ? pet.name : lang(1005712);
    nameLb.color = isOwn ? OWN : MISSING;
    // Only pets that have joined shine. The shine lies below the numbers.
    AutoUtil.showQualityEff(isOwn ? pet.quality : 0, this, 71, 59, 2);
  }
}
