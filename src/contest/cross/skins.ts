/*
 * Lays out the two pages of the contest, the selection and the finals, on the same area of 640 by
 * 1136. Later parts are drawn over earlier ones, so backgrounds come first and texts follow the
 * plates under them. Groups hold parts that belong together, and their children count x and y from
 * the group's corner.
 */
import { button, group, image, part, Shape, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { beyond, centred, heading, mainButton, outlined, ribbon, sign, still, tint } from '../../ui/kit';
import { HeadPic } from './HeadPic';

/**
 * The three lines stand 34 apart at y 92, 126 and 160, all on the strip, which runs from 82 to
 * 198.
 */
const fact = (y: number) => outlined({ x: 36, y, width: 470, height: 30, size: 21, valign: 'middle' });

/** Moving parts of a page's background. */
const scenery = (name: string) => figure(name, { x: 320, y: 568 });

/**
 * The plate of rival covers y 792 to 884 and note 822 to 882, so the two get in each other's way
 * if both are visible; rival starts hidden. Inside chestBox, the opening figure stands at 60, 54,
 * the middle of the 120 by 108 box, and the label is centred on the same x. addBtn comes after
 * countBg because it overlaps its right end, which is at 440.
 */
export const CrossSelectPanelSkin = skin(640, 1136, {
  scenery: scenery('changjing03'),
  strip: image('ui_json.label', { x: 14, y: 82, width: 612, height: 116 }),
  zoneLb: fact(92),
  scoreLb: fact(126),
  placeLb: fact(160),
  ruleBtn: sign('240_json.rules', { lang: 1002202, x: 540, y: 96, width: 76, height: 76 }),
  rankBtn: sign('240_json.ranking', { lang: 1002326, x: 22, y: 216, width: 84, height: 84 }),
  rewardBtn: sign('240_json.rewards', { lang: 1001606, x: 22, y: 316, width: 84, height: 84 }),
  role: figure('', { x: 320, y: 590, scale: 0.86 }),
  shape: image('', { x: 70, y: 276, width: 500, height: 560, visible: false, ...still }),
  rival: group(
    { visible: false, touchEnabled: false },
    {
      plate: image('ui_json.plate', { x: 150, y: 792, width: 340, height: 92, ...still }),
      head: part(HeadPic, { x: 140, y: 780, scaleX: 0.84, scaleY: 0.84 }),
      nameLb: outlined({ x: 256, y: 802, width: 220, height: 34, size: 25, bold: true, valign: 'middle' }),
      power: image('ui_json.power', { x: 256, y: 842, width: 54, height: 28, ...still }),
      zdl: outlined({
        ...{ x: 318, y: 840, width: 160, height: 32, size: 23, color: tint.gold, valign: 'middle' },
      }),
    },
  ),
  note: outlined({ x: 60, y: 822, width: 520, height: 60, size: 21, ...centred }),
  chestBox: group(
    { x: 496, y: 216, touchThrough: true },
    {
      box: group(
        { width: 120, height: 108 },
        {
          chest: image('ui_json.ui_box3', { x: 10, y: 8, width: 100, height: 92 }),
          opening: figure('bboxmc3', { x: 60, y: 54, scale: 1.1, visible: false }),
        },
      ),
      boxLb: outlined({ x: -20, y: 108, width: 160, height: 28, size: 19, color: tint.gold, ...centred }),
    },
  ),
  countBg: image('ui_json.label', { x: 190, y: 891, width: 250, height: 42, ...still }),
  count: outlined({ x: 196, y: 894, width: 216, height: 36, size: 22, ...centred }),
  addBtn: button('btn_json.plus', { x: 416, y: 892, width: 40, height: 40 }),
  btn: mainButton({ x: 200, y: 936, width: 240, height: 74 }),
  closedLb: outlined({ x: 440, y: 944, width: 190, height: 60, size: 17, color: tint.lack, ...centred }),
});

/**
 * bracket has no offset of its own, so positions from placeOf, which also counts on a width of
 * 640, hold inside it unchanged. The lower matches of level 2 lie at x 196 and 444 and y 242 + 5.5
 * * 95 = 764.5. zoneBtn fits between them, from x 242 to 398, and note starts below them at 790.
 * In the throne, halo, crown, head and campionLb are centred on x 320; the head is 132 wide at a
 * scale of 1.1, so it starts at 254.
 */
export const CrossFinalPanelSkin = skin(640, 1136, {
  land: beyond('240bg1_jpg'),
  scenery: scenery('changjing04'),
  zoneLb: outlined({ x: 20, y: 84, width: 430, height: 28, size: 20, valign: 'middle' }),
  timeLb: outlined({ x: 20, y: 114, width: 430, height: 28, size: 20, valign: 'middle' }),
  roundLb: outlined({ x: 20, y: 144, width: 430, height: 28, size: 20, valign: 'middle' }),
  ruleBtn: sign('240_json.rules', { lang: 1002202, x: 460, y: 84, width: 76, height: 76 }),
  rewardBtn: sign('240_json.rewards', { lang: 1001606, x: 548, y: 84, width: 76, height: 76 }),
  bracket: group({ touchThrough: true }, { lines: part(Shape, still) }),
  throne: group(
    { touchThrough: true },
    {
      halo: image('ui_json.halo', { x: 214, y: 236, width: 212, height: 212, ...still }),
      crown: image('240_json.crown', { x: 274, y: 214, width: 92, height: 62, ...still }),
      head: part(HeadPic, { x: 254, y: 270, scaleX: 1.1, scaleY: 1.1 }),
      silk: ribbon(402, 210),
      campionLb: heading({ x: 222, y: 409, width: 196, height: 36, size: 24 }),
    },
  ),
  zoneBtn: button('btn_json.jade', {
    ...{ x: 242, y: 724, width: 156, height: 56 },
    labelStyle: { size: 22, bold: true, color: 0xfff8e6, stroke: 3, strokeColor: 0x1c4a34 },
  }),
  note: outlined({ lang: 1005210, x: 196, y: 790, width: 248, height: 80, size: 18, ...centred }),
  chatBtn: button('btn_json.chat', { x: 14, y: 974, width: 52, height: 52 }),
  chat: group({ x: 80, y: 980, touchThrough: true }, {}),
});
