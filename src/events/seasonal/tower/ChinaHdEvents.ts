import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Requests the player's current floor. */
export class ChinaHdEvent extends mvcEvent('ChinaHdEvent') {}

/** Sweeps the highest floor that the player has cleared. */
export class ChinaHdRWEvent extends mvcEvent('ChinaHdRWEvent') {}

/** Turns a card. */
export class ChinaHdFPZEvent extends mvcEvent('ChinaHdFPZEvent') {}

/** Requests the ranking of climbers. */
export class ChinaHdPHEvent extends mvcEvent('ChinaHdPHEvent') {}
