import { hear } from '../../core/mvc/life';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup, when } from '../../ui/popups/Popup';
import { PackPage } from './PackPage';
import { TimelimitHdPanelSkin } from './skins';
import { TimelimitHdData } from './TimelimitHdData';

export interface TimelimitHdPanel extends Parts<typeof TimelimitHdPanelSkin> {}

/** Offers a limited-time pack in a popup that opens by itself. */
export class TimelimitHdPanel extends Popup {
  static override readonly skin = TimelimitHdPanelSkin;

  static get instance(): TimelimitHdPanel {
    return only(TimelimitHdPanel);
  }

  private pack = 0;
  private readonly pages = new Map<number, PackPage>();

  constructor() {
    super();
    hear(this, TimelimitHdData.instance, 'update', () => {
      if (!TimelimitHdData.instance.getBol(this.pack)) this.close();
    });
  }

  /**
   * While a pack is shown, the next one waits until the player closes it. Otherwise the player could tap its price by
   * accident.
   */
  show(pack: number): void {
    when(
      () => !this.isOpen || pack === this.pack,
      () => TimelimitHdData.instance.getBol(pack) && this.offer(pack),
    );
  }

  private offer(pack: number): void {
    const page = this.pages.get(pack) ?? new PackPage(pack);
    AutoUtil.remove(this.pages.get(this.pack));
    this.pages.set(pack, page);
    this.pack = pack;
    this.addChildAt(page, 1);
    this.open();
    page.create();
  }
}
