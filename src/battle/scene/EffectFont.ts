import { Pool } from '../../core/util/Pool';
import { Container, Picture, stopTweens, tween } from '../../engine';

const idle = new Pool(() => new EffectFont());
const between = (from: number, to: number) => from + Math.random() * (to - from);

/**
 * A word over a fighter's head that names the effect of a skill. Its pace does not follow the speed of the playback.
 */
export class EffectFont extends Container {
  private readonly word = this.addChild(new Picture());

  constructor() {
    super();
    Object.assign(this.word, { x: -56, y: -25, width: 112, height: 50 });
  }

  static show(word: string, x: number, y: number): EffectFont {
    const shown = idle.take();
    shown.word.source = `buffFont_json.${word}`;
    stopTweens(shown);
    Object.assign(shown, { x: x + between(-6, 6), y: y + between(-12, 12), scaleX: 0, scaleY: 0, alpha: 1 });
    tween<EffectFont>(shown)
      .to({ scaleX: 1, scaleY: 1 }, 200)
      .wait(400)
      .to({ y: shown.y - 80, alpha: 0 }, 200)
      .call(() => {
        shown.detach();
        idle.give(shown);
      });
    return shown;
  }
}
