import { Common } from '../../core/Common';
import { Picture, stopTweens, tween } from '../../engine';

let cover: Picture | undefined;

/** A picture over the whole screen that fades away: new screens appear out of it. */
export function showOut(): void {
  if (!cover) {
    cover = new Picture('uibg13_jpg');
    cover.touchEnabled = false;
  }
  const picture = cover;
  picture.width = Common.stageWidth;
  picture.height = Common.stageHeight;
  stopTweens(picture);
  picture.alpha = 1;
  Common.stage.addChild(picture);
  tween(picture)
    .to({ alpha: 0 }, 800)
    .call(() => picture.parent?.removeChild(picture));
}
