/*
 * Lays out the equipment popup and the explanation beside it as nested parts. Positions inside a
 * block count from the block's own corner; the blocks get their `y` at run time from
 * `EquipMessagePanel`, which also sets the height of `body`. The anchors on `box` tie the frame to
 * all four sides of `body`, so it grows and shrinks along. Several numbers depend on each other:
 * the covers of the set step by 124, which is their width of 90 plus the list's gap of 34, and
 * start at the list's own `x` of 39.
 */
import { bitmapLabel, button, group, image, list, type PartList, part, rect, skin } from '../../engine';
import {
  closeButton,
  heading,
  lineText,
  outlined,
  plainButton,
  shade,
  still,
  text,
  tint,
} from '../../ui/kit';
import { EquipBtnRender1 } from '../equipment/EquipBtnRender';

/**
 * With `body` at `x` 50 this leaves 50 on both sides of the 640 wide screen.
 */
const WIDTH = 540;
/**
 * Margin on both sides of the content, which leaves 540 - 2 * 32 = 476 for `INNER`.
 */
const LEFT = 32;
const INNER = WIDTH - 2 * LEFT;

/**
 * A function, so that each block gets an image description of its own instead of sharing one.
 */
const rule = () => image('ui_json.line', { x: LEFT, width: INNER, height: 6, alpha: 0.7, ...still });
/**
 * `lang` is the number of the text. At `y` 10 the heading stays below the rule, and the content of
 * the blocks that use it starts at 42 or lower.
 */
const caption = (lang: number) =>
  lineText({ lang, x: LEFT, y: 10, width: 300, size: 21, bold: true, color: 0x9a3324 });
/** A block of the popup. `EquipMessagePanel` puts the blocks below one another. */
const block = <P extends PartList>(height: number, parts: P) =>
  group({ width: WIDTH, height, touchThrough: true }, parts);

/**
 * Stars are 28 wide and step by 30, so the four start at 146, 176, 206 and 236. The popup shows
 * the first few of them, counted from the left.
 */
const star = (i: number) =>
  image('ui_json.star', { x: 146 + 30 * i, y: 114, width: 28, height: 28, ...still });
/**
 * The icon for row `i`. The step of 30 is shared with `random` and `most` and has to equal `LINE`
 * in `EquipMessagePanel`, which computes the block's height from it. The source starts empty and
 * is set for each piece.
 */
const sign = (i: number) => image('', { x: LEFT, y: 30 * i + 1, width: 26, height: 26, ...still });
/**
 * Starts 34 from the margin to clear the 26 wide icon, and ends at 286, just before `most` begins
 * at 290.
 */
const random = (i: number) => lineText({ x: LEFT + 34, y: 30 * i, width: 220, color: tint.good });
/**
 * Aligned to the right, with its edge at 290 + 218 = 508, which is `WIDTH` minus the margin.
 */
const most = (i: number) =>
  lineText({ x: 290, y: 30 * i, width: 218, size: 18, color: tint.inkSoft, align: 'right' });
/** Darkens a piece of the set that the hero does not wear. */
const dim = (i: number) =>
  rect({ x: 39 + 124 * i, y: 46, width: 90, height: 90, color: tint.shadow, alpha: 0.6, ...still });

/** The box is as high as its visible blocks. */
export const EquipMessagePanelSkin = skin(640, 1136, {
  bg: shade(),
  body: group(
    { x: 50, y: 300, width: WIDTH, height: 500 },
    {
      box: image('ui_json.panel', {
        width: WIDTH,
        height: 500,
        slice: [40, 40, 40, 40],
        anchor: { left: 0, right: 0, top: 0, bottom: 0 },
      }),
      silk: image('ui_json.ribbon', { x: 110, y: -20, width: 320, height: 58 }),
      tetle: heading({ lang: 1001518, x: 110, y: -12 }),
      btn3: closeButton(WIDTH - 40, -16),

      head: block(152, {
        equip: part(EquipBtnRender1, { x: LEFT, y: 50 }),
        lb0: lineText({ x: 146, y: 48, width: 350, height: 34, size: 25, bold: true }),
        power: image('ui_json.power', { x: 146, y: 86, width: 62, height: 24, ...still }),
        zdl: bitmapLabel({
          x: 216,
          y: 84,
          scaleX: 0.85,
          scaleY: 0.85,
          width: 200,
          height: 32,
          font: 'font1_fnt',
          valign: 'middle',
          ...still,
        }),
        starPic0: star(0),
        starPic1: star(1),
        starPic2: star(2),
        starPic3: star(3),
        suo: image('203_json.203_2_15', { x: 458, y: 84, width: 50, height: 50, touchEnabled: true }),
      }),
      growth: block(76, {
        rule0: rule(),
        title0: caption(1001750),
        lb1: lineText({ x: LEFT, y: 42, width: 230 }),
        lb2: lineText({ x: 276, y: 42, width: 230 }),
      }),
      basic: block(74, {
        rule1: rule(),
        title1: caption(1001751),
        intro: button('btn_json.help', { x: 470, y: 10, width: 38, height: 38 }),
        lb3: lineText({ x: LEFT, y: 42, width: 230 }),
        lb4: lineText({ x: 276, y: 42, width: 190 }),
      }),
      random: block(120, {
        sign0: sign(0),
        sign1: sign(1),
        sign2: sign(2),
        sign3: sign(3),
        rlb0: random(0),
        rlb1: random(1),
        rlb2: random(2),
        rlb3: random(3),
        most0: most(0),
        most1: most(1),
        most2: most(2),
        most3: most(3),
      }),
      suit: block(236, {
        rule2: rule(),
        title2: caption(1001164),
        list: list({
          x: 39,
          y: 46,
          layout: { type: 'horizontal', gap: 34 },
          touchEnabled: false,
          touchChildren: false,
        }),
        dim1: dim(0),
        dim2: dim(1),
        dim3: dim(2),
        dim4: dim(3),
        suitLb0: lineText({ x: LEFT, y: 170, width: INNER, size: 19 }),
        suitLb1: lineText({ x: LEFT, y: 200, width: INNER, size: 19 }),
      }),
      story: block(80, {
        rule3: rule(),
        title3: caption(1001521),
        lb5: text({ x: LEFT, y: 44, width: INNER, size: 19, lineSpacing: 6, color: tint.inkSoft, ...still }),
      }),
      buttons: block(74, {
        btn0: plainButton({ lang: 1001726, x: 70, y: 8 }),
        btn1: plainButton({ lang: '更换', x: 310, y: 8 }),
      }),
    },
  ),
});

/** Explains the attributes, beside the popup's own text. */
export const EquipPzhPanlSkin = skin(640, 1136, {
  bg: shade(0),
  note: group(
    { x: 80, y: 400, width: 480, height: 220, ...still },
    {
      ground: rect({ x: 4, y: 4, width: 472, height: 212, color: tint.shadow, alpha: 0.9 }),
      plate: image('ui_json.hollow', { width: 480, height: 220 }),
      lb0: outlined({ lang: 1001753, x: 24, y: 16, width: 432, size: 22, color: tint.gold }),
      lb1: outlined({ lang: 1001755, x: 24, y: 50, width: 432, size: 18 }),
      lb2: outlined({ lang: 1001754, x: 24, y: 82, width: 432, size: 18, lineSpacing: 8 }),
    },
  ),
});
