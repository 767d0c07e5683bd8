/*
 * Sends the three requests of the lucky draws and writes the replies into `GoodLuckData`. The
 * `kind` in the event picks the request number, so each command class serves all three events. A
 * prayer sets `drawNum` to 1; a turned card sets it back to 0 and raises `rewardNum`. After each
 * of these changes `HongDianData.update` is raised too. A refused card leads back to a request for
 * the state.
 */
import { Common } from '../../../core/Common';
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { type CommandNumber, RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { withPanel } from '../../../core/panels';
import { HongDianData } from '../../../mainscreen/HongDianData';
import { afterBattle } from '../../../ui/popups/Popup';
import { GoodLuckData, type LuckyDraw } from './GoodLuckData';
import { GoodLuckChaXEvent, type GoodLuckEvent, type GoodLuckRWEvent } from './GoodLuckEvents';

declare module '../../../core/panels' {
  interface LazyPanels {
    /** Shows the prize of a turned card. */
    GoodLuckGetPanel: { show(goodsId: number): void };
  }
}

/** The three events have the same requests, but with different numbers. */
const first = {
  see: RmList.WAR_GOODLUCKCHAKCHAKAN,
  pray: RmList.WAR_GOODLUCKCHAK,
  draw: RmList.WAR_GOODLUCKCHOUJ,
};
/**
 * A kind without an entry falls back to `first`, the requests of kind 32, so a further event needs
 * its own entry.
 */
const requests: Partial<Record<number, Record<keyof typeof first, CommandNumber>>> = {
  32: first,
  27: {
    see: RmList.WAR_GOODLUCKCHAKCHAKANONE,
    pray: RmList.WAR_GOODLUCKCHAKONE,
    draw: RmList.WAR_GOODLUCKCHOUJONE,
  },
  92: {
    see: RmList.WAR_GOODLUCKCHAKCHAKATWO,
    pray: RmList.WAR_GOODLUCKCHAKTWO,
    draw: RmList.WAR_GOODLUCKCHOUJTWO,
  },
};

/** Whether the player has turned a card and the server has not replied yet. */
export const isTurning = (kind: number) => Common.service.isWaiting((requests[kind] ?? first).draw);

type OfKind = MvcEvent<{ kind: number } | undefined>;

/**
 * Returns a function of the event, so the number is chosen for each request: 'pray' with kind 27
 * gives `WAR_GOODLUCKCHAKONE`. The event must carry data.
 */
const requestOf =
  (what: 'see' | 'pray' | 'draw') =>
  ({ data }: OfKind) =>
    (requests[data!.kind] ?? first)[what];

/**
 * Changes just the given fields. Unlike `tell`, it doesn't record the end of the event, so it
 * doesn't make the state count as known.
 */
function change({ data }: OfKind, state: Partial<LuckyDraw>): void {
  GoodLuckData.instance.change(data!.kind, state);
  HongDianData.instance.update++;
}

interface State {
  num?: number;
  prayNum?: number;
  goodsMap?: Record<number, number>;
}

export class GoodLuckChaXCommand extends ServerQuery<GoodLuckChaXEvent, State | undefined> {
  command = requestOf('see');
  override payload = () => ({});

  /** If the player has never prayed in this event, the server may reply without data. */
  done(told: State | undefined, event: GoodLuckChaXEvent): void {
    // The defaults cover a missing reply as well as single missing fields.
    const { num = 0, prayNum = 0, goodsMap = {} } = told ?? {};
    const state = { drawNum: Number(num), rewardNum: Number(prayNum), goodsMap };
    // `tell` also records the end of the event. From then on `isKnown` is true, and the feature
    // doesn't ask again until that end differs.
    GoodLuckData.instance.tell(event.data!.kind, state);
    HongDianData.instance.update++;
  }
}

export class GoodLuckCommand extends ServerCommand<GoodLuckEvent> {
  command = requestOf('pray');
  override payload = () => ({});

  /**
   * The reply isn't read: success alone means that one card may be turned. The update then makes a
   * listening `GoodLuckPanel1` open the cards.
   */
  done(_: unknown, event: GoodLuckEvent): void {
    change(event, { drawNum: 1 });
  }
}

export class GoodLuckRWCommand extends ServerCommand<GoodLuckRWEvent, { id: number; num: number }> {
  command = requestOf('draw');
  override readonly shows = 'GoodLuckGetPanel';
  override payload = () => ({});

  /**
   * `num` replaces the count of the goods and isn't added to it: {7: 1} with a reply of id 7 and
   * num 2 becomes {7: 2}. `rewardNum` is counted up here, which moves `priceOf` to the next entry
   * of the list.
   */
  done({ id, num }: { id: number; num: number }, event: GoodLuckRWEvent): void {
    const { rewardNum, goodsMap } = GoodLuckData.instance.of(event.data!.kind);
    change(event, { drawNum: 0, rewardNum: rewardNum + 1, goodsMap: { ...goodsMap, [id]: num } });
    afterBattle(() => withPanel('GoodLuckGetPanel', (panel) => panel.show(id)));
  }

  /** The card may already have been turned on another device, so the state is requested again. */
  override refused({ data }: GoodLuckRWEvent): void {
    dispatch(new GoodLuckChaXEvent(data!));
  }
}
