/*
 * Draws one floor in the list of `TowerCleanPanel`, with the picture of its monster group's
 * leader. The panel decides which floor is chosen and passes that along in `Sweep`; the row itself
 * keeps no state.
 */
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { kingdomName } from '../../core/text/kingdomName';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRewards } from '../../ui/rewards';
import { TowerCleanRenderSkin } from './cellSkins';
import { TowerData } from './TowerData';
import type { TowerVo } from './TowerDefinition';

const FLOOR = 1009219;

export interface Sweep {
  floor: TowerVo;
  isChosen: boolean;
}

export interface TowerCleanRender extends Parts<typeof TowerCleanRenderSkin> {}

/** A floor that can be swept now or soon, with its guard and its reward. */
export class TowerCleanRender extends ListRenderer<Sweep> {
  static override readonly skin = TowerCleanRenderSkin;

  protected override draw({ floor, isChosen }: Sweep): void {
    const { type, level, monster_group, sd_reward } = floor;
    // The highest cleared floor counts as cleared too. With 20 floors cleared, floor 20 can be
    // swept, while floor 30 shows the tip.
    const isCleared = level <= TowerData.instance.getCountryLv(type);
    this.mc.show(leaderOf(monster_group).pic);
    this.lb.text = kingdomName(type) + lang(FLOOR, level);
    this.tip.visible = !isCleared;
    // A floor that isn't cleared doesn't glow, even if it is the chosen one.
    this.glow.visible = isChosen && isCleared;
    showRewards(this.list, sd_reward);
  }
}
