import { hear } from '../core/mvc/life';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { tutorial } from '../mainscreen/guide/tutorial';
import { Module } from '../ui/window/Module';
import { BanquetData } from './banquet/BanquetData';
import { JiBanYhEvent } from './banquet/BanquetEvents';
import { BondPage, PAGES } from './pages';

/** The title at somebody else's banquet. */
const GUEST = 'wz_json.73';

/** The heroes at home: their garden, their bonds and the battles for them, and the banquet. */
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
    // Invitations to the banquet are bought with gold.
    this.topUi.goldGroup.visible = this.tab === BondPage.banquet;
    this.topUi.copperGroup.visible = false;
    this.showTitle();
  }

  private showTitle(): void {
    const isGuest = this.tab === BondPage.banquet && !BanquetData.instance.isSingle;
    this.topUi.title.source = isGuest ? GUEST : (PAGES[this.tab]?.title ?? '');
  }

  /** From a friend's banquet to one's own, from there to the garden, and from that home. */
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
