import { mvcEvent } from '../../../core/mvc/MvcEvent';
import { pushEvent } from '../../../core/net/pushes';
import type { Cracker } from './YearShouData';

/** Asks how the beast does. */
export class YearShouEvent extends mvcEvent('war.YearShouEvent') {}

/** Throws a firecracker. */
export class YearShouEvent1 extends mvcEvent<{ type: Cracker }>('YearShouEvent1') {}

/** Asks who has hit it hardest. */
export class YearShouPHEvent extends mvcEvent('YearShouPHEvent') {}

/** Opens a chest. */
export class YearShouRwEvent extends mvcEvent<{ id: number }>('core.YearShouRwEvent') {}

/** The player has more firecrackers, or fewer. */
export class YearShouChangeEvent extends pushEvent<{ type: string; number: number }[]>(
  'core.YearShouChangeEvent',
) {}

/** Somebody has driven the beast away: his name, and the goods that he has for it. */
export class YearShouChangeEvent1 extends pushEvent<[name: string, goods: string]>(
  'core.YearShouChangeEvent1',
) {}
