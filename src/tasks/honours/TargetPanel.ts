import { watch } from '../../core/mvc/life';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { TargetPanelSkin } from './skins';

export interface TargetPanel extends Parts<typeof TargetPanelSkin> {}

/** How far the player is in the campaign. */
export class TargetPanel extends UIComponent {
  static override readonly skin = TargetPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    watch(this, RoleData.instance, 'dungeonId', () => {
      const stage = RoleData.instance.nowBattleVo;
      this.nameLb.text = stage ? `${stage.chapter_name} ${stage.level_name}` : '';
    });
  }
}
