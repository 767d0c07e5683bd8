import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** How a game has ended. */
export interface End {
  bestScore: number;
  curScore: number;
  rewards?: string;
}

// Lumbering: how it stands, start, a stroke on the left (0) or the right (1), and what is won without playing.
export class ShiChangGame6900Event extends mvcEvent('core.ShiChangGame6900Event') {}
export class ShiChangGame6901Event extends mvcEvent('core.ShiChangGame6901Event') {}
export class ShiChangGame6902Event extends mvcEvent<{ id: number }>('core.ShiChangGame6902Event') {}
export class ShiChangGame6903Event extends pushEvent<End>('ShiChangGame6903Event') {}
export class ShiChangGame6904Event extends mvcEvent('core.ShiChangGame6904Event') {}
export class ShiChangGame6905Event extends mvcEvent('core.ShiChangGame6905Event') {}

// The lasso: the same with a throw, which catches an animal (1) or misses (0).
export class ShiChangGame6910Event extends mvcEvent('core.ShiChangGame6910Event') {}
export class ShiChangGame6911Event extends mvcEvent('core.ShiChangGame6911Event') {}
export class ShiChangGame6912Event extends mvcEvent<{ id: number; result: number }>(
  'core.ShiChangGame6912Event',
) {}
export class ShiChangGame6913Event extends pushEvent<End>('ShiChangGame6913Event') {}
export class ShiChangGame6914Event extends mvcEvent('core.ShiChangGame6914Event') {}
export class ShiChangGame6915Event extends mvcEvent('core.ShiChangGame6915Event') {}

interface Square {
  pos: number;
}

// The mine: its ranking, the mine, a look into a square, a stroke, another mine, and an attempt for a square.
export class ShiChangGame6920Event extends mvcEvent('core.ShiChangGame6920Event') {}
export class ShiChangGame6921Event extends mvcEvent('core.ShiChangGame6921Event') {}
export class ShiChangGame6922Event extends mvcEvent<Square>('core.ShiChangGame6922Event') {}
export class ShiChangGame6923Event extends mvcEvent<Square & { pef: number }>('core.ShiChangGame6923Event') {}
export class ShiChangGame6924Event extends mvcEvent('core.ShiChangGame6924Event') {}
export class ShiChangGame6925Event extends mvcEvent<Square>('core.ShiChangGame6925Event') {}
