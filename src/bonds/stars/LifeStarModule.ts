/*
 * Sets up the window's four tabs, each with a title, a page and mostly a check for its red dot.
 * The pages are imported dynamically, so their code is loaded when a tab first asks for it. The
 * dot checks run without the page and take their answers from the shared star data.
 */
import { Fun } from '../../core/tables/Fun';
import { Module } from '../../ui/window/Module';
import { LifeStarController } from './LifeStarController';
import { canRead, placesWait, strongest } from './starDots';
import { heroStarsWait } from './starSlots';

export enum StarTab {
  hero = 0,
  worn = 1,
  /**
   * LifeStarUpPanel.ts opens this tab by its number, through its own constant SKY_TAB, so the two
   * must stay equal.
   */
  sky = 2,
  melting = 3,
}

const background = 'lifesky_jpg';
const fun = Fun.lifeStars;

/**
 * The window of the life stars. The player finds them by reading the sky, gives them to heroes, or melts them into
 * stardust.
 */
export class LifeStarModule extends Module {
  protected override isOutside = true;

  constructor() {
    super();
    LifeStarController.listen();
    this.dataList = [
      {
        idx: StarTab.hero,
        txt: 1003401,
        fun,
        page: () => import('./HeroStars').then((m) => m.HeroStars),
        dot() {
          // Only the strongest hero counts for this dot, and without any hero it stays off.
          const hero = strongest();
          return !!hero && heroStarsWait(hero);
        },
      },
      {
        idx: StarTab.worn,
        txt: 1003402,
        fun,
        background,
        page: () => import('./LifeStarUpPanel').then((m) => m.LifeStarUpPanel),
        dot: placesWait,
      },
      {
        idx: StarTab.sky,
        txt: 1003403,
        fun,
        background,
        page: () => import('./LifeStarAstrologyPanel').then((m) => m.LifeStarAstrologyPanel),
        dot: canRead,
      },
      {
        idx: StarTab.melting,
        txt: 1003404,
        fun,
        background,
        page: () => import('./LifeStarBreakPanel').then((m) => m.LifeStarBreakPanel),
      },
    ];
    this.topUi.title.source = 'wz_json.90';
  }
}
