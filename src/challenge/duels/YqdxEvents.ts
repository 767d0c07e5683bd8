import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Looks at a chapter; 0 lets the server choose. */
export class YqdxEvent extends mvcEvent<{ chapterId: number }>('war.YqdxEvent') {}

/** Takes a chapter on, for today. */
export class YqdxStartEvent extends mvcEvent<{ chapterId: number }>('war.YqdxStartEvent') {}

/** Opens a chest for stars, 0 to 3. */
export class YqdxDrawEvent extends mvcEvent<{ index: number; chapterId: number }>('war.YqdxDrawEvent') {}

/** Asks whom the player can catch on a stage. */
export class YqdxCatchInfoEvent extends mvcEvent<{ gk: number }>('war.YqdxCatchInfoEvent') {}

/** Tries to catch one of them. */
export class YqdxCatchEvent extends mvcEvent<{ pos: number; gk: number }>('war.YqdxCatchEvent') {}

/** Asks for the captives. */
export class YqdxRoomInfoEvent extends mvcEvent<{ index: number; chapterId: number }>(
  'war.YqdxRoomInfoEvent',
) {}

/** Speaks to a captive. */
export class YqdxSurrenderEvent extends mvcEvent<{ capturerId: number }>('war.YqdxSurrenderEvent') {}

/** Sends one away. */
export class YqdxExileEvent extends mvcEvent<{ capturerId: number }>('war.YqdxExileEvent') {}
