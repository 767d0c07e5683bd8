import { BossData } from '../campaign/BossData';
import { Data, watched } from '../core/mvc/Data';
import { panel } from '../core/panels';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import { only } from '../core/util/only';
import type { Point } from '../engine';
import type { HeroVo } from '../heroes/HeroVo';
import { RoleData } from '../heroes/RoleData';
import { type Thing, thingsOf } from '../ui/cells/things';
import { isHeld } from '../ui/holdings';
import { JiBanDefinition, type JiBanVo, SKILLS, type SkillType } from './JiBanDefinition';
import type { Grade } from './JiBanGqDefinition';
import { JiBanLvDefinition } from './JiBanLvDefinition';

/** The counter for today's bond battles. */
export const BATTLES = 113;
const HERO_MISSING = 1009502;

/** A level, and the experience towards the next one. */
export interface Progress {
  level: number;
  exp: number;
}

/** A hero of the garden who walks to a new place. */
export interface Move extends Point {
  heroId: number;
}

/** The bond battle of a hero, for fighting it again. */
export interface BondBattle {
  bond: number;
  heroId: number;
}

/**
 * State and rules of the garden and of the bonds between heroes. Heroes are identified by their table ids. The
 * banquet has its own state, `BanquetData`.
 */
export class JiBanData extends Data {
  static get instance(): JiBanData {
    return only(JiBanData);
  }

  // The garden

  level = 0;
  lvExp = 0;
  /** Levels whose gift the player has claimed. */
  arrRw: number[] = [];
  /** The heroes in the garden, and where they are. */
  roleList: Readonly<Record<number, Point>> = {};
  /** The heroes who moved with the server's last push. */
  rolePosList: Move[] = [];
  /** Rises when the server has sent the garden. */
  @watched update = 0;
  /** Rises when heroes move. */
  @watched mainupdate = 0;

  // The bonds

  /** Ids of the bonds at the highest level. */
  jibanArr: number[] = [];
  /** Ids of the bonds that the server marks with a red dot. */
  noteArr: number[] = [];
  /** Experience and level of each bond. Bonds that were never raised are missing. */
  herojbanList: Readonly<Record<number, number | undefined>> = {};
  herojbanList1: Readonly<Record<number, number | undefined>> = {};
  /** Rises when the server has sent all bonds. */
  @watched update1 = 0;

  /** The bond that the player looks at, with its five skills. */
  jibanId = 0;
  jibanSkill: Readonly<Partial<Record<SkillType, Progress>>> = {};
  jibanLv = 0;
  jibanExp = 0;
  /** Rises when the server has sent the bond that the player looks at. */
  @watched update2 = 0;
  /** The skill of the last reply to a raise. The player may have selected another one by now. */
  raised: { type: SkillType; yokeMainId: number } | undefined;
  /** Whether the last raise was a lucky one, and whether it gave the bond a new level. */
  baojiBool = false;
  jibanLvUp = false;
  /** Rise when a skill was raised, and when the raise was refused or its reply was lost. */
  @watched effupdate = 0;
  @watched effrefused = 0;

  // The bond battles

  /** The difficulty that is selected for each hero's next battle. */
  mqlvList: Record<number, Grade | undefined> = {};
  /** How many battles each hero has left today. */
  mqZhdNum: Readonly<Record<number, number | undefined>> = {};
  /** Rises when the server has sent the heroes' battles. */
  @watched update3 = 0;
  /** Rises when the number of battles left today is known. */
  @watched numChange = 0;
  /** Whether battles repeat automatically until none is left. */
  isZhdou = false;
  /** The battle that the player has started. */
  isZhdouXX: BondBattle | undefined;

  /**
   * Whether the player has both heroes who form the bond. With `showNote`, a message names each missing hero,
   * including the third one.
   */
  jibanBol({ heroIds, couple }: JiBanVo, showNote = false): boolean {
    if (showNote)
      for (const hero of heroIds.filter((id) => !isOwned(id)))
        panel('ErrorCode')?.addLanguage(HERO_MISSING, UnitDefinition.instance.getHero(hero).name);
    return couple.length !== 1 && couple.every(isOwned);
  }

  /** Whether a skill of the bond can be raised now. */
  canRaise(bond: JiBanVo): boolean {
    if (this.jibanArr.includes(bond.id) || !this.jibanBol(bond)) return false;
    return SKILLS.some((skill) => canAfford(bond, skill));
  }

  /** Like `canRaise`, but for the bond of a hero. */
  jibanUpEnough({ heroId }: HeroVo): boolean {
    const bond = JiBanDefinition.instance.getVoByHeroid(heroId);
    return !!bond && this.canRaise(bond);
  }

  /** The bonds of a country, or all bonds for 0. Complete ones come first, then those that lack one hero. */
  getHeros(country = 0): JiBanVo[] {
    const units = UnitDefinition.instance.list;
    const bonds = JiBanDefinition.instance
      .getList()
      .filter(({ heroIds: [first = 0] }) => country === 0 || units[first]?.country === country);
    const rank = ({ couple }: JiBanVo) => Math.min(2, couple.filter((id) => !isOwned(id)).length);
    return bonds
      .map((bond) => ({ bond, rank: rank(bond) }))
      .sort((a, b) => a.rank - b.rank)
      .map(({ bond }) => bond);
  }

  // Red dots

  /** Whether a bond battle is left today. */
  getNote(): boolean {
    return FunVo.isOpen(Fun.bondBattles) && BossData.instance.getWanjNum(BATTLES) > 0;
  }

  /** Whether a bond can be raised. */
  setNote2(): boolean {
    return FunVo.isOpen(Fun.bonds) && this.noteArr.some((id) => !this.jibanArr.includes(id));
  }

  /** Whether a gift of the garden can be claimed. */
  setNote3(): boolean {
    if (!FunVo.isOpen(Fun.banquet)) return false;
    return JiBanLvDefinition.instance.gifts.some(({ level }) => this.hasGift(level));
  }

  /** Whether the gift for this level can be claimed. */
  hasGift(level: number): boolean {
    return level <= this.level && !this.arrRw.includes(level);
  }
}

const isOwned = (heroId: number) => RoleData.instance.getHeroByHeroId(heroId) !== null;

const prices = new Map<string, readonly Thing[]>();

/**
 * The price for raising a skill once: a gift and copper. The result is cached, because red dots ask for many, so
 * callers must not change it.
 */
export function priceOf(bond: JiBanVo, skill: SkillType): readonly Thing[] {
  const price = bond.costOf(skill);
  const known = prices.get(price) ?? thingsOf(price);
  if (known.length > 0) prices.set(price, known);
  return known;
}

/** Whether the player can pay for raising this skill. */
export function canAfford(bond: JiBanVo, skill: SkillType): boolean {
  return priceOf(bond, skill).every((thing) => isHeld(thing));
}
