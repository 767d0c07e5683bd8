/*
 * Runs the synthesis page, where a piece worn by a hero may become the next of its line. The
 * chosen hero and place are kept in LianLuData as roleVo and anNiu2, and the pieces are looked up
 * from them each time instead of being stored. Taps change these two fields and then call show,
 * which redraws everything, and the updates of equipment, bag and forge lead to the same method.
 * The attempt itself is an event, and its result comes back through those updates.
 */
import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../../core/panels';
import { ItemDefinition } from '../../../core/tables/ItemDefinition';
import { lang } from '../../../core/text/lang';
import { type Parts, tween } from '../../../engine';
import type { HeroVo } from '../../../heroes/HeroVo';
import { RoleData } from '../../../heroes/RoleData';
import { EffectUtil } from '../../../ui/anim/EffectUtil';
import { RolePic3 } from '../../../ui/cells/RolePic';
import { firstOf, frameOf, iconOf } from '../../../ui/cells/things';
import { haveAndNeed, holdingOf, showWaysTo } from '../../../ui/holdings';
import { tint } from '../../../ui/kit';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { EquipData } from '../../equipment/EquipData';
import type { EquipVo } from '../../equipment/EquipDefinition';
import { SLOTS } from '../../equipment/EquipListData';
import { BagData } from '../../inventory/BagData';
import { LianLuData } from '../LianLuData';
import { LianLuHChEvent } from '../LianLuEvents';
import { LianLuRender } from './LianLuRender';
import { LianLuHChPanelSkin } from './pageSkins';
import { WorkshopController } from './WorkshopController';

/**
 * Table id of the item that each attempt uses up.
 */
const MATERIAL = 117;
const TOO_FEW = 13610;
/** Distance from one hero of the strip to the next. */
const STEP = 104;

const CHANCE = 1003265;
const AT_THE_END = 1003267;
const NOT_POSSIBLE = 1003268;

export interface LianLuHChPanel extends Parts<typeof LianLuHChPanelSkin> {}

/** Synthesis: tries to turn a worn piece into the next one of its line. */
export class LianLuHChPanel extends UIComponent {
  static override readonly skin = LianLuHChPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // Called before an event can be dispatched from this page.
    WorkshopController.listen();
    this.touchThrough = true;
    this.heroes.cellClass = RolePic3;
    this.worn.cellClass = LianLuRender;
    onRecordTap(this.heroes, (hero: HeroVo) => {
      // A tap on the hero already shown is ignored, because turnTo would send the player back to
      // the first place.
      if (hero.id !== LianLuData.instance.roleVo?.id) this.turnTo(hero);
    });
    onRecordTap(this.worn, (_piece, { itemIndex }) => this.tapPlace(itemIndex));
    this.leftBtn.on('tap', () => this.scroll(-1));
    this.rightBtn.on('tap', () => this.scroll(1));
    this.after.on('tap', () => {
      // Read at the time of the tap, since the next piece changes with the choice. It is missing
      // for a piece that has none.
      const { vo } = this.after;
      if (vo) withPanel('EquipMessagePanel', (panel) => panel.show(vo as EquipVo));
    });
    for (const part of [this.frame, this.pic])
      part.on('tap', () => showWaysTo(ItemDefinition.instance.getVo(MATERIAL)));
    this.btn.on('tap', this.improve, this);
    const forge = LianLuData.instance;
    hear(this, forge, 'equipupdate', this.show);
    hear(this, forge, 'equipupdate1', () => EffectUtil.showOver(this, 'equipup_mc1', 320, 520));
    hear(this, EquipData.instance, 'update', this.show);
    hear(this, BagData.instance, 'update', this.show);
  }

  /**
   * Keeps the hero of the last visit if they are still in the line-up, and otherwise takes the
   * first. Entries without a positive id are left out, and with no hero at all the page is not
   * drawn from here.
   */
  override create(): void {
    const heroes = RoleData.instance.onRearHeroList.filter(({ id }) => id > 0);
    showRecords(this.heroes, heroes);
    const hero = heroes.find(({ id }) => id === LianLuData.instance.roleVo?.id) ?? heroes[0];
    if (hero) this.turnTo(hero);
  }

  private turnTo(hero: HeroVo): void {
    // Sets hero and place together, so that the place chosen for one hero is not carried over to
    // the next.
    Object.assign(LianLuData.instance, { roleVo: hero, anNiu2: 0 });
    this.show();
  }

  /**
   * One entry for each of SLOTS, with null for an empty place. The nulls keep the index of a piece
   * equal to the number of its place, which anNiu2 relies on.
   */
  private get pieces(): (EquipVo | null)[] {
    const { roleVo: hero } = LianLuData.instance;
    return SLOTS.map((slot) => (hero && EquipData.instance.getEquipBuyTypeHid(hero.id, slot)) ?? null);
  }

  private get piece(): EquipVo | null {
    return this.pieces[LianLuData.instance.anNiu2] ?? null;
  }

  /** Chooses a place. For an empty one the player can choose a piece to wear. */
  private tapPlace(place: number): void {
    const { roleVo: hero } = LianLuData.instance;
    LianLuData.instance.anNiu2 = place;
    this.show();
    // Places count from 0 here but from 1 in the other panel, so the first place is passed as 1.
    if (hero && !this.piece) withPanel('EquipChoosePanel', (panel) => panel.show(0, place + 1, hero.id));
  }

  /**
   * The cells get their records first and their selection marks after that, as the marks go by the
   * index of the cell. An empty place hides the whole group about the piece.
   */
  private show(): void {
    const forge = LianLuData.instance;
    for (const cell of this.heroes.cellsOf(RolePic3)) cell.select.visible = cell.vo?.id === forge.roleVo?.id;
    showRecords(this.worn, this.pieces);
    for (const cell of this.worn.cellsOf(LianLuRender)) cell.select.visible = cell.itemIndex === forge.anNiu2;
    const { piece } = this;
    this.group.visible = !!piece;
    if (piece) this.showPiece(piece);
  }

  /**
   * Shows the piece beside its next one. Without a next one the button is disabled, and a text in
   * another colour takes the place of the chance.
   */
  private showPiece(piece: EquipVo): void {
    const next = LianLuData.instance.getNext(piece);
    const material = ItemDefinition.instance.getVo(MATERIAL);
    this.before.data = piece;
    this.after.data = next;
    this.frame.source = frameOf(material.quality);
    this.pic.source = iconOf(material);
    this.btn.enabled = !!next;
    this.chance.color = next ? tint.good : tint.bad;
    if (next) {
      const [chance, bonus] = LianLuData.instance.chanceOf(piece);
      // With a chance of 40 and a bonus of 5 this ends in 40% (+5%). Without a bonus the brackets
      // are left out.
      this.chance.text = `${lang(CHANCE)}${chance}%${bonus ? ` (+${bonus}%)` : ''}`;
      this.num.runs = haveAndNeed(material, costOf(piece));
    } else {
      // Tells a piece at the end of its line, marked by a cast_max of 1, from one that cannot be
      // improved at all.
      this.chance.text = lang(piece.cast_max === 1 ? AT_THE_END : NOT_POSSIBLE);
      // No cost applies here, so the amount held stands alone.
      this.num.text = holdingOf(material);
    }
  }

  private improve(): void {
    const { piece } = this;
    if (!piece) return;
    // Checked before sending, and holding exactly the cost is enough: with a cost of 20, 19 gives
    // the message and 20 goes on.
    if (BagData.instance.getCount(MATERIAL) < costOf(piece)) ErrorCode.addCode(TOO_FEW);
    else dispatch(new LianLuHChEvent({ targetPid: piece.id }));
  }

  /**
   * Moves the strip by whole heroes. At a scroll of 250, 250 / 104 rounds to 2, so one step to the
   * right aims at 3 * 104 = 312. The target is kept between 0 and the end of the strip.
   */
  private scroll(heroes: number): void {
    const { heroBar } = this;
    const place = Math.round(heroBar.scrollH / STEP) + heroes;
    tween(heroBar).to({ scrollH: Math.max(0, Math.min(place * STEP, heroBar.maxH)) }, 240);
  }
}

/**
 * The amount in the first entry of the cost, or 0 if there is none.
 */
const costOf = ({ cast_cost }: EquipVo) => firstOf(cast_cost)?.num ?? 0;
