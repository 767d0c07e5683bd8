import { Common } from '../../core/Common';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { Component, type Parts, stopTweens, tween } from '../../engine';
import { typeArt } from '../../heroes/cards/heroCard';
import type { FighterVo } from '../report/WarReportVo';
import { BAR, lineArt, WarBossHpSkin } from './skins';

/** ms in which the bar loses one line of health, or empties when the boss dies, and in which the pale trail follows. */
const PACE = { line: 200, death: 150, trail: 180 };
/** Lines are counted from a fraction of the health. A smaller remainder than this is a rounding error. */
const TRACE = 1e-9;

/** How many lines of health are left, and how full the front one is, from 0 to 1. */
export function linesOf(hp: number, maxHp: number, lines: number): { left: number; part: number } {
  const exact = maxHp > 0 ? (Math.max(0, hp) / maxHp) * lines : 0;
  const left = Math.max(0, Math.ceil(exact - TRACE));
  return { left, part: left > 0 ? Math.min(1, exact - left + 1) : 0 };
}

export interface WarBossHp extends Parts<typeof WarBossHpSkin> {}

/** A boss at the top of the screen. The health has several lines, with one bar behind the other. */
export class WarBossHp extends Component {
  static override readonly skin = WarBossHpSkin;

  private boss: FighterVo | undefined;
  /** The health that the front bar and the trail show at the moment. */
  private readonly shown = { front: 0, trail: 0 };

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  update(boss: FighterVo): void {
    const isSame = boss === this.boss;
    if (!isSame) this.meet(boss);
    const { curHp, maxHp } = boss;
    const { left } = linesOf(curHp, maxHp, this.lines);
    const text = `x${left}`;
    if (isSame && text !== this.rate.text) this.pulse();
    this.rate.text = text;
    this.hp.text = `${Math.max(0, curHp)}/${maxHp}[${Math.floor((100 * Math.max(0, curHp)) / maxHp)}%]`;
    stopTweens(this.shown);
    if (isSame) this.fall(curHp);
    else {
      Object.assign(this.shown, { front: curHp, trail: curHp });
      this.drawLines();
    }
  }

  private get lines(): number {
    return Math.max(1, this.boss?.boss_hp_line ?? 1);
  }

  private meet(boss: FighterVo): void {
    this.boss = boss;
    const { pic, name, level, quality, country, show_country } = boss;
    this.pic.source = `${pic}_png`;
    this.nameLb.text = `${name} Lv${level || 0}`;
    this.nameLb.color = Common.config.getColor(quality);
    this.typePic.source = typeArt(boss);
    this.country.source = show_country && country ? `3_json.3_0_${country}` : '';
    this.energy.width = this.fury;
  }

  private pulse(): void {
    stopTweens(this.rate);
    tween(this.rate).to({ scaleX: 2, scaleY: 2 }, 100).wait(100).to({ scaleX: 1, scaleY: 1 }, 120);
  }

  /** Lowers the front bar, then the trail. */
  private fall(hp: number): void {
    const { shown } = this;
    const lost = (Math.abs(shown.front - hp) / (this.boss?.maxHp || 1)) * this.lines;
    const ms = hp > 0 ? lost * PACE.line : PACE.death;
    tween(shown)
      .to({ front: hp }, ms)
      .to({ trail: hp }, PACE.trail)
      .onStep(() => this.drawLines());
  }

  private drawLines(): void {
    const maxHp = this.boss?.maxHp ?? 0;
    const { front, below, hp5 } = this;
    const { left, part } = linesOf(this.shown.front, maxHp, this.lines);
    const trail = linesOf(this.shown.trail, maxHp, this.lines);
    front.source = left > 0 ? lineArt(left) : '';
    below.source = left > 1 ? lineArt(left - 1) : '';
    front.width = BAR.line * part;
    // While the trail is still in a line that is gone, it fills the whole bar.
    hp5.width = BAR.line * (trail.left > left ? 1 : trail.part);
  }

  private get fury(): number {
    const { skill_hero = 0, curFury = 0 } = this.boss ?? {};
    const most = skill_hero ? SkillDefinition.instance.row(skill_hero).fury : 0;
    return most > 0 ? Math.ceil(BAR.fury * Math.min(1, Math.max(0, curFury / most))) : 0;
  }

  /** Shows the boss's fury. It grows visibly and drops at once. */
  updateFury(): void {
    const { energy, fury } = this;
    stopTweens(energy);
    if (fury > energy.width) tween(energy).to({ width: fury }, fury);
    else energy.width = fury;
  }
}
