/*
 * Lays out the home city as one tree: a view of 640 by 1136 that scrolls sideways over content
 * 1020 wide, with the sky, the hills and the ground with its buildings in separate groups so that
 * they can move at different speeds. Parts are named after `BUILDINGS`, with `Img` for a picture
 * and `Btn` for a sign, so a new building needs matching names here.
 */
import { button, group, image, list, scroller, skin } from '../../engine';
import { redDot, still } from '../../ui/kit';

/** The sign of a building: its name, a red dot, and a padlock while it is closed. */
const sign = (name: string, x: number, y: number) =>
  button(
    `city_json.sign_${name}`,
    { x, y, width: 108, height: 38 },
    {
      bg1: image('ui_json.lock', { x: -10, y: 8, width: 24, height: 28 }),
      note: redDot(94, -10),
    },
  );
/**
 * Just the picture. The dot and the padlock belong to the sign, so a building without a sign could
 * show neither.
 */
const building = (name: string, x: number, y: number, width: number, height: number) =>
  image(`city_json.${name}`, { x, y, width, height });

/**
 * Widths and scrolling depend on each other. The view can scroll by 1020 - 640 = 380, and the sky
 * follows by half, 190, so its 830 reach exactly to 1020; a narrower sky would leave a gap at the
 * right end. The ground starts at 386 and is 750 high, which ends at the foot, 1136.
 */
export const HomePanelSkin = skin(640, 1136, {
  /** On tall phones the sky continues above the game. */
  above: image('city_sky_jpg', { width: 830, height: 1920, scaleY: -1, ...still }),
  bar: scroller(
    { width: 640, height: 1136, canV: false, bounce: false },
    {
      group: group(
        { width: 1020, height: 1136, touchThrough: true },
        {
          bg1: image('city_sky_jpg', { width: 830, height: 640, ...still }),
          group1: group(
            { touchThrough: true },
            { hills: image('city_hills_png', { y: 250, width: 1010, height: 260, ...still }) },
          ),
          group2: group(
            { width: 1020, height: 1136, touchThrough: true },
            {
              ground: image('city_json.ground', { y: 386, width: 1020, height: 750, ...still }),
              baowuImg: building('baowu', 528, 160, 128, 250),
              siegeImg: building('siege', 4, 268, 226, 214),
              jibanImg: building('jiban', 228, 328, 226, 168),
              arenaImg: building('arena', 662, 330, 226, 176),
              shopImg: building('shop', 410, 390, 210, 214),
              mijingImg: building('mijing', 105, 499, 270, 210),
              shchangImg: building('shchang', 276, 730, 250, 132),
              heroImg: building('hero', 590, 672, 240, 236),
              daozaoImg: building('daozao', 22, 752, 216, 184),
              baowuBtn: sign('baowu', 538, 352),
              siegeBtn: sign('siege', 63, 372),
              jibanBtn: sign('jiban', 282, 406),
              arenaBtn: sign('arena', 716, 468),
              shopBtn: sign('shop', 461, 500),
              mijingBtn: sign('mijing', 194, 548),
              petBtn: sign('pet', 839, 546),
              shchangBtn: sign('shchang', 347, 728),
              heroBtn: sign('hero', 656, 798),
              daozaoBtn: sign('daozao', 68, 832),
              haiyuBtn: sign('haiyu', 714, 914),
            },
          ),
        },
      ),
    },
  ),
  list: list({ x: 8, y: 16, touchEnabled: false }),
});
