/*
 * Draws one floor's guard by comparing the floor with the player's progress in that tower, so a
 * cell must be drawn again after a victory.
 */
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { TowerRenderSkin } from './cellSkins';
import { TowerData } from './TowerData';
import type { TowerVo } from './TowerDefinition';

const FLOOR = 1003335;
const NEXT = 0xffee8d;
const CLEARED = 0xd6d6d5;

export interface TowerRender extends Parts<typeof TowerRenderSkin> {}

/** The guard of a floor. Beaten guards are grey, and swords mark the next one. */
export class TowerRender extends ListRenderer<TowerVo> {
  static override readonly skin = TowerRenderSkin;

  protected override draw({ type, level, monster_group }: TowerVo): void {
    // With 7 floors cleared this is 8: floor 7 is grey, floor 8 has the mark and the bright label,
    // and floor 9 has neither and a cream label.
    const next = TowerData.instance.getCountryLv(type) + 1;
    this.mc.show(leaderOf(monster_group).pic);
    this.mc.grey = level < next;
    this.mark.visible = level === next;
    this.lb.text = lang(FLOOR, level);
    this.lb.color = level < next ? CLEARED : level === next ? NEXT : tint.cream;
  }
}
