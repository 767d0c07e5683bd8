/*
 * Lays out one row of 560 by 130 for an item: a square face with its marks on the left, a name
 * with four attributes and a line for power or a note in the middle, and a button with a caption
 * on the right. Most marks on the face start hidden.
 */
import { group, image, skin } from '../../engine';
import { jadeMarks } from '../cells/skins';
import { centred, mainButton, outlined, still, text, tint } from '../kit';

/**
 * Spread last into a part, so that it starts unseen and takes no touches.
 */
const hidden = { visible: false, touchEnabled: false };

/**
 * Fills two columns row by row: index 3 gives x 118 + 134 = 252 and y 40 + 22 = 62.
 */
const attribute = (i: number) =>
  text({ x: 118 + (i % 2) * 134, y: 40 + Math.floor(i / 2) * 22, size: 17, color: tint.inkSoft });
/**
 * Follows the rows of the attributes, 2 higher: index 2 gives y 60 beside a text at 62. It sets no
 * x.
 */
const higher = (i: number) => image('ui_json.up', { y: 38 + Math.floor(i / 2) * 22, width: 20, height: 22 });

/**
 * In the lower group, the note covers the same strip as the power picture and its number, so they
 * cannot be read together.
 */
export const WearRowSkin = skin(560, 130, {
  ground: image('ui_json.slip', { width: 560, height: 126, touchEnabled: false }),
  face: group(
    { x: 16, y: 18, width: 90, height: 90, touchChildren: false },
    {
      bg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
      pic1: image('ui_json.ui_567', { width: 90, height: 90, ...hidden }),
      chip: image('ui_json.chip', { x: 3, y: 3, width: 30, height: 30, ...hidden }),
      plate: image('ui_json.label', { x: 5, y: 5, width: 26, height: 22, ...hidden }),
      lb: outlined({ x: 5, y: 5, width: 26, height: 22, size: 15, ...centred, ...hidden }),
      gemLv: outlined({ x: 6, y: 4, size: 16, ...hidden }),
      ...jadeMarks,
      lv: outlined({ x: 4, y: 62, width: 80, height: 24, size: 18, align: 'right', valign: 'middle' }),
    },
  ),
  upper: group(
    { ...still },
    {
      nameLb: text({ x: 118, y: 9, width: 240, height: 28, size: 22, bold: true, valign: 'middle' }),
      lb0: attribute(0),
      lb1: attribute(1),
      lb2: attribute(2),
      lb3: attribute(3),
      up0: higher(0),
      up1: higher(1),
      up2: higher(2),
      up3: higher(3),
    },
  ),
  lower: group(
    { ...still },
    {
      img: image('ui_json.power', { x: 116, y: 88, width: 62, height: 24 }),
      zdl: text({ x: 186, y: 87, width: 180, height: 26, size: 21, bold: true, valign: 'middle' }),
      note1: text({ x: 118, y: 88, width: 280, height: 26, size: 18, valign: 'middle' }),
    },
  ),
  suo: image('203_json.203_2_15', { x: 376, y: 44, width: 40, height: 40, touchEnabled: true }),
  btn: mainButton({ lang: 1001170, x: 426, y: 36, width: 120, height: 54 }),
  note0: text({
    lang: 1001163,
    x: 426,
    y: 10,
    width: 120,
    height: 30,
    size: 20,
    color: tint.good,
    ...centred,
  }),
});
