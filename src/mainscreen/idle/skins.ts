/*
 * Describes the panels around idle fighting as plain data: where each part stands, how large it is
 * and which text or picture it starts with. Nothing here moves, listens or reads the game's state.
 * Small builders return the pieces that recur, and the skins spread them or place them under their
 * own keys. Those keys are the names by which a component typed with Parts reaches its parts, so
 * renaming one breaks the code that uses it. Positions count within the parent group.
 */
import { group, image, list, type Part, type Picture, rect, scroller, skin } from '../../engine';
import {
  centred,
  goodButton,
  heading,
  hollow,
  mainButton,
  outlined,
  panelBox,
  popupFrame,
  ribbon,
  shade,
  still,
  text,
  tint,
} from '../../ui/kit';

/** The chest and its keeper stand on the left, and its content on the right. */
const frame = (lang: number, height: number) => ({
  ...popupFrame({ x: 36, y: 330, width: 568, height }, { shade: 'bg1', close: 'btn', lang }),
  camp: image('idle_json.camp', { x: 66, y: 392, width: 204, height: 336 }),
});
/**
 * A grid that scrolls only up and down. Three columns with two gaps of 7 leave 90 for a tile: 3 *
 * 90 + 2 * 7 = 284. Both callers set it 8 inside the hollow, so x, width, y and height have to
 * change together with that.
 */
const things = (y: number, height: number) =>
  scroller(
    { x: 289, y, width: 284, height, canH: false },
    { list: list({ layout: { type: 'tile', columns: 3, gapX: 7, gapY: 7 } }) },
  );

/**
 * The hollow spans 460 to 666, so the grid runs from 468 to 658. The frame ends at 330 + 500 =
 * 830, below the button.
 */
export const GuajiRwPanelSkin = skin(640, 1136, {
  ...frame(1001033, 500),
  title0: text({ lang: 1001046, x: 286, y: 394, width: 284, size: 24, bold: true }),
  ground: hollow({ x: 281, y: 460, width: 300, height: 206, alpha: 0.16 }),
  timeLb: text({ x: 286, y: 428, width: 284, size: 20, color: tint.good, bold: true }),
  group: group({ touchThrough: true }, { bar: things(468, 190) }),
  lb: text({ x: 286, y: 676, width: 284, size: 18, color: tint.inkSoft }),
  lb0: text({
    lang: 1001048,
    x: 286,
    y: 704,
    width: 120,
    height: 28,
    size: 20,
    bold: true,
    underline: true,
    color: tint.bad,
  }),
  btn2: goodButton({ lang: 1001035, x: 220, y: 748, width: 200 }),
});

/**
 * The hollow is as high as in the skin above, but the grid gets only its lower part, 580 to 672,
 * because expLb takes the room over it. The frame is 40 higher to fit the row of img and qian
 * above the button.
 */
export const QuickFightPanelSkin = skin(640, 1136, {
  ...frame(1001003, 540),
  title0: text({ lang: 1001049, x: 286, y: 394, width: 284, size: 24, bold: true }),
  ground: hollow({ x: 281, y: 474, width: 300, height: 206, alpha: 0.16 }),
  group: group(
    { touchThrough: true },
    {
      timeLb: text({ x: 286, y: 430, width: 220, size: 20, bold: true, color: tint.good }),
      expLb: text({ x: 390, y: 512, width: 180, size: 22, bold: true }),
      bar: things(580, 92),
    },
  ),
  lb: text({ x: 286, y: 690, width: 284, size: 20 }),
  sold: rect({ x: 210, y: 782, width: 220, height: 62, alpha: 0 }),
  btn2: mainButton({ x: 210, y: 782, width: 220 }),
  img: image('gold_png', { x: 278, y: 738, width: 40, height: 40, ...still }),
  qian: text({ x: 322, y: 740, width: 100, height: 36, size: 24, bold: true, valign: 'middle' }),
});

/**
 * Both bars start 4 inside barBg, which leaves 222 - 8 = 214 as the full width. bar1 begins at 0,
 * and half full would be 107. Whoever sets its width must stay within 214, or it runs out of its
 * trough.
 */
export const OfflineExpPanelSkin = skin(640, 1136, {
  bg1: shade(),
  group: group(
    { width: 640, height: 1136, touchChildren: false },
    {
      nameLb: text({ x: 246, y: 452, width: 260, size: 26, bold: true }),
      lvPlate: image('ui_json.label', { x: 246, y: 490, width: 44, height: 30 }),
      lv: outlined({ x: 246, y: 490, width: 44, height: 30, size: 18, ...centred }),
      barBg: image('ui_json.barBg', { x: 296, y: 494, width: 222, height: 22 }),
      bar0: image('ui_json.bar', { x: 300, y: 498, width: 214, height: 14, slice: [4, 4, 4, 4] }),
      bar1: image('ui_json.barJade', { x: 300, y: 498, width: 0, height: 14, slice: [4, 4, 4, 4] }),
      add: text({ x: 246, y: 522, width: 272, size: 20, bold: true, color: tint.good, align: 'right' }),
      line: image('ui_json.line', { x: 110, y: 572, width: 420, height: 6 }),
      lb0: text({ x: 126, y: 592, width: 400 }),
      lb2: text({ x: 126, y: 627, width: 400 }),
      lb3: text({ x: 126, y: 662, width: 400 }),
      lb1: text({ x: 126, y: 702, width: 400, size: 18, color: tint.inkSoft }),
      lb4: outlined({
        lang: 1001056,
        x: 120,
        y: 800,
        width: 400,
        size: 22,
        align: 'center',
        color: tint.cream,
      }),
    },
  ),
});

/** A row about one thing: what the old stage brings of it, and what the new one does. */
const gain = (y: number) => ({
  icon: image('', { x: 96, y, width: 48, height: 48 }),
  name: text({ x: 150, y, width: 110, height: 48, size: 20, valign: 'middle' }),
  before: text({ x: 262, y, width: 110, height: 48, size: 20, valign: 'middle', color: tint.inkSoft }),
  up: image('ui_json.up', { x: 384, y: y + 10, width: 26, height: 28 }),
  now: text({ x: 420, y, width: 130, height: 48, bold: true, valign: 'middle', color: tint.good }),
});
/**
 * Rows are 62 apart and 48 high, which leaves 14 between them. The last one ends at 672, above the
 * line of text at 700.
 */
const [first, second, third] = [gain(500), gain(562), gain(624)];

/**
 * Each row is split: icon, name and old value go into the group, arrow and new value stay outside.
 * The second row, for example, is img2, lb2, lb8, img5 and lb5. The group has no position of its
 * own, so the halves line up, and moving it alone would tear them apart.
 */
export const GuajiPanel1Skin = skin(640, 1136, {
  bg1: shade(),
  box: panelBox(60, 380, 520, 390),
  silk: ribbon(358, 400),
  title: heading({ x: 120, y: 366, width: 400, size: 24 }),
  lb: text({ x: 90, y: 700, width: 460, size: 24, bold: true, align: 'center' }),
  lb0: text({ lang: 1001042, x: 90, y: 444, width: 460, size: 22, bold: true, align: 'center' }),
  group: group(
    { touchThrough: true },
    {
      img1: first.icon,
      lb1: first.name,
      lb7: first.before,
      img2: second.icon,
      lb2: second.name,
      lb8: second.before,
      img3: third.icon,
      lb3: third.name,
      lb9: third.before,
    },
  ),
  img4: first.up,
  lb4: first.now,
  img5: second.up,
  lb5: second.now,
  img6: third.up,
  lb6: third.now,
});

/**
 * Shared by the banner, its picture and the window, which must stay equally large.
 */
const BANNER = { width: 180, height: 200 };
/**
 * K keeps the literal number, so that banner(2) is known to hold bg2. The cast is needed because
 * TypeScript widens a computed key to any string. The mask is named by its key, so each banner
 * needs a mask with the same number beside it.
 */
const banner = <K extends number>(i: K) =>
  group({ y: 50, ...BANNER, mask: `mask${i}`, touchChildren: false }, {
    [`bg${i}`]: image('', BANNER),
  } as Record<`bg${K}`, Part<Picture>>);
/**
 * Covers x from 40 to 220. A banner at 40 shows whole, and at -140 or 220 it is just out of sight.
 */
const window = rect({ x: 40, y: 50, ...BANNER });
/**
 * Dots stand 20 apart, so dot(3) begins at 60. The bright one without a number starts on dot0, and
 * the same step takes it to the others.
 */
const dot = (i: number) =>
  image('ui_json.disc', { x: i * 20, width: 10, height: 10, alpha: 0.5, touchEnabled: false });

/** The banners move past behind a window. */
export const MainGetRewardPanelSkin = skin(260, 290, {
  bar: scroller(
    { width: 260, height: 260, canH: false, canV: false },
    {
      barGroup: group(
        { width: 260, height: 260, touchThrough: true },
        {
          mask0: window,
          mask1: window,
          mask2: window,
          mask3: window,
          mask4: window,
          mask5: window,
          group0: banner(0),
          group1: banner(1),
          group2: banner(2),
          group3: banner(3),
          group4: banner(4),
          group5: banner(5),
        },
      ),
    },
  ),
  dotGroup: group(
    { y: 262, touchThrough: true },
    {
      dot0: dot(0),
      dot1: dot(1),
      dot2: dot(2),
      dot3: dot(3),
      dot4: dot(4),
      dot5: dot(5),
      dot: image('ui_json.disc', { width: 10, height: 10, touchEnabled: false }),
    },
  ),
});
