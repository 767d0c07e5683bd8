/*
 * Shows an island's progress as a bar that fills, then claims the reward when the popup is closed.
 * `show` keeps the island and animates from the old percentage to the new one, and a tap runs
 * `back`.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import { ease, type Parts, tween } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { HaiYuChFEvent5 } from '../HaiYuEvents';
import { type Island, IslandState } from '../IslandVo';
import { EXPLORED, HaiYuJduPanelSkin } from './skins';

const WHOLE = 100;
const [WAIT, FILLS] = [350, 900];

export interface HaiYuJduPanel extends Parts<typeof HaiYuJduPanelSkin> {}

/** Shows how far an island is explored. If it is fully explored, a tap claims its reward. */
export class HaiYuJduPanel extends Popup {
  static override readonly skin = HaiYuJduPanelSkin;

  static get instance(): HaiYuJduPanel {
    return only(HaiYuJduPanel);
  }

  private vo?: Island;

  constructor() {
    super();
    this.on('tap', this.back, this);
  }

  /** `before` is how far the island was explored when the heroes set out. */
  show(island: Island, before = WHOLE): void {
    this.vo = island;
    const percentage = Math.min(WHOLE, island.percentage);
    this.island0.show(island.look);
    this.nameLb.text = island.title;
    const show = (percent: number) => {
      this.fillMask.width = (EXPLORED * percent) / WHOLE;
      this.lb2.text = `${Math.round(percent)}%`;
    };
    // Draws the start at once, because the tween waits first. With `before` 30 and 80 percent
    // explored, the bar grows from 30 to 80. Without `before` it starts at 80 and stays there.
    show(Math.min(before, percentage));
    const way = { percent: Math.min(before, percentage) };
    tween(way)
      .wait(WAIT)
      .onStep(() => show(way.percent))
      .to({ percent: percentage }, FILLS, ease.quartOut);
    this.open();
  }

  override back(): void {
    // A further tap after closing must not claim the reward again.
    if (!this.isOpen) return;
    this.close();
    const { vo } = this;
    if (vo?.state === IslandState.explored) dispatch(new HaiYuChFEvent5({ pointId: vo.posID }));
  }
}
