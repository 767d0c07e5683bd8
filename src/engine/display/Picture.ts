import { Texture } from 'pixi.js';
import { isReady, resources } from '../resources/resources';
import { ease } from '../time/ease';
import { tween } from '../time/tween';
import { DisplayObject } from './DisplayObject';
import type { Point } from './geometry';
import { PictureView, type Slice } from './PictureView';

export type { Slice };

/** How long a picture that came late fades in, in ms. Without this a screen would seem to flicker on a slow line. */
const ARRIVAL = 150;

/**
 * A picture of the resources. Without a width or height of its own it is as large as its source.
 * It shows nothing while the source is loading, and when there is none.
 */
export class Picture extends DisplayObject<PictureView> {
  private key = '';
  private shown: Texture | undefined;
  private opacity = 1;
  /** How far the picture has faded in. An object of its own, so that `stopTweens(picture)` does not stop the fading. */
  private arrival: { share: number } | undefined;

  constructor(source?: string) {
    super(new PictureView());
    if (source) this.source = source;
  }

  /** A resource key, a frame of a sheet with or without the sheet's name, a URL, or nothing. */
  get source(): string {
    return this.key;
  }
  set source(value: string | null | undefined) {
    const key = value ?? '';
    if (key === this.key && (this.shown || !key)) return;
    this.key = key;
    this.show(resources.texture(key));
    this.view.awaited = '';
    // A picture that is loaded but not decoded has its size already. It fades in like one that is still loading.
    if (!key || (this.shown && isReady(this.shown))) return;
    const isListed = resources.has(key);
    if (!isListed && !key.includes('/')) return;
    if (!this.shown) this.view.awaited = key;
    if (isListed) resources.load(key, this.loaded, this);
    else resources.loadUrl(key, this.loaded, this);
  }

  override get alpha(): number {
    return this.opacity;
  }
  override set alpha(value: number) {
    this.opacity = value;
    this.view.alpha = value * (this.arrival?.share ?? 1);
  }

  /** Edges, in points of the source, that are not stretched. They shrink where there is no room for them. */
  get slice(): Slice | undefined {
    return this.view.slice;
  }
  set slice(value: Slice | undefined) {
    this.view.slice = value;
  }

  /** Ends the fading at once. For a picture that covers something, which would otherwise shine through. */
  settle(): void {
    this.arrival = undefined;
    this.alpha = this.opacity;
  }

  protected override measure(): Point {
    return { x: this.shown?.width ?? 0, y: this.shown?.height ?? 0 };
  }

  protected override resized(): void {
    this.view.stretch(this.ownWidth, this.ownHeight);
    super.resized();
  }

  /** Runs when a source has loaded. The picture may have another source by now. */
  private loaded(content: unknown, key: string): void {
    if (key !== this.key) return;
    this.view.awaited = '';
    this.show(content instanceof Texture ? content : undefined);
    if (this.stage && this.shown) this.fadeIn();
  }

  private fadeIn(): void {
    const arrival = { share: 0 };
    const fade = () => {
      if (this.arrival !== arrival) return;
      if (arrival.share === 1) this.arrival = undefined;
      this.alpha = this.opacity;
    };
    this.arrival = arrival;
    fade();
    tween(arrival).to({ share: 1 }, ARRIVAL, ease.quadOut).onStep(fade);
  }

  private show(texture: Texture | undefined): void {
    if (texture === this.shown) return;
    this.shown = texture;
    this.view.show(texture);
    if (this.ownWidth === undefined || this.ownHeight === undefined) this.resized();
  }
}
