import { ExtensionType, extensions, type GlTexture, glUploadImageResource, TextureSource } from 'pixi.js';

export type Pixels = ImageBitmap | HTMLImageElement;

/** Bytes of pixels that are kept of pictures that have left the graphics card. */
const MOST_IDLE = 128e6;

/** Pictures that are not on the graphics card but still have their pixels, the one that left first at the top. */
const idle = new Set<PictureSource>();
let idleBytes = 0;

/**
 * A picture of a file. What nobody has looked at for a minute leaves the graphics card. Its pixels take up to a hundred
 * times the file: those of the last screens stay, so that they come back at once, the others are decoded again when
 * their screen opens.
 */
export class PictureSource extends TextureSource<Pixels> {
  /** Others lose their pixels before it does. */
  kept = false;
  private decoding = false;

  constructor(
    pixels: Pixels,
    resolution: number,
    private readonly decode: () => Promise<Pixels>,
  ) {
    super({ resource: pixels, resolution, alphaMode: 'premultiply-alpha-on-upload' });
    this.uploadMethodId = 'picture';
    this.autoGarbageCollect = true;
  }

  private get bytes(): number {
    return this.pixelWidth * this.pixelHeight * 4;
  }

  /** Called when it leaves the graphics card. */
  override unload(): void {
    super.unload();
    this.wake();
    if (!this.resource || this.destroyed) return;
    idle.add(this);
    idleBytes += this.bytes;
    for (const oldest of idle) {
      if (idleBytes <= MOST_IDLE) break;
      if (oldest.kept) continue;
      oldest.wake();
      oldest.drop();
    }
  }

  /** Gets the pixels back, if they are gone. */
  async restore(): Promise<void> {
    if (this.resource || this.decoding) return;
    this.decoding = true;
    try {
      this.resource = await this.decode();
    } finally {
      this.decoding = false;
    }
    if (this.destroyed) this.drop();
    else this.update();
  }

  /** Called by the renderer when it needs the picture. */
  upload(texture: GlTexture, gl: WebGL2RenderingContext, version: number): void {
    this.wake();
    if (this.resource) {
      glUploadImageResource.upload(this, texture, gl, version);
      return;
    }
    // Nothing shows until the pixels are back.
    gl.texImage2D(texture.target, 0, texture.internalFormat, 1, 1, 0, texture.format, texture.type, null);
    this.restore().catch(console.error);
  }

  private wake(): void {
    if (idle.delete(this)) idleBytes -= this.bytes;
  }

  private drop(): void {
    if (this.resource && 'close' in this.resource) this.resource.close();
    (this as { resource: Pixels | null }).resource = null;
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'picture' },
  id: 'picture',
  upload: (picture: PictureSource, texture: GlTexture, gl: WebGL2RenderingContext, version: number) =>
    picture.upload(texture, gl, version),
});
