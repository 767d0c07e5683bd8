import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { noticeOf } from '../../ui/prompts/notices';
import { openWindow } from '../../ui/window/openWindow';

/** The war between servers: only its replays so far. */
export const feature: Feature = {
  battles: {
    [WarType.TYPE15]: { back: () => openWindow(Constants.UI_ID_COUNTRY_WAR) },
  },
  notices: {
    // It begins.
    6: {
      ...noticeOf('fun_92', 1006573, Constants.UI_ID_COUNTRY_WAR),
      go() {
        Common.scene.showScene(Constants.SCENE_ID_COUNTRY);
        Common.ui.showUI(Constants.UI_ID_COUNTRY_WAR);
        return undefined;
      },
    },
  },
};
