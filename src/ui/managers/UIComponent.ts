import type { DisplayObject } from '../../engine';
import type { Coming } from '../anim/loadAll';
import type { Opening } from '../window/openWindow';
import { PopupBase, ScreenBase } from './bases';
import { showTop } from './onTop';

/** What the managers show and hide: feature windows, the bars of the main screen, battle popups. */
export class UIComponent extends ScreenBase {
  /** Popups that open over it lie inside it and go with it. */
  readonly holdsPopups: boolean = true;
  /** How `openWindow` was asked to open it. */
  openedFor: Opening = { tab: 0, page: 0 };

  /** What the component adds later lies below its popups. */
  override addChildAt<T extends DisplayObject>(child: T, index: number): T {
    super.addChildAt(child, index);
    if (child instanceof PopupBase) return child;
    for (const popup of this.children.filter((part) => part instanceof PopupBase)) this.addChild(popup);
    return child;
  }

  /** Fetches what it begins with on that tab. */
  furnish(_tab = 0): Coming {
    return undefined;
  }

  /** It is about to show what it is opened for now. */
  openFor(opening: Opening): void {
    // Popups that still lie over it are about what it showed before.
    for (const part of [...this.children]) if (part instanceof PopupBase) this.removeChild(part);
    this.openedFor = opening;
    opening.about?.();
  }

  /** Runs each time a manager shows the component. */
  create(): void {}

  destroy(): void {}

  /**
   * A button that leads away was tapped. False keeps the component open: it has gone a step back by itself,
   * or is busy.
   */
  leaves(_button: 'back' | 'main'): boolean {
    return true;
  }

  /** Whether the player has no time for anything else now: notices wait. */
  get isUrgent(): boolean {
    return false;
  }

  /** Whether it begins with a picture and a title that want to be seen: notices are slips above them. */
  get hasHead(): boolean {
    return false;
  }

  /** Where the marquee runs: between the header's buttons and what stands below it. */
  get marqueeTop(): number {
    return 60;
  }

  /** The phone's back button. */
  back(): void {
    if (this.leaves('back')) this.hide();
  }

  hide(): void {
    this.detach();
    showTop();
  }
}
