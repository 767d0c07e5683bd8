/*
 * Lays out the realm's own window, the choice of a difficulty and the news that a run has ended.
 * The window holds two groups of full size in the same place, one with the chapters to choose and
 * one with the map of the current run, so only one of them should be visible at a time. Larger
 * pieces with their own behaviour, the map and the three difficulties, are put in as components
 * through `part`. As in the popups, later parts lie over earlier ones.
 */
import { button, group, image, label, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  closeButton,
  heading,
  hollow,
  mainButton,
  outlined,
  shade,
  sign,
  still,
  tint,
} from '../../ui/kit';
import { MiJingNanduRender } from './MiJingNanduRender';
import { MiJingPanel } from './MiJingPanel';

/**
 * Size of the cell and of the three pictures that cover it. Two cards with the gap of 20 fill the
 * chapter list exactly, 2 * 290 + 20 = 600, so a wider card would break the two columns.
 */
const CARD = { width: 290, height: 400 };

/** A chapter to choose, shown as a gate with a view of its land. */
export const MiJingMainRenderSkin = skin(CARD.width, CARD.height, {
  btn: image('', CARD),
  btn0: image('263_json.more', CARD),
  pic: image('263_json.dim', { ...CARD, ...still }),
  plate: image('ui_json.ribbon', { x: 15, y: 318, width: 260, height: 56, ...still }),
  lb: heading({ x: 15, y: 325, width: 260, size: 26, ...still }),
  pic0: image('ui_json.lock', { x: 121, y: 130, width: 48, height: 58, ...still }),
  lb0: outlined({ x: 15, y: 200, width: 260, height: 34, size: 22, ...centred, ...still }),
});

/**
 * Places a sign in the bottom row by its number from 0 to 3. They start at 30, 192, 354 and 516,
 * and the last ends at 516 + 94 = 610, so both sides keep 30 free. A fifth would lie outside the
 * stage.
 */
const way = (picture: string, place: number, lang: number) =>
  sign(`263_json.${picture}`, { lang, x: 30 + place * 162, y: 1050, width: 94, height: 76 });

/**
 * The mist at the foot is flipped by its negative `scaleY` and is therefore drawn upwards from its
 * `y`: it covers 848 to 1348. Like the mist at the head, it reaches 212 beyond the stage. Both
 * mists come after the map and before the signs, so they veil the map's edges but not the buttons.
 */
export const MiJingModuleSkin = skin(640, 1136, {
  chapters: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      timePlate: image('ui_json.plate', { x: 120, y: 92, width: 400, height: 52, ...still }),
      time: outlined({ x: 120, y: 92, width: 400, height: 52, size: 24, ...centred, ...still }),
      bar0: scroller(
        { x: 20, y: 168, width: 600, height: 860, canH: false },
        {
          list: list({ layout: { type: 'tile', columns: 2, gapX: 20, gapY: 24 } }),
        },
      ),
    },
  ),
  run: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      map: part(MiJingPanel, {}),
      head: image('263_json.mist', { y: -212, width: 640, height: 390, ...still }),
      foot: image('263_json.mist', { y: 1348, width: 640, height: 500, scaleY: -1, ...still }),
      allGroup: group(
        { x: 340, y: 4, width: 296, height: 84, ...still },
        {
          box: image('ui_json.label', { width: 296, height: 80 }),
          nameLb: outlined({ y: 6, width: 296, height: 36, size: 24, color: tint.gold, ...centred }),
          time0: outlined({ y: 42, width: 296, height: 30, size: 18, ...centred }),
        },
      ),
      ruleBtn: way('rules', 0, 1007725),
      bagBtn: way('bag', 1, 1007726),
      lvBtn: way('buffs', 2, 1007708),
      roleBtn: way('heroes', 3, 1007774),
    },
  ),
});

/** The choice of a chapter's difficulty, shown as a path that leads up through three gates. */
export const MiJingXzTipSkin = skin(640, 1136, {
  bg: shade(0.7),
  box: image('263_path_jpg', { x: 20, y: 90, width: 600, height: 950 }),
  silk: image('ui_json.ribbon', { x: 160, y: 70, width: 320, height: 58 }),
  lb0: heading({ y: 78 }),
  mainBtn: button('btn_json.home', { x: 14, y: 76, width: 52, height: 52 }),
  closeBtn: closeButton(574, 76),
  easy: part(MiJingNanduRender, { x: 350, y: 500 }),
  hard: part(MiJingNanduRender, { x: 60, y: 330 }),
  worst: part(MiJingNanduRender, { x: 330, y: 140 }),
  ground: hollow({ x: 44, y: 752, width: 552, height: 170 }),
  lb: outlined({ lang: 1007766, x: 60, y: 760, width: 520, height: 30, size: 20, ...centred }),
  bar: scroller(
    { x: 56, y: 796, width: 528, height: 122, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 10 } }) },
  ),
  btn: mainButton({ lang: 1007767, x: 210, y: 942, width: 220, height: 70 }),
});

/**
 * Title and text both have to fit on the plate, which runs from 570 to 720; the text ends at 632 +
 * 60 = 692. The effect is listed before the plate and so appears behind it.
 */
export const MiJingEndTipSkin = skin(640, 1136, {
  dim: shade(0.84),
  effect: figure('', { x: 320, y: 500 }),
  img: image('ui_json.plate', { y: 570, width: 640, height: 150, ...still }),
  title: heading({ lang: 1007768, y: 578, size: 32 }),
  lb: label({ x: 60, y: 632, width: 520, height: 60, size: 24, color: tint.cream, ...centred }),
});
