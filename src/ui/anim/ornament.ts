import type { Container } from '../../engine';
import { MovieClip } from './MovieClip';

/** Puts a clip that only decorates on top of a window: leaves in the wind, wind chimes. */
export function addOrnament(window: Container, name: string, x: number, y: number): void {
  const clip = new MovieClip(name);
  clip.touchEnabled = false;
  clip.x = x;
  clip.y = y;
  window.addChild(clip);
}
