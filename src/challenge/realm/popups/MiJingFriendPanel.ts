/*
 * Fills in the realm's part of the shared invite popup: who counts as invited, and which event
 * carries the call. The marks follow the realm's data and not the taps.
 */
import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import type { FriendVo } from '../../../social/friends/FriendData';
import { InvitePopup } from '../../../social/friends/InvitePanel';
import { MiJingData } from '../MiJingData';
import { MiJingFriendEvent1, MiJingFriendEvent2 } from '../MiJingEvents';
import { endsWithRun } from './endsWithRun';
import { MiJingFriendPanelSkin } from './skins';

/** Calls friends for help against the summoned boss. The server remembers who was called. */
export class MiJingFriendPanel extends InvitePopup {
  static override readonly skin = MiJingFriendPanelSkin;

  static get instance(): MiJingFriendPanel {
    return only(MiJingFriendPanel);
  }

  constructor() {
    super();
    endsWithRun(this);
    hear(this, MiJingData.instance, 'friendUpdate', this.mark);
  }

  /**
   * The question goes out first; its answer reaches the rows through `friendUpdate`.
   */
  show(): void {
    dispatch(new MiJingFriendEvent1());
    this.open();
  }

  protected override isInvited({ pid }: FriendVo): boolean {
    return MiJingData.instance.friendList1.includes(pid);
  }

  /**
   * All chosen friends go out in one event. `friendList1` is not touched here, so they are marked
   * once the data reports an update.
   */
  protected override invite(friends: readonly FriendVo[]): void {
    dispatch(new MiJingFriendEvent2({ uids: friends.map(({ pid }) => pid) }));
  }
}
