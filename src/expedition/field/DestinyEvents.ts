import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Asks where the player stands on the board. */
export class YewaiDestinyEvent extends mvcEvent('YewaiDestinyEvent') {}

/** Throws the die. */
export class DestinyRandomEvent extends mvcEvent('DestinyRandomEvent') {}

/** Uses a die that shows what he likes, 1 to 6. */
export class DestinySelectEvent extends mvcEvent<{ idx: number }>('DestinySelectEvent') {}

/** Takes what the place holds on which he stands. */
export class DestinyResultEvent extends mvcEvent('DestinyResultEvent') {}

/** Opens a chest that so many throws have earned. */
export class DestinyDrawEvent extends mvcEvent<{ id: number }>('DestinyDrawEvent') {}
