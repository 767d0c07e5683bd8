import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import {
  GuajZhdEvent,
  GuajZhdEvent1,
  OffLineExpEvent,
  OffLineRewardEvent,
  OffLineRewardEvent1,
  OffLineRewardEvent2,
  QuickFightEvent,
} from './IdleEvents';
import {
  GuajZhdCommand,
  GuajZhdCommand1,
  OffLineExpCommand,
  OffLineRewardCommand,
  OffLineRewardCommand1,
  OffLineRewardCommand2,
  QuickFightCommand,
} from './idleCommands';

/** What heroes earn while the player does nothing. */
export const feature: Feature = {
  // This is asked at the start, so that the chest shows how full it is before the server next sends it by itself.
  queries: [{ gate: Fun.idleRewards, ask: () => dispatch(new OffLineRewardEvent2(false)) }],
  commands: [
    [OffLineRewardEvent, OffLineRewardCommand],
    [OffLineExpEvent, OffLineExpCommand],
    [GuajZhdEvent, GuajZhdCommand],
    [OffLineRewardEvent2, OffLineRewardCommand2],
    [OffLineRewardEvent1, OffLineRewardCommand1],
    [QuickFightEvent, QuickFightCommand],
    [GuajZhdEvent1, GuajZhdCommand1],
  ],
};
