import { Dispatcher, onFrame, type Stage, Tween } from '../../src/engine';

/** What gallery.test.ts asks of the gallery's page. */

interface Gallery {
  names: string[];
  open(name: string): Promise<void>;
  close(): void;
}

const { gallery, Main } = window as unknown as {
  gallery: Gallery;
  Main: { app: { stage: Stage; renderer: { gc: { maxUnusedTime: number; run(): void } } } };
};

let textures = 0;
const { createTexture, deleteTexture } = WebGL2RenderingContext.prototype;
WebGL2RenderingContext.prototype.createTexture = function () {
  textures++;
  return createTexture.call(this);
};
WebGL2RenderingContext.prototype.deleteTexture = function (texture) {
  textures--;
  deleteTexture.call(this, texture);
};

/** Nothing of these may stay behind: all that has listeners, what is drawn, and callbacks of any kind. */
export const kinds = {
  dispatchers: Dispatcher.prototype,
  tweens: Tween.prototype,
  views: Object.getPrototypeOf(Main.app.stage.view),
  functions: Function.prototype,
};

async function frames(count: number): Promise<void> {
  for (let i = 0; i < count; i++) await new Promise((done) => requestAnimationFrame(done));
}

/** Opens one page after another, so many times in all. */
export async function openPages(times: number): Promise<void> {
  for (let i = 0; i < times; i++) {
    await gallery.open(gallery.names[i % gallery.names.length] ?? '');
    await frames(2);
  }
  gallery.close();
  await frames(3);
  // What was not drawn for a while goes; here that is everything.
  const { gc } = Main.app.renderer;
  const usual = gc.maxUnusedTime;
  gc.maxUnusedTime = -1;
  gc.run();
  gc.maxUnusedTime = usual;
  await frames(2);
}
