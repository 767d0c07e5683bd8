import type { Container } from '../../engine';
import { FrameMovieClip } from '../anim/FrameMovieClip';

const FIRST_QUALITY = 6;
const ENDLESS = -1;

const clips = new WeakMap<Container, FrameMovieClip>();

/** Lets the portraits of the greatest heroes shine. The effect lies between the icon and the marks. */
export function showHeroEffect(cell: Container, quality: number): void {
  const name = quality >= FIRST_QUALITY ? `qualityEft${quality}` : undefined;
  const old = clips.get(cell);
  if (old?.res === name) return;
  old?.destroy();
  clips.delete(cell);
  if (!name) return;
  const clip = new FrameMovieClip(name, undefined, ENDLESS);
  clip.x = clip.y = 45;
  cell.addChildAt(clip, 2);
  clips.set(cell, clip);
}
