import type { UIComponent } from '../managers/UIComponent';

/** Makes the page class for one of several pages that look alike: `pageOf(GoodsPage, { shopId: 24, … })`. */
export function pageOf<About>(Page: new (about: About) => UIComponent, about: About): new () => UIComponent {
  return class extends Page {
    constructor() {
      super(about);
    }
  };
}
