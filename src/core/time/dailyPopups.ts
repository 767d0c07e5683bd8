import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { offered } from '../features';
import { hasPanel, type LazyPanels, withPanel } from '../panels';
import { doneToday, noteToday } from './memo';

/** An advert that greets the player once a day while its event runs. */
export interface DailyPopup {
  /** Without one the day is noted, and nothing shows. */
  tip?: keyof { [K in keyof LazyPanels as LazyPanels[K] extends { show(): void } ? K : never]: K };
  /** Local storage: when it was last shown. */
  memo: string;
  /** The running activity that it advertises, or 0. */
  activity(): number;
  /** Takes the seconds that the activity still runs. */
  countdown?(seconds: number): void;
}

declare module '../features' {
  interface Feature {
    /** Adverts that greet the player once a day while their event runs, the most urgent first. */
    adverts?: readonly DailyPopup[];
  }
}

/** The running activity of a kind, as long as a function is open. */
export function running(kind: number, gate: number): number {
  return TimeHdData.instance.isOn({ kind, gate }) ? TimeHdData.instance.idOf({ kind }) : 0;
}

/** Shows the adverts of the day, one at a time. Those that find no room are tried again every few seconds. */
export function showDailyPopups(): void {
  for (const { tip, memo, activity, countdown } of offered('adverts')) {
    const id = activity();
    if (!id || doneToday(memo)) continue;
    countdown?.(ActivityData.instance.getLastTime(id) / 1000);
    if (tip && !hasPanel(tip)) continue;
    if (!GuideData.instance.isEnd() || HuoDongData.instance.huodongArr.length > 0) continue;
    noteToday(memo);
    if (tip) withPanel(tip, (advert) => advert.show());
  }
}
