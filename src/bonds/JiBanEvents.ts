import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { Point } from '../engine';
import type { SkillType } from './JiBanDefinition';

/** Asks how the garden stands and who is there. */
export class JiBanMainEvent extends mvcEvent('war.JiBanMainEvent') {}

/** Takes the gift for a level of the garden. */
export class JiBanMainRwEvent extends mvcEvent<{ level: number }>('war.JiBanMainRwEvent') {}

/** Tells whether the player watches the garden: only then its heroes move. */
export class JiBanBolEvent extends mvcEvent<{ isOpen: boolean }>('war.JiBanBolEvent') {}

/** Asks how far all bonds are. */
export class JiBanEvent extends mvcEvent('war.JiBanEvent') {}

/** Looks at a bond. */
export class JiBanLvEvent extends mvcEvent<{ yokeMainId: number }>('war.JiBanLvEvent') {}

/** Raises one of its skills. */
export class JiBanLvEvent1 extends mvcEvent<{ type: SkillType; yokeMainId: number }>('war.JiBanLvEvent1') {}

/** Asks for the battles of a bond. */
export class JiBanMingqEvent extends mvcEvent<{ yokeMainId: number }>('war.JiBanMingqEvent') {}

/** Heroes go somewhere in the garden. */
export class JiBanchargeEvent extends pushEvent<{ heroInfo?: Record<number, Point> }>(
  'war.JiBanchargeEvent',
) {}
