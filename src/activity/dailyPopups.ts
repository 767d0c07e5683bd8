import { Channel } from '../core/boot/Channel';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { offered } from '../core/features';
import { offerPanel } from '../core/panels';
import { doneToday, noteToday } from '../core/time/memo';
import { HuoDongData } from '../events/HuoDongData';
import { GuideData } from '../mainscreen/guide/GuideData';
import { type HubPage, isOn, pagesOf } from '../ui/window/HubPageVo';
import { type Run, TimeHdData } from './TimeHdData';

/** An advert that greets the player once a day while its event runs. */
export interface DailyPopup {
  /** Key in the local storage for the day on which the advert was last shown. */
  memo: string;
  /** The advertised events. The first one that runs is shown. */
  runs: readonly Run[];
  /** An extra condition for the advert. */
  due?(): boolean;
  /** The page of the event. Without one, nothing is shown and only the day is noted. */
  place?: { readonly window: string; readonly tab: number };
  /** The `memo` of the advert that follows when the player closes this one. */
  next?: string;
}

declare module '../core/features' {
  interface Feature {
    /** Adverts that greet the player once a day while their event runs, the most urgent first. */
    adverts?: readonly DailyPopup[];
  }
}

declare module '../core/panels' {
  interface LazyPanels {
    Advert: { show(advert: DailyPopup, event: HubPage, activity: number): void };
  }
}

/** Id of the running activity of a kind, or 0 if there is none or the function `gate` is closed. */
export function running(kind: number, gate: number): number {
  return TimeHdData.instance.isOn({ kind, gate }) ? TimeHdData.instance.idOf({ kind }) : 0;
}

function pageOf({ place }: DailyPopup): HubPage | undefined {
  const pages = place ? pagesOf(place.window).filter(({ tab }) => tab === place.tab) : [];
  return pages.find(isOn) ?? pages[0];
}

function isDue(advert: DailyPopup): boolean {
  const { memo, runs, due, place } = advert;
  if (doneToday(memo) || (place && !pageOf(advert))) return false;
  return runs.some((run) => TimeHdData.instance.isOn(run)) && due?.() !== false;
}

function greet(advert: DailyPopup): void {
  noteToday(advert.memo);
  const event = pageOf(advert);
  if (!event || !Channel.showGold || Channel.is_sh) return;
  // The player already looks at this event.
  if (Common.ui.shows(event.window, event.tab)) return;
  const run = advert.runs.find((one) => TimeHdData.instance.isOn(one))!;
  const activity = TimeHdData.instance.idOf(run);
  HuoDongData.instance.huodongArr.push(activity);
  offerPanel('Advert', (popup) => popup.show(advert, event, activity));
}

/**
 * Shows the first advert of the day, once per login. The others follow as each is closed. During a battle nothing is
 * shown.
 */
export function showDailyPopups(): void {
  if (Common.scene.nowSceneId === Constants.SCENE_ID_WAR) return;
  for (const advert of offered('adverts')) {
    if (!GuideData.instance.isEnd() || HuoDongData.instance.huodongArr.length > 0) return;
    if (isDue(advert)) greet(advert);
  }
}

/** Shows the advert that follows the one just closed. */
export function showNextPopup({ next }: DailyPopup): void {
  const advert = offered('adverts').find(({ memo }) => memo === next);
  if (advert && isDue(advert)) greet(advert);
}
