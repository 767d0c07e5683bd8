/*
 * Shows the life stars of the hero chosen in the strip, with a line of text for the effects of
 * each star. The strip calls `showHero` for the first hero and after each tap, and both lists are
 * then filled anew.
 */
import { LifeStarDefinition } from '../../../bonds/stars/LifeStarDefinition';
import { AttributeDefinition } from '../../../core/tables/AttributeDefinition';
import type { Parts } from '../../../engine';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { showRecords } from '../../../ui/records';
import type { SingleHero } from '../SingleHero';
import { SingleRoleData } from '../SingleRoleData';
import { AttributeLine, SingleStarRender } from './cells';
import { SingleMingXPanelSkin } from './skins';

const PLACES = 6;

export interface SingleMingXPanel extends Parts<typeof SingleMingXPanelSkin> {}

/** The life stars of each hero in another player's team, and their effects. */
export class SingleMingXPanel extends UIComponent {
  static override readonly skin = SingleMingXPanelSkin;

  constructor() {
    super();
    this.list.cellClass = SingleStarRender;
    this.lines.cellClass = AttributeLine;
  }

  override create(): void {
    this.strip.show(SingleRoleData.instance.fristVo?.heroVos ?? [], (hero) => this.showHero(hero));
  }

  private showHero({ stars = [] }: SingleHero): void {
    // At least six places are shown: four stars are followed by two nulls, while eight stars give
    // eight places.
    const places = Array.from({ length: Math.max(PLACES, stars.length) }, (_, i) => stars[i] ?? null);
    showRecords(this.list, places);
    const lines = stars.map(({ starId, starLv }) => {
      // A star without a row in the table still gets a line, made from an empty effect.
      const { level_effect = '' } = LifeStarDefinition.instance.rowOf(starId) ?? {};
      return AttributeDefinition.instance.getNameAttStr2(level_effect, starLv);
    });
    showRecords(this.lines, lines);
  }
}
