import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the player's place on the board. */
export class YewaiDestinyEvent extends mvcEvent('YewaiDestinyEvent') {}

/** Throws the die. */
export class DestinyRandomEvent extends mvcEvent('DestinyRandomEvent') {}

/** Uses a die with a chosen number, from 1 to 6. */
export class DestinySelectEvent extends mvcEvent<{ idx: number }>('DestinySelectEvent') {}

/** Takes what is on the player's place. */
export class DestinyResultEvent extends mvcEvent('DestinyResultEvent') {}

/** Opens a chest that the player has earned with throws. */
export class DestinyDrawEvent extends mvcEvent<{ id: number }>('DestinyDrawEvent') {}
