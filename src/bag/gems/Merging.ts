import type { EquipjewelVo } from './EquipjewelDefinition';
import { EquipjewelDefinition } from './EquipjewelDefinition';
import { GemData, MERGED } from './GemData';

/** Who wears it, by his own id; 0 for a gem of the bag. */
type Holder = number;

/** Gems of one kind on their way to become one of the next level: what lies ready, and what could be added. */
export class Merging {
  /** The gems that lie ready. */
  materials: Holder[] = [];
  /** Where the hero wears it, and gets back what it becomes. */
  readonly hole: number;

  /** With a hero it begins with the gem that he wears. As many of the bag as fit come by themselves. */
  constructor(
    readonly gem: EquipjewelVo,
    readonly hero: Holder = 0,
  ) {
    this.hole = (hero && GemData.instance.getGem(hero, gem.id)?.s_hole) || 0;
    if (this.hole) this.materials.push(hero);
    this.fill();
  }

  /** Gems came or went: those that heroes still wear stay, the others are taken anew. */
  fill(): void {
    this.materials = this.materials.filter(
      (holder) => holder && GemData.instance.getGem(holder, this.gem.id),
    );
    while (!this.isFull && this.idle > 0) this.materials.push(0);
  }

  get isFull(): boolean {
    return this.materials.length === MERGED;
  }

  /** How many more the bag has. */
  private get idle(): number {
    return GemData.instance.getGemNum(this.gem.id, 2) - this.materials.filter((holder) => !holder).length;
  }

  /** What can be added. */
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

  /** It would take gems from heroes of whom the player may not think. */
  get robsOthers(): boolean {
    return this.wearers.some((hero) => hero !== this.hero);
  }

  /** The gem of which this kind is made. */
  get below(): EquipjewelVo | undefined {
    return EquipjewelDefinition.instance.belowOf(this.gem);
  }

  /** What lacks can be made of lesser gems. */
  get canMakeMore(): boolean {
    const lacks = MERGED - this.materials.length;
    return this.idle < lacks && !!this.below && !!GemData.instance.getQuickMake(this.below.id);
  }
}
