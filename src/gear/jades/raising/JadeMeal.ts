import { expOfItem } from '../../../bag/equipment/EquipData';
import { BagData } from '../../../bag/inventory/BagData';
import { RmList } from '../../../core/net/RmList';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { ItemDefinition, type ItemVo } from '../../../core/tables/ItemDefinition';
import { only } from '../../../core/util/only';
import { RoleData } from '../../../heroes/RoleData';
import { type Meal, Refusal } from '../../../ui/feeding/Meal';
import { type Growth, project } from '../../../ui/feeding/project';
import type { JadeInfo } from '../HeroJadeDefinition';
import { JadeData } from '../JadeData';
import { copperFor, JADE_STONES } from '../jadeDots';

/** What a jade can be fed with: items that give experience, and jades that nobody wears or wants to keep. */
export type JadeFodder = JadeInfo | ItemVo;

/** It has reached, or would reach, the level of its lord. */
export const LORD_LEVEL = 1009153;

/** How much of the experience that was spent on a jade it passes on, in percent. */
export const PASSED_ON = 519;
/** So much is chosen at once; by hand the player may choose more. */
const MOST = 10;

const store = () => JadeData.instance;
const isJade = (fodder: JadeFodder): fodder is JadeInfo => 'jadeVo' in fodder;

/** The experience that a jade gives when it is fed. */
function getJadeExp({ jadeVo, level, levelExp }: JadeInfo): number {
  let spent = level === jadeVo.level_max ? 0 : levelExp;
  for (let at = 1; at < level; at++) spent += jadeVo.expOfLevel(at);
  return Math.floor(jadeVo.cost_exp + (tuning(PASSED_ON) / 100) * spent);
}

/** What is chosen to feed a jade with, for levels. */
export class JadeMeal implements Meal<JadeInfo, JadeFodder> {
  static get instance(): JadeMeal {
    return only(JadeMeal);
  }

  readonly request = RmList.GEM_1233;

  /** Jades, and items by their numbers, as they were chosen. */
  readonly xuanzhEquipIds: number[] = [];
  readonly xuanzhEquipIds1: number[] = [];
  /** How many of each item the jade takes. The server works it out in the same way. */
  xuanzhNum: Record<number, number | undefined> = {};

  all(): JadeFodder[] {
    const items = JADE_STONES.filter((item) => BagData.instance.getCount(item) > 0)
      .map((item) => ItemDefinition.instance.getVo(item))
      .sort((a, b) => a.quality - b.quality);
    return [...items, ...store().getBagJadeList(false).sort(store().sort1).reverse()];
  }

  isThere(fodder: JadeFodder): boolean {
    return !isJade(fodder) || !!store().getJade(fodder.id);
  }

  isChosen(fodder: JadeFodder): boolean {
    return isJade(fodder)
      ? this.xuanzhEquipIds.includes(fodder.id)
      : this.xuanzhEquipIds1.includes(fodder.itemId);
  }

  countOf(fodder: JadeFodder): number {
    return isJade(fodder) ? 0 : (this.xuanzhNum[fodder.itemId] ?? 0);
  }

  get isEmpty(): boolean {
    return this.xuanzhEquipIds.length + this.xuanzhEquipIds1.length === 0;
  }

  clear(): void {
    this.xuanzhEquipIds.length = this.xuanzhEquipIds1.length = 0;
    this.xuanzhNum = {};
  }

  private get jades(): JadeInfo[] {
    return this.xuanzhEquipIds.flatMap((id) => store().getJade(id) ?? []);
  }

  private get itemExp(): number {
    return this.xuanzhEquipIds1.reduce((sum, item) => sum + (this.xuanzhNum[item] ?? 0) * expOfItem(item), 0);
  }

  get exp(): number {
    return this.jades.reduce((sum, jade) => sum + getJadeExp(jade), this.itemExp);
  }

  get copper(): number {
    return Math.ceil(copperFor(this.jades.reduce((sum, jade) => sum + jade.jadeVo.cost_exp, this.itemExp)));
  }

  /** A jade rises no higher than its lord. */
  growthOf({ level, levelExp, jadeVo }: JadeInfo): Growth {
    const cap = Math.min(jadeVo.level_max, Math.max(level, RoleData.instance.level));
    return { level, exp: levelExp, cap, need: (at) => jadeVo.expOfLevel(at) };
  }

  topOf({ jadeVo }: JadeInfo): number {
    return jadeVo.level_max;
  }

  isPrecious({ level }: JadeInfo): boolean {
    return this.jades.some((jade) => jade.jadeVo.hero_id > 0 || jade.level > level);
  }

  /** Why it takes nothing more. */
  private fullness(target: JadeInfo): number | undefined {
    if (target.level >= target.jadeVo.level_max) return Refusal.topLevel;
    const { level } = project(this.growthOf(target), this.exp);
    if (level >= target.jadeVo.level_max) return Refusal.topLevel;
    return level >= RoleData.instance.level ? LORD_LEVEL : undefined;
  }

  tap(target: JadeInfo, fodder: JadeFodder): number | boolean {
    if (target.level >= target.jadeVo.level_max) return Refusal.topLevel;
    const list = isJade(fodder) ? this.xuanzhEquipIds : this.xuanzhEquipIds1;
    const id = isJade(fodder) ? fodder.id : fodder.itemId;
    const at = list.indexOf(id);
    if (at >= 0) {
      list.splice(at, 1);
      this.countItems(target);
      return false;
    }
    const refusal =
      this.fullness(target) ?? (isJade(fodder) && !this.canPay(fodder) && Refusal.tooLittleCopper);
    if (refusal) return refusal;
    list.push(id);
    this.countItems(target);
    return this.isChosen(fodder) || Refusal.tooLittleCopper;
  }

  private canPay({ jadeVo }: JadeInfo): boolean {
    return this.copper + copperFor(jadeVo.cost_exp) <= RoleData.instance.copper;
  }

  /** Items first, unless the player wants to keep them, then plain jades. */
  choose(target: JadeInfo): number | undefined {
    const refusal = this.fullness(target);
    if (refusal) return refusal;
    if (!this.isEmpty) return undefined;
    let why = Refusal.nothing;
    for (const fodder of this.all()) {
      if (isJade(fodder) ? !store().saveValue.includes(String(fodder.quality - 1)) : store().isTrue) continue;
      if (this.xuanzhEquipIds.length + this.xuanzhEquipIds1.length >= MOST || this.fullness(target)) break;
      if (this.tap(target, fodder) !== true) why = Refusal.tooLittleCopper;
      else if (isJade(fodder) && this.isTooMuch(target)) this.tap(target, fodder);
    }
    return this.isEmpty ? why : undefined;
  }

  /** More than a whole level would be lost. */
  private isTooMuch(target: JadeInfo): boolean {
    const free = { ...this.growthOf(target), cap: target.jadeVo.level_max };
    return project(free, this.exp).level > RoleData.instance.level;
  }

  /** As many of each item as the jade takes after the jades, and as the player can pay. Those of which it takes none are no longer chosen. */
  private countItems(target: JadeInfo): void {
    const items = [...this.xuanzhEquipIds1];
    this.xuanzhNum = {};
    const { level, exp, cap, need } = this.growthOf(target);
    let missing = -exp - this.jades.reduce((sum, jade) => sum + getJadeExp(jade), 0);
    for (let at = level; at < cap; at++) missing += need(at);
    for (const item of items) {
      const each = expOfItem(item);
      const payable = Math.floor((RoleData.instance.copper - this.copper) / copperFor(each));
      const count = Math.max(
        0,
        Math.min(Math.ceil(missing / each), BagData.instance.getCount(item), payable),
      );
      this.xuanzhNum[item] = count;
      missing -= count * each;
    }
    this.xuanzhEquipIds1.splice(0, Infinity, ...items.filter((item) => this.xuanzhNum[item]));
  }
}
