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

/** Tells that the player has gained a level, and what idling brings now. */
export class RoleLvPanel extends Popup {
  static override readonly skin = RoleLvPanelSkin;
  // It opens by itself, whatever the player is looking at.
  override readonly above = true;

  static get instance(): RoleLvPanel {
    return only(RoleLvPanel);
  }

  /** The new level, while the popup waits for the player to finish reading other news. Otherwise 0. */
  private next = 0;
  /** The level before the rise. */
  private before = 0;

  show(level: number, before: number): void {
    const isWaiting = this.next > 0;
    this.next = level;
    if (isWaiting) return;
    // If the player gains another level while the popup is open, it shows both as one rise.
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
    // The player may have gone into a battle while the popup waited.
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

/** The first reward of an hour of idling at a player level. */
function incomeAt(level: number): Thing | undefined {
  const { rate0, rate1 } = QuickFightPanel;
  return LordDefinition.instance.row(level).incomeOfHour(rate0 + rate1)[0];
}
