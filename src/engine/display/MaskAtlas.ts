import { CanvasSource, type Texture, type TextureSource, type WebGLRenderer } from 'pixi.js';
import { PictureSource } from '../resources/PictureSource';

/**
 * Side of the atlas, in pixels. All pictures that mask others share this texture, so that the shader reaches them
 * all.
 */
const SIZE = 1024;
/** Longest side of a picture in the atlas, in pixels. Larger ones are scaled down: their edges are soft enough. */
const LARGEST = 800;

/** A rectangle in the atlas, in shares of its side from 0 to 1. */
export interface AtlasPlace {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The corner of the atlas, which stays empty: an object masked by it does not show. */
const EMPTY: AtlasPlace = { x: 0.25 / SIZE, y: 0.25 / SIZE, width: 0, height: 0 };

/** Finds room for each picture that masks others, and draws it there. */
export class MaskAtlas {
  private readonly places = new Map<Texture, AtlasPlace>();
  private canvas: CanvasRenderingContext2D | null = null;
  private made: TextureSource | undefined;
  private x = 0;
  private y = 0;
  private rowHeight = 0;

  constructor(private readonly renderer: WebGLRenderer) {}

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

  placeOf(texture: Texture): AtlasPlace {
    const known = this.places.get(texture);
    if (known) return known;
    const { source } = texture;
    if (source instanceof PictureSource && !source.isReady) {
      source.prepare().catch(console.error);
      return EMPTY;
    }
    const place = this.draw(texture);
    this.places.set(texture, place);
    return place;
  }

  private draw(texture: Texture): AtlasPlace {
    const { source } = this;
    const picture = this.read(texture);
    const scale = Math.min(1, LARGEST / Math.max(picture.width, picture.height));
    const width = Math.max(1, Math.round(picture.width * scale));
    const height = Math.max(1, Math.round(picture.height * scale));
    this.makeRoom(width + 2, height + 2);
    const [x, y] = [this.x + 1, this.y + 1];
    this.x += width + 2;
    this.rowHeight = Math.max(this.rowHeight, height + 2);
    this.canvas?.drawImage(picture, x, y, width, height);
    source.update();
    return { x: x / SIZE, y: y / SIZE, width: width / SIZE, height: height / SIZE };
  }

  /** Reads a picture back from the graphics card, which alone has the pixels. Only their opacity counts. */
  private read({ frame, source }: Texture): HTMLCanvasElement {
    const { gl, texture } = this.renderer;
    const pixels = (points: number) => Math.max(1, Math.round(points * source.resolution));
    const image = new ImageData(pixels(frame.width), pixels(frame.height));
    const { texture: from } = texture.getGlSource(source);
    const drawing = gl.getParameter(gl.FRAMEBUFFER_BINDING);
    const reading = gl.createFramebuffer();
    gl.bindFramebuffer(gl.FRAMEBUFFER, reading);
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, from, 0);
    const x = Math.round(frame.x * source.resolution);
    const y = Math.round(frame.y * source.resolution);
    const bytes = new Uint8Array(image.data.buffer);
    gl.readPixels(x, y, image.width, image.height, gl.RGBA, gl.UNSIGNED_BYTE, bytes);
    gl.bindFramebuffer(gl.FRAMEBUFFER, drawing);
    gl.deleteFramebuffer(reading);
    const canvas = document.createElement('canvas');
    canvas.width = image.width;
    canvas.height = image.height;
    canvas.getContext('2d')?.putImageData(image, 0, 0);
    return canvas;
  }

  /** Fills the atlas row by row. When it is full it starts again: each frame asks anew for the masks that it shows. */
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
