import { Common } from '../../core/Common';
import { ease, Picture, resources, stopTweens, tween } from '../../engine';
import { TALLEST } from '../kit';
import { whenDrawn } from '../managers/arrival';

/** This picture looks like the ground of most windows, so that only what stands on it seems to appear. */
const PICTURE = 'uibg13_jpg';

/** The y of the lower edge on the tallest phones. */
export const FLOOR = TALLEST.y + TALLEST.height;

let sheet: Picture | undefined;
/** Counts the calls of `cover`. Only the fade that belongs to the last call removes the cover. */
let times = 0;

/** A picture below a window's background. Until that has loaded, it keeps the screen below from showing through. */
export function ground(): Picture {
  return Object.assign(new Picture(PICTURE), { ...TALLEST, touchEnabled: false });
}

/** Whether the cover hides the whole screen. */
export const isCovered = () => sheet?.parent === Common.stage && sheet.alpha === 1;

/** Covers the whole screen with a picture while the next screen loads. `showOut` removes it. */
export function cover(): Picture {
  if (!sheet) {
    sheet = new Picture(PICTURE);
    sheet.touchEnabled = false;
    // Otherwise the picture would be unloaded after a while. It would then come a few frames late, over a screen that
    // already shows.
    resources.keep(PICTURE);
  }
  Object.assign(sheet, { ...TALLEST, width: Common.stageWidth });
  stopTweens(sheet);
  sheet.alpha = 1;
  times++;
  return Common.stage.addChild(sheet);
}

/**
 * Covers the screen, and lets the cover fade as soon as the screen below can be drawn. New screens appear that way.
 * `isWhole` returns true once everything is there that the player must not see loading.
 */
export function showOut(isWhole = () => true): void {
  const picture = cover();
  const mine = times;
  whenDrawn(() => {
    if (mine !== times) return;
    tween(picture)
      .to({ alpha: 0 }, 800, ease.quartOut)
      .call(() => picture.detach());
  }, isWhole);
}
