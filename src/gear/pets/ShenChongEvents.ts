import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** A player's pet as the server sends it. The tables add the rest. */
export interface PetEntry {
  petId: number;
  level: number;
  /** The stage of cultivation. */
  enhance: number;
  /** Ids of its skills: "12;45". */
  skillInfo?: string;
  /** Ids of the new skills that the player may keep. */
  newSkillInfo?: string;
  /** Places of the locked skills, counted from 0: "0;2". */
  lockInfo?: string;
  /** The price of rolling new skills. */
  succinct?: string;
  skill_num?: number;
}

/** The copies of a pet in the bag. */
export interface PetStack {
  itemId: number;
  num: number;
  /** Always 6, for pets. */
  bagType: number;
}

/** The server sends all copies of pets in the bag. */
export class ShenChongBagEvent extends pushEvent<PetStack[]>('core.ShenChongBagEvent') {}

/** Requests the player's pets. */
export class ShenChongEvent extends mvcEvent('ShenChongEvent') {}

/** Uses up a copy of a pet, which then joins the player. */
export class ShenChongJHEvent extends mvcEvent<{ petId: number }>('ShenChongJHEvent') {}

/** Uses up copies of a pet for its next level. */
export class ShenChongLvEvent extends mvcEvent<{ petId: number }>('war.ShenChongLvEvent') {}

/** Cultivates a pet by one stage. */
export class ShenChongPYEvent extends mvcEvent<{ petId: number }>('war.ShenChongPYEvent') {}

/** Rolls new skills for a pet. They replace the old ones only if the player keeps them. */
export class ShenChongXiLEvent extends mvcEvent<{ petId: number }>('ShenChongXiLEvent') {}

/** Keeps the new skills of a pet. */
export class ShenChongBaoCEvent extends mvcEvent<{ petId: number }>('ShenChongBaoCEvent') {}

/** Sets which skills are locked. `locks` holds the places of all locked ones, counted from 0. */
export class ShenChongSuoEvent extends mvcEvent<{ petId: number; locks: number[] }>(
  'war.ShenChongSuoEvent',
) {}
