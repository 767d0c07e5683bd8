import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { after, cancel } from '../../engine';
import type { Figure } from '../../ui/anim/Figure';

const FIRST = 1001075;
/** How often the lord says each text, in percent and added up. The last text has the rest. */
const SHARES = [13, 25, 37, 49, 61, 73, 85];
const CHANCE = 355;
const BEGIN = 3000;
const STAY = 5000;

/** Lets the lord say something now and then. */
export class LordTips {
  private timeout = 0;

  constructor(
    private readonly lord: Figure,
    private readonly mayTalk: () => boolean,
  ) {}

  /** Silences the lord. */
  stop(): void {
    cancel(this.timeout);
    this.lord.hush();
  }

  /** Silences the lord. After a while there may be something new to say. */
  restart(): void {
    this.stop();
    if (this.mayTalk()) this.timeout = after(BEGIN, this.roll, this);
  }

  private roll(): void {
    const chance = tuning(CHANCE) / 10;
    if (!this.mayTalk() || !(chance >= 10 * Math.random() - 1)) return;
    const drawn = 100 * Math.random();
    const place = SHARES.findIndex((share) => drawn <= share);
    this.lord.say(lang(FIRST + (place < 0 ? SHARES.length : place)), STAY);
  }
}
