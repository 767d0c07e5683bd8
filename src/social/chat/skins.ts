/*
 * Holds the layouts of the chat's window, the private talk, the ticker and the marquee; the
 * classes that use them supply texts and behaviour. The channel panels share `lines`, which fills
 * the space between a given top and `BOTTOM`, and differ in what stands below it. The ticker and
 * the marquee put a very wide group into a narrow scroller that can't be dragged, so a long text
 * is clipped and only code moves it.
 */
import { button, group, image, label, list, part, scroller, skin } from '../../engine';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  hollow,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  still,
  text,
  tickBoxOnDark,
  tint,
} from '../../ui/kit';
import { ChatInput } from './ChatInput';

/**
 * For parts that stay hidden until a row or panel needs them. They don't take taps either.
 */
const none = { visible: false, touchEnabled: false };

/** A line of the chat. `ChatRow` puts its parts on the left or right. */
export const ChatRowSkin = skin(604, 0, {
  slip: image('ui_json.slip', { width: 604, height: 100, ...none }),
  timeBg: image('ui_json.label', { x: 222, y: 6, width: 160, height: 28, ...none }),
  time: outlined({ x: 222, y: 6, width: 160, height: 28, size: 16, align: 'center', valign: 'middle' }),
  system: image('225_json.system', { x: 8, width: 84, height: 84, ...none }),
  head: part(RoleHead1, { scaleX: 0.78, scaleY: 0.78 }),
  nameLb: label({ width: 440, size: 20, color: 0xe8cfa4, stroke: 2, strokeColor: tint.shadow }),
  bubble: image('225_json.other', { width: 100, height: 54, slice: [28, 22, 16, 20] }),
  txt: text({ width: 370, size: 22, lineSpacing: 4 }),
  pic: image('', { width: 96, height: 96, ...none }),
  more: image('btn_json.right', { x: 540, width: 44, height: 44, ...none }),
});

/**
 * Lower edge of the lines in each channel. The input starts at 946, 10 below. With a top of 134
 * the ground is 802 high and the scroller, 6 further in at both ends, 790.
 */
const BOTTOM = 936;

/** The lines of a channel. Below them is the input, or a text that says why there is none. */
const lines = (top: number) => ({
  // The room behind shows through.
  ground: hollow({ x: 12, y: top, width: 616, height: BOTTOM - top, alpha: 0.7 }),
  none: nothing((top + BOTTOM) / 2 - 75),
  bar: scroller(
    { x: 18, y: top + 6, width: 604, height: BOTTOM - top - 12, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 1 } }) },
  ),
});

/** A channel in which players can write. */
export const LiaoTianPanel1Skin = skin(640, 1136, {
  istrue: tickBoxOnDark({ lang: 1003602, x: 24, y: 92, width: 34, labelStyle: { width: 300 } }),
  ...lines(134),
  input: part(ChatInput, { x: 12, y: 946 }),
});

/**
 * Without the tick box the lines can start 48 higher, at 86 instead of 134.
 */
export const LiaoTianPanel2Skin = skin(640, 1136, {
  ...lines(86),
  input: part(ChatInput, { x: 12, y: 946 }),
});

/**
 * The text that takes the input's place. It ends at x 428, which leaves room for a button at 436.
 */
const onlyToRead = (lang: number) =>
  outlined({ lang, x: 28, y: 948, width: 400, height: 54, size: 20, valign: 'middle', ...still });

/**
 * The button ends at 616, so it fits beside the note without covering it.
 */
export const LiaoTianPanel3Skin = skin(640, 1136, {
  ...lines(86),
  note: onlyToRead(1003609),
  gmPic: plainButton({ lang: 1003632, x: 436, y: 948, width: 180 }),
});

export const LiaoTianPanel4Skin = skin(640, 1136, { ...lines(86), note: onlyToRead(1003608) });

/**
 * Has the same note as the panel above, and beside it an underlined text that takes taps like a
 * link. `touchEnabled` has to be set for that.
 */
export const LiaoTianPanel5Skin = skin(640, 1136, {
  ...lines(86),
  note: onlyToRead(1003608),
  note1: outlined({
    lang: 1003635,
    x: 436,
    y: 948,
    width: 180,
    height: 54,
    align: 'center',
    valign: 'middle',
    underline: true,
    touchEnabled: true,
  }),
});

/**
 * The talk is narrower than the chat window, so the shared parts are scaled down instead of being
 * laid out again. Rows of 604 × 0.94 come to about 567.8 and fit into the scroller's 568, and the
 * input's 616 × 0.915 comes to about 563.6. A change to the width of `ChatRowSkin` or
 * `ChatInputSkin` needs new factors here.
 */
export const LiaoTianSinglePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 120, width: 600, height: 880 }, { title: 'tetle' }),
  mainBtn: button('btn_json.home', { x: 8, y: 102, width: 54, height: 54 }),
  ground: hollow({ x: 36, y: 172, width: 568, height: 736 }),
  bar: scroller(
    { x: 36, y: 178, width: 568, height: 724, canH: false },
    { list: list({ scaleX: 0.94, scaleY: 0.94, layout: { type: 'vertical', gap: 1 } }) },
  ),
  input: part(ChatInput, { x: 38, y: 920, scaleX: 0.915, scaleY: 0.915 }),
});

/** The ticker with the newest line, on the main screen. */
export const LiaoTianWordPanelSkin = skin(440, 34, {
  bg: image('ui_json.label', { width: 440, height: 34, alpha: 0.7, touchEnabled: false }),
  words: scroller(
    { x: 12, y: 0, width: 416, height: 34, canH: false, canV: false },
    {
      line: group(
        { width: 2000, height: 34 },
        { wordLb: label({ width: 2000, height: 34, size: 18, valign: 'middle', color: 0xffffff }) },
      ),
    },
  ),
  pic: image('', { x: 380, y: -8, width: 48, height: 48, ...none }),
});

/** The marquee for broadcasts. */
export const LiaoTianXTPanelSkin = skin(640, 32, {
  bg: image('ui_json.label', { x: 74, width: 492, height: 32, alpha: 0.85, touchEnabled: false }),
  horn: image('225_json.system', { x: 66, y: -4, width: 40, height: 40, touchEnabled: false }),
  words: scroller(
    { x: 122, width: 428, height: 32, canH: false, canV: false },
    {
      run: group(
        { width: 4000, height: 32 },
        {
          txt: label({
            width: 4000,
            height: 32,
            size: 20,
            valign: 'middle',
            color: tint.cream,
            stroke: 2,
            strokeColor: tint.shadow,
          }),
        },
      ),
    },
  ),
});
