/*
 * Draws one level of a building as a starred line, comparing the record's level with the
 * building's present level in BackyardData.
 */
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { tint } from '../../../ui/kit';
import { BackyardData } from '../BackyardData';
import type { BackyardDefVo } from '../BackyardDefinition';
import { LevelRowSkin } from './skins';

export interface LevelRow extends Parts<typeof LevelRowSkin> {}

/** A level of a building: what it brings, and whether it has been reached. */
export class LevelRow extends ListRenderer<BackyardDefVo> {
  static override readonly skin = LevelRowSkin;

  protected override draw({ group, level, client_intro }: BackyardDefVo): void {
    // The present level counts as reached: at level 3, rows 1 to 3 get the full star and row 4 the
    // empty one.
    const isReached = BackyardData.instance.levelOf(group) >= level;
    this.icon.source = isReached ? 'ui_json.star' : 'ui_json.starOff';
    this.eft.text = `Lv.${level}：${client_intro}`;
    this.eft.color = isReached ? tint.good : tint.inkSoft;
  }
}
