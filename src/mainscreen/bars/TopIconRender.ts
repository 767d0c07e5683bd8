/*
 * Draws a `TopVo` as an icon. `draw` sets what changes only with the record, which is picture,
 * name, red dot and count, and ends in `showTime`, which can also run alone to bring the countdown
 * and the glow up to date. Both return early without an icon or for one of the main screen's row.
 */
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import type { Parts } from '../../engine';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { eventTime, leftText } from '../../ui/countdown';
import { TopIconRenderSkin } from './skins';
import { IconStatus, type TopVo } from './TopIconData';

const EFFECTS = { glow: 'huodongtexiao', rays: 'huodongtexiaobiao' };

/**
 * Merges with the class below, which so gets the parts of the skin as typed fields.
 */
export interface TopIconRender extends Parts<typeof TopIconRenderSkin> {}

/** An icon in the home city's row, with its name, its red dot and its countdown. */
export class TopIconRender extends ListRenderer<TopVo> {
  static override readonly skin = TopIconRenderSkin;

  /**
   * The clip now behind the button. `showEffect` alone replaces and destroys it.
   */
  private effect: FrameMovieClip | undefined;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  protected override clear(): void {
    for (const part of [this.pic, this.time, this.pic0, this.num]) part.visible = false;
  }

  protected override draw({ icon, status }: TopVo): void {
    if (!icon || icon.at === 'main') return;
    const { picture, name, count } = icon;
    this.btn.icon = picture;
    this.btn.setStatePicture('down', `${picture}s`);
    // A number is the id of a text, and a function is called at each draw, so that a name may
    // contain a changing price.
    this.btn.label = typeof name === 'function' ? name() : typeof name === 'number' ? lang(name) : name;
    this.pic.visible = status === IconStatus.dotted;
    const left = count?.() ?? 0;
    this.num.visible = this.pic0.visible = left > 0;
    this.num.text = left;
    this.showTime();
  }

  /** Updates the countdown. The home city calls this every second. */
  showTime(): void {
    const icon = this.vo?.icon;
    if (!icon || icon.at === 'main') return;
    const { until, onlyGlows, effect } = icon;
    // Without `until` the end counts as 0, so the time stays hidden.
    const left = (until?.() ?? 0) - serverNow();
    this.time.visible = left > 0 && !onlyGlows;
    this.time.text = left > 0 ? leftText(left, eventTime) : '';
    // With `onlyGlows` the clip ends with the time, which itself stays hidden.
    this.showEffect(onlyGlows && left <= 0 ? undefined : effect && EFFECTS[effect]);
  }

  private showEffect(name: string | undefined): void {
    // This runs again each second, and a new clip would start from its first frame.
    if (this.effect?.res === name) return;
    this.effect?.destroy();
    this.effect = name ? new FrameMovieClip(name, undefined, -1) : undefined;
    if (!this.effect) return;
    Object.assign(this.effect, { x: this.width / 2, y: this.btn.y + 38 });
    this.addChildAt(this.effect, 0);
  }
}
