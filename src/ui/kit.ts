import { beneath, overhead } from '../core/tallPhones';
import {
  Button,
  type ButtonOptions,
  button,
  group,
  type InputOptions,
  image,
  input,
  type Label,
  type LabelOptions,
  type ListOptions,
  label,
  list,
  type Part,
  type PartList,
  type Picture,
  type PictureOptions,
  type Rect,
  rect,
  scroller,
  toggle,
  type Words,
} from '../engine';
import { EDGES, WordButton } from './WordButton';

/** Colours of the whole game: for text on parchment and on lacquer, and for good and bad news. */
export const tint = {
  ink: 0x4a2e1c,
  inkSoft: 0x70492f,
  cream: 0xfff1d0,
  gold: 0xffdf8e,
  lacquer: 0x3a1710,
  /** Outline of light text, and colour of what is dimmed. */
  shadow: 0x2a1710,
  /** An important number on parchment. */
  accent: 0xa2381c,
  good: 0x126b2c,
  bad: 0xb9231f,
  /** `good` and `bad` on dark grounds. */
  gain: 0x9dff8a,
  lack: 0xff9a86,
};

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Puts a text in the middle of its box. */
export const centred = { align: 'center', valign: 'middle' } as const;
/** For parts that are only looked at: a tap on them reaches what lies behind. */
export const still = { touchEnabled: false } as const;

/** The area that the tallest phones show. It reaches above and below the game. */
export const TALLEST = { y: -212, width: 640, height: 1560 };

/** Dims the screen behind a popup; a tap on it usually closes the popup. */
export const shade = (alpha = 0.62) => rect({ ...TALLEST, color: 0x000000, alpha });

export { beneath, overhead };

/**
 * Position of `ui_json.dusk`, which darkens the space below the game on tall phones. Its soft sides lie off the
 * screen.
 */
export const DUSK = { x: -80, y: 1136, width: 800, height: 212, ...still };

/**
 * Continues the picture of an open land above and below the game on tall phones: sky above, without a second sun, and
 * a land that fades into darkness below. Put it behind the picture. It reaches one point under the picture's edges,
 * so that no seam shows.
 */
export const beyond = (source: string, stretched = 1) =>
  group(
    { touchEnabled: false, touchThrough: true },
    {
      above: overhead(source),
      below: beneath(source, stretched),
      dusk: image('ui_json.dusk', DUSK),
    },
  );

/** Fills the space above a room on tall phones. */
export const ceiling = () => image('ceiling_jpg', { y: -212, touchEnabled: false });

/** The frame of a popup: lacquer rim, parchment inside. */
export const panelBox = (x: number, y: number, width: number, height: number) =>
  image('ui_json.panel', { x, y, width, height });

/** A sheet of parchment that is higher than a row. The hills at its foot do not stretch with it. */
export const sheet = (options: PictureOptions) =>
  image('ui_json.slip', { slice: [20, 20, 20, 96], ...options });

/** A dark inset for lists and numbers. */
export const hollow = (options: PictureOptions) => image('ui_json.hollow', options);

/** The picture for an empty list. `showRecords` shows it when there are no records. */
export const nothing = (y: number) =>
  image('ui_json.nothing', { x: 200, y, width: 240, height: 150, visible: false, touchEnabled: false });

/**
 * The main list of a screen, which scrolls on a dark ground. It has the parts `ground`, `bar` with the `list` in it,
 * and `none` for `showRecords(this.list, records, this.none)`. `middle` is the y of `none`.
 *
 *     export const MailSkin = skin(640, 1136, { ...listBox({ x: 12, y: 168, width: 616, height: 850 }), … });
 */
export const listBox = (
  { x, y, width, height }: Box,
  { middle = Math.round(y + height / 3), ...options }: ListOptions & { middle?: number } = {},
) => ({
  ground: hollow({ x, y, width, height }),
  none: nothing(middle),
  bar: scroller(
    { x: x + 6, y: y + 8, width: width - 12, height: height - 16, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 }, ...options }) },
  ),
});

/** A heading on silk, over the upper edge of a popup. */
export const ribbon = (y: number, width = 320) =>
  image('ui_json.ribbon', { x: 320 - width / 2, y, width, height: 58 });

export const heading = (options: LabelOptions) =>
  label({
    x: 160,
    width: 320,
    height: 40,
    size: 28,
    bold: true,
    align: 'center',
    valign: 'middle',
    color: tint.cream,
    stroke: 3,
    strokeColor: tint.lacquer,
    ...options,
  });

/** Text on parchment. */
export const text = (options: LabelOptions) => label({ size: 22, color: tint.ink, ...options });

/** One line of text on parchment, such as one of several in a row. */
export const lineText = (options: LabelOptions) =>
  text({ height: 28, size: 20, valign: 'middle', ...still, ...options });

const onAnyGround = { size: 20, bold: true, color: 0xffffff, stroke: 3, strokeColor: tint.shadow };

/** Text with an outline, readable on any ground. */
export const outlined = (options: LabelOptions) => label({ ...onAnyGround, ...options });

/** A text field for the player, to be placed on a `hollow`. `lang` is its prompt. */
export const entry = (options: InputOptions) =>
  input({ size: 22, valign: 'middle', color: tint.cream, promptColor: 0xb39a80, ...options });

const caption = { size: 24, bold: true, color: tint.cream, stroke: 3 };

const ticked =
  (style: LabelOptions) =>
  ({ labelStyle, width = 36, ...options }: ButtonOptions) =>
    toggle('btn_json.tick', {
      width,
      height: width,
      selected: 'btn_json.tickOn',
      labelStyle: { ...style, x: width + 8, width: 130, align: 'left', ...labelStyle },
      ...options,
    });

/** A box to tick, with its text beside it. A tap on the text ticks it too. */
export const tickBox = ticked({ size: 20, color: tint.ink });
export const tickBoxOnDark = ticked(onAnyGround);

/** Makes a kind of button with a word on it. A skin can override single properties of the word's style. */
const worded =
  (icon: string, type: new () => Button = WordButton) =>
  <P extends PartList>({ labelStyle, ...options }: ButtonOptions, parts?: P) => {
    const style = { ...caption, strokeColor: EDGES[icon], ...labelStyle };
    const part = button(icon, { labelStyle: style, width: 160, height: 62, ...options }, parts);
    return { ...part, type: type as typeof part.type };
  };

/** The button that does what the popup is for: it acts, fights or pays. */
export const mainButton = worded('btn_json.red');
/** The other choice: cancel, close, back, later, or a way to somewhere else. */
export const plainButton = worded('btn_json.bronze');
/** A choice that gains something: claim, collect, exchange, accept. */
export const goodButton = worded('btn_json.jade');
/** A button that leads to another place. It keeps its colour whatever its word is. */
export const wayButton = worded('btn_json.bronze', Button);

export const closeButton = (x: number, y: number) =>
  button('btn_json.close', { x, y, width: 52, height: 52 });

/**
 * A round picture with its name below, which leads to another place. It stands beside heroes and other large figures.
 */
export const sign = <P extends PartList>(
  source: string,
  { labelStyle, ...options }: ButtonOptions,
  parts?: P,
) =>
  button(
    source,
    {
      width: 74,
      height: 74,
      labelStyle: {
        y: 52,
        height: 22,
        size: 18,
        bold: true,
        color: 0xfff8e6,
        stroke: 3,
        strokeColor: tint.shadow,
        ...labelStyle,
      },
      ...options,
    },
    parts,
  );

export const redDot = (x: number, y: number) =>
  image('ui_json.dot', { x, y, width: 24, height: 24, visible: false, touchEnabled: false });

/** A tab that switches to another view within a page. Its red dot is the part `note`. */
export const viewTab = ({ width = 108, height = 50, ...options }: ButtonOptions) =>
  toggle(
    'btn_json.tab',
    {
      width,
      height,
      selected: 'btn_json.tabOn',
      labelStyle: { size: 22, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
      ...options,
    },
    { note: redDot(width - 20, -6) },
  );

/**
 * The parts that every popup has: the shade behind it, the box, a heading on silk and the cross. `title`, `close` and
 * `shade` give those parts other names. `lang` is the heading's text if it never changes.
 */
export function popupFrame<
  const T extends string = 'title',
  const C extends string = 'closeBtn',
  const S extends string = 'bg',
>({ x, y, width, height }: Box, { lang, ...names }: { title?: T; close?: C; shade?: S; lang?: Words } = {}) {
  const { title = 'title', close = 'closeBtn', shade: dim = 'bg' } = names;
  const middle = x + width / 2;
  const silk = Math.min(320, width - 120);
  return {
    [dim]: shade(),
    box: panelBox(x, y, width, height),
    silk: image('ui_json.ribbon', { x: middle - silk / 2, y: y - 20, width: silk, height: 58 }),
    [title]: heading({ x: middle - silk / 2, y: y - 12, width: silk, ...(lang && { lang }) }),
    // At the corner of a broad box, the cross would reach beyond the screen.
    [close]: closeButton(Math.min(x + width - 40, 584), y - 16),
  } as Record<S, Part<Rect>> &
    Record<'box' | 'silk', Part<Picture>> &
    Record<T, Part<Label>> &
    Record<C, Part<Button>>;
}

/**
 * The parts of a popup about one thing, see `ThingPopup`. `lang` is the text of the button that does something with
 * it. The popup's own parts go above the buttons.
 */
export const thingParts = (lang: number, { title = 1001519, action = mainButton, height = 400 } = {}) => ({
  ...popupFrame({ x: 60, y: 350, width: 520, height }, { title: 'tetle', close: 'btn3', lang: title }),
  item: group(
    { x: 100, y: 416, width: 90, height: 90 },
    {
      itembg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
      pic1: image('ui_json.chip', { x: 3, y: 3, width: 30, height: 30 }),
    },
  ),
  lb0: text({ x: 212, y: 424, width: 330, height: 36, size: 26, bold: true }),
  lb1: text({ x: 212, y: 466, width: 330, size: 20, color: tint.inkSoft }),
  line: image('ui_json.line', { x: 100, y: 526, width: 440, height: 6 }),
  words: hollow({ x: 92, y: 540, width: 456, height: 108, alpha: 0.12, ...still }),
  lb2: text({ x: 108, y: 552, width: 424, size: 22, lineSpacing: 8 }),
  btn0: plainButton({ lang: 1001507, x: 140, y: 260 + height }),
  btn1: action({ lang, x: 340, y: 260 + height }),
});

/** Minus, a number and plus, to choose how many. `stepWhileHeld` makes the buttons work. */
export const stepper = (y: number) =>
  group(
    { y, touchThrough: true },
    {
      minusBtn: button('btn_json.minus', { x: 200, width: 52, height: 52 }),
      field: hollow({ x: 262, width: 116, height: 52 }),
      num: outlined({ x: 262, width: 116, height: 52, size: 24, ...centred }),
      plusBtn: button('btn_json.plus', { x: 388, width: 52, height: 52 }),
    },
  );

/** Codes of the currencies that replace gold and copper. A bar has no room for a third. */
export interface CurrencyCodes {
  gold?: string;
  copper?: string;
}

/** Places the parts that show one currency: its plate, icon and amount, and a plus that leads to more of it. */
function balance(x: number, width: number) {
  return {
    plate: { x, y: 6, width, height: 36 },
    icon: { x: x - 8, y: 2, width: 44, height: 44 },
    amount: { x: x + 30, y: 6, width: width - 63, height: 36, size: 18, ...centred },
    plus: { x: x + width - 34, y: 5, width: 38, height: 38 },
  };
}

/**
 * A bar with the player's gold and copper, or with two other currencies by their codes. `showCurrencies` fills it and
 * takes the same codes.
 */
export const currencyBar = (x: number, y: number, width = 386, codes: CurrencyCodes = {}) => {
  const gold = balance(8, width / 2 - 23);
  const copper = balance(width / 2 + 11, width / 2 - 23);
  return group(
    { x, y, width, height: 48, touchThrough: true },
    {
      goodGroup: group(
        { touchThrough: true },
        {
          gold1: image('ui_json.label', gold.plate),
          gold0: image(`${codes.gold ?? 'gold'}_png`, gold.icon),
          gold: outlined(gold.amount),
          addBtn: button('btn_json.plus', gold.plus),
        },
      ),
      copperGroup: group(
        { touchThrough: true },
        {
          copper1: image('ui_json.label', copper.plate),
          copper0: image(`${codes.copper ?? 'copper'}_png`, copper.icon),
          copper: outlined(copper.amount),
          addBtn0: button('btn_json.plus', copper.plus),
        },
      ),
    },
  );
};
