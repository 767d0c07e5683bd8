import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { hasTries } from '../../mainscreen/dots';

/** Games of the market town: lasso, woodcutting and mining. Only their attempts so far. */
export const feature: Feature = {
  tries: [
    { of: 104, gate: Fun.woodcutting },
    { of: 106, gate: Fun.lasso },
    { of: 107, gate: Fun.mining },
  ],
  dots: [
    ['city.shchang', hasTries(Fun.woodcutting, 104)],
    ['city.shchang', hasTries(Fun.lasso, 106)],
    ['city.shchang', hasTries(Fun.mining, 107)],
  ],
};
