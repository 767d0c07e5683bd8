import {
  ExtensionType,
  extensions,
  type Container as PixiContainer,
  Rectangle,
  Sprite,
  Texture,
  type WebGLRenderer,
} from 'pixi.js';
import type { Stage } from '../display/Stage';
import { LARGEST, Page, type Place } from './atlas';

/** A display object whose text the painter draws on its pages. */
export interface Inked {
  /** Shows the first tile of the text. Further tiles become its children. */
  readonly view: Sprite;
  readonly stage: Stage | null;
  ink: Ink | null;
  /** The area that the text covers with its outline, in points of the object. Null when there is nothing to see. */
  inkArea(): Rectangle | null;
  drawInk(pen: CanvasRenderingContext2D): void;
}

/** Where a text stands on the pages. It holds no reference to its label, which may be long gone. */
export interface Ink {
  places: Place[];
  /** How the text was drawn: pixels for a point of the stage, and in `zoom` the text's scale on the stage. */
  base: number;
  zoom: number;
  /** The zoom at which the text was shown when the painter last looked. */
  seen: number;
}

/** Room around each tile, so that its neighbours do not show at its edge. */
const MARGIN = 1;
const LARGEST_ZOOM = 4;
/**
 * The painter checks in turn whether texts now show at another size. After this many frames it has checked each once.
 */
const ROUND = 16;
/** How many texts beyond the edge of the screen are drawn in a frame. */
const AHEAD = 4;
/** How far a text may reach beyond the upper left corner of its object, in points. */
const REACH = 100;

/**
 * Draws texts onto shared pages, just before a frame shows them. An unchanged text costs one rectangle. Texts that
 * left the stage keep their place until another one needs it.
 */
class Painter {
  private readonly pages: Page[] = [];
  private readonly shown = new Set<Inked>();
  private readonly due = new Set<Inked>();
  private readonly idle = new Set<Ink>();
  private round = this.shown.values();
  private pen: CanvasRenderingContext2D | null = null;

  enter(text: Inked): void {
    this.shown.add(text);
    if (text.ink) this.idle.delete(text.ink);
    if (text.ink?.places.every((place) => place.page)) return;
    this.due.add(text);
    // The text shows nothing until it is drawn again: its old page may be gone.
    blank(text.view, 0);
  }

  leave(text: Inked): void {
    this.shown.delete(text);
    if (this.due.delete(text)) this.free(text);
    else if (text.ink) this.idle.add(text.ink);
  }

  /** Runs when the text looks different. */
  changed(text: Inked): void {
    if (this.shown.has(text)) this.due.add(text);
    else this.free(text);
  }

  /** Runs when the graphics card has lost everything. */
  lost(): void {
    for (const text of this.shown) this.due.add(text);
    for (const ink of this.idle) this.clear(ink);
  }

  paint(renderer: WebGLRenderer): void {
    this.lookAround(renderer.resolution);
    let ahead = AHEAD;
    for (const text of this.due) {
      const sight = sightOf(text, renderer.resolution);
      // Lists go on below the screen. A window with a long one would open late if all its texts were drawn at once.
      if (!sight || (sight.isBeyond && ahead-- <= 0)) continue;
      this.due.delete(text);
      this.draw(renderer, text, sight.base, sight.zoom);
    }
  }

  private lookAround(resolution: number): void {
    for (let n = Math.ceil(this.shown.size / ROUND); n > 0; n--) {
      const next = this.round.next();
      if (next.done) {
        this.round = this.shown.values();
        return;
      }
      const { ink } = next.value;
      const sight = ink && sightOf(next.value, resolution);
      if (!sight) continue;
      const settled = sight.zoom === ink.seen;
      ink.seen = sight.zoom;
      const wanted = zoomFor(sight.zoom, settled);
      if (sight.base !== ink.base || wanted > ink.zoom || (settled && wanted !== ink.zoom))
        this.due.add(next.value);
    }
  }

  private draw(renderer: WebGLRenderer, text: Inked, base: number, seen: number): void {
    const zoom = zoomFor(seen, text.ink?.seen === seen);
    const scale = base * zoom;
    const old = text.ink?.places ?? [];
    const places: Place[] = [];
    for (const tile of tilesOf(text.inkArea(), scale)) {
      const place = this.find(tile.width + 2 * MARGIN, tile.height + 2 * MARGIN, old.shift());
      const page = place.page as Page;
      renderer.texture.bindSource(page, 0);
      page.send(this.drawTile(text, tile, scale), place, tile.width + 2 * MARGIN, tile.height + 2 * MARGIN);
      showTile(tileOf(text.view, places.length), place, tile, scale);
      places.push(place);
    }
    for (const place of old) this.give(place);
    blank(text.view, places.length);
    text.ink = { places, base, zoom, seen: text.ink?.seen ?? 0 };
  }

  /**
   * Finds a place for a tile. It keeps the old place if that will do, and takes places from texts off the stage
   * before it adds a page.
   */
  private find(width: number, height: number, old: Place | undefined): Place {
    if (old?.page) {
      const { length, shelf } = old;
      if (length >= width && length <= width * 2 && shelf.length >= height && shelf.length <= height * 2)
        return old;
      this.give(old);
    }
    let place = this.take(width, height);
    for (const ink of this.idle) {
      if (place) break;
      this.clear(ink);
      place = this.take(width, height);
    }
    if (place) return place;
    const page = new Page();
    this.pages.push(page);
    return page.take(width, height) as Place;
  }

  private take(width: number, height: number): Place | null {
    for (const page of this.pages) {
      const place = page.take(width, height);
      if (place) return place;
    }
    return null;
  }

  private drawTile(text: Inked, tile: Rectangle, scale: number): CanvasRenderingContext2D {
    this.pen ??= newPen();
    const { pen } = this;
    pen.setTransform(1, 0, 0, 1, 0, 0);
    pen.clearRect(0, 0, tile.width + 2 * MARGIN, tile.height + 2 * MARGIN);
    pen.setTransform(scale, 0, 0, scale, MARGIN - tile.x, MARGIN - tile.y);
    text.drawInk(pen);
    return pen;
  }

  private free(text: Inked): void {
    if (text.ink) this.clear(text.ink);
    text.ink = null;
  }

  private clear(ink: Ink): void {
    this.idle.delete(ink);
    for (const place of ink.places) this.give(place);
  }

  private give(place: Place): void {
    const { page } = place;
    if (!page) return;
    page.give(place);
    if (page.shelves.length > 0 || this.pages.length === 1) return;
    this.pages.splice(this.pages.indexOf(page), 1);
    page.destroy();
    // The renderer's instructions for the last frame still name the page.
    for (const { view } of this.shown)
      if (view.parentRenderGroup) view.parentRenderGroup.structureDidChange = true;
  }
}

interface Sight {
  base: number;
  zoom: number;
  /** Whether the text lies below the screen or to the right of it. */
  isBeyond: boolean;
}

/** How a text is seen. Null while it, or something around it, is hidden or fully transparent. */
function sightOf({ view: text, stage }: Inked, resolution: number): Sight | null {
  let scale = resolution;
  let zoom = 1;
  let [x, y] = [0, 0];
  let isUpright = true;
  let isBeyond = false;
  for (let view: PixiContainer | null = text; view; view = view.parent) {
    if (!view.visible || view.alpha === 0) return null;
    // The public `pivot` and `scale` would create an object for each view.
    const { position, _pivot: pivot, _scale: own } = view;
    if (stage && view === stage.view) {
      zoom = scale / resolution;
      scale = resolution;
      isBeyond = isUpright && (x - REACH > stage.width || y - REACH > stage.height);
    }
    scale *= Math.max(Math.abs(own.x), Math.abs(own.y));
    x = (x - pivot.x) * own.x + position.x;
    y = (y - pivot.y) * own.y + position.y;
    isUpright &&= view.rotation === 0 && own.x >= 0 && own.y >= 0;
  }
  return { base: scale, zoom, isBeyond };
}

/**
 * The zoom at which to draw a text. While its scale changes, it is drawn in steps, and at least for the stage's own
 * scale, since most small texts are about to grow. Once the scale stays the same, it is drawn for exactly that.
 */
function zoomFor(seen: number, settled: boolean): number {
  const zoom = settled && seen >= 0.5 ? seen : Math.max(1, Math.ceil(seen * 4 - 0.01) / 4);
  return Math.min(zoom, LARGEST_ZOOM);
}

/** Cuts an area, given in points, into tiles of whole pixels that fit on a page. */
function tilesOf(area: Rectangle | null, scale: number): Rectangle[] {
  if (!area) return [];
  const tiles: Rectangle[] = [];
  const right = Math.ceil(area.right * scale);
  const bottom = Math.ceil(area.bottom * scale);
  const stepX = LARGEST.width - 2 * MARGIN;
  const stepY = LARGEST.height - 2 * MARGIN;
  for (let y = Math.floor(area.y * scale); y < bottom; y += stepY) {
    for (let x = Math.floor(area.x * scale); x < right; x += stepX)
      tiles.push(new Rectangle(x, y, Math.min(stepX, right - x), Math.min(stepY, bottom - y)));
  }
  return tiles;
}

/** The sprite of a tile. The first one is the view itself. */
function tileOf(view: Sprite, index: number): Sprite {
  if (index === 0) return view;
  const child = view.children[index - 1];
  if (child) return child as Sprite;
  view.allowChildren = true;
  return view.addChild(new Sprite({ roundPixels: true }));
}

/** Hides the tiles from number `from` on. */
function blank(view: Sprite, from: number): void {
  for (let i = Math.max(1, from); i <= view.children.length; i++) tileOf(view, i).visible = false;
  if (from === 0) view.texture = Texture.EMPTY;
}

function showTile(sprite: Sprite, place: Place, tile: Rectangle, scale: number): void {
  const page = place.page as Page;
  if (sprite.texture === Texture.EMPTY)
    sprite.texture = new Texture({
      source: page,
      frame: new Rectangle(),
      orig: new Rectangle(),
      dynamic: true,
    });
  const { texture } = sprite;
  texture.source = page;
  // A page never changes its size. Listening for that would only keep old labels in memory.
  page.off('resize', texture.update, texture);
  texture.frame.set(place.at + MARGIN, place.shelf.at + MARGIN, tile.width, tile.height);
  texture.orig.set(0, 0, tile.width / scale, tile.height / scale);
  sprite.anchor.set(-tile.x / tile.width, -tile.y / tile.height);
  sprite.visible = true;
  texture.update();
}

function newPen(): CanvasRenderingContext2D {
  const canvas = document.createElement('canvas');
  canvas.width = LARGEST.width;
  canvas.height = LARGEST.height;
  return canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
}

export const painter = new Painter();

/** Hooks the painter into every renderer. */
class TextSystem {
  static extension = { type: [ExtensionType.WebGLSystem], name: 'sharedText' };

  constructor(private readonly renderer: WebGLRenderer) {}

  contextChange(): void {
    painter.lost();
  }

  prerender(): void {
    painter.paint(this.renderer);
  }

  destroy(): void {}
}
extensions.add(TextSystem);
