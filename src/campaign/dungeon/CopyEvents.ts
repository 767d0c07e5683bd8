import { mvcEvent } from '../../core/mvc/MvcEvent';

/** How the daily dungeons stand. */
export class CopyEvent extends mvcEvent('war.CopyEvent') {}

/** Wins all of today's attempts at a cleared step without a fight. */
export class CopySweepEvent extends mvcEvent<{ id: number }>('war.CopySweepEvent') {}

/** How far the player has come in the glory dungeon, and the best of his chapter. */
export class CopyGloryEvent extends mvcEvent('war.CopyGloryEvent') {}

/** The best of another chapter. */
export class CopyGloryReqEvent extends mvcEvent<{ chapterId: number }>('war.CopyGloryReqEvent') {}
