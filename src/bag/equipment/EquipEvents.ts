import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { FodderEntry } from './EquipData';
import type { EquipVo } from './EquipDefinition';

// Ids in these events are the player's ids for pieces and heroes, not those of the tables.

interface Hero {
  heroPid: number;
}

/** A piece, and the hero that puts it on, wears it or takes it off. */
interface Piece extends Hero {
  equiptPid: number;
}

/** The server sends new and changed pieces. */
export class EquipInfoEvent extends pushEvent<EquipEntry[]>('core.EquipInfoEvent') {}
export type EquipEntry = Pick<EquipVo, 'id' | 'itemId'> & Partial<EquipVo>;

/** Puts a piece on a hero. */
export class EquipOnEvent extends mvcEvent<Piece>('war.EquipOnEvent') {}

/** Takes a piece off its hero. */
export class EquipOffEvent extends mvcEvent<Piece>('war.EquipOffEvent') {}

/** Puts several pieces on a hero at once. */
export class EquipOnAllEvent extends mvcEvent<Hero & { equipts: number[] }>('war.EquipOnAllEvent') {}

/** Takes all pieces off a hero. */
export class EquipOffAllEvent extends mvcEvent<Hero>('war.EquipOffAllEvent') {}

/** Locks a piece (1), so that it is not used up, or unlocks it (0). */
export class EquipSuoEvent extends mvcEvent<{ id: number; lockState: 0 | 1 }>('war.EquipSuoEvent') {}

/** Feeds other pieces and items to a piece. */
export class EquipUpEvent extends mvcEvent<Piece & { pengulEuqips: FodderEntry[] }>('war.EquipUpEvent') {
  constructor(
    data: Piece & { pengulEuqips: FodderEntry[] },
    /** The experience beyond the highest level. It comes back as items. */
    readonly left = 0,
  ) {
    super(data);
  }
}

// No screen sends the events below yet.

/** Raises the level of all pieces that a hero wears. */
export class EquipupAllEvent extends mvcEvent<Hero>('war.EquipupAllEvent') {}

/** Refines one piece. */
export class EquipDuanzEvent extends mvcEvent<{ equipPid: number }>('war.EquipDuanzEvent') {}

/** Refines all pieces that a hero wears. */
export class EquipRefiningAllEvent extends mvcEvent<Hero>('war.EquipRefiningAllEvent') {}

/** Sets a gem into one of the sockets of the piece itself. `num` is the gem's level. */
export class EquipJewelEvent extends mvcEvent<{ equiptPid: number; type: number; num: number }>(
  'war.EquipJewelEvent',
) {}

/** Sets gems into all pieces that a hero wears. */
export class EquipJewelAllEvent extends mvcEvent<Hero>('war.EquipJewelAllEvent') {}

/** Gives a piece more stars. */
export class EquipStarEvent extends mvcEvent<Piece & { num: number }>('war.EquipStarEvent') {}
