import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { BroadcastInfo, ChartInfo } from './ChatLine';

/** Players have written: to the player alone, to the world, or to the guild. */
export class LiaoTianSingleEvent extends pushEvent<ChartInfo | ChartInfo[]>('core.LiaoTianSingleEvent') {}
export class LiaoTianWordXXEvent extends pushEvent<ChartInfo | ChartInfo[]>('core.LiaoTianWordXXEvent') {}
export class LiaoTianGhEvent extends pushEvent<ChartInfo[]>('core.LiaoTianGhEvent') {}
/** The price of a player's goods in the market has changed. */
export class LiaoTianShchEvent extends pushEvent<ChartInfo>('core.LiaoTianShchEvent') {}
/** A broadcast to all players. */
export class LiaoTianXTEvent extends pushEvent<BroadcastInfo>('core.LiaoTianXTEvent') {}
/** Lines of the system that come as plain texts. */
export class LiaoTianAnyEvent extends pushEvent<string | string[]>('core.LiaoTianAnyEvent') {}

interface Said {
  /** `TEXT`, `PHRASE`, `PICTURE` or `INVITATION`. */
  type: number;
  /** The number of the phrase or picture. */
  id: number;
  message: string;
}

/** Writes to the world. With `invites`, a message confirms that the invitation is out. */
export class LiaoTianWordEvent extends mvcEvent<Said>('LiaoTianWordEvent') {
  constructor(
    said: Said,
    readonly invites = false,
  ) {
    super(said);
  }
}

/** Writes to the guild. */
export class LiaoTianGhEvent1 extends mvcEvent<Said>('LiaoTianGhEvent1') {}

/** Writes to one player. */
export class LiaoTianEvent extends mvcEvent<{ type: number; recvPid: number; message: string }>(
  'LiaoTianEvent',
) {
  constructor(
    said: { type: number; recvPid: number; message: string },
    readonly toName: string,
  ) {
    super(said);
  }
}

/** Requests the last line of each talk. */
export class LiaoTianEvent1 extends mvcEvent('LiaoTianEvent1') {}

/** Requests the talk with one player. */
export class LiaoTianEvent2 extends mvcEvent<{ chatUid: number }>('LiaoTianEvent2') {}
