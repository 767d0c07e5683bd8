import type { Container } from '../../engine';
import { MovieClip } from './MovieClip';

/** Adds a clip to a window that only decorates it: by default the twig in the upper right corner. */
export function addOrnament(window: Container, name = 'shuye1', x = 627, y = 4): void {
  const clip = new MovieClip(name);
  clip.touchEnabled = false;
  clip.x = x;
  clip.y = y;
  window.addChild(clip);
}
