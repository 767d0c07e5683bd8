/*
 * Declares the layouts of the gem cells as plain data for `skin`: a single gem with captions under
 * it, and two titled rows of gems. In both rows the gems lie in a `list` inside a `scroller` that
 * has vertical scrolling turned off, so a long row moves sideways.
 */
import { group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { hollow, outlined, still, text, tint } from '../../ui/kit';

const SIDE = 90;
/**
 * Shared by `tipLb` and `wearer`, so both captions take the same place under the gem. The box is
 * wider than the cell but has the same middle: -15 + 120 / 2 = 45 = `SIDE` / 2.
 */
const below = { x: -15, y: 93, width: 120, height: 22, size: 16, align: 'center' } as const;

/** One of the places for merging, or the place of the result. */
export const GemItemRender2Skin = skin(SIDE, 116, {
  spot: image('ui_json.slot', { width: SIDE, height: SIDE }),
  gem: group(
    { width: SIDE, height: SIDE, touchChildren: false },
    {
      bg: image('ui_json.ui_51', { width: SIDE, height: SIDE }),
      pic: image('', { width: SIDE, height: SIDE }),
      lv: outlined({ x: 6, y: 4, size: 16 }),
    },
  ),
  tip: figure('', { x: 46, y: 50, ...still }),
  tipLb: outlined({ lang: 1009725, ...below, color: tint.gold, ...still }),
  wearer: outlined({ ...below, color: tint.gain, ...still }),
});

/** A group of gems in a row, below its title. */
export const GemListRenderSkin = skin(540, 166, {
  ground: image('ui_json.slip', { width: 540, height: 164, ...still }),
  title: text({ x: 20, y: 8, width: 300, height: 28, size: 20, bold: true, valign: 'middle', ...still }),
  bar: scroller(
    { x: 14, y: 42, width: 512, height: 116, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 5 } }) },
  ),
});

/**
 * `none` has the same box as `ground`, which puts its text in the middle of the frame.
 */
export const GemUnityRenderSkin = skin(500, 178, {
  title: text({ width: 300, height: 30, size: 20, bold: true, valign: 'middle', ...still }),
  ground: hollow({ y: 34, width: 500, height: 130, ...still }),
  none: outlined({
    lang: 1009743,
    y: 34,
    width: 500,
    height: 130,
    align: 'center',
    valign: 'middle',
    color: tint.cream,
    ...still,
  }),
  bar: scroller(
    { x: 10, y: 54, width: 480, height: 92, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 14 } }) },
  ),
});
