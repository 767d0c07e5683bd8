import { BagData } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { type Attribute, getAttributesArray } from '../../core/config/attributes';
import { hear } from '../../core/mvc/life';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { SkillLvDefinition } from '../../core/tables/SkillLvDefinition';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import type { Label, Parts, Picture } from '../../engine';
import { thingsOf } from '../../ui/cells/things';
import { canPay, holdingOf } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { TipManager } from '../../ui/popups/TipManager';
import { RoleStarEvent, RoleStarEvent1 } from '../HeroEvents';
import type { HeroVo } from '../HeroVo';
import { RoleData } from '../RoleData';
import { StarDefinition } from '../StarDefinition';
import { RoleStarPanel1Skin } from './popupSkins';
import { statsOf } from './stats';

const FEW_CHIPS = 1354;
const RULES = 1005068;
const AT_BEST = 1001128;
const GAIN_A_STAR = 1001105;

export interface RoleStarPanel1 extends Parts<typeof RoleStarPanel1Skin> {}

/** Gives a hero another star for his fragments: his skill and his bonus, now and then. */
export class RoleStarPanel1 extends Popup {
  static override readonly skin = RoleStarPanel1Skin;

  static get instance(): RoleStarPanel1 {
    return only(RoleStarPanel1);
  }

  private vo!: HeroVo;

  constructor() {
    super();
    this.btn1.on('tap', this.gainStar, this);
    this.note.on('tap', () => RulePanel.instance.show(RULES, 6));
    hear(this, BagData.instance, 'update', this.show1);
  }

  show(hero: HeroVo): void {
    const role = RoleData.instance;
    this.vo = hero;
    // The celebration counts from here to what the server says will be.
    role.starList = [];
    role.starList1 = statsOf(hero);
    this.show1();
    this.open();
    MvcEventDispatcher.dispatch(Constants.UI_ID_ROLE, new RoleStarEvent1({ heroId: hero.heroId }));
  }

  private show1(): void {
    const { vo } = this;
    const { star, quality } = vo;
    const now = StarDefinition.instance.row(quality, star);
    const isBest = now.max_star === 1;
    this.nameLb.text = vo.name;
    this.pic.show(vo.pic);
    this.stars.lit = star;
    this.describe(this.skillPic, this.skillLb, star, 66, 126);
    this.showBonus([this.att, this.def, this.hp], getAttributesArray(now.effect));

    this.group.visible = !isBest;
    this.max.visible = isBest;
    if (!isBest) {
      const next = StarDefinition.instance.row(quality, star + 1);
      this.stars0.lit = star + 1;
      this.describe(this.skillPic0, this.skillLb0, star + 1, 15, 15);
      this.showBonus([this.att0, this.def0, this.hp0], getAttributesArray(next.effect));
    }

    const { chip } = this;
    const held = chip ? holdingOf(chip) : 0;
    this.chipCell.data = chip;
    if (isBest) this.chipCell.count.text = AutoUtil.getNumberStr1(held);
    this.btn1.label = lang(isBest ? AT_BEST : GAIN_A_STAR);
    AutoUtil.setBtnEabled(this.btn1, !isBest);
    this.btn1.note.visible = !isBest && held >= now.cost;
  }

  /** His fragments, as many as the next star takes. */
  private get chip() {
    const { quality, star, chip } = this.vo;
    const [fragment] = thingsOf(chip);
    return fragment && Object.assign(fragment, { num: StarDefinition.instance.row(quality, star).cost });
  }

  private describe(icon: Picture, line: Label, level: number, iconLeft: number, lineLeft: number): void {
    const { skill_hero } = this.vo;
    const { name, icon: picture } = SkillDefinition.instance.row(skill_hero);
    const title = `${name} Lv.${level}`;
    icon.source = `${picture}_png`;
    line.text = title;
    const { intro } = SkillLvDefinition.instance.row(skill_hero, level);
    const note = level === 0 ? lang(1001174) : '';
    TipManager.instance.addTip(icon, lang(1001175), title, note, intro, iconLeft);
    TipManager.instance.addTip(line, lang(1001175), title, note, intro, lineLeft, 22);
  }

  private showBonus(labels: Label[], bonus: Attribute[]): void {
    const names = AttributeDefinition.instance;
    labels.forEach((label, i) => {
      const [code, value] = bonus[i] ?? [];
      label.text = code ? `${names.getName(code)} +${names.getValue1(code, value ?? 0)}` : '';
    });
  }

  private gainStar(): void {
    const { chip, vo } = this;
    if (!chip || !canPay([chip], FEW_CHIPS)) return;
    MvcEventDispatcher.dispatch(Constants.UI_ID_ROLE, new RoleStarEvent({ heroId: vo.id }));
    this.close();
  }
}
