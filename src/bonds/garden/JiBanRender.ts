import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { MathUtil } from '../../core/util/MathUtil';
import type { Point } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Figure } from '../../ui/anim/Figure';

const SIZE = 1.08;
/** Position of the figure, relative to the point that the server sends. */
const OFFSET = { x: 83, y: 86 };
const MIDDLE = 320;
/** Time in ms to walk one point of the screen. */
const PACE = 3;

/** A hero in the garden. */
export class JiBanRender extends Figure {
  constructor(readonly heroId: number) {
    super();
    this.scale = SIZE;
  }

  /** Places the hero in their current skin, facing the middle. */
  stay({ x, y }: Point): void {
    const hero =
      RoleData.instance.getHeroByHeroId(this.heroId) ?? UnitDefinition.instance.getHero(this.heroId);
    this.show(hero.pic);
    this.stand();
    Object.assign(this, { x: x + OFFSET.x, y: y + OFFSET.y, mirrored: x >= MIDDLE });
  }

  /** Walks to a point, then calls `then`. */
  go({ x, y }: Point, then: () => void): void {
    const to = { x: x + OFFSET.x, y: y + OFFSET.y };
    this.walk(to, PACE * Math.hypot(to.x - this.x, to.y - this.y), then);
  }

  face({ x }: Point): void {
    if (x !== this.x) this.mirrored = x < this.x;
  }

  /** Returns a random thought of the hero. */
  thought(): string {
    const { hero_talk1, hero_talk2, hero_talk3 } = UnitDefinition.instance.getHero(this.heroId);
    return MathUtil.draw([hero_talk1, hero_talk2, hero_talk3], [40, 30, 30]) ?? '';
  }
}
