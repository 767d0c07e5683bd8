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

/** Kinds of things that the workshop works on. There are never any treasures to choose. */
export enum Kind {
  hero = 1,
  equipment = 2,
  lifeStar = 3,
  treasure = 4,
  pet = 5,
  blueprint = 6,
}

/** The names of the kinds in requests. */
export const WORDS: Record<Kind, Word> = {
  [Kind.hero]: 'hero',
  [Kind.equipment]: 'equip',
  [Kind.lifeStar]: 'star',
  [Kind.treasure]: 'treasure',
  [Kind.pet]: 'pet',
  [Kind.blueprint]: 'item',
};

/** What the workshop does with the chosen things. */
export enum Mode {
  /** Takes things apart. */
  decompose = 0,
  /** Resets them to level 1. */
  rebirth = 1,
  /** Converts heroes into items that awaken heroes. */
  conversion = 2,
}

export type Material = HeroVo | EquipVo | LifeStarVo | ShenChongVo | HeldItem;

/** How many things can be taken apart at once. */
export const MOST = 8;
const TOP_QUALITY = 7;
/** Automatic choosing takes nothing above these qualities. */
const BEST_BY_ITSELF = { hero: 5, equipment: 4 };
const CONVERTED_QUALITY = 6;
/** The smallest item with equipment experience. Spent experience comes back as this item. */
const STONE = 201;
/** Tuning values: how much each extra material adds to the chance of a synthesis, and how many of them count. */
const BONUS = 160;
const MOST_BONUSES = 161;

/** The id that requests use for a hero or thing. */
export const idOf = (one: Material): number => Number('id' in one ? one.id : one.itemId);
const isHero = (one: Material): one is HeroVo => 'heroId' in one;

/** Whether something was spent on the hero. New heroes have one star. */
const isRaisedHero = (hero: HeroVo): boolean =>
  hero.level > 1 ||
  hero.star > 1 ||
  [hero.stages, hero.awakenLv, hero.soarLv, hero.atkLtCnt, hero.defLtCnt, hero.mdefLtCnt, hero.hpLtCnt].some(
    (n) => n > 0,
  );

const gemsIn = ({ jewels }: EquipVo) => jewels.split(';').reduce((sum, level) => sum + Number(level), 0);

/** Whether something was spent on the piece. New pieces have level 1. */
const isRaisedPiece = (piece: EquipVo): boolean =>
  piece.enhanceLv > 1 || piece.refiningLv > 0 || piece.startLv > 0 || gemsIn(piece) > 0;

/** The cost of all steps up to this level, if each step costs one unit more than the last. */
const sumTo = (level: number) => (level * (level + 1)) / 2;

/** Adds the first thing of a price, `times` over. */
function addFirst(list: Given[], price: string, times = 1): void {
  addRewards(list, price.split(';')[0] ?? '', times);
}

/** Adds what was spent on a hero or piece, because the player gets it back. */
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
 * The dormant half of the forge: it takes things apart, resets them, and improves or converts them. No screen opens its
 * pages at present; `/test/gallery/?page=workshop` shows them.
 */
export abstract class WorkshopData extends Data {
  /** The current kind. On the page for conversion, the group of goods. */
  anNiu = Kind.hero;
  anNiu1 = Mode.decompose;

  /** What the player has chosen, one list for each kind. */
  list1: HeroVo[] = [];
  list2: EquipVo[] = [];
  list3: LifeStarVo[] = [];
  list5: ShenChongVo[] = [];
  list6: HeldItem[] = [];
  /** The hero to convert; at most one. */
  heroList: HeroVo[] = [];
  /** The stages of blueprints that automatic choosing takes apart. */
  numAll: number[] = [];

  /** The hero whose equipment is shown, and the place of the chosen piece, counted from 0. */
  roleVo: HeroVo | undefined;
  anNiu2 = 0;

  /** Rises when the choice has changed. */
  @watched chshengupdate = 0;
  /** These rise when something was reset (`chshupdate`), converted (`herochangeupdate`) or improved (`equipupdate`). */
  @watched chshupdate = 0;
  @watched herochangeupdate = 0;
  @watched equipupdate = 0;
  /** Rises when a synthesis has failed. */
  @watched equipupdate1 = 0;

  // The choice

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

  /** Chooses some of the `candidates`, in place of the last choice. */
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

  /** Everything that the player can choose: first what is chosen already, then the least valuable. */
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

  /** Plain things that nobody would miss. Automatic choosing takes them. */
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

  /** Chooses plain things of each kind automatically, starting from the end of the list. */
  getshuju(): void {
    for (const kind of [Kind.hero, Kind.equipment, Kind.pet, Kind.blueprint])
      this.choose(this.plain(kind).slice(-MOST).reverse(), kind);
  }

  /** Whether there are enough plain things of a kind for a red dot. */
  waits(kind: Kind): boolean {
    return this.plain(kind).length >= (kind === Kind.blueprint ? 1 : MOST);
  }

  /** All stages that blueprints can have. */
  get stages(): number[] {
    const stages = ItemDefinition.instance.getVo1(ItemType.blueprint).map(({ e_stage }) => e_stage);
    return [...new Set(stages)].sort((a, b) => a - b);
  }

  // Results

  /** What the player gets for the chosen things. */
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

  /** The gold that it costs to reset something. */
  priceOf(one: Material): number {
    const { price } = LianLuDefinition.instance.find(WORDS[this.anNiu], { quality: one.quality });
    return firstOf(price)?.num ?? 0;
  }

  /** Resets the record after the server has reset the thing. */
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

  /** What a piece becomes by synthesis. It keeps its levels. Undefined at the end of its line. */
  getNext(piece: EquipVo): EquipVo | undefined {
    const { cast_id, cast_cost, cast_max, startLv, jewels, enhanceLv, refiningLv } = piece;
    if (!cast_id || !cast_cost || cast_max === 1) return undefined;
    const next = EquipDefinition.instance.getVo(cast_id);
    return Object.assign(next, { startLv, jewels, enhanceLv, refiningLv });
  }

  /** The chance of success, and the part of it that comes from extra materials, in percent. */
  chanceOf({ cast_pro, castNums }: EquipVo): [chance: number, bonus: number] {
    const bonus = Math.min(castNums.length, tuning(MOST_BONUSES)) * tuning(BONUS);
    return [cast_pro + bonus, bonus];
  }
}
