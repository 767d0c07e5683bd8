/*
 * Shows the jades of one hero and turns taps into popups or requests to the server. The mode given
 * to `show` decides the rest: an own hero reads JadeData and gets buttons, plus signs and dots, a
 * foreign one reads SingleRoleData and can only be looked at, and other modes show empty places.
 * Requests change nothing here; the cells are drawn again when one of the stores announces a
 * change.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { Component, type Parts, part, skin } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroView, RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { mainButton, plainButton, redDot } from '../../ui/kit';
import { ErrorCode } from '../../ui/text/ErrorCode';
import type { JadeInfo } from './HeroJadeDefinition';
import { JadeChoosePanel } from './JadeChoosePanel';
import { JadeController } from './JadeController';
import { JadeData, NOTHING_WORN } from './JadeData';
import { Gem1231Event, Gem1232Event } from './JadeEvents';
import { JadeRender1 } from './JadeRender1';
import { canRise, jadeSlotWaits } from './jadeDots';
import { JadeUpPanel } from './raising/JadeUpPanel';

const NOTHING_BETTER = 100358;

/**
 * The cells are 90 wide and start 126 apart, at 51, 177, 303 and 429, which leaves gaps of 36.
 */
const slot = (i: number) => part(JadeRender1, { x: 51 + 126 * i });

const JadeSlotsSkin = skin(570, 200, {
  slot0: slot(0),
  slot1: slot(1),
  slot2: slot(2),
  slot3: slot(3),
  btn6: plainButton({ lang: 1009165, x: 105, y: 136, height: 58 }),
  btn7: mainButton({ lang: 1009166, x: 305, y: 136, height: 58 }, { note: redDot(140, -6) }),
});

export interface JadeSlots extends Parts<typeof JadeSlotsSkin> {}

/**
 * The four jades of a hero. A tap opens the popup that raises a jade, or lets the player choose one for an empty
 * place.
 */
export class JadeSlots extends Component {
  static override readonly skin = JadeSlotsSkin;

  private hero = 0;
  private mode = HeroView.own;

  constructor() {
    super();
    JadeController.listen();
    this.touchThrough = true;
    this.cells.forEach((cell, i) => {
      cell.slot = i + 1;
      cell.on('tap', () => this.tapSlot(i + 1));
    });
    this.btn6.on('tap', this.takeAllOff, this);
    this.btn7.on('tap', this.wearBest, this);
    hear(this, JadeData.instance, 'noteUpdate', this.redraw);
    hear(this, SingleRoleData.instance, 'worn', this.redraw);
    hear(this, RoleData.instance, 'curUpTypeChange', this.flash);
    whenDotsMayChange(this, this.setNote);
  }

  private get cells(): JadeRender1[] {
    return [this.slot0, this.slot1, this.slot2, this.slot3];
  }

  show({ id }: HeroVo, mode: HeroView): void {
    Object.assign(this, { hero: id, mode });
    this.redraw();
  }

  private get jades(): readonly JadeInfo[] {
    if (this.mode === HeroView.own) return JadeData.instance.getRoleJadeList(this.hero);
    return this.mode === HeroView.foreign ? SingleRoleData.instance.fristJVo : NOTHING_WORN;
  }

  private redraw(): void {
    const isOwn = this.mode === HeroView.own;
    const { jades } = this;
    this.cells.forEach((cell, i) => {
      // The data must be set before the plus sign, which reads it back through `cell.vo`.
      cell.data = jades[i];
      // Without buttons below, the jades stand in the middle.
      cell.y = isOwn ? 0 : 44;
      cell.addSign.visible = isOwn && !cell.vo?.itemId;
    });
    this.btn6.visible = this.btn7.visible = isOwn;
    this.setNote();
  }

  private setNote(): void {
    const { hero } = this;
    // In other modes this stays undefined, which turns off the dots of the button and of the
    // cells.
    const vo = this.mode === HeroView.own ? RoleData.instance.getHero(hero) : undefined;
    const isHeard = !!vo && RoleAllData.instance.getBol1(vo);
    this.btn7.note.visible = isHeard && JadeData.instance.getBetterEquips(hero).length > 0;
    // The dots stand for raising a worn jade. The button has the dot for better jades, also for empty places.
    this.cells.forEach((cell, i) => {
      // `canRise` refuses the id -1 of an empty place, so a free place gets no dot even when the
      // bag has a jade for it.
      cell.note.visible = isHeard && !!cell.vo && canRise(cell.vo) && jadeSlotWaits(hero, i + 1);
    });
  }

  /**
   * Plays the effect that RoleData asks for through `curUpType`, a place counted from 1, with 0
   * for none. A request for another hero is left as it is.
   */
  private flash(): void {
    const role = RoleData.instance;
    const cell = this.cells[role.curUpType - 1];
    if (!cell || role.curUpHero !== this.hero) return;
    // Uses up the request, so that the effect does not play twice. If this is announced as a
    // change too, the index becomes -1, no cell is found and the method ends.
    role.curUpType = 0;
    EffectUtil.showOver(cell, 'equip_mc_ll', 45, 45);
  }

  /**
   * A worn jade of an own hero opens the popup for raising it, and an empty place the one for
   * choosing. For other heroes a jade opens its details, marked as foreign, and an empty place
   * does nothing.
   */
  private tapSlot(place: number): void {
    const jade = this.jades[place - 1];
    const isThere = !!jade && jade.id > 0;
    if (this.mode === HeroView.own && isThere) JadeUpPanel.instance.show(jade, this.hero);
    else if (this.mode === HeroView.own) JadeChoosePanel.instance.show(place, this.hero);
    else if (isThere) withPanel('JadeMessagePanel', (panel) => panel.show(jade, true));
  }

  private takeAllOff(): void {
    // Empty places have the id -1 and must not be sent: the places 1, -1, 6, -1 give the list 1,
    // 6. A hero without jades sends no request.
    const jadePids = this.jades.flatMap(({ id }) => (id > 0 ? id : []));
    if (jadePids.length > 0) dispatch(new Gem1232Event({ heroPid: this.hero, jadePids }));
  }

  private wearBest(): void {
    // The list names only places where the bag has something better, so jades that are already the
    // best are not mentioned.
    const jadePids = JadeData.instance.getBetterEquips(this.hero).map(({ id }) => id);
    if (jadePids.length === 0) {
      ErrorCode.addCode(NOTHING_BETTER);
      return;
    }
    // The guide hears of this step only when a request really goes out, not when nothing better
    // was found.
    tutorial.did('hero.wearBestJades');
    dispatch(new Gem1231Event({ heroPid: this.hero, jadePids }));
  }
}
