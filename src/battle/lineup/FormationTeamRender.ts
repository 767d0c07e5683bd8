/*
 * Draws the tabs for battles with several teams and switches between them. hearTeams is called
 * once to set up a list, and showTeams redraws it whenever the battle or the chosen team may have
 * changed. The chosen team is kept in FormationData, not in the tabs.
 */
import { lang } from '../../core/text/lang';
import type { List, Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../ui/records';
import { FormationData } from '../FormationData';
import { TEAMS } from '../WarType';
import { readLineUp } from './FormationEvents';
import { FormationTeamRenderSkin } from './skins';

export interface FormationTeamRender extends Parts<typeof FormationTeamRenderSkin> {}

/** The tab of one of several teams. */
export class FormationTeamRender extends ListRenderer<number> {
  static override readonly skin = FormationTeamRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(team: number): void {
    this.btn.label = lang(1005278, team);
    this.btn.selected = team === FormationData.instance.curTeamIdx;
  }
}

/** Prepares the list of team tabs. A tap shows another team. */
export function hearTeams(list: List): void {
  list.cellClass = FormationTeamRender;
  onRecordTap(list, (team: number) => {
    if (team === FormationData.instance.curTeamIdx) return;
    // Set before showTeams runs, because each tab compares its own number with it. After a tap on
    // tab 2, only that tab is drawn as selected.
    FormationData.instance.plan.curTeamIdx = team;
    tutorial.did('lineUp.team');
    readLineUp();
    showTeams(list);
  });
}

/** Shows the tabs, if several teams fight. */
export function showTeams(list: List): void {
  list.visible = TEAMS.includes(FormationData.instance.type);
  showRecords(list, [1, 2, 3]);
}
