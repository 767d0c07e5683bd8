import { Constants } from '../core/Constants';
import { MvcEventDispatcher } from '../core/mvc/MvcEventDispatcher';
import { Module } from '../ui/window/Module';
import type { TabVo } from '../ui/window/TabRender';
import { BanquetData } from './banquet/BanquetData';
import { JiBanYhEvent } from './banquet/BanquetEvents';

/** The pages of the window, by the number under which others open them. */
export enum BondPage {
  garden = 0,
  banquet = 1,
  bonds = 2,
  battles = 3,
}

/** Its buildings lead from the garden to the others, and back leads to the garden. */
const PAGES: readonly (TabVo & { title: string })[] = [
  { idx: BondPage.garden, title: 'wz_json.66' },
  { idx: BondPage.banquet, title: 'wz_json.74' },
  { idx: BondPage.bonds, title: 'wz_json.77' },
  { idx: BondPage.battles, title: 'wz_json.78' },
];

/** The heroes at home: their garden, their bonds and the battles for them, and the banquet. */
export class JiBanModule extends Module {
  protected override readonly hasTabs = false;

  constructor() {
    super();
    this.width = 640;
    this.height = 1136;
    this.dataList = [...PAGES];
  }

  override showPanel(): void {
    this.topUi.title.source = PAGES[this.tab]?.title ?? '';
  }

  /** From a friend's banquet back to one's own, from there to the garden, and from that home. */
  override leaves(button: 'back' | 'main'): boolean {
    const banquet = BanquetData.instance;
    const isGuest = !banquet.isSingle;
    if (isGuest) {
      banquet.visit();
      MvcEventDispatcher.dispatch(Constants.UI_ID_JIBAN, new JiBanYhEvent({ pid: 0 }));
    }
    if (button === 'main') return true;
    if (!isGuest && this.tab !== BondPage.garden) this.goTo(BondPage.garden);
    else if (!isGuest) return true;
    return false;
  }
}
