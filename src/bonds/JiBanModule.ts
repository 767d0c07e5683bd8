import { hear } from '../core/mvc/life';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { Fun } from '../core/tables/Fun';
import { tutorial } from '../mainscreen/guide/tutorial';
import { Module } from '../ui/window/Module';
import type { TabVo } from '../ui/window/TabRender';
import { BanquetData } from './banquet/BanquetData';
import { JiBanYhEvent } from './banquet/BanquetEvents';
import { BondPage } from './pages';

/** The pages of the window. The buildings of the garden lead to the others, and the back button leads to the garden. */
const PAGES: readonly (TabVo & { title: string })[] = [
  {
    idx: BondPage.garden,
    title: 'wz_json.66',
    page: () => import('./garden/JiBanMainPanel').then((m) => m.JiBanMainPanel),
  },
  {
    idx: BondPage.banquet,
    title: 'wz_json.74',
    fun: Fun.banquet,
    page: () => import('./banquet/JiBanPanel5').then((m) => m.JiBanPanel5),
  },
  {
    idx: BondPage.bonds,
    title: 'wz_json.77',
    background: 'room_terrace_jpg',
    fun: Fun.bonds,
    page: () => import('./skills/JiBanPanel1').then((m) => m.JiBanPanel1),
  },
  {
    idx: BondPage.battles,
    title: 'wz_json.78',
    background: 'room_terrace_jpg',
    fun: Fun.bondBattles,
    page: () => import('./battles/JiBanPanel3').then((m) => m.JiBanPanel3),
  },
  {
    idx: BondPage.stories,
    title: 'wz_json.77',
    fun: Fun.bonds,
    page: () => import('./stories/JiBanPanel2').then((m) => m.JiBanPanel2),
  },
];

/** The title at a friend's banquet. */
const GUEST = 'wz_json.73';

/** The window of the garden, the bonds and their battles, and the banquet. */
export class JiBanModule extends Module {
  protected override readonly hasTabs = false;

  constructor() {
    super();
    this.dataList = [...PAGES];
  }

  override childrenCreated(): void {
    super.childrenCreated();
    hear(this, BanquetData.instance, 'yhupdate', this.showTitle);
  }

  override showPanel(): void {
    tutorial.did('bonds.open');
    // Shows the player's gold at the banquet, because invitations are bought with it.
    this.topUi.goldGroup.visible = this.tab === BondPage.banquet;
    this.topUi.copperGroup.visible = false;
    this.showTitle();
  }

  private showTitle(): void {
    const isGuest = this.tab === BondPage.banquet && !BanquetData.instance.isSingle;
    this.topUi.title.source = isGuest ? GUEST : (PAGES[this.tab]?.title ?? '');
  }

  /**
   * Leads from a friend's banquet to the player's own, from there to the garden, and from the garden out of the
   * window.
   */
  override leaves(button: 'back' | 'main'): boolean {
    const banquet = BanquetData.instance;
    if (this.tab === BondPage.banquet && !banquet.isSingle) {
      banquet.visit();
      dispatch(new JiBanYhEvent({ pid: 0 }));
      return false;
    }
    if (button === 'main' || this.tab === BondPage.garden) return true;
    this.goTo(BondPage.garden);
    return false;
  }
}
