import { BitmapText } from 'pixi.js';
import type { Case } from '../case';
import { bareTexts, labels } from '../labels';

export default {
  name: '400 outlined labels',
  // As fast, but for what so short a time varies.
  limit: 1.2,
  frames: 15,
  ours: (stage) => labels(stage, 0),
  bare: (root) => bareTexts(root, (options) => new BitmapText(options), 0),
} satisfies Case;
