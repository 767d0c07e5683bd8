/*
 * Shows the ranking of the selection, with the player's own place apart from the list. `show`
 * sends the request and opens without waiting. The answer goes into `CrossServiceData`, and its
 * `rankUpdate` brings the rows in through `showPlayers`.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { CrossRankEvent } from './CrossEvents';
import { CrossRankRender } from './CrossRankRender';
import { CrossServiceData } from './CrossServiceData';
import { CrossRankPanelSkin } from './rankSkins';

export interface CrossRankPanel extends Parts<typeof CrossRankPanelSkin> {}

/** The best players of the selection, and the player's own place. */
export class CrossRankPanel extends Popup {
  static override readonly skin = CrossRankPanelSkin;

  static get instance(): CrossRankPanel {
    return only(CrossRankPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CrossRankRender;
    watch(this, CrossServiceData.instance, 'rankUpdate', this.showPlayers);
  }

  show(): void {
    dispatch(new CrossRankEvent());
    this.open();
  }

  private showPlayers(): void {
    const { rankList, myRank } = CrossServiceData.instance;
    showRecords(this.list, rankList, this.none);
    // A player outside the list can still have a row here, because `myRank` then keeps its earlier
    // value, such as the one from `CrossServiceCommand`.
    this.own.visible = !!myRank;
    if (myRank) this.own.data = myRank;
  }
}
