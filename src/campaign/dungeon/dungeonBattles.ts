import type { BattleKind } from '../../battle/BattleKindVo';
import { WarData } from '../../battle/WarData';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import { ask } from '../../ui/dialogs/ask';
import { openWindow } from '../../ui/window/openWindow';
import { CopyData } from './CopyData';

const NEXT_IS_OPEN = 1002021;
const HIGHEST = 20;
/** The tab of the glory dungeon in the arena's window. */
const GLORY = 2;

/** A step of a daily dungeon. The battle's `mode` is the step's id. */
export const dailyBattle: BattleKind = {
  start: () => [RmList.COPY_CHALLEGE, { id: WarData.instance.warMode }],

  /** Returns to the dungeons, and tells the player if a first win has opened the next step. */
  back(won) {
    const copies = CopyData.instance;
    const { newCopyStage } = copies;
    copies.newCopyStage = 0;
    openWindow(Constants.UI_ID_COPY);
    if (won && newCopyStage > 0 && newCopyStage < HIGHEST)
      ask(lang(NEXT_IS_OPEN, newCopyStage + 1), { onlyOk: true });
  },
};

/** The next stage in a chapter of the glory dungeon. The battle's `mode` is the chapter. */
export const gloryBattle: BattleKind = {
  start: () => [RmList.COPY_GLORY_FIRE, { chapterId: WarData.instance.warMode }],
  back: () => openWindow(Constants.UI_ID_ARENA, GLORY),
};
