/*
 * Shows one pet in full and offers its next step: joining, a higher level or cultivation. `show`
 * stores the pet and the kind of raise, `showRow` derives the attributes and the price from them,
 * and a tap on the button checks that same price before it sends the event. Whether the player has
 * a record of the pet decides between joining and raising. Without a price there is no step to
 * take, and the button disappears together with the price. When the store reports a finished step,
 * the pet cheers if the step was its own.
 */
import { BagData, ChipKind } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { AttributeDefinition, powerOf } from '../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../core/tables/attributes';
import { lang } from '../../core/text/lang';
import { Component, type Parts } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { attributeSign } from '../../ui/cells/AttributeTile';
import { frameOf, iconOf, type Thing, thingsOf } from '../../ui/cells/things';
import { canPay, haveAndNeed, showWaysTo } from '../../ui/holdings';
import { RulePanel } from '../../ui/popups/RulePanel';
import { openWindow } from '../../ui/window/openWindow';
import { LINE, ShenChongPanelSkin } from './panelSkin';
import { type Raised, ShenChongData } from './ShenChongData';
import { ShenChongDefinition, type ShenChongVo } from './ShenChongDefinition';
import { ShenChongJHEvent, ShenChongLvEvent, ShenChongPYEvent } from './ShenChongEvents';
import { ShenChongLvDefinition } from './ShenChongLvDefinition';
import { ShenChongMinPanel } from './ShenChongMinPanel';
import { ShenChongPeiYuDefinition } from './ShenChongPeiYuDefinition';
import { ShenChongSXPanel } from './ShenChongSXPanel';

/** For each step: the event to send, the message when the player cannot pay, and the button's label. */
const JOIN = { event: ShenChongJHEvent, short: 100171, label: 1005714 };
/**
 * The keys are the values of `Raised`, so `what` picks the entry. `JOIN` has the same fields,
 * which lets `showRow` and `raise` use either one in the same way.
 */
const RAISE = {
  level: { event: ShenChongLvEvent, short: 100174, label: 1005730 },
  enhance: { event: ShenChongPYEvent, short: 100175, label: 1005766 },
};
const HEADER: Record<Raised, number> = { level: 1005731, enhance: 1005702 };
const HIGHEST: Record<Raised, number> = { level: 1005733, enhance: 1005732 };

/** The tab of the bag with the fragments. */
const CHIPS = 2;
const RULES = 1005738;

export interface ShenChongPanel extends Parts<typeof ShenChongPanelSkin> {}

/** One pet, with the button that lets it join, raises its level or cultivates it. */
export class ShenChongPanel extends Component {
  static override readonly skin = ShenChongPanelSkin;

  private pet: ShenChongVo | undefined;
  private what: Raised = 'enhance';
  /**
   * What the next step costs. It is undefined at the highest level or stage, and on the level tab
   * for a pet that has not joined.
   */
  private price: Thing | undefined;

  constructor() {
    super();
    // The panel is as large as its 640 by 1136 skin, so touches on its empty areas have to reach
    // what lies behind it.
    this.touchThrough = true;
    this.btn1.on('tap', this.raise, this);
    // The price is read at the time of the tap, so the icon leads to the current one and does
    // nothing while there is none.
    for (const part of [this.bg, this.pic]) part.on('tap', () => this.price && showWaysTo(this.price));
    this.btn.on('tap', () => openWindow(Constants.UI_ID_BACKPACK, CHIPS));
    this.shux.on('tap', () => ShenChongSXPanel.instance.show());
    this.gmPic.on('tap', () => ShenChongMinPanel.instance.show(this.bonus));
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 3));
    // All three kinds of finished step lead to the same cheer. It does not redraw the attributes;
    // that takes another call of `show`.
    hear(this, ShenChongData.instance, ['joined', 'lvUpdate', 'peiyUpdate'], this.celebrate);
    whenDotsMayChange(this, this.showDots);
  }

  /**
   * Looked up anew at each use. No record means that the pet has not joined, and the rest of the
   * class relies on that.
   */
  private get own(): ShenChongVo | undefined {
    return ShenChongData.instance.getShenchong(this.pet?.itemId ?? 0);
  }

  /** The grade of the group's bonus. */
  private get bonus(): number {
    return ShenChongData.instance.getGuWulv(this.pet?.group ?? 0);
  }

  /** Shows a pet of the table, or the player's own record of it. */
  show(pet: ShenChongVo, what: Raised): void {
    this.pet = pet;
    this.what = what;
    // Has to follow the two assignments above, because the getter looks up the record by
    // `this.pet`.
    const { own } = this;
    this.figure.show(pet.pic);
    this.nameLb.text = pet.name;
    this.nameLb.color = Common.config.getColor(pet.quality);
    this.lb1.visible = !own;
    this.nameLb0.text = own ? lang(1005745, own.enhance, own.level) : '';
    for (const part of [this.zdlBg, this.zdlPic, this.zdl]) part.visible = !!own;
    if (own)
      this.zdl.text = AutoUtil.getNumberStr(Math.floor(powerOf(ShenChongData.instance.getZdl(own).flat())));
    // Grade 0 stands for a group that is not complete: the glow is hidden and the sign gets
    // picture 71 instead of 70.
    this.glow.visible = this.bonus > 0;
    this.gmPic.icon = `245_json.btn_${this.bonus > 0 ? 70 : 71}`;
    this.showRow(own);
    this.showDots();
  }

  /**
   * Draws the pet's attributes and the price of the next step. A pet that has not joined yet shows its highest
   * values.
   */
  private showRow(own: ShenChongVo | undefined): void {
    const { what, pet } = this;
    if (!pet) return;
    const levels = ShenChongLvDefinition.instance;
    const stages = ShenChongPeiYuDefinition.instance;
    const { quality } = pet;
    // The keys go in the order in which each table declares them: level before quality here, but
    // quality before stage in the next line. All of them are numbers, so the type checker would
    // not notice a swap.
    const level = levels.row(own?.level ?? levels.getMaxLevel(quality), quality);
    const stage = stages.row(quality, own?.enhance ?? stages.getMaxStage(quality));
    // A pet that has not joined reads the last row too, which carries the flag 1. The test of
    // `own` keeps it from counting as fully raised.
    const isHighest = !!own && (what === 'level' ? level.max_level : stage.max_cultivate) === 1;

    this.shu.text = own ? `${lang(HEADER[what])} +${own[what]}` : lang(1005767);
    // Drops attributes with a negative value, while those with 0 stay.
    const gains = getAttributesArray((what === 'level' ? level : stage).effect).filter(
      ([, value]) => value >= 0,
    );
    const signs = [this.sign1, this.sign2, this.sign3, this.sign4];
    // Fills all four places on each call, so nothing of the previous pet remains. With two gains,
    // the third and fourth place get an empty code and no sign; a fifth gain would not be shown.
    [this.shu1, this.shu2, this.shu3, this.shu4].forEach((label, i) => {
      const [code, value] = gains[i] ?? ['', 0];
      signs[i]!.source = code && attributeSign(code);
      label.text = AttributeDefinition.instance.getNameAtt2(code, value);
    });

    // Without a fourth attribute, the third one has the whole row: percentages are long.
    this.shu3.width = gains.length > 3 ? LINE : 2 * LINE;

    const copies = (num: number) => Object.assign(ShenChongDefinition.instance.getVo(pet.itemId), { num });
    // Joining costs one copy of the pet and is offered only under 'enhance'. A higher level costs
    // as many copies as the row of the current level says, and cultivation asks for the first
    // thing in its cost only.
    if (!own) this.price = what === 'level' ? undefined : copies(1);
    else if (isHighest) this.price = undefined;
    else this.price = what === 'level' ? copies(level.cost) : thingsOf(stage.cultivate_cost)[0];

    // The message takes the place of the price. It tells either that the highest level or stage is
    // reached or, on the level tab, that the pet has not joined.
    this.lb0.visible = !this.price;
    this.lb0.text = lang(own ? HIGHEST[what] : 1005712);
    this.showPrice();
    this.btn1.label = lang((own ? RAISE[what] : JOIN).label);
  }

  /**
   * Kept apart from `showRow` so that `showDots` can refresh the counts without deriving the price
   * again. `btn1` lies inside `group3`, so hiding the group also takes the button away.
   */
  private showPrice(): void {
    const { price } = this;
    this.group3.visible = !!price;
    if (!price) return;
    this.bg.source = frameOf(price.quality);
    this.pic.source = iconOf(price);
    this.count.runs = haveAndNeed(price);
  }

  private showDots(): void {
    const pets = ShenChongData.instance;
    this.btn.note.visible = BagData.instance.canCompose(ChipKind.pet);
    // This can run before the first `show`, when there is no pet yet; the dot then stays off.
    this.btn1.note.visible = !!this.pet && pets.canRaise([this.pet], this.what);
    // The player may have got more of what the price needs.
    this.showPrice();
  }

  private raise(): void {
    // Told before the payment is checked, so the tutorial moves on even if the player cannot pay.
    if (this.what === 'enhance') tutorial.did('pets.raise');
    const { event: Event, short } = this.own ? RAISE[this.what] : JOIN;
    if (this.pet && this.price && canPay([this.price], short))
      dispatch(new Event({ petId: this.pet.itemId }));
  }

  /** Lets the pet cheer, if the reply is about this one. */
  private celebrate(): void {
    // The player may have turned to another pet between the tap and the reply, and that one must
    // not cheer.
    if (ShenChongData.instance.shenchId !== this.pet?.itemId) return;
    EffectUtil.showEft('hero_level_up_mc', 320, 420, undefined, undefined, 1, 1, this);
    this.figure.play('shengli');
  }
}
