import { BindUtil } from '../../core/mvc/BindUtil';
import { watched } from '../../core/mvc/Data';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { only } from '../../core/util/only';
import { after } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { firstOf } from '../../ui/cells/things';
import { type Growth, project } from '../../ui/feeding/project';
import { isHeld } from '../../ui/holdings';
import { BagData } from '../inventory/BagData';
import type { EquipVo } from './EquipDefinition';
import { EquipListData, SLOTS } from './EquipListData';
import { EquipReiningDefinition } from './EquipReiningDefinition';
import { EquipStarDefinition } from './EquipStarDefinition';

/** Items that give equipment experience, the smallest first. */
export const EXP_ITEMS = [201, 202, 203, 204] as const;

/** Tuning value: copper for each point of a fed piece's `base_exp`, in ten-thousandths. */
const COPPER_PER_EXP = 295;
/** Tuning value: the copper that each item costs, as "201;[copper:0:100]|202;[copper:0:500]". */
const ITEM_PRICES = 378;
/** Tuning value: how much of the experience spent on a piece is passed on when it is fed, in percent. */
export const PASSED_ON = 506;

/** What the player can improve on a hero's equipment now. */
interface Improvable {
  canNote: boolean;
  canUp: boolean;
  canReining: boolean;
  canJewel: boolean;
  canStar: boolean;
}
const nothing = (): Improvable => ({
  canNote: false,
  canUp: false,
  canReining: false,
  canJewel: false,
  canStar: false,
});

/** The two views of the equipment page. */
export enum EquipView {
  equipment = 0,
  gems = 1,
}

/** One entry of a feeding request. The id is that of a piece, or of a stack of items. */
export type FodderEntry = [id: number | string, isItem: 0 | 1, count: number];

/** The player's equipment, what can be improved on it, and what the equipment screens share. */
export class EquipData extends EquipListData {
  static get instance(): EquipData {
    return only(EquipData);
  }

  // Shared by the screens

  anNiu = EquipView.equipment;
  heroVo?: HeroVo;
  /** The place whose piece is shown in detail, counted from 0, and that piece. */
  equipVo: [] | [place: number, piece: EquipVo | undefined] = [];
  /** The place that the player has chosen, counted from 0; -1 for none. */
  xuanzEquipId = -1;
  /** The piece that was chosen as material. */
  @watched consumeVo: EquipVo | null = null;

  // What the player has chosen to feed

  /** Ids of the chosen pieces, in the order in which they were chosen. */
  readonly xuanzhEquipIds: number[] = [];
  /** Table ids of the chosen items, and how many of each. */
  readonly xuanzhEquipIds1: number[] = [];
  xuanzhNum: Record<number, number | undefined> = {};
  /** Whether automatic choosing takes only pieces, and no items. */
  isTrue = false;
  /** The qualities that automatic choosing takes, counted from "0". The server keeps this setting. */
  saveValue = ['0'];

  /** The experience beyond the highest level in the last feeding. It comes back as items. */
  leftExp = 0;

  get hasFodder(): boolean {
    return this.xuanzhEquipIds.length > 0 || this.xuanzhEquipIds1.length > 0;
  }

  forgetFodder(): void {
    this.xuanzhEquipIds.length = this.xuanzhEquipIds1.length = 0;
    this.xuanzhNum = {};
  }

  /** Whether automatic choosing takes pieces of this quality. */
  getXuanzhSet(quality: number): boolean {
    return this.saveValue.includes(String(quality - 1));
  }

  private get fodder(): EquipVo[] {
    return this.xuanzhEquipIds.flatMap((id) => this.getEquip(id) ?? []);
  }

  private sumOfItems(each: (item: number) => number): number {
    return EXP_ITEMS.reduce((sum, item) => sum + (this.xuanzhNum[item] ?? 0) * each(item), 0);
  }

  /** The copper that one of these items costs; 0 if it has no price. */
  getReward(item = 201): number {
    const prices = tuningText(ITEM_PRICES).split('|');
    const price = prices.map((entry) => entry.split(';')).find(([id]) => Number(id) === Number(item));
    return amountIn(price?.[1]);
  }

  /** The copper that all chosen pieces and items cost. */
  getCopperCos(): number {
    const exp = this.fodder.reduce((sum, piece) => sum + piece.base_exp, 0);
    return copperFor(exp) + this.sumOfItems((item) => this.getReward(item));
  }

  /** The copper that it costs to feed this piece to another one. */
  costOf({ base_exp }: EquipVo): number {
    return copperFor(base_exp);
  }

  /** The experience that this piece gives to another one. */
  getEquipExp(piece: EquipVo): number {
    const { base_exp, enhanceLv, enhanceLvExp, level_max } = piece;
    let spent = enhanceLv === level_max ? 0 : enhanceLvExp;
    for (let level = 1; level < enhanceLv; level++) spent += piece.expOfLevel(level);
    return base_exp + Math.floor((spent * tuning(PASSED_ON)) / 100);
  }

  /** The experience that all chosen pieces and items give. */
  get fodderExp(): number {
    return this.fodder.reduce((sum, piece) => sum + this.getEquipExp(piece), this.sumOfItems(expOfItem));
  }

  /**
   * The level that a piece reaches with `exp` more experience. With `left`, the experience that it then has towards
   * the next level.
   */
  upEquip1(piece: EquipVo, exp: number, left = false): number {
    const reached = project(growthOf(piece), exp);
    return left ? reached.exp : reached.level;
  }

  /** Chooses as many of an item as the piece can use and the player can pay for. */
  upEquip2(piece: EquipVo, item: number): void {
    const stock = BagData.instance.getCount(item);
    const exp = expOfItem(item);
    let need = -piece.enhanceLvExp - this.sumOfItems(expOfItem);
    for (let level = piece.enhanceLv; level < piece.level_max; level++) need += piece.expOfLevel(level);
    for (const fed of this.fodder) need -= fed.getExp();
    if (need <= 0 || !exp) return;
    const count = Math.min(stock, Math.ceil(need / exp));
    const price = this.getReward(item);
    const copper = RoleData.instance.copper - this.getCopperCos();
    this.xuanzhNum[item] = count * price > copper ? Math.max(0, Math.floor(copper / price)) : count;
  }

  getuseId(): FodderEntry[] {
    const items = EXP_ITEMS.filter((item) => this.xuanzhNum[item]);
    return [
      ...items.map((item): FodderEntry => [BagData.instance.getItem1(item).id, 1, this.xuanzhNum[item]!]),
      ...this.xuanzhEquipIds.map((id): FodderEntry => [id, 0, 1]),
    ];
  }

  /** Whether the chosen pieces include one of a set, or one above the given level. The player is then asked first. */
  getEnhanceTips(level: number): boolean {
    return this.fodder.some((piece) => piece.getIsuit() || piece.enhanceLv > level);
  }

  // What the player can improve

  /** What each hero can improve, by the player's id for the hero. */
  canupList: Record<number, Improvable | undefined> = {};
  /** Like `canupList`, but for all heroes together. */
  canNote = false;
  canUp = false;
  canReining = false;
  canJewel = false;
  canStar = false;
  /** Rises after each `setNote`. */
  @watched noteChange = 0;
  /**
   * Cached for red dots: whether the bag has enough pieces to feed. The result is valid while the state in `of` is
   * unchanged.
   */
  pile = { of: '', isHigh: false };
  private due = 0;

  /**
   * Updates `canupList` and the fields below it now, and then whenever the player's possessions change, at most once
   * a frame.
   */
  startNoteWatch(): void {
    this.setNote();
    if (this.follows) return;
    this.follows = true;
    const soon = () => {
      this.due ||= after(0, this.setNote, this);
    };
    for (const property of ['exp', 'copper', 'update'] as const)
      BindUtil.bindSetter(soon, RoleData.instance, property);
    BindUtil.bindSetter(soon, BagData.instance, 'update');
    for (const property of ['update', 'upChange'] as const) BindUtil.bindSetter(soon, this, property);
  }
  private follows = false;

  protected override outlives(field: string): boolean {
    return field === 'follows';
  }

  setNote(): void {
    this.due = 0;
    this.canupList = {};
    const all = nothing();
    if (FunVo.isOpen(Fun.equipment)) {
      const spareExp = this.bagEquipList.reduce((sum, piece) => sum + piece.getExp(), 0);
      for (const { id } of RoleData.instance.onRearHeroList) {
        if (id <= 0) continue;
        const own = nothing();
        for (const slot of SLOTS) {
          const piece = this.getEquipBuyTypeHid(id, slot);
          if (!piece) continue;
          own.canUp ||= canEnhance(piece, spareExp);
          own.canReining ||= canRefine(piece);
          own.canStar ||= canGainStar(piece);
        }
        own.canNote = own.canUp || own.canReining || own.canStar;
        this.canupList[id] = own;
        for (const kind of Object.keys(own) as (keyof Improvable)[]) all[kind] ||= own[kind];
      }
    }
    Object.assign(this, all);
    this.noteChange++;
  }
}

const amountIn = (reward: string | undefined) => firstOf(reward)?.num ?? 0;

/** The equipment experience that an item gives. */
export const expOfItem = (item: number): number => amountIn(ItemDefinition.instance.row(item).reward);

const copperFor = (exp: number) => Math.ceil((exp * tuning(COPPER_PER_EXP)) / 10000);

export const growthOf = (piece: EquipVo): Growth => ({
  level: piece.enhanceLv,
  exp: piece.enhanceLvExp,
  cap: piece.level_max,
  need: (level) => piece.expOfLevel(level),
});

function canEnhance(piece: EquipVo, spareExp: number): boolean {
  if (piece.enhanceLv >= piece.level_max) return false;
  const need = piece.expOfLevel(piece.enhanceLv) - piece.enhanceLvExp;
  return copperFor(need) <= RoleData.instance.copper && spareExp > need;
}

function canRefine({ type, quality, refiningLv, refine_max }: EquipVo): boolean {
  if (refiningLv >= refine_max || !FunVo.isOpen(Fun.refining)) return false;
  return isHeld(firstOf(EquipReiningDefinition.instance.row(type, quality).cost), { times: refiningLv + 1 });
}

function canGainStar({ type, quality, stage, startLv, star_max }: EquipVo): boolean {
  if (startLv >= star_max || !FunVo.isOpen(Fun.equipmentStars)) return false;
  const { cost, cost2 } = EquipStarDefinition.instance.row(type, quality, stage);
  const times = startLv + 1;
  return isHeld(firstOf(cost), { times }) && isHeld(firstOf(cost2), { times });
}
