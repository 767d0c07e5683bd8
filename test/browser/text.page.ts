import { App, Group, Label, Rect, TextInput } from '../../src/engine';

/** What text.test.ts runs in the page. */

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

let drawn = 0;
const { texSubImage2D } = WebGL2RenderingContext.prototype;
WebGL2RenderingContext.prototype.texSubImage2D = function (...values: unknown[]) {
  drawn++;
  return texSubImage2D.apply(this, values as Parameters<typeof texSubImage2D>);
};

export let app: App;
export const log: string[] = [];

/** Whether taps at this point are taken. A part that has just appeared takes none yet. */
export const takesTaps = (x: number, y: number) => app.stage.takesTaps(x, y);

export async function open(): Promise<void> {
  const host = document.body.appendChild(document.createElement('div'));
  host.style.cssText = 'position: fixed; inset: 0; background: #000';
  app = new App(host);
  await app.start();
}

async function frames(count: number): Promise<void> {
  for (let i = 0; i < count; i++) await new Promise((done) => requestAnimationFrame(done));
}

/** How much of each pixel in a column of the canvas is covered, from 0 to 255. */
function column(x: number, top: number, bottom: number): number[] {
  const { canvas, stage } = app;
  const copy = Object.assign(document.createElement('canvas'), {
    width: canvas.width,
    height: canvas.height,
  });
  const pen = copy.getContext('2d') as CanvasRenderingContext2D;
  pen.drawImage(canvas, 0, 0);
  const ratio = canvas.width / stage.width;
  const height = Math.round((bottom - top) * ratio);
  const { data } = pen.getImageData(Math.round(x * ratio), Math.round(top * ratio), 1, height);
  return Array.from({ length: height }, (_, i) => data[i * 4 + 3] ?? 0);
}

/** How many pixels are only partly covered where a column crosses an underline, for each of several scales. */
export async function softPixels(scales: readonly number[]): Promise<number[]> {
  const groups = scales.map((scale, i) => {
    const group = app.stage.addChild(new Group());
    group.y = i * 200;
    group.scaleX = group.scaleY = scale;
    const label = group.addChild(new Label('一一一一'));
    label.size = 30;
    label.underline = true;
    return group;
  });
  await frames(60);
  const soft = scales.map((scale, i) => {
    const pixels = column(40, i * 200 + 29 * scale, i * 200 + 38 * scale);
    return pixels.some((value) => value > 250) ? pixels.filter((v) => v > 25 && v < 230).length : -1;
  });
  for (const group of groups) app.stage.removeChild(group);
  return soft;
}

/** Shows so many screens of new texts, one after another. Returns how many textures are on the graphics card then. */
export async function texturesAfter(screens: number): Promise<number> {
  for (let n = 0; n < screens; n++) {
    const group = app.stage.addChild(new Group());
    for (let i = 0; i < 60; i++) {
      const label = group.addChild(new Label(`第${n}屏 ${'字'.repeat((i * 7 + n) % 20)}`));
      label.size = 14 + ((i + n) % 5) * 4;
      label.y = i * 18;
    }
    await frames(1);
    app.stage.removeChild(group);
  }
  return textures;
}

/**
 * How many texts of a list of 200 are drawn for its first frame, and whether a text shows as soon as it is scrolled
 * to.
 */
export async function scrolledTexts(): Promise<[drawn: number, seen: boolean]> {
  const group = new Group();
  for (let i = 0; i < 200; i++) Object.assign(group.addChild(new Label('一一一一')), { size: 60, y: i * 80 });
  drawn = 0;
  app.stage.addChild(group);
  await frames(2);
  const first = drawn;
  group.y = -150 * 80;
  await frames(2);
  const seen = column(20, 0, 80).some((value) => value > 200);
  app.stage.removeChild(group);
  return [first, seen];
}

/** Removes texts below the screen until others have taken their places in the textures, and brings them back. */
export async function backBelow(): Promise<void> {
  const below = new Group();
  const above = new Group();
  // Four texts of the first kind fill a texture. One of the second kind takes the place of all four.
  for (let i = 0; i < 12; i++)
    Object.assign(below.addChild(new Label('一'.repeat(14))), { size: 90, y: 2000 + i * 120 });
  for (let i = 0; i < 3; i++) Object.assign(above.addChild(new Label('一一')), { size: 370, y: i * 300 });
  app.stage.addChild(below);
  await frames(6);
  app.stage.removeChild(below);
  app.stage.addChild(above);
  await frames(6);
  app.stage.addChild(below);
  await frames(6);
  for (const group of [below, above]) app.stage.removeChild(group);
}

/**
 * Makes one of many large texts so small that its texture is no longer needed. Returns whether the text still shows.
 */
export async function seenWhenSmall(): Promise<boolean> {
  const group = new Group();
  // Four of them fill a texture.
  const labels = Array.from({ length: 5 }, (_, i) => {
    const label = group.addChild(new Label('一'.repeat(14)));
    label.size = 90;
    label.y = 200 + i * 120;
    return label;
  });
  app.stage.addChild(group);
  await frames(3);
  const last = labels[4] as Label;
  last.text = '一';
  last.size = 40;
  await frames(3);
  const seen = column(20, 680, 730).some((value) => value > 200);
  app.stage.removeChild(group);
  return seen;
}

/** Whether a label shows, and whether it shows again after the graphics card has forgotten everything. */
export async function seenAfterLoss(): Promise<boolean[]> {
  const label = app.stage.addChild(new Label('一一一一'));
  label.size = 100;
  const isSeen = () => column(150, 0, 120).some((value) => value > 200);
  await frames(3);
  const before = isSeen();
  const context = app.canvas.getContext('webgl2')?.getExtension('WEBGL_lose_context');
  context?.loseContext();
  await new Promise((done) => setTimeout(done, 100));
  context?.restoreContext();
  await new Promise((done) => setTimeout(done, 500));
  await frames(3);
  const after = isSeen();
  app.stage.removeChild(label);
  return [before, after];
}

/** Adds two inputs in a scaled group. The upper one shows a prompt that goes at a tap. */
export function addInputs(): Group {
  const group = app.stage.addChild(new Group());
  group.x = 100;
  group.y = 100;
  group.scaleX = group.scaleY = 1.5;
  for (const [i, name] of ['code', 'notice'].entries()) {
    const input = new TextInput();
    Object.assign(input, { name, y: i * 100, width: 200, height: 40, maxLength: i ? 0 : 4, multiline: !!i });
    group.addChild(Object.assign(new Rect(200, 40), { y: i * 100, color: 0x333333 }));
    group.addChild(input);
    input.text = i ? '公告' : '请输入兑换码';
    input.on('tap', () => {
      log.push(`tap ${name}`);
      if (!i && input.text === '请输入兑换码') input.text = '';
    });
    input.on('change', () => log.push(input.text));
  }
  return group;
}
