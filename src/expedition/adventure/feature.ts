/*
 * Ties the adventure board into the game: its popup, loaded on demand, its controller and command,
 * its battle kind, its energy and its dot. The dot needs the pets to be open and `maoVo` to be
 * there before it looks at `isRested`.
 */
import { WarType } from '../../battle/WarType';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { keptIn } from '../../ui/keepers';
import { MaoXianChangeCommand, MaoXianController } from './MaoXianController';
import { MaoXianData } from './MaoXianData';
import { MaoXianChangeEvent, MaoXianEvent } from './MaoXianEvents';
import { squareBattle } from './squareBattle';

/**
 * A function, so that the instance is fetched when a hook runs and not while this module loads.
 */
const board = () => MaoXianData.instance;

/**
 * The adventure board (`MaoXian…`), a tab among the pets. The player crosses it with energy, and catches pets there.
 */
export const feature: Feature = {
  panels: { MaoXianBZHPanel: () => import('./MaoXianBZHPanel').then((m) => m.MaoXianBZHPanel) },
  controllers: [MaoXianController],
  queries: [{ gate: Fun.pets, ask: () => dispatch(new MaoXianEvent()) }],
  commands: [[MaoXianChangeEvent, MaoXianChangeCommand]],
  battles: { [WarType.TYPE14]: squareBattle },
  keepers: { energy: keptIn(board, 'tilinum') },
  dots: [['city.pet', () => FunVo.isOpen(Fun.pets) && !!board().maoVo && board().isRested]],
  tries: [
    // The counter of bought energy.
    {
      of: { vip: 20 },
      // Adds to the energy already there: 30 with 50 bought makes 80.
      bought(gained) {
        board().tilinum += gained;
      },
    },
  ],
};
