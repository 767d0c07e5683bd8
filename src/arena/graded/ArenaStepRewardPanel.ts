import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { ArenaStepDefinition } from '../ArenaStepDefinition';
import { ArenaKingDefinition } from './ArenaKingDefinition';
import { ArenaStepRewardRender } from './cells';
import { ArenaStepRewardPanelSkin } from './skins';

export interface ArenaStepRewardPanel extends Parts<typeof ArenaStepRewardPanelSkin> {}

/** The rewards at the end of a season, for each grade from the highest down, and for the best players. */
export class ArenaStepRewardPanel extends Popup {
  static override readonly skin = ArenaStepRewardPanelSkin;

  static get instance(): ArenaStepRewardPanel {
    return only(ArenaStepRewardPanel);
  }

  constructor() {
    super();
    this.list.cellClass = this.list1.cellClass = ArenaStepRewardRender;
  }

  show(): void {
    showRecords(this.list, ArenaStepDefinition.instance.grades);
    showRecords(this.list1, ArenaKingDefinition.instance.rows);
    this.open();
  }
}
