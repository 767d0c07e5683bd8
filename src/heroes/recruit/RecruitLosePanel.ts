import { panel } from '../../core/panels';
import { only } from '../../core/util/only';
import { closest, type Parts, type TouchInput } from '../../engine';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import type { Thing } from '../../ui/cells/things';
import { Popup } from '../../ui/popups/Popup';
import { RecruitLosePanelSkin } from './olderSkins';

export interface RecruitLosePanel extends Parts<typeof RecruitLosePanelSkin> {}

/** Tells that a hero did not join, and what the player gets instead. Dormant. */
export class RecruitLosePanel extends Popup {
  static override readonly skin = RecruitLosePanelSkin;

  static get instance(): RecruitLosePanel {
    return only(RecruitLosePanel);
  }

  override readonly above = true;

  show(reward?: Thing): void {
    if (reward) this.cell.data = reward;
    this.open();
  }

  protected override onTap({ target }: TouchInput): void {
    if (closest(target, BossRWRender)) panel('ShowRewardPanel')?.show(this.cell.vo);
    else this.close();
  }
}
