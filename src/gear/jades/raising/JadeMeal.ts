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

/** What can be fed to a jade: items with experience, and jades in the bag that are not locked. */
export type JadeFodder = JadeInfo | ItemVo;

/** The refusal when a jade has reached the player's level, or would reach it. */
export const LORD_LEVEL = 1009153;

/** Tuning value: how much of the experience spent on a jade is passed on when it is fed, in percent. */
export const PASSED_ON = 519;
/** Automatic choosing takes at most this many jades and items. By hand the player can choose more. */
const MOST = 10;

const store = () => JadeData.instance;
const isJade = (fodder: JadeFodder): fodder is JadeInfo => 'jadeVo' in fodder;

/** The experience that this jade gives to another one. */
function getJadeExp({ jadeVo, level, levelExp }: JadeInfo): number {
  let spent = level === jadeVo.level_max ? 0 : levelExp;
  for (let at = 1; at < level; at++) spent += jadeVo.expOfLevel(at);
  return Math.floor(jadeVo.cost_exp + (tuning(PASSED_ON) / 100) * spent);
}

/** The jades and items that the player has chosen to feed to a jade. */
export class JadeMeal implements Meal<JadeInfo, JadeFodder> {
  static get instance(): JadeMeal {
    return only(JadeMeal);
  }

  readonly request = RmList.GEM_1233;

  /** Ids of the chosen jades, and table ids of the chosen items, in the order in which they were chosen. */
  readonly xuanzhEquipIds: number[] = [];
  readonly xuanzhEquipIds1: number[] = [];
  /** How many of each item will be used. The server calculates the same numbers. */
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

  /** A jade cannot rise above the player's level. */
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

  /** Why the jade cannot take more, or undefined if it can. */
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

  /** Chooses automatically: first items, unless `isTrue` excludes them, then jades of the qualities in `saveValue`. */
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

  /** Whether the chosen experience would take the jade beyond the player's level. */
  private isTooMuch(target: JadeInfo): boolean {
    const free = { ...this.growthOf(target), cap: target.jadeVo.level_max };
    return project(free, this.exp).level > RoleData.instance.level;
  }

  /**
   * Sets how many of each chosen item to use: what the jade still needs after the chosen jades, and what the player can
   * pay for. Items that are not needed are no longer chosen.
   */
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
