import { Component, image, type Parts, skin } from '../../engine';
import { beneath, overhead } from '../tallPhones';

const LoadingPictureSkin = skin(640, 1136, {
  above: overhead(''),
  below: beneath(''),
  middle: image('', { width: 640, height: 1136, touchEnabled: false }),
});

export interface LoadingPicture extends Parts<typeof LoadingPictureSkin> {}

/** The picture that shows while the game starts. It covers the whole of a tall phone. */
export class LoadingPicture extends Component {
  static override readonly skin = LoadingPictureSkin;

  set source(source: string) {
    for (const picture of [this.above, this.below, this.middle]) picture.source = source;
  }
}
