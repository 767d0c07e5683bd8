import { hear, later, watch, whenBack } from '../../core/mvc/life';
import { panel, withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { centreRow } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { battleKind } from '../BattleKindVo';
import { FormationData } from '../FormationData';
import { TEAMS } from '../WarType';
import { chooseHeroes } from './choose';
import { FormationController } from './FormationController';
import { readLineUp, saveLineUp } from './FormationEvents';
import { hearTeams, showTeams } from './FormationTeamRender';
import { PositionGrid } from './PositionGrid';
import { isShort, quotaText } from './quota';
import { TowerRolePanelSkin } from './skins';

const NOBODY = 1457;
const POWER = 1003351;
const WITH_TROOPS = 1009354;

export interface TowerRolePanel extends Parts<typeof TowerRolePanelSkin> {}

/** Edits a team that the server keeps and that fights without the player, such as a defence. `editTeam` opens it. */
export class TowerRolePanel extends Popup {
  static override readonly skin = TowerRolePanelSkin;

  static get instance(): TowerRolePanel {
    return only(TowerRolePanel);
  }

  private readonly grid = new PositionGrid(this.list, {
    moved(from, to) {
      // A hero dropped outside the grid stays in the team.
      if (!to) return;
      FormationData.instance.changePos(from, to);
      saveLineUp();
    },
    tapped: chooseHeroes,
  });

  private about = () => {};

  constructor() {
    super();
    FormationController.listen();
    hearTeams(this.teamList);
    this.fireBtn.on('tap', this.save, this);
    this.fireBtn0.on('tap', this.fill, this);
    this.fireBtn1.on('tap', () => {
      FormationData.instance.getRoleXiaZh();
      saveLineUp();
    });
    this.countryBtn.on('tap', () => withPanel('RoleCountryPanel', (popup) => popup.show()));
    watch(this, FormationData.instance, 'update', this.showTeam);
    hear(this, FormationData.instance, 'update1', () => this.grid.settle());
    hear(this, FormationData.instance, 'update2', () => later(this, 100, () => this.grid.flash()));
    whenBack(this, () => {
      this.about();
      readLineUp();
    });
  }

  /** `about` sets the plan of `FormationData` to this team. It runs again whenever the player returns to the panel. */
  show(about: () => void): void {
    this.about = about;
    about();
    const { type } = FormationData.instance;
    const { title = '', map } = battleKind(type).preview?.() ?? {};
    this.title.text = title;
    this.land.show(map);
    showTeams(this.teamList);
    readLineUp();
    this.open();
    tutorial.did('defence.open');
  }

  private showTeam(): void {
    const data = FormationData.instance;
    const { rules } = data;
    this.grid.show((place) => ({ unit: data.unitAt(place) }));
    this.lb0.text = lang(1001202, data.curCnt + data.curCnt1, data.most);
    this.lb1.text = lang(rules.troops ? WITH_TROOPS : POWER);
    this.zdl.text = data.zdl;
    this.countryGroup.visible = !!rules.quota;
    this.countryLb.text = quotaText();
    this.hint.visible = !rules.quota && !this.teamList.visible;
    // With several teams, or with hired troops, the player places everybody by hand.
    const canFill = !TEAMS.includes(data.type) && !rules.troops;
    this.fireBtn0.visible = canFill && data.hasRoom;
    this.fireBtn1.visible = canFill && !data.hasRoom && !rules.quota;
    centreRow([this.fireBtn0, this.fireBtn1, this.fireBtn], 20);
  }

  private fill(): void {
    tutorial.did('defence.fill');
    if (FormationData.instance.getRoleShangZh()) saveLineUp();
  }

  private save(): void {
    const { curCnt, rules } = FormationData.instance;
    // Hired troops can hold a post alone, and a post can also be left empty.
    if (curCnt === 0 && !rules.troops) {
      panel('ErrorCode')?.addCode(NOBODY);
      return;
    }
    if (isShort()) return;
    tutorial.did('defence.save');
    saveLineUp(true);
  }

  /** Reads the line-up from the server again, because the last change may not be saved. */
  override back(): void {
    this.close();
    readLineUp();
  }
}
