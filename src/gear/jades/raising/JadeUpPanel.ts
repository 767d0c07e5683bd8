/*
 * Lets the player feed a worn jade on one of two tabs, for levels or for stars. The panel
 * remembers a hero and a place, not a jade, and looks up `target` again whenever it is needed. The
 * tab decides which meal the inherited feeding code works with, but both meals keep the chosen
 * jades in the same list of `JadeMeal`. So each change of jade or tab goes through `begin`, which
 * empties the choice before it draws. Requests leave through `send` or `gainStar`, and changes in
 * `JadeData` bring the panel back to `fed` or `begin`.
 */
import { expOfItem } from '../../../bag/equipment/EquipData';
import { BagData } from '../../../bag/inventory/BagData';
import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../../core/panels';
import { AttributeDefinition } from '../../../core/tables/AttributeDefinition';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { coloured, green, lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { RoleAllData } from '../../../heroes/RoleAllData';
import { whenDotsMayChange } from '../../../mainscreen/dots';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { FeedPopup } from '../../../ui/feeding/FeedPopup';
import { centreRow } from '../../../ui/placing';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import type { JadeInfo } from '../HeroJadeDefinition';
import { JadeChoosePanel } from '../JadeChoosePanel';
import { JadeController } from '../JadeController';
import { canHaveStar, isWeaponReady, JADE_SLOTS, JadeData } from '../JadeData';
import { Gem1233Event, Gem1234Event } from '../JadeEvents';
import { JadeRender2 } from '../JadeRender2';
import { JADE_STONES, swallowNote } from '../jadeDots';
import { type JadeFodder, JadeMeal, LORD_LEVEL, PASSED_ON } from './JadeMeal';
import { JadeUpPanelSkin } from './skins';
import { ENOUGH, starMeal } from './starMeal';

/** Experience beyond the highest level comes back as this item. */
const LEAST_STONE = JADE_STONES[0];

const TOO_FEW_COPIES = 1009134;
const WEAPON_LEVEL = 1009135;
const CHOOSE_MORE = 1009155;
const NO_STARS = 1009158;

enum Tab {
  level = 0,
  star = 1,
}

export interface JadeUpPanel extends Parts<typeof JadeUpPanelSkin> {}

/** Raises a worn jade. Other jades and items give it levels, and jades of the same kind give it stars. */
export class JadeUpPanel extends FeedPopup<JadeInfo, JadeFodder> {
  static override readonly skin = JadeUpPanelSkin;

  static get instance(): JadeUpPanel {
    return only(JadeUpPanel);
  }

  protected readonly question = 1009154;
  private hero = 0;
  /**
   * Counts from 1, so the lists of worn jades are read at `slot - 1`.
   */
  private slot = 0;
  private tab = Tab.level;

  protected get meal() {
    return this.tab === Tab.star ? starMeal : JadeMeal.instance;
  }

  private get store(): JadeData {
    return JadeData.instance;
  }

  /** The jade that the hero wears in this place now. */
  protected get target(): JadeInfo | undefined {
    // Read afresh each time, so a jade that was replaced in this place is followed. An entry
    // without a positive id counts as an empty place.
    const jade = this.store.getRoleJadeList(this.hero)[this.slot - 1];
    return jade && jade.id > 0 ? jade : undefined;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    JadeController.listen();
    this.list.cellClass = JadeRender2;
    this.lb.text = lang(1009151, tuning(PASSED_ON));
    this.lb2.text = lang('已锁定的玉佩不会出现在这里');
    this.btn2.label = lang('优先使用玉料');
    this.offerSettings(0);
    this.btn2.on('tap', () => {
      // The button shows the opposite of `isTrue`. While `isTrue` is set, automatic choosing skips
      // the items, so a selected button means that they are used first.
      this.store.isTrue = !this.btn2.selected;
    });
    this.btnT0.on('tap', () => this.showTab(Tab.level));
    this.btnT1.on('tap', () => this.showTab(Tab.star));
    this.replaceBtn.on('tap', () => JadeChoosePanel.instance.show(this.slot, this.hero));
    this.none0.on('tap', this.showWays, this);
    this.jade.on('tap', () => this.explain(this.target));
    this.next.on('tap', () => this.explain(this.next.vo));
    hear(this, this.store, 'effupdate1', this.fed);
    hear(this, this.store, ['effupdate2', 'effupdate3', 'suoChange'], this.begin);
    whenDotsMayChange(this, this.setNote);
  }

  show(jade: JadeInfo, hero: number): void {
    // Only the type of the jade is kept, as its place. What is drawn afterwards comes from
    // `target`.
    Object.assign(this, { hero, slot: jade.jadeVo.type, tab: Tab.level });
    this.open();
    tutorial.did('jade.open');
    this.begin();
  }

  override back(): void {
    tutorial.did('jade.close');
    super.back();
  }

  /** Shows the worn jade, and clears what was chosen. */
  private begin(): void {
    const { target } = this;
    this.meal.clear();
    if (!target) {
      this.close();
      return;
    }
    // A jade without a `hero_id` cannot be shown on the star tab. This has to be settled before
    // drawing, because `drawTarget` and `meal` depend on the tab.
    if (!target.jadeVo.hero_id) this.tab = Tab.level;
    this.showTarget();
    this.setNote();
  }

  private showTab(tab: Tab): void {
    const canShow = tab === Tab.level || !!this.target?.jadeVo.hero_id;
    if (!canShow) ErrorCode.addLanguage(NO_STARS);
    else if (this.tab !== tab) {
      // Must be set before `begin`, which draws the tab that is current by then.
      this.tab = tab;
      // The reply to the last feeding plays no effect on another tab.
      this.eats = 0;
      this.begin();
    }
    // Also runs after a refusal, so that the two buttons agree with `tab` whatever the tap did to
    // them.
    this.markTab();
  }

  private markTab(): void {
    this.btnT0.selected = this.tab === Tab.level;
    this.btnT1.selected = this.tab === Tab.star;
  }

  protected drawTarget(jade: JadeInfo): void {
    const isStar = this.tab === Tab.star;
    this.markTab();
    this.title.text = lang(isStar ? 1009160 : 1009159);
    this.lb1.text = lang(isStar ? '选择要消耗的相同玉佩' : 1009147);
    this.btn1.label = lang(isStar ? 1009162 : 1009161);
    for (const part of [this.lv, this.exp, this.set, this.setLb, this.btn2, this.lb]) part.visible = !isStar;
    for (const part of [this.cost0, this.cost1]) part.visible = isStar;
    this.btn2.selected = !this.store.isTrue;

    this.nameLb.text = jade.jadeVo.name;
    this.zdl.text = RoleAllData.instance.getZdl(jade.getZdl());
    this.jade.data = jade;
    // The preview exists only on the star tab and only below the highest star. With it, the jade
    // moves from 266 to 136, as far to the left as `next` at 396 stands to the right, and the
    // arrow buttons move outwards by 71 each.
    const more = isStar && canHaveStar(jade) ? this.withStar(jade) : undefined;
    this.arrow.visible = this.next.visible = !!more;
    if (more) this.next.data = more;
    this.jade.x = more ? 136 : 266;
    this.jade.count.visible = this.next.count.visible = false;
    this.leftBtn.x = more ? 74 : 145;
    this.rightBtn.x = more ? 566 : 495;
    this.leftBtn.visible = this.rightBtn.visible = this.others.length > 1;

    const attributes = Object.entries(jade.rdmAttr);
    // There are two labels, whatever the number of attributes. A label without an attribute gets
    // an empty code and is hidden.
    for (const [i, label] of [this.lb3, this.lb4].entries()) {
      const [code = '', value = 0] = attributes[i] ?? [];
      // Without a preview the value is compared with itself and the gain is 0. If the value is 120
      // now and 150 with the next star, a green +30 follows it.
      const gain = (more?.rdmAttr[code] ?? value) - value;
      const gained = gain > 0 ? green(` +${AttributeDefinition.instance.getValue1(code, gain)}`) : '';
      label.html = AttributeDefinition.instance.getNameAtt1(code, value) + gained;
      label.visible = !!code;
    }
    centreRow([this.lb3, this.lb4]);
  }

  /** A copy of the jade with one more star. */
  private withStar(jade: JadeInfo): JadeInfo {
    const starLv = jade.starLv + 1;
    const rdmAttr = this.store.getRdmAttr(jade.itemId, jade.level, starLv);
    // The copy has the worn jade as its prototype. Only the id, the stars and the attributes are
    // its own, and everything else, such as the level and `jadeVo`, is read from the worn jade.
    return Object.assign(Object.create(jade) as JadeInfo, { id: -1, starLv, rdmAttr });
  }

  protected override showChoice(moves: boolean): void {
    const { target } = this;
    // The inherited display is about experience and copper, which the star meal reports as 0. The
    // star tab therefore sets its own parts below.
    if (this.tab === Tab.level || !target) {
      super.showChoice(moves);
      // At the highest level the button stays, because a tap then says why nothing can be fed.
      this.btn0.visible = this.meal.isEmpty;
      this.max.visible = false;
      return;
    }
    this.list.refresh();
    const { starLv, jadeVo } = target;
    const isTop = !canHaveStar(target);
    for (const part of [this.btn0, this.coin, this.cost, this.max]) part.visible = false;
    this.btn1.visible = this.cost1.visible = !isTop;
    // The copies needed depend on the stars that the jade has now, while the weapon condition
    // names the star to be gained. A jade with 2 stars shows `copiesFor(2)` and the number 3.
    this.cost0.text = isTop ? lang('已达最高星级') : lang(1009152, jadeVo.copiesFor(starLv));
    this.cost1.text = lang(WEAPON_LEVEL, starLv + 1);
  }

  protected override tellGain(gained: number, isFull: boolean): string {
    return isFull ? coloured('#C92D12', `(+${gained})MAX`) : super.tellGain(gained, isFull);
  }

  protected override refuse(why: number): void {
    // These two numbers are messages of their own and are shown as they are. Other refusals are
    // left to the inherited code.
    if (why === LORD_LEVEL || why === ENOUGH) ErrorCode.addLanguage(why);
    else super.refuse(why);
  }

  protected override chooseAll(): void {
    if (!this.isFeeding) tutorial.did('jade.choose');
    super.chooseAll();
  }

  protected override feed(): void {
    if (this.tab === Tab.star) this.gainStar();
    else super.feed();
  }

  protected send({ id }: JadeInfo, left: number): void {
    tutorial.did('jade.feed');
    const { xuanzhEquipIds: jade, xuanzhEquipIds1 } = JadeMeal.instance;
    // The meal knows items by their table ids, but the request needs the ids of the entries in the
    // bag.
    const item = xuanzhEquipIds1.map((itemId) => Number(BagData.instance.getItem1(itemId).id));
    // A kind of fodder of which nothing is chosen is left out of the request instead of being sent
    // as an empty list. The jade ids are copied, because `clear` empties the meal's own array in
    // place.
    const swallowPids = { ...(jade.length > 0 && { jade: [...jade] }), ...(item.length > 0 && { item }) };
    dispatch(new Gem1233Event({ jadePid: id, swallowPids }, left));
  }

  private gainStar(): void {
    const { target, store } = this;
    if (!target || !canHaveStar(target) || this.isFeeding) return;
    // This is the live list of the meal, so the request below gets a copy that a later `clear`
    // cannot empty.
    const chosen = JadeMeal.instance.xuanzhEquipIds;
    // The checks go from what the player lacks to what is merely not chosen yet. Someone without
    // enough copies is shown where to get them and is not asked to choose more.
    if (!store.hasCopies(target)) {
      ErrorCode.addLanguage(TOO_FEW_COPIES);
      this.showWays();
    } else if (!isWeaponReady(target)) ErrorCode.addLanguage(WEAPON_LEVEL, target.starLv + 1);
    else if (chosen.length < target.jadeVo.copiesFor(target.starLv)) ErrorCode.addLanguage(CHOOSE_MORE);
    else dispatch(new Gem1234Event({ jadePid: target.id, swallowPids: [...chosen] }));
  }

  private fed(): void {
    // Only whole stones are announced. If a stone were worth 100, 250 left over would show 2
    // stones, and 80 would show none.
    const back = Math.floor(this.store.leftExp / expOfItem(LEAST_STONE));
    // Reset once it has been read, so that the next feeding does not announce the same stones
    // again.
    this.store.leftExp = 0;
    this.celebrate(this.jade.toStage(45, 45), back >= 1 ? `[item:${LEAST_STONE}:${back}]` : '');
  }

  private explain(jade: JadeInfo | undefined): void {
    if (jade) withPanel('JadeMessagePanel', (panel) => panel.show(jade));
  }

  private showWays(): void {
    if (this.tab === Tab.star) BagData.instance.getGuide1('jade');
    else BagData.instance.getGuide(LEAST_STONE);
  }

  /** The places with a jade that the current tab can show. */
  private get others(): number[] {
    const worn = this.store.getRoleJadeList(this.hero);
    // On the star tab, jades without a `hero_id` are left out. Turning therefore skips them, and
    // `drawTarget` hides the arrow buttons if one place or none remains.
    return JADE_SLOTS.filter((slot) => {
      const jade = worn[slot - 1];
      return !!jade && jade.id > 0 && (this.tab === Tab.level || jade.jadeVo.hero_id > 0);
    });
  }

  protected turn(step: 1 | -1): void {
    const { others } = this;
    // Adding the length keeps the index from becoming negative. With places 1, 3 and 6, a step
    // forward from 6 gives (2 + 1 + 3) % 3 = 0, place 1, and a step back from 1 gives 2, place 6.
    // If the list is empty, the lookup finds nothing and the place stays.
    this.slot = others[(others.indexOf(this.slot) + step + others.length) % others.length] ?? this.slot;
    this.begin();
  }

  private setNote(): void {
    const { target } = this;
    if (!target) return;
    this.btnT0.note.visible = swallowNote(target);
    this.btnT1.note.visible = this.store.ifStarup(target);
    this.replaceBtn.replaceNote.visible = !!this.store.betterFor(this.hero, this.slot);
  }
}
