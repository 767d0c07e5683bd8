/*
 * Shows the share count, the wait until the next share counts, and the two rewards. Taps only send
 * requests or call the phone app; the numbers change when `ShareData` does, and its `update` then
 * redraws the page. The wait is also redrawn each second, because time passes without any update
 * of the data.
 */
import { Channel } from '../../core/boot/Channel';
import { everySecond, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import type { Button, Label, Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRewards } from '../../ui/rewards';
import { SHARES, ShareData } from './ShareData';
import { ShareDrawEvent, ShareKind } from './ShareEvents';
import { ShareGuide } from './ShareGuide';
import { ShareRewardDefinition } from './ShareRewardDefinition';
import { SharePanelSkin } from './skins';

const MOST = 129;
const [CLAIM, CLAIMED] = [1006001, 1005321];

/** Whether the player shares from the phone app's own menu. */
const hasMenu = () =>
  Channel.VERSION(Channel.PF_QUILL, Channel.PF_SORREL2) ||
  (Channel.VERSION(Channel.PF_DREL) && String(Channel.loginVars.pf).includes('plume'));

export interface SharePanel extends Parts<typeof SharePanelSkin> {}

/** The page about sharing the game. Each share has a reward, and five shares have another one. */
export class SharePanel extends UIComponent {
  static override readonly skin = SharePanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    const claim = (kind: ShareKind) => () => dispatch(new ShareDrawEvent(kind));
    this.btn.on('tap', this.share, this);
    this.btn1.on('tap', claim(ShareKind.share));
    this.btn2.on('tap', claim(ShareKind.sharedOften));
    showRewards(this.list, ShareRewardDefinition.instance.row(ShareKind.share).reward);
    showRewards(this.list0, ShareRewardDefinition.instance.row(ShareKind.sharedOften).reward);
    // Each note starts 12 pixels after its measured text: with `lb` at 76 and text 200 wide, `lb1`
    // lands at 288.
    for (const [deed, brings] of [
      [this.lb, this.lb1],
      [this.lb0, this.lb2],
    ] as const)
      brings.x = deed.x + deed.textWidth + 12;
    watch(this, ShareData.instance, 'update', this.show);
    everySecond(this, this.showTime);
  }

  private show(): void {
    const { shareNum, shareCanTakeNum, shareExtTakeNum } = ShareData.instance;
    const isDone = shareNum >= SHARES;
    this.count.text = lang(1005408, shareNum, tuning(MOST));
    // The first reward can be claimed after any share, so its button shows as soon as one waits.
    // With 2 shares and none waiting the note returns; with 5 shares the button stays, disabled
    // and labelled as claimed.
    offer(this.btn1, this.note1, shareCanTakeNum, isDone || shareCanTakeNum > 0);
    // The extra reward has its button only from the fifth share on.
    offer(this.btn2, this.note2, shareExtTakeNum, isDone);
    this.showTime();
  }

  /**
   * After the fifth share the line is empty even if seconds remain, as no further share counts.
   */
  private showTime(): void {
    const { shareNum, shareCd } = ShareData.instance;
    const waits = shareCd > 0 && shareNum < SHARES;
    this.time.text = waits ? lang(1005407, TimeUtil.getLastTime(1000 * shareCd)) : '';
  }

  /**
   * A tap changes no count. That happens once a share is reported and the server has answered.
   */
  private share(): void {
    if (hasMenu()) ShareGuide.instance.show();
    Channel.startFun('share');
  }
}

/** Shows the button that claims a reward, or a note before the player has earned any. */
function offer(button: Button, note: Label, waiting: number, isDue: boolean): void {
  // Exactly one of the two is visible, as they stand in the same place.
  button.visible = isDue;
  note.visible = !isDue;
  AutoUtil.setBtnEabled(button, waiting > 0);
  button.label = lang(waiting > 0 ? CLAIM : CLAIMED);
}
