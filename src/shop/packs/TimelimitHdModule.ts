/*
 * Shows a tab for each limited-time pack that can be bought or claimed, with a `PackPage` on it.
 * An update of `ActivityData` renews the tab list, then closes the window if the list is empty or
 * switches the page if the open tab is gone.
 */
import { ActivityData } from '../../activity/ActivityData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { HubModule } from '../../ui/window/HubModule';
import { pageOf } from '../../ui/window/pageOf';
import { PackPage } from './PackPage';
import { LIMITED_PACKS, TimelimitHdData } from './TimelimitHdData';

/**
 * Text id of the first tab's name; the second tab, with id 1, uses 1009235.
 */
const NAMES = 1009234;

/** The window of the limited-time packs. It closes when no pack is left. */
export class TimelimitHdModule extends HubModule {
  protected override hasCurrencies = true;

  constructor() {
    super();
    const packs = TimelimitHdData.instance;
    this.tabs = LIMITED_PACKS.map((pack, id) => ({
      id,
      label: () => lang(NAMES + id),
      icon: () => `274_json.274_btn${id + 1}`,
      // A pack that is paid for stays listed after its time is up, until it is claimed.
      listed: () => packs.getBol(pack),
      linked: () => false,
      dot: () => packs.isWaiting(pack),
      page: () => pageOf(PackPage, pack),
    }));
    this.topUi.title.source = 'wz_json.13';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    hear(this, ActivityData.instance, 'update', this.refresh);
  }

  override create(): void {
    super.create();
    // This first check closes a window that was opened with no pack left, without waiting for an
    // update.
    later(this, 0, this.refresh);
  }

  /** Updates the tabs after a pack has started or ended. */
  private refresh(): void {
    this.listTabs();
    if (this.listed.length === 0) Common.ui.hideUI(Constants.UI_ID_LIMITHUODONG);
    else if (this.settled(this.tab) !== this.tab) this.goTo(this.tab);
  }
}
