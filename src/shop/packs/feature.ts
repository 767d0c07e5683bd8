import type { Owner } from '../../activity/owners';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { offerPanel, withPanel } from '../../core/panels';
import { serverNow } from '../../core/time/serverNow';
import { after } from '../../engine';
import { packEvents, topUpOwners } from './events';
import { TimelimitHdQueryEvent } from './packEvents';
import { RBchongzhController } from './RBchongzhController';
import { TimelimitHdController } from './TimelimitHdController';
import { TimelimitHdData } from './TimelimitHdData';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Offers a limited-time pack. `pack` is 280 or 281. */
    TimelimitHdPanel: { show(pack: number): void };
    RedEquipPanel: { update(): void };
    RedEquipPanel1: { update(): void };
  }
}

/** The pack offered after a good recruit, and the one offered when the server announces it. */
const AFTER_RECRUIT = 280;
const ANNOUNCED = 281;
/** Lowest quality of a recruited hero for which a pack is offered. */
const FAMED = 3;

function offer(pack: number, delay = 0): void {
  if (TimelimitHdData.instance.isDue(pack))
    after(delay, () => offerPanel('TimelimitHdPanel', (popup) => popup.show(pack)));
}

/**
 * After a payment, asks the server whether the pack can be claimed, because its time may have run out before the
 * money arrived.
 */
const limited = (activity: number): Owner => ({
  activity,
  paid: () => dispatch(new TimelimitHdQueryEvent({ shopType: activity })),
  gone: () => TimelimitHdData.instance.forget(activity),
});

/** Packs that are sold for a limited time, and rewards for topping up. */
export const feature: Feature = {
  icons: [
    {
      at: 'main',
      id: 3,
      order: 4,
      picture: 'huodong_json.hd_3',
      window: Constants.UI_ID_LIMITHUODONG,
      isThere: () => TimelimitHdData.instance.getBolAll(),
      waits: () => TimelimitHdData.instance.setNoteAll(),
      until: () => serverNow() + TimelimitHdData.instance.getLastEndtime(),
    },
  ],
  controllers: [TimelimitHdController, RBchongzhController],
  beginnings: [() => TimelimitHdData.instance.begin()],
  heroesSeen: [
    (quality) => {
      if (quality >= FAMED) offer(AFTER_RECRUIT);
    },
  ],
  activities: [
    limited(AFTER_RECRUIT),
    { ...limited(ANNOUNCED), changed: () => offer(ANNOUNCED, 1000) },
    ...topUpOwners,
  ],
  panels: {
    TimelimitHdPanel: () => import('./TimelimitHdPanel').then((m) => m.TimelimitHdPanel),
    RedEquipPanel: () => import('./RedEquipPanel').then((m) => m.RedEquipPanel),
    RedEquipPanel1: () => import('./RedEquipPanel').then((m) => m.RedEquipPanel1),
  },
  windows: {
    [Constants.UI_ID_LIMITHUODONG]: {
      load: () => import('./TimelimitHdModule').then((m) => m.TimelimitHdModule),
    },
    [Constants.UI_ID_TIMELIBAO]: { load: () => import('./TimeLbaoModule').then((m) => m.TimeLbaoModule) },
    [Constants.UI_ID_JIPINEQUIP]: { open: () => withPanel('RedEquipPanel', (popup) => popup.update()) },
    [Constants.UI_ID_REDZHUANBEI]: { open: () => withPanel('RedEquipPanel1', (popup) => popup.update()) },
  },
  hubPages: packEvents,
};
