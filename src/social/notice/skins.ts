/*
 * Lays out the announcement popup: frame, title, scrolling text and the reward row with its
 * button. The frame is built at the height with the reward, and the panel switches between the two
 * `HEIGHTS` later.
 */
import { group, image, label, scroller, skin } from '../../engine';
import { goodButton, hollow, outlined, popupFrame, text, tint } from '../../ui/kit';

/** Heights of the announcement's frame, without and with the reward. */
export const HEIGHTS = { plain: 800, withReward: 900 };
/**
 * Shared by the scroller and its ground, which is 24 higher and starts 12 further up, leaving a
 * margin of 12 above and below.
 */
const TEXT_HEIGHT = 592;

export const GongGaoPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 30, y: 110, width: 580, height: HEIGHTS.withReward }, { title: 'tetle', lang: 1005500 }),
  titleLb: text({ x: 70, y: 164, width: 500, size: 26, bold: true, align: 'center' }),
  ground: hollow({ x: 56, y: 214, width: 528, height: TEXT_HEIGHT + 24 }),
  bar: scroller(
    { x: 74, y: 226, width: 492, height: TEXT_HEIGHT, canH: false },
    { txt: label({ width: 492, size: 20, lineSpacing: 10, color: tint.cream }) },
  ),
  reward: group(
    { x: 0, y: 866, width: 640, height: 90, touchThrough: true },
    {
      gold: image('gold_png', { x: 150, y: 16, width: 48, height: 48 }),
      cost: outlined({ x: 204, y: 26, width: 80, size: 24 }),
      btn: goodButton({ lang: 1005504, x: 310, y: 10, width: 180 }),
    },
  ),
});
