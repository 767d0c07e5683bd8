/*
 * Moves 2,000 copies of one small picture, in the engine and in plain PixiJS. Both sides share the
 * same mover, so they differ only in what displays the images. The engine's side has to run first,
 * because it loads the picture whose texture the bare side then looks up.
 */
import { type Container, Sprite, Texture } from 'pixi.js';
import { Picture, resources, type Stage } from '../../../src/engine';
import type { Case } from '../case';

const COUNT = 2000;

function newPicture(): string {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 32;
  const pen = canvas.getContext('2d');
  // An angle of 7 is more than 2π, so the arc closes to a full disc.
  pen?.arc(16, 16, 15, 0, 7);
  pen?.fill();
  return canvas.toDataURL();
}

/** Moves all things, and turns one in ten. */
function mover(things: readonly { x: number; y: number; rotation: number }[], turn: number) {
  return (frame: number) => {
    for (let i = 0; i < things.length; i++) {
      const thing = things[i]!;
      // The remainder brings things back in at the left: number 10 in frame 400 has x = 1570 % 640
      // = 290.
      thing.x = (i * 37 + frame * 3) % 640;
      thing.y = (i * 53 + frame * 2) % 1136;
      if (i % 10 === 0) thing.rotation = frame * turn;
    }
  };
}

export default {
  name: '2,000 moving images',
  limit: 1.25,

  async ours(stage: Stage) {
    resources.configure({ groups: [], resources: [{ name: 'dot_png', type: 'image', url: newPicture() }] });
    await new Promise<void>((done) => resources.load('dot_png', () => done()));
    return mover(
      Array.from({ length: COUNT }, () => stage.addChild(new Picture('dot_png'))),
      1,
    );
  },

  bare(root: Container) {
    const texture = resources.texture('dot_png') ?? Texture.WHITE;
    return mover(
      Array.from({ length: COUNT }, () => root.addChild(new Sprite(texture))),
      Math.PI / 180,
    );
  },
} satisfies Case;
