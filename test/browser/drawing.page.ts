/*
 * Draws small scenes with the engine and reports what arrives on the screen, for a test that runs
 * outside the page. open must finish first: it creates the app, registers the painted pictures
 * under their keys and starts the log of touches. After that colours reads pixels from the scenes
 * and drawCalls counts the work of the graphics card. Both take their groups off the stage again,
 * so they can be called repeatedly.
 */
import { App, Group, Picture, Rect, resources, Shape, type Stage } from '../../src/engine';

/** The scenes for drawing.test.ts, on squares of 40 points in rows of ten. */

const PLAIN = 'rgb(200, 100, 50)';

/**
 * Returns the picture as a data URL, so the scenes need no files. What paint leaves out stays
 * transparent.
 */
function painted(width: number, height: number, paint: (pen: CanvasRenderingContext2D) => void): string {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  paint(canvas.getContext('2d') as CanvasRenderingContext2D);
  return canvas.toDataURL();
}

const pictures = {
  plain_png: painted(40, 40, (pen) => {
    pen.fillStyle = PLAIN;
    pen.fillRect(0, 0, 40, 40);
  }),
  /** Serves as a mask. Only its left half is painted, in black. Neither its colour nor its empty half may show. */
  half_png: painted(40, 40, (pen) => pen.fillRect(0, 0, 20, 40)),
  /** Blue with a red edge 10 wide. */
  frame_png: painted(40, 40, (pen) => {
    pen.fillStyle = 'rgb(255, 0, 0)';
    pen.fillRect(0, 0, 40, 40);
    pen.fillStyle = 'rgb(0, 0, 255)';
    pen.fillRect(10, 10, 20, 20);
  }),
};

function square(into: Group, key = 'plain_png'): Picture {
  return into.addChild(new Picture(key));
}

/**
 * The picture must already have a parent: the mask becomes its sibling, so both share the same
 * coordinates. At alpha 0 the rectangle itself stays invisible but still masks. It is returned so
 * that the caller can move it.
 */
function maskOf(picture: Picture, width: number, height = 40): Rect {
  const rect = picture.parent!.addChild(new Rect(width, height));
  rect.alpha = 0;
  picture.mask = rect;
  return rect;
}

/** Each scene draws into a group of its own. `look` are the points whose colours the test compares. */
const scenes: Record<string, { draw(into: Group): void; look: [x: number, y: number][] }> = {
  plain: { draw: (into) => square(into), look: [[20, 20]] },
  grey: {
    draw(into) {
      square(into).grey = true;
    },
    look: [[20, 20]],
  },
  'grey through its group, and no longer': {
    // The group is grey before it has children, and all of them must follow. The second picture
    // turns its own grey off again, yet stays grey through the group.
    draw(into) {
      into.grey = true;
      square(into);
      const other = square(into);
      other.x = 20;
      other.grey = true;
      other.grey = false;
      into.addChild(new Rect(10, 10, 0xff0000));
    },
    look: [
      [15, 20],
      [30, 20],
      [5, 5],
    ],
  },
  'masked by a rectangle': {
    draw: (into) => maskOf(square(into), 20),
    look: [
      [10, 20],
      [30, 20],
    ],
  },
  'masked by nothing': { draw: (into) => maskOf(square(into), 0), look: [[0, 20]] },
  'masked by a picture that is transparent itself': {
    draw(into) {
      const picture = square(into);
      const mask = square(into, 'half_png');
      mask.alpha = 0;
      picture.mask = mask;
    },
    look: [
      [10, 20],
      [30, 20],
    ],
  },
  'a mask in a mask, both scaled': {
    // Both groups are masked by their own size. On the screen the outer one covers 0 to 30 each
    // way (60 × 0.5), the row 10 to 25 across and 0 to 40 down. Only the overlap shows: 15,10 lies
    // in both, 27,10 only in the outer one and 15,35 only in the row.
    draw(into) {
      into.width = into.height = 60;
      into.mask = into;
      into.scaleX = into.scaleY = 0.5;
      const row = into.addChild(new Group());
      row.x = 20;
      row.width = 30;
      row.height = 80;
      row.mask = row;
      const picture = square(row);
      picture.width = picture.height = 80;
    },
    look: [
      [5, 10],
      [15, 10],
      [27, 10],
      [15, 35],
    ],
  },
  'masked by a drawn shape': {
    draw(into) {
      const pie = into.addChild(new Shape());
      // A quarter of a circle around 20,20 with radius 20, to the right and below. The point 39,39
      // lies in that direction too, but about 27 from the centre.
      pie.sector(20, 20, 20, 0, 90, 0, 0);
      square(into).mask = pie;
    },
    look: [
      [25, 25],
      [15, 25],
      [39, 39],
    ],
  },
  'a mask shows again when it masks nothing': {
    draw(into) {
      const picture = square(into);
      const mask = into.addChild(new Rect(20, 40, 0x00ff00));
      picture.mask = mask;
      picture.mask = null;
    },
    look: [
      [10, 20],
      [30, 20],
    ],
  },
  'cut into nine, large and very small': {
    draw(into) {
      for (const [x, width] of [
        [0, 30],
        [32, 6],
      ]) {
        const frame = square(into, 'frame_png');
        // Edges of 10 fit into a width of 30 and leave 10 for the blue middle. In a width of 6
        // they don't fit, and only red may show, from 32 to 38.
        frame.slice = [10, 10, 10, 10];
        frame.x = x!;
        frame.width = width;
      }
    },
    look: [
      [8, 20],
      [15, 20],
      [32, 20],
      [37, 20],
      [39, 20],
    ],
  },
  'the last of many masks': {
    draw(into) {
      for (let i = 0; i < 70; i++) {
        const picture = square(into);
        picture.width = 2;
        picture.x = i / 2;
        // The last picture stands at 34.5. Its mask reaches 20 down and the others only 10, so at
        // a height of 15 nothing but the last may show.
        maskOf(picture, 1, i === 69 ? 20 : 10).x = picture.x;
      }
    },
    look: [
      [34, 15],
      [34, 25],
      [20, 15],
    ],
  },
};

/**
 * Callers wait for two frames: this callback may run before the app draws in the same frame, but
 * by the second one a whole frame has passed.
 */
const frame = () => new Promise((done) => requestAnimationFrame(done));

export let app: App;
export const log: string[] = [];

export async function open(): Promise<void> {
  const host = document.body.appendChild(document.createElement('div'));
  host.style.cssText = 'position: fixed; inset: 0; background: #000';
  app = new App(host);
  await app.start();
  const entries = Object.entries(pictures);
  resources.configure({
    groups: [],
    resources: entries.map(([name, url]) => ({ name, type: 'image', url })),
  });
  // Waits for every picture, so that no scene is drawn while one is still loading.
  await Promise.all(entries.map(([key]) => new Promise((done) => resources.load(key, done))));
  for (const type of ['begin', 'move', 'end', 'tap'] as const) {
    app.stage.on(type, (e) => log.push(`${type} ${Math.round(e.stageX)} ${Math.round(e.stageY)}`));
  }
}

/** How many draw calls a frame with many greys and masks takes. */
export async function drawCalls(): Promise<number> {
  const group = app.stage.addChild(new Group());
  for (let i = 0; i < 60; i++) {
    const picture = square(group);
    picture.x = i * 5;
    // Grey changes with each picture and every third has a mask, the first of them with a width of
    // 0. Drawing that stopped at each change would need dozens of calls.
    picture.grey = i % 2 === 0;
    if (i % 3 === 0) maskOf(picture, i).x = i * 5;
  }
  await frame();
  await frame();
  let calls = 0;
  // A canvas gives out the same context again, so this is the one the app draws with.
  const gl = app.canvas.getContext('webgl2') as WebGL2RenderingContext;
  const draw = gl.drawElements;
  gl.drawElements = function (...how) {
    calls++;
    draw.apply(this, how);
  };
  await frame();
  await frame();
  gl.drawElements = draw;
  app.stage.removeChild(group);
  // Two frames were counted, so this is the mean of both.
  return calls / 2;
}

/** The colours at the points of each scene, as "red green blue", rounded to tens. */
export async function colours(): Promise<Record<string, string[]>> {
  const { canvas, stage } = app;
  const groups = Object.values(scenes).map(({ draw }, i) => {
    const group = (stage as Stage).addChild(new Group());
    group.x = (i % 10) * 50;
    group.y = Math.floor(i / 10) * 50;
    draw(group);
    return group;
  });
  await frame();
  await frame();
  // A WebGL context has no getImageData, so the image is copied to a 2D canvas first.
  const pen = Object.assign(document.createElement('canvas'), { width: canvas.width, height: canvas.height });
  const context = pen.getContext('2d') as CanvasRenderingContext2D;
  context.drawImage(canvas, 0, 0);
  const ratio = canvas.width / stage.width;
  const colourAt = (x: number, y: number) => {
    // The half aims at the middle of a point. At three pixels per point, point 20 gives 61.5 and
    // so pixel 61 of 60 to 62.
    const [red, green, blue] = context.getImageData((x + 0.5) * ratio, (y + 0.5) * ratio, 1, 1).data;
    // Rounding to tens hides small differences between renderers. It would turn 255 into 260,
    // hence the cap.
    return [red, green, blue].map((part) => Math.min(255, Math.round((part ?? 0) / 10) * 10)).join(' ');
  };
  const seen = Object.entries(scenes).map(([name, { look }], i) => {
    const { x, y } = groups[i]!;
    return [name, look.map(([dx, dy]) => colourAt(x + dx, y + dy))];
  });
  for (const group of groups) stage.removeChild(group);
  return Object.fromEntries(seen);
}
