import { LifeStarData } from '../../../bonds/stars/LifeStarData';
import { LifeStarVo } from '../../../bonds/stars/LifeStarDefinition';
import { Data, watched } from '../../../core/mvc/Data';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { ItemDefinition, ItemType, ItemVo } from '../../../core/tables/ItemDefinition';
import { ShenChongData } from '../../../gear/pets/ShenChongData';
import type { ShenChongVo } from '../../../gear/pets/ShenChongDefinition';
import type { HeroVo } from '../../../heroes/HeroVo';
import { RoleData } from '../../../heroes/RoleData';
import { UpDefinition } from '../../../heroes/UpDefinition';
import { firstOf } from '../../../ui/cells/things';
import { EquipData, expOfItem } from '../../equipment/EquipData';
import { EquipDefinition, EquipVo } from '../../equipment/EquipDefinition';
import { EquipReiningDefinition } from '../../equipment/EquipReiningDefinition';
import { EquipStarDefinition } from '../../equipment/EquipStarDefinition';
import { BagData, type HeldItem, ItemFilter } from '../../inventory/BagData';
import { addAtt, addRewards, type Given, Gives, realOnly } from '../GivenVo';
import { LianLuDefinition } from '../LianLuDefinition';
import type { Kind as Word } from '../LianLuEvents';

/** What the workshop works on. Of treasures it never offers any. */
export enum Kind {
  hero = 1,
  equipment = 2,
  lifeStar = 3,
  treasure = 4,
  pet = 5,
  blueprint = 6,
}

/** What requests call them. */
export const WORDS: Record<Kind, Word> = {
  [Kind.hero]: 'hero',
  [Kind.equipment]: 'equip',
  [Kind.lifeStar]: 'star',
  [Kind.treasure]: 'treasure',
  [Kind.pet]: 'pet',
  [Kind.blueprint]: 'item',
};

/** What it does with them. */
export enum Mode {
  /** Takes things apart. */
  decompose = 0,
  /** Makes them as new. */
  rebirth = 1,
  /** Turns heroes into what awakens them. */
  conversion = 2,
}

export type Material = HeroVo | EquipVo | LifeStarVo | ShenChongVo | HeldItem;

/** As many are taken apart at once. */
export const MOST = 8;
const TOP_QUALITY = 7;
/** Better ones are chosen by the player alone. */
const BEST_BY_ITSELF = { hero: 5, equipment: 4 };
const CONVERTED_QUALITY = 6;
/** The least item of equipment's experience, in which it comes back. */
const STONE = 201;
/** Tuning: what each extra material adds to the chance of a synthesis, and how many of them count. */
const BONUS = 160;
const MOST_BONUSES = 161;

/** As requests name it. */
export const idOf = (one: Material): number => Number('id' in one ? one.id : one.itemId);
const isHero = (one: Material): one is HeroVo => 'heroId' in one;

/** Something has been spent on the hero. A new one has one star. */
const isRaisedHero = (hero: HeroVo): boolean =>
  hero.level > 1 ||
  hero.star > 1 ||
  [hero.stages, hero.awakenLv, hero.soarLv, hero.atkLtCnt, hero.defLtCnt, hero.mdefLtCnt, hero.hpLtCnt].some(
    (n) => n > 0,
  );

const gemsIn = ({ jewels }: EquipVo) => jewels.split(';').reduce((sum, level) => sum + Number(level), 0);

/** The same for equipment: a new piece has level 1. */
const isRaisedPiece = (piece: EquipVo): boolean =>
  piece.enhanceLv > 1 || piece.refiningLv > 0 || piece.startLv > 0 || gemsIn(piece) > 0;

/** What all levels up to this one took together, when each took one more than the last. */
const sumTo = (level: number) => (level * (level + 1)) / 2;

/** Adds the first thing of a price, so many times over. */
function addFirst(list: Given[], price: string, times = 1): void {
  addRewards(list, price.split(';')[0] ?? '', times);
}

/** What went into a hero or a piece, and comes back. */
function addSpent(list: Given[], one: Material): void {
  if (isHero(one)) {
    for (let level = 1; level < one.level; level++)
      addAtt(list, [Gives.goods, 'hero_exp', UpDefinition.instance.row(level, one.quality).exp]);
  } else if (one instanceof EquipVo) {
    const { type, quality, stage, refiningLv, startLv } = one;
    addAtt(list, [Gives.item, STONE, Math.floor((one.getExp() - one.base_exp) / expOfItem(STONE))]);
    addFirst(list, EquipReiningDefinition.instance.row(type, quality).cost, sumTo(refiningLv));
    const { cost, cost2 } = EquipStarDefinition.instance.row(type, quality, stage);
    for (const price of [cost2, cost]) addFirst(list, price, sumTo(startLv));
  }
}

/**
 * The half of the forge that takes things apart, makes them as new, and improves or converts them. Nothing in the
 * game opens its pages at present; `/test/gallery/?page=workshop` shows them.
 */
export abstract class WorkshopData extends Data {
  /** The kind that shows; on the page for conversion, the group of goods. */
  anNiu = Kind.hero;
  anNiu1 = Mode.decompose;

  /** What the player has chosen, by kinds. */
  list1: HeroVo[] = [];
  list2: EquipVo[] = [];
  list3: LifeStarVo[] = [];
  list5: ShenChongVo[] = [];
  list6: HeldItem[] = [];
  /** The hero who is to be converted; at most one. */
  heroList: HeroVo[] = [];
  /** The stages of blueprints that are taken apart by themselves. */
  numAll: number[] = [];

  /** The hero whose equipment shows, and the place of the chosen piece, from 0. */
  roleVo: HeroVo | undefined;
  anNiu2 = 0;

  /** Something was chosen. */
  @watched chshengupdate = 0;
  /** Something is as new, was converted, or improved. */
  @watched chshupdate = 0;
  @watched herochangeupdate = 0;
  @watched equipupdate = 0;
  /** A synthesis has failed. */
  @watched equipupdate1 = 0;

  // What is chosen

  chosen(): readonly Material[] {
    const lists: Partial<Record<Kind, Material[]>> = {
      [Kind.hero]: this.list1,
      [Kind.equipment]: this.list2,
      [Kind.lifeStar]: this.list3,
      [Kind.pet]: this.list5,
      [Kind.blueprint]: this.list6,
    };
    return (this.anNiu1 === Mode.conversion ? this.heroList : lists[this.anNiu]) ?? [];
  }

  /** Takes the records of a kind's own candidates. */
  choose(records: readonly Material[], kind = this.anNiu): void {
    if (this.anNiu1 === Mode.conversion) this.heroList = records as HeroVo[];
    else if (kind === Kind.hero) this.list1 = records as HeroVo[];
    else if (kind === Kind.equipment) this.list2 = records as EquipVo[];
    else if (kind === Kind.lifeStar) this.list3 = records as LifeStarVo[];
    else if (kind === Kind.pet) this.list5 = records as ShenChongVo[];
    else if (kind === Kind.blueprint) this.list6 = records as HeldItem[];
    this.chshengupdate++;
  }

  getDele(one: Material): void {
    this.choose(this.chosen().filter((other) => idOf(other) !== idOf(one)));
  }

  // What there is to choose from

  /** What the player can choose, what he has chosen first and then the least. */
  candidates(): Material[] {
    const chosen = new Set(this.chosen().map(idOf));
    const number = (one: Material) => (isHero(one) ? one.heroId : (one.itemId ?? 0));
    const worth = (one: Material) => ('level' in one ? one.level : one.num);
    return this.available().sort(
      (a, b) =>
        Number(chosen.has(idOf(b))) - Number(chosen.has(idOf(a))) ||
        a.quality - b.quality ||
        number(a) - number(b) ||
        worth(a) - worth(b),
    );
  }

  private available(): Material[] {
    const isNew = this.anNiu1 !== Mode.rebirth;
    const heroes = RoleData.instance.bagHeroList.filter(({ defCity }) => defCity <= 0);
    if (this.anNiu1 === Mode.conversion)
      return heroes.filter((hero) => hero.quality >= CONVERTED_QUALITY && !isRaisedHero(hero));
    if (this.anNiu === Kind.hero)
      return heroes.filter((hero) => hero.quality <= TOP_QUALITY && (isNew || isRaisedHero(hero)));
    if (this.anNiu === Kind.equipment)
      return EquipData.instance.bagEquipList.filter(
        (piece) => piece.quality < TOP_QUALITY && (isNew ? !piece.lockState : isRaisedPiece(piece)),
      );
    if (this.anNiu === Kind.lifeStar)
      return LifeStarData.instance.bagList.filter(({ quality, level }) => quality < TOP_QUALITY && level > 1);
    if (this.anNiu === Kind.pet) return [...ShenChongData.instance.shenChBagList];
    return this.anNiu === Kind.blueprint ? BagData.instance.getitem(ItemFilter.blueprints) : [];
  }

  /** What nobody will miss: it is taken apart without being chosen one by one. */
  private plain(kind: Kind): Material[] {
    if (kind === Kind.hero)
      return RoleData.instance.bagHeroList.filter(
        (hero) => hero.quality <= BEST_BY_ITSELF.hero && hero.defCity <= 0 && !isRaisedHero(hero),
      );
    if (kind === Kind.equipment)
      return EquipData.instance.bagEquipList.filter(
        (piece) => piece.quality <= BEST_BY_ITSELF.equipment && !piece.lockState && !isRaisedPiece(piece),
      );
    if (kind !== Kind.blueprint) return [];
    return BagData.instance
      .getitem(ItemFilter.blueprints)
      .filter(({ e_stage }) => this.numAll.includes(e_stage));
  }

  /** Chooses some of that for each kind, the last ones first. */
  getshuju(): void {
    for (const kind of [Kind.hero, Kind.equipment, Kind.pet, Kind.blueprint])
      this.choose(this.plain(kind).slice(-MOST).reverse(), kind);
  }

  /** Whether there is enough of it for a red dot. */
  waits(kind: Kind): boolean {
    return this.plain(kind).length >= (kind === Kind.blueprint ? 1 : MOST);
  }

  /** All stages that blueprints can have. */
  get stages(): number[] {
    const stages = ItemDefinition.instance.getVo1(ItemType.blueprint).map(({ e_stage }) => e_stage);
    return [...new Set(stages)].sort((a, b) => a - b);
  }

  // What comes of it

  /** What the player gets for what he has chosen. */
  preview(): Given[] {
    const given: Given[] = [];
    for (const one of this.chosen()) {
      if (this.anNiu1 === Mode.rebirth) addAtt(given, this.asNew(one));
      else this.addReward(given, one);
      addSpent(given, one);
    }
    return realOnly(given);
  }

  private asNew(one: Material): Given {
    if (isHero(one)) return [Gives.hero, one.heroId, 1];
    return [one instanceof LifeStarVo ? Gives.lifeStar : Gives.equipment, one.itemId ?? 0, 1];
  }

  private addReward(given: Given[], one: Material): void {
    const table = LianLuDefinition.instance;
    if (isHero(one)) addFirst(given, table.find('hero', one).reward);
    else if (one instanceof EquipVo)
      addFirst(given, table.find('equip', { quality: one.quality, value: one.stage }).reward);
    else {
      const row = one instanceof ItemVo ? table.find('item', { value: one.itemId }) : table.find('pet', one);
      addRewards(given, row.reward, one.num);
    }
  }

  /** The gold that it costs to make something as new. */
  priceOf(one: Material): number {
    const { price } = LianLuDefinition.instance.find(WORDS[this.anNiu], { quality: one.quality });
    return firstOf(price)?.num ?? 0;
  }

  /** The server has made something as new. */
  getQingKong(id: number, type: Word): void {
    if (type === 'hero') {
      const nothing = {
        stages: 0,
        atkLtCnt: 0,
        defLtCnt: 0,
        hpLtCnt: 0,
        mdefLtCnt: 0,
        soarLv: 0,
        awakenLv: 0,
      };
      RoleData.instance.updateHero({ id, level: 1, star: 1, ...nothing });
    } else if (type === 'equip') {
      const piece = EquipData.instance.getEquip(id);
      const nothing = { refiningLv: 0, startLv: 0, enhanceLvExp: 0, jewels: '0;0;0;0;0' };
      if (piece) EquipData.instance.addEquip(Object.assign(piece, { enhanceLv: 1, ...nothing }));
    } else if (type === 'star') {
      const star = LifeStarData.instance.getVo(id);
      if (star) star.level = 1;
      LifeStarData.instance.update++;
    }
  }

  // Synthesis

  /** What a piece becomes when it is improved; it keeps what was spent on it. Nothing at the end of its line. */
  getNext(piece: EquipVo): EquipVo | undefined {
    const { cast_id, cast_cost, cast_max, startLv, jewels, enhanceLv, refiningLv } = piece;
    if (!cast_id || !cast_cost || cast_max === 1) return undefined;
    const next = EquipDefinition.instance.getVo(cast_id);
    return Object.assign(next, { startLv, jewels, enhanceLv, refiningLv });
  }

  /** The chance that it succeeds, and how much of that comes from extra materials, in percent. */
  chanceOf({ cast_pro, castNums }: EquipVo): [chance: number, bonus: number] {
    const bonus = Math.min(castNums.length, tuning(MOST_BONUSES)) * tuning(BONUS);
    return [cast_pro + bonus, bonus];
  }
}
