import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Loads how far the tiers are. */
export class BaoWuChaxEvent extends mvcEvent('war.BaoWuChaxEvent') {}

/** Loads a treasure with its pieces. */
export class BaoWuChaxEvent1 extends mvcEvent<{ treasureId: number }>('war.BaoWuChaxEvent1') {}

/** Loads the treasures of a tier. */
export class BaoWuChaxEvent2 extends mvcEvent<{ type: number }>('war.BaoWuChaxEvent2') {}

/** Restores a piece of a treasure; the server chooses which. */
export class BaoWuFuyEvent extends mvcEvent<{ treasureId: number }>('war.BaoWuFuyEvent') {}

/** Loads what all restored treasures bring. */
export class BaoWuShxEvent extends mvcEvent('war.BaoWuShxEvent') {}
