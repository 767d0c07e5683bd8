import { Common } from '../../core/Common';
import { Component, ease, type Parts, tween } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, iconOf, thingsOf } from '../../ui/cells/things';
import { Welfare5TipUnitSkin } from './tipSkin';

const [TOP, ROW] = [400, 43];
const [FIRST, LAST] = [100, 40];

export interface Welfare5TipUnit extends Parts<typeof Welfare5TipUnitSkin> {}

/** A line with a reward of the fortune cat, which rises and fades. */
export class Welfare5TipUnit extends Component {
  static override readonly skin = Welfare5TipUnitSkin;
}

/**
 * Shows a reward as a line that floats up. `times` multiplies the amount. `row` places several lines below each
 * other.
 */
export function floatGain(reward: string, times: number, row: number): void {
  const [thing] = thingsOf(reward);
  if (!thing) return;
  const line = new Welfare5TipUnit();
  line.touchEnabled = line.touchChildren = false;
  line.goodsImg.source = iconOf(thing);
  line.goodsNum.text = `+${AutoUtil.getNumberStr(amountOf(thing) * times)}`;
  line.timesGrp.visible = times > 1;
  line.font0.text = `×${times}`;
  const top = TOP + ROW * row;
  Object.assign(line, { x: (Common.stage.width - line.width) / 2, y: top });
  Common.stage.addChild(line);
  tween(line)
    .to({ y: top - FIRST }, 1200, ease.quartOut)
    .wait(800)
    .to({ y: top - FIRST - LAST, alpha: 0 }, 600, ease.quartOut)
    .call(() => AutoUtil.remove(line));
}
