import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests the player's state in the daily dungeons. */
export class CopyEvent extends mvcEvent('war.CopyEvent') {}

/** Uses up today's attempts at a cleared step without a fight. */
export class CopySweepEvent extends mvcEvent<{ id: number }>('war.CopySweepEvent') {}

/** Requests the player's stage in the glory dungeon, and the best players of its chapter. */
export class CopyGloryEvent extends mvcEvent('war.CopyGloryEvent') {}

/** Requests the best players of another chapter. */
export class CopyGloryReqEvent extends mvcEvent<{ chapterId: number }>('war.CopyGloryReqEvent') {}
