import { later } from '../../core/mvc/life';
import {
  after,
  Container,
  cancel,
  type Part,
  type Point,
  part,
  resources,
  type Tween,
  tween,
} from '../../engine';
import { FrameMovieClip } from './FrameMovieClip';
import { MovieClip } from './MovieClip';
import { stepsOf } from './path';
import { SpeechBubble } from './SpeechBubble';

/** How long an animation counts as playing, in ms, if its clip is missing. Otherwise `then` would never run. */
const UNKNOWN = 600;
const ENDLESS = -1;
/** Stands in for the id of a timeout. No timeout has this one. */
const BUSY = -1;
/** Where the mouths of small and of large figures are, relative to the figure. */
const MOUTH: Point = { x: 18, y: -72 };
const LARGE_MOUTH: Point = { x: 50, y: -190 };

/** Points to walk through. */
export type Path = readonly Point[];

/** A figure for a skin. The name of its clip can also come later, see `show`. */
export function figure(
  source = '',
  options: Partial<
    Pick<Figure, 'x' | 'y' | 'scale' | 'mirrored' | 'alpha' | 'visible' | 'touchEnabled'>
  > = {},
): Part<Figure> {
  return part(Figure, { ...options, source });
}

/**
 * A place for one clip: a hero, a pet or an effect. A skeletal clip stands there playing "daiji", and a frame clip
 * repeats without end. The clip is made anew only when its name changes. It takes taps only with `touchEnabled` on.
 *
 * When the figure leaves the stage, whatever it plays or walks ends, and no callback runs.
 */
export class Figure extends Container {
  private key = '';
  private clip: MovieClip | FrameMovieClip | undefined;
  private size = 1;
  private leftward = false;
  private playing = 0;
  /** Whether the clip disappears after it has played. */
  private isFleeting = false;
  /** Continues a play whose clip was still loading. */
  private arrived: (() => void) | undefined;
  private way: Tween<Figure> | undefined;
  private bubble: SpeechBubble | undefined;

  constructor(source?: string) {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    if (source) this.show(source);
  }

  /** Name of the clip. */
  get source(): string {
    return this.key;
  }
  set source(name: string) {
    this.show(name);
  }

  /** Scales the clip in both directions. The speech bubble keeps its size. */
  get scale(): number {
    return this.size;
  }
  set scale(value: number) {
    this.size = value;
    this.shape();
  }

  /** Whether the figure looks to the left. */
  get mirrored(): boolean {
    return this.leftward;
  }
  set mirrored(value: boolean) {
    this.leftward = value;
    this.shape();
  }

  /** Whether the clip has loaded, or there is none to load. */
  get isThere(): boolean {
    const { clip } = this;
    return !clip || !!(clip instanceof MovieClip ? clip.armature : clip.mc);
  }

  /** Runs `then` as soon as the clip has loaded, unless the figure shows another one by then. */
  whenThere(then: () => void): void {
    if (this.isThere) then();
    else this.clip?.on('built', then);
  }

  /** Shows another clip. Without a name the place is empty. */
  show(name = ''): void {
    if (name === this.key) return;
    this.halt();
    this.clip?.destroy();
    this.clip = undefined;
    this.key = name;
    this.isFleeting = false;
    if (!name) return;
    const skeletal = resources.has(`${name}_ske_json`);
    const clip = skeletal ? new MovieClip(name) : new FrameMovieClip(name, undefined, ENDLESS);
    if (clip.isDestroy) return;
    this.clip = clip;
    clip.on('built', () => this.arrived?.());
    this.shape();
    this.addChildAt(clip, 0);
  }

  /**
   * Plays an animation once. Then the figure stands again and `then` runs. If the clip is still loading, it plays as
   * soon as it has come.
   */
  play(animation: string, then?: () => void): void {
    this.halt();
    const clip = this.skeleton;
    clip?.gotoAndPlay(animation, 0, 1);
    const begin = () => {
      this.arrived = undefined;
      const ms = (1000 * (clip?.durationOf(animation) ?? 0)) / (clip?.armature?.timeScale ?? 1);
      this.playing = after(ms || UNKNOWN, () => {
        this.stand();
        this.tell(then);
      });
    };
    if (!clip || clip.armature) {
      begin();
      return;
    }
    this.playing = BUSY;
    this.arrived = begin;
  }

  /**
   * Plays an effect once, and then empties the place. If the player leaves earlier, the place is empty at once and
   * `onEnd` does not run.
   */
  flash(name: string, { animation = 'daiji', onEnd }: { animation?: string; onEnd?: () => void } = {}): void {
    this.show(this.stage ? name : '');
    if (!this.key) return;
    this.isFleeting = true;
    this.play(animation, () => {
      this.show();
      onEnd?.();
    });
  }

  /** Repeats an animation until the figure gets something else to do. */
  repeat(animation: string): void {
    this.halt();
    this.playing = BUSY;
    this.skeleton?.gotoAndPlay(animation, 0, 0);
  }

  /** Stops the figure for a moment in the middle of its movement, for example when a blow lands. */
  freeze(ms: number): void {
    const armature = this.skeleton?.armature;
    if (!armature?.timeScale) return;
    const { timeScale } = armature;
    armature.timeScale = 0;
    after(ms, () => {
      if (armature.timeScale === 0) armature.timeScale = timeScale;
    });
  }

  /**
   * Walks to a point or through several, in `ms` altogether, and looks where it goes. Then it stands and `then` runs.
   */
  walk(to: Point | Path, ms: number, then?: () => void): void {
    this.stand();
    const path = 'x' in to ? [to] : to;
    const lengths = stepsOf([this, ...path]);
    const whole = lengths.reduce((sum, length) => sum + length, 0) || 1;
    this.skeleton?.gotoAndPlay('paobu', 0, 0);
    this.way = tween<Figure>(this);
    path.forEach(({ x, y }, i) => {
      this.way
        ?.call(() => {
          if (x !== this.x) this.mirrored = x < this.x;
        })
        .to({ x, y }, (ms * lengths[i]!) / whole);
    });
    this.way.call(() => {
      this.stand();
      this.tell(then);
    });
  }

  /** Runs a callback at the end of an animation. Below another window it waits until the player is back. */
  private tell(then: (() => void) | undefined): void {
    if (then) this.playing = later(this, 0, then);
  }

  /** Says something for `ms`, on the side with more room. */
  say(text: string, ms?: number): void {
    this.bubble ??= this.addChild(new SpeechBubble());
    const { bubble, size } = this;
    const mouth = this.key.endsWith('_l') ? LARGE_MOUTH : MOUTH;
    bubble.say(text, ms);
    bubble.x = (bubble.side === 'left' ? -size : size) * mouth.x;
    bubble.y = mouth.y * size;
  }

  hush(): void {
    this.bubble?.hush();
  }

  override leaveStage(): void {
    if (this.isFleeting) this.show();
    else this.stand();
    super.leaveStage();
  }

  /** Ends whatever the figure is doing. */
  stand(): void {
    this.halt();
    const busy = this.playing || this.way;
    this.playing = 0;
    this.way?.stop();
    this.way = undefined;
    if (busy) this.skeleton?.gotoAndPlay('daiji');
  }

  private halt(): void {
    cancel(this.playing);
    this.arrived = undefined;
  }

  /** The clip if it is skeletal. Only those have more than one animation. */
  private get skeleton(): MovieClip | undefined {
    return this.clip instanceof MovieClip ? this.clip : undefined;
  }

  private shape(): void {
    if (!this.clip) return;
    this.clip.scaleX = this.leftward ? -this.size : this.size;
    this.clip.scaleY = this.size;
  }
}
