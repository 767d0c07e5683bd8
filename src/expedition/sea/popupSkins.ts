/*
 * Lays out two popups for events at sea: one with four options to choose from, and one with a row
 * of rewards and a price. Both take their upper part from `meeting`, which places the picture and
 * the title relative to the top of the frame, so it gets the same y as `popupFrame`.
 */
import { group, image, list, scroller, skin, toggle } from '../../engine';
import {
  centred,
  goodButton,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  still,
  text,
  tint,
} from '../../ui/kit';

/** Width of the space for the rewards. */
export const REWARDS = 480;

/**
 * Hidden until code shows it. It sticks out of the top right corner of an option, 4 beyond its
 * width of 224 and 8 above it.
 */
const mark = (word: string) =>
  image(`267_json.${word}`, { x: 184, y: -8, width: 44, height: 44, visible: false, ...still });

/**
 * Fills two columns row by row: option 3 is at x 330, y 780, and option 0 at x 86, y 700.
 */
const option = (i: number) =>
  toggle(
    'btn_json.bronze',
    {
      x: i % 2 ? 330 : 86,
      y: 700 + 80 * Math.floor(i / 2),
      width: 224,
      height: 66,
      selected: 'btn_json.red',
      labelStyle: { size: 22, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
    },
    { right: mark('right'), wrong: mark('wrong') },
  );

/** The picture and the name of an event, and the time left. */
const meeting = (y: number) => ({
  pic: image('chuanfu1_png', { x: 80, y: y + 40, width: 480, height: 250 }),
  plate: image('ui_json.plate', { x: 140, y: y + 262, width: 360, height: 50, ...still }),
  title1: outlined({ x: 140, y: y + 264, width: 360, height: 44, size: 26, color: tint.gold, ...centred }),
});

export const HaiYuEvent1PanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 240, width: 540, height: 740 }, { lang: 1006432 }),
  ...meeting(240),
  lb: text({ x: 86, y: 566, width: 468, height: 110, size: 24, lineSpacing: 8, valign: 'middle' }),
  option1: option(0),
  option2: option(1),
  option3: option(2),
  option4: option(3),
  time: text({ x: 86, y: 890, width: 250, height: 62, size: 20, color: tint.inkSoft, valign: 'middle' }),
  btn: mainButton({ lang: 1006468, x: 394, y: 890 }),
});

/**
 * `btn` and `btn1` have the same position, so only one may be visible. `price` sits directly above
 * them, from y 776 to 810.
 */
export const HaiYuEvent2PanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 260, width: 540, height: 640 }, { lang: 1006432 }),
  ...meeting(260),
  title2: text({ x: 80, y: 584, width: 480, height: 32, size: 22, bold: true, ...centred }),
  bar: scroller({ x: 80, y: 622, width: REWARDS, height: 112, canV: false }, { list: list() }),
  time1: text({ x: 80, y: 744, width: 480, height: 30, size: 20, color: tint.inkSoft, ...centred }),
  btn0: plainButton({ lang: 1006437, x: 130, y: 812 }),
  btn: goodButton({ lang: 1006439, x: 350, y: 812 }),
  btn1: mainButton({ x: 350, y: 812 }),
  price: group(
    { x: 350, y: 776, width: 160, height: 34, ...still },
    {
      coin: image('gold_png', { x: 30, width: 34, height: 34 }),
      cost: text({ x: 70, width: 80, height: 34, size: 22, bold: true, valign: 'middle' }),
    },
  ),
});
