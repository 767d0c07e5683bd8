import { BitmapText } from 'pixi.js';
import type { Case } from '../case';
import { bareTexts, labels } from '../labels';

export default {
  name: '400 outlined labels',
  // The engine should be as fast as PixiJS alone. The 0.2 on top allow for the variation of such short times.
  limit: 1.2,
  frames: 15,
  ours: (stage) => labels(stage, 0),
  bare: (root) => bareTexts(root, (options) => new BitmapText(options), 0),
} satisfies Case;
