/*
 * Feeds one worn piece at a time and lets the player step through the hero's other worn pieces.
 * show records the hero and the piece by id, then opens the window and draws the target; the feed
 * itself is gathered in meal, which FeedPopup shares. Sending dispatches an EquipUpEvent, and the
 * result comes back through the store's effChange event to fed.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { FeedPopup } from '../../ui/feeding/FeedPopup';
import { centreRow } from '../../ui/placing';
import { BagData } from '../inventory/BagData';
import { EquipBtnRender2 } from './EquipBtnRender';
import { EquipData, expOfItem, PASSED_ON } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { EquipUpEvent } from './EquipEvents';
import { SLOTS } from './EquipListData';
import { equipMeal, type Fodder } from './fodder';
import { EquipPanel1Skin } from './skins';
import { tellAttribute } from './tellAttribute';

/** Experience beyond the highest level comes back as this item. */
const LEAST_STONE = 201;

export interface EquipPanel1 extends Parts<typeof EquipPanel1Skin> {}

/** Raises the level of a worn piece by feeding it other pieces and items. */
export class EquipPanel1 extends FeedPopup<EquipVo, Fodder> {
  static override readonly skin = EquipPanel1Skin;

  static get instance(): EquipPanel1 {
    return only(EquipPanel1);
  }

  protected readonly meal = equipMeal;
  protected readonly question = 1009129;
  private hero = 0;
  /**
   * The id is kept instead of the piece, so target reads the current state from the store; 0
   * stands for no piece.
   */
  private pieceId = 0;

  private get store(): EquipData {
    return EquipData.instance;
  }

  protected get target(): EquipVo | undefined {
    return this.store.getEquip(this.pieceId);
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = EquipBtnRender2;
    this.title.text = lang(1001718);
    this.lb1.text = lang(1001739);
    this.lb.text = lang(1001738, tuning(PASSED_ON));
    this.lb2.text = lang(1001746);
    this.offerSettings(1);
    this.btn2.on('tap', () => {
      // The button shows the opposite of store.isTrue, and drawTarget sets it by the same rule;
      // change both together.
      this.store.isTrue = !this.btn2.selected;
    });
    this.none0.on('tap', () => BagData.instance.getGuide1('equip'));
    this.equip.on('tap', this.explain, this);
    hear(this, this.store, 'effChange', this.fed);
  }

  show(piece: EquipVo, hero: number): void {
    // The ids must be in place before showTarget, because target is looked up from pieceId.
    Object.assign(this, { hero, pieceId: piece.id });
    this.meal.clear();
    this.open();
    tutorial.did('enhance.open');
    this.showTarget();
  }

  override back(): void {
    tutorial.did('enhance.close');
    super.back();
  }

  protected drawTarget(piece: EquipVo): void {
    this.btn2.selected = !this.store.isTrue;
    this.zdl.text = RoleAllData.instance.getZdl(piece.getZdl());
    this.nameLb.text = piece.name;
    this.equip.data = piece;
    const [first, second] = piece.bareAttributes();
    tellAttribute(this.lb3, first);
    tellAttribute(this.lb4, second);
    // A piece may have a single bare attribute; its second label is hidden before the row is
    // centred.
    this.lb4.visible = !!second;
    centreRow([this.lb3, this.lb4]);
    const worn = SLOTS.filter((slot) => this.store.getEquipBuyTypeHid(this.hero, slot));
    // The arrows need a second worn piece to turn to, the same condition that turn checks.
    this.leftBtn.visible = this.rightBtn.visible = worn.length > 1;
  }

  protected override chooseAll(): void {
    // The tutorial step counts only with a piece to feed and no feeding under way; the choice
    // itself goes to the parent in either case.
    if (this.target && !this.isFeeding) tutorial.did('enhance.choose');
    super.chooseAll();
  }

  protected send(piece: EquipVo, left: number): void {
    tutorial.did('enhance.do');
    const fed = { equiptPid: piece.id, heroPid: this.hero, pengulEuqips: this.store.getuseId() };
    dispatch(new EquipUpEvent(fed, left));
  }

  private fed(): void {
    // Whole stones that the surplus is worth. If a stone gives 100 experience, a surplus of 250
    // makes 2 and the text "[item:201:2]"; a surplus of 99 makes 0 and the text is empty.
    const back = Math.floor(this.store.leftExp / expOfItem(LEAST_STONE));
    // Reset so that the next feeding does not report the same surplus again.
    this.store.leftExp = 0;
    this.celebrate(this.equip.toStage(45, 45), back >= 1 ? `[item:${LEAST_STONE}:${back}]` : '');
  }

  private explain(): void {
    const { target } = this;
    if (target) withPanel('EquipMessagePanel', (panel) => panel.show(target));
  }

  protected turn(step: 1 | -1): void {
    if (step > 0) tutorial.did('enhance.next');
    const worn = SLOTS.flatMap((slot) => this.store.getEquipBuyTypeHid(this.hero, slot) ?? []);
    if (worn.length < 2) return;
    const at = worn.findIndex(({ id }) => id === this.pieceId);
    // Adding the length keeps the index from going negative: from the first of three pieces, a
    // step back gives (0 - 1 + 3) % 3 = 2, the last one.
    this.pieceId = worn[(at + step + worn.length) % worn.length]?.id ?? 0;
    // What was picked as feed belonged to the previous piece, so it is dropped before the new one
    // is drawn.
    this.meal.clear();
    this.showTarget();
  }
}
