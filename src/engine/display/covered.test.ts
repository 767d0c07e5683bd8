/*
 * Checks which objects `skipCovered` culls below pictures that fill the screen, and when it draws
 * them again. Each test gets a new stage with a bar below a window, whose room picture is as large
 * as the stage. The walls, the culled objects and the pause live in the tested module and outlast
 * a test, so the helper asks over several frames instead of trusting one call.
 */
import { TextureSource } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { resources } from '../resources/resources';
import { skipCovered } from './covered';
import type { DisplayObject } from './DisplayObject';
import { Group } from './Group';
import { Picture } from './Picture';
import { Stage } from './Stage';

let stage: Stage;
let bar: Group;
let window: Group;
let ground: Picture;
let title: Group;

const names = ['room_jpg', 'frame_png'];
const whole = { width: 640, height: 1136 };

beforeEach(async () => {
  resources.network = {
    fetch: async () => new Uint8Array([1]),
    openPicture: async () => new TextureSource(whole),
  };
  resources.configure({ groups: [], resources: names.map((name) => ({ name, type: 'image', url: name })) });
  for (const name of names) resources.load(name, () => {});
  // Lets the promises of the loads settle, so that the pictures are there before the first test
  // asks.
  await new Promise((done) => setTimeout(done));
  stage = new Stage();
  bar = stage.addChild(new Group());
  window = stage.addChild(new Group());
  ground = window.addChild(new Picture('room_jpg'));
  title = window.addChild(new Group());
});

const isDrawn = (object: DisplayObject) => !object.view.culled;

/** Whether the bar below the window is drawn in the next frame. */
function drawsBar(top = 0, bottom = 1136, isNew = true): boolean {
  skipCovered(stage, top, bottom, isNew);
  // A search sets the pause to 15, and while nothing is culled even news waits for it to run out.
  // Fifteen more calls therefore hold at least one search.
  if (isDrawn(bar)) for (let frame = 0; frame < 15; frame++) skipCovered(stage, top, bottom, false);
  expect([ground, window, title].every(isDrawn)).toBe(true);
  return isDrawn(bar);
}

test('what lies below a room that fills the screen is not drawn until the room goes', () => {
  expect(drawsBar()).toBe(false);
  stage.addChild(bar);
  expect(drawsBar()).toBe(true);
  stage.addChildAt(bar, 0);
  expect(drawsBar()).toBe(false);
  window.removeChild(ground);
  expect(drawsBar()).toBe(true);
});

test.each<[string, () => void]>([
  ['a window that fades', () => Object.assign(window, { alpha: 0.9 })],
  ['a hidden window', () => Object.assign(window, { visible: false })],
  ['a window that slides in', () => Object.assign(window, { x: 20 })],
  ['a window that grows', () => Object.assign(window, { scaleY: 0.9 })],
  ['a picture with holes', () => Object.assign(ground, { source: 'frame_png' })],
  ['a picture that is not there', () => Object.assign(ground, { source: 'lost_jpg', ...whole })],
  ['a picture that is cut', () => Object.assign(ground, { mask: title })],
])('through %s the bar can be seen', (_, change) => {
  expect(drawsBar()).toBe(false);
  change();
  // Without news, only the standing walls are measured again. That must do: `x` 20 leaves a free
  // strip at the left, and `scaleY` 0.9 ends the wall at row 1022.4.
  expect(drawsBar(0, 1136, false)).toBe(true);
});

test('a tall phone sees more, which two pictures fill together', () => {
  expect(drawsBar(-200, 1336)).toBe(true);
  const floor = Object.assign(new Picture('room_jpg'), { y: 300 });
  window.addChildAt(floor, 0);
  // Mirrored, it fills rows -1136 to 0. The ground goes on to 1136 and the floor, from 300, to
  // 1436, which is past 1336.
  const ceiling = window.addChild(Object.assign(new Picture('room_jpg'), { y: 0, scaleY: -1 }));
  expect(drawsBar(-200, 1336)).toBe(false);
  expect([floor, ceiling].every(isDrawn)).toBe(true);
});
