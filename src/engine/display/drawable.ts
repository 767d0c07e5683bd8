import type { Container as PixiContainer, Texture } from 'pixi.js';
import { PictureSource } from '../resources/PictureSource';
import type { DisplayObject } from './DisplayObject';

/**
 * The pictures that an object shows, with all it holds, but that the next frame cannot draw. While nobody saw them they
 * have made room for others on the graphics card.
 */
export function missingPictures({ view }: DisplayObject): PictureSource[] {
  const missing = new Set<PictureSource>();
  const look = (part: PixiContainer & { texture?: Texture }) => {
    if (!part.visible || part.alpha === 0) return;
    const source = part.texture?.source;
    if (source instanceof PictureSource && !source.isReady) missing.add(source);
    for (const child of part.children) look(child);
  };
  look(view);
  return [...missing];
}
