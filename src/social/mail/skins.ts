/*
 * Lays out the mailbox window and one mail row. The window's positions are fixed, whereas a row
 * gets its height and the places of its lower parts from `EmailRender` once the text is known.
 */
import { image, list, scroller, skin } from '../../engine';
import { centred, goodButton, hollow, nothing, outlined, plainButton, text, tint } from '../../ui/kit';

export const EmailModuleSkin = skin(640, 1136, {
  lb: outlined({
    lang: 1006007,
    x: 96,
    y: 92,
    width: 500,
    height: 36,
    size: 19,
    ...centred,
    color: tint.cream,
  }),
  ground: hollow({ x: 12, y: 136, width: 616, height: 864 }),
  noMailGrp: nothing(440),
  bar: scroller(
    { x: 18, y: 144, width: 604, height: 848, canH: false },
    {
      list: list({ layout: { type: 'vertical', gap: -4 } }),
    },
  ),
  btn1: plainButton({ lang: 1006003, x: 120, y: 1014, width: 180 }),
  btn2: goodButton({ lang: 1006004, x: 340, y: 1014, width: 180 }),
});

/**
 * The height is 0 because `layOut` sets it for each mail. The `y` of `lb` has to equal `BODY_TOP`
 * there, or gifts and buttons would not start below the text. The three buttons and `use` share x
 * 444, right of the gifts that end at 428, since `draw` shows just one of the four at a time.
 */
export const EmailRenderSkin = skin(604, 0, {
  bg: image('212_json.212_bg1', { width: 604, height: 190, slice: [60, 60, 60, 60] }),
  pic: image('212_json.212_1', { x: 18, y: 12, width: 44, height: 40 }),
  title: text({ x: 74, y: 16, width: 310, size: 25, bold: true }),
  time: text({ x: 390, y: 22, width: 190, size: 18, align: 'right', color: tint.inkSoft }),
  lb: text({ x: 30, y: 62, width: 544, size: 20, lineSpacing: 6 }),
  bar: scroller(
    { x: 28, y: 100, width: 400, height: 114, canV: false },
    {
      list: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 14 } }),
    },
  ),
  btn: goodButton({ lang: 1006001, x: 444, width: 130, height: 52 }),
  btn0: plainButton({ lang: 1006002, x: 444, width: 130, height: 52 }),
  btn1: plainButton({ lang: 1006002, x: 444, width: 130, height: 52, enabled: false }),
  use: text({ lang: 1006005, x: 444, width: 130, align: 'center', underline: true, color: tint.inkSoft }),
});
