import type { LabelOptions } from '../../engine';
import { outlined } from '../../ui/kit';

/** A label for text on the night sky. */
export const pale = (options: LabelOptions) =>
  outlined({
    height: 28,
    size: 20,
    bold: false,
    color: 0xe6ebff,
    strokeColor: 0x0a0f24,
    valign: 'middle',
    touchEnabled: false,
    ...options,
  });
