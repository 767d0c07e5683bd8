import { Common } from '../../core/Common';
import { ease, Picture, resources, stopTweens, tween } from '../../engine';

/** It looks like the ground of most windows, so that only what stands on it seems to appear. */
const PICTURE = 'uibg13_jpg';

let cover: Picture | undefined;

/** A picture over the whole screen that fades away, quickly at first: new screens appear out of it. */
export function showOut(): void {
  if (!cover) {
    cover = new Picture(PICTURE);
    cover.touchEnabled = false;
    // After a while it would else come a few frames late, over a screen that shows already.
    resources.keep(PICTURE);
  }
  const picture = cover;
  picture.width = Common.stageWidth;
  picture.height = Common.stageHeight;
  stopTweens(picture);
  picture.alpha = 1;
  Common.stage.addChild(picture);
  tween(picture)
    .to({ alpha: 0 }, 800, ease.quartOut)
    .call(() => picture.parent?.removeChild(picture));
}
