import { LianLuDefinition } from '../../bag/forge/LianLuDefinition';
import { powerOf } from '../../core/tables/AttributeDefinition';
import { type Attribute, addAttribute, getAttributesArray } from '../../core/tables/attributes';
import { reader, Table } from '../../core/tables/Definition';
import { RewardVo } from '../../core/tables/RewardVo';
import { initObject, num, record, text } from '../../core/tables/record';
import { firstOf } from '../../ui/cells/things';

/**
 * A life star at one of its levels. This is either a row of the table, used for the stars over a hero, or a star that
 * the player owns as an item.
 */
export class LifeStarVo extends record(
  {
    /** The row id, or for the player's own stars the id of the item. */
    id: num(),
    itemId: num('id'),
    /** Which star it is. All levels of a star share the type. */
    type: num(),
    /** Name of its clip. The large clip adds "_1", the picture of the unlit star adds "2_png". */
    pic: text(),
    name: text(),
    /** 0 for an unlit star. */
    level: num(),
    quality: num(),
    /** The price of the next level. Both are paid, and only the first item of each counts. */
    level_cost: text(),
    level_cost2: text(),
    level_effect: text(),
    /** For levels with a breakthrough: its price, which replaces `level_cost`, and the hero level it needs. */
    evolve_cost: text(),
    hero_level: num(),
    /** Attributes that the breakthrough adds. */
    evolve_effect: text(),
    /** 1 for the highest level. */
    max_level: num(),
  },
  RewardVo,
) {
  readonly kind = 'star';
  /** The hero who wears the star, and the place from 1 to 6. Both are 0 in the bag. */
  belongPid = 0;
  position = 0;

  override get mergeId() {
    return this.itemId;
  }

  /** Whether the star needs a breakthrough at this level before it can be raised further. */
  get isGate(): boolean {
    return !!this.evolve_cost && this.hero_level > 0;
  }

  /** The attributes of the star. For a star that the player has raised, they grow in proportion to the level. */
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

  /** The stardust for melting the star: what was spent on raising it, and an amount for its quality. */
  getDustCount(): number {
    const { reward } = LianLuDefinition.instance.find('star', this);
    const raised = Math.max(0, this.level - 1) * (firstOf(this.level_cost)?.num ?? 0);
    return raised + (firstOf(reward)?.num ?? 0);
  }
}

/** The table of the life stars, with a row for each level. */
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

  /** The stored row. Callers must not change it. */
  rowOf(id: number): Readonly<LifeStarVo> | undefined {
    return this.byId.get(Number(id));
  }

  /** A copy of the row, which the caller may change. */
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
