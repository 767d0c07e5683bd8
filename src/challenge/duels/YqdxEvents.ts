import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Requests a chapter. With 0 the server chooses it. */
export class YqdxEvent extends mvcEvent<{ chapterId: number }>('war.YqdxEvent') {}

/** Chooses the chapter for today. */
export class YqdxStartEvent extends mvcEvent<{ chapterId: number }>('war.YqdxStartEvent') {}

/** Opens one of the four chests, from 0 to 3. */
export class YqdxDrawEvent extends mvcEvent<{ index: number; chapterId: number }>('war.YqdxDrawEvent') {}

/** Requests the heroes to catch on a stage. */
export class YqdxCatchInfoEvent extends mvcEvent<{ gk: number }>('war.YqdxCatchInfoEvent') {}

/** Tries to catch a hero. */
export class YqdxCatchEvent extends mvcEvent<{ pos: number; gk: number }>('war.YqdxCatchEvent') {}

/** Requests the captives. */
export class YqdxRoomInfoEvent extends mvcEvent<{ index: number; chapterId: number }>(
  'war.YqdxRoomInfoEvent',
) {}

/** Talks to a captive. */
export class YqdxSurrenderEvent extends mvcEvent<{ capturerId: number }>('war.YqdxSurrenderEvent') {}

/** Exiles a captive. */
export class YqdxExileEvent extends mvcEvent<{ capturerId: number }>('war.YqdxExileEvent') {}
