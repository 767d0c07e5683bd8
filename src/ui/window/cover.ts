import { Common } from '../../core/Common';
import { ease, Picture, resources, stopTweens, tween } from '../../engine';
import { TALLEST } from '../kit';
import { whenDrawn } from '../managers/arrival';

/** It looks like the ground of most windows, so that only what stands on it seems to appear. */
const PICTURE = 'uibg13_jpg';

/** The lower edge of the tallest phones. */
export const FLOOR = TALLEST.y + TALLEST.height;

let sheet: Picture | undefined;
/** Counts what it has covered: only the last one takes it away. */
let times = 0;

/** Lies below a window's place until that has loaded, so that nothing of the screen below shows through. */
export function ground(): Picture {
  return Object.assign(new Picture(PICTURE), { ...TALLEST, touchEnabled: false });
}

/** Whether the player sees nothing else. */
export const isCovered = () => sheet?.parent === Common.stage && sheet.alpha === 1;

/** A picture over the whole screen, while what it hides is not there yet. `showOut` takes it away. */
export function cover(): Picture {
  if (!sheet) {
    sheet = new Picture(PICTURE);
    sheet.touchEnabled = false;
    // After a while it would else come a few frames late, over a screen that shows already.
    resources.keep(PICTURE);
  }
  Object.assign(sheet, { ...TALLEST, width: Common.stageWidth });
  stopTweens(sheet);
  sheet.alpha = 1;
  times++;
  return Common.stage.addChild(sheet);
}

/**
 * The picture fades away as soon as the screen below can be drawn, quickly at first: new screens appear out of it.
 * `isWhole` tells whether all is there that the player must not see coming.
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
