import { SingleRoleData } from '../../arena/SingleRoleData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FunVo } from '../../core/tables/FunVo';
import { only } from '../../core/util/only';
import { onTop, Popup } from '../popups/Popup';
import { stopAwaiting, whenGroupLoaded } from './group';
import { hideTips } from './hideTips';
import { screens } from './screens';
import type { UIComponent } from './UIComponent';

/** The bars of the main screen: they come and go with the scene, not with the windows. */
const BARS: string[] = [Constants.UI_ID_TOP_UI, Constants.UI_ID_BOTTOM_UI];
/** They show other players, who may have changed. */
const ABOUT_OTHERS: string[] = [Constants.UI_ID_YEWAI, Constants.UI_ID_ARENA];
const CITIES: string[] = [Constants.SCENE_ID_HOME, Constants.SCENE_ID_COUNTRY];

/** Opens and closes the feature windows by id. A window is built once and kept. */
export class UIManager {
  static getInstance(): UIManager {
    return only(UIManager);
  }

  static readonly uiList: Partial<Record<string, UIComponent>> = {};

  showUI(id: string, _unused?: unknown, done?: () => void, self?: unknown): void {
    hideTips();
    const gate = screens.gates[id];
    if (gate && !FunVo.checkCondition(gate)) return;

    if (ABOUT_OTHERS.includes(id)) SingleRoleData.instance.singlist = {};

    const known = UIManager.uiList[id];
    if (known) {
      stopAwaiting(id);
      this.add(id, known);
      done?.call(self);
      known.create();
      return;
    }
    const action = screens.actions[id];
    if (action) {
      action();
      return;
    }
    const window = screens.windows[id]?.();
    if (!window) return;
    UIManager.uiList[id] = window;
    whenGroupLoaded(id, () => {
      const created = () => {
        window.off('created', created);
        window.create();
        done?.call(self);
      };
      window.on('created', created);
      this.add(id, window);
    });
  }

  private add(id: string, window: UIComponent): void {
    // The chat lies above everything, also above battle popups.
    const layer = id === Constants.UI_ID_CHAT ? Common.stage : Common.uiLayer;
    layer.addChild(window);
    if (!BARS.includes(id)) Common.scene.hideNowScene();
  }

  hideUI(id: string, done?: () => void, self?: unknown): void {
    const window = UIManager.uiList[id];
    if (!window) return;
    window.hide();
    done?.call(self);
    Common.scene.showNowScene();
  }

  hideAll(): void {
    for (const id of Object.keys(UIManager.uiList)) {
      if (!BARS.includes(id) && this.hasModule(id)) this.hideUI(id);
    }
    for (const part of Common.uiLayer.children) if (part instanceof Popup) part.close();
    Common.scene.showNowScene();
  }

  /** Whether the window is open. */
  hasModule(id: string): boolean {
    return !!UIManager.uiList[id]?.parent;
  }

  /** The device's back button: closes the popup on top, else all windows, else leaves a city. */
  hasOtherModule(): boolean {
    const top = onTop();
    if (top instanceof Popup) {
      top.back();
      return true;
    }
    if (Object.keys(UIManager.uiList).some((id) => !BARS.includes(id) && this.hasModule(id))) {
      if (top?.leaves('back') !== false) this.hideAll();
      return true;
    }
    if (CITIES.includes(Common.scene.nowSceneId)) {
      Common.scene.showScene(Constants.SCENE_ID_MAIN);
      return true;
    }
    return false;
  }
}
