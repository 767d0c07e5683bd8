/*
 * Lists the gifts for the total of cleared floors and lets the player claim those within reach.
 * The popup takes its rows from `TaskBoxDefinition` under `GIFTS`, and the cells compare them with
 * the total and the claimed gifts in `TowerData`. A tap on the claim button only sends a request
 * and changes nothing here. The total and the list are set again when `update1` rises.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { TowerGiftPanelRenderSkin } from './cellSkins';
import { TowerGiftPanelSkin } from './skins';
import { TowerData } from './TowerData';
import { GIFTS } from './TowerDefinition';
import { TowerBaZHRecGiftEvent } from './TowerEvents';

const TOTAL = 1009036;
const FLOORS = 1009037;

export interface TowerGiftPanelRender extends Parts<typeof TowerGiftPanelRenderSkin> {}

/** A gift for a number of cleared floors. */
export class TowerGiftPanelRender extends ListRenderer<TaskBoxVo> {
  static override readonly skin = TowerGiftPanelRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.rec.on('tap', () => dispatch(new TowerBaZHRecGiftEvent({ level: this.vo!.level })));
  }

  /**
   * A gift has two numbers: `level` is its key among the claimed gifts and in the request, while
   * `value` is the sum of floors it takes. With 30 floors cleared, an unclaimed gift of value 30
   * shows the claim button and one of value 40 the disabled tip. A claimed gift shows `img` in
   * place of the button.
   */
  protected override draw({ level, value, reward }: TaskBoxVo): void {
    const { totalLevel, boxLvs } = TowerData.instance;
    const isClaimed = boxLvs.includes(level);
    const isReached = value <= totalLevel;
    this.lb.text = lang(FLOORS, value);
    showRewards(this.list, reward);
    this.img.visible = isClaimed;
    this.rec.visible = isReached && !isClaimed;
    this.tip.visible = !isReached;
  }
}

export interface TowerGiftPanel extends Parts<typeof TowerGiftPanelSkin> {}

/** Gifts for the sum of all floors that the player has cleared in the towers. */
export class TowerGiftPanel extends Popup {
  static override readonly skin = TowerGiftPanelSkin;

  static get instance(): TowerGiftPanel {
    return only(TowerGiftPanel);
  }

  constructor() {
    super();
    this.list.cellClass = TowerGiftPanelRender;
    watch(this, TowerData.instance, 'update1', () => {
      this.total.text = lang(TOTAL, TowerData.instance.totalLevel);
      showRecords(this.list, TaskBoxDefinition.instance.getVosByType(GIFTS), this.none);
    });
  }

  show(): void {
    this.open();
  }
}
