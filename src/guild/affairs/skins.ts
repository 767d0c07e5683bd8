/*
 * Lays out the panels and rows of the halls, the guild's levels and the ranking. The keys of each
 * skin become the typed parts that its component reads, so renaming a key means changing the
 * component too. HallBar and CountryPhRender are used while these constants are being built; they
 * keep their skins in their own files, since importing this one back would make a cycle that could
 * leave them undefined here.
 */
import { image, list, part, skin } from '../../engine';
import {
  centred,
  goodButton,
  hollow,
  listBox,
  mainButton,
  outlined,
  plainButton,
  redDot,
  sheet,
  stepper,
  still,
  text,
  thingParts,
  tint,
} from '../../ui/kit';
import { CountryPhRender } from './CountryPhRender';
import { HallBar } from './HallBar';

/** Width of a segment of the bar below the chests. Each of the five segments ends at a chest. */
const SEGMENT = 104;
/**
 * The filled part at full length: 5 * 104 - 4 = 516, which leaves 2 pixels of the background free
 * at each end.
 */
export const RATE = 5 * SEGMENT - 4;
/**
 * Left edge of that bar. The chests are placed from it as well, so they move along with it.
 */
const BAR = 44;

/** A counter at the top, below the marquee. */
const counter = (x: number) => ({
  plate: image('ui_json.label', { x, y: 97, width: 296, height: 32 }),
  words: outlined({ x: x + 48, y: 97, width: 236, height: 32, valign: 'middle', color: tint.gold }),
});
/**
 * The first counter ends at 20 + 296 = 316 and the second starts at 324. That leaves 8 pixels
 * between them and 20 at both edges of the 640 wide panel.
 */
const [left, right] = [counter(20), counter(324)];

/**
 * The chest list starts at 44 + 104 - 48 = 100 with a gap of 8. Cells 96 wide are thus centred on
 * 148, 252 and so on, where the segments of the bar end. Another cell width needs new numbers for
 * both.
 */
export const CountryGXPanelSkin = skin(640, 1136, {
  plate0: left.plate,
  icon0: image('devote_png', { x: 26, y: 94, width: 38, height: 38 }),
  lb1: left.words,
  plate1: right.plate,
  icon1: image('honour_png', { x: 330, y: 94, width: 38, height: 38 }),
  lb0: right.words,
  list: list({ x: 20, y: 132, layout: { type: 'vertical', gap: 4 } }),
  slip: sheet({ x: 12, y: 800, width: 616, height: 222 }),
  lb5: text({ lang: 1006451, x: 30, y: 811, width: 580, height: 26, size: 20, bold: true, ...centred }),
  lb6: text({
    lang: 1006452,
    x: 30,
    y: 837,
    width: 580,
    height: 22,
    size: 17,
    ...centred,
    color: tint.inkSoft,
  }),
  rateBg: image('ui_json.barBg', { x: BAR, y: 982, width: 5 * SEGMENT, height: 22 }),
  rate: image('ui_json.barGold', { x: BAR + 2, y: 984, width: RATE, height: 18 }),
  chests: list({ x: BAR + SEGMENT - 48, y: 862, layout: { type: 'horizontal', gap: SEGMENT - 96 } }),
});

/**
 * HallBar is 266 wide, so from 322 it ends at 588, within the row's 600.
 */
export const CountryGXRenderSkin = skin(600, 218, {
  bg: image('250_bg1_jpg', { width: 600, height: 218 }),
  plate: image('ui_json.label', { x: 10, y: 10, width: 200, height: 44 }),
  nameLb: outlined({ x: 10, y: 10, width: 200, height: 44, size: 26, color: tint.gold, ...centred }),
  hp: part(HallBar, { x: 322, y: 20 }),
  ground: hollow({ x: 10, y: 108, width: 406, height: 100 }),
  list: list({ x: 18, y: 113, layout: { type: 'horizontal', gap: 10 } }),
  btn: mainButton({ lang: 1006440, x: 430, y: 128, width: 156 }, { note: redDot(140, -6) }),
});

export const CountryUsePanlSkin = skin(640, 1136, {
  ...thingParts(1006463, { title: 1006459, height: 470 }),
  counter: stepper(652),
});

/** Width of the bar with the guild's progress. */
export const LEVEL = 450;

/**
 * The track is 4 wider and 4 higher than the bar and starts 2 pixels earlier both ways, which
 * gives an even border. The panel computes the fill from LEVEL, so both must use that constant.
 */
export const CountryLvPanelSkin = skin(640, 1136, {
  slip: image('ui_json.slip', { x: 12, y: 84, width: 616, height: 116 }),
  badge: image('6_json.level', { x: 34, y: 98, width: 88, height: 88 }),
  lv: outlined({ x: 34, y: 98, width: 88, height: 88, size: 38, color: tint.gold, ...centred }),
  tit: text({ x: 146, y: 100, width: 440, height: 34, size: 26, bold: true, valign: 'middle' }),
  track: image('ui_json.barBg', { x: 144, y: 146, width: LEVEL + 4, height: 28 }),
  hp: image('ui_json.barGold', { x: 146, y: 148, width: LEVEL, height: 24 }),
  lb: outlined({ x: 144, y: 146, width: LEVEL + 4, height: 28, size: 18, ...centred }),
  ...listBox({ x: 12, y: 206, width: 616, height: 816 }),
});

/**
 * lb0, btn0 and done share the space on the right, because the renderer shows one of them at a
 * time.
 */
export const CountryLvRenderSkin = skin(604, 150, {
  bg: image('ui_json.slip', { width: 604, height: 150 }),
  nameLb: text({ x: 24, y: 12, width: 160, height: 30, size: 24, bold: true, valign: 'middle' }),
  lb: text({ x: 190, y: 12, width: 390, height: 30, size: 19, color: tint.good, valign: 'middle' }),
  list: list({ x: 22, y: 52, scaleX: 0.92, scaleY: 0.92, layout: { type: 'horizontal', gap: 10 } }),
  lb0: text({ lang: 1006449, x: 436, y: 62, width: 150, height: 62, color: tint.inkSoft, ...centred }),
  btn0: goodButton({ lang: 1004201, x: 436, y: 62, width: 150 }),
  done: image('ui_json.done', { x: 444, y: 54, width: 130, height: 80, ...still }),
});

/**
 * A column's heading. All end at 134 + 30 = 164, just above the list box at 166.
 */
const head = (lang: number, x: number, width: number) =>
  outlined({ lang, x, y: 134, width, height: 30, color: tint.gold, ...centred });

/**
 * The list box ends at 166 + 748 = 914, and the player's own row follows at 926, outside the box,
 * so it does not scroll with the members.
 */
export const CountryPhPanelSkin = skin(640, 1136, {
  lb0: outlined({ lang: 1006443, x: 24, y: 86, width: 430, height: 44, size: 18, valign: 'middle' }),
  btn: plainButton({ lang: 1006407, x: 466, y: 84, width: 160, height: 48, labelStyle: { size: 20 } }),
  lb1: head(1006446, 18, 104),
  lb2: head(1006447, 170, 200),
  lb3: head(1006462, 438, 168),
  ...listBox({ x: 12, y: 166, width: 616, height: 748 }),
  own: part(CountryPhRender, { x: 18, y: 926 }),
});
