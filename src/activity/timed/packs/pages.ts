/*
 * Wraps the shared page classes of the timed events in functions, so that a caller gets a page
 * class for its own kind and hero. Most of them hand a base class and its settings to pageOf, and
 * nothing is put together until the function is called.
 */
import { pageOf } from '../../offers/OfferPage';
import { TierPage } from '../../offers/TierPage';
import { TimeHdData } from '../../TimeHdData';
import { Active6 } from './Active6';
import { TimeHd4 } from './TimeHd4';
import { TimeHd6 } from './TimeHd6';
import { TimeHd8 } from './TimeHd8';
import { TimeHdAdd } from './TimeHdAdd';
import { TimeHdAdd1 } from './TimeHdAdd1';
import { TimeHd1, TimeHdAdd2 } from './tiers';

// The pages of events that come in several: each with its kind, and with a hero of its own who invites to it.

export const packs = (kind: number, hero: string) => pageOf(TimeHd4, { banner: 'packs', hero, kind });
export const values = (kind: number, hero: string) => pageOf(TimeHd6, { banner: 'values', hero, kind });
/**
 * Takes an id where its neighbours take a kind, and passes it on under that name.
 */
export const rebate = (id: number, hero: string) => pageOf(TimeHd8, { banner: 'rebate', hero, id });
export const daily = (kind: number, hero: string) => pageOf(TierPage, TimeHd1(kind, hero));
/**
 * Needs no kind: TimeHdAdd2 already looks up kind 50 itself.
 */
export const topUps = () => pageOf(TierPage, TimeHdAdd2);

export const limited = () => pageOf(TimeHdAdd, { banner: 'limited', hero: 'dongzhuo', kind: 47 });
export const limitedExchange = () =>
  pageOf(TimeHdAdd1, {
    banner: 'exchange',
    hero: 'zhouyu',
    // A function, so the running activity is looked up when the page asks and not when the page is
    // made.
    activity: () => TimeHdData.instance.getBol(48),
  });
/**
 * Active6 is handed out as it is, without settings from pageOf.
 */
export const openingDays = () => Active6;
