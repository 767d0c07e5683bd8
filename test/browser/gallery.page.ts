import { Dispatcher, type Stage, Tween } from '../../src/engine';
import { isQuiet } from '../../src/engine/resources/download';

/** The parts of the gallery's page that leaks.test.ts uses. */

interface Gallery {
  names: string[];
  open(name: string): Promise<void>;
  close(): void;
}

const { gallery, Main } = window as unknown as {
  gallery: Gallery;
  Main: { app: { stage: Stage; renderer: { gc: { maxUnusedTime: number; run(): void } } } };
};

let created = 0;
const { createTexture, deleteTexture } = WebGL2RenderingContext.prototype;
WebGL2RenderingContext.prototype.createTexture = function () {
  created++;
  return createTexture.call(this);
};
WebGL2RenderingContext.prototype.deleteTexture = function (texture) {
  created--;
  deleteTexture.call(this, texture);
};

/** How many textures have been added to the graphics card since this file was loaded. */
export const textures = () => created;

/**
 * The kinds of objects that must not stay behind: all that has listeners, all that is drawn, and functions of any
 * kind.
 */
export const kinds = {
  dispatchers: Dispatcher.prototype,
  tweens: Tween.prototype,
  views: Object.getPrototypeOf(Main.app.stage.view),
  functions: Function.prototype,
};

async function frames(count: number): Promise<void> {
  for (let i = 0; i < count; i++) await new Promise((done) => requestAnimationFrame(done));
}

/** Opens all pages one after another, `rounds` times, and stays on each for `stay` ms. Returns how many were opened. */
export async function openPages(rounds: number, stay = 0): Promise<number> {
  for (let round = 0; round < rounds; round++) {
    for (const name of gallery.names) {
      await gallery.open(name);
      await frames(2);
      if (stay) await new Promise((done) => setTimeout(done, stay));
    }
  }
  gallery.close();
  // Lets short animations end, and pictures arrive that are still loading.
  await new Promise((done) => setTimeout(done, 1000));
  while (!isQuiet()) await frames(1);
  await frames(2);
  // The renderer frees what was not drawn for a while. Here that is everything.
  const { gc } = Main.app.renderer;
  const usual = gc.maxUnusedTime;
  gc.maxUnusedTime = -1;
  gc.run();
  gc.maxUnusedTime = usual;
  await frames(2);
  return rounds * gallery.names.length;
}
