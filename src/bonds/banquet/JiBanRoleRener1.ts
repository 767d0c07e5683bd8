/*
 * Draws one place at the table from a seat record and turns taps on it into requests or a new
 * selection. `show` stores the guest in `seat`, and the tap handlers read that field later, so
 * they act on whoever was shown last. The selected guest is shared through
 * `BanquetData.jibanRole`, and `yhupdate` announces a change of it.
 */
import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import { Component, type Parts } from '../../engine';
import { nameArt } from '../../heroes/cards/heroCard';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { fillBar } from '../../ui/anim/fillBar';
import { TipManager } from '../../ui/popups/TipManager';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { needTry } from '../../ui/tries/tries';
import { BanquetData, INVITATIONS, type JiBanRoles, MOST } from './BanquetData';
import { JiBanYhEvent3, JiBanYhEvent7 } from './BanquetEvents';
import { JiBanRolePanel } from './JiBanRolePanel';
import { JiBanRoleRener1Skin } from './skins';

const FULL = 150;
const GUEST = 1008239;
const FAVOUR = '好感';
const HOW_TO_PLEASE = 1008284;
const NO_INVITATION = 100343;
const NOT_YOURS = 100312;
/** Text id of the first of two ways to say thanks. Both contain a word for the giver. */
const THANKS = 1008240;
const MY_LORD = 1008244;
const THANKS_MS = 2000;
/** The x position of the speech bubble, beside the guest's face and towards the middle of the room. */
const MOUTH = { left: 110, right: 190 };
const PRESENTS = 5;

export interface JiBanRoleRener1 extends Parts<typeof JiBanRoleRener1Skin> {}

/** A seat at a banquet: a guest with their favour, or a button to invite one. */
export class JiBanRoleRener1 extends Component {
  static override readonly skin = JiBanRoleRener1Skin;

  private seat: JiBanRoles | undefined;

  constructor() {
    super();
    this.touchThrough = true;
    this.hero.touchEnabled = true;
    this.hero.on('tap', this.choose, this);
    this.invite.on('tap', () => {
      if (needTry(INVITATIONS, NO_INVITATION)) JiBanRolePanel.instance.show();
    });
    this.present.on('tap', this.takePresent, this);
    TipManager.instance.addTip(this.barBg, lang(GUEST), lang(FAVOUR), '', lang(HOW_TO_PLEASE));
    this.farewell.on('tap', () => {
      if (this.seat) dispatch(new JiBanYhEvent7({ heroId: this.seat.heroId }));
    });
  }

  get heroId(): number {
    // 0 stands for a place without a guest.
    return this.seat?.heroId ?? 0;
  }

  show(seat: JiBanRoles | undefined): void {
    const banquet = BanquetData.instance;
    // A record with `skinId` 0 is an empty seat and is treated like a missing one.
    const guest = seat?.skinId ? seat : undefined;
    this.seat = guest;
    this.bubble.hush();
    // Empty seats show only at the player's own banquet, where they offer the invite button.
    this.visible = !!guest || banquet.isSingle;
    this.invite.visible = !guest;
    this.hall.visible = !!guest;
    this.hero.show(guest && AutoUtil.getMovieClipLH(guest.skinId));
    this.halo.visible = this.mark.visible = !!guest && banquet.jibanRole?.heroId === guest.heroId;
    const presents = guest ? banquet.presentsOf(guest) : 0;
    // The picture number is the presents plus `heartBeatAward`, at most 5: 2 and 1 give `liwu03`,
    // 4 and 3 give `liwu05`. With no presents the name is empty, whatever `heartBeatAward` is.
    this.present.show(presents ? `liwu0${Math.min(presents + guest!.heartBeatAward, PRESENTS)}` : '');
    this.farewell.visible = !!guest && banquet.isSingle && banquet.isDone(guest);
    if (!guest) return;
    this.nameLb.source = nameArt(guest);
    const most = tuning(MOST);
    // With a maximum of 100, a favour of 40 gives 150 * 40 / 100 = 60. `Math.min` stops the bar at
    // its end if favour exceeds the maximum, while the label still shows the real number.
    fillBar(this.hp, Math.min(FULL, (FULL * guest.heartBeat) / most));
    this.favour.text = `${guest.heartBeat}/${most}`;
  }

  /** Selects this guest for the gifts. */
  private choose(): void {
    const banquet = BanquetData.instance;
    if (!this.seat || banquet.jibanRole?.heroId === this.seat.heroId) return;
    banquet.jibanRole = UnitDefinition.instance.getHero(this.seat.heroId);
    // Raised after the guest is stored, so that listeners read the new selection.
    banquet.yhupdate++;
  }

  private takePresent(): void {
    if (!BanquetData.instance.isSingle) ErrorCode.addCode(NOT_YOURS);
    else if (this.seat) {
      tutorial.did('banquet.favour');
      dispatch(new JiBanYhEvent3({ heroId: this.seat.heroId }));
    }
  }

  thank(): void {
    const giver = BanquetData.instance.isSingle ? lang(MY_LORD) : RoleData.instance.nickName;
    // On a stage 640 wide, a seat at x 100 gets 'right' and a bubble at 190, while one at exactly
    // 320 gets 'left' and 110.
    const side = this.x < Common.stageWidth / 2 ? 'right' : 'left';
    this.bubble.x = MOUTH[side];
    // The random part is 0 or 1, so the text id is 1008240 or 1008241.
    this.bubble.say(lang(THANKS + Math.floor(Math.random() * 2), giver), THANKS_MS, side);
  }
}
