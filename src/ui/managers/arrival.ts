import { holdTaps, isSpinning, spin } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { type Load, whenLoaded } from '../../core/load';
import { after, awaitedPictures, clock, missingPictures, resources } from '../../engine';
import type { Coming } from '../anim/loadAll';
import { awaited } from './awaited';
import { showTop } from './onTop';

let stopSpinning: (() => void) | undefined;

/**
 * The longest wait, in ms, for things that a screen can do without at first. A missing picture must not lock the
 * player in.
 */
const PATIENCE = 3000;

/**
 * Runs `show` once the script and the pictures of a screen have loaded, in the same call if they are there. A second
 * call for the same screen replaces the first. `failed` runs if the script cannot be loaded. `furnish` loads what the
 * screen begins with, such as its page. `show` waits for that too, but not for long.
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
      // The screen may start to wait for something itself. This keeps one spinner turning.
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

/** Like `whenReady`, but for a screen that was open before. Only its pictures may have to be decoded again. */
export function whenPicturesAre(id: string, show: () => void, furnish?: () => Coming): void {
  whenReady(id, HERE, show, { furnish });
}

/** ms between two checks whether everything can be drawn. */
const LOOK = 30;
/**
 * The longest wait, in ms, for pictures that have yet to be downloaded. They may take much longer, and a screen
 * without its background is better than none.
 */
const BRIEF = 1500;

/** Whether a picture is a land or a room in which a screen stands. Those are the pictures without transparency. */
const isLand = (key: string) => key.endsWith('_jpg');

/**
 * Runs `uncover` once everything on the stage can be drawn, at once if nothing is missing. Until then taps wait, and
 * whatever covers the screen should stay. With `isWhole` it also waits a short time until that returns true, and
 * until backgrounds that are still loading have come.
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
  // The running code may still open another screen. So the first look comes after it.
  after(0, look);
}

/**
 * Stops waiting for a screen, because it is there or no longer wanted. A screen that is no longer wanted does not
 * open when it comes late. Returns whether it was still loading.
 */
export function stopAwaiting(id: string): boolean {
  const wasComing = awaited.delete(id);
  if (wasComing && awaited.size === 0) {
    stopSpinning?.();
    stopSpinning = undefined;
    showTop();
  }
  return wasComing;
}
