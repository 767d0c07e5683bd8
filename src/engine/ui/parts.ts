import type { DisplayObject } from '../display/DisplayObject';
import { Group } from '../display/Group';
import { Picture } from '../display/Picture';
import { Rect } from '../display/Rect';
import { BitmapLabel } from '../text/BitmapLabel';
import { Label } from '../text/Label';
import { TextInput } from '../text/TextInput';
import { Button, type LabelStyle } from './Button';
import { List } from './List';
import { Scroller } from './Scroller';
import { Slider } from './Slider';
import type { Fields, None, Part, PartList } from './skin';
import { Toggle } from './Toggle';

type Common =
  | 'x'
  | 'y'
  | 'width'
  | 'height'
  | 'scaleX'
  | 'scaleY'
  | 'rotation'
  | 'pivotX'
  | 'pivotY'
  | 'anchor'
  | 'alpha'
  | 'visible'
  | 'grey'
  | 'touchEnabled'
  | 'name';

/** What a skin can set on a part. */
type Options<T extends DisplayObject, K extends keyof T = never> = Partial<Pick<T, Common | K>> & {
  /** Key of the part that masks this one. */
  mask?: string;
};

type TextOptions =
  | 'text'
  | 'lang'
  | 'size'
  | 'color'
  | 'stroke'
  | 'strokeColor'
  | 'bold'
  | 'italic'
  | 'underline'
  | 'font'
  | 'align'
  | 'valign'
  | 'lineSpacing';
type GroupSwitches = 'touchChildren' | 'touchThrough';

export type PictureOptions = Options<Picture, 'slice'>;
export type RectOptions = Options<Rect, 'color'>;
export type LabelOptions = Options<Label, TextOptions>;
export type BitmapLabelOptions = Options<BitmapLabel, 'text' | 'font' | 'align' | 'valign' | 'letterSpacing'>;
export type InputOptions = Options<
  TextInput,
  TextOptions | 'prompt' | 'promptColor' | 'maxLength' | 'multiline' | 'editable'
>;
export type ButtonOptions = Options<Button, 'label' | 'lang' | 'slice' | 'enabled'> & {
  labelStyle?: LabelStyle;
  /** Pictures for the states that have their own. */
  down?: string;
  disabled?: string;
  selected?: string;
};
export type SliderOptions = Options<Slider, 'step'> & { track: string; thumb: string };
export type GroupOptions = Options<Group, GroupSwitches>;
export type ListOptions = Options<List, GroupSwitches | 'layout'>;
export type ScrollerOptions = Options<Scroller, GroupSwitches | 'canH' | 'canV' | 'bounce'>;

// Tools that draw stand-in art read the keys of pictures from `source`, `statePictures`, `trackPicture`,
// `thumbPicture` and `font`.

export function image(source: string, options: PictureOptions = {}): Part<Picture> {
  return { kind: 'image', type: Picture, options: { ...options, source } };
}

export function rect(options: RectOptions): Part<Rect> {
  return { kind: 'rect', type: Rect, options };
}

export function label(options: LabelOptions = {}): Part<Label> {
  return { kind: 'label', type: Label, options };
}

export function bitmapLabel(options: BitmapLabelOptions): Part<BitmapLabel> {
  return { kind: 'bitmapLabel', type: BitmapLabel, options };
}

export function input(options: InputOptions): Part<TextInput> {
  return { kind: 'input', type: TextInput, options };
}

/** The parts inside are fields of the component that the skin belongs to. */
export function group<P extends PartList>(options: GroupOptions, parts: P): Part<Group, Fields<P>> {
  return { kind: 'group', type: Group, options, parts };
}

/** The parts inside are fields of the button. */
export function button<P extends PartList = None>(
  icon: string,
  options: ButtonOptions = {},
  parts?: P,
): Part<Button & Fields<P>> {
  return pressable('button', Button, icon, options, parts);
}

export function toggle<P extends PartList = None>(
  icon: string,
  options: ButtonOptions = {},
  parts?: P,
): Part<Toggle & Fields<P>> {
  return pressable('toggle', Toggle, icon, options, parts);
}

function pressable<T extends Button, P extends PartList>(
  kind: string,
  type: new () => T,
  icon: string,
  { down, disabled, selected, ...options }: ButtonOptions,
  parts: P | undefined,
): Part<T & Fields<P>> {
  const pictures = { up: icon, down, disabled, selected };
  return {
    kind,
    type: type as new () => T & Fields<P>,
    // Set before the label, because a subclass may choose other pictures to go with its text.
    options: { statePictures: pictures, ...options },
    parts,
    closed: true,
  };
}

export function slider({ track, thumb, ...options }: SliderOptions): Part<Slider> {
  return { kind: 'slider', type: Slider, options: { ...options, trackPicture: track, thumbPicture: thumb } };
}

export function list(options: ListOptions = {}): Part<List> {
  return { kind: 'list', type: List, options };
}

/** The one part inside, a list or a group, is what it scrolls. */
export function scroller<P extends PartList>(options: ScrollerOptions, parts: P): Part<Scroller, Fields<P>> {
  return { kind: 'scroller', type: Scroller, options, parts };
}

/** A part of one of the game's own classes. */
export function part<T extends DisplayObject>(
  type: new () => T,
  options?: Omit<Partial<T>, 'mask'> & { mask?: string },
): Part<T> {
  return { kind: 'part', type, options: { ...options } };
}
