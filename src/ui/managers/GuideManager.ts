import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { openWindow } from '../window/openWindow';
import { toMainScreen } from '../window/toMainScreen';

declare module '../../core/features' {
  interface Feature {
    /**
     * Functions that run before a jump link opens a window, by the window's id. They choose what the window shows
     * besides its tab. They return "done" if they have opened the place themselves.
     */
    links?: Readonly<Record<string, (tab: number, page: number) => 'done' | undefined>>;
  }
}

declare module '../../core/panels' {
  interface Panels {
    GuideManager: { show(link: string | undefined): void };
  }
}

enum LinkKind {
  scene = 0,
  window = 1,
  popup = 2,
}

/**
 * Follows the jump links of the tables. "kind,target,tab" names a scene, a window on a tab (and its page), or a
 * battle popup.
 */
export class GuideManager {
  /** Whether a link leads anywhere. Tables write "0" for no link. */
  static leads(link: string | undefined): boolean {
    return !!link?.split(',')[1];
  }

  static show(link: string | undefined): void {
    const [kind, target, tabText, pageText] = link?.split(',') ?? [];
    if (!target) return;
    const tab = Number(tabText ?? 0);
    const page = Number(pageText ?? 0);
    switch (Number(kind)) {
      case LinkKind.scene:
        if (target === Constants.SCENE_ID_MAIN) toMainScreen();
        else Common.scene.showScene(target);
        break;
      case LinkKind.popup:
        Common.popUp.showPopUp(target);
        break;
      case LinkKind.window:
        // Some windows choose more than a tab, or open in a way of their own.
        if (offered('links')[target]?.(tab, page) === 'done') return;
        openWindow(target, tab, page);
    }
  }
}
