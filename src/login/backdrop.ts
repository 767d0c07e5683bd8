import { LoadingComponent } from '../core/boot/LoadingComponent';
import { Common } from '../core/Common';
import { Picture } from '../engine';

let picture: Picture | undefined;

/**
 * Keeps the picture of the loading screen there while a player connects who goes past the login screen. The
 * first scene takes its place.
 */
export function showBackdrop(): void {
  const { picture: source } = LoadingComponent;
  picture ??= Object.assign(new Picture(source), { width: 640, height: 1136, touchEnabled: false });
  Common.sceneLayer.addChildAt(picture, 0);
}

export function hideBackdrop(): void {
  picture?.detach();
}
