import { image } from '../engine';

/** Continues a picture above or below the game on tall phones: mirrored, and stretched where it must not repeat. */
const mirrored = (source: string, y: number, stretched: number) =>
  image(source, { y, width: 640, height: 1136 * stretched, scaleY: -1, touchEnabled: false });

/** Continues the floor of a room below the game. */
export const beneath = (source: string, stretched = 3) =>
  mirrored(source, 1135 + 1136 * stretched, stretched);

/** Continues the sky above the game, stretched so far that no upside-down cloud or peak shows. */
export const overhead = (source: string) => mirrored(source, 1, 5);
