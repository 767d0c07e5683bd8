import {
  type Cast,
  type Change,
  type Header,
  Hurt,
  type Lord,
  type Move,
  type Newcomer,
  type Step,
} from '../../../src/battle/report/reportItems';
import { SECOND } from '../../../src/core/time/units';
import { tuning } from '../tuning';
import { monsterFighter } from './fighters';
import { type BuffOfSkill, type Skill, Target } from './skills';
import { Unit } from './Unit';

/** Time limit of a wave. If enemies still stand by then, the team has lost. */
const LIMIT = 90 * SECOND;
/** Time for the fighters to run in. The client shows no moves during it. */
const ENTRY = 2 * SECOND;
/** Time from one blow to the next, in ms. It is longer after a great skill, which everybody watches. */
const PAUSE = 1900;
const GREAT_PAUSE = 2400;
/** How many ms a side waits after a great skill before it uses the next one. */
const SPOTLIGHT = 1200;
/** How long it takes to walk one point, in ms. */
const PACE = 1.7;
/** How near a fighter with a sword must stand to the enemy. */
const REACH = { x: 90, y: 52 };
/** How much room each fighter needs, and how far they stay from the edges of the screen. */
const ROOM = { x: 60, y: 52 };
const SCREEN = 640;
const EDGE = 40;
/** Targets that fighters with swords walk up to. */
const CLOSE = [Target.nearest, Target.front, Target.row, Target.back];
const FURY_OF_A_BLOW = 25;
const FURY_OF_A_WOUND = 8;
/** How much a point of defence counts against a point of attack. */
const DEFENCE = 2;
/** Each country and the one that it beats: 魏 beats 蜀, 蜀 beats 吴, 吴 beats 魏. */
const BETTER: Partial<Record<number, number>> = { 1: 2, 2: 3, 3: 1 };
/**
 * Tuning value: how many percent more damage a country does to the one that it beats, and how many percent less it
 * takes from it.
 */
const ADVANTAGE = 217;
/** From this time on blows get harder each second, so that no battle drags on. */
const LATE = 20 * SECOND;
const HARDER = 0.06;

/** `T` with these lists always present, for a record that is still being written. */
type Written<T, K extends keyof T> = T & Required<Pick<T, K>>;
type Second = Written<Step, 'moveFighters' | 'skillReleases' | 'buffStates'>;
type Deed = Written<Cast, 'skillResults' | 'buffEffects' | 'addFighters'>;

const happens = (rate: number) => Math.random() < rate;

/** Works a battle out, wave by wave and second by second. */
export class Field {
  readonly report: (Header | Step)[] = [];
  private units: Unit[] = [];
  /** When the current second began. */
  private time = 0;
  /** When the current wave came. */
  private since = 0;
  private step!: Second;
  /** When each side may cast its next great skill. */
  private readonly spotlight: [number, number] = [0, 0];
  private readonly advantage = tuning(ADVANTAGE) / 100;

  constructor(
    private readonly team: readonly Unit[],
    private readonly lords: Partial<Lord>[] = [],
  ) {}

  /** Lets the team fight the next wave. Returns whether it has won. */
  meet(enemies: readonly Unit[]): boolean {
    const isFirst = this.report.length === 0;
    this.units = [...(isFirst ? this.team : this.side(0)), ...enemies];
    const [atkInfo, defInfo] = [this.infoOf(0), this.infoOf(1)];
    this.report.push({ type: 1, time: LIMIT, modeType: 1, totalNum: enemies.length, atkInfo, defInfo });
    this.begin(0);
    this.step.addFighters = (isFirst ? this.units : enemies).map(({ record }) => record);

    const order = [...this.units].sort(() => Math.random() - 0.5);
    order.forEach((unit, i) => {
      unit.goHome();
      unit.next = this.time + ENTRY + (i * PAUSE) / order.length;
    });
    this.since = this.time;
    for (let second = 1; !this.isOver && this.time < this.since + LIMIT; second++) {
      this.time += SECOND;
      this.begin(second);
      this.play();
    }
    this.time += SECOND;
    return this.side(1).length === 0 && this.side(0).length > 0;
  }

  private infoOf(camp: number) {
    const hp = this.side(camp).reduce((sum, unit) => sum + unit.hp, 0);
    return { ...this.lords[camp], hp, curHp: hp };
  }

  private side(camp: number): Unit[] {
    return this.units.filter((unit) => unit.camp === camp && unit.isAlive);
  }

  private get isOver(): boolean {
    return this.side(0).length === 0 || this.side(1).length === 0;
  }

  private begin(reportId: number): void {
    this.step = {
      type: 2,
      reportId,
      valid: reportId > 0,
      moveFighters: [],
      skillReleases: [],
      buffStates: [],
    };
    this.report.push(this.step);
  }

  private play(): void {
    this.feelBuffs();
    while (!this.isOver) {
      const next = this.units.filter((unit) => unit.isAlive).sort((a, b) => a.next - b.next)[0]!;
      if (next.next >= this.time + SECOND) return;
      this.act(next);
    }
  }

  /** Buffs burn or heal their fighters, or end. */
  private feelBuffs(): void {
    for (const unit of this.units) {
      for (const [id, { until, power, isBad, from }] of unit.buffs) {
        if (until <= this.time) unit.buffs.delete(id);
        else if (power) {
          const hurt = isBad ? this.wound(from, unit, power) : this.cure(from, unit, power);
          this.step.buffStates.push(change(from, unit, hurt, isBad ? Hurt.burning : Hurt.healing));
        }
      }
    }
  }

  private act(unit: Unit): void {
    const { fighter } = unit;
    if (unit.is('stun')) {
      unit.next += SECOND / 2;
      return;
    }
    const { great, camp } = unit;
    const isReady = great && unit.fury >= great.fury && !unit.is('silence');
    const skill = isReady && unit.next >= this.spotlight[camp] ? great : unit.skill;
    const targets = this.targetsOf(unit, skill);
    if (!fighter.ranged && CLOSE.includes(skill.target) && this.approach(unit, targets[0], skill)) return;
    this.cast(unit, skill, targets);
    if (skill.isGreat) this.spotlight[camp] = unit.next + SPOTLIGHT;
    unit.next += (skill.isGreat ? GREAT_PAUSE : PAUSE) * (0.9 + Math.random() * 0.2);
  }

  private targetsOf(unit: Unit, { target, isForOwnSide, most }: Skill): Unit[] {
    const isConfused = unit.is('confuse');
    const others = this.side(isForOwnSide !== isConfused ? unit.camp : 1 - unit.camp);
    // Enemies straight ahead count as nearer, so that the fighters do not all crowd round one.
    const distance = ({ x, y }: Unit) => Math.hypot(x - unit.x, 2.5 * (y - unit.y));
    const taunts = (one: Unit) => (!isForOwnSide && one.is('taunt') ? 1 : 0);
    const byDistance = others.sort((a, b) => taunts(b) - taunts(a) || distance(a) - distance(b));
    const some = (test: (one: Unit) => boolean) => {
      const found = byDistance.filter(test);
      return found.length > 0 ? found : byDistance;
    };
    const chosen = {
      [Target.self]: () => [unit],
      [Target.allies]: () => byDistance,
      [Target.weakest]: () => others.sort((a, b) => a.hp / a.most - b.hp / b.most),
      [Target.nearest]: () => byDistance,
      [Target.enemies]: () => byDistance,
      [Target.front]: () => some(({ fighter }) => !fighter.spot.isBehind),
      [Target.back]: () => some(({ fighter }) => fighter.spot.isBehind),
      [Target.row]: () => some(({ fighter }) => fighter.spot.row === byDistance[0]?.fighter.spot.row),
      [Target.random]: () => others.sort(() => Math.random() - 0.5),
    }[target]();
    return chosen.slice(0, most);
  }

  /**
   * Walks up to an enemy who is too far away, or appears behind the enemy lines. Returns whether the fighter has
   * moved.
   */
  private approach(unit: Unit, target: Unit | undefined, skill: Skill): boolean {
    if (!target) return false;
    // A giant lets enemies with swords come to it. Otherwise it would walk into those who stand round it.
    if (unit.fighter.girth && this.side(target.camp).some(({ fighter }) => !fighter.ranged)) return false;
    const [own = 0, other = 0] = [unit.fighter.girth, target.fighter.girth];
    const girth = own + other;
    const reach = REACH.x + girth;
    // There is more room round a giant.
    const spread = REACH.y + girth;
    // `y` is the middle of a fighter. The feet of a giant are lower than that by its girth.
    const level = target.y + other - own;
    if (Math.abs(target.x - unit.x) <= reach && Math.abs(level - unit.y) <= spread) return false;
    const aside = this.asideOf(unit, target);
    const blink = skill.target === Target.back ? 1 : 0;
    const comesOut = !blink && target.meets;
    const meeting = comesOut ? (unit.x + target.x + (unit.camp === 0 ? reach : -reach)) / 2 : target.x;
    const front = unit.camp === 0 ? -1 : 1;
    const place = (side: number, aside: number) => ({
      x: meeting + side * (reach - 6 - 24 * Math.abs(aside)),
      y: level + aside * (spread - 2),
    });
    // First the place that suits the fighter's row, then any with more room, even behind the enemy's back.
    const places = [front, -front].flatMap((side) => [aside, 0, 1, -1].map((one) => place(side, one)));
    const rooms = places.map((one) => this.roomAt(one, unit, target));
    const { x, y } = places[rooms.indexOf(Math.max(...rooms))]!;
    const time = blink ? 200 : Math.round(Math.hypot(x - unit.x, y - unit.y) * PACE);
    const begin = Math.round(unit.next - this.time);
    this.walk(unit, { x, y, begin, time, blink });
    unit.next += time;
    if (comesOut) {
      this.walk(target, { x: meeting, y: target.y, begin, time, blink });
      target.next = Math.max(target.next, unit.next);
    }
    return true;
  }

  /** How much of the room that a fighter needs is free at this place: 1 is all of it. */
  private roomAt({ x, y }: Pick<Unit, 'x' | 'y'>, unit: Unit, target: Unit): number {
    if (x < EDGE || x > SCREEN - EDGE) return 0;
    const others = this.units.filter((one) => one !== unit && one !== target && one.isAlive);
    return Math.min(1, ...others.map((one) => Math.hypot((one.x - x) / ROOM.x, (one.y - y) / ROOM.y)));
  }

  /**
   * Where a fighter stands beside the target: from -1, above it, to 1, below. Attackers keep the order of their rows.
   */
  private asideOf({ camp, fighter }: Unit, target: Unit): number {
    const { girth, spot } = target.fighter;
    if (!girth) return Math.max(-1, Math.min(1, (fighter.spot.row - spot.row) / 2));
    // All attackers of a giant stand in front of it, whatever their rows.
    const rows = this.side(camp)
      .filter((one) => !one.fighter.ranged)
      .map((one) => one.fighter.spot)
      .sort((a, b) => a.y - b.y);
    return rows.length > 1 ? (2 * rows.indexOf(fighter.spot)) / (rows.length - 1) - 1 : 0;
  }

  private walk(unit: Unit, way: Omit<Move, 'fid'>): void {
    this.step.moveFighters.push({ fid: unit.fid, ...way });
    Object.assign(unit, { x: way.x, y: way.y });
  }

  private cast(unit: Unit, skill: Skill, targets: Unit[]): void {
    unit.fury = skill.isGreat ? 0 : Math.min(100, unit.fury + FURY_OF_A_BLOW);
    const cast: Deed = {
      skillId: skill.id,
      fid: unit.fid,
      camp: unit.camp,
      time: Math.max(1, Math.round(unit.next - this.time)),
      type: skill.isGreat ? 1 : 0,
      curFury: unit.fury,
      skillResults: [],
      buffEffects: [],
      addFighters: [],
    };
    this.step.skillReleases.push(cast);
    cast.addFighters = this.summon(unit, skill);
    if (skill.percent) {
      cast.skillResults = targets.flatMap((target) =>
        skill.isForOwnSide ? this.heal(unit, target, skill) : this.strike(unit, target, skill),
      );
    }
    if (skill.buff) this.lay(unit, skill.buff, cast, targets);
  }

  private summon(unit: Unit, { summons }: Skill): Newcomer[] {
    return summons.map((monster, i) => {
      const called = new Unit(
        monsterFighter(monster, unit.fighter.spot, Number(unit.fighter.look.level)),
        unit.camp,
      );
      // With this type the client does not count the summoned monster as part of the wave.
      Object.assign(called.fighter.look, { monster_type: 2, showReward: false });
      Object.assign(called, { x: unit.x, y: unit.y + (i % 2 ? 70 : -70), next: unit.next + PAUSE });
      this.units.push(called);
      return called.record;
    });
  }

  private heal(unit: Unit, target: Unit, { percent, buff }: Skill): Change {
    const isCleansing = buff?.act === 'cleanse';
    if (isCleansing) for (const [id, { isBad }] of target.buffs) if (isBad) target.buffs.delete(id);
    const healed = this.cure(unit, target, unit.of('att') * percent * (1 + unit.rate('heal')));
    return change(unit, target, healed, isCleansing ? Hurt.cleansing : Hurt.healing);
  }

  private strike(unit: Unit, target: Unit, { percent, isGreat }: Skill): Change[] {
    const { magic, country } = unit.fighter;
    if (!happens(unit.rate('hit', 10000) - target.rate('miss')))
      return [change(unit, target, 0, Hurt.dodged)];
    const attack = unit.of('att');
    const defence = target.of(magic ? 'm_def' : 'def');
    let power = ((attack * attack) / (attack + DEFENCE * defence)) * percent * (0.9 + Math.random() * 0.2);
    power *= 1 - target.rate(magic ? 'mrd' : 'prd');
    power *= 1 + (HARDER * Math.max(0, this.time - this.since - LATE)) / SECOND;
    if (isGreat) power *= 1 + unit.rate('skill_add') - target.rate('skill_res');
    const restrain = BETTER[country] === target.fighter.country;
    if (restrain) power *= 1 + this.advantage;
    if (BETTER[target.fighter.country] === country) power *= 1 - this.advantage;

    let type = Hurt.blow;
    if (happens(unit.rate('crt') - target.rate('crt_res'))) {
      type = Hurt.critical;
      power *= unit.rate('cdmg', 15000);
    } else if (happens(target.rate('block') - unit.rate('block_res'))) {
      type = Hurt.blocked;
      power /= 2;
    }
    const hurt = this.wound(unit, target, power);
    const changes: Change[] = [{ ...change(unit, target, hurt, type), rt: 1, restrain }];
    const drunk = this.cure(unit, unit, -hurt * unit.rate('leech'));
    if (drunk) changes.push(change(unit, unit, drunk, Hurt.healing));
    return changes;
  }

  private wound(from: Unit, target: Unit, power: number): number {
    const hurt = target.change(-Math.max(1, power));
    from.damage -= hurt;
    target.fury = Math.min(100, target.fury + FURY_OF_A_WOUND);
    return hurt;
  }

  private cure(from: Unit, target: Unit, power: number): number {
    const healed = target.change(power);
    from.healing += healed;
    return healed;
  }

  /**
   * Good buffs go to the caster first, then to others on the same side. Bad buffs go to the skill's targets, but not
   * to those who dodged it.
   */
  private lay(unit: Unit, buff: BuffOfSkill, cast: Deed, targets: Unit[]): void {
    const { id, act, effect, isBad, ms, percent } = buff;
    const missed = cast.skillResults.filter(({ type }) => type === Hurt.dodged).map(({ fid }) => fid);
    const near = isBad ? targets : [unit, ...this.side(unit.camp).filter((ally) => ally !== unit)];
    for (const target of near.slice(0, buff.most)) {
      const lands = !isBad || (!missed.includes(target.fid) && happens(buff.chance + unit.rate('control')));
      if (!target.isAlive || !lands) continue;
      if (act === 'calm') target.fury = Math.max(0, target.fury - 30);
      const until = unit.next + ms;
      target.buffs.set(id, { act, effect, isBad, from: unit, until, power: percent * unit.of('att') });
      cast.buffEffects.push({ fid: target.fid, buffId: id, round: ms, rid: unit.fid });
    }
  }
}

function change(from: Unit, { fid, hp, fury }: Unit, hurt: number, type: Hurt): Change {
  return { fid, rid: from.fid, hurt, curHp: hp, curFury: fury, type };
}
