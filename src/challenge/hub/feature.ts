/*
 * Registers the valley: its gated building, its scene and the dots that call the player there.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { waitsAt } from '../../mainscreen/dots';

/** The valley whose buildings lead to the daily challenges. */
export const feature: Feature = {
  buildings: {
    mijing: { gate: Fun.worldBoss, scene: Constants.SCENE_ID_EVERYDAYMIJ, guided: true },
  },
  scenes: {
    [Constants.SCENE_ID_EVERYDAYMIJ]: {
      // The dynamic import puts off loading the valley's code until the scene is asked for.
      load: () => import('./MeiRmijingScene').then((m) => m.MeiRmijingScene),
    },
  },
  dots: [
    ['city.mijing', () => waitsAt('hub.boss') || waitsAt('hub.duels')],
    ['city.mijing', () => waitsAt('hub.tower') || waitsAt('hub.realm')],
  ],
};
