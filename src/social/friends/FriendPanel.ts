/*
 * Shows the friend list with its gift buttons and totals, reading everything from `FriendData` and
 * changing it only through events. Opening the panel requests friends and gifts. Their answers
 * raise counters that the panel listens to: `update` rebuilds the list, while the gift counters
 * only refresh the rows that exist. A tap dispatches a gift event, and its command changes the
 * sets and raises a counter, which brings the new state back to the rows.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import type { Button, Parts } from '../../engine';
import { MaoXianData } from '../../expedition/adventure/MaoXianData';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { AutoUtil } from '../../ui/AutoUtil';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openProfile } from '../../ui/window/openProfile';
import { hasPrivateTalks, openPrivateChat } from '../chat/openChat';
import { FriendData, type FriendVo, GIFTS_A_DAY, MOST_FRIENDS } from './FriendData';
import {
  FriendChaXEvent,
  FriendEvent,
  FriendLingQEvent,
  FriendLingQEvent1,
  FriendSongLEvent,
  FriendSongLEvent1,
} from './FriendEvents';
import { PlayerRow } from './PlayerRow';
import { FriendPanelSkin, FriendRenderSkin } from './skins';

/** How many rows fit on the screen. Keeping a row for every friend would delay the opening and slow down each frame. */
const IN_VIEW = 8;
const GIFTS_DONE = 100258;
const NO_GIFTS = 100347;

export interface FriendPanel extends Parts<typeof FriendPanelSkin> {}

/** The player's friends. Each can get a gift a day, and may have sent one. */
export class FriendPanel extends UIComponent {
  static override readonly skin = FriendPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = FriendRender;
    this.list.mostKept = IN_VIEW;
    this.btn.on('tap', () => dispatch(new FriendSongLEvent1()));
    this.btn3.on('tap', this.receiveAll, this);
    watch(this, FriendData.instance, 'update', this.showFriends);
    hear(this, MaoXianData.instance, ['liwupdate', 'songliwupdate'], this.showGifts);
    hear(this, RoleData.instance, 'friendly', this.showLines);
  }

  /**
   * The two answers come separately, so the rows may first be drawn with older gift sets. The
   * answer about gifts then raises `liwupdate`, which corrects them.
   */
  override create(): void {
    HongDianData.instance.delHongdian(RedDot.friendGifts);
    dispatch(new FriendEvent());
    dispatch(new FriendChaXEvent());
  }

  private showFriends(): void {
    showRecords(this.list, FriendData.instance.list, this.none);
    this.showLines();
  }

  private showGifts(): void {
    this.list.refresh();
    this.showLines();
  }

  /**
   * Depends on friends, gifts and friendship points alike, so each of the three listeners ends
   * here. With no friends, `getZengs` is false and the button for sending to all is disabled.
   */
  private showLines(): void {
    const friends = FriendData.instance;
    this.count.text = lang(1003805, friends.list.length, tuning(MOST_FRIENDS));
    this.count0.text = `${lang(1003842)}${friends.getLingq()}/${tuning(GIFTS_A_DAY)}`;
    this.count1.text = `${lang(1003843)}：${AutoUtil.getNumberStr(RoleData.instance.friendly)}`;
    AutoUtil.setBtnEabled(this.btn, friends.getZengs());
  }

  /**
   * The limit is checked only if a gift waits, so a player without gifts isn't told about the
   * limit. The last check asks `getLingq1` again because `getLingq2` is also true for the red dot
   * alone.
   */
  private receiveAll(): void {
    const friends = FriendData.instance;
    if (friends.getLingq1() && !mayExchange()) return;
    if (!friends.getLingq2()) ErrorCode.addCode(NO_GIFTS);
    else if (friends.getLingq1()) dispatch(new FriendLingQEvent1());
  }
}

export interface FriendRender extends Parts<typeof FriendRenderSkin> {}

/** A friend, with buttons for their profile, a private talk and today's gift. */
export class FriendRender extends PlayerRow {
  static override readonly skin = FriendRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn1.visible = hasPrivateTalks();
    const on = (button: Button, act: (friend: FriendVo) => void) => button.on('tap', () => act(this.vo!));
    on(this.btn0, ({ pid }) => openProfile(pid));
    on(this.btn1, ({ pid, nickname }) => openPrivateChat(pid, nickname));
    on(this.btn2, ({ pid: id }) => mayExchange() && dispatch(new FriendLingQEvent({ id })));
    on(this.btn3, ({ pid: id }) => mayExchange() && dispatch(new FriendSongLEvent({ id })));
  }

  /**
   * The two gift buttons share one place. A waiting gift goes first: `btn2` is enabled, and `btn3`
   * appears only after the gift is received, if none was sent today. If one was sent and nothing
   * waits, `btn2` stays visible but disabled.
   */
  protected override draw(friend: FriendVo): void {
    super.draw(friend);
    const { arrNum, arrNum1, arrNum2 } = FriendData.instance;
    const { pid } = friend;
    const waits = arrNum.has(pid) && !arrNum2.has(pid);
    this.btn3.visible = !waits && !arrNum1.has(pid);
    this.btn2.visible = !this.btn3.visible;
    AutoUtil.setBtnEabled(this.btn2, waits);
  }
}

/**
 * Also tells the player when the limit is reached, so call it in answer to a tap and not while
 * drawing. With a limit of 20, it still allows an exchange after 19 received gifts and refuses
 * after 20.
 */
function mayExchange(): boolean {
  const { mayReceive } = FriendData.instance;
  if (!mayReceive) ErrorCode.addCode(GIFTS_DONE);
  return mayReceive;
}
