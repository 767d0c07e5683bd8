import type { Newcomer } from '../../../src/battle/report/reportItems';
import type { Attributes } from '../heroes/power';
import type { Fighter } from './fighters';
import { type Skill, skillOf } from './skills';

/** The right side is the mirror image of the left one: the `x` of a spot and of its image add up to this. */
const MIRROR = 672;

/** An effect that lasts for a while. */
export interface Buff {
  /** What the buff does besides changing attributes: "stun", "burn", … */
  act: string;
  /** How the buff changes attributes, such as `att_percent`, in hundredths of a percent. */
  effect: Attributes;
  isBad: boolean;
  /** Health that the buff takes or gives each second, and the fighter who gets the credit. */
  power: number;
  from: Unit;
  until: number;
}

let latest = 0;

/** A fighter on the battlefield. */
export class Unit {
  readonly fid = ++latest;
  readonly most: number;
  readonly before: number;
  hp: number;
  fury: number;
  x = 0;
  y = 0;
  /** When the fighter acts again. */
  next = 0;
  damage = 0;
  healing = 0;
  readonly buffs = new Map<number, Buff>();
  readonly skill: Skill;
  readonly great: Skill | undefined;

  constructor(
    readonly fighter: Fighter,
    readonly camp: 0 | 1,
  ) {
    this.most = Math.round(fighter.attributes.hp ?? 1);
    this.before = Math.min(this.most, fighter.health ?? this.most);
    this.hp = this.before;
    this.fury = fighter.attributes.fury_base ?? 0;
    this.skill = skillOf(fighter.skill, 1);
    this.great = fighter.great ? skillOf(fighter.great, fighter.greatLevel) : undefined;
    this.goHome();
  }

  goHome(): void {
    this.x = this.homeX;
    this.y = this.fighter.spot.y;
  }

  private get homeX(): number {
    const { x } = this.fighter.spot;
    return this.camp === 0 ? x : MIRROR - x;
  }

  /**
   * Whether the fighter walks towards an attacker. Only those with a sword who still stand in the front column do,
   * and never a giant.
   */
  get meets(): boolean {
    const { ranged, girth, spot } = this.fighter;
    return !ranged && !girth && !spot.isBehind && this.x === this.homeX && !this.is('stun');
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }

  is(act: string): boolean {
    return [...this.buffs.values()].some((buff) => buff.act === act);
  }

  /** An attribute, with all buffs that raise or lower it now. */
  of(code: string, usual = 0): number {
    let percent = 0;
    for (const { effect } of this.buffs.values()) percent += effect[`${code}_percent`] ?? 0;
    return (this.fighter.attributes[code] ?? usual) * (1 + percent / 10000);
  }

  /** Like `of`, but for attributes that the tables give in hundredths of a percent: 1 is 100 %. */
  rate(code: string, usual = 0): number {
    return this.of(code, usual) / 10000;
  }

  /** Gives health, or takes it if `by` is negative. Returns by how much the health has really changed. */
  change(by: number): number {
    const before = this.hp;
    this.hp = Math.max(0, Math.min(this.most, before + Math.round(by)));
    if (!this.isAlive) this.buffs.clear();
    return this.hp - before;
  }

  get record(): Newcomer {
    const { fid, camp, x, y, hp, most, fury, fighter } = this;
    return { ...fighter.look, fid, camp, x, y, curHp: hp, maxHp: most, curFury: fury };
  }
}
