import { image, list, skin } from '../../../engine';
import { centred, lineText, listBox, popupFrame, text, tint } from '../../../ui/kit';

/**
 * Where the bar begins, how long it is, and how wide a chest is. Chests stand along the bar, the last one at its end.
 */
export const [START, TRACK, CHEST] = [108, 450, 96];

export const ShiChangTaskPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 8, y: 120, width: 616, height: 920 },
    { shade: 'bg1', close: 'backBtn', title: 'tetle', lang: 1008936 },
  ),
  countLb: lineText({
    lang: 1008947,
    x: 26,
    y: 172,
    width: 90,
    height: 30,
    size: 19,
    color: tint.inkSoft,
    ...centred,
  }),
  fzd: text({ x: 30, y: 200, width: 70, height: 44, size: 32, bold: true, color: tint.accent, ...centred }),
  barBg: image('ui_json.barBg', { x: START - 2, y: 212, width: TRACK + 4, height: 22 }),
  bar0: image('ui_json.barGold', { x: START, y: 214, width: TRACK, height: 18 }),
  chests: list({ y: 168 }),
  countLb0: lineText({ lang: 1008948, x: 32, y: 288, width: 360, height: 30, size: 18, color: tint.inkSoft }),
  time: lineText({ x: 350, y: 288, width: 248, height: 30, size: 18, align: 'right' }),
  ...listBox({ x: 24, y: 324, width: 584, height: 696 }, { scaleX: 0.946, scaleY: 0.946 }),
});
