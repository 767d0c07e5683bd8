import { BattleData } from '../../campaign/BattleData';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import {
  Component,
  type Container,
  ease,
  type Parts,
  type Point,
  resources,
  stopTweens,
  tween,
} from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Figure } from '../../ui/anim/Figure';
import { clipFiles, loadAll } from '../../ui/anim/loadAll';
import { SceneManager } from '../../ui/managers/SceneManager';
import { SoundManager } from '../../ui/sound/SoundManager';
import type { BuffVo } from '../report/BuffDefinition';
import type { HurtVo } from '../report/HurtVo';
import type { FighterVo } from '../report/WarReportVo';
import { WarData } from '../WarData';
import { WarType } from '../WarType';
import { BAR, WarUnitSkin } from './skins';

/** Supplies over which a battle is fought. They shake with each hit, and fall to pieces like machines. */
const SUPPLIES = ['junxiang', 'liangcang'];
export const MACHINES = ['juma', 'jianta', 'nupaoche', 'luoshi', ...SUPPLIES];

/** ms that a blow stops the attacker and the target, and how far the target staggers. */
const STOP = { blow: 60, great: 110 };
const STAGGER = { blow: 9, great: 18 };
const WOUNDED = 0xff6a50;
const UNHARMED = 0xffffff;
/** Monsters of this type and above are bosses. */
const BOSS = 3;
/** Scale of a boss in the campaign. */
const LARGER = 1.25;

/** Plays a sound, unless a window covers the battle. */
function sound(name: string): void {
  if (SceneManager.sceneVisible) SoundManager.instance.play(name);
}

interface Carried {
  id: number;
  /** How long the buff still lasts, in ms. */
  left: number;
  endPic: string;
  picture: Figure | undefined;
  isBad: boolean;
}

export interface WarUnit extends Parts<typeof WarUnitSkin> {}

/** A fighter on the field, with bars and buffs. */
export class WarUnit extends Component {
  static override readonly skin = WarUnitSkin;

  /** y of the figure and y of the bars, relative to the fighter's place. */
  private readonly middle: number;
  readonly top: number;
  /** Where the fighter has entered the field, and where they are going. */
  readonly home: Point;
  goal: Point;
  /** When a blow last left its mark on the fighter. */
  marked = Number.NEGATIVE_INFINITY;
  /** Number of the last change of health that was applied, in the order of the report. */
  changed = 0;
  /** Slices of a boss's health that still have loot in them. */
  steps = 0;

  /**
   * Whether the fighter is running to a place, and whether the running animation plays. An attack on the way
   * interrupts only the animation.
   */
  private isOnWay = false;
  private runs = false;

  /** Hits for which supplies have yet to shake. */
  private blows = 0;

  private readonly maxFury: number;
  private buffs: Carried[] = [];

  constructor(readonly vo: FighterVo) {
    super();
    const { x, y, pic_size, camp } = vo;
    this.home = { x, y };
    this.goal = { x, y };
    Object.assign(this, { x, y });
    this.middle = pic_size / 2 - 40;
    this.top = -pic_size / 2 - 50;

    const isLarge = vo.boss_hp_line > 0 && WarData.instance.warType === WarType.TYPE1;
    this.body.y = this.middle;
    this.body.scale = isLarge ? LARGER : 1;
    this.body.show(vo.pic);
    this.ground.y = this.middle + 45;
    this.facing = camp === 0 ? 1 : -1;

    this.hpGroop.y = this.top;
    this.hp0.source = camp === 0 ? '3_json.3_0_5' : '3_json.3_0_6';
    const { boss_pic } = BattleData.instance;
    this.img.y = this.top - 44;
    this.img.visible =
      WarData.instance.warType === WarType.TYPE1 && vo.type === 0 && !!boss_pic && vo.heroId === boss_pic;
    const hasCountry = vo.country > 0 && (vo.type === 1 || vo.show_country > 0);
    this.country.source = hasCountry ? `3_json.3_0_${vo.country}` : '';

    this.maxFury = vo.skill_hero ? SkillDefinition.instance.row(vo.skill_hero).fury : 0;
    this.bg.height = this.maxFury ? 15 : 10;
    this.hp1.width = this.hp0.width = this.health * BAR;
    this.energy0.width = this.rage * BAR;
    // The light waits for the figure. Alone it would look like another fighter.
    loadAll(clipFiles(vo.pic), () => {
      this.ground.show(this.groundMark());
      this.shine();
    });
  }

  /** The mark below a strong enemy, or below the player's own heroes when several players fight together. */
  private groundMark(): string {
    const { camp, type, monster_Type, playerPid } = this.vo;
    const { isPvp, warType } = WarData.instance;
    if (camp === 1 && (isPvp || (type === 0 && monster_Type >= BOSS))) return 'bossbg';
    const isOwn = warType === WarType.TYPE28 && playerPid === Number(RoleData.instance.pid);
    return isOwn ? 'wujiangbg' : '';
  }

  /** Adds the light of heroes who have awakened, and of those who have soared. */
  private shine(): void {
    const { awakenLv = 0, soarLv = 0 } = this.vo;
    const y = this.middle + 45;
    if (awakenLv > 4)
      Object.assign(this.addChildAt(new Figure(`juexingtexiao${Math.ceil(awakenLv / 10)}`), 0), { y });
    if (soarLv > 0) Object.assign(this.addChild(new Figure('wujiangfeisheng')), { x: 3, y });
  }

  private get health(): number {
    return Math.max(0, Math.min(1, this.vo.curHp / this.vo.maxHp)) || 0;
  }

  private get rage(): number {
    return Math.max(0, Math.min(1, (this.vo.curFury || 0) / this.maxFury)) || 0;
  }

  get isAlive(): boolean {
    return this.vo.curHp > 0;
  }

  /** 1: to the right, −1: to the left. */
  get facing(): 1 | -1 {
    return this.body.mirrored ? -1 : 1;
  }
  set facing(side: 1 | -1) {
    this.body.mirrored = side < 0;
    for (const { picture } of this.buffs) if (picture) picture.mirrored = side < 0;
  }

  /** Plays an animation once. Then the fighter stands, or runs on. */
  play(name: string): void {
    if (name === 'gongji') this.sound();
    this.runs = false;
    this.body.play(name, () => {
      if (this.isOnWay) this.stride();
    });
  }

  private sound(): void {
    const { pic, act_range } = this.vo;
    const own = `atk_${pic}_mp3`;
    const kind = act_range === 1 ? 'atk__daobing_mp3' : 'atk_fashubing_mp3';
    sound(resources.has(own) ? own : kind);
  }

  /** Runs to a place without turning around. */
  run(to: Point, ms: number, then?: () => void): void {
    this.slide(to, ms, then);
    this.isOnWay = true;
    this.stride();
  }

  private stride(): void {
    this.runs = true;
    this.body.repeat('paobu');
  }

  /** Moves to a place without running, for a fighter who is pushed or pulled. */
  slide(to: Point, ms: number, then?: () => void): void {
    this.halt();
    this.goal = { ...to };
    tween<WarUnit>(this)
      .to({ x: to.x, y: to.y }, ms)
      .call(() => {
        this.halt();
        then?.();
      });
  }

  /** Moves to a place at once. */
  jump(to: Point): void {
    this.halt();
    Object.assign(this, to);
  }

  /** Stops the fighter. An attack that has just begun is not broken off. */
  private halt(): void {
    stopTweens(this);
    if (this.runs) this.body.stand();
    this.isOnWay = this.runs = false;
  }

  setFury(fury: number): void {
    if (!this.maxFury) return;
    this.vo.curFury = fury;
    if (this.vo === WarData.instance.bossVo) WarData.instance.bossFuryChange++;
    this.showBars();
    stopTweens(this.energy0);
    tween(this.energy0).to({ width: this.rage * BAR }, WarData.instance.getJiasuNum(100));
  }

  /** Lowers the health bar at once. The pale bar behind it shows the loss for a moment, then follows. */
  setHp(hp: number): void {
    const { vo, hp0, hp1 } = this;
    vo.curHp = Math.max(0, Math.min(hp, vo.maxHp));
    this.showBars();
    const width = this.health * BAR;
    for (const bar of [hp0, hp1]) stopTweens(bar);
    tween(hp0).to({ width }, width - hp0.width);
    tween(hp1)
      .wait(Math.max(0, width - hp0.width))
      .to({ width }, WarData.instance.getJiasuNum(200));
  }

  /**
   * Shows the bars over the fighter's head. A boss with several lines of health has its bar at the top of the screen.
   */
  private showBars(): void {
    this.hpGroop.visible = this.isAlive && (this.vo.type === 1 || !(this.vo.boss_hp_line > 0));
  }

  /** Shows that a blow has hit this fighter, who stops for an instant and staggers. */
  flinch({ def }: HurtVo, isGreat: boolean, from: 1 | -1): void {
    const { vo, body } = this;
    const speed = WarData.instance.getJiasuNum(1, 3);
    const kind = isGreat ? 'great' : 'blow';
    if (SUPPLIES.includes(vo.pic)) this.shake();
    else if (def && vo.def_pic) this.play(vo.def_pic);
    body.freeze(STOP[kind] * speed);
    stopTweens(body);
    Object.assign(body, { x: STAGGER[kind] * from, light: WOUNDED, alpha: 1 });
    tween<Figure>(body)
      .wait(STOP[kind] * speed)
      .set({ light: UNHARMED })
      .to({ x: 0 }, 140 * speed, ease.quadOut);
  }

  /** Shakes supplies once for each hit, one after the other. */
  private shake(): void {
    this.blows++;
    if (this.blows > 1) return;
    const again = () => {
      this.blows--;
      if (this.blows > 0) this.body.play('shoushang', again);
    };
    this.body.play('shoushang', again);
  }

  /** Shows that this fighter's own blow has landed, by stopping for an instant. */
  bite(isGreat: boolean): void {
    this.body.freeze(STOP[isGreat ? 'great' : 'blow'] * WarData.instance.getJiasuNum(1, 3));
  }

  /** Adds a buff. If the fighter has it already, it only lasts longer. */
  addBuff(buff: BuffVo): void {
    const known = this.buffs.find(({ id }) => id === buff.buffId);
    if (known) {
      known.left = buff.round;
      return;
    }
    const { buffId, round, endPic, pic, buff_pos, type } = buff;
    const picture = pic ? this.addChild(new Figure(pic)) : undefined;
    if (picture) {
      const at = buff_pos === 1 ? 0 : buff_pos;
      picture.y = this.middle + (this.vo.pic_size * (at - 2)) / 2;
      picture.mirrored = this.facing < 0;
    }
    this.buffs.push({ id: buffId, left: round, endPic, picture, isBad: type === 2 });
  }

  removeBuff(id: number): void {
    this.dropBuffs((buff) => buff.id === id);
  }

  /** Removes all harmful buffs, or all helpful ones. */
  cleanse(isBad: boolean): void {
    this.dropBuffs((buff) => buff.isBad === isBad);
  }

  /** Lets time pass for the buffs. Returns the end effects of those that are over. */
  tick(ms: number): string[] {
    for (const buff of this.buffs) buff.left -= ms;
    return this.dropBuffs(({ left }) => left <= 0).flatMap(({ endPic }) => endPic || []);
  }

  private dropBuffs(isOver: (buff: Carried) => boolean): Carried[] {
    const over = this.buffs.filter(isOver);
    if (over.length > 0) this.buffs = this.buffs.filter((buff) => !over.includes(buff));
    for (const { picture } of over) if (picture) this.removeChild(picture);
    return over;
  }

  /** Plays the fighter's death, then calls `then`. */
  fall(then: () => void): void {
    sound('die_mp3');
    const speed = WarData.instance.getJiasuNum(1, 3);
    this.dropBuffs(() => true);
    for (const part of [this.hpGroop, this.img, this.ground]) part.visible = false;
    this.halt();
    this.body.play('siwang');
    tween<WarUnit>(this)
      .wait(320 * speed)
      .to({ alpha: 0 }, 260 * speed)
      .call(then);
  }

  /** Cheers or stands still at the end of the battle. */
  pose(hasWon: boolean): void {
    this.halt();
    this.hpGroop.visible = false;
    if (hasWon) this.body.repeat('shengli');
    else this.body.stand();
  }

  override leaveStage(): void {
    for (const part of [this, this.body, this.hp0, this.hp1, this.energy0]) stopTweens(part as Container);
    super.leaveStage();
  }
}
