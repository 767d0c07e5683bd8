import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { YewaiDiggingsInfo } from './YewaiData';

/** Asks how the player's mine stands; the mines of others come by themselves. */
export class YewaiEvent extends mvcEvent('YewaiEvent') {}

/** Digs: the mine that he has found, 0, or buys one of a kind. */
export class YewaiPickEvent extends mvcEvent<{ type: number }>('YewaiPickEvent') {}

/** Prospects: the player has picked one of four cards. */
export class YewaiKantanEvent extends mvcEvent<{ card: number }>('YewaiKantanEvent') {}

/** Digs faster, for gold. */
export class YewaiSuduEvent extends mvcEvent('YewaiSuduEvent') {}

/** Looks for other mines to plunder. */
export class YewaiHuanEvent extends mvcEvent('YewaiHuanEvent') {}

/** Collects what the mine has yielded. */
export class YewaiLingquEvent extends mvcEvent('YewaiLingquEvent') {}

/** Plunders the mine of a player. */
export class YewaiLueduoEvent extends mvcEvent<{ pid: number }>('YewaiLueduoEvent') {}

/** The mines of others. */
export class YewaiTuiSEvent extends pushEvent<YewaiDiggingsInfo[]>('core.YewaiTuiSEvent') {}
