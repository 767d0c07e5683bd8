/*
 * Lays out the beast's page and exports the measures that the panel also needs. The panel moves
 * the firecracker from `THROWS` to `BEAST` and scales the health and progress bars by `HEALTH` and
 * `SEGMENT`, so a change here moves both the picture and the animation. The names of the parts
 * become fields of the panel.
 */
import { button, image, list, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { beyond, centred, outlined, sign, still, tint } from '../../../ui/kit';

/** Position of the beast. */
export const BEAST = { x: 320, y: 412 };
/** Width of the full health bar. */
export const HEALTH = 376;
/** Width of one segment of the progress bar. Each ends at a chest. */
export const SEGMENT = 104;
/** The x position from which each kind of firecracker starts. */
export const THROWS = { 1: 120, 2: 320, 3: 520 } as const;

/**
 * Here `x` is the middle of the button, so that the firecracker starts from its centre. With a
 * width of 184, the button at 120 reaches from 28 to 212 and the next one, at 320, starts at 228.
 * The picture is centred as well: 46 + 92 + 46 = 184.
 */
const thrower = (x: number, lang: number, picture: string) =>
  button(
    '260_json.throw',
    {
      x: x - 92,
      y: 790,
      width: 184,
      height: 180,
      lang,
      labelStyle: {
        y: 134,
        height: 34,
        size: 20,
        bold: true,
        color: tint.cream,
        stroke: 3,
        strokeColor: tint.lacquer,
      },
    },
    { pic: image(picture, { x: 46, y: 24, width: 92, height: 92, ...still }) },
  );

/**
 * The counter lies over the lower half of its button and ends 76 right of the middle. For 120 it
 * reaches from 100 to 196, and longer numbers grow to the left.
 */
const amount = (x: number) =>
  outlined({
    x: x - 20,
    y: 886,
    width: 96,
    height: 30,
    size: 22,
    align: 'right',
    valign: 'middle',
    ...still,
  });

/**
 * Each bar is 4 narrower than its background and starts 2 further right, which leaves an even
 * edge: health fills 132 to 508 inside 130 to 510. The chest list counts on cells 96 wide. It
 * starts at 52 + 104 - 48 = 108, so the first chest is centred on 156, one segment along the bar,
 * and the gap of 8 keeps later chests 104 apart. `img` has its pivot in the middle of its 80 by
 * 80, so it spins around its centre and its position is that centre.
 */
export const YearShouPanelSkin = skin(640, 1136, {
  beyond: beyond('260_bg_jpg'),
  plate: image('ui_json.plate', { x: 90, y: 92, width: 460, height: 96, ...still }),
  hpBg: image('ui_json.barBg', { x: 130, y: 104, width: HEALTH + 4, height: 32 }),
  hp: image('ui_json.barRed', { x: 132, y: 106, width: HEALTH, height: 28 }),
  lb0: outlined({ x: 130, y: 104, width: HEALTH + 4, height: 32, size: 20, ...centred, ...still }),
  time: outlined({
    x: 130,
    y: 142,
    width: HEALTH + 4,
    height: 30,
    size: 19,
    ...centred,
    color: tint.cream,
    ...still,
  }),
  ruleBtn: sign('btn_json.help', { lang: 1007206, x: 12, y: 196 }),
  recordBtn: sign('260_json.ranking', { lang: 1007204, x: 552, y: 196 }),
  rewardBtn: sign('260_json.reward', { lang: 1007205, x: 552, y: 296 }),
  beast: figure('', { x: BEAST.x, y: BEAST.y, scale: 1 }),
  burst: figure('', { x: BEAST.x, y: BEAST.y - 40 }),
  damage: outlined({
    x: 120,
    y: 270,
    width: 400,
    height: 56,
    size: 40,
    ...centred,
    visible: false,
    ...still,
  }),
  lb: outlined({
    x: 40,
    y: 610,
    width: 320,
    height: 30,
    size: 20,
    valign: 'middle',
    color: tint.cream,
    ...still,
  }),
  lb1: outlined({
    x: 380,
    y: 610,
    width: 220,
    height: 30,
    size: 20,
    align: 'right',
    valign: 'middle',
    color: tint.cream,
    ...still,
  }),
  card: image('ui_json.hollow', { x: 14, y: 644, width: 612, height: 136 }),
  rateBg: image('ui_json.barBg', { x: 52, y: 748, width: 5 * SEGMENT + 4, height: 20 }),
  rate: image('ui_json.barGold', { x: 54, y: 750, width: 5 * SEGMENT, height: 16 }),
  chests: list({ x: 52 + SEGMENT - 48, y: 646, layout: { type: 'horizontal', gap: SEGMENT - 96 } }),
  btn: thrower(THROWS[1], 1007207, 'hd_paozhang1_png'),
  btn0: thrower(THROWS[2], 1007208, 'hd_paozhang2_png'),
  btn1: thrower(THROWS[3], 1007209, 'hd_paozhang3_png'),
  count: amount(THROWS[1]),
  count0: amount(THROWS[2]),
  count1: amount(THROWS[3]),
  lb2: outlined({
    lang: 1007220,
    x: 60,
    y: 972,
    width: 520,
    height: 30,
    size: 18,
    ...centred,
    color: 0xd8c7a8,
    ...still,
  }),
  img: image('hd_paozhang1_png', { width: 80, height: 80, visible: false, pivotX: 40, pivotY: 40, ...still }),
});
