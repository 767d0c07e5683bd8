/*
 * Turns touches on the track into a value. `begin` listens on the stage until the finger lifts,
 * each move goes through the `value` setter, which also places bar and thumb, and `set` is called
 * once at the end.
 */
import { Component, image, type Parts, skin, type TouchInput } from '../../engine';

const WIDTH = 300;

const SliderSkin = skin(WIDTH, 40, {
  track: image('ui_json.barBg', { y: 11, width: WIDTH, height: 18, touchEnabled: true }),
  img: image('ui_json.barGold', { y: 11, width: WIDTH, height: 18, touchEnabled: false }),
  thumb: image('ui_json.dot', { y: 2, width: 36, height: 36, touchEnabled: false }),
});
export interface Slider extends Parts<typeof SliderSkin> {}

/** A value from 0 to 1 that the player drags, or sets with a tap. `set` hears where he leaves it. */
export class Slider extends Component {
  static override readonly skin = SliderSkin;

  set?: (value: number) => void;
  private current = 0;

  constructor() {
    super();
    this.on('begin', this.begin, this);
  }

  get value(): number {
    return this.current;
  }
  set value(value: number) {
    // Clamps first, then rounds to hundredths: 0.456 becomes 0.46, and 1.7 becomes 1.
    this.current = Math.round(Math.min(1, Math.max(0, value)) * 100) / 100;
    this.img.width = WIDTH * this.current;
    // Centres the thumb on the end of the bar, so at 0 its x is -18.
    this.thumb.x = WIDTH * this.current - this.thumb.width / 2;
  }

  /** From now on the value follows the finger, wherever it goes. */
  private begin(event: TouchInput): void {
    // Kept in a local, so `end` unregisters from the same stage even if the slider has left it.
    const { stage } = this;
    if (!stage) return;
    const move = ({ stageX, stageY }: TouchInput) => {
      this.value = (this.fromStage(stageX, stageY)?.x ?? 0) / WIDTH;
    };
    const end = () => {
      stage.off('move', move, undefined, { capture: true });
      stage.off('end', end, undefined, { capture: true });
      this.set?.(this.value);
    };
    stage.on('move', move, undefined, { capture: true });
    stage.on('end', end, undefined, { capture: true });
    // Applies the first touch at once, so a tap without movement sets the value too.
    move(event);
  }
}
