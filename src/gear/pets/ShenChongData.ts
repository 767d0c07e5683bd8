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
/** The red dot of cultivation waits until so many steps can be paid. */
const STEPS_AHEAD = 580;

/** What attribute strings give together, percentages worked into what they raise: first the plain values, then the rest. */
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

/** The same in one list. */
export const mergeAttributes = (...effects: string[]): Attribute[] => sumOfPet(effects).flat();

/** What can be raised about a pet. */
export type Raised = 'level' | 'enhance';

/** The player's pets, and the copies of pets that lie in his bag. */
export class ShenChongData extends Data {
  static get instance(): ShenChongData {
    return only(ShenChongData);
  }

  readonly shenChList: ShenChongVo[] = [];
  /** The best first. */
  readonly shenChBagList: ShenChongVo[] = [];
  /** The power of all pets, as the player last saw it; not known before they have been asked for. */
  powerNum: number | undefined;

  /** The group of pets that the window shows, and the pet in it, from 1 on. */
  anNiu2 = 0;
  anNiu3 = 1;
  /** Whom the last answer was about. Another pet may show by then. */
  shenchId = 0;

  /** The player's pets have changed. */
  @watched update = 0;
  /** One has joined the player. */
  @watched joined = 0;
  /** One has gained a level. */
  @watched lvUpdate = 0;
  /** One has been cultivated. */
  @watched peiyUpdate = 0;
  /** One has learned something that the player may keep. */
  @watched rolled = 0;
  /** He has kept it. */
  @watched kept = 0;
  /** He has locked a skill or unlocked it, or the server has refused it. */
  @watched locked = 0;

  /** The window begins with the first pet of all. */
  chooseFirst(): void {
    this.anNiu2 = ShenChongDefinition.instance.rows[0]?.group ?? 0;
    this.anNiu3 = 1;
  }

  // In the bag

  getCount(petId: number): number {
    return this.shenChBagList.find(({ itemId }) => itemId === petId)?.num ?? 0;
  }

  /** Takes in how many copies of a pet there are now. */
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

  // The player's own

  /** The player's pet of a kind, if he has it. */
  getShenchong(petId: number): ShenChongVo | undefined {
    return this.shenChList.find(({ itemId }) => itemId === Number(petId));
  }

  /** Takes in all pets of the player. */
  setPets(entries: readonly PetEntry[]): void {
    this.shenChList.length = 0;
    this.shenChList.push(...entries.map(petOf));
    this.powerNum = this.getAllZdl();
    this.update++;
  }

  /** A pet has joined the player. */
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

  /** What a pet would learn in place of its skills. */
  getjihuonum1(petId: number, newSkillInfo: string): void {
    this.shenchId = petId;
    Object.assign(this.getShenchong(petId) ?? {}, { newSkillInfo });
    this.rolled++;
  }

  /** It learns that. */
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

  /** How much stronger all pets are than when this was last asked. */
  takeGain(): number {
    const power = this.getAllZdl();
    const gain = power - (this.powerNum ?? power);
    this.powerNum = power;
    return Math.max(0, gain);
  }

  // Groups

  /** The grade of a group's bonus. It takes all pets of the group; 0 for none. */
  getGuWulv(group: number): number {
    const pets = ShenChongDefinition.instance.getType(group).map(({ itemId }) => this.getShenchong(itemId));
    const lowest = Math.min(...pets.map((pet) => pet?.level ?? -1));
    return pets.length === 0
      ? 0
      : ShenChongGuWuDefinition.instance.rows.filter(({ level }) => level <= lowest).length;
  }

  /** How many groups are complete. */
  getNum(): number {
    const { instance } = ShenChongDefinition;
    const isComplete = ([group]: [number, string]) =>
      instance.getType(group).every(({ itemId }) => this.getShenchong(itemId));
    return instance.getGroup().filter(isComplete).length;
  }

  // Power

  /** What a pet gives: the plain values, and the others. Its group's bonus is that of this player's pets. */
  getZdl({ level, quality, enhance, skillInfo, group }: ShenChongVo): [Attribute[], Attribute[]] {
    const skills = skillInfo ? skillInfo.split(';') : [];
    return sumOfPet([
      ShenChongLvDefinition.instance.row(level, quality).effect,
      ShenChongPeiYuDefinition.instance.row(quality, enhance).effect,
      ...skills.map((skill) => ShenChongSkillDefinition.instance.row(skill).effect),
      ShenChongGuWuDefinition.instance.row(this.getGuWulv(group)).inspire,
    ]);
  }

  /** What all pets give together. */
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

  /** What a pet of a quality has at its best. */
  getBest(quality: number): Attribute[] {
    const stages = ShenChongPeiYuDefinition.instance;
    const levels = ShenChongLvDefinition.instance;
    return mergeAttributes(
      stages.row(quality, stages.getMaxStage(quality)).effect,
      levels.row(levels.getMaxLevel(quality), quality).effect,
    );
  }

  // Red dots

  /** A pet of the player's can gain a level. */
  getLvBol({ itemId, level, quality }: ShenChongVo): boolean {
    const row = ShenChongLvDefinition.instance.row(level, quality);
    return row.quality > 0 && row.max_level !== 1 && this.getCount(itemId) >= row.cost;
  }

  /** It can be cultivated, and not only once if so is set. */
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

  /** A pet that the player has not got yet could join him. */
  canJoin({ itemId }: ShenChongVo): boolean {
    return this.getCount(itemId) > 0 && !this.getShenchong(itemId);
  }

  /** Whether something can be done for one of these pets. */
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

/** A pet that somebody owns, as the server tells of it, with what the table knows. */
export function petOf(entry: PetEntry): ShenChongVo {
  const pet = ShenChongDefinition.instance.getVo(entry.petId);
  initObject(pet, entry);
  pet.level = Number(entry.level ?? 0);
  pet.enhance = Number(entry.enhance ?? 1);
  return pet;
}
