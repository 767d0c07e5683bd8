/*
 * Shows a stage as won when its id is below the player's dungeonId, so the stage to be fought next
 * still shows as a post.
 */
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { BattleDefinition, type BattleVo } from '../BattleDefinition';
import { StageRenderSkin } from './skins';

export interface StageRender extends Parts<typeof StageRenderSkin> {}

/** One stage of a stronghold, won or not. */
export class StageRender extends ListRenderer<BattleVo> {
  static override readonly skin = StageRenderSkin;

  protected override draw({ id, level_name, follow_id, stronghold_id }: BattleVo): void {
    const isWon = id < RoleData.instance.dungeonId;
    this.pic.source = `269_json.${isWon ? 'won' : 'post'}`;
    this.lb.text = level_name;
    // The steps appear only if the following stage belongs to the same stronghold.
    this.way.visible = BattleDefinition.instance.row(follow_id).stronghold_id === stronghold_id;
  }
}
