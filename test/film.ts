import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Page } from 'playwright-core';

/** Something to do while the game is filmed, `at` so many ms after the start. */
export interface Cue {
  at: number;
  act(): Promise<unknown>;
}

/** What the page offers while it is filmed. */
interface Filmed {
  Main: { app: { canvas: HTMLCanvasElement } };
  drawNow(): void;
  /** Lets so many ms pass, and returns the picture. */
  shoot(ms: number): string;
  letGo(): void;
}

const COLUMNS = 8;
const GAP = 6;
/** The height of the line above each picture, with its time. */
const HEAD = 26;
const WIDTH = 300;
/** How long the game's last frame before the film may take, in ms. */
const LAST_FRAME = 200;
/** How long each frame waits for the server's answers and for pictures, in ms. */
const BREATH = 40;

/**
 * Takes pictures so many ms apart, and lays them on one sheet. The game's time stands still between two of them. So
 * they show what a player sees at each moment, however long this machine takes to draw it.
 */
export async function film(page: Page, file: string, count: number, ms: number, cues: Cue[]): Promise<void> {
  await page.evaluate(takeOver);
  await page.waitForTimeout(LAST_FRAME);
  const open = [...cues];
  const frames: string[] = [];
  for (let time = 0; frames.length < count; time += ms) {
    while (open[0] && open[0].at <= time) await open.shift()?.act();
    await page.waitForTimeout(BREATH);
    frames.push(await page.evaluate<string>(`shoot(${ms})`));
  }
  await page.evaluate('letGo()');

  const pictures = await Promise.all(frames.map((frame) => loadImage(frame)));
  const { width, height } = pictures[0]!;
  const high = Math.round((WIDTH * height) / width);
  const canvas = createCanvas(
    Math.min(count, COLUMNS) * (WIDTH + GAP),
    Math.ceil(count / COLUMNS) * (HEAD + high + GAP),
  );
  const pen = canvas.getContext('2d');
  pen.font = 'bold 20px sans-serif';
  pictures.forEach((picture, i) => {
    const x = (i % COLUMNS) * (WIDTH + GAP);
    const y = Math.floor(i / COLUMNS) * (HEAD + high + GAP);
    pen.fillText(`${(i + 1) * ms} ms`, x, y + 20);
    pen.drawImage(picture, x, y + HEAD, WIDTH, high);
  });
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, canvas.toBuffer('image/png'));
}

/** Runs in the page. From now on a frame comes only when it is asked for. */
function takeOver(): void {
  const world = window as unknown as Filmed;
  const draw = window.requestAnimationFrame;
  const clock = () => Performance.prototype.now.call(performance);
  let now = performance.now();
  let held: FrameRequestCallback[] = [];
  window.requestAnimationFrame = (frame) => held.push(frame);
  performance.now = () => now;
  world.shoot = (ms) => {
    now += ms;
    world.drawNow();
    const frames = held;
    held = [];
    for (const frame of frames) frame(now);
    return world.Main.app.canvas.toDataURL('image/jpeg', 0.9);
  };
  world.letGo = () => {
    // Time goes on from where the film has brought it. If it fell back, the game would stand still at first.
    const ahead = now - clock();
    performance.now = () => clock() + ahead;
    window.requestAnimationFrame = draw;
    for (const frame of held) draw(frame);
  };
}
