import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the achievement points and the opened chests. */
export class TargetAchieveEvent extends mvcEvent('war.TargetAchieveEvent') {}

/** Opens the achievement chest of a level. */
export class TargetAchieveBoxEvent extends mvcEvent<{ level: number }>('war.TargetAchieveBoxEvent') {}

/** Asks whether the salary of the office can be drawn. */
export class TargetOfficeInfoEvent extends mvcEvent('war.TargetOfficeInfoEvent') {}

/** Draws the salary of the office. */
export class TargetDrawEvent extends mvcEvent('war.TargetDrawEvent') {}

/** Promotes the player to the next office. */
export class TargetUpEvent extends mvcEvent('war.TargetUpEvent') {}

/** Claims the milestone reward of a campaign stage. */
export class TargetBattleDrawEvent extends mvcEvent<{ dungeonId: number }>('war.TargetBattleDrawEvent') {}
