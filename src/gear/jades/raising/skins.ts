/*
 * Lays out the two popups that raise a jade and celebrate its new star, both on an area of 640 by
 * 1136. The panels take their members from these skins through `Parts`, so the keys here are the
 * names that the panel code uses, even for parts inside a group.
 */
import { group, image, type LabelOptions, part, skin } from '../../../engine';
import { StarSlots } from '../../../heroes/growth/StarSlots';
import { figure } from '../../../ui/anim/Figure';
import { feedParts } from '../../../ui/feeding/feedParts';
import {
  centred,
  heading,
  outlined,
  plainButton,
  redDot,
  shade,
  still,
  text,
  tint,
  viewTab,
} from '../../../ui/kit';
import { JadeRender1 } from '../JadeRender1';

const TABS = 40;
const TAB = { y: 128, width: 116, height: 48 };

/**
 * The given options come last and replace the defaults, as `cost0` does with its size of 22
 * instead of 20.
 */
const note = (options: LabelOptions) =>
  text({ x: 100, width: 440, height: 28, size: 20, ...centred, ...still, ...options });

/** The levels and stars of a jade: the jade itself above, and what can be fed to it below. */
export const JadeUpPanelSkin = skin(640, 1136, {
  ...feedParts(TABS),
  btnT0: viewTab({ lang: 1009145, x: 34, ...TAB }),
  btnT1: viewTab({ lang: 1009146, x: 156, ...TAB }),
  replaceBtn: plainButton(
    { lang: '更换', x: 500, y: 126, width: 108, height: 50 },
    { replaceNote: redDot(88, -6) },
  ),
  jade: part(JadeRender1, { x: 266, y: 250, scaleX: 1.2, scaleY: 1.2 }),
  arrow: image('ui_json.becomes', { x: 298, y: 282, width: 44, height: 44, ...still }),
  next: part(JadeRender1, { x: 396, y: 250, scaleX: 1.2, scaleY: 1.2 }),
  cost0: note({ y: 372, size: 22, bold: true }),
  cost1: note({ y: 402, color: tint.inkSoft }),
});

/**
 * One row that compares an attribute before and after. The arrow is 32 high in a row of 56, so an
 * offset of 12 centres it.
 */
const line = (y: number) => ({
  ground: image('ui_json.label', { x: 60, y, width: 520, height: 56, alpha: 0.75, ...still }),
  before: outlined({ x: 76, y, width: 230, height: 56, size: 24, ...centred, ...still }),
  arrow: image('ui_json.becomes', { x: 304, y: y + 12, width: 32, height: 32, ...still }),
  after: outlined({ x: 336, y, width: 230, height: 56, size: 24, color: tint.gain, ...centred, ...still }),
});
/**
 * The rows are 56 high and start 68 apart, which leaves a gap of 12.
 */
const [first, second] = [line(640), line(708)];

/**
 * Each row is split into a left group, `img1` or `img2`, and a right group, `lc1` or `lc2`,
 * because the panel hides them and lets them appear separately. A part that should appear with a
 * row belongs in one of these groups.
 */
export const JadeStarUpPanelSkin = skin(640, 1136, {
  bg1: shade(0.84),
  eft: figure('', { x: 320, y: 230 }),
  group: group({ ...still }, { stars: part(StarSlots, { x: 131, y: 530, size: 62 }) }),
  group1: group(
    { ...still },
    {
      jade: part(JadeRender1, { x: 257, y: 330, scaleX: 1.4, scaleY: 1.4 }),
      nameLb: heading({ y: 476 }),
    },
  ),
  img1: group({ ...still }, { ground0: first.ground, lb1: first.before }),
  lc1: group({ ...still }, { arrow0: first.arrow, after0: first.after }),
  img2: group({ ...still }, { ground1: second.ground, lb2: second.before }),
  lc2: group({ ...still }, { arrow1: second.arrow, after1: second.after }),
  img: image('ui_json.line', { x: 120, y: 802, width: 400, height: 8, ...still }),
  title: heading({ lang: 1002027, y: 816, size: 22, color: tint.cream }),
});
