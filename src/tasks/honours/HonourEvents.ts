import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Loads the points of achievements and which chests were opened. */
export class TargetAchieveEvent extends mvcEvent('war.TargetAchieveEvent') {}

/** Opens the chest of a level. */
export class TargetAchieveBoxEvent extends mvcEvent<{ level: number }>('war.TargetAchieveBoxEvent') {}

/** Asks whether the salary of the office waits. */
export class TargetOfficeInfoEvent extends mvcEvent('war.TargetOfficeInfoEvent') {}

/** Draws the salary of the office. */
export class TargetDrawEvent extends mvcEvent('war.TargetDrawEvent') {}

/** Rises to the next office. */
export class TargetUpEvent extends mvcEvent('war.TargetUpEvent') {}

/** Claims what a stage of the campaign brings. */
export class TargetBattleDrawEvent extends mvcEvent<{ dungeonId: number }>('war.TargetBattleDrawEvent') {}
