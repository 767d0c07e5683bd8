/*
 * Holds the current tutorial step and decides what a tap does to it. `play` stores the step, and a
 * later tap passes it to `GuideData` to be completed, or to `leaveBattle` if it ends the battle.
 */
import { only } from '../../core/util/only';
import { Component, type Parts, type TouchInput } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { GuideData } from './GuideData';
import { GuideKind, type GuideVo } from './GuideDefinition';
import { BATTLE_END, endsBattle, leaveBattle } from './leaveBattle';
import { GuidePanelSkin } from './skins';

export interface GuidePanel extends Parts<typeof GuidePanelSkin> {}

/**
 * The overlay of the opening battle in older editions. Any tap ends a step, and the button skips the group. Dormant:
 * `GuidePanel1` took its place.
 */
export class GuidePanel extends Component {
  static override readonly skin = GuidePanelSkin;

  static get instance(): GuidePanel {
    return only(GuidePanel);
  }

  vo: GuideVo | undefined;

  constructor() {
    super();
    this.on('tap', this.onTap, this);
  }

  play(step: GuideVo): void {
    this.vo = step;
  }

  private onTap({ target }: TouchInput): void {
    const { vo } = this;
    const onButton = target === this.btn;
    // Until `play` has stored a step, taps do nothing.
    if (!vo) return;
    // A step that ends the battle or has a place in `xy` ignores taps beside the button. Other
    // steps are completed by a tap anywhere, unless it hits the button during a `GuideKind.steps`
    // step.
    if (endsBattle(vo) || vo.xy) {
      if (onButton) this.skip(vo);
    } else if (onButton && vo.type === GuideKind.steps)
      this.skip(Object.assign(vo, { step: BATTLE_END, save: 1 }));
    else GuideData.instance.completeGuide(vo);
  }

  private skip(vo: GuideVo): void {
    if (endsBattle(vo)) leaveBattle(vo);
    else GuideData.instance.comGuideSeries(vo.type);
  }

  hide(): void {
    AutoUtil.remove(this);
  }
}
