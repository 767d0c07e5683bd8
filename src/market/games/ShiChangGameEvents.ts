import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';

/** The result of a game. */
export interface End {
  bestScore: number;
  curScore: number;
  rewards?: string;
}

// Woodcutting: 6900 asks for the running game or the ranking, 6901 starts a game, 6902 is a stroke on the left (0) or
// the right (1), and 6903 is the end. 6905 asks what can be won without playing, 6904 claims it.
export class ShiChangGame6900Event extends mvcEvent('core.ShiChangGame6900Event') {}
export class ShiChangGame6901Event extends mvcEvent('core.ShiChangGame6901Event') {}
export class ShiChangGame6902Event extends mvcEvent<{ id: number }>('core.ShiChangGame6902Event') {}
export class ShiChangGame6903Event extends pushEvent<End>('ShiChangGame6903Event') {}
export class ShiChangGame6904Event extends mvcEvent('core.ShiChangGame6904Event') {}
export class ShiChangGame6905Event extends mvcEvent('core.ShiChangGame6905Event') {}

// The lasso, in the same order. 6912 is a throw, which catches an animal (1) or misses (0).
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

// The mine: 6920 asks for its ranking, 6921 for the mine. 6922 looks into a square, 6923 strikes it, 6924 asks for
// another mine, and 6925 spends an attempt on a square.
export class ShiChangGame6920Event extends mvcEvent('core.ShiChangGame6920Event') {}
export class ShiChangGame6921Event extends mvcEvent('core.ShiChangGame6921Event') {}
export class ShiChangGame6922Event extends mvcEvent<Square>('core.ShiChangGame6922Event') {}
export class ShiChangGame6923Event extends mvcEvent<Square & { pef: number }>('core.ShiChangGame6923Event') {}
export class ShiChangGame6924Event extends mvcEvent('core.ShiChangGame6924Event') {}
export class ShiChangGame6925Event extends mvcEvent<Square>('core.ShiChangGame6925Event') {}
