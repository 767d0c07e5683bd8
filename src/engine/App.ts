import { Container, Ticker, WebGLRenderer } from 'pixi.js';
import { Stage } from './display/Stage';
import { fresh, makeRoom } from './resources/PictureSource';
import { TouchFeed } from './TouchFeed';
import { field } from './text/field';
import { clock } from './time/clock';
import { Pace } from './time/Pace';
import { finishLayout } from './ui/layouts';

/** How many points above and below the stage show on taller screens. */
const BEYOND = 212;

/** How many points stay free between the input that the player writes in and the keyboard. */
const ABOVE_KEYBOARD = 16;

/**
 * Shows a stage in an element of the page: in the middle, as large as fits, sharp at any pixel ratio. Passes on
 * touches and drives the clock. Code without a screen uses `Stage` and `clock` alone.
 */
export class App {
  readonly stage: Stage;
  readonly canvas = document.createElement('canvas');
  /** Screen points for one point of the stage. */
  scale = 1;
  /** Where the stage begins on the canvas, in screen points. */
  top = 0;

  private readonly renderer = new WebGLRenderer();
  private readonly root = new Container();
  private readonly touches = new TouchFeed(this.canvas, (x, y) => {
    const box = this.canvas.getBoundingClientRect();
    return { x: (x - box.left) / this.scale, y: (y - box.top - this.top) / this.scale };
  });
  private readonly pace = new Pace();
  private lastFrame = 0;
  private request = 0;
  /** Size of the page without a keyboard, and the top of the canvas on it. */
  private place = { width: 0, height: 0, top: 0 };

  constructor(
    private readonly host: HTMLElement,
    width = 640,
    height = 1136,
  ) {
    this.stage = new Stage(width, height);
    this.root.addChild(this.stage.view);
  }

  async start(): Promise<void> {
    const { canvas, host } = this;
    canvas.style.cssText = 'position: absolute; touch-action: none;';
    host.append(canvas);
    // The renderer's ticker, which cleans up its memory, would request each frame a second time. `frame` drives it
    // instead.
    Ticker.system.autoStart = false;
    Ticker.system.stop();
    await this.renderer.init({
      canvas,
      ...this.size(),
      backgroundAlpha: 0,
      autoDensity: true,
      // With two pixels a point, slanted edges need no smoothing.
      antialias: window.devicePixelRatio < 2,
      skipExtensionImports: true,
    });
    this.fit();
    window.addEventListener('resize', this.fit);
    this.touches.start(this.stage);
    this.lastFrame = performance.now();
    clock.sinceFrame = () => Math.min(performance.now() - this.lastFrame, this.pace.longest);
    this.request = requestAnimationFrame(this.frame);
  }

  stop(): void {
    cancelAnimationFrame(this.request);
    window.removeEventListener('resize', this.fit);
    this.touches.stop();
    this.renderer.destroy();
    this.canvas.remove();
  }

  /** Changes the size that the game is laid out for. */
  setSize(width: number, height: number): void {
    this.stage.width = width;
    this.stage.height = height;
    this.fit();
  }

  /** The largest canvas that fits, in screen points. Also sets `scale` and `top`. */
  private size(): { width: number; height: number; resolution: number } {
    const { stage, host } = this;
    const ratio = window.devicePixelRatio || 1;
    this.scale = Math.min(host.clientWidth / stage.width, host.clientHeight / stage.height) || 1;
    const height = stage.height * this.scale;
    const free = Math.min((host.clientHeight - height) / 2, BEYOND * this.scale);
    // Rounded up: otherwise a line of the page would show at the edge.
    this.top = Math.max(0, Math.ceil(free * ratio) / ratio);
    return { width: stage.width * this.scale, height: height + 2 * this.top, resolution: ratio };
  }

  private readonly fit = (): void => {
    const { host, canvas } = this;
    const { clientWidth, clientHeight } = host;
    if (!clientWidth || !clientHeight || this.isAboveKeyboard(clientWidth, clientHeight)) return;
    const { width, height, resolution: ratio } = this.size();
    this.root.scale.set(this.scale);
    this.root.y = this.top;
    this.renderer.resize(width, height, ratio);
    // On whole pixels: between two of them everything would blur.
    canvas.style.left = `${Math.round(((clientWidth - width) / 2) * ratio) / ratio}px`;
    const top = Math.round(((clientHeight - height) / 2) * ratio) / ratio;
    canvas.style.top = `${top}px`;
    this.place = { width: clientWidth, height: clientHeight, top };
  };

  /**
   * A keyboard that covers the lower part of the page moves the game up if it would hide the input. The game keeps
   * its size.
   */
  private isAboveKeyboard(width: number, height: number): boolean {
    const { place, canvas, scale, top } = this;
    if (field.bottom === undefined || width !== place.width || height >= place.height) return false;
    const hidden = place.top + top + (field.bottom + ABOVE_KEYBOARD) * scale - height;
    canvas.style.top = `${place.top - Math.max(0, Math.round(hidden))}px`;
    return true;
  }

  private readonly frame = (now: number): void => {
    this.request = requestAnimationFrame(this.frame);
    const passed = now - this.lastFrame;
    this.lastFrame = now;
    clock.step(this.pace.count(passed));
    finishLayout();
    Ticker.system.update(now);
    this.renderer.render(this.root);
    this.stage.drawn();
    this.sendPictures();
  };

  /**
   * Sends new pictures to the graphics card, a few in each frame. All at once would delay the first frame of a new
   * screen.
   */
  private sendPictures(): void {
    const end = performance.now() + 4;
    while (fresh.length > 0 && performance.now() < end) {
      const picture = fresh.shift();
      if (picture?.resource) this.renderer.texture.initSource(picture);
    }
    makeRoom(this.renderer.gc.now);
  }
}
