/*
 * Lays out two views of online time on a 640 by 1136 stage: a popup with a clock, today's time,
 * tiles and a button, and a page with one line of text above a list box.
 */
import { list, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { centred, goodButton, hollow, listBox, outlined, popupFrame, text, tint } from '../../../ui/kit';

/**
 * The strip and the note share x 88 and width 464, which leaves 28 on either side within the
 * frame.
 */
export const HDZaiXianPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 60, y: 240, width: 520, height: 620 },
    { lang: '在线奖励', close: 'backBtn', shade: 'bg1' },
  ),
  strip: hollow({ x: 88, y: 294, width: 464, height: 76 }),
  clock: figure('hourglass', { x: 134, y: 332, scale: 0.68 }),
  sayLb: outlined({ lang: '今日在线', x: 176, y: 302, width: 140, height: 60, size: 22, valign: 'middle' }),
  onlineTime: outlined({ x: 316, y: 302, width: 220, height: 60, size: 32, color: tint.gold, ...centred }),
  list: list({ x: 94, y: 390, layout: { type: 'tile', columns: 3, gapX: 6, gapY: 8 } }),
  note: text({
    lang: '在线时间每日零点重新计算',
    x: 88,
    y: 706,
    width: 464,
    height: 30,
    size: 19,
    color: tint.inkSoft,
    ...centred,
  }),
  recBtn: goodButton({ lang: 1004201, x: 220, y: 758, width: 200 }),
});

/**
 * The strip ends at 84 + 70 = 154, where the list box begins.
 */
export const HDZaiXianModuleSkin = skin(640, 1136, {
  strip: hollow({ x: 12, y: 84, width: 616, height: 70 }),
  onlineLb: outlined({ x: 30, y: 90, width: 580, height: 58, size: 24, color: tint.gold, ...centred }),
  ...listBox({ x: 12, y: 154, width: 616, height: 864 }),
});
