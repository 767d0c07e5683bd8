import { Container as PixiContainer } from 'pixi.js';
import type { Point } from '../display/geometry';
import { Picture, type Slice } from '../display/Picture';
import { DOUBLE_TAP, Stage } from '../display/Stage';
import { closest } from '../display/TouchInput';
import { Label } from '../text/Label';
import type { TextValue } from '../text/text';
import { texts, type Words } from '../text/texts';
import { after, clock } from '../time/clock';
import { ease } from '../time/ease';
import { tween } from '../time/tween';
import { Component } from './Component';

export type ButtonState = 'up' | 'down' | 'disabled' | 'selected';

/** The properties that can be set on a button's text. */
export type LabelStyle = Partial<
  Pick<
    Label,
    | 'x'
    | 'y'
    | 'width'
    | 'height'
    | 'size'
    | 'color'
    | 'stroke'
    | 'strokeColor'
    | 'bold'
    | 'font'
    | 'align'
    | 'valign'
  >
>;

/** Scale of a pressed button without a picture for that state. */
const PRESSED = 0.94;
/** How long a released button takes to spring back, in ms. */
const SPRING = 140;

/** A picture that can be pressed. Its text and the parts on it count as the button itself. */
export class Button extends Component {
  /** Shows the picture of the current state. Always the first child. */
  readonly face = new Picture();

  private readonly pictures: { [S in ButtonState]?: string } = {};
  private text: Label | undefined;
  private pressed = false;
  private chosen = false;
  private lastTap = Number.NEGATIVE_INFINITY;
  /** Holds everything that is drawn, so that a press can shrink it without moving any part. */
  private readonly content: PixiContainer;
  /** Tasks that taps on the button have started, and that are not done yet. */
  private readonly tasks = new Set<object>();
  /** The way back after a press. An object of its own, so that `stopTweens(button)` does not stop it. */
  private spring: { scale: number } | undefined;

  constructor() {
    super();
    this.content = this.view.addChild(new PixiContainer());
    this.touchChildren = false;
    this.addChild(this.face);
    this.on('begin', this.press, this);
    this.on('end', this.release, this);
    this.on('endOutside', this.release, this);
    this.on('removed', this.wake, this);
  }

  /**
   * The text as it shows. When it changes right after a tap, the second tap of a double tap is ignored: it would do
   * something else.
   */
  get label(): string {
    return this.text?.text ?? '';
  }
  set label(value: TextValue) {
    const { label } = this;
    if (this.text || (value !== undefined && value !== null && value !== '')) this.caption.text = value;
    if (this.label !== label) this.deafUntil = Math.max(this.deafUntil, this.lastTap + DOUBLE_TAP);
  }

  /** Shows a text of the game as the label, by its number. */
  set lang(id: Words) {
    this.label = texts.byId(id);
  }

  /** The label that shows the text. It stays in the middle of the button unless you move it. */
  get caption(): Label {
    if (!this.text) {
      this.text = new Label();
      this.text.name = 'caption';
      this.text.grey = this.face.grey;
      this.text.align = 'center';
      this.text.valign = 'middle';
      this.text.anchor = { left: 0, right: 0, top: 0, bottom: 0 };
      this.addChildAt(this.text, 1);
    }
    return this.text;
  }

  set labelStyle(style: LabelStyle) {
    Object.assign(this.caption, style);
  }

  /** Key of the picture that the button shows in its usual state. */
  get icon(): string {
    return this.pictures.up ?? '';
  }
  set icon(key: string) {
    this.setStatePicture('up', key);
  }

  /**
   * Gives this button another picture for a state. Without one, a selected button shows the picture for down, a
   * pressed one shrinks a little, and a disabled one is grey.
   */
  setStatePicture(state: ButtonState, key: string | undefined): void {
    this.pictures[state] = key;
    this.draw();
  }

  set statePictures(keys: Partial<Record<ButtonState, string>>) {
    Object.assign(this.pictures, keys);
    this.draw();
  }

  /** Edges of the pictures that keep their size when the button is stretched. */
  get slice(): Slice | undefined {
    return this.face.slice;
  }
  set slice(value: Slice | undefined) {
    this.face.slice = value;
  }

  get selected(): boolean {
    return this.chosen;
  }
  set selected(value: boolean) {
    if (value === this.chosen) return;
    this.chosen = value;
    this.draw();
  }

  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    if (value === super.enabled) return;
    super.enabled = value;
    this.draw();
  }

  /**
   * Call this when a tap has started something, and the returned function when that is done. The button ignores a
   * second tap, and then stays grey until the end. While it is grey it can be tapped again.
   */
  rest(): () => void {
    const task = {};
    this.tasks.add(task);
    this.deafUntil = clock.now + DOUBLE_TAP;
    after(DOUBLE_TAP, this.draw, this);
    return () => {
      if (this.tasks.delete(task)) this.draw();
    };
  }

  private wake(): void {
    if (this.tasks.size === 0) return;
    this.tasks.clear();
    this.draw();
  }

  protected override get host(): PixiContainer {
    return this.content;
  }

  protected override measure(): Point {
    return { x: this.face.width, y: this.face.height };
  }

  protected override resized(): void {
    this.face.width = this.ownWidth;
    this.face.height = this.ownHeight;
    super.resized();
  }

  private press(): void {
    this.pressed = true;
    this.draw();
  }

  private release(): void {
    this.pressed = false;
    this.lastTap = clock.now;
    this.draw();
  }

  private draw(): void {
    const { up, down, disabled, selected } = this.pictures;
    const { face, content, pressed } = this;
    const off = !this.enabled;
    const tired = this.tasks.size > 0 && this.deafUntil <= clock.now;
    if (off) face.source = disabled ?? up;
    else if (this.chosen) face.source = selected ?? down ?? up;
    else face.source = (pressed && down) || up;
    face.grey = tired || (off && !disabled);
    if (this.text) this.text.grey = face.grey;
    if (pressed && !off && !down) {
      this.spring = undefined;
      this.shrink(PRESSED);
    } else if (content.scale.x !== 1 && !this.spring) this.springBack();
  }

  private springBack(): void {
    const spring = { scale: PRESSED };
    this.spring = spring;
    const move = () => {
      if (this.spring !== spring) return;
      this.shrink(spring.scale);
      if (spring.scale === 1) this.spring = undefined;
    };
    tween(spring).to({ scale: 1 }, SPRING, ease.backOut).onStep(move);
  }

  private shrink(scale: number): void {
    const { content } = this;
    content.scale.set(scale);
    content.position.set((this.width * (1 - scale)) / 2, (this.height * (1 - scale)) / 2);
  }
}

/** Calls `rest` on the button that is being tapped. */
export function restTapped(): () => void {
  return closest(Stage.tapped, Button)?.rest() ?? (() => {});
}
