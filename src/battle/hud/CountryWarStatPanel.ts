/*
 * Plays a short introduction each time the panel is added, and takes the panel off again after
 * 1900 ms. The names and pictures come from `WarData` as the panel appears, so both sides must be
 * known by then.
 */
import { later } from '../../core/mvc/life';
import { Component, type Parts, stopTweens, tween } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { WarData } from '../WarData';
import { CountryWarStatPanelSkin } from './matchSkins';

const SLIDE = 240;
const SIDES = { left: [-200, 0], right: [640, 440] } as const;

export interface CountryWarStatPanel extends Parts<typeof CountryWarStatPanelSkin> {}

/** Introduces two players, who slide in from their sides. The battle goes on behind them. */
export class CountryWarStatPanel extends Component {
  static override readonly skin = CountryWarStatPanelSkin;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.on('added', this.play, this);
  }

  private play(): void {
    const { atkInfo, defInfo } = WarData.instance;
    const { bossComing, group0, group1, vsmc } = this;
    bossComing.show();
    vsmc.show();
    // Hides what an earlier showing left behind. A side without a name is skipped below and so
    // stays hidden.
    group0.visible = group1.visible = false;
    later(this, 60, () => bossComing.show('zhandou'));
    later(this, 260, () => {
      for (const [lord, half, figure, label, [from, to]] of [
        [atkInfo, group0, this.role0, this.lb0, SIDES.left],
        [defInfo, group1, this.role1, this.lb1, SIDES.right],
      ] as const) {
        if (!lord.name) continue;
        label.text = lord.name;
        figure.show(AutoUtil.getMovieClipLH(lord.pictureId ?? 0));
        stopTweens(half);
        Object.assign(half, { visible: true, x: from });
        tween(half).to({ x: to }, SLIDE);
      }
    });
    // The halves start at 260 and slide for 240 ms, so this begins at 500, just as they arrive.
    later(this, 500, () => vsmc.show('vsmc'));
    later(this, 1900, () => this.detach());
  }
}
