/*
 * Describes the tabs of the field window and keeps its background in step with the mines. Each tab
 * names the function that gates it, and some bring a page that is imported when asked for and a
 * dot. The background of the mines tab depends on the player's level, so it is set again with each
 * update of the mine data.
 */
import { BagData, ChipKind } from '../../bag/inventory/BagData';
import { Channel } from '../../core/boot/Channel';
import { watch } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { Module } from '../../ui/window/Module';
import { MaoXianData } from '../adventure/MaoXianData';
import { DestinyData } from './DestinyData';
import { YewaiData } from './YewaiData';

const MINES = 0;
/** The Japanese edition has no board of destiny. */
const TABS_IN_JAPAN = 3;

const adventureWaits = () =>
  FunVo.isOpen(Fun.pets) && (MaoXianData.instance.canStep || BagData.instance.canCompose(ChipKind.pet));

/** The field, with tabs for the mines, the adventure board and the board of destiny. */
export class YewaiModule extends Module {
  protected override background = '217_bg1_jpg';
  protected override isOutside = true;

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.29';
    // The order matters, because slice cuts from the end: with three tabs, idx 3 is dropped. An
    // undefined end keeps the whole list.
    this.dataList = [
      {
        idx: MINES,
        txt: 1002827,
        fun: Fun.wilds,
        page: () => import('./Yewai1Panel').then((m) => m.Yewai1Panel),
        dot: () => YewaiData.instance.setNote(),
      },
      { idx: 1, txt: 1002848, fun: Fun.wildsHunt },
      {
        idx: 2,
        txt: 1005631,
        fun: Fun.pets,
        background: '244_bg_jpg',
        page: () => import('../adventure/MaoXianPanel').then((m) => m.MaoXianPanel),
        dot: adventureWaits,
      },
      {
        idx: 3,
        txt: 1007300,
        fun: Fun.destiny,
        background: '217_261_sky_jpg',
        page: () => import('./YeiwaiDestinyPanel').then((m) => m.YeiwaiDestinyPanel),
        dot: () => DestinyData.instance.hasDesnityBox(),
      },
    ].slice(0, Channel.is_jp ? TABS_IN_JAPAN : undefined);
  }

  override childrenCreated(): void {
    super.childrenCreated();
    watch(this, YewaiData.instance, 'update', this.showLayer);
  }

  override showPanel(): void {
    this.showLayer();
  }

  /** Shows the cave of the layer that is open. */
  private showLayer(): void {
    // Updates also arrive while another tab is open, and must not replace the background of that
    // tab. On the mines tab, level 2 gives 217_bg2_jpg.
    if (this.tab === MINES) this.showLand(`217_bg${YewaiData.instance.level}_jpg`);
  }
}
