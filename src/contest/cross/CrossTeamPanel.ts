/*
 * Shows a player's three teams from the armies in CrossServiceData, one list per team under a
 * numbered label. The armies have to be there before show runs, since it reads them and then opens
 * the popup.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleAllRender } from '../../heroes/cards/RoleAllRender';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { CrossServiceData } from './CrossServiceData';
import { CrossTeamPanelSkin } from './popupSkins';

export interface CrossTeamPanel extends Parts<typeof CrossTeamPanelSkin> {}

/** The three teams of a player. */
export class CrossTeamPanel extends Popup {
  static override readonly skin = CrossTeamPanelSkin;

  static get instance(): CrossTeamPanel {
    return only(CrossTeamPanel);
  }

  private readonly lists = [this.list0, this.list1, this.list2];

  constructor() {
    super();
    for (const list of this.lists) list.cellClass = RoleAllRender;
    for (const [i, label] of [this.lb0, this.lb1, this.lb2].entries()) label.text = lang(1005283, i + 1);
  }

  show(): void {
    const { armies } = CrossServiceData.instance;
    // A team without an entry gets an empty list, so no heroes of the player shown before stay in
    // it.
    for (const [i, list] of this.lists.entries()) showRecords(list, armies[i] ?? []);
    this.open();
  }
}
