/*
 * Shows the milestones of one ranking in two tabs. A single popup serves all rankings, so
 * `rankType` and `chosen` decide what is drawn. Opening it draws what is already stored, and the
 * answer to the request raises `rwupdate`, which draws it again.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { PaiHangController } from './PaiHangController';
import { PaiHangData } from './PaiHangData';
import { PaiHangRwEvent } from './PaiHangEvents';
import { MilestoneList } from './PaiHangRwDefinition';
import { PaiHangRwRender } from './PaiHangRwRender';
import { PaiHangRwPanelSkin } from './popupSkins';

/**
 * The order is that of the tabs: a tap on place 0 turns to the server's list.
 */
const LISTS = [
  { type: MilestoneList.server, txt: 1003535 },
  { type: MilestoneList.own, txt: 1003536 },
];

export interface PaiHangRwPanel extends Parts<typeof PaiHangRwPanelSkin> {}

/** The milestones of a ranking: those of the whole server, and the player's own. */
export class PaiHangRwPanel extends Popup {
  static override readonly skin = PaiHangRwPanelSkin;

  static get instance(): PaiHangRwPanel {
    return only(PaiHangRwPanel);
  }

  private rankType = 0;
  private chosen = MilestoneList.server;

  constructor() {
    super();
    // The rows dispatch claims, and the command for them is bound by this controller.
    PaiHangController.listen();
    this.list.cellClass = PaiHangRwRender;
    onSubTab(this.tabs, (place) => this.turnTo(LISTS[place]!.type));
    watch(this, PaiHangData.instance, 'rwupdate', this.showMilestones);
  }

  /**
   * `rankType` has to be set first, because `turnTo` draws with it. Each opening starts at the
   * server's list, whichever tab was chosen before.
   */
  show(rankType: number): void {
    this.rankType = rankType;
    dispatch(new PaiHangRwEvent({ type: rankType }));
    this.open();
    this.turnTo(MilestoneList.server);
  }

  private turnTo(list: MilestoneList): void {
    this.chosen = list;
    // Reset here and not in `showMilestones`, which also runs after a claim, when the player is
    // still reading the same list.
    this.bar.scrollV = 0;
    this.showMilestones();
  }

  private showMilestones(): void {
    const { chosen, rankType } = this;
    const state = PaiHangData.instance;
    const labels = LISTS.map(({ txt }) => txt);
    const place = LISTS.findIndex(({ type }) => type === chosen);
    // Each tab's dot looks at its own list, so a claim waiting in the hidden tab can be noticed.
    showSubTabs(this.tabs, labels, place, (i) => state.waits(rankType, LISTS[i]!.type));
    showRecords(this.list, state.milestonesOf(rankType, chosen));
  }
}
