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
/** What an event gives, and its name: each activity has its own. */
const picturesOf = (activity: number) => ({
  banner: `event_${activity}_png`,
  title: `eventname_${activity}_png`,
});

/** Whoever waits longer than this for pictures would rather see the page. */
const PATIENCE = 800;

/** Loads the face of an event, so that its page does not show without it. */
export const loadFace = (event: EventRow) =>
  new Promise<void>((done) => {
    after(PATIENCE, done);
    const { banner, title } = picturesOf(TimeHdData.instance.faceOf(...event.runs));
    loadAll([banner, title, ...clipFiles(`${event.hero}_l`)], done);
  });

type Face = Parts<{ width: number; height: number; parts: typeof eventHead }>;

/**
 * Draws the head of an event's page, see `eventHead`: who it is, what it is about and how long the activity runs. Without
 * one it shows the first that may come.
 */
export function showFace(
  page: Face,
  event: HubRow,
  activity: number,
  /** Whose name it has while none of them runs. */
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
  // Whoever shows something of it draws it anew.
  const onEnd = () => ActivityData.instance.update++;
  countdown(page.time, end, { ...eventTime, before: TIME_LEFT, color: tint.gold, onEnd });
}

/**
 * Keeps the head of an event's page as the event is, and the buttons that need it: the server may end it early, or begin
 * it anew.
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
