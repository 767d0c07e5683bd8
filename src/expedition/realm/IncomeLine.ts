import { Component, image, type Parts, skin } from '../../engine';
import { iconOf, type Thing } from '../../ui/cells/things';
import { outlined, still, tint } from '../../ui/kit';

const IncomeLineSkin = skin(200, 32, {
  icon: image('', { width: 32, height: 32, ...still }),
  lb: outlined({ x: 36, width: 164, height: 32, size: 18, color: tint.cream, valign: 'middle', ...still }),
});

const BONUS = 0xffc600;

export interface IncomeLine extends Parts<typeof IncomeLineSkin> {}

/** The income of a post, and the bonus from members of the same guild. Hidden without an income. */
export class IncomeLine extends Component {
  static override readonly skin = IncomeLineSkin;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  show(thing: Thing | undefined, text: string, bonus = 0): void {
    this.visible = !!thing;
    this.icon.source = thing ? iconOf(thing) : '';
    this.lb.runs = [{ text }, ...(bonus > 0 ? [{ text: `+${bonus}`, color: BONUS }] : [])];
  }
}
