import type { Container as PixiContainer, Texture } from 'pixi.js';
import { PictureSource } from '../resources/PictureSource';
import type { DisplayObject } from './DisplayObject';

/** A view. That of a picture may have the key of a file that still has to be fetched. */
type Part = PixiContainer & { texture?: Texture; awaited?: string };

/** Calls `tell` for each part of a view that is not hidden. */
function look(part: Part, tell: (part: Part) => void): void {
  if (!part.visible || part.alpha === 0) return;
  tell(part);
  for (const child of part.children) look(child, tell);
}

/**
 * The pictures in an object that the next frame cannot draw. While nobody saw them, they made room for others on the
 * graphics card.
 */
export function missingPictures({ view }: DisplayObject): PictureSource[] {
  const missing = new Set<PictureSource>();
  look(view, ({ texture }) => {
    const source = texture?.source;
    if (source instanceof PictureSource && !source.isReady) missing.add(source);
  });
  return [...missing];
}

/** The keys of pictures in an object that still have to be fetched. */
export function awaitedPictures({ view }: DisplayObject): string[] {
  const keys = new Set<string>();
  look(view, ({ awaited }) => {
    if (awaited) keys.add(awaited);
  });
  return [...keys];
}
