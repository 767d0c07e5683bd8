import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { YewaiDiggingsInfo } from './YewaiData';

/** Requests the player's own mine. The mines of others come with a push. */
export class YewaiEvent extends mvcEvent('YewaiEvent') {}

/** Starts to dig: 0 is the mine that the player has found, any other number is a kind to buy. */
export class YewaiPickEvent extends mvcEvent<{ type: number }>('YewaiPickEvent') {}

/** Looks for a mine, by picking one of four cards. */
export class YewaiKantanEvent extends mvcEvent<{ card: number }>('YewaiKantanEvent') {}

/** Digs faster, for gold. */
export class YewaiSuduEvent extends mvcEvent('YewaiSuduEvent') {}

/** Looks for other mines to plunder. */
export class YewaiHuanEvent extends mvcEvent('YewaiHuanEvent') {}

/** Collects the yield of the mine. */
export class YewaiLingquEvent extends mvcEvent('YewaiLingquEvent') {}

/** Plunders another player's mine. */
export class YewaiLueduoEvent extends mvcEvent<{ pid: number }>('YewaiLueduoEvent') {}

/** The mines of other players. */
export class YewaiTuiSEvent extends pushEvent<YewaiDiggingsInfo[]>('core.YewaiTuiSEvent') {}
