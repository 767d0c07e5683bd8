/*
 * Lays out the rows of the war's ranking lists and the seats of its hall of fame. The three rows
 * share one builder, which fixes the place, the picture and the name and takes the number columns
 * as an argument. The keys become the names of the parts, so the code that fills a row depends on
 * them.
 */
import { image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, still, text, tint } from '../../ui/kit';
import { likeButton } from '../likeButton';

/**
 * One number column. It is as high as the row, so `centred` puts the text in the middle of the 62
 * pixels.
 */
const value = (x: number, width: number) =>
  text({ x, width, height: 62, size: 20, bold: true, color: tint.accent, ...centred });

/** A row of a ranking, with the place, the name, and some numbers. */
const row = <T extends object>(name: { x: number; width: number }, numbers: T) => ({
  bg: image('ui_json.slip', { width: 604, height: 62 }),
  pic: image('', { x: 22, y: 8, width: 46, height: 46, ...still }),
  lb: text({ x: 4, width: 84, height: 62, size: 22, bold: true, ...centred }),
  nameLb: text({ ...name, height: 62, size: 20, bold: true, ...centred }),
  ...numbers,
});

/**
 * Columns touch without overlapping: the name ends at 88 + 230 = 318, where `num0` starts, and
 * that ends at 458, where `num1` starts. If a width changes here, the headings in `skins.ts` have
 * to follow.
 */
export const CountryWarRankRender1Skin = skin(
  604,
  62,
  row({ x: 88, width: 230 }, { num0: value(318, 140), num1: value(458, 130) }),
);

/**
 * The third number is paid for by a narrower name, 200 instead of 230. The last column ends at 488
 * + 100 = 588, still inside the 604 of the row.
 */
export const CountryWarRankRenderSkin = skin(
  604,
  62,
  row({ x: 88, width: 200 }, { num0: value(288, 110), num1: value(398, 90), num2: value(488, 100) }),
);

export const CountryWarPeakRenderSkin = skin(
  604,
  62,
  row({ x: 88, width: 240 }, { num0: value(328, 120), num1: value(448, 130) }),
);

/** A seat of the hall of fame. */
export const CountryWarHallRenerSkin = skin(216, 236, {
  ground: image('248_json.seat', { x: 8, y: 130, width: 200, height: 96, ...still }),
  vacant: image('248_json.vacant', { x: 36, y: 4, width: 144, height: 170, ...still }),
  role: figure('', { x: 108, y: 118, scale: 0.95 }),
  medal: image('', { x: 4, y: 128, width: 44, height: 44, ...still }),
  nameLb: outlined({ x: 0, y: 164, width: 216, height: 24, size: 18, ...centred }),
  mvpLb: outlined({ x: 0, y: 186, width: 216, height: 22, size: 16, color: tint.gold, ...centred }),
  btn: likeButton(64, 206),
});
