import { Channel } from '../../core/boot/Channel';
import { later, whileSeen } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { DeedPage } from './DeedPage';
import { Done, ShareData } from './ShareData';
import { ShareKind } from './ShareEvents';
import { ShareGuide } from './ShareGuide';
import { FollowGuideSkin, FucusPanelSkin } from './skins';

/** ms after which the phone app is asked again whether the player follows the account. */
const ASK_EVERY = 5000;
/** ms for which the button rests after a tap, so that a second tap does not ask the phone app again. */
const PAUSE = 1000;

/** The page about following the game's account on the channel. */
export class FucusPanel extends DeedPage {
  static override readonly skin = FucusPanelSkin;

  protected override readonly kind = ShareKind.follow;
  protected override readonly call = Channel.VERSION(Channel.PF_VESK) ? '订阅' : lang(1005402);

  override childrenCreated(): void {
    super.childrenCreated();
    whileSeen(this, ASK_EVERY, this.askHost);
  }

  override create(): void {
    super.create();
    this.askHost();
  }

  protected override get state(): Done {
    return ShareData.instance.attentionState;
  }

  /** One phone app says whether the player follows the account only when it is asked. */
  private askHost(): void {
    if (Channel.VERSION(Channel.PF_TARN_PLUME) && this.state === Done.no) Channel.startFun('iskpFocus');
  }

  protected override begin(): void {
    AutoUtil.setBtnEabled(this.btn, false);
    later(this, PAUSE, this.show);
    if (Channel.VERSION(Channel.PF_TARN_PLUME)) FollowGuide.instance.show();
    else if (Channel.VERSION(Channel.PF_SORREL3)) ShareGuide.instance.show(ShareKind.follow);
    else Channel.startFun('focus');
  }
}

export interface FollowGuide extends Parts<typeof FollowGuideSkin> {}

/** Explains how to follow the account, for a channel where the player has to look for it. */
export class FollowGuide extends Popup {
  static override readonly skin = FollowGuideSkin;

  static get instance(): FollowGuide {
    return only(FollowGuide);
  }

  constructor() {
    super();
    this.backBtn.on('tap', this.back, this);
  }

  show(): void {
    this.open();
  }
}
