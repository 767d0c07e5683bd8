import { offered } from '../../core/features';
import type { Load } from '../../core/load';
import { type Parts, skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { nothing } from '../kit';
import type { UIComponent } from '../managers/UIComponent';
import { HubModule, type HubTab } from './HubModule';

/** A page that a feature gives to a window of another one. */
export interface HubPage {
  /** The window's id in `Constants`. */
  window: string;
  tab: number;
  /** Made when its tab first opens; its `create` runs each time. */
  page: Load<new () => UIComponent>;
  /** Two may offer a page for one tab: the first that is due shows. */
  due?(): boolean;
  /** Whether something waits there. */
  dot?(): boolean;
}

declare module '../../core/features' {
  interface Feature {
    hubPages?: readonly HubPage[];
  }
}

/** What a window says about a tab whose page comes from elsewhere. */
export type EventTab = Omit<HubTab, keyof HubPage>;

const pagesFor = (window: string) => offered('hubPages').filter((page) => page.window === window);

const EventHubSkin = skin(640, 1136, { none: nothing(440) });

export interface EventHub extends Parts<typeof EventHubSkin> {}

/**
 * A window of events: it says which there are and in what order, and all features give their pages, `hubPages`. A
 * tab without a page is not listed.
 */
export class EventHub extends HubModule {
  static override readonly skin = EventHubSkin;

  protected override onlyListed = true;

  constructor(window: string, tabs: readonly EventTab[]) {
    super();
    const pages = pagesFor(window);
    this.tabs = tabs.flatMap((tab) =>
      pages.filter((page) => page.tab === tab.id).map(({ page, due, dot }) => ({ ...tab, page, due, dot })),
    );
  }

  override showPanel(): void {
    const current = this.tabs.find(({ id }) => id === this.tab);
    this.none.visible = !current;
    const isNew = !!current?.flag && !!RoleData.instance[current.flag];
    super.showPanel();
    if (isNew) HongDianData.instance.update++;
  }
}
