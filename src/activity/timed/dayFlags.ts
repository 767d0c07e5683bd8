/*
 * Tells for each daily flag whether its page is running: an event of a given kind is registered,
 * or an activity has an entry. The conditions are functions, so they read the state when called,
 * not when the module loads. With two kinds, either is enough: `isTrue18` holds for 47 or 48.
 */
import type { Feature } from '../../core/features';
import { ActivityData } from '../ActivityData';
import { TimeHdData } from '../TimeHdData';

/** While one of these kinds of events is registered. */
const kind =
  (...kinds: number[]) =>
  () =>
    kinds.some((one) => TimeHdData.instance.getBol(one) > 0);
/**
 * A removed activity is stored as null and counts as not running.
 */
const activity = (id: number) => () => !!ActivityData.instance.actList[id];

/** The pages of the timed events that are new every day. */
export const dayFlags: Feature['dayFlags'] = {
  isTrue5: kind(26),
  isTrue5v1: kind(133),
  isTrue5v2: kind(134),
  isTrue5v3: kind(135),
  isTrue6: kind(143),
  isTrue8: kind(18, 44),
  isTrue9: kind(136),
  isTrue10: kind(31, 45),
  isTrue11: kind(32),
  isTrue12: kind(33),
  isTrue15: activity(55),
  isTrue16: activity(58),
  isTrue18: kind(47, 48),
  isTrue19: kind(27),
  isTrue20: kind(50),
  isTrue22: kind(55),
  isTrue23: kind(54),
  isTrue24: kind(92),
  isTrue25: kind(130),
  isTrue26: kind(131),
  isTrue27: kind(132),
  isTrue28: kind(137),
  isTrue29: kind(138),
  isTrue30: kind(139),
  isTrue31: kind(140),
  isTrue32: kind(141),
  isTrue33: kind(142),
  isTrue34: kind(144),
};
