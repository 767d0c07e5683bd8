import { ExtensionType, extensions, type GlTexture, glUploadImageResource, TextureSource } from 'pixi.js';

export type Pixels = ImageBitmap | HTMLImageElement;

/**
 * How many bytes of pictures the graphics card keeps. With this many the main screen is still there after a large
 * window.
 */
const MOST_KEPT = 128e6;
/** Pictures drawn in this many ms before the last frame stay on the card, however many there are. */
const RECENT = 2000;

const onCard = new Set<PictureSource>();
let bytesOnCard = 0;

/** Pictures whose pixels wait for the graphics card. */
export const fresh: PictureSource[] = [];

/**
 * The picture of a file. Decoded it takes up to a hundred times as much memory. So it is decoded only when it is
 * wanted, and its pixels are on the graphics card alone. There the pictures unseen for longest make room for others,
 * and are decoded again when needed.
 */
export class PictureSource extends TextureSource<Pixels> {
  /** Whether the picture always stays on the graphics card. */
  kept = false;
  private isOnCard = false;
  private coming: Promise<void> | undefined;

  constructor(
    width: number,
    height: number,
    resolution: number,
    private readonly decode: () => Promise<Pixels>,
  ) {
    super({ resolution, alphaMode: 'premultiply-alpha-on-upload' });
    this.uploadMethodId = 'picture';
    this.pixelWidth = width;
    this.pixelHeight = height;
    this.width = width / resolution;
    this.height = height / resolution;
  }

  /** Whether the next frame can show it. */
  get isReady(): boolean {
    return this.isOnCard || !!this.resource;
  }

  prepare(): Promise<void> {
    if (this.isReady) return Promise.resolve();
    this.coming ??= this.bring().finally(() => {
      this.coming = undefined;
    });
    return this.coming;
  }

  /** Takes the picture off the graphics card. */
  override unload(): void {
    super.unload();
    this.left();
  }

  /** Called by the renderer when it needs the picture. */
  upload(texture: GlTexture, gl: WebGL2RenderingContext, version: number): void {
    this.left();
    const allocate = (width: number, height: number) =>
      gl.texImage2D(
        texture.target,
        0,
        texture.internalFormat,
        width,
        height,
        0,
        texture.format,
        texture.type,
        null,
      );
    if (!this.resource) {
      // Nothing shows until the pixels are there.
      allocate(1, 1);
      this.prepare().catch(console.error);
      return;
    }
    // The size comes first. If it were sent together with the pixels, two processes of the browser would each keep a
    // buffer of that size.
    allocate(this.pixelWidth, this.pixelHeight);
    Object.assign(texture, { width: this.pixelWidth, height: this.pixelHeight });
    glUploadImageResource.upload(this, texture, gl, version);
    this.dropPixels();
    this.isOnCard = true;
    onCard.add(this);
    bytesOnCard += this.bytes;
  }

  private get bytes(): number {
    return this.pixelWidth * this.pixelHeight * 4;
  }

  private async bring(): Promise<void> {
    this.resource = await this.decode();
    if (this.destroyed) {
      this.dropPixels();
      return;
    }
    // If the picture is being drawn already, this sends the pixels to the graphics card.
    this.update();
    if (this.resource) fresh.push(this);
  }

  private left(): void {
    if (!onCard.delete(this)) return;
    this.isOnCard = false;
    bytesOnCard -= this.bytes;
  }

  private dropPixels(): void {
    if (this.resource) close(this.resource);
    (this as { resource: Pixels | null }).resource = null;
  }
}

function close(pixels: Pixels): void {
  if ('close' in pixels) pixels.close();
}

/**
 * Takes the pictures unseen for longest off the graphics card when it holds too many. `lastFrame` is the time of the
 * last frame.
 */
export function makeRoom(lastFrame: number): void {
  if (bytesOnCard <= MOST_KEPT) return;
  const idle = [...onCard].filter(({ kept, _gcLastUsed }) => !kept && _gcLastUsed < lastFrame - RECENT);
  idle.sort((a, b) => a._gcLastUsed - b._gcLastUsed);
  for (const picture of idle) {
    if (bytesOnCard <= MOST_KEPT) return;
    picture.unload();
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'picture' },
  id: 'picture',
  upload: (picture: PictureSource, texture: GlTexture, gl: WebGL2RenderingContext, version: number) =>
    picture.upload(texture, gl, version),
});
