import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Fodder } from './EquipData';
import type { EquipVo } from './EquipDefinition';

// Pieces and heroes are named by their own ids, not by those of the tables.

interface Hero {
  heroPid: number;
}

/** A piece, and the hero who has to do with it. */
interface Piece extends Hero {
  equiptPid: number;
}

/** Pieces that are new or have changed. */
export class EquipInfoEvent extends pushEvent<EquipEntry[]>('core.EquipInfoEvent') {}
export type EquipEntry = Pick<EquipVo, 'id' | 'itemId'> & Partial<EquipVo>;

/** A hero puts a piece on. */
export class EquipOnEvent extends mvcEvent<Piece>('war.EquipOnEvent') {}

/** The hero who wears it takes it off. */
export class EquipOffEvent extends mvcEvent<Piece>('war.EquipOffEvent') {}

/** A hero puts on several pieces at once. */
export class EquipOnAllEvent extends mvcEvent<Hero & { equipts: number[] }>('war.EquipOnAllEvent') {}

/** A hero takes off everything. */
export class EquipOffAllEvent extends mvcEvent<Hero>('war.EquipOffAllEvent') {}

/** Locks a piece (1), so that it is not used up, or unlocks it (0). */
export class EquipSuoEvent extends mvcEvent<{ id: number; lockState: 0 | 1 }>('war.EquipSuoEvent') {}

/** Feeds a piece. */
export class EquipUpEvent extends mvcEvent<Piece & { pengulEuqips: Fodder[] }>('war.EquipUpEvent') {
  constructor(
    data: Piece & { pengulEuqips: Fodder[] },
    /** The experience that goes beyond the highest level, and comes back. */
    readonly left = 0,
  ) {
    super(data);
  }
}

// No screen asks for the following yet.

/** Raises all that a hero wears. */
export class EquipupAllEvent extends mvcEvent<Hero>('war.EquipupAllEvent') {}

/** Refines one piece. */
export class EquipDuanzEvent extends mvcEvent<{ equipPid: number }>('war.EquipDuanzEvent') {}

/** Refines all that a hero wears. */
export class EquipRefiningAllEvent extends mvcEvent<Hero>('war.EquipRefiningAllEvent') {}

/** Sets a gem of a level into one of the piece's own sockets. */
export class EquipJewelEvent extends mvcEvent<{ equiptPid: number; type: number; num: number }>(
  'war.EquipJewelEvent',
) {}

/** Sets gems into all that a hero wears. */
export class EquipJewelAllEvent extends mvcEvent<Hero>('war.EquipJewelAllEvent') {}

/** Gives a piece more stars. */
export class EquipStarEvent extends mvcEvent<Piece & { num: number }>('war.EquipStarEvent') {}
