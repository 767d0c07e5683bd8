/*
 * Lays out the four windows of the war: the map, the rankings, the hall of fame and the peak list.
 * Small builders make the parts that recur, such as cities, fight marks and table headings. The
 * skins hold only places and looks; parts that depend on the state of the war start hidden, empty
 * or without a position, and the code that uses a skin fills them in. Table headings have to stay
 * in line with the rows in `rowSkins.ts`.
 */
import { button, group, image, label, list, part, Shape, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  heading,
  hollow,
  listBox,
  mainButton,
  outlined,
  ribbon,
  sign,
  still,
  tint,
} from '../../ui/kit';
import { CountryWarPeakRender } from './CountryWarPeakRender';

/**
 * A city of the map, which can be tapped. Its label starts at 138 of 140 pixels, so the name hangs
 * below the picture. The `won` and `own` badges reach over the edges and stay hidden until someone
 * shows them.
 */
const city = (n: number, x: number, y: number) =>
  button(
    `248_json.city${n}`,
    {
      ...{ x, y, width: 150, height: 140 },
      labelStyle: {
        y: 138,
        height: 26,
        size: 19,
        bold: true,
        color: 0xfff8e6,
        stroke: 3,
        strokeColor: tint.shadow,
      },
    },
    {
      won: image('248_json.won', { x: 92, y: -8, width: 62, height: 62, visible: false, ...still }),
      own: image('248_json.own', { x: -12, y: 4, width: 52, height: 64, visible: false, ...still }),
    },
  );

/**
 * A mark without a position, since its place depends on which cities fight. The effect sits at 42,
 * 42, the centre of the 84-pixel button, and is hidden until it is needed.
 */
const watchMark = () =>
  button(
    '248_json.swords',
    { width: 84, height: 84 },
    { live: figure('gongjitexiao', { x: 42, y: 42, visible: false }) },
  );

/**
 * The group `above` is flipped and stretched by `scaleY: -4`: its image starts at y 1 and runs
 * upwards to 1 - 4 × 1348 = -5391, so it overlaps the top of the window by one pixel and leaves no
 * gap. In `map`, `lines` is an empty shape to draw on, and the two marches and two watch marks
 * have no position yet. The `touchThrough` of that group matters because it spans the window
 * without being a control itself.
 */
export const CountryWarPanelSkin = skin(640, 1136, {
  // On tall phones the land goes on above the map. Below, the map itself is long enough.
  above: group(
    { y: 1, scaleY: -4, touchEnabled: false },
    { land: image('248_map_jpg', { width: 640, height: 1348, ...still }) },
  ),
  silk: ribbon(92, 420),
  title: heading({ y: 100, x: 110, width: 420 }),
  round: outlined({ x: 120, y: 160, width: 400, height: 30, size: 22, ...centred }),
  leftBtn: button('btn_json.left', { x: 66, y: 148, width: 52, height: 52 }),
  rightBtn: button('btn_json.right', { x: 522, y: 148, width: 52, height: 52 }),
  time: outlined({ x: 120, y: 194, width: 400, height: 28, color: tint.gain, ...centred }),
  map: group(
    { touchThrough: true },
    {
      lines: part(Shape, still),
      march0: figure('chouqian1'),
      march1: figure('chouqian1'),
      country0: city(0, 56, 262),
      country1: city(1, 432, 292),
      country2: city(2, 84, 640),
      country3: city(3, 408, 598),
      watch0: watchMark(),
      watch1: watchMark(),
    },
  ),
  none: label({
    lang: 1006510,
    ...{ x: 90, y: 440, width: 460, height: 90, size: 26, bold: true, color: tint.cream, visible: false },
    ...{ stroke: 3, strokeColor: tint.lacquer, ...centred },
  }),
  ruleBtn: sign('248_json.rules', { lang: 1002202, x: 548, y: 836 }),
  rewardBtn0: sign('248_json.serverGifts', { lang: 1006541, x: 20, y: 836 }),
  rewardBtn1: sign('248_json.playerGifts', { lang: 1006542, x: 20, y: 930 }),
  number: outlined({ x: 170, y: 866, width: 300, height: 32, size: 24, color: tint.gold, ...centred }),
  btn: mainButton({ x: 210, y: 906, width: 220, height: 74 }),
});

/**
 * The heading of one column. Its `x` is that of the column within the row plus 18, the left edge
 * of the list, and its width is that of the column.
 */
const head = (lang: number, x: number, width: number, y: number) =>
  outlined({ lang, x, y, width, height: 26, size: 18, color: tint.gold, ...centred });

/** The dark strip behind the headings of a table. */
const strip = (y: number) => hollow({ x: 12, y: y - 5, width: 616, height: 36 });

/**
 * Two tables, one above the other. The upper headings fit `CountryWarRankRender1Skin`: the name
 * column at 88 gives 88 + 18 = 106, and the numbers at 318 and 458 give 336 and 476. The lower
 * ones fit `CountryWarRankRenderSkin` in the same way. Four rows of 62 with gaps of 2 take 254
 * pixels, so the upper list ends at 436, inside its ground, which ends at 450.
 */
export const CountryWarRankPanelSkin = skin(640, 1136, {
  silk0: ribbon(84, 420),
  season0: heading({ x: 110, y: 92, width: 420, size: 24 }),
  strip0: strip(146),
  h0: head(1006534, 22, 84, 146),
  h1: head(1006535, 106, 230, 146),
  h2: head(1006536, 336, 140, 146),
  h3: head(1006537, 476, 130, 146),
  ground0: image('ui_json.hollow', { x: 12, y: 174, width: 616, height: 276 }),
  servers: list({ x: 18, y: 182, layout: { type: 'vertical', gap: 2 } }),
  none0: image('ui_json.nothing', { x: 200, y: 226, width: 240, height: 150, visible: false, ...still }),
  silk1: ribbon(462, 420),
  season1: heading({ x: 110, y: 470, width: 420, size: 24 }),
  strip1: strip(524),
  p0: head(1006534, 22, 84, 524),
  p1: head(1006538, 106, 200, 524),
  p2: head(1006531, 306, 110, 524),
  p3: head(1006539, 416, 90, 524),
  p4: head(1006540, 506, 100, 524),
  ...listBox({ x: 12, y: 552, width: 616, height: 472 }),
});

/**
 * The group `hall` starts empty and just as large as the visible area; seats are added while the
 * game runs. With `canH: false` it scrolls only up and down.
 */
export const CountryWarHallSkin = skin(640, 1136, {
  silk: ribbon(92, 300),
  title: heading({ lang: 1006547, y: 100 }),
  bar: scroller(
    { x: 30, y: 160, width: 580, height: 760, canH: false },
    { hall: group({ width: 580, height: 760, touchThrough: true }, {}) },
  ),
  note0: outlined({ x: 60, y: 932, width: 520, height: 30, size: 22, color: tint.gold, ...centred }),
  note1: outlined({ x: 60, y: 966, width: 520, height: 28, ...centred }),
});

/**
 * The player's own row stands below the list, which ends at 186 + 734 = 920. It has the same `x`
 * of 18 as the rows above, so one set of headings serves both.
 */
export const CountryWarPeakPanelSkin = skin(640, 1136, {
  silk: ribbon(92, 300),
  title: heading({ lang: 1006553, y: 100 }),
  strip0: strip(158),
  h0: head(1006534, 22, 84, 158),
  h1: head(1006535, 106, 240, 158),
  h2: head(1006551, 346, 120, 158),
  h3: head(1006552, 466, 130, 158),
  ...listBox({ x: 12, y: 186, width: 616, height: 734 }),
  own: part(CountryWarPeakRender, { x: 18, y: 932 }),
});
