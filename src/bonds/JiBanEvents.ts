import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { Point } from '../engine';
import type { SkillType } from './JiBanDefinition';

/** Requests the garden and the heroes in it. */
export class JiBanMainEvent extends mvcEvent('war.JiBanMainEvent') {}

/** Claims the gift for a level of the garden. */
export class JiBanMainRwEvent extends mvcEvent<{ level: number }>('war.JiBanMainRwEvent') {}

/** Claims what a hero of the garden has for the player. `heroId` is the table id. No screen uses it yet. */
export class JiBanMainRwEvent1 extends mvcEvent<{ heroId: number }>('war.JiBanMainRwEvent1') {}

/** Tells the server whether the player watches the garden. The heroes move only while they do. */
export class JiBanBolEvent extends mvcEvent<{ isOpen: boolean }>('war.JiBanBolEvent') {}

/** Requests the state of all bonds. */
export class JiBanEvent extends mvcEvent('war.JiBanEvent') {}

/** Requests the state of a bond. */
export class JiBanLvEvent extends mvcEvent<{ yokeMainId: number }>('war.JiBanLvEvent') {}

/** Raises a skill of a bond. */
export class JiBanLvEvent1 extends mvcEvent<{ type: SkillType; yokeMainId: number }>('war.JiBanLvEvent1') {}

/** Gives a hero experience from an item. No screen uses it yet. */
export class JiBanLvEvent2 extends mvcEvent<{ heroPid: number; itemPid: number; itemId: number }>(
  'war.JiBanLvEvent2',
) {}

/** Requests the battles of a bond. */
export class JiBanMingqEvent extends mvcEvent<{ yokeMainId: number }>('war.JiBanMingqEvent') {}

/** Heroes of the garden have moved. */
export class JiBanchargeEvent extends pushEvent<{ heroInfo?: Record<number, Point> }>(
  'war.JiBanchargeEvent',
) {}
