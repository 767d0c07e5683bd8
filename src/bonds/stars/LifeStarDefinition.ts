import { LianLuDefinition } from '../../bag/forge/LianLuDefinition';
import { powerOf } from '../../core/tables/AttributeDefinition';
import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { reader, Table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { initObject, num, record, text } from '../../core/tables/record';
import { firstOf } from '../../ui/cells/things';

/**
 * A life star at one of its levels: a row of the table, which the stars over a hero go by, or one that the player
 * holds as a thing.
 */
export class LifeStarVo extends record(
  {
    /** The row, or which of the player's stars. */
    id: num(),
    itemId: num('id'),
    /** Which star of the sky. */
    type: num(),
    /** Its clip; with "_1" the large one, with "2_png" how it looks unlit. */
    pic: text(),
    name: text(),
    /** 0: not lit. */
    level: num(),
    quality: num(),
    /** The next level costs both; of each only the first thing counts. */
    level_cost: text(),
    level_cost2: text(),
    level_effect: text(),
    /** What a break-through at this level takes instead of `level_cost`, and the hero's level that it asks for. */
    evolve_cost: text(),
    hero_level: num(),
    /** What it adds at this level. */
    evolve_effect: text(),
    /** 1: the highest level. */
    max_level: num(),
  },
  RewardVo,
) {
  readonly kind = 'star';
  /** The hero who wears it, and where, from 1 to 6; 0 in the bag. */
  belongPid = 0;
  position = 0;

  override get mergeId() {
    return this.itemId;
  }

  /** Needs a break-through before it goes on. */
  get isGate(): boolean {
    return !!this.evolve_cost && this.hero_level > 0;
  }

  /** What it gives; a star that the player raised gives as much more for each level. */
  getEffetAll(): Attribute[] {
    const row = LifeStarDefinition.instance.rowOf(this.itemId);
    const growth = row?.level ? this.level / row.level : 1;
    const sums: Attribute[] = getAttributesArray(this.evolve_effect);
    for (const [code, value] of getAttributesArray(this.level_effect))
      addAttribute(sums, [code, Math.floor(value * growth)]);
    return sums;
  }

  getZdl(): number {
    return Math.floor(powerOf(this.getEffetAll()));
  }

  /** The stardust that it melts to: what it was raised with, and something for its quality. */
  getDustCount(): number {
    const { reward } = LianLuDefinition.instance.find('star', this);
    const raised = Math.max(0, this.level - 1) * (firstOf(this.level_cost)?.num ?? 0);
    return raised + (firstOf(reward)?.num ?? 0);
  }
}

/** All life stars, level by level. */
export class LifeStarDefinition extends Table<LifeStarVo, [type: string, level: string]> {
  static get instance() {
    return reader(LifeStarDefinition);
  }

  private readonly tops = new Map<number, number>();
  private readonly byId = new Map<number, LifeStarVo>();

  constructor() {
    super('hero_fate', LifeStarVo, ['type', 'level']);
  }

  protected override add(vo: LifeStarVo): void {
    super.add(vo);
    this.byId.set(vo.id, vo);
    if (vo.max_level === 1) this.tops.set(vo.type, vo.level);
  }

  /** For reading only. */
  rowOf(id: number): Readonly<LifeStarVo> | undefined {
    return this.byId.get(Number(id));
  }

  /** A star of the caller's own. */
  getVo(id: number): LifeStarVo | undefined {
    const row = this.rowOf(id);
    if (!row) return undefined;
    const star = new LifeStarVo();
    initObject(star, row);
    return star;
  }

  getMaxLevel(type: number): number {
    return this.tops.get(type) ?? 0;
  }
}
