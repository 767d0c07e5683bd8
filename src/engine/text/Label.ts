import { Rectangle, Sprite } from 'pixi.js';
import { BaseEvent } from '../Dispatcher';
import { DisplayObject } from '../display/DisplayObject';
import type { Point } from '../display/geometry';
import type { Stage } from '../display/Stage';
import type { TouchInput } from '../display/TouchInput';
import { type Color, toColor } from './color';
import { drawText, linkAt } from './draw';
import { type Layout, layoutText, type StyledText, type TextStyle } from './layout';
import { parseMarkup, type TextRun } from './markup';
import { type Ink, type Inked, painter } from './painter';
import { isRuns, plainText, SHARE, type TextAlign, type TextValign, type TextValue } from './text';
import { texts, type Words } from './texts';

declare module '../Dispatcher' {
  interface EventMap {
    /** A run with a link was tapped. The label emits its ordinary `tap` as well. */
    link: LinkEvent;
  }
}

export class LinkEvent extends BaseEvent {
  constructor(readonly text: string) {
    super('link');
  }
}

/**
 * Text in one style, in styled runs or from markup. A label with a width breaks its lines there.
 * All sizes are right as soon as a text is set, on the stage or off it.
 */
export class Label extends DisplayObject<Sprite> implements Inked {
  /** Where the text stands on the painter's pages. Only the painter uses it. */
  ink: Ink | null = null;

  private content: TextRun[] = [];
  private plain = '';
  private markup = '';
  private readonly style: TextStyle = {
    font: 'Microsoft YaHei',
    size: 20,
    bold: false,
    italic: false,
    underline: false,
    color: 0xffffff,
    stroke: 0,
    strokeColor: 0,
  };
  private alignment: TextAlign = 'left';
  private valignment: TextValign = 'top';
  private spacing = 0;
  private laid: Layout | null = null;
  private laidWidth: number | undefined;

  constructor(text?: TextValue) {
    super(new Sprite({ roundPixels: true }));
    if (text !== undefined) this.text = text;
  }

  /** The plain text, even if runs or markup were set. Markup that is set here shows as it stands. */
  get text(): string {
    return this.plain;
  }
  set text(value: TextValue) {
    if (isRuns(value)) {
      this.runs = value;
      return;
    }
    const text = plainText(value);
    if (text === this.plain && this.isPlain) return;
    this.show(text ? [{ text }] : [], '');
  }

  /** Shows a text of the game, by its number. */
  set lang(id: Words) {
    this.text = texts.byId(id);
  }

  get runs(): readonly TextRun[] {
    return this.content;
  }
  set runs(value: readonly TextRun[] | null | undefined) {
    // Copies, since callers like to change and set the same runs again.
    const runs = (value ?? []).map(copyRun);
    if (!this.markup && sameRuns(runs, this.content)) return;
    this.show(runs, '');
  }

  /** Markup as `parseMarkup` reads it. */
  get html(): string {
    return this.markup;
  }
  set html(value: string | null | undefined) {
    const html = value ?? '';
    if (html === this.markup && (html || !this.plain)) return;
    this.show(parseMarkup(html), html);
  }

  get size(): number {
    return this.style.size;
  }
  set size(value: number) {
    this.restyle('size', Math.max(0, value || 0));
  }

  get color(): number {
    return this.style.color;
  }
  set color(value: Color) {
    this.restyle('color', toColor(value) ?? this.style.color);
  }

  /** Width of the outline around the letters. */
  get stroke(): number {
    return this.style.stroke;
  }
  set stroke(value: number) {
    this.restyle('stroke', Math.max(0, value || 0));
  }

  get strokeColor(): number {
    return this.style.strokeColor;
  }
  set strokeColor(value: Color) {
    this.restyle('strokeColor', toColor(value) ?? this.style.strokeColor);
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(value: boolean) {
    this.restyle('bold', !!value);
  }

  get italic(): boolean {
    return this.style.italic;
  }
  set italic(value: boolean) {
    this.restyle('italic', !!value);
  }

  get underline(): boolean {
    return this.style.underline;
  }
  set underline(value: boolean) {
    this.restyle('underline', !!value);
  }

  get font(): string {
    return this.style.font;
  }
  set font(value: string) {
    this.restyle('font', value);
  }

  get align(): TextAlign {
    return this.alignment;
  }
  set align(value: TextAlign) {
    if (value === this.alignment) return;
    this.alignment = value;
    this.repaint();
  }

  get valign(): TextValign {
    return this.valignment;
  }
  set valign(value: TextValign) {
    if (value === this.valignment) return;
    this.valignment = value;
    this.repaint();
  }

  /** Room between two lines, in addition to their height. */
  get lineSpacing(): number {
    return this.spacing;
  }
  set lineSpacing(value: number) {
    if (value === this.spacing) return;
    this.spacing = value;
    this.changed();
  }

  /** Width of the widest line, whatever the label's own width. */
  get textWidth(): number {
    return this.layout.width;
  }

  /** Height of all lines. */
  get textHeight(): number {
    return this.layout.height;
  }

  override enterStage(stage: Stage): void {
    painter.enter(this);
    super.enterStage(stage);
  }

  override leaveStage(): void {
    painter.leave(this);
    super.leaveStage();
  }

  /** Anchors may have given the label another size. */
  override place(): void {
    const { ownWidth, ownHeight } = this;
    super.place();
    if (ownWidth !== this.ownWidth || ownHeight !== this.ownHeight) this.repaint();
  }

  inkArea(): Rectangle | null {
    if (!this.drawn.some((run) => run.text.trim())) return null;
    const { width, height, lines } = this.layout;
    const { x, y } = this.origin;
    let size = 0;
    let stroke = 0;
    for (const line of lines) {
      for (const { style } of line.pieces) {
        size = Math.max(size, style.size);
        stroke = Math.max(stroke, style.stroke);
      }
    }
    // Slanted letters and some others reach a little over their own width.
    const reach = stroke + size * 0.15;
    return new Rectangle(x - reach, y - stroke - 1, width + 2 * reach, height + 2 * stroke + 2);
  }

  drawInk(pen: CanvasRenderingContext2D): void {
    const { x, y } = this.origin;
    drawText(pen, this.layout, x, y, SHARE[this.alignment]);
  }

  protected override measure(): Point {
    return { x: this.layout.width, y: this.layout.height };
  }

  protected override resized(): void {
    this.repaint();
    super.resized();
  }

  /** The runs that show on the screen. */
  protected get drawn(): readonly TextRun[] {
    return this.content;
  }

  private get isPlain(): boolean {
    const [first, second] = this.content;
    return !this.markup && !second && (!first || Object.keys(first).length === 1);
  }

  /** Width at which lines break. With undefined they never do. */
  protected get wrapWidth(): number | undefined {
    return this.ownWidth || undefined;
  }

  private get layout(): Layout {
    const width = this.wrapWidth;
    if (!this.laid || this.laidWidth !== width) {
      this.laidWidth = width;
      const parts = this.drawn.map((run) => this.styled(run));
      this.laid = layoutText(parts, width, this.spacing);
    }
    return this.laid;
  }

  /** Upper left corner of the lines inside the label. */
  private get origin(): Point {
    const { layout } = this;
    return {
      x: ((this.ownWidth ?? layout.width) - layout.width) * SHARE[this.alignment],
      y: ((this.ownHeight ?? layout.height) - layout.height) * SHARE[this.valignment],
    };
  }

  private styled(run: TextRun): StyledText {
    if (Object.keys(run).length === 1) return { text: run.text, style: this.style };
    const { text, link, color, strokeColor, ...rest } = run;
    const style: TextStyle = {
      ...this.style,
      ...rest,
      color: toColor(color) ?? this.style.color,
      strokeColor: toColor(strokeColor) ?? this.style.strokeColor,
    };
    return { text, style, link };
  }

  private show(runs: TextRun[], markup: string): void {
    this.content = runs;
    this.markup = markup;
    this.plain = runs.map((run) => run.text).join('');
    if (runs.some((run) => run.link !== undefined)) this.on('tap', this.tapLink, this);
    else this.off('tap', this.tapLink, this);
    this.changed();
  }

  private restyle<K extends keyof TextStyle>(key: K, value: TextStyle[K]): void {
    if (value === this.style[key]) return;
    this.style[key] = value;
    this.changed();
  }

  /** Runs when the text may have another size. */
  protected changed(): void {
    this.laid = null;
    if (this.ownWidth !== undefined && this.ownHeight !== undefined) this.repaint();
    else this.resized();
  }

  private repaint(): void {
    painter.changed(this);
  }

  private tapLink(touch: TouchInput): void {
    const { x, y } = this.origin;
    const link = linkAt(this.layout, touch.localX - x, touch.localY - y, SHARE[this.alignment]);
    if (link !== undefined) this.emit(new LinkEvent(link));
  }
}

/** Copies a run without its empty fields, which would otherwise replace the label's own style. */
function copyRun(run: TextRun): TextRun {
  const given = Object.entries(run).filter(([, value]) => value !== undefined && value !== null);
  return { ...Object.fromEntries(given), text: String(run.text ?? '') };
}

function sameRuns(a: readonly TextRun[], b: readonly TextRun[]): boolean {
  return a.length === b.length && a.every((run, i) => sameRun(run, b[i]!));
}

function sameRun(a: TextRun, b: TextRun): boolean {
  const keys = Object.keys(a) as (keyof TextRun)[];
  return keys.length === Object.keys(b).length && keys.every((key) => a[key] === b[key]);
}
