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
    /** Offers a pack for a short time: 280 or 281. */
    TimelimitHdPanel: { show(pack: number): void };
    RedEquipPanel: { update(): void };
    RedEquipPanel1: { update(): void };
  }
}

/** Offered after a good recruit, and when the server announces it. */
const AFTER_RECRUIT = 280;
const ANNOUNCED = 281;
const FAMED = 4;

function offer(pack: number, quality: number, delay = 0): void {
  if (TimelimitHdData.instance.isDue(pack, quality))
    after(delay, () => offerPanel('TimelimitHdPanel', (popup) => popup.show(pack)));
}

/** Whether some of it waits after a payment the server knows: its time may have been up before the money came. */
const limited = (activity: number): Owner => ({
  activity,
  paid: () => dispatch(new TimelimitHdQueryEvent({ shopType: activity })),
  gone: () => TimelimitHdData.instance.forget(activity),
});

/** Packs that are sold for some time, and rewards for topping up meanwhile. */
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
  heroesSeen: [(quality) => offer(AFTER_RECRUIT, quality)],
  activities: [
    limited(AFTER_RECRUIT),
    { ...limited(ANNOUNCED), changed: () => offer(ANNOUNCED, FAMED, 1000) },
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
