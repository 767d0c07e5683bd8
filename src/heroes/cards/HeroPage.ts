import type { Load } from '../../core/load';
import { lang } from '../../core/text/lang';
import { Component } from '../../engine';
import type { HeroVo } from '../HeroVo';
import { RoleAllData } from '../RoleAllData';
import { type HeroTab, HeroView, RoleData } from '../RoleData';

const OWNER = 1003962;

declare module '../../core/features' {
  interface Feature {
    /** The pages of the hero window. A tab without a page is not offered. */
    heroPages?: { readonly [tab in HeroTab]?: Load<new () => HeroPage> };
  }
}

/**
 * A page of the hero window: the window says which hero it shows, the page draws him.
 *
 *     export const feature: Feature = {
 *       heroPages: { [HeroTab.lifeStars]: () => import('./LifeStarPanel').then((m) => m.LifeStarPanel) },
 *     };
 *
 * It has the points from y 80 to 1030; the window has the arrows to the next hero at (32, 415) and (605, 415), and
 * the way to the main screen. Changes of the hero reach the page by `watch` or `hear`, which call `redraw`.
 */
export abstract class HeroPage extends Component {
  private shown: HeroVo | undefined;
  /** Only the player's own heroes have buttons that change anything, and red dots. */
  protected mode = HeroView.own;

  constructor() {
    super();
    this.touchThrough = true;
  }

  /** The hero as he is now: ask anew after each answer. */
  protected get hero(): HeroVo | undefined {
    const { shown } = this;
    return shown && this.isOwn ? RoleData.instance.asNow(shown) : shown;
  }

  protected get isOwn(): boolean {
    return this.mode === HeroView.own;
  }

  /** Whose hero it is, when another player's shows. */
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

  /** Draws the hero again, unless another page shows. */
  redraw(): void {
    const { hero } = this;
    if (hero && this.stage) this.draw(hero);
  }

  protected abstract draw(hero: HeroVo): void;
}
