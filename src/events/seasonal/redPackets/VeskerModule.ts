import { TimeHdData } from '../../../activity/TimeHdData';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { VeskerModuleSkin } from './skins';
import { VeskerController } from './VeskerController';
import { Packets, VeskerData } from './VeskerData';
import { VeskerPanel1 } from './VeskerPanel1';
import { VeskerPanel2 } from './VeskerPanel2';

const pages = [
  { txt: 1007600, kind: Packets.signing, page: VeskerPanel1 },
  { txt: 1007601, kind: Packets.welfare, page: VeskerPanel2 },
] as const;

export interface VeskerModule extends Parts<typeof VeskerModuleSkin> {}

/**
 * The window of the red packets, with a page for sign-in packets and one for welfare packets. It opens on top of
 * everything else.
 */
export class VeskerModule extends Popup {
  static override readonly skin = VeskerModuleSkin;
  override readonly above = true;

  static get instance(): VeskerModule {
    return only(VeskerModule);
  }

  /** Indices of the pages whose event runs. */
  private running: number[] = [];
  private readonly made = new Map<number, VeskerPanel1 | VeskerPanel2>();

  constructor() {
    super();
    VeskerController.listen();
    onSubTab(this.list, (place) => this.goTo(this.running[place] ?? 0));
  }

  /** Opens the window. If it is already open, the popups on top of it stay there. */
  show(): void {
    if (!this.isOpen) this.open();
    this.goTo(VeskerData.instance.anNiu);
  }

  /** Shows a page. If its event does not run, shows the first one whose event does. */
  private goTo(wanted: number): void {
    const running = pages.flatMap(({ kind }, place) => (TimeHdData.instance.isOn({ kind }) ? place : []));
    this.running = running;
    const current = running.includes(wanted) ? wanted : running[0];
    const names = running.map((place) => pages[place]!.txt);
    showSubTabs(this.list, names, running.indexOf(current ?? 0));
    this.bar.width = 122 * Math.max(1, running.length);
    this.bar.x = (this.width - this.bar.width) / 2;
    this.page.removeChildren();
    this.none.visible = current === undefined;
    if (current === undefined) return;
    VeskerData.instance.anNiu = current;
    const page = this.made.get(current) ?? new pages[current]!.page();
    this.made.set(current, page);
    this.page.addChild(page);
    page.create();
  }
}
