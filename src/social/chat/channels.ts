/*
 * Holds the pages of the chat window, one for each channel. They share one pattern:
 * childrenCreated picks the row class and ties a redraw to counters in LiaoTianData, and the
 * redraw hands the stored lines to the list. Sending goes the other way, as an event that
 * LiaoTianController answers. The page of private talks does more: it requests its list itself and
 * clears the unread marks, and both depend on whether a talk is open above it.
 */
import { Constants } from '../../core/Constants';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { cancel, type List, type Parts, type Picture, type Scroller, scrollToEnd } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { openStall } from '../../market/openStall';
import { ShiChangData } from '../../market/ShiChangData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { FriendData } from '../friends/FriendData';
import { FriendEvent } from '../friends/FriendEvents';
import type { ChartInfo, ChatLine } from './ChatLine';
import { ChatRow, LiaoTianGhRender, LiaoTianRender1, LiaoTianRender4 } from './ChatRow';
import { LiaoTianData } from './LiaoTianData';
import { LiaoTianEvent1, LiaoTianGhEvent1, LiaoTianWordEvent } from './LiaoTianEvents';
import { openPrivateChat } from './openChat';
import {
  LiaoTianPanel1Skin,
  LiaoTianPanel2Skin,
  LiaoTianPanel3Skin,
  LiaoTianPanel4Skin,
  LiaoTianPanel5Skin,
} from './skins';

const NOT_THERE = 100142;

const chat = () => LiaoTianData.instance;
/**
 * ChatRow tells players' lines from system lines by the key `player`, so lists of bare ChartInfo
 * have to be wrapped before they are shown.
 */
const written = (lines: readonly ChartInfo[]): ChatLine[] => lines.map((player) => ({ player }));

/**
 * The panels pass themselves as this type, so the skin of a panel that calls showLines needs parts
 * with these three names.
 */
interface Lines {
  list: List;
  bar: Scroller;
  none: Picture;
}

/** Shows the lines of a channel, and scrolls to the newest. */
function showLines({ list, bar, none }: Lines, lines: readonly ChatLine[]): void {
  showRecords(list, lines, none);
  scrollToEnd(bar);
}

/**
 * The interface merges with the class of the same name, which gives it the skin's parts as typed
 * members without declaring fields. The other panels do the same.
 */
export interface LiaoTianPanel1 extends Parts<typeof LiaoTianPanel1Skin> {}

/** The world's channel: lines of all players, and those of the system. */
export class LiaoTianPanel1 extends UIComponent {
  static override readonly skin = LiaoTianPanel1Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = ChatRow;
    this.input.writing = {
      send: (type, id, message) => dispatch(new LiaoTianWordEvent({ type, id, message })),
      open: true,
      phrases: true,
    };
    this.istrue.on('tap', this.show, this);
    // Both counters matter, because players' lines and system lines share anyList.
    hear(this, chat(), ['wordUpdate', 'xitongUpdate'], this.show);
  }

  override create(): void {
    this.istrue.selected = true;
    this.input.reset();
    this.show();
  }

  private show(): void {
    // With three players' lines and two system lines in anyList, a selected istrue shows three
    // rows, otherwise five.
    showLines(this, this.istrue.selected ? chat().delanyList() : chat().anyList);
  }
}

export interface LiaoTianPanel2 extends Parts<typeof LiaoTianPanel2Skin> {}

/** The guild's channel. */
export class LiaoTianPanel2 extends UIComponent {
  static override readonly skin = LiaoTianPanel2Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = LiaoTianGhRender;
    this.input.writing = {
      send: (type, id, message) => dispatch(new LiaoTianGhEvent1({ type, id, message })),
      open: true,
    };
    watch(this, chat(), 'ghupdate', () => showLines(this, written(chat().ghList)));
  }

  override create(): void {
    this.input.reset();
  }
}

export interface LiaoTianPanel3 extends Parts<typeof LiaoTianPanel3Skin> {}

/** The private talks, each with its last line. */
export class LiaoTianPanel3 extends UIComponent {
  static override readonly skin = LiaoTianPanel3Skin;

  /**
   * The handle of the delayed request, kept so that listTalks can cancel it.
   */
  private soon = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = LiaoTianRender1;
    onRecordTap(this.list, talk);
    this.gmPic.on('tap', () => openWindow(Constants.UI_ID_FRIEND));
    watch(this, chat(), 'singleUpdate1', this.show);
    // The rows show whether a friend is online, so a change among the friends redraws them even
    // when no line is new.
    hear(this, FriendData.instance, 'update', this.show);
    hear(this, chat(), 'singleUpdate', this.listTalks);
  }

  override create(): void {
    // The friends are requested as well, because the rows and talk() take the online state from
    // FriendData.
    if (FunVo.isOpen(Fun.friends)) dispatch(new FriendEvent());
    dispatch(new LiaoTianEvent1());
  }

  /**
   * Loads the talks, once for several lines that come together. Loading them marks all as read on the server, so it
   * waits while a talk lies above the list.
   */
  private listTalks(): void {
    // Each new line restarts the wait: lines at 0 and 150 ms lead to one request at about 350 ms.
    // With a talk open, the pending request is dropped and none follows. Closing the talk sets pid
    // to 0 and raises singleUpdate, which brings control back here.
    cancel(this.soon);
    if (!chat().pid) this.soon = later(this, 200, () => dispatch(new LiaoTianEvent1()));
  }

  private show(): void {
    showRecords(this.list, written(chat().singleList2), this.none);
    // While a talk lies above this list, the player has not seen the list.
    if (!chat().singleBol || chat().pid) return;
    // The set is emptied before the update goes out, because showDots in LiaoTianModule then reads
    // its size to decide on the dot.
    chat().unread.clear();
    HongDianData.instance.update++;
  }
}

function talk(line: ChatLine): void {
  if (!('player' in line)) return;
  const { sendPid, nickName } = line.player;
  // getFriends is false both for a friend who is offline and for a player who is no friend, so
  // both get the same message. The id may come as a string, hence the conversion.
  if (chat().getFriends(sendPid)) openPrivateChat(Number(sendPid), nickName);
  else ErrorCode.addCode(NOT_THERE);
}

export interface LiaoTianPanel4 extends Parts<typeof LiaoTianPanel4Skin> {}

/** The system's channel. */
export class LiaoTianPanel4 extends UIComponent {
  static override readonly skin = LiaoTianPanel4Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = ChatRow;
    // These are ChatLine objects already, so they need no wrapping.
    watch(this, chat(), 'xitongUpdate', () => showLines(this, chat().anyXitongList));
  }
}

export interface LiaoTianPanel5 extends Parts<typeof LiaoTianPanel5Skin> {}

/** The market's channel: whose goods have become dearer or cheaper. */
export class LiaoTianPanel5 extends UIComponent {
  static override readonly skin = LiaoTianPanel5Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = LiaoTianRender4;
    this.note1.on('tap', () => openStall(ShiChangData.instance.myShopId));
    watch(this, chat(), 'shchupdate', this.show);
    // The player's stall can change without a new line in the channel, and note1 depends on it.
    hear(this, ShiChangData.instance, 'update', this.show);
  }

  private show(): void {
    // Without a stall the id is not above 0 and the button is hidden, so a tap cannot open a stall
    // that does not exist.
    this.note1.visible = ShiChangData.instance.myShopId > 0;
    showLines(this, written(chat().shchList));
  }
}
