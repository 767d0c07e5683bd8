/*
 * Lists the captives, with their number and the player's prestige above the list. Opening sends a
 * request for the captives, and show itself draws nothing: the list is filled by draw, which is
 * bound to the changes of YqdxData. The prestige has a watcher of its own, because it comes from
 * RoleData.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { showRecords } from '../../ui/records';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { PRISON_RULES, showPrestige } from './prison';
import { YqdxRoomPanelSkin } from './skins';
import { YqdxData } from './YqdxData';
import { YqdxChapterDefinition } from './YqdxDefinition';
import { YqdxRoomInfoEvent } from './YqdxEvents';
import { YqdxRoomRender } from './YqdxRoomRender';

const CAPTIVES = 1006125;
const IN_VIEW = 6;

export interface YqdxRoomPanel extends Parts<typeof YqdxRoomPanelSkin> {}

/** The prison with the captives. */
export class YqdxRoomPanel extends Popup {
  static override readonly skin = YqdxRoomPanelSkin;

  static get instance(): YqdxRoomPanel {
    return only(YqdxRoomPanel);
  }

  constructor() {
    super();
    this.list.cellClass = YqdxRoomRender;
    // The large figures are heavy, so only those in view are kept.
    this.list.mostKept = IN_VIEW;
    this.ruleBtn.on('tap', () => RulePanel.instance.show(PRISON_RULES.text, PRISON_RULES.parts));
    this.mainBtn.on('tap', toMainScreen);
    // New room info can replace the whole list and a persuasion can change or remove one captive,
    // so both lead to the same full draw.
    watch(this, YqdxData.instance, ['roomInfoChange', 'surrenderChange'], this.draw);
    watch(this, RoleData.instance, 'prestige', () => showPrestige(this.count));
    // The player has now seen the new captives.
    this.on('removed', () => YqdxData.instance.newList.clear());
  }

  show(): void {
    dispatch(
      new YqdxRoomInfoEvent({ index: YqdxData.instance.chapter, chapterId: YqdxData.instance.chapter }),
    );
    this.open();
  }

  private draw(): void {
    const { catchHeros, maxChapter } = YqdxData.instance;
    showRecords(this.list, catchHeros, this.none);
    // The skin hides this hint at first, so it stays away until a draw has found the prison empty.
    this.tips0.visible = catchHeros.length === 0;
    // The limit comes from the row of maxChapter, while the request in show names the current
    // chapter.
    const { custody_limit } = YqdxChapterDefinition.instance.row(maxChapter);
    this.count1.text = lang(CAPTIVES, catchHeros.length, custody_limit);
  }
}
