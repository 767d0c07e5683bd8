import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { Fun } from '../../core/tables/Fun';
import type { Picture } from '../../engine';
import { gameTries, MarketGame } from '../MarketGame';
import {
  ShiChangGame6900Event,
  ShiChangGame6901Event,
  ShiChangGame6905Event,
  ShiChangGame6910Event,
  ShiChangGame6911Event,
  ShiChangGame6915Event,
  ShiChangGame6920Event,
  ShiChangGame6921Event,
} from './ShiChangGameEvents';

interface GameKind {
  /** The counter of its attempts, and the function that opens it. */
  tries: number;
  fun: number;
  /** The pictures of its name and of the land where it is played; `actor`: the clip of the person who plays it. */
  title: string;
  ground: string;
  /** The picture with which the land goes on below, on tall phones. */
  below: string;
  actor: string;
  rules: number;
  /** Text ids: before the attempts left, on the button that begins, and above the ranking's points. */
  triesLabel: number;
  start: number;
  points: number;
  /**
   * `info` asks for the running game, or else for the ranking. `begin` starts a game. `sweep` asks what can be won
   * without playing, where a game has that.
   */
  info(): MvcEvent;
  begin(): MvcEvent;
  sweep?(): MvcEvent;
}

const round = { triesLabel: 1003352, start: 1009031, points: 1009029 };

export const KINDS: Record<MarketGame, GameKind> = {
  [MarketGame.woodcutting]: {
    ...round,
    tries: gameTries[MarketGame.woodcutting],
    fun: Fun.woodcutting,
    title: 'wz_json.95',
    ground: '273g_db3_jpg',
    below: '273g_low3_jpg',
    actor: 'famu1',
    rules: 1009109,
    info: () => new ShiChangGame6900Event(),
    begin: () => new ShiChangGame6901Event(),
    sweep: () => new ShiChangGame6905Event(),
  },
  [MarketGame.lasso]: {
    ...round,
    tries: gameTries[MarketGame.lasso],
    fun: Fun.lasso,
    title: 'wz_json.94',
    ground: '273g_db4_jpg',
    below: '273g_low4_jpg',
    actor: 'taosheng01',
    rules: 1009101,
    info: () => new ShiChangGame6910Event(),
    begin: () => new ShiChangGame6911Event(),
    sweep: () => new ShiChangGame6915Event(),
  },
  [MarketGame.mining]: {
    tries: gameTries[MarketGame.mining],
    fun: Fun.mining,
    title: 'wz_json.93',
    ground: '273g_db6_jpg',
    below: '273g_low6_jpg',
    actor: 'wakuangdaiji02',
    rules: 1009117,
    triesLabel: 1009018,
    start: 1009030,
    points: 1009028,
    info: () => new ShiChangGame6920Event(),
    begin: () => new ShiChangGame6921Event(),
  },
};

/** Shows the name and the land of a game on a screen that several games share. */
export function showPlace(
  screen: { title: Picture; floor: Picture; bg: Picture; roof: Picture },
  game: MarketGame,
): void {
  const { title, ground, below } = KINDS[game];
  screen.title.source = title;
  screen.bg.source = screen.roof.source = ground;
  screen.floor.source = below;
}
