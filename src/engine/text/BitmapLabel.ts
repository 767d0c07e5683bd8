/*
 * Builds a line of sprites from the glyphs of a bitmap font and gives its size to the display
 * object. A change of font, text or spacing leads to a redraw, which reuses the sprites, replaces
 * the extent and then has the line arranged; a new alignment only moves the line. Fonts come
 * through a callback, and the key kept here decides whether an answer still counts.
 */
import { Container as PixiContainer, Sprite } from 'pixi.js';
import { DisplayObject } from '../display/DisplayObject';
import type { Point } from '../display/geometry';
import { resources } from '../resources/resources';
import type { BitmapFont } from '../resources/Sheet';
import { plainText, SHARE, type TextAlign, type TextValign, type TextValue } from './text';

/**
 * Text in the characters of a bitmap font, which may also be little pictures. Characters that the font does not have
 * are left out. While the font is loading, the label is empty and has no size.
 */
export class BitmapLabel extends DisplayObject {
  private key = '';
  private glyphs: BitmapFont | undefined;
  private content = '';
  private spacing = 0;
  private alignment: TextAlign = 'left';
  private valignment: TextValign = 'top';
  private extent: Point = { x: 0, y: 0 };
  private readonly line = new PixiContainer();

  constructor(text?: TextValue) {
    super();
    this.view.addChild(this.line);
    if (text !== undefined) this.text = text;
  }

  /** A resource key such as "font1_fnt". */
  get font(): string {
    return this.key;
  }
  set font(value: string | null | undefined) {
    const key = value ?? '';
    // The same key passes again while its font is missing, so setting it once more repeats the
    // request.
    if (key === this.key && (this.glyphs || !key)) return;
    this.key = key;
    this.glyphs = undefined;
    // The old glyphs go before the request, since a font that is already loaded can answer within
    // it.
    this.draw();
    if (key) resources.load(key, this.loaded, this);
  }

  get text(): string {
    return this.content;
  }
  set text(value: TextValue) {
    const text = plainText(value);
    if (text === this.content) return;
    this.content = text;
    this.draw();
  }

  /** Extra room between two characters. Less than 0 moves them together. */
  get letterSpacing(): number {
    return this.spacing;
  }
  set letterSpacing(value: number) {
    if (value === this.spacing) return;
    this.spacing = value;
    this.draw();
  }

  get align(): TextAlign {
    return this.alignment;
  }
  set align(value: TextAlign) {
    this.alignment = value;
    this.arrange();
  }

  get valign(): TextValign {
    return this.valignment;
  }
  set valign(value: TextValign) {
    this.valignment = value;
    this.arrange();
  }

  get textWidth(): number {
    return this.extent.x;
  }

  get textHeight(): number {
    return this.extent.y;
  }

  protected override measure(): Point {
    return this.extent;
  }

  protected override resized(): void {
    this.arrange();
    super.resized();
  }

  private loaded(font: BitmapFont | undefined, key: string): void {
    // An answer for a font set earlier is dropped. A failed load leaves the label empty.
    if (key !== this.key || !font) return;
    this.glyphs = font;
    this.draw();
  }

  private draw(): void {
    let x = 0;
    let drawn = 0;
    // Goes by code points, so a character made of a surrogate pair stays whole.
    for (const character of this.glyphs ? this.content : '') {
      const glyph = this.glyphs?.glyphs.get(character);
      if (!glyph) continue;
      if (x !== 0) x += this.spacing;
      // A glyph without a texture still takes its advance, but no sprite.
      if (glyph.texture) {
        const sprite = this.sprite(drawn++);
        sprite.texture = glyph.texture;
        sprite.position.set(x + glyph.offsetX, glyph.offsetY);
      }
      x += glyph.advance;
    }
    // `removeChildren` throws when there is nothing to remove.
    if (drawn < this.line.children.length) this.line.removeChildren(drawn);
    this.extent = { x, y: x ? (this.glyphs?.lineHeight ?? 0) : 0 };
    this.resized();
  }

  private sprite(index: number): Sprite {
    const known = this.line.children[index];
    return known ? (known as Sprite) : this.line.addChild(new Sprite());
  }

  /**
   * With a width of 100 and a text of 39, 61 are free, and a share of 1 puts them all before the
   * line. Text wider than the label gives a negative offset.
   */
  private arrange(): void {
    const { x, y } = this.extent;
    this.line.position.set(
      (this.width - x) * SHARE[this.alignment],
      (this.height - y) * SHARE[this.valignment],
    );
  }
}
