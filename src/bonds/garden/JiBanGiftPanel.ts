/*
 * Lists a gift for each level of the garden and lets the player claim those that are ready. The
 * popup fills its list from JiBanLvDefinition, and each row asks JiBanData whether its gift is
 * claimed, ready or still out of reach. A tap only dispatches the request, and the rows change
 * when JiBanData reports 'update', which runs draw again.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { JiBanData } from '../JiBanData';
import { JiBanMainRwEvent } from '../JiBanEvents';
import { JiBanLvDefinition, type JiBanLvVo } from '../JiBanLvDefinition';
import { showGardenLevel } from './gardenLevel';
import { JiBanGiftPanelRenderSkin, JiBanGiftPanelSkin } from './skins';

const REACHES = 1001045;

export interface JiBanGiftPanelRender extends Parts<typeof JiBanGiftPanelRenderSkin> {}

/** The gift for a level of the garden. */
export class JiBanGiftPanelRender extends ListRenderer<JiBanLvVo> {
  static override readonly skin = JiBanGiftPanelRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // The listener is added once, but reads the level at the time of the tap, so it claims the
    // gift that the row shows then.
    this.recBtn.on('tap', () => {
      if (!this.vo) return;
      const { level } = this.vo;
      dispatch(new JiBanMainRwEvent({ level }));
    });
  }

  protected override draw({ level, reward }: JiBanLvVo): void {
    const garden = JiBanData.instance;
    this.title.text = `Lv.${level}${lang(REACHES)}`;
    showRewards(this.list, reward);
    this.recImg.visible = garden.arrRw.includes(level);
    this.recBtn.visible = garden.hasGift(level);
    this.recTip.visible = level > garden.level;
  }
}

export interface JiBanGiftPanel extends Parts<typeof JiBanGiftPanelSkin> {}

/** The gifts for all levels of the garden. */
export class JiBanGiftPanel extends Popup {
  static override readonly skin = JiBanGiftPanelSkin;

  static get instance(): JiBanGiftPanel {
    return only(JiBanGiftPanel);
  }

  constructor() {
    super();
    this.list.cellClass = JiBanGiftPanelRender;
    watch(this, JiBanData.instance, 'update', this.draw);
  }

  /** Opens the list at the first unclaimed gift. */
  show(): void {
    this.open();
    const garden = JiBanData.instance;
    const { gifts } = JiBanLvDefinition.instance;
    const first = gifts.findIndex(({ level }) => !garden.arrRw.includes(level));
    // With every gift claimed, findIndex gives -1, which becomes 0, the top of the list. A row
    // takes its height of 134 plus the gap of 6 from the skin, so index 2 scrolls to 280.
    this.bar.scrollV = Math.max(0, first) * (JiBanGiftPanelRenderSkin.height + 6);
  }

  private draw(): void {
    showGardenLevel(this.lv, this.exp, this.hp, 330);
    showRecords(this.list, JiBanLvDefinition.instance.gifts);
  }
}
