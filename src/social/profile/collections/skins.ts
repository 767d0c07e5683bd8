/*
 * Lays out the four collection panels, each 560 by 600, from the same few pieces: captions,
 * grounds and lists. A ground is listed before the content that stands on it, because later parts
 * are drawn on top.
 */
import { list, part, scroller, skin } from '../../../engine';
import { hollow, outlined, text, tint } from '../../../ui/kit';
import { HeroStrip } from './HeroStrip';

/**
 * The caption's text is given by its number in the language table, not as a string.
 */
const caption = (lang: number, y: number) => text({ lang, x: 16, y, width: 520, size: 22, bold: true });
const ground = (y: number, height: number) => hollow({ y, width: 560, height });
const lines = (y: number) => list({ x: 24, y, layout: { type: 'tile', columns: 2, gapX: 12, gapY: 4 } });

/**
 * Four treasures of 134 with gaps of 2 take 542, so from 9 the row ends at 551, inside the 560.
 * The strip, 112 high, ends at 152 on a ground that ends at 156.
 */
export const SingleBaoWuPanelSkin = skin(560, 600, {
  title: caption(1003935, 4),
  ground: ground(36, 120),
  strip: part(HeroStrip, { y: 40 }),
  title0: caption(1003906, 176),
  ground0: ground(208, 186),
  list: list({ x: 9, y: 218, layout: { type: 'horizontal', gap: 2 } }),
});

/**
 * Six stars make two rows of three. The second ends at 222 + 96 + 14 + 96 = 428, above the lines
 * at 450.
 */
export const SingleMingXPanelSkin = skin(560, 600, {
  title: caption(1003928, 4),
  ground: ground(36, 120),
  strip: part(HeroStrip, { y: 40 }),
  title0: caption(1003400, 176),
  ground0: ground(208, 380),
  list: list({ x: 40, y: 222, layout: { type: 'tile', columns: 3, gapX: 14, gapY: 14 } }),
  lines: lines(450),
});

export const SingleShBPanelSkin = skin(560, 600, {
  title: caption(1003922, 4),
  ground: ground(36, 156),
  bar: scroller(
    { x: 8, y: 46, width: 544, height: 136, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 0 } }) },
  ),
  title0: caption(1003923, 212),
  note: text({ lang: 1003930, x: 20, y: 250, width: 520, size: 20, color: tint.inkSoft }),
});

/**
 * The pets are drawn at 0.83 of their size to fit the lower scroller. The label at 286 stands over
 * the second column of the lines.
 */
export const SingleShenChPanelSkin = skin(560, 600, {
  title: caption(1003949, 0),
  tabsBar: scroller(
    { x: 8, y: 30, width: 544, height: 46, canV: false },
    { tabs: list({ layout: { type: 'horizontal', gap: 6 } }) },
  ),
  ground: ground(80, 160),
  bar: scroller(
    { x: 8, y: 90, width: 544, height: 144, canV: false },
    { list: list({ scaleX: 0.83, scaleY: 0.83, layout: { type: 'horizontal', gap: -2 } }) },
  ),
  title0: caption(1003950, 252),
  ground0: ground(284, 304),
  lb: outlined({ x: 24, y: 296, width: 250, size: 19, color: tint.gold }),
  lb1: outlined({ x: 286, y: 296, width: 250, size: 19, color: tint.gold }),
  lines: lines(332),
});
