import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FriendData, type FriendVo } from './FriendData';
import { FriendEvent } from './FriendEvents';
import { PlayerRow } from './PlayerRow';
import { InvitePanelSkin, InviteRenderSkin } from './skins';

const AWAY = 100142;

interface Invitation {
  invite(friends: readonly FriendVo[]): void;
  invited?: Iterable<number>;
}

export interface InvitePanel extends Parts<typeof InvitePanelSkin> {}

/** Invites friends who are there into something, one by one or all at once; each once while it is open. */
export class InvitePanel extends Popup {
  static override readonly skin = InvitePanelSkin;

  static get instance(): InvitePanel {
    return only(InvitePanel);
  }

  readonly invited = new Set<number>();
  private send: (friends: readonly FriendVo[]) => void = () => {};

  constructor() {
    super();
    this.list.cellClass = InviteRender;
    this.btn.on('tap', () => this.invite(this.waiting));
    watch(this, FriendData.instance, 'update', this.showFriends);
  }

  /** `invite` asks the server to tell them. `invited` are those who were asked before. */
  show({ invite, invited = [] }: Invitation): void {
    this.send = invite;
    this.invited.clear();
    for (const pid of invited) this.invited.add(pid);
    dispatch(new FriendEvent());
    this.open();
  }

  /** Those who could still be invited. */
  private get waiting(): FriendVo[] {
    return FriendData.instance.list.filter(({ pid, isOnline }) => isOnline && !this.invited.has(pid));
  }

  private showFriends(): void {
    showRecords(this.list, FriendData.instance.list, this.none);
    AutoUtil.setBtnEabled(this.btn, this.waiting.length > 0);
  }

  invite(friends: readonly FriendVo[]): void {
    if (friends.length === 0) return;
    for (const { pid } of friends) this.invited.add(pid);
    this.send(friends);
    this.list.refresh();
    AutoUtil.setBtnEabled(this.btn, this.waiting.length > 0);
  }
}

export interface InviteRender extends Parts<typeof InviteRenderSkin> {}

/** A friend who can be invited. */
export class InviteRender extends PlayerRow {
  static override readonly skin = InviteRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', () => {
      if (!this.vo?.isOnline) ErrorCode.addCode(AWAY);
      else InvitePanel.instance.invite([this.vo]);
    });
  }

  protected override draw(friend: FriendVo): void {
    super.draw(friend);
    this.btn0.visible = InvitePanel.instance.invited.has(friend.pid);
    this.btn.visible = !this.btn0.visible;
  }
}
