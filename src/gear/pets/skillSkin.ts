/*
 * Lays out a panel with two vertical lists side by side and, below a dividing line, two counts
 * with their plus buttons, a price and the action buttons. All of these sit in `group`, while
 * `lb0` stays outside it, so the whole content can be hidden at once and the message left in view.
 * `list0` passes no touches to its cells, unlike `list`.
 */
import { button, group, image, list, skin } from '../../engine';
import { centred, goodButton, mainButton, outlined, panelBox, text, tint } from '../../ui/kit';

/**
 * A heading takes the same x as the list below it. At 38 it ends at 38 + 270 = 308, which leaves
 * 24 before the second one at 332.
 */
const title = (lang: number, x: number) =>
  text({ lang, x, y: 44, width: 270, height: 34, size: 23, bold: true, ...centred });

/** The skills of a pet, and beside them the new ones that the player may keep. */
export const ShenChongJNPanelSkin = skin(640, 720, {
  box: panelBox(8, 20, 624, 690),
  lb0: text({
    lang: 1005712,
    x: 120,
    y: 300,
    width: 400,
    height: 60,
    size: 28,
    bold: true,
    color: tint.bad,
    ...centred,
  }),
  group: group(
    { width: 640, height: 720, touchThrough: true },
    {
      jn1: title(1005704, 38),
      jn2: title(1005705, 332),
      list: list({ x: 38, y: 82, layout: { type: 'vertical', gap: 3 } }),
      list0: list({ x: 332, y: 82, touchChildren: false, layout: { type: 'vertical', gap: 3 } }),
      line: image('ui_json.line', { x: 60, y: 500, width: 520, height: 6 }),
      count: text({ x: 60, y: 512, width: 190, height: 40, size: 21, valign: 'middle' }),
      addBtn: button('btn_json.plus', { x: 250, y: 512, width: 40, height: 40 }),
      count0: text({ x: 340, y: 512, width: 190, height: 40, size: 21, valign: 'middle' }),
      addBtn0: button('btn_json.plus', { x: 530, y: 512, width: 40, height: 40 }),
      qian: image('', { x: 262, y: 564, width: 44, height: 44, touchEnabled: false }),
      cost: outlined({ x: 312, y: 564, width: 100, height: 44, size: 22, valign: 'middle' }),
      btn0: mainButton({ lang: 1005703, x: 140, y: 616 }),
      btn1: goodButton({ lang: 1005708, x: 340, y: 616 }),
      lb: button('btn_json.help', { x: 556, y: 622, width: 44, height: 44 }),
    },
  ),
});
