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

/** Items that give equipment experience, the least first. */
export const EXP_ITEMS = [201, 202, 203, 204] as const;

/** Copper for each point of a piece's own experience, in ten-thousandths. */
const COPPER_PER_EXP = 295;
/** "201;[copper:0:100]|202;[copper:0:500]" */
const ITEM_PRICES = 378;
/** How much of the experience that was spent on a piece it passes on, in percent. */
export const PASSED_ON = 506;

/** What can be improved on a hero's equipment now. */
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

/** What the equipment screens show. */
export enum EquipView {
  equipment = 0,
  gems = 1,
}

/** What is fed for a level, as the request names it: which, whether it is an item, and how many. */
export type Fodder = [id: number | string, isItem: 0 | 1, count: number];

/** The player's equipment, what can be improved on it, and what the screens for that share. */
export class EquipData extends EquipListData {
  static get instance(): EquipData {
    return only(EquipData);
  }

  // What the screens show

  anNiu = EquipView.equipment;
  heroVo?: HeroVo;
  /** The piece whose details show, with its place from 0 on. */
  equipVo: [] | [place: number, piece: EquipVo | undefined] = [];
  /** The chosen place, from 0 on; -1 for none. */
  xuanzEquipId = -1;
  /** The piece chosen as material. */
  @watched consumeVo: EquipVo | null = null;

  // What is about to be fed

  /** Pieces, in the order in which they were chosen. */
  readonly xuanzhEquipIds: number[] = [];
  /** Items, and how many of each. */
  readonly xuanzhEquipIds1: number[] = [];
  xuanzhNum: Record<number, number | undefined> = {};
  /** Choosing by itself takes only pieces, no items. */
  isTrue = false;
  /** The qualities that it takes: "0" for the first. The player's choice is kept on the server. */
  saveValue = ['0'];

  /** The experience that went beyond the top when a piece was fed last; it comes back as items. */
  leftExp = 0;

  get hasFodder(): boolean {
    return this.xuanzhEquipIds.length > 0 || this.xuanzhEquipIds1.length > 0;
  }

  forgetFodder(): void {
    this.xuanzhEquipIds.length = this.xuanzhEquipIds1.length = 0;
    this.xuanzhNum = {};
  }

  /** Whether pieces of a quality are used up without being chosen one by one. */
  getXuanzhSet(quality: number): boolean {
    return this.saveValue.includes(String(quality - 1));
  }

  private get fodder(): EquipVo[] {
    return this.xuanzhEquipIds.flatMap((id) => this.getEquip(id) ?? []);
  }

  private sumOfItems(each: (item: number) => number): number {
    return EXP_ITEMS.reduce((sum, item) => sum + (this.xuanzhNum[item] ?? 0) * each(item), 0);
  }

  /** The copper that it costs to feed one of these items; 0 when it has no price. */
  getReward(item = 201): number {
    const prices = tuningText(ITEM_PRICES).split('|');
    const price = prices.map((entry) => entry.split(';')).find(([id]) => Number(id) === Number(item));
    return amountIn(price?.[1]);
  }

  /** The copper that all of it costs. */
  getCopperCos(): number {
    const exp = this.fodder.reduce((sum, piece) => sum + piece.base_exp, 0);
    return copperFor(exp) + this.sumOfItems((item) => this.getReward(item));
  }

  /** The copper that it costs to feed a piece. */
  costOf({ base_exp }: EquipVo): number {
    return copperFor(base_exp);
  }

  /** The experience that a piece gives when it is fed. */
  getEquipExp(piece: EquipVo): number {
    const { base_exp, enhanceLv, enhanceLvExp, level_max } = piece;
    let spent = enhanceLv === level_max ? 0 : enhanceLvExp;
    for (let level = 1; level < enhanceLv; level++) spent += piece.expOfLevel(level);
    return base_exp + Math.floor((spent * tuning(PASSED_ON)) / 100);
  }

  /** The experience that all of it gives. */
  get fodderExp(): number {
    return this.fodder.reduce((sum, piece) => sum + this.getEquipExp(piece), this.sumOfItems(expOfItem));
  }

  /** The level that a piece reaches with so much more, or with `left` the experience that it has there. */
  upEquip1(piece: EquipVo, exp: number, left = false): number {
    const reached = project(growthOf(piece), exp);
    return left ? reached.exp : reached.level;
  }

  /** Chooses as many of an item as the piece can take and the player can pay. */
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

  getuseId(): Fodder[] {
    const items = EXP_ITEMS.filter((item) => this.xuanzhNum[item]);
    return [
      ...items.map((item): Fodder => [BagData.instance.getItem1(item).id, 1, this.xuanzhNum[item]!]),
      ...this.xuanzhEquipIds.map((id): Fodder => [id, 0, 1]),
    ];
  }

  /** Whether there is something among it that the player may rather keep. */
  getEnhanceTips(level: number): boolean {
    return this.fodder.some((piece) => piece.getIsuit() || piece.enhanceLv > level);
  }

  // What can be improved

  /** By the hero's own id. */
  canupList: Record<number, Improvable | undefined> = {};
  /** On any hero. */
  canNote = false;
  canUp = false;
  canReining = false;
  canJewel = false;
  canStar = false;
  /** It has been worked out anew. */
  @watched noteChange = 0;
  /** Whether there is enough to feed a piece with, and what that was worked out from. */
  pile = { of: '', isHigh: false };
  private due = 0;

  /** From now on it follows what the player has: once for all changes of a moment. */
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

/** The experience that an item gives. */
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
