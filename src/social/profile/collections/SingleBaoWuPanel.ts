/*
 * Shows the treasures of the hero chosen in the strip. `create` hands the team to the strip, which
 * calls `showHero` for the first hero and after each tap.
 */
import type { Parts } from '../../../engine';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { showRecords } from '../../../ui/records';
import type { SingleHero } from '../SingleHero';
import { SingleRoleData } from '../SingleRoleData';
import { SingleBaoWuRender } from './cells';
import { SingleBaoWuPanelSkin } from './skins';

const PLACES = [1, 2, 3, 4];

export interface SingleBaoWuPanel extends Parts<typeof SingleBaoWuPanelSkin> {}

/** The treasures of each hero in another player's team. */
export class SingleBaoWuPanel extends UIComponent {
  static override readonly skin = SingleBaoWuPanelSkin;

  constructor() {
    super();
    this.list.cellClass = SingleBaoWuRender;
  }

  override create(): void {
    this.strip.show(SingleRoleData.instance.fristVo?.heroVos ?? [], (hero) => this.showHero(hero));
  }

  private showHero({ treasures = [] }: SingleHero): void {
    // Treasures are placed by `position`, not by their order. Those at 1 and 3 give treasure,
    // null, treasure, null, so the gaps stay visible.
    showRecords(
      this.list,
      PLACES.map((place) => treasures.find(({ position }) => position === place) ?? null),
    );
  }
}
