import { watch } from '../../core/mvc/life';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { after, type Button, type DisplayObject, type Parts } from '../../engine';
import { HuoDongData } from '../../events/HuoDongData';
import { clipFiles, loadAll } from '../../ui/anim/loadAll';
import { countdown, eventTime } from '../../ui/countdown';
import { tint } from '../../ui/kit';
import { fitText } from '../../ui/placing';
import { colourOf, type HubRow } from '../../ui/window/HubPageVo';
import { ActivityData } from '../ActivityData';
import { TimeHdData } from '../TimeHdData';
import type { EventRow } from './kinds';
import type { eventHead } from './skins';

const TIME_LEFT = 1004628;
/** Each activity has its own pictures of its rewards and its name. */
const picturesOf = (activity: number) => ({
  banner: `event_${activity}_png`,
  title: `eventname_${activity}_png`,
});

/** Longest time in ms that a page waits for its pictures. */
const PATIENCE = 800;

/** Loads the pictures in the head of an event's page, so that the page does not open without them. */
export const loadFace = (event: EventRow) =>
  new Promise<void>((done) => {
    after(PATIENCE, done);
    const { banner, title } = picturesOf(TimeHdData.instance.faceOf(...event.runs));
    loadAll([banner, title, ...clipFiles(`${event.hero}_l`)], done);
  });

type Face = Parts<{ width: number; height: number; parts: typeof eventHead }>;

/**
 * Draws the head of an event's page, see `eventHead`: the hero who presents it, what the event is about and the time
 * left. If no activity runs, it shows the next one that may come.
 */
export function showFace(
  page: Face,
  event: HubRow,
  activity: number,
  /** The events that provide name and pictures while no activity runs. */
  runs = event.runs,
  end = HuoDongData.instance.endOf(activity),
): void {
  const face = activity || (typeof runs === 'function' ? 0 : TimeHdData.instance.faceOf(...runs));
  const { banner, title } = picturesOf(face);
  page.banner.source = banner;
  page.title.source = title;
  page.veil.source = `247_json.veil${colourOf(event)}`;
  page.hero.source = `${event.hero}_l`;
  const { isEndless, intro } = ShopHallDefinition.instance.row(face);
  page.lb.text = intro;
  fitText(page.lb, 19, 15);
  page.time.visible = !isEndless;
  // Redraws everything that shows this event.
  const onEnd = () => ActivityData.instance.update++;
  countdown(page.time, end, { ...eventTime, before: TIME_LEFT, color: tint.gold, onEnd });
}

/**
 * Keeps the head of an event's page up to date, and disables the given buttons once the event is over. The server may
 * end an event early or restart it.
 */
export function followEvent(
  page: DisplayObject & Face,
  event: EventRow,
  buttons: readonly Button[] = [],
): void {
  watch(page, ActivityData.instance, 'update', () => {
    const activity = TimeHdData.instance.idOf(...event.runs);
    showFace(page, event, activity);
    for (const button of buttons) button.enabled = !TimeHdData.instance.isOver(activity);
  });
}
