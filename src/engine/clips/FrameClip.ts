import { Rectangle, Sprite, Texture } from 'pixi.js';
import { DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import type { FrameClipFile } from '../resources/formats';
import { resources } from '../resources/resources';
import { offFrame, onFrame } from '../time/clock';

/** The frames of each clip, cut once and shared by all clips of its name. */
const films = new WeakMap<FrameClipFile, Texture[]>();

/**
 * A short film of pictures, for small effects. It stands still on its first frame until it is told to play,
 * and goes on only while it is on the stage. Its size does not count in the layout.
 */
export class FrameClip extends DisplayObject<Sprite> {
  /** Frames a second. */
  frameRate: number;

  private readonly frames: readonly Texture[];
  private playing = false;
  /** Position in the current pass, in frames. */
  private at = 0;

  /** Shows "name_json" with the picture "name_png". Unless both are loaded, the clip has no frames. */
  constructor(name: string) {
    super(new Sprite());
    const file = resources.get<FrameClipFile>(`${name}_json`);
    this.frameRate = file?.frameRate ?? 0;
    this.frames = (file && filmOf(file, resources.texture(`${name}_png`))) ?? [];
    this.draw();
  }

  get frameCount(): number {
    return this.frames.length;
  }

  /** Makes one pass from a frame on, counted from 1, then emits `complete`. It stays on its last frame. */
  play(from = 1): void {
    if (this.frames.length === 0) return;
    this.at = this.clamp(from);
    this.playing = true;
    this.draw();
    if (this.stage) onFrame(this.advance, this);
  }

  showFrame(frame: number): void {
    this.stop();
    this.at = this.clamp(frame);
    this.draw();
  }

  stop(): void {
    this.playing = false;
    offFrame(this.advance, this);
  }

  override enterStage(stage: Stage): void {
    if (this.playing) onFrame(this.advance, this);
    super.enterStage(stage);
  }

  override leaveStage(): void {
    offFrame(this.advance, this);
    super.leaveStage();
  }

  override covers(x: number, y: number): boolean {
    const box = this.view.texture.trim;
    return !!box && x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height;
  }

  private advance(elapsed: number): void {
    this.at += (elapsed * this.frameRate) / 1000;
    while (this.playing && this.at >= this.frames.length) {
      const over = this.at - this.frames.length;
      this.stop();
      this.emit('complete');
      // When a listener plays the clip again at the end, the time left over counts for the new pass.
      if (this.playing) this.at += over;
    }
    this.draw();
  }

  /** Turns a frame number, counted from 1, into an index within the clip. */
  private clamp(frame: number): number {
    return Math.min(Math.max(Math.trunc(frame) || 1, 1), Math.max(this.frames.length, 1)) - 1;
  }

  private draw(): void {
    const frame = this.frames[Math.min(Math.trunc(this.at), this.frames.length - 1)];
    if (frame) this.view.texture = frame;
  }
}

function filmOf(file: FrameClipFile, picture: Texture | undefined): Texture[] | undefined {
  const known = films.get(file);
  if (known || !picture) return known;
  const { source } = picture;
  if (file.scale) source.resolution = file.scale;
  const scale = source.resolution;
  const made = file.frames.map(([x = 0, y = 0, width = 0, height = 0, offsetX = 0, offsetY = 0]) => {
    const size = [width / scale, height / scale] as const;
    return new Texture({
      source,
      frame: new Rectangle(x / scale, y / scale, ...size),
      // The texture knows its place in the clip, so that moving a frame costs nothing.
      orig: new Rectangle(0, 0, ...size),
      trim: new Rectangle(offsetX / scale, offsetY / scale, ...size),
    });
  });
  films.set(file, made);
  return made;
}
