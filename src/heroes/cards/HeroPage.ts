import type { Load } from '../../core/load';
import { lang } from '../../core/text/lang';
import { Component } from '../../engine';
import type { HeroVo } from '../HeroVo';
import { RoleAllData } from '../RoleAllData';
import { type HeroTab, HeroView, RoleData } from '../RoleData';

const OWNER = 1003962;

declare module '../../core/features' {
  interface Feature {
    /** The pages of the hero window. A tab without a page does not show. */
    heroPages?: { readonly [tab in HeroTab]?: Load<new () => HeroPage> };
  }
}

/**
 * A page of the hero window. The window says which hero to show, and the page draws it.
 *
 *     export const feature: Feature = {
 *       heroPages: { [HeroTab.lifeStars]: () => import('./LifeStarPanel').then((m) => m.LifeStarPanel) },
 *     };
 *
 * The page can use the points from y 80 to 1030. The window itself has arrows to the next hero at (32, 415) and
 * (605, 415), and the button to the main screen. To follow changes of the hero, call `redraw` from `watch` or `hear`.
 */
export abstract class HeroPage extends Component {
  private shown: HeroVo | undefined;
  /** Pages show red dots and buttons that change the hero only for the player's own heroes. */
  protected mode = HeroView.own;

  constructor() {
    super();
    this.touchThrough = true;
  }

  /** The current record of the hero. Read it again after each reply: the server replaces records. */
  protected get hero(): HeroVo | undefined {
    const { shown } = this;
    return shown && this.isOwn ? RoleData.instance.asNow(shown) : shown;
  }

  protected get isOwn(): boolean {
    return this.mode === HeroView.own;
  }

  /** A line that names the owner of another player's hero; empty for other heroes. */
  protected get owner(): string {
    const { owner } = RoleAllData.instance.shown;
    const isKnown = this.mode === HeroView.foreign && Number(owner?.pid);
    return isKnown ? lang(OWNER, owner?.name ?? '') : '';
  }

  showRole(hero: HeroVo, mode = HeroView.own): void {
    this.shown = hero;
    this.mode = mode;
    this.redraw();
  }

  /** Draws the hero again, if this page is open. */
  redraw(): void {
    const { hero } = this;
    if (hero && this.stage) this.draw(hero);
  }

  protected abstract draw(hero: HeroVo): void;
}
