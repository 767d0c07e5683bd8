import { own } from '../../../activity/offers/kinds';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../../core/tables/Fun';
import { GoodLuckData } from './GoodLuckData';
import { GoodLuckChaXEvent, GoodLuckEvent, GoodLuckRWEvent } from './GoodLuckEvents';
import { GoodLuckChaXCommand, GoodLuckCommand, GoodLuckRWCommand } from './goodLuckCommands';

const page = () => import('./GoodLuckPanel1').then((m) => m.GoodLuckPanel1);
const waits = (kind: number) => () => GoodLuckData.instance.waits(kind);
const window = Constants.UI_ID_TIMEHUODONG;
const sign = { window, name: 1006900, icon: '247_json.247_8' };

/**
 * Requests the state of a lucky draw when its event starts, because its red dot must be known before its page opens.
 */
const askFirst = (kind: number) => ({
  kind,
  changed() {
    if (!GoodLuckData.instance.isKnown(kind)) dispatch(new GoodLuckChaXEvent({ kind }));
  },
});

/** Lucky draws: three events where the player prays and then turns one of ten cards. */
export const feature: Feature = {
  hubPages: [
    own({
      ...sign,
      tab: 7,
      nr: 1,
      runs: [{ kind: 32, gate: Fun.luckyDraw }],
      hero: 'pangtong',
      flag: 'isTrue11',
      dot: waits(32),
      page,
    }),
    own({
      ...sign,
      tab: 12,
      nr: 2,
      runs: [{ kind: 27, gate: Fun.luckyDraw2 }],
      hero: 'chengong',
      flag: 'isTrue19',
      dot: waits(27),
      page,
    }),
    own({
      window,
      tab: 30,
      unlisted: true,
      runs: [{ kind: 92 }],
      hero: 'liaohua',
      flag: 'isTrue24',
      dot: waits(92),
      page,
    }),
  ],
  activities: [askFirst(32), askFirst(27)],
  commands: [
    [GoodLuckChaXEvent, GoodLuckChaXCommand],
    [GoodLuckEvent, GoodLuckCommand],
    [GoodLuckRWEvent, GoodLuckRWCommand],
  ],
  panels: { GoodLuckGetPanel: () => import('./GoodLuckGetPanel').then((m) => m.GoodLuckGetPanel) },
};
