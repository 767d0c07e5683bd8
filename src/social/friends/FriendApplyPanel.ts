/*
 * Lists the players who ask to become friends and sends the player's replies. Single replies from
 * a row and replies to everyone go through `answer`. When `FriendData` signals `applied`, the
 * panel asks the server for the list again, and the `update` that follows redraws it.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FriendData, type FriendVo } from './FriendData';
import { FriendApplyInfoEvent, FriendOperateEvent, Reply } from './FriendEvents';
import { PlayerRow } from './PlayerRow';
import { FriendApplyPanelSkin, FriendApplyRenderSkin } from './skins';

/**
 * The key under which `tuning` finds the limit shown beside the count, not the limit itself.
 */
const MOST = 96;
const NOBODY_ASKS = 100144;

/**
 * With nobody to answer, the player gets a message and no request is sent.
 */
function answer(players: readonly FriendVo[], reply: Reply): void {
  if (players.length === 0) ErrorCode.addCode(NOBODY_ASKS);
  else dispatch(new FriendOperateEvent(players, reply));
}

export interface FriendApplyPanel extends Parts<typeof FriendApplyPanelSkin> {}

/** The players who ask to become friends. */
export class FriendApplyPanel extends UIComponent {
  static override readonly skin = FriendApplyPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = FriendApplyRender;
    this.btn1.on('tap', this.acceptAll, this);
    this.btn2.on('tap', () => answer(FriendData.instance.applyList, Reply.refuse));
    watch(this, FriendData.instance, 'update', this.showPlayers);
    hear(this, FriendData.instance, 'applied', this.create);
  }

  override create(): void {
    dispatch(new FriendApplyInfoEvent());
  }

  private acceptAll(): void {
    const friends = FriendData.instance;
    // Accepts only as many as `withRoom` lets through. If it lets none of three applicants
    // through, all three are sent. If nobody asks, both lists are empty and `answer` shows its
    // message.
    const some = friends.withRoom(friends.applyList);
    // Without any room the server refuses, and its message says why.
    answer(some.length > 0 ? some : friends.applyList, Reply.accept);
  }

  private showPlayers(): void {
    const { applyList, knowsApplicants } = FriendData.instance;
    // Until the applicants are known, an empty list means nothing. Without this check the panel
    // would claim that nobody asks.
    if (!knowsApplicants) return;
    showRecords(this.list, applyList, this.tipsGrp);
    this.count.text = lang(1003831, applyList.length, tuning(MOST));
  }
}

export interface FriendApplyRender extends Parts<typeof FriendApplyRenderSkin> {}

/** A player who asks to become a friend. */
export class FriendApplyRender extends PlayerRow {
  static override readonly skin = FriendApplyRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // A single acceptance skips `withRoom`, so here too the server decides when there is no room.
    this.btn1.on('tap', () => answer([this.vo!], Reply.accept));
    this.btn2.on('tap', () => answer([this.vo!], Reply.refuse));
  }
}
