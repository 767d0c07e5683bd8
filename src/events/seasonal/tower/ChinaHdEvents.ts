import { mvcEvent } from '../../../core/mvc/MvcEvent';

/** Asks which floor the player has reached. */
export class ChinaHdEvent extends mvcEvent('ChinaHdEvent') {}

/** Sweeps the highest floor that he has cleared. */
export class ChinaHdRWEvent extends mvcEvent('ChinaHdRWEvent') {}

/** Turns a card. */
export class ChinaHdFPZEvent extends mvcEvent('ChinaHdFPZEvent') {}

/** Asks who has climbed highest. */
export class ChinaHdPHEvent extends mvcEvent('ChinaHdPHEvent') {}
