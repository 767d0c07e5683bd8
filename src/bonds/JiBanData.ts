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

/** The daily bond battles. */
export const BATTLES = 113;
const HERO_MISSING = 1009502;

/** How far something has come: its level, and the experience in it. */
export interface Progress {
  level: number;
  exp: number;
}

/** A hero of the garden goes somewhere. */
export interface Move extends Point {
  heroId: number;
}

/** What is to be fought again: a hero, for a bond. */
export interface BondBattle {
  bond: number;
  heroId: number;
}

/**
 * The garden, and the bonds between heroes: what the server has told, and the rules. Heroes are named by their ids in
 * the table. The banquet has its own, `BanquetData`.
 */
export class JiBanData extends Data {
  static get instance(): JiBanData {
    return only(JiBanData);
  }

  // The garden

  level = 0;
  lvExp = 0;
  /** Levels whose gift the player has taken. */
  arrRw: number[] = [];
  /** Who is there, and where. */
  roleList: Readonly<Record<number, Point>> = {};
  /** Who goes where, since the server last told. */
  rolePosList: Move[] = [];
  /** Rises when the server has told of the garden. */
  @watched update = 0;
  /** Rises when somebody goes. */
  @watched mainupdate = 0;

  // The bonds

  /** Those that can rise no further. */
  jibanArr: number[] = [];
  /** Those that the server marks with a red dot. */
  noteArr: number[] = [];
  /** How far each has come, by its id. Those that nobody has raised are missing. */
  herojbanList: Readonly<Record<number, number | undefined>> = {};
  herojbanList1: Readonly<Record<number, number | undefined>> = {};
  /** Rises when the server has told of all bonds. */
  @watched update1 = 0;

  /** The one that is looked at, with its five skills. */
  jibanId = 0;
  jibanSkill: Readonly<Partial<Record<SkillType, Progress>>> = {};
  jibanLv = 0;
  jibanExp = 0;
  /** Rises when they are known. */
  @watched update2 = 0;
  /** The skill that the server has answered about last. The player may have chosen another one by now. */
  raised: { type: SkillType; yokeMainId: number } | undefined;
  /** The last stroke was a lucky one; it has brought a new level. */
  baojiBool = false;
  jibanLvUp = false;
  /** Rises when a skill was raised, and when the server has refused it or nobody knows. */
  @watched effupdate = 0;
  @watched effrefused = 0;

  // The bond battles

  /** How hard a hero's next one is. */
  mqlvList: Record<number, Grade | undefined> = {};
  /** How many are left for him today. */
  mqZhdNum: Readonly<Record<number, number | undefined>> = {};
  /** Rises when they are known. */
  @watched update3 = 0;
  /** Rises when it is known how many there are left for all. */
  @watched numChange = 0;
  /** They go on until none is left. */
  isZhdou = false;
  /** The one that the player has gone into. */
  isZhdouXX: BondBattle | undefined;

  /**
   * Whether the player has the heroes who make a bond. With `showNote` he reads who is missing, the third one too.
   */
  jibanBol({ heroIds, couple }: JiBanVo, showNote = false): boolean {
    if (showNote)
      for (const hero of heroIds.filter((id) => !isOwned(id)))
        panel('ErrorCode')?.addLanguage(HERO_MISSING, UnitDefinition.instance.getHero(hero).name);
    return couple.length !== 1 && couple.every(isOwned);
  }

  /** Whether a skill of the bond could be raised now. */
  canRaise(bond: JiBanVo): boolean {
    if (this.jibanArr.includes(bond.id) || !this.jibanBol(bond)) return false;
    return SKILLS.some((skill) => canAfford(bond, skill));
  }

  /** The same for the bond of a hero. */
  jibanUpEnough({ heroId }: HeroVo): boolean {
    const bond = JiBanDefinition.instance.getVoByHeroid(heroId);
    return !!bond && this.canRaise(bond);
  }

  /** The bonds of a country, or all for 0: first those whose heroes the player has, then those of which he has one. */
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

  /** A bond battle is left for today. */
  getNote(): boolean {
    return FunVo.isOpen(Fun.bondBattles) && BossData.instance.getWanjNum(BATTLES) > 0;
  }

  /** A bond can be raised. */
  setNote2(): boolean {
    return FunVo.isOpen(Fun.bonds) && this.noteArr.some((id) => !this.jibanArr.includes(id));
  }

  /** A gift of the garden waits. */
  setNote3(): boolean {
    if (!FunVo.isOpen(Fun.banquet)) return false;
    return JiBanLvDefinition.instance.gifts.some(({ level }) => this.hasGift(level));
  }

  /** The player has reached that level and not taken its gift. */
  hasGift(level: number): boolean {
    return level <= this.level && !this.arrRw.includes(level);
  }
}

const isOwned = (heroId: number) => RoleData.instance.getHeroByHeroId(heroId) !== null;

const prices = new Map<string, readonly Thing[]>();

/** What it takes to raise a skill once: a gift, and copper. For reading only: red dots ask for many. */
export function priceOf(bond: JiBanVo, skill: SkillType): readonly Thing[] {
  const price = bond.costOf(skill);
  const known = prices.get(price) ?? thingsOf(price);
  if (known.length > 0) prices.set(price, known);
  return known;
}

/** Whether the player has that. */
export function canAfford(bond: JiBanVo, skill: SkillType): boolean {
  return priceOf(bond, skill).every((thing) => isHeld(thing));
}
