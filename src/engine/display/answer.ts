import type { DisplayObject } from './DisplayObject';

/** The light on what lies under a finger. */
const TOUCHED = 0xc8c8c8;
const UNTOUCHED = 0xffffff;
/** In points. */
const LARGEST_BUTTON = 300;

/** Whether this is too large for a button: a page that hears every tap. */
export const isPage = ({ width, height }: DisplayObject) => Math.max(width, height) > LARGEST_BUTTON;

/** Makes an object darker as long as the finger stays that has just come down on it. */
export function answerFinger(object: DisplayObject): void {
  const release = () => {
    object.light = UNTOUCHED;
    object.off('end', release).off('endOutside', release);
  };
  object.light = TOUCHED;
  object.on('end', release).on('endOutside', release);
}

/** The player sees at once that he has touched something, also where it is no button. */
export function answerOn(path: readonly DisplayObject[]): void {
  const object = path.find((one) => one.hears('tap') || one.hears('begin'));
  // Who hears how a touch begins answers in his own way.
  if (!object || object.hears('begin') || isPage(object)) return;
  answerFinger(object);
}
