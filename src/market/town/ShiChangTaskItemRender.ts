import { AutoUtil } from '../../core/util/AutoUtil';
import type { TextRun } from '../../engine';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { amountOf, type Thing } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { tint } from '../../ui/kit';

/** "3/10" on a dark ground. */
export const heldOf = (thing: Thing): TextRun[] =>
  AutoUtil.getCountStr(holdingOf(thing), amountOf(thing), tint.lack, 0xffffff);

/** Something that a delivery takes: how much of it the player has, of how much he needs. */
export class ShiChangTaskItemRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.runs = heldOf(thing);
    this.count.visible = true;
  }

  protected override glow(): void {}
}
