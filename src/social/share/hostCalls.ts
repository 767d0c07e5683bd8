import { Channel } from '../../core/boot/Channel';
import { after, cancel } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Done, ShareData } from './ShareData';

/** One channel shows its share sheet first and the thanks for it after that. */
const SHARE_DELAY = 3000;
let thanks = 0;

/** What the phone app tells of the player and itself. It calls these by their names, as operations of `Main`. */
export const hostCalls = {
  reportRoleStatus: (type: number) => RoleData.instance.report(type),

  /** Whether the player follows the game on the host's site. */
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
