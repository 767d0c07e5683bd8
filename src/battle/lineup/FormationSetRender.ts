import type { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { typeArt } from '../../heroes/cards/heroCard';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { FormationSetRenderSkin } from './skins';

const COUNTRY = 1001189;
const BAR = 54;
/** Distance between a figure's head and its health bar. */
const OVER_HEAD = 12;

/** A place in a line-up, 1 to 10, and the unit that stands there. */
export interface Place {
  place: number;
  unit?: UnitVo | undefined;
  /** Which player the place belongs to, where two share a line-up. */
  seat?: 1 | 2 | undefined;
  health?: readonly [now: number, most: number] | undefined;
}

export interface FormationSetRender extends Parts<typeof FormationSetRenderSkin> {}

/** A place in the player's own line-up. */
export class FormationSetRender extends ListRenderer<Place> {
  static override readonly skin = FormationSetRenderSkin;

  protected ground({ unit, seat }: Place): string {
    return `${seat ?? 0}P${unit ? '-1' : ''}`;
  }

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(place: Place): void {
    const { unit, health } = place;
    this.seat.show(this.ground(place));
    this.body.show(unit?.pic);
    // Fallen heroes are grey here, as in the chooser.
    this.body.grey = health?.[0] === 0;
    this.marks.visible = !!unit;
    this.health.visible = !!unit && !!health;
    if (!unit) return;
    this.typePic.source = typeArt(unit);
    this.country.text = unit.country ? lang(COUNTRY + unit.country) : '';
    if (!health) return;
    this.health.y = this.body.y - unit.pic_size - OVER_HEAD;
    this.hp0.width = Math.min(BAR, (BAR * health[0]) / health[1]);
  }

  /** Empties the place while its hero is dragged. */
  hidePic(): void {
    if (this.vo) this.draw({ ...this.vo, unit: undefined });
  }
}

/** A place in the enemy's line-up. Its figures are mirrored, so that they look at the player. */
export class FormationSetRender1 extends FormationSetRender {
  protected override ground(): string {
    return '4P-1';
  }

  protected override draw(place: Place): void {
    this.body.mirrored = true;
    this.marks.x = 112;
    super.draw(place);
  }
}
