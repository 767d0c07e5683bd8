import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** A player's pet as the server tells of it; the tables know the rest. */
export interface PetEntry {
  petId: number;
  level: number;
  /** How far it has been cultivated. */
  enhance: number;
  /** Ids of skills, "12;45". */
  skillInfo?: string;
  /** The same of what it would learn instead. */
  newSkillInfo?: string;
  /** Locked places from 0 on, "0;2". */
  lockInfo?: string;
  /** What it costs to learn anew. */
  succinct?: string;
  skill_num?: number;
}

/** Copies of a pet in the bag. */
export interface PetStack {
  itemId: number;
  num: number;
  /** 6 for pets. */
  bagType: number;
}

/** All copies of pets in the bag. */
export class ShenChongBagEvent extends pushEvent<PetStack[]>('core.ShenChongBagEvent') {}

/** Asks for the player's pets. */
export class ShenChongEvent extends mvcEvent('ShenChongEvent') {}

/** Uses up a copy of a pet: it joins the player. */
export class ShenChongJHEvent extends mvcEvent<{ petId: number }>('ShenChongJHEvent') {}

/** Uses up copies of a pet for its next level. */
export class ShenChongLvEvent extends mvcEvent<{ petId: number }>('war.ShenChongLvEvent') {}

/** Cultivates a pet. */
export class ShenChongPYEvent extends mvcEvent<{ petId: number }>('war.ShenChongPYEvent') {}

/** Lets a pet learn other skills. They count when the player keeps them. */
export class ShenChongXiLEvent extends mvcEvent<{ petId: number }>('ShenChongXiLEvent') {}

/** Keeps what it has learned last. */
export class ShenChongBaoCEvent extends mvcEvent<{ petId: number }>('ShenChongBaoCEvent') {}

/** Says which skills stay: the places of all of them, from 0 on. */
export class ShenChongSuoEvent extends mvcEvent<{ petId: number; locks: number[] }>(
  'war.ShenChongSuoEvent',
) {}
