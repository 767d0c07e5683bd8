import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import type { Load } from '../../core/load';
import { FunVo } from '../../core/tables/FunVo';
import { missing } from '../../core/util/missing';
import { only } from '../../core/util/only';
import { type DisplayObject, resources } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { Popup } from '../popups/Popup';
import type { Opening } from '../window/openWindow';
import { toMainScreen } from '../window/toMainScreen';
import { stopAwaiting, whenPicturesAre, whenReady } from './arrival';
import { isAwaiting } from './awaited';
import { hideTips } from './hideTips';
import { giveWay, onTop, screenOnTop, showTop, whereabouts } from './onTop';
import { UIComponent } from './UIComponent';

declare module '../../core/features' {
  interface Feature {
    /** Windows for `Common.ui.showUI`, by their ids in `Constants`. */
    windows?: Readonly<Record<string, WindowOffer>>;
  }
}

export interface WindowOffer {
  load?: Load<new () => UIComponent>;
  /**
   * The function that the player must have unlocked. If each tab has a function of its own, one unlocked function is
   * enough.
   */
  fun?: number | readonly number[];
  /** Shows a panel in place of a window. The panel lies over whatever is open. */
  open?(): void;
}

/** The bars of the main screen. They come and go with the scene, not with the windows. */
const BARS: string[] = [Constants.UI_ID_TOP_UI, Constants.UI_ID_BOTTOM_UI];
/**
 * Windows that show other players. The data of those players is asked for again at each opening, because it may have
 * changed.
 */
const ABOUT_OTHERS: string[] = [Constants.UI_ID_YEWAI, Constants.UI_ID_ARENA];
/** The scene to which the phone's back button leads, for each scene that it leaves. */
const OUT: Partial<Record<string, string>> = {
  [Constants.SCENE_ID_HOME]: Constants.SCENE_ID_MAIN,
  [Constants.SCENE_ID_COUNTRY]: Constants.SCENE_ID_MAIN,
  [Constants.SCENE_ID_EVERYDAYMIJ]: Constants.SCENE_ID_HOME,
  [Constants.SCENE_ID_PVPZHDOU]: Constants.SCENE_ID_HOME,
};

/** Number of closed windows that are kept. All of them together would take more memory than a small phone has. */
const MOST_KEPT = 12;

/** Parts that lie over everything but are no windows. The phone's back button removes them first. */
export const overlays = new Set<DisplayObject>();

/** Opens and closes the feature windows by id. The last ones are kept, so that they are there at once. */
export class UIManager {
  static getInstance(): UIManager {
    return only(UIManager);
  }

  static readonly uiList: Partial<Record<string, UIComponent>> = {};

  /** Id of the window that is still loading. Asking for another window replaces it. */
  private awaited = '';
  /** Ids of the windows that are in memory, the one that opened last at the end. */
  private readonly recent = new Set<string>();

  showUI(id: string, opening: Opening = { tab: 0, page: 0 }, done?: () => void, self?: unknown): void {
    hideTips();
    const offer = offered('windows')[id];
    const gates = [offer?.fun ?? []].flat();
    if (gates[0] && !gates.some(FunVo.isOpen) && !FunVo.checkCondition(gates[0])) return;

    if (ABOUT_OTHERS.includes(id)) SingleRoleData.instance.singlist = {};

    if (!BARS.includes(id)) {
      this.stopAwaiting();
      resources.makeWay();
    }
    const furnish = (window: UIComponent) => {
      opening.about?.();
      return window.furnish(opening.tab);
    };
    const known = UIManager.uiList[id];
    if (known) {
      this.leaveFor(id);
      const show = () => {
        this.add(id, known, opening);
        done?.call(self);
        known.create();
      };
      whenPicturesAre(id, show, () => furnish(known));
      return;
    }
    if (offer?.open) offer.open();
    if (!offer?.load) {
      if (!offer?.open) missing(`the window ${id}`);
      return;
    }
    this.leaveFor(id);
    let window: UIComponent;
    const make = (Window: new () => UIComponent) => {
      window = new Window();
      return furnish(window);
    };
    const show = () => {
      const created = () => {
        window.off('created', created);
        window.create();
        done?.call(self);
      };
      window.on('created', created);
      this.add(id, window, opening);
    };
    whenReady(id, offer.load, show, { furnish: make });
  }

  private leaveFor(id: string): void {
    if (BARS.includes(id)) return;
    giveWay();
    this.awaited = id;
  }

  stopAwaiting(): boolean {
    const { awaited } = this;
    this.awaited = '';
    return stopAwaiting(awaited);
  }

  private add(id: string, window: UIComponent, opening: Opening): void {
    UIManager.uiList[id] = window;
    // The chat lies above everything, even above battle popups.
    const layer = id === Constants.UI_ID_CHAT ? Common.stage : Common.uiLayer;
    if (BARS.includes(id)) layer.addChildAt(window, 0);
    else {
      // The window was opened from the chat. The chat stays open below it, with the conversation that the player was
      // reading.
      const chat = UIManager.uiList[Constants.UI_ID_CHAT];
      if (chat && chat !== window && this.hasModule(Constants.UI_ID_CHAT)) Common.uiLayer.adopt(chat);
      window.openFor(opening);
      layer.addChild(window);
      // The window may have been fading out.
      window.enabled = true;
      showTop();
      this.recent.delete(id);
      this.recent.add(id);
      this.forget();
    }
  }

  private forget(): void {
    const closed = [...this.recent].filter((id) => !this.hasModule(id));
    for (const id of closed.slice(0, -MOST_KEPT)) {
      this.recent.delete(id);
      delete UIManager.uiList[id];
    }
  }

  hideUI(id: string, done?: () => void, self?: unknown): void {
    stopAwaiting(id);
    const window = UIManager.uiList[id];
    if (!window) return;
    window.hide();
    done?.call(self);
  }

  hideAll(): void {
    this.stopAwaiting();
    giveWay();
    // Popups below a window close before that window. Otherwise their held-back callbacks would run when it closes.
    for (const part of Common.uiLayer.children) if (part instanceof Popup) part.close();
    const open = Object.keys(UIManager.uiList).filter((id) => !BARS.includes(id) && this.hasModule(id));
    // A disabled window closes for good. An enabled one would go back to what it showed before.
    for (const id of open) UIManager.uiList[id]!.enabled = false;
    // The window on top closes last, so that the others stay unseen.
    const isCovered = (id: string) => !UIManager.uiList[id]?.visible;
    for (const id of [...open.filter(isCovered), ...open.filter((id) => !isCovered(id))]) this.hideUI(id);
  }

  /** Whether the window is open, and not fading out. */
  hasModule(id: string): boolean {
    const window = UIManager.uiList[id];
    return !!window?.parent && window.enabled;
  }

  shows(id: string, tab?: number): boolean {
    const screen = screenOnTop() as { tab?: number };
    return screen === UIManager.uiList[id] && (tab === undefined || tab === (screen.tab ?? 0));
  }

  /** A player who waits for another window no longer looks at this one. */
  readonly whereabouts = (): (() => boolean) => {
    const sees = whereabouts();
    return () => sees() && !isAwaiting(this.awaited);
  };

  /**
   * Handles the phone's back button. It gives up a window that is still loading, or closes what lies on top, one
   * thing at a time, and at last leaves a city. Returns false if there is nothing to close or leave.
   */
  hasOtherModule(): boolean {
    for (const part of overlays) {
      if (!part.parent) continue;
      part.parent.removeChild(part);
      return true;
    }
    const top = onTop();
    const { isTrue: isGuided } = GuideData.instance;
    // The tutorial's hand points at something that must stay open.
    if (isGuided && !(top instanceof Popup && top.above)) return false;
    if (!isGuided && this.stopAwaiting()) return true;
    if (top && top.parent !== Common.popLayer) {
      top.back();
      return true;
    }
    if (top instanceof UIComponent && !top.leaves('back')) return true;
    const out = OUT[Common.scene.nowSceneId];
    if (out === Constants.SCENE_ID_MAIN) toMainScreen();
    else if (out) Common.scene.showScene(out);
    return !!out;
  }
}
