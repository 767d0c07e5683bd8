/*
 * Lays out three pet popups on a stage of 640 × 1136. The frames come from shared kit helpers, and
 * the contents are placed in stage coordinates, except for the parts of a group, which count from
 * its corner. Moving a frame therefore does not move what lies on it.
 */
import { bitmapLabel, group, image, part, skin } from '../../engine';
import { AttributeTile } from '../../ui/cells/AttributeTile';
import { centred, mainButton, popupFrame, sheet, still, text, thingParts, tint } from '../../ui/kit';
import { BonusGrade } from './BonusGrade';

/**
 * `nothing` and `notLb` cover the same area as `group0`, so either they or the grade can fill the
 * left half. That area ends at 76 + 236 = 312, which leaves a gap of 16 before `group1`.
 */
export const ShenChongMinPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 330, width: 540, height: 460 }, { lang: 1005727, shade: 'bg1', close: 'btn' }),
  nothing: sheet({ x: 76, y: 400, width: 236, height: 226, alpha: 0.5, ...still }),
  notLb: text({
    lang: 1001723,
    x: 76,
    y: 400,
    width: 236,
    height: 226,
    size: 22,
    color: tint.inkSoft,
    ...centred,
  }),
  group0: part(BonusGrade, { x: 76, y: 400 }),
  group1: part(BonusGrade, { x: 328, y: 400 }),
  note0: text({ x: 80, y: 640, width: 480, height: 40, size: 20, ...centred }),
  sureBtn: mainButton({ lang: 1000002, x: 240, y: 700 }),
});

/**
 * Places tile `i` in two columns, row by row. Tile 5 goes to column 1 and row 2: x = 88 + 238 =
 * 326, y = 400 + 2 × 52 = 504.
 */
const attribute = (i: number) =>
  part(AttributeTile, { x: 88 + (i % 2) * 238, y: 400 + Math.floor(i / 2) * 52 });

/**
 * The twelve tiles fill six rows, the last at y = 660. A seventh row would start at 712, inside
 * `foot`, which begins at 680. `lb12` and `lb13` are plain texts in `foot`, not tiles.
 */
export const ShenChongSXPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 60, y: 300, width: 520, height: 540 },
    { title: 'tetle', lang: 1005718, shade: 'bg1', close: 'btn' },
  ),
  tetle1: text({
    lang: 1005720,
    x: 90,
    y: 356,
    width: 460,
    height: 34,
    size: 20,
    color: tint.inkSoft,
    ...centred,
  }),
  lb0: attribute(0),
  lb1: attribute(1),
  lb2: attribute(2),
  lb3: attribute(3),
  lb4: attribute(4),
  lb5: attribute(5),
  lb6: attribute(6),
  lb7: attribute(7),
  lb8: attribute(8),
  lb9: attribute(9),
  lb10: attribute(10),
  lb11: attribute(11),
  foot: group(
    { x: 60, y: 680, width: 520, height: 120 },
    {
      plate: image('ui_json.plate', { x: 110, width: 300, height: 54, ...still }),
      power: image('ui_json.power', { x: 152, y: 12, width: 74, height: 32, ...still }),
      zdl: bitmapLabel({
        x: 236,
        y: 10,
        width: 180,
        height: 34,
        font: 'font1_fnt',
        valign: 'middle',
        ...still,
      }),
      lb12: text({ x: 30, y: 66, width: 226, height: 36, size: 21, ...centred }),
      lb13: text({ x: 264, y: 66, width: 226, height: 36, size: 21, ...centred }),
    },
  ),
});

export const ShenChongPanel3Skin = skin(640, 1136, thingParts(1005737, { title: 1005736 }));
