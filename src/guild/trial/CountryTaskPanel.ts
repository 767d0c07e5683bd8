/*
 * Shows the tasks of the trial's type in a scrolling popup. The list is filled by the watcher on
 * `taskUpdate`, not by `show`, which just scrolls to the top and opens the popup. A change of the
 * tasks therefore redraws the list without another call of `show`.
 */
import { watch } from '../../core/mvc/life';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { TargetData } from '../../tasks/TargetData';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { CountryTaskRender } from './CountryTaskRender';
import { TRIAL_TASKS } from './CountryTrialData';
import { CountryTaskPanelSkin } from './popupSkins';

export interface CountryTaskPanel extends Parts<typeof CountryTaskPanelSkin> {}

/** The weekly tasks of the trial. */
export class CountryTaskPanel extends Popup {
  static override readonly skin = CountryTaskPanelSkin;

  static get instance(): CountryTaskPanel {
    return only(CountryTaskPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CountryTaskRender;
    watch(this, TargetData.instance, 'taskUpdate', this.showTasks);
  }

  show(): void {
    this.bar.scrollV = 0;
    this.open();
  }

  private showTasks(): void {
    showRecords(this.list, TargetData.instance.getTaskListByType2(TRIAL_TASKS), this.none);
  }
}
