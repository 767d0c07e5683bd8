import { Picture } from '../display/Picture';
import type { TouchOwner } from '../display/Stage';
import type { TouchInput } from '../display/TouchInput';
import { Component } from './Component';

/**
 * A thumb on a track, with a value from 0 to 1. The player moves it by a press anywhere on the track. It emits
 * `change` at each new value, and `changeEnd` when the finger has left. Setting the value in code emits nothing.
 */
export class Slider extends Component implements TouchOwner {
  readonly track = new Picture();
  readonly thumb = new Picture();
  step = 0.01;
  private at = 0;

  constructor() {
    super();
    this.touchChildren = false;
    this.addChild(this.track);
    this.addChild(this.thumb);
    this.on('begin', this.grab, this);
  }

  get value(): number {
    return this.at;
  }
  set value(value: number) {
    // Rounded to remove the tiny errors of binary fractions: texts show and store the value.
    const stepped = Number((Math.round((Number(value) || 0) / this.step) * this.step).toFixed(6));
    this.at = Math.min(1, Math.max(0, stepped));
    this.moveThumb();
  }

  set trackPicture(key: string) {
    this.track.source = key;
  }
  set thumbPicture(key: string) {
    this.thumb.source = key;
  }

  touchMoved(x: number, y: number): void {
    const point = this.fromStage(x, y);
    const way = this.width - this.thumb.width;
    if (!point || way <= 0) return;
    const before = this.at;
    this.value = (point.x - this.thumb.width / 2) / way;
    if (this.at !== before) this.emit('change');
  }

  touchEnded(): void {
    this.emit('changeEnd');
  }

  override childResized(): void {
    super.childResized();
    this.moveThumb();
  }

  protected override resized(): void {
    this.track.width = this.ownWidth;
    super.resized();
    this.moveThumb();
  }

  /** Takes the finger from the start, so that no scroller around the slider can take it away. */
  private grab(event: TouchInput): void {
    if (this.stage?.takeTouch(event.touchId, this)) this.touchMoved(event.stageX, event.stageY);
  }

  private moveThumb(): void {
    this.thumb.x = (this.width - this.thumb.width) * this.at;
    this.thumb.y = (this.height - this.thumb.height) / 2;
    this.track.y = (this.height - this.track.height) / 2;
  }
}
