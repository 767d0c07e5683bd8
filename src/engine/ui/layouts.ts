import type { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';

/** Something that puts off its layout until it is needed. */
export interface Unfinished extends DisplayObject {
  finish(): void;
}

const waiting = new Set<Unfinished>();

/** Lays the object out before the next frame is drawn, or as soon as someone reads from it. */
export function finishLater(object: Unfinished): void {
  waiting.add(object);
}

export function finished(object: Unfinished): void {
  waiting.delete(object);
}

/** Finishes all layouts that were put off, everywhere or inside one container. To be called before a frame is drawn. */
export function finishLayout(inside?: Container): void {
  // An object that is laid out may hold new lists, so this takes several rounds. Cells that ask for a redraw of their
  // own list wait for the next frame.
  for (let round = 0; round < 8 && waiting.size > 0; round++) {
    const now = [...waiting].filter((object) => !inside || inside.contains(object));
    if (now.length === 0) return;
    for (const object of now) object.finish();
  }
}
