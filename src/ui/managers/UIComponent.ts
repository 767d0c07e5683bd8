import type { DisplayObject } from '../../engine';
import type { Coming } from '../anim/loadAll';
import type { Opening } from '../window/openWindow';
import { PopupBase, ScreenBase } from './bases';
import { showTop } from './onTop';

/** The base of what the managers show and hide: feature windows, the bars of the main screen, battle popups. */
export class UIComponent extends ScreenBase {
  /** Whether popups that open over the component lie inside it and close with it. */
  readonly holdsPopups: boolean = true;
  /** How `openWindow` was asked to open the component. */
  openedFor: Opening = { tab: 0, page: 0 };

  /** Keeps popups above the parts that the component adds later. */
  override addChildAt<T extends DisplayObject>(child: T, index: number): T {
    super.addChildAt(child, index);
    if (child instanceof PopupBase) return child;
    for (const popup of this.children.filter((part) => part instanceof PopupBase)) this.addChild(popup);
    return child;
  }

  /** Loads what the component needs before it opens on a tab. */
  furnish(_tab = 0): Coming {
    return undefined;
  }

  /** Tells the component what it opens for. Runs before each opening. */
  openFor(opening: Opening): void {
    // Popups that still lie over the component are about what it showed before.
    for (const part of [...this.children]) if (part instanceof PopupBase) this.removeChild(part);
    this.openedFor = opening;
    opening.about?.();
  }

  /** Runs each time a manager shows the component. */
  create(): void {}

  destroy(): void {}

  /**
   * Runs when the player taps a button that leads away. Returns false to keep the component open, because it has gone
   * a step back by itself or is busy.
   */
  leaves(_button: 'back' | 'main'): boolean {
    return true;
  }

  /** Whether notices wait, because the player has no time for anything else. */
  get isUrgent(): boolean {
    return false;
  }

  /**
   * Whether the component has a picture and a title at its head that must stay visible. Notices are small then, and
   * lie above them.
   */
  get hasHead(): boolean {
    return false;
  }

  /** The y at which the marquee runs: between the header's buttons and what stands below them. */
  get marqueeTop(): number {
    return 60;
  }

  /** Runs when the player presses the phone's back button. */
  back(): void {
    if (this.leaves('back')) this.hide();
  }

  hide(): void {
    this.detach();
    showTop();
  }
}
