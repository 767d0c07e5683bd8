import { Fun } from '../../core/tables/Fun';
import { MarketGame } from '../MarketGame';

/** Size of the town's land, in points. `beyond`: how much more of it tall phones show above, and below. */
export const TOWN = { width: 1700, height: 1560, beyond: 212 };

/** A building of the town. The middle of its foot is at x, y. */
export interface Place {
  /** Jump links name the building by this number: "1,273,101". For a workshop it is also the server's id. */
  id: number;
  /** Its picture on the sheet 273; `name`: the text of its sign. */
  pic: string;
  name: number;
  x: number;
  y: number;
  width: number;
  height: number;
  /** The function that opens it. */
  fun?: number;
  /** Id of the workshop, 101 to 109. */
  build?: number;
  /** The game that is played there. */
  game?: MarketGame;
  /** How high above its foot the hint stands that calls the player, in points. */
  call: number;
}

const [PASTURE, WOOD, MINE] = [
  { width: 250, height: 190 },
  { width: 260, height: 200 },
  { width: 210, height: 170 },
];

const workshop = (build: number, name: number, x: number, y: number): Place => ({
  id: build,
  pic: `build_${build}`,
  name,
  x,
  y,
  fun: Fun.workshop1 + build - 101,
  build,
  call: 168,
  ...(build < 104 ? PASTURE : build < 107 ? WOOD : MINE),
});

const game = (kind: MarketGame, name: number, fun: number, x: number, y: number): Place => ({
  id: kind + 1,
  pic: `game_${kind}`,
  name,
  x,
  y,
  width: 240,
  height: 170,
  fun,
  game: kind,
  call: 160,
});

/** Pastures in the south, woods in the east, mines in the north. */
export const workshops: readonly Place[] = [
  workshop(101, 1008913, 752, 1210),
  workshop(102, 1008914, 530, 1312),
  workshop(103, 1008915, 790, 1450),
  workshop(104, 1008916, 1176, 864),
  workshop(105, 1008917, 1404, 804),
  workshop(106, 1008918, 1562, 976),
  workshop(107, 1008903, 1120, 272),
  workshop(108, 1008904, 1408, 236),
  workshop(109, 1008905, 1520, 426),
];

export const games: readonly Place[] = [
  game(MarketGame.woodcutting, 1008907, Fun.woodcutting, 190, 500),
  game(MarketGame.lasso, 1008908, Fun.lasso, 548, 486),
  game(MarketGame.mining, 1008906, Fun.mining, 374, 340),
];

export const warehouse: Place = {
  id: 4,
  pic: 'warehouse',
  name: 1008909,
  x: 192,
  y: 726,
  width: 230,
  height: 190,
  fun: Fun.market,
  call: 190,
};
export const stall: Place = {
  id: 5,
  pic: 'stall',
  name: 1008910,
  x: 286,
  y: 1022,
  width: 240,
  height: 170,
  call: 176,
};
export const supplies: Place = {
  id: 6,
  pic: 'supplies',
  name: 1008911,
  x: 704,
  y: 838,
  width: 240,
  height: 250,
  call: 240,
};
export const exchange: Place = {
  id: 7,
  pic: 'exchange',
  name: 1008912,
  x: 962,
  y: 992,
  width: 190,
  height: 220,
  call: 214,
};

export const places: readonly Place[] = [...workshops, ...games, warehouse, stall, supplies, exchange];
