/*
 * Lists the islands whose level has risen, each with its old and new level. `HaiYuModule` opens it
 * after arriving in a new sea if `islandIds` isn't empty, and `show` reads the same list.
 */
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { Popup } from '../../../ui/popups/Popup';
import { showRecords } from '../../../ui/records';
import { HaiYuData } from '../HaiYuData';
import type { HaiYuWfVo } from '../HaiYuDefinition';
import { HaiYuLvPanelSkin, HaiYuLvRenderSkin } from './skins';

export interface HaiYuLvRender extends Parts<typeof HaiYuLvRenderSkin> {}

/** An island that has risen by a level. */
export class HaiYuLvRender extends ListRenderer<HaiYuWfVo> {
  static override readonly skin = HaiYuLvRenderSkin;

  protected override draw({ pic, name, island_level }: HaiYuWfVo): void {
    this.island.show(pic);
    this.lb.text = `【${name}】`;
    // The record holds only the new level, so the old one is taken as one less: level 4 shows 3
    // and 4.
    this.lv1.text = `Lv.${island_level - 1}`;
    this.lv2.text = `Lv.${island_level}`;
  }
}

export interface HaiYuLvPanel extends Parts<typeof HaiYuLvPanelSkin> {}

/** The islands that have a higher level in the new sea. */
export class HaiYuLvPanel extends Popup {
  static override readonly skin = HaiYuLvPanelSkin;

  static get instance(): HaiYuLvPanel {
    return only(HaiYuLvPanel);
  }

  constructor() {
    super();
    this.list.cellClass = HaiYuLvRender;
    this.btn0.on('tap', this.close, this);
  }

  show(): void {
    this.bar.scrollV = 0;
    // The entries are whole rows of the island table, not ids, as the cell draws them directly.
    showRecords(this.list, HaiYuData.instance.islandIds);
    this.open();
  }
}
