/*
 * Lists chapters in a popup and hands the tapped one to the callback that show() was given, so the
 * caller decides how to go there.
 */
import { panel } from '../../core/panels';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { ChapterDefinition } from '../ChapterDefinition';
import { BattleManagerRender } from './BattleManagerRender';
import { BattleMangerPanelSkin } from './skins';

const NOT_REACHED = 1008729;

/**
 * Distance from one row to the next, needed to scroll to a chapter.
 */
const ROW = 196;

export interface BattleMangerPanel extends Parts<typeof BattleMangerPanelSkin> {}

/** The list of all chapters that the player has reached, and the next one. A tap opens a chapter. */
export class BattleMangerPanel extends Popup {
  static override readonly skin = BattleMangerPanelSkin;

  static get instance(): BattleMangerPanel {
    return only(BattleMangerPanel);
  }

  constructor() {
    super();
    this.list.cellClass = BattleManagerRender;
    onRecordTap(this.list, this.go, this);
  }

  private choose: ((chapterId: number) => void) | undefined;

  /** `choose` goes to the chapter that was tapped. */
  show(choose: (chapterId: number) => void): void {
    this.choose = choose;
    const { nowChapterId } = RoleData.instance;
    // If the player is in chapter 4, this keeps the ids up to 5.
    const chapters = ChapterDefinition.instance.list1.filter((id) => id <= nowChapterId + 1);
    showRecords(this.list, chapters);
    this.list.refresh();
    // Leaves one row above the present chapter: at index 3, the list scrolls by 2 * 196 = 392.
    this.bar.scrollV = (chapters.indexOf(nowChapterId) - 1) * ROW;
    this.open();
  }

  private go(chapterId: number): void {
    // The row after the present chapter is only a preview, so it gives a message and the list
    // stays open.
    if (chapterId > RoleData.instance.nowChapterId) {
      panel('ErrorCode')?.addLanguage(NOT_REACHED);
      return;
    }
    this.close();
    this.choose?.(chapterId);
  }
}
