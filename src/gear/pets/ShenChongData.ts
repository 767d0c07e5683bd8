import { BagData, ChipKind } from '../../bag/inventory/BagData';
import type { GoodsChange } from '../../core/CoreEvents';
import { Data, watched } from '../../core/mvc/Data';
import { powerOf } from '../../core/tables/AttributeDefinition';
import {
  type Attribute,
  addAttribute,
  getAttributesArray,
  raiseByPercent,
} from '../../core/tables/attributes';
import { tuning } from '../../core/tables/ConfigDefinition';
import { initObject } from '../../core/tables/record';
import { only } from '../../core/util/only';
import { amountOf, firstOf } from '../../ui/cells/things';
import { ShenChongDefinition, type ShenChongVo } from './ShenChongDefinition';
import type { PetEntry } from './ShenChongEvents';
import { ShenChongGuWuDefinition } from './ShenChongGuWuDefinition';
import { ShenChongLvDefinition } from './ShenChongLvDefinition';
import { ShenChongPeiYuDefinition } from './ShenChongPeiYuDefinition';
import { ShenChongSkillDefinition } from './ShenChongSkillDefinition';

const BASE = ['att', 'def', 'm_def', 'hp'];
const PERCENT = BASE.map((code) => `${code}_percent`);
/** Tuning value: the red dot for cultivation lights once the player can pay for this many steps. */
const STEPS_AHEAD = 580;

/** Sums up attribute strings: first the plain values with the percentages added to them, then all other attributes. */
function sumOfPet(effects: readonly string[]): [base: Attribute[], others: Attribute[]] {
  const base: Attribute[] = [];
  const percentages: Attribute[] = [];
  const others: Attribute[] = [];
  for (const attribute of effects.flatMap(getAttributesArray)) {
    const [code] = attribute;
    addAttribute(BASE.includes(code) ? base : PERCENT.includes(code) ? percentages : others, attribute);
  }
  for (const percentage of percentages) raiseByPercent(base, percentage, Math.floor);
  return [base, others];
}

/** Like `sumOfPet`, but in one list. */
export const mergeAttributes = (...effects: string[]): Attribute[] => sumOfPet(effects).flat();

/** What the player can raise: the level of a pet, or its cultivation. */
export type Raised = 'level' | 'enhance';

/** The player's pets, and the copies of pets in the bag. */
export class ShenChongData extends Data {
  static get instance(): ShenChongData {
    return only(ShenChongData);
  }

  readonly shenChList: ShenChongVo[] = [];
  /** The copies in the bag, the best pet first. */
  readonly shenChBagList: ShenChongVo[] = [];
  /** The power of all pets when the player last saw it. Undefined until the server has sent the pets. */
  powerNum: number | undefined;

  /** The current group of pets, and the chosen pet in it, counted from 1. */
  anNiu2 = 0;
  anNiu3 = 1;
  /** The pet that the last reply was about. The player may look at another one by now. */
  shenchId = 0;

  /** Rises when the player's pets have changed. */
  @watched update = 0;
  /** Rises when a pet has joined the player. */
  @watched joined = 0;
  /** Rises when a pet gained a level. */
  @watched lvUpdate = 0;
  /** Rises when a pet was cultivated. */
  @watched peiyUpdate = 0;
  /** Rises when a pet has rolled new skills, which the player may keep. */
  @watched rolled = 0;
  /** Rises when the player has kept the new skills. */
  @watched kept = 0;
  /** Rises when a skill was locked or unlocked, or the server has refused that. */
  @watched locked = 0;

  /** Chooses the first pet of the first group. */
  chooseFirst(): void {
    this.anNiu2 = ShenChongDefinition.instance.rows[0]?.group ?? 0;
    this.anNiu3 = 1;
  }

  // Pets in the bag

  getCount(petId: number): number {
    return this.shenChBagList.find(({ itemId }) => itemId === petId)?.num ?? 0;
  }

  /** Stores the new number of copies of a pet. */
  changeCount({ itemId = 0, number }: Pick<GoodsChange, 'itemId' | 'number'>): void {
    const list = this.shenChBagList;
    const num = Number(number);
    const at = list.findIndex((pet) => pet.itemId === Number(itemId));
    if (at >= 0 && num > 0) list[at]!.num = num;
    else if (at >= 0) list.splice(at, 1);
    else if (num > 0) {
      list.push(Object.assign(ShenChongDefinition.instance.getVo(itemId), { num }));
      list.sort((a, b) => b.quality - a.quality || a.itemId - b.itemId);
    }
  }

  // The player's pets

  /** The player's pet with this table id, if there is one. */
  getShenchong(petId: number): ShenChongVo | undefined {
    return this.shenChList.find(({ itemId }) => itemId === Number(petId));
  }

  /** Stores all pets of the player. */
  setPets(entries: readonly PetEntry[]): void {
    this.shenChList.length = 0;
    this.shenChList.push(...entries.map(petOf));
    this.powerNum = this.getAllZdl();
    this.update++;
  }

  /** Adds a pet that has joined the player. */
  getjihuonum(petId: number): void {
    this.shenchId = petId;
    const known = this.getShenchong(petId);
    if (known) Object.assign(known, { level: 0, enhance: 1 });
    else this.shenChList.push(petOf({ petId, level: 0, enhance: 1 }));
    this.joined++;
    this.update++;
  }

  raise(petId: number, what: Raised): void {
    this.shenchId = petId;
    const pet = this.getShenchong(petId);
    if (pet) pet[what]++;
    if (what === 'level') this.lvUpdate++;
    else this.peiyUpdate++;
    this.update++;
  }

  /** Stores the new skills that a pet has rolled. */
  getjihuonum1(petId: number, newSkillInfo: string): void {
    this.shenchId = petId;
    Object.assign(this.getShenchong(petId) ?? {}, { newSkillInfo });
    this.rolled++;
  }

  /** Replaces the pet's skills with the new ones. */
  getjihuonum2(petId: number): void {
    this.shenchId = petId;
    const pet = this.getShenchong(petId);
    if (pet) Object.assign(pet, { skillInfo: pet.newSkillInfo, newSkillInfo: '' });
    this.kept++;
  }

  getjihuonum3(petId: number, locks: readonly number[]): void {
    Object.assign(this.getShenchong(petId) ?? {}, { lockInfo: locks.join(';') });
    this.locked++;
  }

  /** How much power all pets have gained since the last call. */
  takeGain(): number {
    const power = this.getAllZdl();
    const gain = power - (this.powerNum ?? power);
    this.powerNum = power;
    return Math.max(0, gain);
  }

  // Groups

  /** The grade of a group's bonus; 0 unless the player has all pets of the group. */
  getGuWulv(group: number): number {
    const pets = ShenChongDefinition.instance.getType(group).map(({ itemId }) => this.getShenchong(itemId));
    const lowest = Math.min(...pets.map((pet) => pet?.level ?? -1));
    return pets.length === 0
      ? 0
      : ShenChongGuWuDefinition.instance.rows.filter(({ level }) => level <= lowest).length;
  }

  /** The number of complete groups. */
  getNum(): number {
    const { instance } = ShenChongDefinition;
    const isComplete = ([group]: [number, string]) =>
      instance.getType(group).every(({ itemId }) => this.getShenchong(itemId));
    return instance.getGroup().filter(isComplete).length;
  }

  // Power

  /**
   * The attributes of a pet: the plain values, then the others. Includes the bonus of the player's own group, even for
   * another player's pet.
   */
  getZdl({ level, quality, enhance, skillInfo, group }: ShenChongVo): [Attribute[], Attribute[]] {
    const skills = skillInfo ? skillInfo.split(';') : [];
    return sumOfPet([
      ShenChongLvDefinition.instance.row(level, quality).effect,
      ShenChongPeiYuDefinition.instance.row(quality, enhance).effect,
      ...skills.map((skill) => ShenChongSkillDefinition.instance.row(skill).effect),
      ShenChongGuWuDefinition.instance.row(this.getGuWulv(group)).inspire,
    ]);
  }

  /** The attributes of all pets together. */
  getSum(): [Attribute[], Attribute[]] {
    const [base, others]: [Attribute[], Attribute[]] = [[], []];
    for (const pet of this.shenChList) {
      const [more, rest] = this.getZdl(pet);
      for (const attribute of more) addAttribute(base, attribute);
      for (const attribute of rest) addAttribute(others, attribute);
    }
    const isGain = ([, value]: Attribute) => value > 0;
    return [base.filter(isGain), others.filter(isGain)];
  }

  getAllZdl(): number {
    return Math.floor(powerOf(this.getSum().flat()));
  }

  /** The attributes of a pet of this quality at the highest level and cultivation. */
  getBest(quality: number): Attribute[] {
    const stages = ShenChongPeiYuDefinition.instance;
    const levels = ShenChongLvDefinition.instance;
    return mergeAttributes(
      stages.row(quality, stages.getMaxStage(quality)).effect,
      levels.row(levels.getMaxLevel(quality), quality).effect,
    );
  }

  // Red dots

  /** Whether the player has enough copies for the pet's next level. */
  getLvBol({ itemId, level, quality }: ShenChongVo): boolean {
    const row = ShenChongLvDefinition.instance.row(level, quality);
    return row.quality > 0 && row.max_level !== 1 && this.getCount(itemId) >= row.cost;
  }

  /** Whether the player can pay for the next `STEPS_AHEAD` steps of cultivation. */
  getPeiyuBol({ enhance, quality }: ShenChongVo): boolean {
    const steps = tuning(STEPS_AHEAD);
    let sum = 0;
    for (let stage = enhance; stage < enhance + steps; stage++) {
      const { cultivate_cost, max_cultivate } = ShenChongPeiYuDefinition.instance.row(quality, stage);
      if (max_cultivate === 1) return false;
      const price = firstOf(cultivate_cost);
      sum += price ? amountOf(price) : 0;
      if (price && stage === enhance + steps - 1) return BagData.instance.getCount(price.itemId ?? 0) >= sum;
    }
    return false;
  }

  /** Whether the player has a copy of a pet that has not joined yet. */
  canJoin({ itemId }: ShenChongVo): boolean {
    return this.getCount(itemId) > 0 && !this.getShenchong(itemId);
  }

  /** Whether any of these pets can be raised, or can join the player. */
  canRaise(pets: readonly ShenChongVo[], what: Raised): boolean {
    return pets.some((pet) => {
      const own = this.getShenchong(pet.itemId);
      if (what === 'level') return !!own && this.getLvBol(own);
      return own ? this.getPeiyuBol(own) : this.canJoin(pet);
    });
  }

  setNote(): boolean {
    const { rows } = ShenChongDefinition.instance;
    const hasPieces = BagData.instance.canCompose(ChipKind.pet);
    return hasPieces || this.canRaise(rows, 'level') || this.canRaise(rows, 'enhance');
  }
}

/** Makes a record of a pet from the server's entry and the row of the table. */
export function petOf(entry: PetEntry): ShenChongVo {
  const pet = ShenChongDefinition.instance.getVo(entry.petId);
  initObject(pet, entry);
  pet.level = Number(entry.level ?? 0);
  pet.enhance = Number(entry.enhance ?? 1);
  return pet;
}
