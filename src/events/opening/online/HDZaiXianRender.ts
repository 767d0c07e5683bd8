/*
 * Draws a single online gift, either as a cell of the popup's grid or as a row of the window. Both
 * work out the state from `HDZaiXianData` at each drawing and keep none of their own. The row has
 * its own claim button, while taps on a grid cell are handled by the panel.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { thingsOf } from '../../../ui/cells/things';
import { countdown } from '../../../ui/countdown';
import { showRewards } from '../../../ui/rewards';
import { HDZaiXianRender2Skin, HDZaiXianRenderSkin } from './cellSkins';
import { HDZaiXianData } from './HDZaiXianData';
import type { HDZaiXianVo } from './HDZaiXianDefinition';
import { HDZaiXianLingQEvent } from './HDZaiXianEvents';

export interface HDZaiXianRender2 extends Parts<typeof HDZaiXianRender2Skin> {}

/** A gift in the grid of the popup, with the minutes needed. */
export class HDZaiXianRender2 extends ListRenderer<HDZaiXianVo> {
  static override readonly skin = HDZaiXianRender2Skin;

  protected override draw(gift: HDZaiXianVo): void {
    const online = HDZaiXianData.instance;
    const isClaimed = online.isClaimed(gift);
    // The cell has room for one thing, so only the first of the reward appears.
    this.thing.data = thingsOf(gift.reward)[0];
    this.count.text = gift.time + lang(1009034);
    this.linq.visible = this.maskImg.visible = isClaimed;
    this.glow.visible = online.canClaim(gift);
  }
}

export interface HDZaiXianRender extends Parts<typeof HDZaiXianRenderSkin> {}

/** A gift as a row of the window, with its whole reward. */
export class HDZaiXianRender extends ListRenderer<HDZaiXianVo> {
  static override readonly skin = HDZaiXianRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // The id is read at the tap, because the button is set up before the cell has a gift and the
    // cell may show another one later.
    this.btn.on('tap', () => dispatch(new HDZaiXianLingQEvent({ id: this.vo!.id })));
  }

  protected override draw(gift: HDZaiXianVo): void {
    const online = HDZaiXianData.instance;
    const isClaimed = online.isClaimed(gift);
    const canClaim = online.canClaim(gift);
    this.nameLb.text = lang(1004203, gift.time);
    showRewards(this.list, gift.reward);
    this.btn.visible = canClaim;
    this.done.visible = isClaimed;
    // A claimed gift is never claimable, so exactly one of the button, the stamp and the waiting
    // note is visible.
    this.note.visible = this.noteLb.visible = !canClaim && !isClaimed;
    // Only a waiting row gets a due time. When it is reached, the row is drawn again and the
    // button takes the note's place.
    countdown(this.note, this.note.visible ? online.dueAt(gift) : 0, { onEnd: () => this.draw(gift) });
  }
}
