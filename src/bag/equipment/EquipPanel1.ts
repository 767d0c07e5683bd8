import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, later, watch } from '../../core/mvc/life';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ask } from '../../ui/dialogs/ask';
import { flyInto } from '../../ui/feeding/flyInto';
import { project } from '../../ui/feeding/project';
import { centreRow } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { showCurrencies } from '../../ui/window/currency';
import { BagData } from '../inventory/BagData';
import { EquipBtnRender2 } from './EquipBtnRender';
import { EquipData, expOfItem, growthOf } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { EquipUpEvent } from './EquipEvents';
import { SLOTS } from './EquipListData';
import { allFodder, chooseFodder, type Fodder, Refusal, tapFodder } from './fodder';
import { EquipPanel1Skin } from './skins';
import { tellAttribute } from './tellAttribute';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Which qualities are used up without being chosen one by one: 1 for equipment. */
    JadeSetPanel: { show(kind: number): void };
  }
}

const PASSED_ON = 506;
/** Experience beyond the top comes back as these. */
const LEAST_STONE = 201;
/** So long after the answer the piece shows as it is now: the icons are there by then. */
const FLIGHT = 800;
const AFFORDABLE = 0x8d664b;
const TOO_DEAR = 0xe45f59;

export interface EquipPanel1 extends Parts<typeof EquipPanel1Skin> {}

/** Feeds a worn piece with others, and with items that give experience. Arrows lead to the hero's other pieces. */
export class EquipPanel1 extends Popup {
  static override readonly skin = EquipPanel1Skin;

  static get instance(): EquipPanel1 {
    return only(EquipPanel1);
  }

  private hero = 0;
  private pieceId = 0;

  private get store(): EquipData {
    return EquipData.instance;
  }

  /** The piece as it is now: the server's answers replace the record. */
  private get piece(): EquipVo | undefined {
    return this.store.getEquip(this.pieceId);
  }

  /** The server has not answered yet. */
  private get isFeeding(): boolean {
    return Common.service.isWaiting(RmList.EQUIP_UP);
  }

  override childrenCreated(): void {
    this.list.cellClass = EquipBtnRender2;
    this.lb.text = lang(1001738, tuning(PASSED_ON));
    showCurrencies(this);
    onRecordTap(this.list, this.tapFodder, this);
    this.btn0.on('tap', this.chooseAll, this);
    this.btn1.on('tap', this.enhance, this);
    this.btn2.on('tap', () => {
      this.store.isTrue = !this.btn2.selected;
    });
    for (const part of [this.set, this.setLb])
      part.on('tap', () => withPanel('JadeSetPanel', (panel) => panel.show(1)));
    this.none0.on('tap', () => BagData.instance.getGuide1('equip'));
    this.equip.on('tap', this.explain, this);
    this.leftBtn.on('tap', () => this.turn(-1));
    this.rightBtn.on('tap', () => {
      tutorial.did('enhance.next');
      this.turn(1);
    });
    hear(this, this.store, 'effChange', this.celebrate);
    watch(this, RoleData.instance, 'copper', this.showCost);
  }

  show(piece: EquipVo, hero: number): void {
    Object.assign(this, { hero, pieceId: piece.id });
    this.store.forgetFodder();
    this.open();
    tutorial.did('enhance.open');
    this.showPiece();
  }

  override back(): void {
    tutorial.did('enhance.close');
    super.back();
  }

  private showPiece(): void {
    const { piece } = this;
    if (!piece) return;
    this.btn2.selected = !this.store.isTrue;
    this.zdl.text = RoleAllData.instance.getZdl(piece.getZdl());
    this.nameLb.text = piece.name;
    this.equip.data = piece;
    const [first, second] = piece.bareAttributes();
    tellAttribute(this.lb3, first);
    tellAttribute(this.lb4, second);
    this.lb4.visible = !!second;
    centreRow([this.lb3, this.lb4]);
    const worn = SLOTS.filter((slot) => this.store.getEquipBuyTypeHid(this.hero, slot));
    this.leftBtn.visible = this.rightBtn.visible = worn.length > 1;
    const fodder = allFodder();
    showRecords(this.list, fodder);
    this.none0.visible = fodder.length === 0;
    this.showChoice(false);
  }

  /** What is chosen, what it costs, and how far it would bring the piece. */
  private showChoice(moves: boolean): void {
    const { piece, store } = this;
    if (!piece) return;
    this.list.collection?.refresh();
    this.showCost();
    const isTop = piece.enhanceLv >= piece.level_max;
    const { hasFodder } = store;
    for (const part of [this.btn1, this.coin, this.cost]) part.visible = hasFodder && !isTop;
    this.btn0.visible = !hasFodder && !isTop;
    this.max.visible = isTop;

    const need = Math.ceil(piece.expOfLevel(piece.enhanceLv));
    const now = isTop ? need : piece.enhanceLvExp;
    this.exp.show(now / need, `${now}/${need}`);
    const reached = project(growthOf(piece), store.fodderExp);
    const gained = hasFodder ? reached.level - piece.enhanceLv : 0;
    this.lv.html = `Lv.${piece.enhanceLv}${gained ? ` <font color='#148711'>(+${gained})</font>` : ''}`;
    if (!hasFodder) return;
    const isFull = reached.level >= piece.level_max;
    this.exp.preview(
      isFull ? 1 : reached.exp / Math.ceil(piece.expOfLevel(reached.level)),
      gained > 0,
      moves,
    );
  }

  private showCost(): void {
    const cost = this.store.getCopperCos();
    this.cost.text = AutoUtil.getNumberStr(cost);
    this.cost.color = cost > RoleData.instance.copper ? TOO_DEAR : AFFORDABLE;
  }

  private tapFodder(fodder: Fodder): void {
    const { piece } = this;
    // What has just been used up may still be fading.
    const isThere = !('enhanceLv' in fodder) || this.store.getEquip(fodder.id);
    if (!piece || !isThere || this.isFeeding) return;
    const result = tapFodder(piece, fodder);
    if (typeof result === 'number') ErrorCode.addCode(result);
    else this.showChoice(result);
  }

  private chooseAll(): void {
    const { piece } = this;
    if (!piece || this.isFeeding) return;
    tutorial.did('enhance.choose');
    const refusal = chooseFodder(piece);
    if (refusal) ErrorCode.addCode(refusal);
    else this.showChoice(true);
  }

  private enhance(): void {
    const { piece, store, hero } = this;
    if (!piece || !store.hasFodder || this.isFeeding) return;
    if (store.getCopperCos() > RoleData.instance.copper) {
      ErrorCode.addCode(Refusal.tooLittleCopper);
      BagData.instance.getGuide1('copper');
      return;
    }
    tutorial.did('enhance.do');
    const reached = project(growthOf(piece), store.fodderExp);
    const isFull = reached.level >= piece.level_max;
    const fed = { equiptPid: piece.id, heroPid: hero, pengulEuqips: store.getuseId() };
    const event = new EquipUpEvent(fed, isFull ? reached.exp : 0);
    const send = () => MvcEventDispatcher.dispatch(Constants.UI_ID_EQUIP, event);
    if (!isFull && store.getEnhanceTips(piece.enhanceLv)) ask(lang(1009129), { ok: send });
    else send();
  }

  /** The server has taken the fodder: it flies into the piece. */
  private celebrate(): void {
    const { piece, store } = this;
    const cells = this.list.cellsOf(EquipBtnRender2).filter((cell) => cell.isChosen);
    const icons = cells.map((cell) => ({ source: `${cell.vo?.pic}_png`, from: cell.toStage(45, 45) }));
    flyInto(this, icons, this.equip.toStage(45, 45));
    for (const cell of cells) cell.hidePic();
    store.forgetFodder();
    if (piece) this.exp.blaze(piece.enhanceLvExp / Math.ceil(piece.expOfLevel(piece.enhanceLv)));
    later(this, FLIGHT, () => {
      this.showPiece();
      const back = Math.floor(store.leftExp / expOfItem(LEAST_STONE));
      store.leftExp = 0;
      if (back >= 1) ShowRwPanel.instance.show(`[item:${LEAST_STONE}:${back}]`);
    });
  }

  private explain(): void {
    const { piece } = this;
    if (piece) withPanel('EquipMessagePanel', (panel) => panel.show(piece));
  }

  /** The hero's next piece, or the one before. */
  private turn(step: 1 | -1): void {
    const worn = SLOTS.flatMap((slot) => this.store.getEquipBuyTypeHid(this.hero, slot) ?? []);
    if (worn.length < 2) return;
    const at = worn.findIndex(({ id }) => id === this.pieceId);
    this.pieceId = worn[(at + step + worn.length) % worn.length]?.id ?? 0;
    this.store.forgetFodder();
    this.showPiece();
  }
}
