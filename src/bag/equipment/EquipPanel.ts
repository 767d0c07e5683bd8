/*
 * Shows a hero's four places in one of two views, equipment or gems, with the details of one worn
 * thing underneath. The view and the tapped place live in EquipData as anNiu and xuanzEquipId, so
 * other windows can read them. Taps change that state and redraw, open another window, or dispatch
 * a request; data events then bring the panel back to draw. draw fills the cells and
 * EquipData.equipVo, and setNote reads both, so the dots depend on the last drawing.
 */
import { Constants } from '../../core/Constants';
import { hear, whileOnStage } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { attributesIn, getAttributesArray, getOneAttributes } from '../../core/tables/attributes';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { closest, type Parts } from '../../engine';
import { HeroPage } from '../../heroes/cards/HeroPage';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { attributeSign } from '../../ui/cells/AttributeTile';
import { fitText } from '../../ui/placing';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { Module } from '../../ui/window/Module';
import { openWindow } from '../../ui/window/openWindow';
import { LianLuData } from '../forge/LianLuData';
import { EquipjewelDefinition, type EquipjewelVo } from '../gems/EquipjewelDefinition';
import { GemController } from '../gems/GemController';
import { GemData } from '../gems/GemData';
import { Gem1955Event, Gem1956Event } from '../gems/GemEvents';
import type { Worn } from './EquipBtnRender';
import { EquipChoosePanel } from './EquipChoosePanel';
import { EquipController } from './EquipController';
import { EquipData, EquipView } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { EquipOffAllEvent, EquipOnAllEvent } from './EquipEvents';
import { SLOTS } from './EquipListData';
import { EquipPanel1 } from './EquipPanel1';
import { EquipSuitDefinition } from './EquipSuitDefinition';
import { feedNote, slotWaits } from './equipDots';
import { EquipPanelSkin } from './skins';
import { tellAttribute } from './tellAttribute';

declare module '../../core/panels' {
  interface LazyPanels {
    /**
     * Lets the player choose a gem for the hole `EquipData.xuanzEquipId`. `type` counts from 0; -1 is the first free
     * type.
     */
    GemChangePanel: { show(type: number, hero: number, gem: number): void };
  }
}

/**
 * The e_mold values that have a label of their own: 2, for example, takes text 1001732 and puts it
 * into text 1001740.
 */
const WORN_KINDS = [1, 2, 3];
/**
 * Width of the full experience bar.
 */
const BAR = 250;
const ACTIVE = 0xffcc00;
const INACTIVE = 0xe3ddd0;
/**
 * Piece counts that earn a bonus, in the order of the two text lines in showSuits.
 */
const SUIT_SIZES = [2, 4] as const;

export interface EquipPanel extends Parts<typeof EquipPanelSkin> {}

/** The equipment or gems of a hero: the hero in the middle, and the chosen piece below. */
export class EquipPanel extends HeroPage {
  static override readonly skin = EquipPanelSkin;

  constructor() {
    super();
    EquipController.listen();
    GemController.listen();
  }

  /** The chosen place, counted from 0; -1 when the hero wears nothing. */
  private chosenPlace = -1;

  /**
   * The index is the place counted from 0. The equipment slots count from 1, so code that passes a
   * place on as a slot adds 1.
   */
  private get cells() {
    return [this.equip0, this.equip1, this.equip2, this.equip3];
  }

  private get isGems(): boolean {
    return EquipData.instance.anNiu === EquipView.gems;
  }

  override childrenCreated(): void {
    this.cells.forEach((cell, i) => {
      cell.idx = i;
      cell.on('tap', () => this.tapPlace(i));
    });
    this.btn.on('tap', () => this.showView(EquipView.equipment));
    this.btn0.on('tap', this.showGems, this);
    this.btn1.on('tap', this.enhance, this);
    // Reads chosenPlace at the time of the tap, since drawing changes it; choose turns -1 away.
    this.btn6.on('tap', () => this.choose(this.chosenPlace));
    this.btn7.on('tap', () => {
      LianLuData.instance.anNiu = 1;
      openWindow(Constants.UI_ID_LIANLU);
    });
    this.btn8.on('tap', () => this.mergeGems());
    // The cast holds because this button belongs to the gem details, which draw shows in the gem
    // view alone.
    this.jBtn0.on('tap', () => this.mergeGems((this.equip.vo as EquipjewelVo | undefined)?.id));
    this.bagBtn.on('tap', () => openWindow(Constants.UI_ID_BACKPACK, 1, EquipData.instance.anNiu));
    this.tujianBtn.on('tap', () => openWindow(Constants.UI_ID_TUJIAN, 1));
    this.equip.on('tap', this.explain, this);
    this.allBtn0.on('tap', this.takeAllOff, this);
    this.allBtn1.on('tap', this.wearBest, this);

    // Runs when the panel comes on stage. It picks the view from the window's page and forgets the
    // tapped place, so draw falls back to the first worn thing. A link to the gems is followed
    // only if that function is open.
    const opens = () => {
      const window = closest(this, Module);
      const toGems = window?.page === EquipView.gems && FunVo.isOpen(Fun.gems);
      const anNiu = toGems ? EquipView.gems : EquipView.equipment;
      Object.assign(EquipData.instance, { anNiu, xuanzEquipId: -1 });
      // A link to the gems counts only once, so that coming back to the tab shows the equipment.
      if (window) window.page = 0;
    };
    whileOnStage(this, opens);
    hear(this, EquipData.instance, ['update', 'upChange'], this.redraw);
    hear(this, GemData.instance, ['Chaangeupdate', 'update'], this.redraw);
    hear(this, SingleRoleData.instance, 'worn', this.redraw);
    hear(this, RoleData.instance, 'curUpTypeChange', this.flash);
    whenDotsMayChange(this, this.setNote);
  }

  /**
   * The order matters: the shared view decides what worn holds, worn decides the place, and
   * equipVo must be set before setNote reads it at the end.
   */
  protected override draw(hero: HeroVo): void {
    const { isGems, isOwn } = this;
    const store = EquipData.instance;
    store.heroVo = hero;
    this.heading.show(hero);
    this.pic.source = `${hero.pic}_png`;
    this.lb.visible = WORN_KINDS.includes(hero.e_mold);
    if (this.lb.visible) this.lb.text = lang(1001740, lang(1001730 + hero.e_mold));
    this.max0.text = this.owner;

    this.btn.selected = !isGems;
    this.btn0.selected = isGems;
    this.btn7.visible = isOwn && !isGems;
    this.btn8.visible = isOwn && isGems;
    // There is no switch to the gems, because the server does not send the gems of other players' heroes.
    for (const part of [this.btn, this.btn0, this.bagBtn, this.allBtn0, this.allBtn1, this.btn6])
      part.visible = isOwn;

    const worn = this.wornBy(hero);
    // Keeps the tapped place while something is worn there, otherwise takes the first filled one.
    // With places 1 and 3 filled, a stored 2 or -1 gives 1; with nothing worn the result is -1.
    // The store is not corrected, so a tapped empty place stays recorded there for the window that
    // fills it.
    const place = worn[store.xuanzEquipId] ? store.xuanzEquipId : worn.findIndex((one) => one);
    const chosen = worn[place];
    this.chosenPlace = place;
    this.cells.forEach((cell, i) => {
      cell.data = worn[i];
      cell.addSign.visible = isOwn && !worn[i];
      cell.img.visible = i === place;
    });
    this.group.visible = !!chosen;
    this.lb0.visible = this.missing.visible = !chosen;
    this.missing.source = isGems ? '203_json.noGems' : '203_json.noGear';
    this.lb0.text = lang(isGems ? 1009718 : 1001741);
    this.group0.visible = !isGems;
    this.group1.visible = isGems;
    // Holds the place and the piece for enhance and setNote. It is emptied in the gem view, so
    // neither of them can work on a piece that is no longer shown.
    store.equipVo = chosen?.kind === 'equip' ? [place, chosen] : [];
    if (chosen) {
      this.equip.data = chosen;
      this.nameLb.text = chosen.name;
      fitText(this.nameLb, 22, 14);
      this.zdl.text = RoleAllData.instance.getZdl(chosen.getZdl());
    }
    if (chosen?.kind === 'equip') this.showEquip(chosen);
    if (chosen?.kind === 'gem') this.showGem(chosen);
    // An empty list hides both set boxes, which is how the gem view gets rid of them.
    this.showSuits(isGems ? [] : store.getEquipList(hero));
    this.setNote();
  }

  /** What the hero wears in its four places, in the current view. */
  private wornBy({ id }: HeroVo): (Worn | undefined)[] {
    // Empty holes come as null and become undefined, but keep their position, because the index is
    // the place.
    if (this.isGems) return GemData.instance.getRoleGemList(id).map((gem) => gem ?? undefined);
    return SLOTS.map((slot) => EquipData.instance.getHeroEquip(id, slot));
  }

  private showEquip(piece: EquipVo): void {
    const { enhanceLv, enhanceLvExp, level_max } = piece;
    const isTop = enhanceLv >= level_max;
    this.max.visible = isTop;
    this.btn1.visible = this.isOwn && !isTop;
    this.lv.text = `Lv.${enhanceLv}/${level_max}`;
    // Experience needed for the next level, rounded up. With 75 of 300 the text is "75/300" and
    // the bar is 250 * 75 / 300 = 62.5 wide. At the highest level both numbers are the need and
    // the bar is full.
    const need = Math.ceil(piece.expOfLevel(enhanceLv));
    this.lb2.text = `${isTop ? need : enhanceLvExp}/${need}`;
    // The limit of 1 keeps the bar inside its frame when the experience exceeds the need.
    this.hp0.width = BAR * (isTop ? 1 : Math.min(1, enhanceLvExp / need));
    const [first, second] = piece.bareAttributes();
    tellAttribute(this.lb3, first);
    tellAttribute(this.lb4, second);
    const names = [this.rlb0, this.rlb1, this.rlb2, this.rlb3];
    const values = [this.rlb4, this.rlb5, this.rlb6, this.rlb7];
    const random = attributesIn(piece.rdmAttr);
    const signs = [this.sign0, this.sign1, this.sign2, this.sign3];
    const places = [this.rImg0, this.rImg1, this.rImg2, this.rImg3];
    // Goes through the four lines rather than the attributes, so that lines without an attribute
    // are emptied and show nothing of the piece drawn before. An empty code hides the place and
    // clears the sign and value.
    names.forEach((name, i) => {
      const [code = '', value = 0] = random[i] ?? [];
      places[i]!.visible = code !== '';
      signs[i]!.source = code && attributeSign(code);
      name.text = AttributeDefinition.instance.getName(code);
      values[i]!.text = code && `+${AttributeDefinition.instance.getValue1(code, value)}`;
    });
  }

  private showGem({ id, name, effect, max_level }: EquipjewelVo): void {
    const isTop = max_level === 1;
    this.max.visible = isTop;
    this.jBtn0.visible = this.isOwn && !isTop;
    this.jImg0.visible = this.jName1.visible = !isTop;
    this.jName0.text = name;
    tellAttribute(this.jLb0, getOneAttributes(effect));
    // The next level of a gem is the row with the following id, so the table must keep the levels
    // of a type in sequence. At the top level the name taken from this row is hidden and the text
    // below replaces its attribute.
    const next = EquipjewelDefinition.instance.rowById(id + 1);
    this.jName1.text = next?.name;
    if (isTop) this.jLb1.text = lang(1009717);
    else tellAttribute(this.jLb1, getOneAttributes(next?.effect));
  }

  /** Draws the bonuses of up to two sets. Each set is given by one of its pieces. */
  private showSuits(sets: readonly EquipVo[]): void {
    const boxes = [
      { box: this.group2, title: this.suitTitle, lines: [this.suit0, this.suit2] },
      { box: this.group3, title: this.suitTitle0, lines: [this.suit3, this.suit5] },
    ];
    boxes.forEach(({ box, title, lines }, i) => {
      // With fewer than two sets the piece is undefined and its box is hidden.
      const piece = sets[i];
      const size = EquipData.instance.getSuitCount(piece);
      box.visible = !!piece;
      lines.forEach((line, j) => {
        const needed = SUIT_SIZES[j] ?? 0;
        const row = EquipSuitDefinition.instance.row(piece?.suit_id ?? 0, needed);
        // Both lines write the same title, so a row without a name must not blank what the other
        // line has set.
        if (row.suit_name) title.text = row.suit_name;
        const gains = getAttributesArray(row.effect).map(([code, value]) =>
          AttributeDefinition.instance.getNameAtt(code, value),
        );
        line.text = gains.length > 0 ? lang(1001745, needed) + gains.join(' ') : '';
        // With three pieces of a set the line for 2 is lit and the line for 4 stays pale.
        line.color = size >= needed ? ACTIVE : INACTIVE;
      });
    });
  }

  /** Flashes the place in which something has just changed. */
  private flash(): void {
    const role = RoleData.instance;
    // curUpType counts places from 1, and 0 means that nothing changed: cells[-1] is undefined, so
    // the method returns.
    const cell = this.cells[role.curUpType - 1];
    // Another hero's change leaves curUpType untouched, as it is not this panel's to use up.
    if (!cell || role.curUpHero !== this.hero?.id) return;
    // Cleared before the effect starts, so one change flashes once.
    role.curUpType = 0;
    EffectUtil.showOver(cell, 'equip_mc_ll', 45, 45);
  }

  // Taps

  private tapPlace(i: number): void {
    EquipData.instance.xuanzEquipId = i;
    // An empty place of an own hero has nothing to show, so the tap leads straight to the choice.
    if (this.isOwn && !this.cells[i]?.vo) this.choose(i);
    this.redraw();
  }

  /** Lets the player choose what the hero wears in a place. */
  private choose(place: number): void {
    const { hero, isOwn } = this;
    if (!hero || !isOwn || place < 0) return;
    // The gem window reads the hole from the store. The button passes chosenPlace, which can
    // differ from it: after opening, the store holds -1 while the first worn place is shown.
    EquipData.instance.xuanzEquipId = place;
    if (!this.isGems) {
      EquipChoosePanel.instance.show(0, place + 1, hero.id);
      return;
    }
    const gem = this.cells[place]?.vo as EquipjewelVo | undefined;
    // Gem types count from 1 in the table and from 0 in that window. Type 3 is passed as 2, and an
    // empty hole as 0 - 1 = -1, the first free type.
    withPanel('GemChangePanel', (panel) => panel.show((gem?.type ?? 0) - 1, hero.id, gem?.id ?? 0));
  }

  private showView(view: EquipView): void {
    // A place tapped in one view means nothing in the other, so the choice starts afresh.
    Object.assign(EquipData.instance, { anNiu: view, xuanzEquipId: -1 });
    this.redraw();
  }

  private showGems(): void {
    // Puts the button back to the view really shown, so that a refused switch does not leave it
    // selected.
    this.btn0.selected = this.isGems;
    if (!FunVo.checkCondition(Fun.gems)) return;
    this.showView(EquipView.gems);
    tutorial.did('hero.gems');
  }

  private explain(): void {
    const { vo } = this.equip;
    if (vo?.kind === 'equip') withPanel('EquipMessagePanel', (panel) => panel.show(vo));
    if (vo?.kind === 'gem') withPanel('GemMessagePanel', (panel) => panel.show(vo));
  }

  private enhance(): void {
    // Undefined in the gem view or when nothing is worn; the tap then does nothing.
    const [, piece] = EquipData.instance.equipVo;
    if (piece && this.hero) EquipPanel1.instance.show(piece, this.hero.id);
  }

  private mergeGems(gem?: number): void {
    const { hero } = this;
    if (hero) withPanel('GemPanel', (panel) => panel.show(hero.id, gem));
  }

  private takeAllOff(): void {
    const { hero } = this;
    if (!hero || !this.isOwn) return;
    if (!this.isGems) dispatch(new EquipOffAllEvent({ heroPid: hero.id }));
    else if (GemData.instance.onJewelList[hero.id]) dispatch(new Gem1955Event({ heroPid: hero.id }));
  }

  private wearBest(): void {
    const { hero } = this;
    if (!hero || !this.isOwn) return;
    if (this.isGems) {
      const plan = GemData.instance.getEquipGems(hero.id);
      // Reported before the plan is checked, so the tutorial step counts even when there is no gem
      // to put on.
      tutorial.did('hero.wearBestGems');
      if (plan.length > 0) dispatch(new Gem1956Event({ JewelOnDtos: plan }));
      else ErrorCode.addLanguage('无可用宝石');
      return;
    }
    const better = EquipData.instance.getBetterEquips(hero.id);
    if (better.length > 0) {
      tutorial.did('hero.wearBest');
      dispatch(new EquipOnAllEvent({ equipts: better, heroPid: hero.id }));
    } else {
      // A different step from the one above: it tells the tutorial that nothing better was found.
      tutorial.did('hero.dressed');
      ErrorCode.addLanguage(1001173);
    }
  }

  // Red dots

  private setNote(): void {
    // Works out the dots from what the last draw left in the cells, so it can also run alone when
    // counts change elsewhere. If the hero is not the player's own, or getBol1 refuses, isHeard is
    // false and the dots go dark.
    const { hero } = this;
    const gems = GemData.instance;
    const isHeard = !!hero && this.isOwn && RoleAllData.instance.getBol1(hero);
    const id = isHeard ? hero.id : 0;
    const worn = this.cells.map(({ vo }) => vo);
    // flatMap drops the empty slots, leaving the worn pieces for the feeding check.
    const pieces = isHeard
      ? SLOTS.flatMap((slot) => EquipData.instance.getEquipBuyTypeHid(id, slot) ?? [])
      : [];
    const better = isHeard && EquipData.instance.getBetterEquips(id).length > 0;
    const betterGems = isHeard && gems.setNote0(0, id);
    // The equipment button waits if a better piece is at hand or a worn one can be fed, even while
    // the gem view is open.
    this.btn.note.visible = better || pieces.some(feedNote);
    this.btn0.note.visible = isHeard && FunVo.isOpen(Fun.gems) && (gems.setNote2() || gems.setNoteAll(id));
    this.allBtn1.note.visible = this.isGems ? betterGems : better;
    this.btn8.note.visible = isHeard && gems.setNote2();
    const [, chosen] = EquipData.instance.equipVo;
    this.btn1.note.visible = isHeard && !!chosen && feedNote(chosen);
    const gem = this.equip.vo;
    this.jBtn0.jNote.visible = isHeard && gem?.kind === 'gem' && gems.setNote1(gem.id);
    this.cells.forEach((cell, i) => {
      // A filled hole asks about its own gem, either for a replacement or for setNote1. An empty
      // one takes betterGems, the answer for gem id 0 worked out above. In the equipment view the
      // slot decides, counted from 1.
      const inHole = worn[i];
      const gemWaits =
        inHole?.kind === 'gem' ? gems.setNote0(inHole.id, id) || gems.setNote1(inHole.id) : betterGems;
      cell.note.visible = isHeard && (this.isGems ? gemWaits : slotWaits(id, i + 1));
    });
  }
}
