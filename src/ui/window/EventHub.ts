import { type Parts, skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { nothing } from '../kit';
import { HubModule, type HubTab } from './HubModule';
import {
  colourOf,
  type HubPage,
  iconOf,
  isAlive,
  isLinked,
  isListed,
  isOpen,
  markOf,
  nameOf,
  pagesOf,
} from './HubPageVo';
import { pageOf } from './pageOf';

/**
 * Whether a page shows on its tab. If several pages share the tab, the first with something to do shows, or else the
 * first whose function is open.
 */
function isDue(page: HubPage): boolean {
  const sisters = pagesOf(page.window).filter(({ tab }) => tab === page.tab);
  return page === (sisters.find(isAlive) ?? sisters.find(isOpen) ?? sisters[0]);
}

const tabOf = (page: HubPage): HubTab => ({
  id: page.tab,
  label: () => nameOf(page),
  icon: () => iconOf(page),
  mark: () => markOf(page),
  colour: colourOf(page),
  listed: () => isListed(page),
  linked: () => isLinked(page),
  due: () => isDue(page),
  dot: page.dot,
  flag: page.flag,
  background: page.background,
  page() {
    const Page = page.page();
    return Page instanceof Promise ? Page.then((it) => pageOf(it, page)) : pageOf(Page, page);
  },
});

const HALL = /^activityBg\d?_jpg$/;

const EventHubSkin = skin(640, 1136, { none: nothing(440) });

export interface EventHub extends Parts<typeof EventHubSkin> {}

/** A window of events. Its pages are the `hubPages` of all features. The subclass says in what order they stand. */
export class EventHub extends HubModule {
  static override readonly skin = EventHubSkin;

  protected override background = 'activityBg4_jpg';
  protected override hasCurrencies = true;

  /** `title` is the picture of the window's name. Tabs that `order` leaves out come last. */
  constructor(window: string, title: string, order: readonly number[]) {
    super();
    this.topUi.title.source = title;
    const place = ({ tab }: HubPage) => (order.includes(tab) ? order.indexOf(tab) : order.length);
    this.tabs = [...pagesOf(window)].sort((a, b) => place(a) - place(b)).map(tabOf);
  }

  override get hasHead(): boolean {
    return !!this.tabPage && 'veil' in this.tabPage;
  }

  /**
   * Some backgrounds are halls that end at a sill, and the strip stands in front of that. Without a strip, a hall
   * shows whose floor reaches the foot of the screen.
   */
  protected override showLand(land: string): void {
    super.showLand(HALL.test(land) && this.listed.length === 0 ? 'activityHall_jpg' : land);
  }

  override showPanel(): void {
    const current = this.tabs.find(({ id }) => id === this.tab);
    this.none.visible = !current;
    const isNew = !!current?.flag && !!RoleData.instance[current.flag];
    super.showPanel();
    if (isNew) HongDianData.instance.update++;
  }
}
