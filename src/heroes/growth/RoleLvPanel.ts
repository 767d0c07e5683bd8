import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { later } from '../../core/mvc/life';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { QuickFightPanel } from '../../mainscreen/idle/QuickFightPanel';
import { AutoUtil } from '../../ui/AutoUtil';
import { iconOf, type Thing } from '../../ui/cells/things';
import { isReadingAbove, Popup, when } from '../../ui/popups/Popup';
import { LordDefinition } from '../LordDefinition';
import { appear, hide } from './appear';
import { RoleLvPanelSkin } from './tipSkins';

const BEGIN = 1000;
const ROW = 360;

export interface RoleLvPanel extends Parts<typeof RoleLvPanelSkin> {}

/** The player has gained a level: what idling brings him now. */
export class RoleLvPanel extends Popup {
  static override readonly skin = RoleLvPanelSkin;
  // It comes by itself, whatever the player is looking at.
  override readonly above = true;

  static get instance(): RoleLvPanel {
    return only(RoleLvPanel);
  }

  /** The level to tell of, while the player still reads what he has won. */
  private next = 0;
  /** The level from which he has risen. */
  private before = 0;

  show(level: number, before: number): void {
    const isWaiting = this.next > 0;
    this.next = level;
    if (isWaiting) return;
    // Several rises in a row are told as one.
    if (this.isOpen) this.tell();
    else {
      this.before = before;
      when(
        () => !isReadingAbove() && !GuideData.instance.isSpeaking,
        () => this.tell(),
      );
    }
  }

  private tell(): void {
    const level = this.next;
    this.next = 0;
    // He has gone into a battle meanwhile.
    if (Common.scene.nowSceneId === Constants.SCENE_ID_WAR) return;
    const { group, group1, eft, img1, img2, count, count0 } = this;
    this.lv.text = `l${this.before}`;
    this.lv0.text = `l${level}`;
    this.open();
    hide(group, group1);
    eft.show();
    eft.show('dengjitishi');
    const before = incomeAt(this.before);
    const after = incomeAt(level);
    if (!before) return;
    img1.source = img2.source = iconOf(before);
    count.text = `${AutoUtil.getNumberStr(before.num ?? 0)}/h`;
    count0.text = `${AutoUtil.getNumberStr(after?.num ?? 0)}/h`;
    img1.x = count.x + count.width - count.textWidth - 46;
    later(this, BEGIN, () =>
      appear(this, [
        [group, ROW],
        [group1, ROW],
      ]),
    );
  }

  protected override onTap(): void {
    this.close();
  }
}

/** What an hour of idling brings first at a level of the player. */
function incomeAt(level: number): Thing | undefined {
  const { rate0, rate1 } = QuickFightPanel;
  return LordDefinition.instance.row(level).incomeOfHour(rate0 + rate1)[0];
}
