import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { serverNow } from '../../core/time/serverNow';
import { Popup } from '../../ui/popups/Popup';
import { Module } from '../../ui/window/Module';
import { FristZhdController } from './FristZhdController';
import { DuelStage, FristZhdData } from './FristZhdData';
import { FristZhdEvent, FristZhdEvent3 } from './FristZhdEvents';

/** Pages of the window. Those of a duel have no button in the strip, because the player cannot choose them. */
enum Tab {
  contest,
  points,
  ranking,
  ban,
  reveal,
  place,
  fight,
}

/** The peak contest. During a duel the player sees nothing else until it is over. */
export class FristZhdModule extends Module {
  protected override background = '265_bg_jpg';
  protected override isOutside = true;

  private readonly contest = FristZhdData.instance;

  constructor() {
    super();
    FristZhdController.listen();
    this.topUi.title.source = 'wz_json.61';
    this.dataList = [
      {
        idx: Tab.contest,
        txt: 1007900,
        page: () => import('./FristZhdPanel1').then((m) => m.FristZhdPanel1),
      },
      {
        idx: Tab.points,
        txt: 1007959,
        page: () => import('./FristZhdPanel').then((m) => m.FristZhdPanel),
        dot: () => this.contest.setNote(),
      },
      {
        idx: Tab.ranking,
        txt: 1007960,
        page: () => import('./FristZhdPhPanel').then((m) => m.FristZhdPhPanel),
      },
      { idx: Tab.ban, page: () => import('./FristZhdXzPanel').then((m) => m.FristZhdXzPanel) },
      { idx: Tab.reveal, page: () => import('./FristZhdReveal').then((m) => m.FristZhdReveal) },
      { idx: Tab.place, page: () => import('./FristZhdSetPanel').then((m) => m.FristZhdSetPanel) },
    ];
    hear(this, this.contest, 'duelUpdate', this.follow);
  }

  /** The page for the present stage of a duel, if there is one. */
  private get duelTab(): Tab | undefined {
    const { stage, revealEnd } = this.contest;
    if (stage === DuelStage.none) return undefined;
    if (stage === DuelStage.ban) return Tab.ban;
    if (stage === DuelStage.fight) return Tab.fight;
    return revealEnd > serverNow() ? Tab.reveal : Tab.place;
  }

  protected override settled(tab: number): number {
    return this.duelTab ?? (tab > Tab.ranking ? Tab.contest : super.settled(tab));
  }

  override showPanel(): void {
    const { stage, revealEnd } = this.contest;
    const isFree = stage === DuelStage.none;
    this.tabList.visible = this.topUi.visible = isFree;
    // After the fight the points have changed already, and the result has to show the change first.
    if (stage !== DuelStage.fight) dispatch(new FristZhdEvent());
    else dispatch(new FristZhdEvent3());
    if (this.tab === Tab.reveal) later(this, revealEnd - serverNow(), this.endReveal);
  }

  private endReveal(): void {
    this.contest.revealEnd = 0;
    this.follow();
  }

  /** Shows the page that fits the duel now. */
  private follow(): void {
    const tab = this.settled(this.tab);
    // The last page stays until the battle shows.
    if (tab === Tab.fight) dispatch(new FristZhdEvent3());
    else if (tab !== this.tab) {
      // A popup that is still open would keep the player from the duel.
      for (const part of this.children) if (part instanceof Popup) part.close();
      this.goTo(tab);
    }
  }

  /** The player cannot leave a duel, unless the time of its stage is over and no news has come. */
  override leaves(): boolean {
    const { stage, pptime1 } = this.contest;
    return stage === DuelStage.none || pptime1 < serverNow();
  }

  override get isUrgent(): boolean {
    return !this.leaves();
  }
}
