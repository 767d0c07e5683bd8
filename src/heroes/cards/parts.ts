import { button, image, list, type Parts, type Point, part, scroller, skin } from '../../engine';
import { hollow, nothing, outlined, redDot, tint } from '../../ui/kit';
import { StarRow } from './StarRow';

/** The default width of a card, which is then 196 high. Other sizes keep the proportions. */
const WIDTH = 140;

/**
 * The parts of a hero's card: portrait, frame, country, level, stars, type and name. `drawHeroCard` fills them.
 * Other features build their cells on them: `skin(140, 196, { ...heroCardParts(), mark: image(…) })`.
 */
export function heroCardParts(width = WIDTH) {
  const k = width / WIDTH;
  const box = (x: number, y: number, w: number, h: number) => ({
    x: x * k,
    y: y * k,
    width: w * k,
    height: h * k,
  });
  const whole = box(0, 0, 140, 196);
  return {
    bg0: image('266bg2_png', whole),
    bg1: image('', whole),
    bg2: image('266bg2_2_png', whole),
    country: image('266_json.266_23', box(8, 4, 28, 36)),
    lv: outlined({ ...box(62, 12, 66, 24), size: 20 * k, align: 'right' }),
    stars: part(StarRow, { x: 70 * k, y: 134 * k, size: 20 * k }),
    typePic: image('ui_json.ui_ty11', box(8, 158, 30, 30)),
    // Names of three characters just fit between the type and the ornament in the corner.
    nameLb: image('', box(37, 159, 84, 28)),
  };
}

const CardSkin = skin(0, 0, heroCardParts());
export interface HeroCard extends Parts<typeof CardSkin> {}

export const RoleAllRenderSkin = skin(140, 196, { ...heroCardParts(), note: redDot(125, -9) });

export const RoleAllRender2Skin = skin(140, 196, {
  ...heroCardParts(),
  hpBg: image('ui_json.barBg', { x: 12, y: 119, width: 116, height: 14 }),
  hp0: image('ui_json.barRed', { x: 15, y: 121, width: 110, height: 10 }),
  dim: image('ui_json.shade', { width: 140, height: 196, alpha: 0.4 }),
  img: image('204_json.204_7', { x: 20, y: 62, width: 100, height: 40 }),
  img0: image('266_json.fallen', { x: 20, y: 62, width: 100, height: 50 }),
});

export const RoleAllTabRenderSkin = skin(100, 56, {
  btn: button('266_json.266_4', {
    width: 100,
    height: 56,
    labelStyle: { size: 22, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
  }),
});

interface GridPlaces {
  y: number;
  height: number;
  tabsY: number;
  order: Point;
  arrow: Point;
  /** For a grid within the frame of a popup: the x of the frame's centre. */
  framed?: number;
}

/**
 * Where the ground, the scroller and the four columns of cards go: over the whole screen, or within a popup's frame.
 */
export const gridPlaces = (y: number, height: number, framed?: number) => {
  const scale = framed ? 0.95 : 1;
  const [x, width] = framed ? [framed - 296, 592] : [6, 628];
  return {
    ground: { x, y, width, height },
    bar: { x: x + 4, y: y + 8, width: width - 8, height: height - 16, canH: false },
    list: {
      x: 5,
      y: 8,
      scaleX: scale,
      scaleY: scale,
      layout: { type: 'tile', columns: 4, gapX: 15, gapY: 18 },
    },
  } as const;
};

/** The button that changes the order of the grid. */
const orderParts = (x: number, y: number) => ({
  img3: image('ui_json.label', { x, y, width: 136, height: 46 }),
  img2: image('note_json.note16', { x: x + 8, y: y + 6, width: 34, height: 34 }),
  lb1: outlined({ x: x + 46, y, width: 84, height: 46, align: 'center', valign: 'middle' }),
});

/**
 * The parts of a `HeroGrid`: four columns between y and y + height, the tabs of the countries, the button for the
 * order, and the arrow.
 */
export const heroGridParts = ({ y, height, tabsY, order, arrow, framed }: GridPlaces) => {
  const places = gridPlaces(y, height, framed);
  return {
    gridBg: hollow(places.ground),
    bar: scroller(places.bar, { list0: list(places.list) }),
    none: nothing(y + height / 2 - 90),
    img1: button('btn_json.down', { ...arrow, width: 52, height: 52 }),
    list: list({ x: 58, y: tabsY, layout: { type: 'horizontal', gap: 6 } }),
    ...orderParts(order.x, order.y),
  };
};

const GridSkin = skin(
  0,
  0,
  heroGridParts({ y: 0, height: 0, tabsY: 0, order: { x: 0, y: 0 }, arrow: { x: 0, y: 0 } }),
);
type AllGridParts = Parts<typeof GridSkin>;
/** A second grid on the same screen needs neither the tabs nor the button for the order. */
export type HeroGridParts = Pick<AllGridParts, 'bar' | 'list0' | 'none' | 'img1'> & Partial<AllGridParts>;
