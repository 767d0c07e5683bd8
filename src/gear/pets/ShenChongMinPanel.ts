import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { ShenChongMinPanelSkin } from './popupSkins';
import { ShenChongGuWuDefinition } from './ShenChongGuWuDefinition';

/** The x of a grade, when it stands beside the next one, and when it stands alone. */
const BESIDE = 76;
const ALONE = 202;

export interface ShenChongMinPanel extends Parts<typeof ShenChongMinPanelSkin> {}

/** The bonus that a complete group of pets gives, now and at the next grade. */
export class ShenChongMinPanel extends Popup {
  static override readonly skin = ShenChongMinPanelSkin;

  static get instance(): ShenChongMinPanel {
    return only(ShenChongMinPanel);
  }

  constructor() {
    super();
    this.sureBtn.on('tap', this.close, this);
  }

  /** `grade` is 0 while the group is not complete. */
  show(grade: number): void {
    const { group0, group1, note0 } = this;
    const now = ShenChongGuWuDefinition.instance.row(grade);
    const next = ShenChongGuWuDefinition.instance.row(grade + 1);
    const isHighest = now.max_level === 1;
    group0.visible = grade > 0;
    group0.x = isHighest ? ALONE : BESIDE;
    group1.visible = !isHighest;
    this.notLb.visible = grade === 0;
    note0.text = isHighest
      ? lang(1005724)
      : next.level
        ? lang(1005723, next.level)
        : lang('集齐同组四只灵宠');
    group0.show(lang(1005721, grade), now);
    group1.show(lang(1005722, grade + 1), next);
    this.open();
  }
}
