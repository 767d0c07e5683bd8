/*
 * Registers two egg events that share one lazily loaded page, one set of commands and
 * `ZaJinDanData`, and are told apart by activity id. `HUB_EGGS` has an unlisted tab behind
 * `Fun.eggs`, while `FEAST_EGGS` has a tab tied to the run in `feast`. The queries dispatch
 * `HuoDong5Event` with one of these ids, and the dots read `ZaJinDanData` by the same id.
 */
import { own } from '../../activity/offers/kinds';
import { TimeHdData } from '../../activity/TimeHdData';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { HuoDong5Command, HuoDong5FiveCommand, HuoDong5OneCommand } from './eggCommands';
import { FEAST_EGGS, HUB_EGGS } from './eggEvents';
import { HuoDong5Event, HuoDong5FiveEvent, HuoDong5OneEvent } from './HuoDong5Events';
import { ZaJinDanData } from './ZaJinDanData';

const page = () => import('./HuoDong5').then((m) => m.HuoDong5);
/**
 * Returns a function, so `ZaJinDanData` is read when the dot is asked for and not when this module
 * loads.
 */
const waits = (activity: number) => () => ZaJinDanData.instance.waits(activity);
const ask = (activity: number) => dispatch(new HuoDong5Event({ activity }));
/**
 * The page's `runs` and the query's `isOn` check use this same object, so both depend on one kind
 * and gate.
 */
const feast = { kind: 38, gate: Fun.editionEggs };

/** Golden eggs that the player smashes for prizes. Two events have them. */
export const feature: Feature = {
  hubPages: [
    own({
      window: Constants.UI_ID_HUODONG,
      tab: 4,
      unlisted: true,
      runs: [{ activity: HUB_EGGS, gate: Fun.eggs }],
      name: 1004805,
      icon: '234_json.234_4',
      hero: 'zhangfei',
      background: 'activityBg1_jpg',
      dot: waits(HUB_EGGS),
      page,
    }),
    own({
      window: Constants.UI_ID_TIMEHUODONG,
      tab: 8,
      runs: [feast],
      name: 1006321,
      icon: '247_json.247_9',
      hero: 'liaohua',
      flag: 'isTrue15',
      dot: waits(FEAST_EGGS),
      page,
    }),
  ],
  queries: [
    // The hub's eggs are available as soon as the lottery is open, the feast's eggs only while that event runs.
    { gate: Fun.lottery, ask: () => ask(HUB_EGGS) },
    { ask: () => TimeHdData.instance.isOn(feast) && ask(FEAST_EGGS) },
  ],
  commands: [
    [HuoDong5Event, HuoDong5Command],
    [HuoDong5OneEvent, HuoDong5OneCommand],
    [HuoDong5FiveEvent, HuoDong5FiveCommand],
  ],
};
