/*
 * Lays out the main screen of the mines. A strip at the top shows the layer, hints and remaining
 * plunders, the field in the middle holds the player's own mine and five others, and a row of
 * signs and buttons runs along the foot.
 */
import { group, image, part, skin } from '../../engine';
import { centred, goodButton, hollow, mainButton, outlined, redDot, sign, still, tint } from '../../ui/kit';
import { YewaiMainRender, YewaiRender } from './YewaiRender';

/**
 * Each mine starts hidden, so an unused place stays empty until something shows it.
 */
const mine = (x: number, y: number, mirrored = false) =>
  part(YewaiRender, { x, y, mirrored, touchThrough: true, visible: false });
/**
 * Builds a sign of the bottom row with its red dot near the upper right corner. The signs are 76
 * wide and stand 88 apart, which leaves gaps of 12.
 */
const leads = (name: string, lang: number, x: number) =>
  sign(`217_json.${name}`, { lang, x, y: 934, width: 76, height: 76 }, { note: redDot(56, -2) });

/**
 * Places inside `field` are shifted down by 74, so `mine0` appears at y = 163. `lockLb` lies over
 * `refreshBtn` and must move with it, as must `price` with `buyBtn`: both are centred on x = 543.
 */
export const Yewai1PanelSkin = skin(640, 1136, {
  strip: hollow({ x: 14, y: 82, width: 612, height: 90 }),
  layerLb: outlined({ x: 30, y: 90, width: 300, height: 34, size: 24, color: tint.gold, valign: 'middle' }),
  hintLb: outlined({ x: 30, y: 128, width: 300, height: 30, size: 18, valign: 'middle' }),
  plunderLb: outlined({ x: 320, y: 90, width: 244, height: 34, align: 'right', valign: 'middle' }),
  addBtn: sign('btn_json.plus', { x: 570, y: 86, width: 42, height: 42 }),
  refillLb: outlined({
    ...{
      x: 320,
      y: 128,
      width: 290,
      height: 30,
      size: 18,
      color: tint.gain,
      align: 'right',
      valign: 'middle',
    },
  }),
  field: group(
    { y: 74, touchThrough: true },
    {
      mine0: mine(42, 89, true),
      mine1: mine(342, 96),
      own: part(YewaiMainRender, { x: 150, y: 317, touchThrough: true, visible: false }),
      mine2: mine(410, 364),
      mine4: mine(221, 578),
      mine3: mine(12, 533, true),
    },
  ),
  ruleBtn: leads('rules', 1002202, 18),
  recordBtn: leads('records', 1002203, 106),
  refreshBtn: leads('refresh', 1002814, 194),
  lockLb: outlined({
    x: 194,
    y: 946,
    width: 76,
    height: 40,
    size: 30,
    color: tint.gold,
    ...centred,
    ...still,
  }),
  slotLb: outlined({ x: 176, y: 92, width: 160, height: 32, size: 18, valign: 'middle' }),
  findBtn: goodButton({ lang: 1002813, x: 292, y: 936, width: 158 }),
  price: group(
    { x: 480, y: 894, touchEnabled: false },
    {
      plate: image('ui_json.label', { width: 126, height: 36 }),
      icon: image('gold_png', { x: 12, y: 1, width: 34, height: 34 }),
      num: outlined({ x: 48, width: 66, height: 36, size: 20, ...centred }),
    },
  ),
  buyBtn: mainButton({ lang: 1002812, x: 464, y: 936, width: 158 }),
});
