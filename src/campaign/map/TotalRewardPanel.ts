import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { OffLineRewardEvent2 } from '../../mainscreen/idle/IdleEvents';
import { SmallGoodRender2 } from '../../ui/cells/SmallGoodRender';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { BattleController } from '../BattleController';
import { BattleData } from '../BattleData';
import { BattleEvent } from '../BattleEvents';
import { outputsOf } from '../outputsOf';
import { TotalRewardPanelSkin } from './skins';

export interface TotalRewardPanel extends Parts<typeof TotalRewardPanelSkin> {}

/** Everything that comes in while the player is idle, and how often. */
export class TotalRewardPanel extends Popup {
  static override readonly skin = TotalRewardPanelSkin;

  static get instance(): TotalRewardPanel {
    return only(TotalRewardPanel);
  }

  constructor() {
    super();
    BattleController.listen();
    this.list.cellClass = SmallGoodRender2;
    this.btn.on('tap', this.close, this);
    this.btn0.on('tap', this.toChest, this);
    watch(this, BattleData.instance, 'update', this.draw);
  }

  /** If the player comes from the idle rewards, a button leads back to them. */
  show(): void {
    const { panpelBol } = BattleData.instance;
    this.btn0.visible = panpelBol;
    this.btn.visible = !panpelBol;
    this.open();
    this.draw();
    // From the idle rewards, the player may get here before the campaign was ever loaded.
    if (!BattleData.instance.isKnown) dispatch(new BattleEvent());
  }

  private draw(): void {
    showRecords(this.list, outputsOf(BattleData.instance.allOutput), this.none);
  }

  private toChest(): void {
    this.close();
    dispatch(new OffLineRewardEvent2());
  }
}
