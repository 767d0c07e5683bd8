/*
 * Draws one bond of the story page: frames for the quality of its stories, and below the heroes
 * the price and button for a reroll. A tap on the button dispatches the request. The new qualities
 * come back through `StoryData`, not through this row.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { canPay } from '../../ui/holdings';
import { type BondRow, FightersRow } from '../battles/FightersRow';
import { CLOSED, HERO_ROW } from '../battles/skins';
import { JiBanRender5 } from './JiBanRender5';
import { Story, StoryData } from './StoryData';
import { FOOT, JiBanRender3Skin } from './skins';
import { JiBanShuaxEvent } from './storyCommands';

const PRICE = 297;

export interface JiBanRender3 extends Parts<typeof JiBanRender3Skin> {}

/** A bond with its heroes' stories. Their quality can be rerolled until all are finished. */
export class JiBanRender3 extends FightersRow {
  static override readonly skin = JiBanRender3Skin;

  protected override readonly fighter = JiBanRender5;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', (touch) => {
      touch.handled = true;
      // A row without a bond does nothing, and the request is sent only if the price in gold can
      // be paid.
      if (this.vo && canPay(`[gold:0:${tuning(PRICE)}]`))
        dispatch(new JiBanShuaxEvent({ yokeMainId: this.vo.bond.id }));
    });
  }

  protected override draw(row: BondRow): void {
    super.draw(row);
    const { bond, isOpen } = row;
    const owned = bond.heroIds.filter((id) => RoleData.instance.getHeroByHeroId(id));
    const isWhole = owned.length === bond.heroIds.length;
    for (const [i, frame] of [this.img0, this.img1, this.img2].entries()) {
      const heroId = bond.heroIds[i];
      // Uses `worthOf` because `qualityOf` relies on data that exists only for opened bonds. With
      // two heroes, `heroIds[2]` is undefined and the third frame gets no quality picture.
      frame.source = isWhole && heroId ? `268_json.worth${StoryData.instance.worthOf(heroId)}` : '';
    }
    this.frames.x = this.heroes.x;
    this.qian.visible = this.cost.visible = this.btn.visible = isOpen;
    // Heroes the player lacks don't count. If none is owned, `some` returns false and the button
    // is disabled.
    this.btn.enabled = owned.some((id) => StoryData.instance.stateOf(id) !== Story.done);
    this.cost.text = tuning(PRICE);
    if (!isOpen) return;
    const below = bond.heroIds.length * HERO_ROW;
    this.qian.y = this.cost.y = CLOSED + below + 4;
    // Centres the 56 high button on the 44 high icon: (56 - 44) / 2 = 6.
    this.btn.y = this.qian.y - 6;
    this.stretch(below + FOOT);
  }
}
