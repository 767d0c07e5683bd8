import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the progress of all tiers. */
export class BaoWuChaxEvent extends mvcEvent('war.BaoWuChaxEvent') {}

/** Asks which pieces of a treasure are restored. */
export class BaoWuChaxEvent1 extends mvcEvent<{ treasureId: number }>('war.BaoWuChaxEvent1') {}

/** Requests the progress of the treasures in a tier. */
export class BaoWuChaxEvent2 extends mvcEvent<{ type: number }>('war.BaoWuChaxEvent2') {}

/** Restores one piece of a treasure. The server chooses which. */
export class BaoWuFuyEvent extends mvcEvent<{ treasureId: number }>('war.BaoWuFuyEvent') {}

/** Requests the bonuses of all restored treasures. */
export class BaoWuShxEvent extends mvcEvent('war.BaoWuShxEvent') {}
