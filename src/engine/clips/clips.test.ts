/*
 * Tests frame clips and skeleton clips against made-up resources, with time moved by hand through
 * `clock`. Fake files and blank pictures are loaded once, through the real resource loader, and
 * each test then hangs its clips on a stage of its own. A test steps the clock and reads back what
 * the renderer would get: the texture frame of a frame clip, or the matrix and alpha of a
 * skeleton's slots. The expected values follow from the short animations defined at the top, so a
 * changed key or duration there changes them too.
 */
import { type Sprite, TextureSource } from 'pixi.js';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Container } from '../display/Container';
import { Group } from '../display/Group';
import { Stage } from '../display/Stage';
import type { FrameClipFile, SkeletonFile } from '../resources/formats';
import { resources } from '../resources/resources';
import { clock, onFrame } from '../time/clock';
import { FrameClip } from './FrameClip';
import { Skeleton } from './Skeleton';
import { advanceSkeletons, SkeletonClip } from './SkeletonClip';

/**
 * At 20 frames a second each frame lasts 50 ms and a pass 150 ms. Scale 2 halves the picture's
 * coordinates: the second frame starts at 40 in the file but at 20 in its texture, which `frameOf`
 * turns back into index 1.
 */
const spark: FrameClipFile = {
  frameRate: 20,
  scale: 2,
  frames: [
    [0, 0, 40, 40, -20, -20],
    [40, 0, 40, 40, -20, -20],
    [80, 0, 20, 20, 60, 0],
  ],
};

/** A body with an arm that turns about its shoulder and holds a sword. */
const hero: SkeletonFile = {
  bones: [
    { name: 'body', x: 10 },
    { name: 'arm', parent: 'body', y: -50, rotation: 90 },
  ],
  slots: [
    { name: 'body', bone: 'body', picture: 'body' },
    { name: 'sword', bone: 'arm', picture: 'sword', x: 20 },
  ],
  animations: {
    rest: 'daiji',
    daiji: {
      duration: 100,
      bones: {
        body: {
          scaleX: [
            [0, 1],
            [100, 3],
          ],
        },
      },
    },
    gongji: {
      duration: 60,
      loops: 2,
      bones: {
        arm: {
          rotation: [
            [0, 0],
            [30, -90],
            [60, -90, 'step'],
          ],
        },
      },
      slots: {
        sword: {
          alpha: [
            [0, 1],
            [60, 0.5],
          ],
          picture: [
            [40, null],
            [50, 'sword'],
          ],
        },
      },
    },
  },
};

const files: Record<string, unknown> = {
  'spark.json': spark,
  'none.json': { frameRate: 20, frames: [] },
  'hero_ske.json': hero,
  'hero_tex.json': { frames: { body: [0, 0, 20, 40], sword: [20, 0, 30, 6] } },
};

beforeAll(async () => {
  resources.network = {
    // Pictures have no entry in `files`, so their bytes are just `{}`; `openPicture` ignores them
    // and makes a blank source.
    fetch: async (url) => new TextEncoder().encode(JSON.stringify(files[url] ?? {})),
    openPicture: async (_data, resolution) =>
      new TextureSource({ width: 200 / resolution, height: 100 / resolution, resolution }),
  };
  const keys = ['spark_json', 'none_json', 'hero_ske_json', 'hero_tex_json'];
  const pictures = ['spark_png', 'none_png', 'hero_tex_png'];
  resources.configure({
    groups: [{ name: 'all', keys: [...keys, ...pictures] }],
    resources: [
      ...keys.map((name) => ({ name, type: 'json' as const, url: name.replace(/_json$/, '.json') })),
      ...pictures.map((name) => ({ name, type: 'image' as const, url: name })),
    ],
  });
  await new Promise<void>((done) => {
    // Listening starts before the load, so the event cannot be missed.
    resources.on('groupLoaded', () => done());
    resources.loadGroup('all');
  });
  // Skeleton clips have no clock of their own. Without this, `clock.step` would leave them
  // standing still.
  onFrame(advanceSkeletons);
});

let stage: Stage;
beforeEach(() => {
  // The set of live skeleton clips belongs to the module, not to the stage, and nothing here
  // empties it between tests. So a test should count only the events of its own clips.
  stage = new Stage();
});

/** Index of the frame that the clip shows. */
const frameOf = (clip: FrameClip) => (clip.view.texture.frame.x * 2) / 40;

test('a frame clip makes one pass, emits `complete` once and stays on its last frame', () => {
  const clip = stage.addChild(new FrameClip('spark'));
  let ends = 0;
  clip.on('complete', () => ends++);
  expect(clip.frameCount).toBe(3);
  clip.play(0);
  const seen = [frameOf(clip)];
  for (let i = 0; i < 4; i++) {
    clock.step(50);
    seen.push(frameOf(clip));
  }
  expect(seen).toEqual([0, 1, 2, 2, 2]);
  expect(ends).toBe(1);
  clip.showFrame(2);
  clock.run(200);
  expect(frameOf(clip)).toBe(1);
  expect(ends).toBe(1);
});

test('a frame clip that is played again at its end loses no time and shows no extra frame', () => {
  const clip = stage.addChild(new FrameClip('spark'));
  let ends = 0;
  clip.on('complete', () => {
    ends++;
    clip.play(1);
  });
  clip.play();
  // 75 steps of 40 ms make 3000 ms, exactly 20 passes of 150 ms. Steps do not fall on the ends of
  // passes, so a replay that dropped the remainder would end fewer times.
  for (let t = 0; t < 3000; t += 40) clock.step(40);
  expect(ends).toBe(20);
  clip.on('complete', () => clip.detach());
  clock.step(250);
  clock.run(500);
  expect(ends).toBe(21);
});

test('a frame clip waits while it is off the stage; a clip without frames never plays', () => {
  const clip = new FrameClip('spark');
  clip.play(2);
  clock.run(500);
  expect(frameOf(clip)).toBe(1);
  stage.addChild(clip);
  clock.step(50);
  expect(frameOf(clip)).toBe(2);
  for (const name of ['none', 'nobody']) {
    const empty = stage.addChild(new FrameClip(name));
    empty.on('complete', () => expect.unreachable());
    empty.play();
    empty.showFrame(3);
    clock.run(100);
    expect(empty.frameCount).toBe(0);
  }
});

/**
 * Every figure has its own slot views but shares one `Skeleton`, whose bones are bent anew for
 * each draw.
 */
const figure = () => new SkeletonClip(Skeleton.of('hero')!);
/** Where the renderer draws a slot: a, b, c, d, x, y. */
const matrix = (clip: SkeletonClip, slot: number) => {
  const { a, b, c, d, tx, ty } = (clip.view.children[slot] as Sprite).localTransform;
  // Adding 0 turns −0 into 0, which `toEqual` would otherwise tell apart.
  return [a, b, c, d, tx, ty].map((n) => Math.round(n * 1000) / 1000 + 0);
};

test("bones move their children, and the animation's keys move the bones", () => {
  expect(Skeleton.of('hero')).toBe(Skeleton.of('hero'));
  expect(Skeleton.of('nobody')).toBeUndefined();
  const clip = stage.addChild(figure());
  expect(matrix(clip, 0)).toEqual([1, 0, 0, 1, 10, 0]);
  // The arm hangs down, so the sword lies 20 below the shoulder.
  expect(matrix(clip, 1)).toEqual([0, 1, -1, 0, 10, -30]);
  clip.showAt('daiji', 0.5);
  expect(matrix(clip, 0)).toEqual([2, 0, 0, 1, 10, 0]);
  // Half of 60 ms is 30, where the arm's 90° and the key's −90° cancel out. The sword then lies 20
  // to the right of the shoulder at (10, −50), and its alpha is halfway from 1 to 0.5.
  clip.play('gongji', 0.5);
  expect(matrix(clip, 1)).toEqual([1, 0, 0, 1, 30, -50]);
  const sword = clip.view.children[1] as Sprite;
  expect(sword.alpha).toBeCloseTo(0.75);
  // Time 46 lies between the keys at 40 and 50, where the sword has no picture, so its alpha is 0
  // whatever the alpha keys say.
  clock.step(16);
  expect(sword.alpha).toBe(0);
  clock.step(16);
  clip.showAt('gongji');
  expect(sword.alpha).toBe(0.5);
});

// `rest` is another name for `daiji`. −1 takes the loops from the data: 2 for `gongji`, without
// end for `daiji`, which gives none. Endless `gongji` ends 16 times, as 1000 / 60 is 16.7.
test.each([
  ['daiji', 1, 1],
  ['rest', 3, 3],
  ['gongji', -1, 2],
  ['gongji', 0, 16],
  ['daiji', -1, 10],
  ['nonsense', 1, 0],
])('%s with %i loops emits `loopEnd` %i times in a second', (name, loops, expected) => {
  const clip = stage.addChild(figure());
  let ends = 0;
  clip.on('loopEnd', () => ends++);
  clip.play(name, 0, loops);
  clock.run(1000);
  expect(ends).toBe(expected);
});

test('at the end of a loop a listener may play the clip again, stop it or dispose of it', () => {
  const log: string[] = [];
  const clip = stage.addChild(figure());
  const deeds = [() => clip.play('gongji', 0, 1), () => clip.showAt('daiji', 1), () => clip.dispose()];
  clip.on('loopEnd', () => {
    log.push('end');
    deeds.shift()?.();
  });
  clip.play('daiji', 0, 0);
  // The step spans two loops of 100 ms, but the listener's `play` at the first end makes
  // `endLoops` stop, and the 150 ms left over are dropped. `gongji` then ends once, and `showAt`
  // holds `daiji` at its last key, 3.
  clock.step(250);
  clock.run(500);
  expect(log).toHaveLength(2);
  expect(matrix(clip, 0)[0]).toBe(3);
  clip.play('daiji');
  clock.run(500);
  expect(log).toHaveLength(3);
  expect(clip.parent).toBeNull();
  clip.play('daiji');
  clip.x = 5;
  expect(clip.covers(10, 0)).toBe(false);
});

test('a clip stops while off the stage and plays on while hidden; each has its own speed', () => {
  const box = stage.addChild(new Container());
  const [away, hidden, fast] = [figure(), figure(), figure()];
  for (const clip of [away, hidden, fast]) {
    box.addChild(clip);
    clip.play('daiji');
  }
  fast.timeScale = 2;
  box.removeChild(away);
  hidden.visible = false;
  // `fast` reaches time 50 and width 2. `hidden` reaches 25 without being drawn, so its matrix is
  // still that of time 0; 15 ms more give 1 + 2 × 0.4 = 1.8.
  clock.step(25);
  const width = (clip: SkeletonClip) => matrix(clip, 0)[0];
  expect([width(away), width(hidden), width(fast)]).toEqual([1, 1, 2]);
  hidden.visible = true;
  clock.step(15);
  expect(width(hidden)).toBeCloseTo(1.8);
});

test('a clip out of view is not drawn, and is up to date as soon as the map brings it into view', () => {
  const map = stage.addChild(new Container());
  const clip = map.addChild(figure());
  clip.x = 2000;
  clip.y = 300;
  clip.play('daiji');
  clock.step(50);
  expect([matrix(clip, 0)[0], clip.view.culled]).toEqual([1, true]);
  // The clip now lies at 300 on the stage. Its time ran on unseen, so the next draw shows 75 ms,
  // not 25.
  map.x = -1700;
  clock.step(25);
  expect([matrix(clip, 0)[0], clip.view.culled]).toEqual([2.5, false]);
});

test('touches hit the clip on its pictures, and pass between them', () => {
  const below = stage.addChild(new Group());
  below.width = 640;
  below.height = 1136;
  const clip = stage.addChild(figure());
  clip.x = 100;
  clip.y = 200;
  clip.scaleX = -1;
  // Takes points of the clip; the mirrored x is why 100 − x is used. The body covers x 0 to 20 and
  // y −20 to 20, the hanging sword x 7 to 13 and y −45 to −15.
  const at = (x: number, y: number) => stage.objectAt(100 - x, 200 + y);
  expect(at(10, 0)).toBe(clip);
  expect(at(10, -40)).toBe(clip);
  expect(at(25, -40)).toBe(below);
  // Time 45 again falls where the sword has no picture, and a slot with alpha 0 catches nothing.
  clip.showAt('gongji', 0.75);
  expect(at(10, -40)).toBe(below);
  expect(clip.width).toBe(0);
});
