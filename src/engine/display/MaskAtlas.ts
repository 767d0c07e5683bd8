import { CanvasSource, type Texture, type TextureSource } from 'pixi.js';
import { PictureSource } from '../resources/PictureSource';

/** Pictures that mask others stand together on one texture, so that the shader reaches them all. */
const SIZE = 1024;
/** Larger ones are made smaller: their edges are soft enough. */
const LARGEST = 400;

/** A part of the atlas; all of it is 1 × 1. */
export interface AtlasPlace {
  x: number;
  y: number;
  width: number;
  height: number;
}

export class MaskAtlas {
  private readonly places = new Map<Texture, AtlasPlace | undefined>();
  private canvas: CanvasRenderingContext2D | null = null;
  private made: TextureSource | undefined;
  private x = 0;
  private y = 0;
  private rowHeight = 0;

  get source(): TextureSource {
    if (!this.made) {
      const canvas = document.createElement('canvas');
      canvas.width = SIZE;
      canvas.height = SIZE;
      this.canvas = canvas.getContext('2d', { willReadFrequently: true });
      this.made = new CanvasSource({ resource: canvas, autoGarbageCollect: false });
    }
    return this.made;
  }

  /** Nothing for a picture that cannot be read; it masks by its rectangle. */
  placeOf(texture: Texture): AtlasPlace | undefined {
    if (this.places.has(texture)) return this.places.get(texture);
    if (texture.source instanceof PictureSource && !texture.source.resource) {
      texture.source.restore().catch(console.error);
      return undefined;
    }
    const place = this.draw(texture);
    this.places.set(texture, place);
    return place;
  }

  private draw(texture: Texture): AtlasPlace | undefined {
    const { source } = this;
    const { frame } = texture;
    const picture = texture.source.resource as CanvasImageSource | undefined;
    if (!this.canvas || !picture) return undefined;
    const pixels = texture.source.resolution;
    const scale = Math.min(pixels, LARGEST / frame.width, LARGEST / frame.height);
    const width = Math.max(1, Math.round(frame.width * scale));
    const height = Math.max(1, Math.round(frame.height * scale));
    this.makeRoom(width + 2, height + 2);
    const [x, y] = [this.x + 1, this.y + 1];
    this.x += width + 2;
    this.rowHeight = Math.max(this.rowHeight, height + 2);
    this.canvas.drawImage(
      picture,
      frame.x * pixels,
      frame.y * pixels,
      frame.width * pixels,
      frame.height * pixels,
      x,
      y,
      width,
      height,
    );
    source.update();
    return { x: x / SIZE, y: y / SIZE, width: width / SIZE, height: height / SIZE };
  }

  /** In rows. When all is full it starts again: each frame asks anew for the masks that it shows. */
  private makeRoom(width: number, height: number): void {
    if (this.x + width > SIZE) {
      this.x = 0;
      this.y += this.rowHeight;
      this.rowHeight = 0;
    }
    if (this.y + height <= SIZE) return;
    this.x = 0;
    this.y = 0;
    this.rowHeight = 0;
    this.places.clear();
    this.canvas?.clearRect(0, 0, SIZE, SIZE);
  }
}
