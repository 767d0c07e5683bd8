import { FristZhdData } from '../../contest/peak/FristZhdData';
import { later } from '../../core/mvc/life';
import { getRewardNum } from '../../core/tables/rewards';
import { SkillDefinition, type SkillVo } from '../../core/tables/SkillDefinition';
import { Container, cancel, clock, type Point, tween } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import type { HurtVo } from '../report/HurtVo';
import { Hurt, type Move, Way } from '../report/reportItems';
import { UnitRewardDefinition } from '../report/UnitRewardDefinition';
import { type FighterVo, REPORT_CD, type SkillReleaseVo, type WarReportVo } from '../report/WarReportVo';
import { WarData } from '../WarData';
import { WarType } from '../WarType';
import { blowOf, FULL_SCREEN, PictureAt, SkillType, TO_GREAT, toReach } from './blows';
import { DropUtil } from './DropUtil';
import type { MapBgPanel } from './MapBgPanel';
import type { Overlay } from './overlays';
import { prepare } from './prepare';
import { WarEffectLayer } from './WarEffectLayer';
import { MACHINES, WarUnit } from './WarUnit';

/** y of the field on the screen. Positions in a report are relative to the field. */
const WARY = 290;

/** ms until the next look for a turn when the server has sent nothing more. */
const POLL = 100;
/** Shortens turns to this share while the playback is behind the server. */
const HURRY = 0.3;
/** ms that the heroes march to the next enemies, and ms that they wait before. */
const MARCH = 1400;
const BREATH = 400;
const SCREEN = 640;
/** ms from the start of a second until burning and healing show. */
const BUFF = 320;
const TICK = 400;
/** ms from the cast of a skill until the earth shakes. The skill's delay comes on top. */
const TO_SHAKE = 200;
/** A fighter shows at most one mark of a blow in this many ms. */
const MARK_EVERY = 350;
/** `act_range` of fighters who attack from afar. */
const AFAR = 2;
/** Where a skill repeats its picture, relative to the caster: forward and down. */
const AROUND = [
  [0, -100],
  [0, 100],
  [100, 0],
  [-100, 0],
] as const;
/** Figures taller than this are drawn in front of the others. */
const GIANT = 250;
/** ms from the last blow until its loot lies on the ground. */
const TO_LOOT = 700;
/** ms in which the field fades out while the result fades in. */
const LEAVING = 160;
/** Traps. They stay for one wave only. */
const TRAPS = ['dici', 'dihuo'];

/** Types of changes that remove all harmful buffs, or all helpful ones. */
const CLEANSES = { bad: Hurt.cleansing, good: 14 };

/** The field of one battle. Plays the report turn by turn. */
export class WarLayer extends Container {
  private readonly war = WarData.instance;
  private readonly units = new Map<number, WarUnit>();
  private readonly loot = this.addChild(new DropUtil());
  private readonly field = this.addChild(new Container());
  private effects = this.addChild(new WarEffectLayer());
  private timer = 0;
  /** Numbers the changes of health in the order of the report. */
  private changes = 0;
  /** Whether a turn was due while the battle was paused. */
  private isHeld = false;
  /** Whether the next fighters who enter are a new wave. A wave marches onto the field. */
  private awaitsWave = true;
  /** When the last blow dealt so far lands. */
  private lands = 0;

  constructor(
    private readonly land: MapBgPanel,
    private readonly overlays: readonly Overlay[],
  ) {
    super();
    this.y = WARY;
    this.field.touchEnabled = false;
    this.field.touchChildren = false;
  }

  start(): void {
    this.next();
    this.tick();
  }

  /** Goes on after a pause. */
  resume(): void {
    if (!this.isHeld || this.war.pause) return;
    this.isHeld = false;
    this.next();
  }

  private due(): void {
    if (this.war.pause) this.isHeld = true;
    else this.next();
  }

  private next(): void {
    const { war } = this;
    const pace = war.isLate && GuideData.instance.isEnd() ? HURRY : 1;
    cancel(this.timer);
    // If this turn throws an error, the next one still comes.
    this.timer = this.in(REPORT_CD, this.due);
    const turn = war.nextReport();
    if (war.warEnd) return;
    if (turn?.report) this.begin(turn.report, turn.header !== undefined);
    if (turn) this.cast(turn.cast);
    cancel(this.timer);
    this.timer = this.in(turn ? turn.cast.decTime * pace : POLL, this.due);
  }

  /** Runs `fn` after a time at the battle's speed, unless the battle has left the screen by then. */
  private in(ms: number, fn: (this: WarLayer) => void): number {
    return later<WarLayer>(this, this.war.getJiasuNum(ms), fn);
  }

  /** Like `in`, but only if the fighter is still on the field by then. */
  private inFor(unit: WarUnit, ms: number, fn: () => void): void {
    this.in(ms, () => {
      if (this.units.get(unit.vo.fid) === unit) fn();
    });
  }

  // Fighters who enter and leave

  private begin(report: WarReportVo, isWave: boolean): void {
    const isFirst = this.units.size === 0;
    if (isWave) this.makeRoom(report);
    this.awaitsWave ||= isWave;
    const fresh = report.addFighters.map((vo) => this.add(vo));
    for (const unit of fresh) unit.steps = stepsOf(unit.vo);
    this.sort();
    let wait = 0;
    if (this.awaitsWave && fresh.length > 0) {
      this.awaitsWave = false;
      this.enter(fresh, isFirst);
      // Loads the fighters who come next. A new team appears without a march, so there is no time to load it later.
      prepare(...this.war.newcomers);
      // The march begins after this pause, and would undo moves that begin before it.
      if (!isFirst) wait = BREATH;
    }
    for (const move of report.moveFighters) this.move(move, wait);
    const order = ++this.changes;
    if (report.buffStates.length > 0) {
      this.expect(BUFF);
      this.in(BUFF, () => {
        for (const change of report.buffStates) this.feel(change, order);
      });
    }
    for (const fid of report.removeFids) this.vanish(fid);
    for (const [fid, ids] of Object.entries(report.removeBuffs))
      for (const id of [ids].flat()) this.units.get(Number(fid))?.removeBuff(id);
  }

  private makeRoom({ addFighters }: WarReportVo): void {
    const { isPvp, isShowPve, isType13 } = this.war;
    // Between players the next fight begins on an empty field.
    if (isType13 || (isPvp && addFighters.some(({ camp }) => camp === 0))) this.clear();
    if (isShowPve) for (const { vo } of this.units.values()) if (TRAPS.includes(vo.pic)) this.remove(vo.fid);
    this.loot.flyDrops();
  }

  private add(vo: FighterVo): WarUnit {
    this.remove(vo.fid);
    const unit = this.field.addChild(new WarUnit(vo));
    this.units.set(vo.fid, unit);
    prepare(vo);
    return unit;
  }

  private enter(fresh: WarUnit[], isFirst: boolean): void {
    const { war } = this;
    for (const overlay of this.overlays) overlay.enter?.();
    if (war.isType13) EffectUtil.playMc(`fight${war.warRound}`, SCREEN / 2, 450 - WARY, this.effects);
    if (war.isPvp) return;
    for (const unit of fresh) unit.visible = unit.vo.camp === 0;
    if (isFirst) this.march(fresh, true);
    else this.in(BREATH, () => this.march(fresh, false));
  }

  /** The heroes run while the land moves past them and brings the enemies. */
  private march(fresh: WarUnit[], isFirst: boolean): void {
    const ms = this.war.getJiasuNum(MARCH);
    this.land.march(ms);
    for (const unit of this.units.values()) {
      if (unit.vo.camp === 0) {
        unit.facing = 1;
        unit.run(unit.home, ms);
        if (!isFirst) continue;
        unit.body.alpha = 0;
        tween(unit.body).to({ alpha: 1 }, this.war.getJiasuNum(990));
        this.effects.play('out', { x: unit.x, y: unit.y + 52 });
      } else if (fresh.includes(unit)) {
        unit.visible = true;
        const { x } = unit;
        unit.x = x + SCREEN;
        tween<WarUnit>(unit).to({ x }, ms);
      }
    }
  }

  private move({ fid, x, y, begin, time, blink = Way.walks }: Move, wait: number): void {
    const unit = this.units.get(fid);
    if (!unit) return;
    unit.goal = { x, y };
    this.inFor(unit, Math.max(begin, wait), () => {
      const ms = this.war.getJiasuNum(time);
      const isOwnWill = blink === Way.walks || blink === Way.appears;
      if (isOwnWill && x !== unit.x) unit.facing = x < unit.x ? -1 : 1;
      if (blink === Way.appears) {
        this.effects.play('out', unit, unit.facing);
        unit.jump({ x, y });
        this.sort();
      } else if (isOwnWill) unit.run({ x, y }, ms, () => this.sort());
      else unit.slide({ x, y }, ms, () => this.sort());
    });
  }

  private vanish(fid: number): void {
    const unit = this.units.get(fid);
    if (unit) this.effects.play('xiaoshi', unit, unit.facing);
    this.remove(fid);
  }

  private remove(fid: number): void {
    const unit = this.units.get(fid);
    if (!unit) return;
    this.units.delete(fid);
    this.field.removeChild(unit);
  }

  /** Removes all fighters, with their numbers and effects. */
  clear(): void {
    this.units.clear();
    this.field.removeChildren();
    this.removeChild(this.effects);
    this.effects = this.addChild(new WarEffectLayer());
  }

  /** Fades the field out when the result appears over it. */
  leave(): void {
    tween(this.field)
      .to({ alpha: 0 }, LEAVING)
      .call(() => this.clear());
  }

  /** Draws fighters lower on the screen in front of those above. */
  private sort(): void {
    const depth = ({ vo, y }: WarUnit) => y + (vo.pic_size > GIANT ? 10_000 : 0);
    this.field.sortChildren((a, b) => depth(a as WarUnit) - depth(b as WarUnit));
  }

  private tick(): void {
    for (const unit of this.units.values())
      for (const picture of unit.tick(TICK)) this.effects.play(picture, unit, unit.facing);
    this.in(TICK, this.tick);
  }

  // Skills and what they do

  private cast(cast: SkillReleaseVo): void {
    const caster = this.units.get(cast.fid);
    if (!cast.skillId || !caster) return;
    const skill = SkillDefinition.instance.row(cast.skillId);
    const isGreat = skill.type === SkillType.great;
    // Skills that come from gear or from bonds don't change the caster's pose.
    if (skill.type <= SkillType.great) {
      this.turn(caster, cast);
      caster.play(skill.type === SkillType.attack ? 'gongji' : 'shifa');
    }
    caster.setFury(cast.curFury);
    if (isGreat) for (const overlay of this.overlays) overlay.greatSkill?.(skill, caster.vo);
    if (skill.type >= SkillType.great) this.display(caster, skill);
    this.layBuffs(caster, skill, cast);
    for (const fid of cast.removeFids) this.remove(fid);
    for (const [i, change] of cast.skillResults.entries())
      this.strike(caster, skill, change, i, cast.type === 1);
    for (const vo of cast.addFighters)
      this.effects.play('out', { x: vo.x, y: vo.y + 52 }, this.add(vo).facing);
    if (cast.addFighters.length > 0) this.sort();
  }

  /** Turns the caster around if all targets are behind. */
  private turn(caster: WarUnit, { skillResults }: SkillReleaseVo): void {
    let side: number = 0;
    for (const { fid } of skillResults) {
      side = Math.sign((this.units.get(fid)?.x ?? caster.x) - caster.x);
      if (side === 0 || side === caster.facing) return;
    }
    if (side !== 0) caster.facing = side > 0 ? 1 : -1;
  }

  /** Shows the effects of a skill that play only once, however many targets it has. */
  private display(caster: WarUnit, skill: SkillVo): void {
    const { pic, pic_type, pic_num, interval, isFly, eff_type, start_eff, shake_screen, delay } = skill;
    const { x, y, facing } = caster;
    if (pic && pic_type !== PictureAt.target && interval <= 0 && !isFly) {
      const middle = { x: SCREEN / 2, y: (this.stage?.height ?? 0) / 2 - WARY };
      const at = pic_type === PictureAt.caster ? caster : middle;
      if (eff_type === FULL_SCREEN) this.effects.playGreat(pic, at, facing);
      else this.effects.play(pic, at, facing);
      for (const [right, down] of AROUND.slice(0, Math.max(0, pic_num - 1)))
        this.effects.play(pic, { x: x + right * facing, y: y + down }, facing);
    }
    if (start_eff) this.effects.play(start_eff, caster, facing);
    const breath = skill.type === SkillType.great ? TO_GREAT : 0;
    if (shake_screen) this.land.shark(TO_SHAKE + Math.max(0, delay) + breath);
  }

  private layBuffs(caster: WarUnit, { delay }: SkillVo, { buffEffects }: SkillReleaseVo): void {
    const start = toReach(caster.vo.act_range === AFAR);
    for (const buff of buffEffects) {
      const unit = this.units.get(buff.fid);
      if (!unit) continue;
      this.inFor(unit, delay + start, () => {
        if (buff.startPic && buff.pic_type === 1) this.effects.play(buff.startPic, unit, unit.facing);
        else if (buff.startPic)
          this.inFor(unit, start, () =>
            this.effects.word(buff.startPic, { x: unit.x, y: unit.y + unit.top }),
          );
        unit.addBuff(buff);
      });
    }
  }

  private strike(caster: WarUnit, skill: SkillVo, change: HurtVo, index: number, isMain: boolean): void {
    const { war } = this;
    const target = this.units.get(change.fid);
    const source = this.units.get(change.rid);
    if (!target || !source) return;
    if (change.curFury !== undefined) target.setFury(change.curFury);
    const { picture, pictureAt, hitAt } = blowOf(skill, index, {
      ranged: source.vo.act_range === AFAR,
      isEnemy: target.vo.camp !== caster.vo.camp,
      isOwn: source === caster,
      isPlain: change.hurtType === 1,
    });
    if (picture)
      this.in(pictureAt, () => {
        const { x, y, facing } = source;
        if (picture === 'flies')
          this.effects.fly(
            skill.pic,
            { x: x + 34 * facing, y: y - 38 },
            target.goal,
            facing,
            skill.isFly !== 0,
          );
        else this.effects.play(skill.pic, picture === 'target' ? target : source, facing);
      });
    if (change.type === CLEANSES.bad) target.cleanse(true);
    if (change.type === CLEANSES.good) target.cleanse(false);
    const isGreat = skill.type === SkillType.great;
    const order = ++this.changes;
    this.expect(hitAt);
    this.inFor(target, hitAt, () => {
      if (clock.now - target.marked >= war.getJiasuNum(MARK_EVERY)) {
        target.marked = clock.now;
        this.effects.spark(skill.hit_eff, target, change, source.facing);
      }
      if (change.hurt < 0) {
        target.flinch(change, isGreat, source.x <= target.x ? 1 : -1);
        if (picture !== 'flies') source.bite(isGreat);
      }
      this.tell(target, change, isMain && picture !== 'flies');
      this.change(target, change, order);
    });
  }

  /** Shows burning or healing by a buff. */
  private feel(change: HurtVo, order: number): void {
    const unit = this.units.get(change.fid);
    if (!unit) return;
    this.tell(unit, change, false);
    this.change(unit, change, order);
  }

  private tell(unit: WarUnit, change: HurtVo, isGreat: boolean): void {
    this.effects.tell(change, { x: unit.x, y: unit.y + unit.top }, unit.facing, isGreat);
  }

  private expect(ms: number): void {
    this.lands = Math.max(this.lands, clock.now + this.war.getJiasuNum(ms));
  }

  /**
   * Sets a fighter's health. A slow skill may land after a quicker one that was cast later. Then its health is out of
   * date and is ignored, unless the fighter dies of it.
   */
  private change(unit: WarUnit, { curHp }: HurtVo, order: number): void {
    const { war } = this;
    const { vo } = unit;
    if (!unit.isAlive || (order < unit.changed && curHp > 0)) return;
    unit.changed = order;
    const before = vo.curHp;
    unit.setHp(curHp);
    this.dropFromBoss(unit);
    if (vo.type === 1 || vo.monster_type === 1) war.changeSide(vo.camp, vo.curHp - before);
    if (vo === war.bossVo) war.bossHpChange++;
    if (!unit.isAlive) this.fell(unit);
  }

  private fell(unit: WarUnit): void {
    const { war } = this;
    const { vo, facing } = unit;
    this.units.delete(vo.fid);
    this.effects.play(MACHINES.includes(vo.pic) ? 'die_1' : 'die', unit, facing);
    unit.fall(() => this.field.removeChild(unit));
    if (vo.camp === 1 && vo.monster_type === 1 && vo.round === war.warRound) {
      war.deadCount++;
      war.deadCountChange++;
    }
    const { monster_reward, reward_type } = lootOf(vo);
    if (!vo.showReward || !monster_reward) return;
    this.loot.drop(reward_type === 1, near(unit), getRewardNum(monster_reward));
  }

  /** Drops loot for each slice of health that a boss has lost. */
  private dropFromBoss(unit: WarUnit): void {
    const { boss_hp_reward, reward_type } = lootOf(unit.vo);
    for (const left = stepsOf(unit.vo); unit.steps > left; unit.steps--) {
      const at = near({ x: unit.x, y: unit.y + unit.vo.pic_size / 2 - 80 });
      this.loot.drop(reward_type === 1, at, getRewardNum(boss_hp_reward));
    }
  }

  /**
   * Lets the winners cheer as soon as the last blow has landed. In the peak contest the player is on the left even as
   * the defender.
   */
  end(): void {
    const { warResult, warType } = this.war;
    const hasWon = warType === WarType.TYPE25 ? FristZhdData.instance.hasWon : warResult;
    const winner = hasWon ? 0 : 1;
    cancel(this.timer);
    later(this, Math.max(0, this.lands - clock.now), () => {
      for (const unit of this.units.values()) unit.pose(unit.vo.camp === winner);
    });
    // The player should see the remaining loot being collected before the result covers the field.
    later(this, Math.max(0, this.lands - clock.now) + TO_LOOT, () => this.loot.flyDrops());
  }
}

const lootOf = ({ level, monster_reward_id }: FighterVo) =>
  UnitRewardDefinition.instance.dropOf(level, monster_reward_id || undefined);

/** How many slices of health a monster has left. It drops loot with each slice that it loses. */
function stepsOf(vo: FighterVo): number {
  const { curHp, maxHp, type } = vo;
  const { boss_hp_percent: percent } = lootOf(vo);
  return type !== 1 && percent > 0 ? Math.floor((100 * Math.max(0, curHp)) / maxHp / percent) : 0;
}

const near = ({ x, y }: Point): Point => ({
  x: x - 50 + 100 * Math.random(),
  y: y - 30 + 60 * Math.random(),
});
