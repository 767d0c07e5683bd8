/*
 * Lays out one row of a market goods list and fixes the columns that its headings share. The count
 * of goods held takes its place straight from COLUMNS, but the icon and number of the price, and
 * the arrow and number of the change, are placed by hand inside their columns, so moving a column
 * means moving them too.
 */
import { image, part, skin } from '../../../engine';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { centred, goodButton, outlined, still, text, tint } from '../../../ui/kit';

const ROW = { width: 604, height: 106 };
/**
 * With this height and valign 'middle', a text is centred on the row at 53 and needs no y.
 */
const high = { height: ROW.height };

/** The columns of the market's lists: the goods, how many the player has, the price, and how it has changed. */
export const COLUMNS = {
  goods: { x: 12, width: 250 },
  held: { x: 252, width: 72 },
  price: { x: 322, width: 96 },
  change: { x: 412, width: 84 },
};

/**
 * btn and total share the right end of the row, so only one can show at a time; total starts
 * hidden. img0 and today cover the same rectangle and also start hidden, so they need to be
 * switched together.
 */
export const WareRowSkin = skin(ROW.width, ROW.height, {
  slip: image('ui_json.slip', ROW),
  thing: part(BossRWRender, {
    x: 14,
    y: 12,
    scaleX: 0.9,
    scaleY: 0.9,
    touchEnabled: false,
    touchChildren: false,
  }),
  nameLb: text({ x: 106, y: 20, width: 146, height: 66, size: 22, bold: true, valign: 'middle', ...still }),
  num: text({ ...COLUMNS.held, ...high, size: 22, ...centred, ...still }),
  img: image('', { x: 326, y: 33, width: 40, height: 40, ...still }),
  num0: text({ x: 368, width: 52, ...high, size: 24, bold: true, valign: 'middle', ...still }),
  img1: image('273_json.rise', { x: 414, y: 42, width: 22, height: 22, visible: false, ...still }),
  num1: text({ x: 438, width: 60, ...high, size: 19, bold: true, valign: 'middle', ...still }),
  img0: image('ui_json.tag', { x: 6, y: 4, width: 70, height: 28, visible: false, ...still }),
  today: outlined({
    lang: '特价',
    x: 6,
    y: 4,
    width: 70,
    height: 28,
    size: 15,
    visible: false,
    ...centred,
    ...still,
  }),
  num2: text({
    x: 106,
    y: 74,
    width: 220,
    height: 24,
    size: 16,
    color: tint.inkSoft,
    visible: false,
    ...still,
  }),
  btn: goodButton({ lang: 1008945, x: 496, y: 26, width: 98, height: 54, labelStyle: { size: 21 } }),
  total: text({
    x: 490,
    width: 108,
    ...high,
    size: 24,
    bold: true,
    color: tint.good,
    visible: false,
    ...centred,
  }),
});
