import { BatcherPipe, Container, ExtensionType, extensions, WebGLRenderer } from 'pixi.js';
import { clock, finishLayout, Stage } from '../../src/engine';
import type { Case, Result, Step } from './case';

const WARM_UP = 60;
const ROUNDS = 7;
const FRAMES = 40;

/** Renderers that are created after this are plain PixiJS, without what the engine adds to it. */
function leaveEngine(): void {
  extensions.remove(
    { type: ExtensionType.WebGLPipes, name: 'batch', ref: null },
    { type: ExtensionType.WebGLSystem, name: 'sharedText', ref: null },
  );
  extensions.add(BatcherPipe);
}

/** One scene on a canvas of its own. */
class Scene {
  private readonly renderer = new WebGLRenderer();
  private readonly pixel = new Uint8Array(4);
  private frame = 0;
  readonly times: number[] = [];

  constructor(
    private readonly root: Container,
    private readonly step: Step,
    private readonly ours: boolean,
  ) {}

  async start(warmUp: number): Promise<this> {
    const canvas = document.createElement('canvas');
    await this.renderer.init({ canvas, width: 640, height: 1136, skipExtensionImports: true });
    document.body.append(canvas);
    this.run(warmUp);
    this.times.length = 0;
    return this;
  }

  /**
   * Measures the script alone. On a machine without a graphics card, the time for drawing says nothing about a phone.
   */
  run(frames: number): void {
    const { gl } = this.renderer;
    for (let i = 0; i < frames; i++) {
      const start = performance.now();
      this.step(this.frame++);
      if (this.ours) {
        clock.step(1000 / 60);
        finishLayout();
      }
      this.renderer.render(this.root);
      this.times.push(performance.now() - start);
      // Waits until everything is drawn, so that no frame pays for the one before.
      gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, this.pixel);
    }
  }
}

function median(values: readonly number[]): number {
  return [...values].sort((a, b) => a - b)[values.length >> 1] ?? 0;
}

async function run(file: string): Promise<Result> {
  const { default: it }: { default: Case } = await import(/* @vite-ignore */ file);
  const frames = it.frames ?? FRAMES;
  const warmUp = Math.min(WARM_UP, frames);
  const stage = new Stage();
  const ours = await new Scene(stage.view, await it.ours(stage), true).start(warmUp);
  leaveEngine();
  const root = new Container();
  const bare = it.bare && (await new Scene(root, await it.bare(root), false).start(warmUp));
  // The two take turns, so that whatever else the machine does slows down both.
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    ours.run(frames);
    bare?.run(frames);
    if (bare) ratios.push(median(ours.times.slice(-frames)) / median(bare.times.slice(-frames)));
  }
  const usual = median(ours.times);
  const { name, limit } = it;
  if (bare) {
    const detail = `${usual.toFixed(2)} ms against ${median(bare.times).toFixed(2)} ms`;
    return { name, limit, value: median(ratios), unit: ' ×', detail };
  }
  // Each round shows the same frames. A frame that was slow in only a few rounds was held up by the machine.
  const slowest = Math.max(
    ...Array.from({ length: frames }, (_, i) => median(ours.times.filter((_time, at) => at % frames === i))),
  );
  const detail = `usual ${usual.toFixed(2)} ms, slowest ${slowest.toFixed(2)} ms`;
  return { name, limit, value: it.worst ? slowest : usual, unit: ' ms', detail };
}

Object.assign(window, { run });
