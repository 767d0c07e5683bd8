/*
 * Changes the text of 50 out of 400 labels before each frame, in the engine and in plain PixiJS.
 */
import { Text } from 'pixi.js';
import type { Case } from '../case';
import { bareTexts, labels } from '../labels';

const CHANGING = 50;

export default {
  name: `${CHANGING} of 400 labels change in every frame`,
  limit: 1,
  frames: 15,
  ours: (stage) => labels(stage, CHANGING),
  bare: (root) => bareTexts(root, (options) => new Text(options), CHANGING),
} satisfies Case;
