import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../ui/AutoUtil';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showCentredRewards } from '../../ui/rewards';
import { Done, ShareData } from './ShareData';
import { ShareDrawEvent, type ShareKind } from './ShareEvents';
import { ShareRewardDefinition } from './ShareRewardDefinition';
import type { DeedView } from './skins';

const [CLAIM, CLAIMED] = [1006001, 1005321];
const ROOM = 520;

export interface DeedPage extends UIComponent, DeedView {}

/** A page about something that the player does once. The button first leads there, and then claims the reward. */
export abstract class DeedPage extends UIComponent {
  protected abstract readonly kind: ShareKind;
  protected abstract get state(): Done;
  /** The button's label until the player has done it. */
  protected abstract readonly call: string;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', this.press, this);
    this.showReward(ShareRewardDefinition.instance.row(this.kind).reward);
    watch(this, ShareData.instance, ['update', 'focusUpdate'], this.show);
  }

  protected showReward(reward: string): void {
    const left = this.list.x;
    showCentredRewards(this.list, reward, ROOM);
    this.list.x += left;
  }

  protected show(): void {
    const { state } = this;
    this.btn.label = state === Done.no ? this.call : lang(state === Done.yes ? CLAIM : CLAIMED);
    AutoUtil.setBtnEabled(this.btn, state !== Done.rewarded);
  }

  private press(): void {
    if (this.state === Done.no) this.begin();
    else if (this.state === Done.yes) this.claim();
  }

  /** Leads the player to where it is done. */
  protected abstract begin(): void;

  protected claim(): void {
    dispatch(new ShareDrawEvent(this.kind));
  }
}
