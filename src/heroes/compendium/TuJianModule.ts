import { addOrnament } from '../../ui/anim/ornament';
import { Module } from '../../ui/window/Module';
import { TuJianController } from './TuJianController';
import { TuJianEquipPanel } from './TuJianEquipPanel';
import { TuJianHeroPanel } from './TuJianHeroPanel';

/** The compendium: every hero and every piece of equipment, and what the player has of them. */
export class TuJianModule extends Module {
  private readonly pages = [new TuJianHeroPanel(), new TuJianEquipPanel()];

  constructor() {
    super();
    TuJianController.instance;
    this.width = 640;
    this.height = 1136;
    this.dataList = [
      { idx: 0, txt: 1006201, type: 'tj' },
      { idx: 1, txt: 1006203, type: 'tj' },
    ];
    this.topUi.title.source = 'wz_json.05';
    this.topUi.img.width = 240;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    addOrnament(this);
  }

  override showPanel(): void {
    for (const page of this.pages) page.hide();
    const page = this.pages[Module.curIdx ?? 0];
    if (!page) return;
    this.addChildAt(page, 1);
    page.create();
  }
}
