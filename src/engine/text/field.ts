import type { Container, Renderer } from 'pixi.js';
import type { TouchInput } from '../display/TouchInput';
import { cssColor } from './color';
import { LINE_HEIGHT } from './layout';
import { cssFont } from './measure';
import { painter } from './painter';
import type { TextInput } from './TextInput';
import { SHARE } from './text';

const STYLE = `position: fixed; left: 0; top: 0; margin: 0; padding: 0; border: 0; outline: 0; z-index: 10;
  box-sizing: border-box; background: none; resize: none; overflow: hidden; transform-origin: 0 0;`;

/** The page's one text field. It lies over the input that the player writes in and follows it. */
class Field {
  private input: TextInput | null = null;
  private element: HTMLTextAreaElement | null = null;
  private canvas: HTMLCanvasElement | null = null;

  isOpen(input: TextInput): boolean {
    return this.input === input;
  }

  /** Lower edge of the input that the player writes in, in points of the stage. Undefined while there is none. */
  get bottom(): number | undefined {
    return this.input?.toStage(0, this.input.height).y;
  }

  open(input: TextInput): void {
    if (this.input === input || typeof document === 'undefined') return;
    if (this.input) this.close(this.input);
    this.input = input;
    this.element ??= this.newElement();
    const { element } = this;
    this.update(input);
    // Hidden until `follow` has put it in its place.
    element.style.opacity = '0';
    document.body.append(element);
    element.focus({ preventScroll: true });
    element.setSelectionRange(element.value.length, element.value.length);
    input.view.onRender = this.follow;
    input.stage?.on('begin', this.touched, this, { capture: true });
    window.addEventListener('mousedown', this.keepFocus, { capture: true });
    painter.changed(input);
  }

  close(input: TextInput): void {
    if (this.input !== input) return;
    this.input = null;
    input.view.onRender = null;
    input.stage?.off('begin', this.touched, this, { capture: true });
    window.removeEventListener('mousedown', this.keepFocus, { capture: true });
    this.element?.remove();
    painter.changed(input);
  }

  /** Shows the input's text, which the game may change at any time. */
  update(input: TextInput): void {
    const { element } = this;
    if (this.input !== input || !element) return;
    if (input.maxLength > 0) element.maxLength = input.maxLength;
    else element.removeAttribute('maxlength');
    // Setting the same text would still move the cursor.
    if (element.value !== input.text) element.value = input.text;
  }

  /** Puts the field exactly over its input, in each frame. */
  private readonly follow = (renderer: Renderer): void => {
    const { input, element } = this;
    if (!input || !element) return;
    if (isHidden(input.view)) {
      this.close(input);
      return;
    }
    this.canvas = renderer.canvas as HTMLCanvasElement;
    const box = this.canvas.getBoundingClientRect();
    const sx = box.width / renderer.screen.width;
    const sy = box.height / renderer.screen.height;
    const { a, b, c, d, tx, ty } = input.view.getGlobalTransform();
    const { style } = element;
    const { width, height, size } = input;
    const room = Math.max(0, height - input.textHeight) * SHARE[input.valign];
    // Browsers put half of the line spacing above the first line.
    const lift = input.lineSpacing / 2;
    const place = [a * sx, b * sy, c * sx, d * sy, box.left + tx * sx, box.top + ty * sy];
    style.transform = `matrix(${place}) translateY(${-lift}px)`;
    style.width = `${width}px`;
    style.height = `${Math.max(height, size * LINE_HEIGHT)}px`;
    style.paddingTop = `${room}px`;
    style.font = cssFont(input);
    style.lineHeight = `${size * LINE_HEIGHT + input.lineSpacing}px`;
    style.color = cssColor(input.color);
    style.textAlign = input.align;
    style.whiteSpace = input.multiline ? 'pre-wrap' : 'pre';
    style.opacity = String(input.view.alpha);
  };

  /** After a tap that opened the field, browsers still send a mouse press to the canvas, which would close it. */
  private readonly keepFocus = (event: MouseEvent): void => {
    if (event.target !== this.element) event.preventDefault();
  };

  private touched(touch: TouchInput): void {
    if (this.input && touch.target !== this.input) this.close(this.input);
  }

  private newElement(): HTMLTextAreaElement {
    const element = document.createElement('textarea');
    element.style.cssText = STYLE;
    element.spellcheck = false;
    element.autocomplete = 'off';
    element.enterKeyHint = 'done';
    element.addEventListener('input', () => this.input?.entered(element.value));
    element.addEventListener('blur', () => this.input && this.close(this.input));
    element.addEventListener('keydown', (event) => {
      if (event.key !== 'Enter' || event.isComposing || !this.input || this.input.multiline) return;
      event.preventDefault();
      this.close(this.input);
    });
    // Passes a touch on the field on to the input below.
    element.addEventListener('pointerdown', (event) =>
      this.canvas?.dispatchEvent(new PointerEvent('pointerdown', event)),
    );
    return element;
  }
}

function isHidden(view: Container): boolean {
  for (let v: Container | null = view; v; v = v.parent) if (!v.visible) return true;
  return false;
}

export const field = new Field();
