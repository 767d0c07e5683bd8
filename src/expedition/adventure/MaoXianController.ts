/*
 * Turns the events of the adventure board into server requests, and puts the answers into
 * `MaoXianData`, whose counters tell the panel what to redraw. A step goes through `enter`, while
 * a whole board goes through `load`. The request that acts on a square leaves the square's state
 * alone, because that change arrives as an event of its own, which `MaoXianChangeCommand` carries
 * out.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { Kind, MaoXianData, SquareState } from './MaoXianData';
import {
  MaoXianBackEvent,
  type MaoXianChangeEvent,
  MaoXianChongZhEvent,
  MaoXianChuFEvent,
  MaoXianEvent,
  MaoXianTanSEvent,
} from './MaoXianEvents';

/**
 * Types the popup by the two calls made on it, so that `withPanel` can reach it by name without an
 * import of its module here.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** The popup for a pet: its chances, the capture and the result. */
    MaoXianBZHPanel: { show(gridId: number): void; end(isCaught: boolean, rewards: string): void };
  }
}

const board = () => MaoXianData.instance;
/**
 * The `result` of a successful capture. Any other number above 0 means that the pet got away, and
 * 0 or none that there was no capture.
 */
const CAUGHT = 1;

/**
 * Taken from `load` itself, so that the replies and what `load` accepts cannot drift apart.
 */
type Board = Parameters<MaoXianData['load']>[0];

class MaoXianCommand extends ServerQuery<MaoXianEvent, Board | undefined> {
  command = RmList.WAR_MAOXIAN;
  override payload = () => ({});

  done(reply: Board | undefined): void {
    // An empty reply leaves the board as it was.
    if (reply) board().load(reply);
  }
}

class MaoXianTanSCommand extends ServerCommand<MaoXianTanSEvent, { location?: number } | undefined> {
  command = RmList.WAR_MAOXIANTANSU;
  override readonly goesOut = 'alone';

  done(reply: { location?: number } | undefined, { data: { gridId } }: MaoXianTanSEvent): void {
    // The server's square wins over the one that was asked for, which only fills in when the reply
    // names none. `enter` then raises `tanSupdate`, which starts the walk on the panel.
    board().enter(reply?.location ?? gridId);
  }
}

class MaoXianChuFCommand extends ServerCommand<MaoXianChuFEvent, { res?: string } | undefined> {
  command = RmList.WAR_MAOXIANGEZI;
  override readonly goesOut = 'alone';

  done(reply: { res?: string } | undefined): void {
    ShowRwPanel.instance.show(reply?.res);
  }
}

class MaoXianChongZhCommand extends ServerCommand<MaoXianChongZhEvent> {
  command = RmList.WAR_MAOXIANCONGZHI;

  done(): void {
    // Stepping back changes nothing locally. The whole board is requested again instead.
    dispatch(new MaoXianEvent());
  }
}

class MaoXianBackCommand extends ServerCommand<MaoXianBackEvent, Board | undefined> {
  command = RmList.WAR_MAOXIANBACK;
  override payload = () => ({});

  done(reply: Board | undefined): void {
    if (reply) board().load(reply);
  }
}

export class MaoXianChangeCommand implements ICommand<MaoXianChangeEvent> {
  execute({ data }: MaoXianChangeEvent): void {
    if (!data) return;
    const { gridId, state, result = 0, reward = '' } = data;
    const kind = board().kindOf(gridId);
    const isCleared = state === SquareState.cleared;
    // The pet goes before the state is set, because `setState` announces the change and `pets`
    // must no longer count it by then. With a `result` of 2 the pet is removed; with 1 it stays
    // and counts as caught once its square is cleared.
    if (result > 0 && result !== CAUGHT) board().letGo(gridId);
    board().setState(gridId, state);
    // Loads the next board.
    if (kind === Kind.boss && isCleared) dispatch(new MaoXianEvent());
    // A capture hands its reward to the popup, which holds it back until the cage has closed.
    // Otherwise only a gold chest's reward is shown from here.
    if (result > 0) withPanel('MaoXianBZHPanel', (popup) => popup.end(result === CAUGHT, reward));
    else if (kind === Kind.goldChest && isCleared) ShowRwPanel.instance.show(reward);
  }
}

/** Loads the adventure board, and sends what the player does on it. */
export class MaoXianController extends FrontController {
  constructor() {
    super(Constants.UI_ID_MAOXIAN);
    this.addCommand(MaoXianEvent, MaoXianCommand);
    this.addCommand(MaoXianTanSEvent, MaoXianTanSCommand);
    this.addCommand(MaoXianChuFEvent, MaoXianChuFCommand);
    this.addCommand(MaoXianChongZhEvent, MaoXianChongZhCommand);
    this.addCommand(MaoXianBackEvent, MaoXianBackCommand);
  }
}
