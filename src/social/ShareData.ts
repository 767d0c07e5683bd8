import { Main } from '../core/boot/Main';
import { Constants } from '../core/Constants';
import { Data, watched } from '../core/mvc/Data';
import { MvcEventDispatcher } from '../core/mvc/MvcEventDispatcher';
import { panel } from '../core/panels';
import { lang } from '../core/text/lang';
import { only } from '../core/util/only';
import { ShareKind, ShareUpdateEvent } from './ShareEvents';

/** What the player has done with the host app for a reward: shared, followed, shown his real name. */
export class ShareData extends Data {
  static get instance(): ShareData {
    return only(ShareData);
  }

  /** 0 not followed, 1 followed and the reward waits, 2 rewarded. */
  attentionState = 0;
  @watched focusUpdate = 0;

  shareSuccess(): void {
    panel('ErrorCode')?.addCode(100156);
    report(ShareKind.share);
  }

  focusSuccess(): void {
    panel('ErrorCode')?.addCode(100157);
    report(ShareKind.follow);
  }

  realNameSuccess(): void {
    panel('ErrorCode')?.addCode(100158);
    report(ShareKind.realName);
  }

  microSuccess(): void {
    report(ShareKind.microClient);
    if (Main.VERSION(Main.PF_TARN)) panel('Alert')?.show(lang(1005411));
    else panel('ErrorCode')?.addLanguage(lang(1005418));
  }
}

function report(kind: ShareKind): void {
  MvcEventDispatcher.dispatch(Constants.UI_ID_SHARE, new ShareUpdateEvent(kind));
}
