import type { Rectangle } from 'pixi.js';
import { TAPPED } from '../display/Stage';
import type { Color } from './color';
import { field } from './field';
import { Label } from './Label';
import type { TextRun } from './markup';
import { texts, type Words } from './texts';

declare module '../Dispatcher' {
  interface EventMap {
    /** The player changed the text of an input or moved a slider. */
    change: BaseEvent;
  }
}

/**
 * A label that the player can write in. It emits `change` whenever the player changes the text, never when code sets
 * it. Its prompt shows as long as there is no text, and is never part of it.
 */
export class TextInput extends Label {
  /** The most characters that the player can enter; 0: no limit. Code may set longer texts. */
  maxLength = 0;
  multiline = false;
  private writable = true;
  private hint = '';

  /** Colour of the prompt. If undefined, it is that of the text. */
  promptColor: Color | undefined;

  /** Says what to enter. Disappears when the player begins to write. */
  get prompt(): string {
    return this.hint;
  }
  set prompt(value: string) {
    this.hint = value;
    this.changed();
  }

  /** Shows a text of the game as the prompt, by its number. */
  override set lang(id: Words) {
    this.prompt = texts.byId(id);
  }

  /** When off, the input is an ordinary label. */
  get editable(): boolean {
    return this.writable;
  }
  set editable(value: boolean) {
    this.writable = !!value;
    if (!value) field.close(this);
  }

  /** Lets the player write, as a tap on the input does. */
  focus(): void {
    if (this.writable && this.stage) field.open(this);
  }

  [TAPPED](): void {
    this.focus();
  }

  /** Runs when the player has changed the text. */
  entered(text: string): void {
    // Pasted text may have several lines.
    const written = this.multiline ? text : text.replace(/[\r\n]+/g, ' ');
    if (written === this.text) return;
    this.text = written;
    this.emit('change');
  }

  override leaveStage(): void {
    field.close(this);
    super.leaveStage();
  }

  /** While the player writes, the page's text field shows the text. */
  override inkArea(): Rectangle | null {
    return field.isOpen(this) ? null : super.inkArea();
  }

  protected override get drawn(): readonly TextRun[] {
    return this.text ? super.drawn : [{ text: this.hint, color: this.promptColor }];
  }

  protected override changed(): void {
    super.changed();
    field.update(this);
  }

  /** While it can be written in, an input for one line does not break it. */
  protected override get wrapWidth(): number | undefined {
    return this.multiline || !this.writable ? super.wrapWidth : undefined;
  }
}
