import { Common } from '../../core/Common';
import { ConfigDefinition } from '../../core/tables/ConfigDefinition';
import { after, cancel, type Label, type Picture, stopTweens, tween } from '../../engine';

const FIRST = 1001075;
/** The shares of 100 up to which each text is drawn; the last one takes the rest. */
const SHARES = [13, 25, 37, 49, 61, 73, 85];
const CHANCE = 355;
const BEGIN = 3000;
const STAY = 5000;
const FADE = 450;

/** What the lord says now and then, in a bubble. */
export class LordTips {
  private timeout = 0;

  constructor(
    private readonly bubble: Picture,
    private readonly text: Label,
    private readonly mayTalk: () => boolean,
  ) {}

  /** Falls silent, and thinks of something to say. */
  restart(): void {
    cancel(this.timeout);
    for (const part of [this.bubble, this.text]) {
      stopTweens(part);
      part.visible = false;
    }
    if (this.mayTalk()) this.timeout = after(BEGIN, this.roll, this);
  }

  private roll(): void {
    const chance = Number(ConfigDefinition.instance.getValueById(CHANCE)) / 10;
    if (!this.mayTalk() || !(chance >= 10 * Math.random() - 1)) return;
    const drawn = 100 * Math.random();
    const place = SHARES.findIndex((share) => drawn <= share);
    this.text.text = Common.language.getLanguage(FIRST + (place < 0 ? SHARES.length : place));
    for (const part of [this.bubble, this.text]) {
      Object.assign(part, { visible: true, alpha: 0 });
      tween(part).to({ alpha: 1 }, FADE).wait(STAY).to({ alpha: 0 }, FADE).set({ visible: false });
    }
  }
}
