/*
 * Lays out the chat's input and the rows of its two popups. The popups are hidden at first and
 * have negative `y` values, so they open upwards and end 8 above the input. `cdLb` lies exactly
 * over the place of `btn`, so the countdown can stand in for the send button.
 */
import { button, group, image, list, skin } from '../../engine';
import { entry, hollow, mainButton, outlined, text } from '../../ui/kit';

const none = { visible: false, touchEnabled: false };

/**
 * The popup is cut to this number: 15 pictures in 5 columns make 3 rows, 3 × 92 + 2 × 6 = 288
 * high, and 31 above and below give 350. A sixteenth would need a taller popup.
 */
export const PICTURES = 15;

/** The chat's input field, with its phrases and pictures above it. */
export const ChatInputSkin = skin(616, 64, {
  phrases: group(
    { x: 0, y: -384, width: 616, height: 376, visible: false },
    {
      phraseBg: image('ui_json.panel', { width: 616, height: 376, touchEnabled: true }),
      phraseList: list({ x: 32, y: 28, layout: { type: 'vertical', gap: 0 } }),
    },
  ),
  pictures: group(
    { x: 0, y: -358, width: 616, height: 350, visible: false },
    {
      pictureBg: image('ui_json.panel', { width: 616, height: 350, touchEnabled: true }),
      pictureList: list({ x: 46, y: 31, layout: { type: 'tile', columns: 5, gapX: 16, gapY: 6 } }),
    },
  ),
  field: hollow({ width: 356, height: 60 }),
  lb0: entry({ lang: 1003603, x: 16, y: 4, width: 324, height: 52 }),
  up: button('btn_json.more', { x: 362, y: 4, width: 54, height: 54 }),
  btn0: button('225_json.smile', { x: 420, y: 3, width: 56, height: 56 }),
  btn: mainButton({ lang: 1003604, x: 482, width: 134, height: 60 }),
  cdLb: outlined({ x: 482, width: 134, height: 60, size: 24, align: 'center', valign: 'middle', ...none }),
});

export const PhraseRenderSkin = skin(552, 46, {
  lb: text({ x: 14, width: 524, height: 44, size: 21, valign: 'middle', touchEnabled: true }),
  line: image('ui_json.line', { y: 43, width: 552, height: 4, touchEnabled: false }),
});

export const PictureRenderSkin = skin(92, 92, {
  pic: image('', { width: 92, height: 92, touchEnabled: true }),
});
