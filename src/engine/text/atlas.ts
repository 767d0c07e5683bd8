import { ExtensionType, extensions, type GlTexture, TextureSource } from 'pixi.js';

/** A taken stretch of a shelf or page. */
interface Span {
  at: number;
  length: number;
}

interface Shelf extends Span {
  places: Place[];
}

/** A rectangle of a page, in pixels. `page` is null once the place was given back. */
export interface Place extends Span {
  page: Page | null;
  shelf: Shelf;
}

/**
 * Size of a page, in pixels. It is wide and low: most texts are single lines, and a phone copies small textures
 * faster.
 */
const PAGE_WIDTH = 2048;
const PAGE_HEIGHT = 512;
/** The largest rectangle that a page takes. */
export const LARGEST = { width: PAGE_WIDTH, height: PAGE_HEIGHT };

/** One texture that holds many texts. Texts of similar height share a shelf. */
export class Page extends TextureSource {
  readonly shelves: Shelf[] = [];
  private fresh: { pen: CanvasRenderingContext2D; place: Place; width: number; height: number } | null = null;

  constructor() {
    super({ width: PAGE_WIDTH, height: PAGE_HEIGHT, autoGarbageCollect: false });
    this.uploadMethodId = 'text';
  }

  take(width: number, height: number): Place | null {
    for (const shelf of this.shelves) {
      if (shelf.length < height || shelf.length > height * 1.25 + 4) continue;
      const place = this.placeOn(shelf, width);
      if (place) return place;
    }
    const length = Math.ceil(height / 4) * 4;
    const gap = findGap(this.shelves, length, PAGE_HEIGHT);
    if (!gap) return null;
    const shelf: Shelf = { at: gap.at, length, places: [] };
    this.shelves.splice(gap.index, 0, shelf);
    return this.placeOn(shelf, width);
  }

  /** Sends the upper left part of a canvas to its place on the graphics card. */
  send(pen: CanvasRenderingContext2D, place: Place, width: number, height: number): void {
    this.fresh = { pen, place, width, height };
    this.update();
    this.fresh = null;
  }

  /** Called by the renderer for a new page and for each update. */
  upload(texture: GlTexture, gl: WebGLRenderingContext | WebGL2RenderingContext): void {
    const { target, format, type } = texture;
    if (texture.width !== this.pixelWidth) {
      texture.width = this.pixelWidth;
      texture.height = this.pixelHeight;
      gl.texImage2D(target, 0, texture.internalFormat, texture.width, texture.height, 0, format, type, null);
    }
    if (!this.fresh) return;
    const { pen, place, width, height } = this.fresh;
    const x = place.at;
    const y = place.shelf.at;
    // Old devices can only send a part as pixels read from the canvas. That takes ten times as long.
    if ('texImage3D' in gl) gl.texSubImage2D(target, 0, x, y, width, height, format, type, pen.canvas);
    else gl.texSubImage2D(target, 0, x, y, format, type, pen.getImageData(0, 0, width, height));
  }

  private placeOn(shelf: Shelf, width: number): Place | null {
    const gap = findGap(shelf.places, width, PAGE_WIDTH);
    if (!gap) return null;
    const place: Place = { page: this, shelf, at: gap.at, length: width };
    shelf.places.splice(gap.index, 0, place);
    return place;
  }

  give(place: Place): void {
    const { shelf } = place;
    place.page = null;
    shelf.places.splice(shelf.places.indexOf(place), 1);
    if (shelf.places.length === 0) this.shelves.splice(this.shelves.indexOf(shelf), 1);
  }
}

/** The first gap of at least this length between spans that lie in order. */
function findGap(
  taken: readonly Span[],
  length: number,
  total: number,
): { index: number; at: number } | null {
  let at = 0;
  for (let index = 0; index < taken.length; index++) {
    const span = taken[index]!;
    if (span.at - at >= length) return { index, at };
    at = span.at + span.length;
  }
  return total - at >= length ? { index: taken.length, at } : null;
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'text' },
  id: 'text',
  upload: (page: Page, texture: GlTexture, gl: WebGLRenderingContext) => page.upload(texture, gl),
});
