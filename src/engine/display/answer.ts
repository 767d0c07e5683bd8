import type { DisplayObject } from './DisplayObject';

/** The `light` of an object under a finger. */
const TOUCHED = 0xc8c8c8;
const UNTOUCHED = 0xffffff;
/** Longest side of a button, in points. */
const LARGEST_BUTTON = 300;

/** Whether the object is too large for a button, such as a page that hears every tap. */
export const isPage = ({ width, height }: DisplayObject) => Math.max(width, height) > LARGEST_BUTTON;

/** Darkens an object until the finger that has just come down on it is lifted. */
export function answerFinger(object: DisplayObject): void {
  const release = () => {
    object.light = UNTOUCHED;
    object.off('end', release).off('endOutside', release);
  };
  object.light = TOUCHED;
  object.on('end', release).on('endOutside', release);
}

/**
 * Darkens the object that will hear the tap. So the player sees at once that they touched something, even if it is no
 * button.
 */
export function answerOn(path: readonly DisplayObject[]): void {
  const object = path.find((one) => one.hears('tap') || one.hears('begin'));
  // An object that listens for `begin` answers in its own way.
  if (!object || object.hears('begin') || isPage(object)) return;
  answerFinger(object);
}
