import { FormationSetRender, type Place } from '../../battle/lineup/FormationSetRender';
import type { Parts } from '../../engine';
import { MoniZhdSetRenderSkin } from './skins';

export interface MoniZhdSetRender extends Parts<typeof MoniZhdSetRenderSkin> {}

/** A place on the attackers' side. Its button shows the fighter's attributes. */
export class MoniZhdSetRender extends FormationSetRender {
  static override readonly skin = MoniZhdSetRenderSkin;

  constructor() {
    super();
    this.touchChildren = true;
  }

  protected override draw(place: Place): void {
    super.draw(place);
    this.btn.visible = !!place.unit;
  }
}

/** A place on the defenders' side. The defenders face the attackers. */
export class MoniZhdSetRender1 extends MoniZhdSetRender {
  protected override ground({ unit }: Place): string {
    return unit ? '4P-1' : '4P';
  }

  protected override draw(place: Place): void {
    this.body.mirrored = true;
    this.marks.x = this.btn.x = 112;
    super.draw(place);
  }
}
