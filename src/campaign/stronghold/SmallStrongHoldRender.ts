import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Hold } from '../HoldVo';
import type { StrongholdVo } from '../StrongholdDefinition';
import { canBuild } from './StrongHoldRender';
import { SmallStrongHoldRenderSkin } from './skins';

/**
 * The frame of a stronghold. There is one for later chapters, one for the stronghold that the player attacks, and one
 * for all others.
 */
function frameOf({ id, chapter_id }: StrongholdVo): string {
  const { nowChapterId, nowStrongHold } = RoleData.instance;
  if (chapter_id > nowChapterId) return '269_27';
  return id === nowStrongHold ? '269_26' : '269_36';
}

export interface SmallStrongHoldRender extends Parts<typeof SmallStrongHoldRenderSkin> {}

/** A stronghold in the list of all chapters. */
export class SmallStrongHoldRender extends ListRenderer<StrongholdVo> {
  static override readonly skin = SmallStrongHoldRenderSkin;

  protected override draw(vo: StrongholdVo): void {
    const isTaken = vo.status !== Hold.enemy;
    this.bg.source = `269_json.${frameOf(vo)}`;
    this.pic.source = `269_json.${isTaken ? vo.pic : vo.pic1}`;
    this.pic.grey = !isTaken;
    this.lv.visible = this.lvbg.visible = vo.level > 0;
    this.lv.text = vo.level;
    this.up.visible = canBuild(vo, false);
  }
}
