import type { EquipjewelVo } from './EquipjewelDefinition';
import { EquipjewelDefinition } from './EquipjewelDefinition';
import { GemData, MERGED } from './GemData';

/** The hero that wears a gem, or 0 for the bag. */
type Holder = number;

/** The state of merging three equal gems: those already chosen, and those that can be added. */
export class Merging {
  /** The holders of the chosen gems. */
  materials: Holder[] = [];
  /** The hole in which `hero` wears the gem, and which gets the new one. 0 if the gem is from the bag. */
  readonly hole: number;

  /** Starts with the gem that `hero` wears, if there is one, and fills up from the bag. */
  constructor(
    readonly gem: EquipjewelVo,
    readonly hero: Holder = 0,
  ) {
    this.hole = (hero && GemData.instance.getGem(hero, gem.id)?.s_hole) || 0;
    if (this.hole) this.materials.push(hero);
    this.fill();
  }

  /** Updates the choice after gems have changed: keeps those that heroes still wear, and fills up from the bag. */
  fill(): void {
    this.materials = this.materials.filter(
      (holder) => holder && GemData.instance.getGem(holder, this.gem.id),
    );
    while (!this.isFull && this.idle > 0) this.materials.push(0);
  }

  get isFull(): boolean {
    return this.materials.length === MERGED;
  }

  /** How many more of these gems the bag has. */
  private get idle(): number {
    return GemData.instance.getGemNum(this.gem.id, 2) - this.materials.filter((holder) => !holder).length;
  }

  /** The gems that can be added. */
  get candidates(): EquipjewelVo[] {
    const all = GemData.instance.getGemsByType(this.gem.type, 0, this.gem.level);
    return all.flatMap((gem) => {
      if (gem.s_heroId) return this.materials.includes(gem.s_heroId) ? [] : gem;
      return this.idle > 0 ? Object.assign(gem, { num: this.idle }) : [];
    });
  }

  get next(): EquipjewelVo | undefined {
    return EquipjewelDefinition.instance.nextOf(this.gem);
  }

  get wearers(): Holder[] {
    return this.materials.filter(Boolean);
  }

  /** Whether merging would use gems of other heroes, which the player may not expect. */
  get robsOthers(): boolean {
    return this.wearers.some((hero) => hero !== this.hero);
  }

  /** The gem that this one is merged from. */
  get below(): EquipjewelVo | undefined {
    return EquipjewelDefinition.instance.belowOf(this.gem);
  }

  /** Whether the missing gems can be made from lower ones. */
  get canMakeMore(): boolean {
    const lacks = MERGED - this.materials.length;
    return this.idle < lacks && !!this.below && !!GemData.instance.getQuickMake(this.below.id);
  }
}
