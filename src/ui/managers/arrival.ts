import { holdTaps, isSpinning, spin } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { type Load, whenLoaded } from '../../core/load';
import { after, awaitedPictures, clock, missingPictures, resources } from '../../engine';
import type { Coming } from '../anim/loadAll';
import { awaited } from './awaited';
import { showTop } from './onTop';

let stopSpinning: (() => void) | undefined;

/** So long a screen waits at most for what it can do without at first: nobody is locked in by a picture. */
const PATIENCE = 3000;

/**
 * Runs `show` when the script and the pictures of a screen have come, in the same call if they are there.
 * Asking again for the same screen takes the place of the first time. `failed` runs when its script does not come.
 * `furnish` gets what the screen begins with, such as its page: the player stays where he is for that, too, but not long.
 */
export function whenReady<T>(
  id: string,
  load: Load<T>,
  show: (it: T) => void,
  { failed, furnish }: { failed?: () => void; furnish?: (it: T) => Coming } = {},
): void {
  let script: { it: T } | undefined;
  let pictures = false;
  const arrived = () => {
    if (!script || !pictures || awaited.get(id) !== arrived) return;
    const { it } = script;
    const enter = () => {
      if (awaited.get(id) !== arrived) return;
      // The screen may have something to wait for itself: one spinner turns on.
      const stop = isSpinning() ? spin() : undefined;
      stopAwaiting(id);
      try {
        show(it);
      } finally {
        stop?.();
      }
    };
    let coming: Coming;
    try {
      coming = furnish?.(it);
    } catch (error) {
      stopAwaiting(id);
      throw error;
    }
    if (!coming) {
      enter();
      return;
    }
    coming.then(enter);
    after(PATIENCE, enter);
  };
  awaited.set(id, arrived);
  whenLoaded(
    load,
    (it) => {
      script = { it };
      arrived();
    },
    () => {
      const isWanted = awaited.get(id) === arrived;
      stopAwaiting(id);
      if (isWanted) failed?.();
    },
  );
  const hasPictures = () => {
    pictures = true;
    arrived();
  };
  if (resources.groupKeys(id).length === 0) hasPictures();
  else Common.loadManager.loadGroup(id, hasPictures);

  if (!awaited.has(id)) return;
  stopSpinning ??= spin();
  showTop();
}

const HERE = () => true;

/** The same for a screen that was open before. Only its pictures may have to be decoded again. */
export function whenPicturesAre(id: string, show: () => void, furnish?: () => Coming): void {
  whenReady(id, HERE, show, { furnish });
}

/** How often it is looked whether all can be drawn. */
const LOOK = 30;
/** What has yet to be fetched may take much longer: a screen without its land is better than none. */
const BRIEF = 1500;

/** Screens stand on a land or in a room, and these are the pictures without transparency. */
const isLand = (key: string) => key.endsWith('_jpg');

/**
 * Runs `uncover` when all can be drawn that the stage shows: what covers a screen stays until then, and taps wait.
 * At once if nothing is missing. With `isWhole` they wait for a short time also for what it asks for, and for lands that
 * are on their way.
 */
export function whenDrawn(uncover: () => void, isWhole?: () => boolean): void {
  const isComing = () => !!isWhole && (!isWhole() || awaitedPictures(Common.stage).some(isLand));
  if (missingPictures(Common.stage).length === 0 && !isComing()) {
    uncover();
    return;
  }
  const release = holdTaps();
  const start = clock.now;
  const look = () => {
    const missing = missingPictures(Common.stage);
    const passed = clock.now - start;
    if ((missing.length > 0 && passed < PATIENCE) || (passed < BRIEF && isComing())) {
      for (const picture of missing) picture.prepare().catch(() => {});
      after(LOOK, look);
      return;
    }
    release();
    uncover();
  };
  // By then it is settled which screen shows.
  after(0, look);
}

/** The screen is there, or not wanted any more: what comes late must not open it. Tells whether it was still to come. */
export function stopAwaiting(id: string): boolean {
  const wasComing = awaited.delete(id);
  if (wasComing && awaited.size === 0) {
    stopSpinning?.();
    stopSpinning = undefined;
    showTop();
  }
  return wasComing;
}
