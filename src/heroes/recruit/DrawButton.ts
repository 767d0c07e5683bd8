import { Component, type Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, iconOf, thingsOf } from '../../ui/cells/things';
import { holdingOf } from '../../ui/holdings';
import { DrawButtonSkin } from './parts';
import { costOf } from './RecruitData';
import type { RecruitVo } from './RecruitDefinition';

const SHORT = 0xff5f5f;
const ENOUGH = 0xfef9d5;

export interface DrawButton extends Parts<typeof DrawButtonSkin> {}

/** A button that draws heroes, with its price and the extra reward of each draw. */
export class DrawButton extends Component {
  static override readonly skin = DrawButtonSkin;

  constructor() {
    super();
    this.touchThrough = true;
  }

  /** Without a pool, or for 0 draws, it shows neither price nor reward. */
  show(picture: string, pool?: RecruitVo, times = 1): void {
    this.btn.icon = `218_json.218_${picture}`;
    const price = pool && costOf(pool);
    const [extra] = thingsOf(pool?.reward);
    this.cost.visible = !!price && times > 0;
    this.bonus.visible = !!extra && times > 0;
    if (price) {
      this.costPic.source = iconOf(price);
      this.costLb.runs = AutoUtil.getCountStr3(holdingOf(price), amountOf(price) * times, SHORT, ENOUGH);
    }
    if (extra) {
      this.bonusPic.source = iconOf(extra);
      this.bonusCount.text = `x${amountOf(extra) * times}`;
    }
  }
}
