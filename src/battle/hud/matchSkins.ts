/*
 * Declares the layouts for fights between two sides: a row, the list with its heading, the
 * introduction of both sides and the result. Small helpers build the parts that occur on the left
 * and on the right, so both sides keep the same sizes. Coordinates are relative to the enclosing
 * skin or group.
 */
import { group, image, label, list, rect, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, mainButton, outlined, shade, tint } from '../../ui/kit';

const middle = { valign: 'middle' } as const;

/**
 * Sizes the skin, its `bg` and the cells alike, so the tint fills the whole row.
 */
const ROW = { width: 520, height: 30 };
const cell = (x: number, width: number, align: 'left' | 'right' | 'center') =>
  label({
    x,
    width,
    height: ROW.height,
    size: 18,
    bold: true,
    align,
    ...middle,
    stroke: 2,
    strokeColor: 0x1a0d08,
  });
/**
 * Shares its centre with the `idx` cell beside it: 4 + 13 and 2 + 15 are both 17, so the number
 * sits in the middle of the picture.
 */
const mark = (x: number) => image('248_json.248_23', { x, y: 2, width: 26, height: 26 });

/**
 * The columns mirror each other about x 260. Neighbours touch without overlap: `name0` ends at
 * 172, where `zdl0` begins, and `zdl1` ends at 348, where `name1` begins.
 */
export const CountryWarFightRenderSkin = skin(ROW.width, ROW.height, {
  bg: rect({ ...ROW, color: 0xffd27a, alpha: 0.22 }),
  icon0: mark(4),
  idx0: cell(2, 30, 'center'),
  name0: cell(36, 136, 'left'),
  zdl0: cell(172, 80, 'right'),
  zdl1: cell(268, 80, 'left'),
  name1: cell(348, 136, 'right'),
  idx1: cell(488, 30, 'center'),
  icon1: mark(490),
});

/**
 * With a width of 180 the names span 112 to 292 and 444 to 624. They meet the number cells on the
 * inside and the ends of `line` on the outside.
 */
const server = (x: number, align: 'left' | 'right') =>
  outlined({ x, y: 6, width: 180, height: 28, size: 19, color: tint.gold, align, ...middle });

/** Leaves the lower left corner free for the exit button. */
export const CountryWarFightListSkin = skin(640, 200, {
  ground: image('ui_json.hollow', { x: 102, width: 532, height: 200 }),
  name0: server(112, 'left'),
  num0: outlined({ x: 292, y: 6, width: 66, height: 28, size: 18, ...centred }),
  num1: outlined({ x: 378, y: 6, width: 66, height: 28, size: 18, ...centred }),
  name1: server(444, 'right'),
  line: image('ui_json.line', { x: 112, y: 35, width: 512, height: 4 }),
  list: list({ x: 108, y: 42, layout: { type: 'vertical', gap: 0 }, touchChildren: false }),
});

/**
 * 0 and 440 leave 240 free in the middle of the 640 wide skin, where `vsmc` stands at 320.
 */
const half = (x: number) => ({ x, width: 200, height: 300 });
const plate = () => image('ui_json.plate', { y: 214, width: 200, height: 44 });
/**
 * Has its middle at y 236, as the plate does, so both must move together.
 */
const name = () => outlined({ y: 220, width: 200, height: 32, size: 22, ...centred });

export const CountryWarStatPanelSkin = skin(640, 300, {
  bossComing: figure('', { x: 320, y: 310 }),
  group0: group(half(0), { role0: figure('', { x: 100, y: 90, scale: 0.6 }), plate0: plate(), lb0: name() }),
  group1: group(half(440), {
    role1: figure('', { x: 100, y: 90, scale: 0.6, mirrored: true }),
    plate1: plate(),
    lb1: name(),
  }),
  vsmc: figure('', { x: 320, y: 70 }),
});

/**
 * The wide labels are centred on x 320. `hurtLb` and `hurt` form a pair instead: one is aligned
 * right and ends at 310, the other begins at 322, so the gap stays the same however long the
 * number is.
 */
export const CountryWarResultSkin = skin(640, 1136, {
  bg: shade(0.74),
  glow: image('103_json.halo', { x: 70, y: 380, width: 500, height: 500, alpha: 0.6 }),
  mc: figure('', { x: 320, y: 200 }),
  nameBg: image('ui_json.plate', { x: 140, y: 330, width: 360, height: 50 }),
  nameLb: outlined({ x: 120, y: 336, width: 400, height: 38, size: 28, color: tint.gold, ...centred }),
  note1: outlined({ x: 120, y: 384, width: 400, height: 30, size: 21, ...centred }),
  role: figure('', { x: 320, y: 670, scale: 1.5 }),
  kill: image('', { x: 220, y: 790, width: 200, height: 70 }),
  hurtLb: outlined({
    x: 120,
    y: 872,
    width: 190,
    height: 34,
    size: 22,
    align: 'right',
    ...middle,
    text: '造成伤害',
  }),
  hurt: outlined({ x: 322, y: 872, width: 240, height: 34, size: 24, color: tint.lack, ...middle }),
  exitBtn: mainButton({ x: 240, y: 960, lang: 1000002 }),
  cdLb: outlined({ x: 270, y: 1030, width: 100, height: 30, size: 22, ...centred }),
});
