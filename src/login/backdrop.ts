import { Common } from '../core/Common';
import { Picture } from '../engine';

let picture: Picture | undefined;

/**
 * Keeps the picture of the loading screen there while a player connects who goes past the login screen. The
 * first scene takes its place.
 */
export function showBackdrop(): void {
  picture ??= Object.assign(new Picture('login_jpg'), { width: 640, height: 1136, touchEnabled: false });
  Common.sceneLayer.addChildAt(picture, 0);
}

export function hideBackdrop(): void {
  picture?.detach();
}
