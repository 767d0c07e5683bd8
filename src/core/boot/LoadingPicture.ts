import { Container, Picture } from '../../engine';

const WIDTH = 640;
const HEIGHT = 1136;
/** Above and below the game it goes on mirrored, and so much longer that nothing shows twice. */
const STRETCHED = 3 * HEIGHT;

/** What the player sees while the game starts, over the whole of a tall phone. */
export class LoadingPicture extends Container {
  private readonly pictures = [
    { y: 1, height: STRETCHED, scaleY: -1 },
    { y: HEIGHT - 1 + STRETCHED, height: STRETCHED, scaleY: -1 },
    { height: HEIGHT },
  ].map((place) =>
    this.addChild(Object.assign(new Picture(), { width: WIDTH, touchEnabled: false, ...place })),
  );

  set source(source: string) {
    for (const picture of this.pictures) picture.source = source;
  }
}
