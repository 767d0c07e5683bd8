/*
 * Requests sweeps from a popup and lists their rewards. A sweep here is just a dispatched event:
 * the controller adds the reward to rewardList and raises saodupdate, and the popup then builds
 * its rows again from the whole list.
 */
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import { type Parts, tween } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { Popup } from '../../../ui/popups/Popup';
import { showRecords } from '../../../ui/records';
import { showRewards } from '../../../ui/rewards';
import { triesText, watchTries } from '../../../ui/tries/tries';
import { ATTEMPTS } from './ChinaHdController';
import { ChinaHdData } from './ChinaHdData';
import { ChinaHdRWEvent } from './ChinaHdEvents';
import { ChinaSaoDangPanleSkin, ChinaSaoDangRenderSkin } from './skins';

const [SWEEP, TRIES] = [1005816, 1005802];

interface Sweep {
  place: number;
  reward: string;
}

export interface ChinaSaoDangRender extends Parts<typeof ChinaSaoDangRenderSkin> {}

/** The reward of one sweep. */
export class ChinaSaoDangRender extends ListRenderer<Sweep> {
  static override readonly skin = ChinaSaoDangRenderSkin;

  protected override draw({ place, reward }: Sweep): void {
    this.lb.text = lang(SWEEP, place);
    showRewards(this.list, reward);
  }
}

export interface ChinaSaoDangPanle extends Parts<typeof ChinaSaoDangPanleSkin> {}

/** Sweeps the highest cleared floor: once when the popup opens, then with each tap on the button. */
export class ChinaSaoDangPanle extends Popup {
  static override readonly skin = ChinaSaoDangPanleSkin;

  static get instance(): ChinaSaoDangPanle {
    return only(ChinaSaoDangPanle);
  }

  constructor() {
    super();
    this.list.cellClass = ChinaSaoDangRender;
    this.btn0.on('tap', this.sweep, this);
  }

  protected override childrenCreated(): void {
    // Listens to the counter, because a reward is pushed into the existing array and rewardList
    // itself is not watched.
    watch(this, ChinaHdData.instance, 'saodupdate', this.showSweeps);
    watchTries(this, ATTEMPTS, () => {
      this.lb.text = triesText(ATTEMPTS, TRIES);
    });
  }

  show(): void {
    // Has to come before the first sweep, or the rewards of the previous visit would be listed
    // again and the numbering would go on from them.
    ChinaHdData.instance.rewardList = [];
    this.open();
    this.sweep();
  }

  /**
   * Attempts are not checked here. The page checks them before it opens the popup, and for later
   * taps a refusal by the server leads to askTries.
   */
  private sweep(): void {
    dispatch(new ChinaHdRWEvent());
  }

  private showSweeps(): void {
    // The number comes from the position in the list, so the third reward since opening is sweep
    // 3.
    const sweeps = ChinaHdData.instance.rewardList.map((reward, i): Sweep => ({ place: i + 1, reward }));
    showRecords(this.list, sweeps);
    // Scrolls to the last sweep.
    tween(this.bar).to({ scrollV: this.bar.maxV }, 160);
  }
}
