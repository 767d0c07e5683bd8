/*
 * Turns places in a large picture, given in pixels, into textures measured in points. A sheet cuts
 * a frame when it is first asked for and keeps it, while a font cuts all its glyphs at once. Both
 * divide by the resolution of the source, which must therefore be right before the first cut.
 */
import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import type { FontFile, SheetFile } from './formats';

/** Cuts a part, given in pixels, out of a picture. */
function cut(
  source: TextureSource,
  [x = 0, y = 0, width = 0, height = 0]: readonly number[],
  slice?: readonly [number, number, number, number],
): Texture {
  // At a resolution of 2, a frame at x 20 that is 60 wide becomes x 10 and width 30.
  const scale = source.resolution;
  const frame = new Rectangle(x / scale, y / scale, width / scale, height / scale);
  if (!slice) return new Texture({ source, frame });
  // Slices are in points already, so they are not divided.
  const [left, top, right, bottom] = slice;
  return new Texture({ source, frame, defaultBorders: { left, top, right, bottom } });
}

export type Frames = Pick<SheetFile, 'frames' | 'scale' | 'slices'>;

/** Many small pictures on one. */
export class Sheet {
  private readonly cuts = new Map<string, Texture>();

  constructor(
    private readonly file: Frames,
    readonly source: TextureSource,
  ) {
    // Without a scale, or with 0, the source keeps its own resolution.
    if (file.scale) source.resolution = file.scale;
  }

  frame(name: string): Texture | undefined {
    const known = this.cuts.get(name);
    if (known) return known;
    const place = this.file.frames[name];
    // Also turns away names that every object inherits, such as `constructor`.
    if (!Array.isArray(place)) return undefined;
    const made = cut(this.source, place, this.file.slices?.[name]);
    this.cuts.set(name, made);
    return made;
  }
}

/** A character of a bitmap font, in points. */
export interface Glyph {
  /** Nothing for a space. */
  texture: Texture | undefined;
  offsetX: number;
  offsetY: number;
  advance: number;
}

/** The letters of a bitmap font. */
export class BitmapFont {
  readonly lineHeight: number;
  readonly glyphs = new Map<string, Glyph>();

  constructor(
    file: FontFile,
    readonly source: TextureSource,
  ) {
    const scale = source.resolution;
    this.lineHeight = file.lineHeight / scale;
    for (const [char, place] of Object.entries(file.glyphs)) {
      // A glyph without an advance moves on by its width: 12 pixels at resolution 2 give 6 points.
      const [, , width = 0, height = 0, offsetX = 0, offsetY = 0, advance = width] = place;
      this.glyphs.set(char, {
        texture: width > 0 && height > 0 ? cut(source, place) : undefined,
        offsetX: offsetX / scale,
        offsetY: offsetY / scale,
        advance: advance / scale,
      });
    }
  }
}
