/*
 * Raises the skills of one bond, by single taps or in an automatic loop, and shows the result of
 * each raise. A raise sends a request, and JiBanData answers with 'effupdate', which leads to
 * celebrate, or with 'effrefused', which ends the loop. While isDoing holds, celebrate schedules
 * the next raise, so a new request waits for the reply to the last one. Every stop goes through
 * rest, which clears the flag, cancels the timer and redraws.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { cancel, ease, type Parts, stopTweens, tween } from '../../engine';
import { CostRender } from '../../heroes/growth/CostRender';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { fillBar } from '../../ui/anim/fillBar';
import type { Thing } from '../../ui/cells/things';
import { canPay } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { HeroSkill } from '../../ui/popups/TipManager1';
import { onRecordTap, showRecords } from '../../ui/records';
import { showCurrencies } from '../../ui/window/currency';
import { canAfford, JiBanData, priceOf } from '../JiBanData';
import { JiBanDefinition, JiBanVo, type SkillType } from '../JiBanDefinition';
import { JiBanEvent, JiBanLvEvent, JiBanLvEvent1 } from '../JiBanEvents';
import { JiBanSkillLvDefinition } from '../JiBanSkillLvDefinition';
import { JiBanPanel4Pop } from './JiBanPanel4Pop';
import { type BondSkill, JiBanRender1 } from './JiBanRender1';
import { JiBanSkiilDefinition } from './JiBanSkiilDefinition';
import { GAIN, JiBanPanel4Skin } from './skins';

/** The order of the skills, from left to right. */
const ORDER: readonly SkillType[] = [4, 5, 3, 1, 2];
const RULES = { text: 1008254, parts: 3 };
const LUCKY = 1008207;
const shortCode = (short: Thing) => (short instanceof GoodsVo ? 1351 : 1358);
const FULL = 300;
const MIDDLE = 320;
/** Delay in ms between a reply and the next automatic raise. */
const PAUSE = 200;
const FLASH = 280;
const SPARKLE = 900;

export interface JiBanPanel4 extends Parts<typeof JiBanPanel4Skin> {}

/**
 * The popup where the player raises the five skills of a bond, either once or automatically until the bond reaches a
 * new level.
 */
export class JiBanPanel4 extends Popup {
  static override readonly skin = JiBanPanel4Skin;

  static get instance(): JiBanPanel4 {
    return only(JiBanPanel4);
  }

  /**
   * An empty bond stands here until show sets the real one, so that the handlers have something to
   * compare with.
   */
  private bond = new JiBanVo();
  private skill: SkillType = ORDER[0]!;
  /** Whether the raising repeats automatically. */
  private isDoing = false;
  /**
   * Handle of the scheduled automatic raise. Both raise and rest cancel it.
   */
  private next = 0;

  constructor() {
    super();
    this.list.cellClass = JiBanRender1;
    this.costs.cellClass = CostRender;
    showCurrencies(this);
    // Choosing a skill, even the same one, ends the automatic raising. The redraw in rest also
    // moves the selection mark.
    onRecordTap(this.list, ({ type }: BondSkill) => {
      this.skill = type;
      this.rest();
    });
    this.btn.on('tap', () => this.raise());
    this.btn0.on('tap', this.begin, this);
    this.btn1.on('tap', this.rest, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    const data = JiBanData.instance;
    hear(this, data, 'update2', this.draw);
    hear(this, data, 'effupdate', () => {
      // A late reply for a bond that was shown before is ignored.
      if (data.raised?.yokeMainId === this.bond.id) this.celebrate(data.raised.type);
    });
    hear(this, data, 'effrefused', () => {
      // A refusal for a skill that is no longer selected must not stop the raising of the current
      // one.
      if (data.raised?.yokeMainId === this.bond.id && data.raised.type === this.skill) this.rest();
    });
    hear(this, RoleData.instance, 'copper', this.draw);
    hear(this, BagData.instance, 'update', this.draw);
    // However the popup is removed, the automatic raising stops.
    this.on('removed', () => {
      this.rest();
      dispatch(new JiBanEvent());
    });
  }

  show(bond: JiBanVo): void {
    this.bond = bond;
    this.skill = ORDER[0]!;
    this.isDoing = false;
    const data = JiBanData.instance;
    // Until the reply arrives, shows the level and experience that are known from the list.
    if (data.jibanId !== bond.id)
      Object.assign(data, {
        jibanId: bond.id,
        jibanSkill: {},
        jibanLv: data.herojbanList1[bond.id] ?? 0,
        jibanExp: data.herojbanList[bond.id] ?? 0,
      });
    this.glow.show();
    // The popup is reused, so a flash or a gain text left from the previous bond is cleared first.
    this.hp0.visible = false;
    stopTweens(this.gain);
    this.gain.alpha = 0;
    this.heroes.show(bond);
    this.heroes.x = MIDDLE - this.heroes.extent / 2;
    this.open();
    this.draw();
    dispatch(new JiBanLvEvent({ yokeMainId: bond.id }));
  }

  /** Opens the bond of a hero. If heroes are missing, a message names them. */
  showFor({ heroId }: HeroVo): void {
    const bond = JiBanDefinition.instance.getVoByHeroid(heroId);
    if (bond && JiBanData.instance.jibanBol(bond, true)) this.show(bond);
  }

  override close(): void {
    this.rest();
    super.close();
  }

  /**
   * A skill without an entry in jibanSkill counts as level 0, which is also the case until the
   * first reply arrives.
   */
  private get level() {
    const { jibanSkill } = JiBanData.instance;
    return JiBanSkiilDefinition.instance.row(this.skill, jibanSkill[this.skill]?.level ?? 0);
  }

  private begin(): void {
    // Nothing starts when the price cannot be paid, and shortCode picks the message for the thing
    // that is short.
    if (!canPay([...priceOf(this.bond, this.skill)], shortCode)) return;
    this.isDoing = true;
    this.raise();
  }

  private raise(): void {
    // A raise that is already scheduled would otherwise send a second request after this one.
    cancel(this.next);
    this.draw();
    dispatch(new JiBanLvEvent1({ type: this.skill, yokeMainId: this.bond.id }));
  }

  private rest(): void {
    // A request that is already sent cannot be recalled. Its reply is still celebrated, but
    // schedules nothing, because the flag is off.
    this.isDoing = false;
    cancel(this.next);
    this.draw();
  }

  private draw(): void {
    const data = JiBanData.instance;
    const { bond, skill, isDoing } = this;
    const isTop = !!this.level.max_level;
    showRecords(
      this.list,
      ORDER.map((type) => this.skillOf(type)),
    );
    showRecords(this.costs, isTop ? [] : [...priceOf(bond, skill)]);
    const { exp, max_level } = JiBanSkillLvDefinition.instance.growth(data.jibanLv);
    this.lv.text = `Lv.${data.jibanLv}`;
    this.exp.text = max_level ? 'MAX' : `${data.jibanExp}/${exp}`;
    // With 45 of 60 experience the bar is 300 * 45 / 60 = 225 long. A need of 0 gives an empty bar
    // instead of a division by zero, and the highest level a full one.
    const length = max_level ? FULL : exp ? Math.min(FULL, (FULL * data.jibanExp) / exp) : 0;
    fillBar(this.hp, length);
    // The flash is slightly wider than the bar.
    this.hp0.width = length + 6;
    this.lb.visible = this.btn1.visible = isDoing;
    this.btn.visible = this.btn0.visible = !isDoing;
    this.btn.enabled = this.btn0.enabled = !isTop;
    [this.skill0, this.skill1].forEach((cell, i) => {
      // A hero whom the player does not own gives no record, and their cell is hidden.
      const hero = RoleData.instance.getHeroByHeroId(bond.couple[i] ?? 0);
      cell.visible = !!hero;
      if (hero) cell.show(hero, HeroSkill.bond);
    });
  }

  private skillOf(type: SkillType): BondSkill {
    const { level = 0, exp = 0 } = JiBanData.instance.jibanSkill[type] ?? {};
    const row = JiBanSkiilDefinition.instance.row(type, level);
    const canRise = !row.max_level && canAfford(this.bond, type);
    return { type, row, exp, isSelected: type === this.skill, canRise };
  }

  /**
   * Shows the result of a raise. The automatic raising continues, unless the bond has reached a new level or the
   * player has selected another skill.
   */
  private celebrate(skill: SkillType): void {
    const { jibanLvUp, jibanLv } = JiBanData.instance;
    this.flash(skill);
    this.tellGain();
    // The flag can only turn off here, so a single raise never becomes a series. The level and the
    // price are those of the selected skill after the reply.
    this.isDoing &&= !jibanLvUp && !this.level.max_level && canAfford(this.bond, this.skill);
    // After a switch of skill and a new start, the reply for the old skill may still come in.
    // Without the comparison it would schedule an extra raise beside the one under way.
    if (this.isDoing && skill === this.skill) this.next = later(this, PAUSE, this.raise);
    this.draw();
    if (jibanLvUp) JiBanPanel4Pop.instance.show(this.bond, jibanLv);
  }

  /** Shows the experience gained, as a text that rises from the skill. */
  private tellGain(): void {
    const { add_exp } = this.bond;
    const { gain, glow } = this;
    // A reply may arrive while the last text is still moving, and the old tween would pull against
    // the new one.
    stopTweens(gain);
    // A lucky raise counts double: an add_exp of 10 shows +10 normally and +20 after the lucky
    // text.
    gain.text = JiBanData.instance.baojiBool ? `${lang(LUCKY)} +${2 * add_exp}` : `+${add_exp}`;
    Object.assign(gain, { x: glow.x - GAIN / 2, y: glow.y + 30, alpha: 1 });
    tween(gain)
      .to({ y: glow.y - 40 }, 500, ease.quartOut)
      .wait(300)
      .to({ alpha: 0 }, 300);
  }

  private flash(skill: SkillType): void {
    this.hp0.visible = true;
    later(this, FLASH, () => {
      this.hp0.visible = false;
    });
    // The place in ORDER counts, not the number of the skill. Type 3 has index 2, so the glow is 2
    // * 116 + 57 = 289 to the right of the list's edge. tellGain reads this position, so flash has
    // to run before it.
    this.glow.x = this.list.x + ORDER.indexOf(skill) * 116 + 57;
    this.glow.y = this.list.y + 56;
    this.glow.show();
    this.glow.show('lizi04');
    later(this, SPARKLE, () => this.glow.show());
  }
}
