import { LoadingComponent } from '../core/boot/LoadingComponent';
import { LoadingPicture } from '../core/boot/LoadingPicture';
import { Common } from '../core/Common';

/** Keeps the picture of the loading screen behind everything until the first scene after the login has come. */
export function showBackdrop(): void {
  const { picture: source, instance } = LoadingComponent;
  const picture = () => Object.assign(new LoadingPicture(), { source, y: instance.y });
  Common.scene.backdrop ??= Common.stage.addChildAt(picture(), 0);
}
