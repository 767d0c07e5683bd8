import { Common } from '../../core/Common';
import { offered } from '../../core/features';
import { openWindow } from '../window/openWindow';

declare module '../../core/features' {
  interface Feature {
    /**
     * What a jump link to a window does first, by the window's id: choose more than a tab. "done" when it has
     * opened the place itself.
     */
    links?: Readonly<Record<string, (tab: number) => 'done' | undefined>>;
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

/** Follows the jump links of the tables: "kind,target,tab" names a scene, a window on a tab (and its page), or a battle popup. */
export class GuideManager {
  /** Whether there is a link at all: tables write "0" for none. */
  static leads(link: string | undefined): boolean {
    return !!link?.split(',')[1];
  }

  static show(link: string | undefined): void {
    const [kind, target, tabText, page] = link?.split(',') ?? [];
    if (!target) return;
    const tab = Number(tabText ?? 0);
    switch (Number(kind)) {
      case LinkKind.scene:
        Common.scene.showScene(target);
        break;
      case LinkKind.popup:
        Common.popUp.showPopUp(target);
        break;
      case LinkKind.window:
        // Some windows choose more than a tab, or open in a way of their own.
        if (offered('links')[target]?.(tab) === 'done') return;
        openWindow(target, tab, Number(page ?? 0));
    }
  }
}
