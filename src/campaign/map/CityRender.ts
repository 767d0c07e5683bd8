import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { BattleData } from '../BattleData';
import { BattleDefinition } from '../BattleDefinition';
import { CityRenderSkin } from './skins';

/** Number of styles that cities have. They repeat. */
const STYLES = 5;

export interface CityRender extends Parts<typeof CityRenderSkin> {}

/** A chapter's city on the map of the realm. It is locked until the player gets there. */
export class CityRender extends ListRenderer<number> {
  static override readonly skin = CityRenderSkin;

  protected override draw(chapterId: number): void {
    const isReached = chapterId <= RoleData.instance.nowChapterId;
    this.pic.source = `269_json.city${(chapterId - 1) % STYLES}`;
    this.pic.grey = !isReached;
    this.pic.alpha = isReached ? 1 : 0.75;
    this.nameLb.text = BattleDefinition.instance.chapterName(chapterId);
    this.nameLb.color = isReached ? 0xffffff : 0xbfb3a2;
    this.lock.visible = !isReached;
    this.dot.visible = isReached && BattleData.instance.getNote1(chapterId);
    this.touchEnabled = isReached;
    this.touchChildren = isReached;
  }
}
