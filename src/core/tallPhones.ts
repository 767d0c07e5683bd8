import { image } from '../engine';

/** How a picture goes on above and below the game on tall phones: mirrored, and stretched where it must not repeat. */
const mirrored = (source: string, y: number, stretched: number) =>
  image(source, { y, width: 640, height: 1136 * stretched, scaleY: -1, touchEnabled: false });

/** The floor of a room below the game. */
export const beneath = (source: string, stretched = 3) =>
  mirrored(source, 1135 + 1136 * stretched, stretched);

/** The sky above the game, so much longer that no cloud and no peak hangs down into it. */
export const overhead = (source: string) => mirrored(source, 1, 5);
