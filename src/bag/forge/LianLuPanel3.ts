/*
 * Lets the player set how many copies to melt, previews the material and sends the request. Each
 * change of the quantity passes through `take`, which keeps it in range and redraws the number and
 * the rewards together. A new choice or a finished melting starts again from the largest quantity,
 * while other redraws keep the player's number as far as the stack allows.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import type { Parts } from '../../engine';
import { BossRWRender2 } from '../../ui/cells/BossRWRender';
import { stepWhileHeld } from '../../ui/hold';
import { showRewards } from '../../ui/rewards';
import type { HeldItem } from '../inventory/BagData';
import { BlueprintPage } from './BlueprintPage';
import { getLianLushuju } from './GivenVo';
import { LianLuData } from './LianLuData';
import { LianLuEvent } from './LianLuEvents';
import { LianLuPanel3Skin } from './skins';

/** Tuning value: how many copies can be melted at once. */
const MOST = 309;
const STEP = 100;

export interface LianLuPanel3 extends Parts<typeof LianLuPanel3Skin> {}

/** Melts copies of a blueprint down to material. */
export class LianLuPanel3 extends BlueprintPage {
  static override readonly skin = LianLuPanel3Skin;

  private quantity = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    // Reads `quantity` anew at each step, so holding the button keeps counting from the current
    // number.
    stepWhileHeld(this.btn0, () => this.take(this.quantity + 1), STEP);
    stepWhileHeld(this.btn1, () => this.take(this.quantity - 1), STEP);
    this.btn.on('tap', this.melt, this);
    hear(this, LianLuData.instance, 'fenJieupdate', this.restart);
  }

  protected override restart(): void {
    // Means "as many as possible": `take` cuts it down while the page is drawn, so it must be set
    // before that. With 12 copies and a limit of 50 it becomes 12.
    this.quantity = Infinity;
    super.restart();
  }

  protected override showChosen(blueprint: HeldItem | undefined): void {
    this.group.visible = !!blueprint;
    this.lb.visible = !blueprint;
    if (!blueprint) return;
    this.plan.data = blueprint;
    this.take(this.quantity);
  }

  /** Sets the number of copies to melt, within what the player has and what can be melted at once. */
  private take(count: number): void {
    const { dZaoXuanVo: blueprint } = LianLuData.instance;
    // The lower bound is applied last and wins. With 5 copies, asking for 6 gives 5 and asking for
    // 0 gives 1; with no blueprint the result is 1 as well.
    this.quantity = Math.max(1, Math.min(count, blueprint?.num ?? 0, tuning(MOST)));
    this.num.text = this.quantity;
    showRewards(
      this.rewards,
      getLianLushuju(LianLuData.instance.getTuzhList(blueprint, this.quantity)),
      BossRWRender2,
    );
  }

  private melt(): void {
    const { dZaoXuanVo: blueprint } = LianLuData.instance;
    if (!blueprint) return;
    // Names the stack by its own `id`, not by `itemId`, once for each copy: a quantity of 3 sends
    // the same id three times.
    const resolvePids = Array.from({ length: this.quantity }, () => blueprint.id);
    dispatch(new LianLuEvent({ type: 'item', resolvePids }));
  }
}
