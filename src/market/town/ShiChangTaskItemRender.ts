import { BossRWRender } from '../../ui/cells/BossRWRender';
import type { Thing } from '../../ui/cells/things';
import { haveAndNeedOnDark } from '../../ui/holdings';

/** Something that a delivery takes, with how much the player has and needs. */
export class ShiChangTaskItemRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.runs = haveAndNeedOnDark(thing);
    this.count.visible = true;
  }

  protected override glow(): void {}
}
