import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { closest, type Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FriendData, type FriendVo } from './FriendData';
import { FriendEvent } from './FriendEvents';
import { PlayerRow } from './PlayerRow';
import { InvitePanelSkin, InviteRenderSkin } from './skins';

const AWAY = 100142;

interface Guest extends FriendVo {
  isInvited: boolean;
}

export interface InviteRender extends Parts<typeof InviteRenderSkin> {}

/** A friend who can be invited. */
export class InviteRender extends PlayerRow<Guest> {
  static override readonly skin = InviteRenderSkin;

  constructor() {
    super();
    this.btn.on('tap', () => this.vo && closest(this, InvitePopup)?.choose(this.vo));
  }

  protected override draw(friend: Guest): void {
    super.draw(friend);
    this.btn0.visible = friend.isInvited;
    this.btn.visible = !friend.isInvited;
  }
}

export interface InvitePopup extends Parts<typeof InvitePanelSkin> {}

/** Invites friends who are online, one by one or all at once. A subclass knows to what, and who has been invited. */
export abstract class InvitePopup extends Popup {
  private guests: Guest[] = [];

  constructor() {
    super();
    this.list.cellClass = InviteRender;
    this.btn.on('tap', () => this.invite(this.waiting));
    watch(this, FriendData.instance, 'update', this.showFriends);
  }

  protected abstract isInvited(friend: FriendVo): boolean;
  /** Asks the server to invite these friends. */
  protected abstract invite(friends: readonly FriendVo[]): void;

  protected override open(): void {
    dispatch(new FriendEvent());
    super.open();
  }

  choose(friend: FriendVo): void {
    if (friend.isOnline) this.invite([friend]);
    else ErrorCode.addCode(AWAY);
  }

  /** Friends who are online and not invited yet. */
  private get waiting(): Guest[] {
    return this.guests.filter(({ isOnline, isInvited }) => isOnline && !isInvited);
  }

  private showFriends(): void {
    this.guests = FriendData.instance.list
      .map((friend) => ({ ...friend, isInvited: this.isInvited(friend) }))
      .sort((a, b) => Number(a.isInvited) - Number(b.isInvited));
    showRecords(this.list, this.guests, this.none);
    AutoUtil.setBtnEabled(this.btn, this.waiting.length > 0);
  }

  /** Updates who has been invited. The rows keep their places. */
  protected mark(): void {
    for (const guest of this.guests) guest.isInvited = this.isInvited(guest);
    this.list.refresh();
    AutoUtil.setBtnEabled(this.btn, this.waiting.length > 0);
  }
}

type Invite = (friends: readonly FriendVo[]) => void;

/**
 * Invites friends to something, each once while the popup is open. The command that sends the invitation calls
 * `noteInvited`.
 */
export class InvitePanel extends InvitePopup {
  static override readonly skin = InvitePanelSkin;

  static get instance(): InvitePanel {
    return only(InvitePanel);
  }

  private send: Invite = () => {};

  constructor() {
    super();
    hear(this, FriendData.instance, 'inviteUpdate', this.mark);
  }

  /** `invite` asks the server to invite the friends. */
  show(invite: Invite): void {
    this.send = invite;
    FriendData.instance.invited.clear();
    this.open();
  }

  protected override isInvited({ pid }: FriendVo): boolean {
    return FriendData.instance.invited.has(pid);
  }

  protected override invite(friends: readonly FriendVo[]): void {
    this.send(friends);
  }
}
