import { WarData } from '../../battle/WarData';
import { Common } from '../../core/Common';
import { rest, wake } from '../../core/mvc/life';
import { type Container, closest, type DisplayObject, Stage } from '../../engine';
import type { Popup } from '../popups/Popup';
import { isAwaiting } from './awaited';
import { PopupBase, ScreenBase } from './bases';
import type { UIComponent } from './UIComponent';

/** Something that the phone's back button can close: a popup, a story, a window. */
type Leavable = Container & { back(): void };

/** Everything on the stage and in its layers, the uppermost part first. */
function fromTop(): DisplayObject[] {
  const { stage, uiLayer, popLayer } = Common;
  const parts = stage.children.flatMap((part) => {
    const isLayer = part === uiLayer || part === popLayer;
    return isLayer ? (part as Container).children : [part];
  });
  return parts.reverse();
}

const isPopup = (part?: DisplayObject): part is Popup => part instanceof PopupBase;
const isOpenPopup = (part: DisplayObject): part is Popup => isPopup(part) && part.isOpen;

/** A window that fades out is a window, but no longer a screen. */
const isComponent = (part: DisplayObject): part is UIComponent => part instanceof ScreenBase;
const isWindow = (part: DisplayObject): part is UIComponent => isComponent(part) && part.holdsPopups;
const isScreen = (part: DisplayObject): part is UIComponent => isWindow(part) && part.enabled;

/** Whether a part is a bar of the main screen. */
const isBar = (part: DisplayObject) => isComponent(part) && !part.holdsPopups;

const speaks = (part: DisplayObject): part is Leavable => !isComponent(part) && 'back' in part;

/** What the player sees on top: the popup that opened last, a story, or else the window or the battle's popup. */
export function onTop(): Leavable | undefined {
  for (const part of fromTop()) {
    if (isPopup(part) ? part.isOpen : speaks(part)) return part as Leavable;
    if (isScreen(part)) return part.children.filter(isOpenPopup).pop() ?? part;
  }
  return undefined;
}

/** A window, a battle's popup, or a scene by its id. */
export type Screen = UIComponent | string;

/** The screen that the player sees, below all popups. */
export const screenOnTop = (): Screen => fromTop().find(isScreen) ?? Common.scene.nowSceneId;

/** Whether a screen is still open, on top or below others. */
export const isThere = (screen: Screen): boolean =>
  typeof screen === 'string' ? screen === Common.scene.nowSceneId : !!screen.parent && screen.enabled;

/**
 * Runs when the player follows a link. If the link is in a popup above all windows, those popups close, because they
 * would cover the place to which it leads.
 */
export function giveWay(): void {
  if (closest(Stage.tapped, PopupBase)?.parent !== Common.stage) return;
  for (const part of fromTop()) if (isOpenPopup(part) && part.parent === Common.stage) part.abandon();
}

/** What the player looks at: the screen, its tab, and what has popped up in it. */
function look() {
  const screen = screenOnTop();
  const popup = onTop();
  const { tab } = screen as { tab?: number };
  return { screen, tab, popup: isPopup(popup) && !popup.above ? popup : undefined };
}

/** See `WindowManager.whereabouts`. */
export function whereabouts(): () => boolean {
  const { begun } = WarData.instance;
  // A request without a tap belongs to the screen, whatever has popped up over it.
  const isTapped = !!Stage.tapped;
  let before: ReturnType<typeof look> | undefined;
  // The tap that asks may close the popup in which it was made.
  queueMicrotask(() => {
    before = look();
  });
  return () => {
    const now = look();
    const { screen, tab, popup } = before ?? now;
    const isOpen = !isTapped || !popup || popup.isOpen;
    return isOpen && screen === now.screen && tab === now.tab && begun === WarData.instance.begun;
  };
}

/**
 * Runs whenever a window or a scene comes or goes. Draws only the window on top, or else the scene with its bars.
 * Pages that the player does not see come to rest, and popups close if their screen has gone.
 */
export function showTop(): void {
  const parts = fromTop();
  const pages = parts.filter(
    (part) => part.parent !== Common.popLayer && (isPopup(part) ? !part.above : isWindow(part)),
  );
  const windows = pages.filter(isScreen);
  const [top] = windows;
  for (const window of windows) window.visible = window === top;
  // A page that closes begins nothing any more. Neither does any page while the next screen is loading.
  const isSeen = (page: DisplayObject) =>
    (isScreen(page) || isOpenPopup(page)) &&
    !isAwaiting() &&
    (!top || pages.indexOf(page) <= pages.indexOf(top));
  for (const page of pages) (isSeen(page) ? wake : rest)(page);
  for (const bar of parts.filter(isBar)) bar.visible = windows.length === 0;
  if (windows.length > 0) Common.scene.hideNowScene();
  else Common.scene.showNowScene();
  for (const part of parts) if (isOpenPopup(part) && part.hasLostScreen) part.abandon();
}
