/*
 * Lists the gifts of a building's services, one row for each service. The panel passes service ids
 * to its list as records, and each row looks up its own title, opening level and rewards from its
 * id. The building is whichever one BackyardData has as current when `show` runs, so that has to
 * be set first.
 */
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { Popup } from '../../../ui/popups/Popup';
import { showRecords } from '../../../ui/records';
import { showRewards } from '../../../ui/rewards';
import { BackyardData } from '../BackyardData';
import { BackyardDefinition } from '../BackyardDefinition';
import { groupOf } from '../bydRoleVo';
import { giftsTitle } from './bydPopPanel3';
import { BackyardRewardPanelSkin, BackyardRewardRenderSkin } from './skins';

const OPENS_AT = 1009032;

export interface BackyardRewardRender extends Parts<typeof BackyardRewardRenderSkin> {}

/** The gifts of one service's guests. Grey while the service is closed. */
export class BackyardRewardRender extends ListRenderer<number> {
  static override readonly skin = BackyardRewardRenderSkin;

  protected override draw(type: number): void {
    const rows = BackyardDefinition.instance;
    const opensAt = rows.getunclocklvLimit(type);
    // A service opens by the level of its building, so the id is first turned into its group. With
    // `opensAt` at 3, a building at level 2 leaves the row grey with the level 3 notice, and level
    // 3 itself opens it.
    const isOpen = BackyardData.instance.levelOf(groupOf(type)) >= opensAt;
    this.title.text = giftsTitle(type);
    this.inactLabel.text = isOpen ? '' : lang(OPENS_AT, opensAt);
    this.list.grey = !isOpen;
    // Grey is only a look, so the gifts of a closed service have their touches turned off
    // separately.
    this.list.touchChildren = isOpen;
    showRewards(this.list, rows.getRewardByType(type));
  }
}

export interface BackyardRewardPanel extends Parts<typeof BackyardRewardPanelSkin> {}

/** The gifts of the guests of all services in a building. Dormant. */
export class BackyardRewardPanel extends Popup {
  static override readonly skin = BackyardRewardPanelSkin;

  static get instance(): BackyardRewardPanel {
    return only(BackyardRewardPanel);
  }

  show(): void {
    this.list.cellClass = BackyardRewardRender;
    showRecords(this.list, BackyardData.instance.typesOf(BackyardData.instance.grpCurrentId));
    this.open();
  }
}
