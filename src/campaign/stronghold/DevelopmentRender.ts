/*
 * Draws one chapter reward from two facts in BattleData: whether its id is in the award list, and
 * whether canClaim accepts it. Together they choose between the tick, the glow and a faded icon.
 */
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { BattleData } from '../BattleData';
import type { ChapterVo } from '../ChapterDefinition';
import { DevelopmentRenderSkin } from './skins';

export interface DevelopmentRender extends Parts<typeof DevelopmentRenderSkin> {}

/** A reward for the development of a chapter. It shines when it can be claimed. */
export class DevelopmentRender extends ListRenderer<ChapterVo> {
  static override readonly skin = DevelopmentRenderSkin;

  protected override draw(reward: ChapterVo): void {
    const data = BattleData.instance;
    const isClaimed = data.award.includes(reward.id);
    const canClaim = data.canClaim(reward);
    // The cell has room for one icon, so of the list that thingsOf returns only the first thing is
    // shown.
    this.item.data = thingsOf(reward.reward)[0];
    this.item.grey = isClaimed;
    this.item.alpha = canClaim || isClaimed ? 1 : 0.6;
    this.tick.visible = isClaimed;
    this.points.text = reward.level;
    this.glow.show(canClaim ? 'kelingfangxing' : '');
  }
}
