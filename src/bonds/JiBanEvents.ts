import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { Point } from '../engine';
import type { SkillType } from './JiBanDefinition';

/** Asks how the garden stands and who is there. */
export class JiBanMainEvent extends mvcEvent('war.JiBanMainEvent') {}

/** Takes the gift for a level of the garden. */
export class JiBanMainRwEvent extends mvcEvent<{ level: number }>('war.JiBanMainRwEvent') {}

/** Takes what a hero of the garden has for the player, by his id in the table. No screen asks for it yet. */
export class JiBanMainRwEvent1 extends mvcEvent<{ heroId: number }>('war.JiBanMainRwEvent1') {}

/** Tells whether the player watches the garden: only then its heroes move. */
export class JiBanBolEvent extends mvcEvent<{ isOpen: boolean }>('war.JiBanBolEvent') {}

/** Asks how far all bonds are. */
export class JiBanEvent extends mvcEvent('war.JiBanEvent') {}

/** Looks at a bond. */
export class JiBanLvEvent extends mvcEvent<{ yokeMainId: number }>('war.JiBanLvEvent') {}

/** Raises one of its skills. */
export class JiBanLvEvent1 extends mvcEvent<{ type: SkillType; yokeMainId: number }>('war.JiBanLvEvent1') {}

/** Teaches a hero with an item, both by the player's ids for them. No screen asks for it yet. */
export class JiBanLvEvent2 extends mvcEvent<{ heroPid: number; itemPid: number; itemId: number }>(
  'war.JiBanLvEvent2',
) {}

/** Asks for the battles of a bond. */
export class JiBanMingqEvent extends mvcEvent<{ yokeMainId: number }>('war.JiBanMingqEvent') {}

/** Heroes go somewhere in the garden. */
export class JiBanchargeEvent extends pushEvent<{ heroInfo?: Record<number, Point> }>(
  'war.JiBanchargeEvent',
) {}
