import { Channel } from '../../core/boot/Channel';
import { after, cancel } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Done, ShareData } from './ShareData';

/** ms that one channel takes to show its share sheet. The thanks for the share come after it. */
const SHARE_DELAY = 3000;
let thanks = 0;

/** The phone app calls these functions by name, as operations of `Main`. They tell about the player and the app. */
export const hostCalls = {
  reportRoleStatus: (type: number) => RoleData.instance.report(type),

  /** Tells whether the player follows the game on the phone app's site. */
  iskpFocus(state: number | string): void {
    const share = ShareData.instance;
    const follows = Number(state);
    if (share.attentionState === Done.no && follows === Done.yes) share.focusSuccess();
    else if (share.attentionState !== Done.rewarded) share.attentionState = follows;
    share.focusUpdate++;
  },

  shareSuccess(): void {
    const share = ShareData.instance;
    cancel(thanks);
    if (Channel.VERSION(Channel.PF_TARN_PLUME)) thanks = after(SHARE_DELAY, share.shareSuccess, share);
    else share.shareSuccess();
  },

  focusSuccess: () => ShareData.instance.focusSuccess(),
  realNameSuccess: () => ShareData.instance.realNameSuccess(),
  microSuccess: () => ShareData.instance.microSuccess(),
};
