import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { EquipVo } from './EquipDefinition';

// Pieces and heroes are named by their own ids, not by those of the tables.

/** Pieces that are new or have changed. */
export class EquipInfoEvent extends pushEvent<EquipEntry[]>('core.EquipInfoEvent') {}
export type EquipEntry = Pick<EquipVo, 'id' | 'itemId'> & Partial<EquipVo>;

/** A hero puts a piece on. */
export class EquipOnEvent extends mvcEvent('war.EquipOnEvent') {
  constructor(
    readonly eid: number,
    readonly hid: number,
  ) {
    super();
  }
}

/** The hero who wears it takes it off. */
export class EquipOffEvent extends mvcEvent('war.EquipOffEvent') {
  constructor(
    readonly eid: number,
    readonly hid: number,
  ) {
    super();
  }
}

/** A hero puts on several pieces at once. */
export class EquipOnAllEvent extends mvcEvent('war.EquipOnAllEvent') {
  constructor(
    readonly equipts: readonly number[],
    readonly hid: number,
  ) {
    super();
  }
}

/** A hero takes off everything. */
export class EquipOffAllEvent extends mvcEvent('war.EquipOffAllEvent') {
  constructor(readonly hid: number) {
    super();
  }
}

/** Locks a piece (1), so that it is not used up, or unlocks it (0). */
export class EquipSuoEvent extends mvcEvent('war.EquipSuoEvent') {
  constructor(
    readonly eid: number,
    readonly lockState: 0 | 1,
  ) {
    super();
  }
}

/** Feeds a piece with what `EquipData` holds as fodder. */
export class EquipUpEvent extends mvcEvent('war.EquipUpEvent') {
  constructor(
    readonly eid: number,
    readonly hid: number,
    readonly ids: readonly number[],
    /** The experience that goes beyond the highest level, and comes back. */
    readonly left = 0,
  ) {
    super();
  }
}

/** Raises all that a hero wears. */
export class EquipupAllEvent extends mvcEvent('war.EquipupAllEvent') {
  constructor(readonly pid: number) {
    super();
  }
}

export class EquipDuanzEvent extends mvcEvent('war.EquipDuanzEvent') {
  constructor(readonly eid: number) {
    super();
  }
}

export class EquipRefiningAllEvent extends mvcEvent('war.EquipRefiningAllEvent') {
  constructor(readonly hid: number) {
    super();
  }
}

/** Sets a gem of a level into one of the piece's own sockets. */
export class EquipJewelEvent extends mvcEvent('war.EquipJewelEvent') {
  constructor(
    readonly eid: number,
    readonly types: number,
    readonly lv: number,
  ) {
    super();
  }
}

export class EquipJewelAllEvent extends mvcEvent('war.EquipJewelAllEvent') {
  constructor(readonly hid: number) {
    super();
  }
}

export class EquipStarEvent extends mvcEvent('war.EquipStarEvent') {
  constructor(
    readonly eid: number,
    readonly hid: number,
    readonly lv: number,
  ) {
    super();
  }
}
