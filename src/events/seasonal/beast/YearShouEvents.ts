import { mvcEvent } from '../../../core/mvc/MvcEvent';
import { pushEvent } from '../../../core/net/pushes';
import type { Cracker } from './YearShouData';

/** Requests the state of the beast. */
export class YearShouEvent extends mvcEvent('war.YearShouEvent') {}

/** Throws a firecracker. */
export class YearShouEvent1 extends mvcEvent<{ type: Cracker }>('YearShouEvent1') {}

/** Requests the ranking by damage. */
export class YearShouPHEvent extends mvcEvent('YearShouPHEvent') {}

/** Opens a chest. */
export class YearShouRwEvent extends mvcEvent<{ id: number }>('core.YearShouRwEvent') {}

/** The player's number of firecrackers has changed. */
export class YearShouChangeEvent extends pushEvent<{ type: string; number: number }[]>(
  'core.YearShouChangeEvent',
) {}

/** A player has driven the beast away: their name, and the code of the goods they got. */
export class YearShouChangeEvent1 extends pushEvent<[name: string, goods: string]>(
  'core.YearShouChangeEvent1',
) {}
