import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { BackyardController } from './BackyardController';
import { BackyardData, GUESTS } from './BackyardData';
import { Backyard6500Event } from './BackyardEvents';

const waits = () => FunVo.isOpen(Fun.courtyard) && BackyardData.instance.getNote();

/**
 * The courtyard (`Backyard…`, `byd…`): the player's heroes come as guests, are served in five buildings and leave
 * gifts. The map with the guests is in `map/`.
 */
export const feature: Feature = {
  tries: [{ of: GUESTS, bought: () => BackyardData.instance.updateMain++ }],
  windows: {
    [Constants.UI_ID_BACKYARD]: {
      fun: Fun.courtyard,
      load: () => import('./BackyardModule').then((m) => m.BackyardModule),
    },
  },
  panels: {
    bydLvUpPanel: () => import('./popups/bydLvUpPanel').then((m) => m.bydLvUpPanel),
  },
  controllers: [BackyardController],
  queries: [{ gate: Fun.courtyard, ask: () => dispatch(new Backyard6500Event()) }],
  dots: [
    ['city.jiban', waits],
    ['garden.courtyard', waits],
  ],
};
