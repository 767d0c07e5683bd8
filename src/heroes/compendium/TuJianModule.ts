import { addOrnament } from '../../ui/anim/ornament';
import { Module } from '../../ui/window/Module';
import { TuJianController } from './TuJianController';
import { TuJianEquipPanel } from './TuJianEquipPanel';
import { TuJianHeroPanel } from './TuJianHeroPanel';

/** The compendium: all heroes and equipment of the game, and which of them the player has collected. */
export class TuJianModule extends Module {
  protected override background = 'room_library_jpg';

  constructor() {
    super();
    TuJianController.listen();
    this.dataList = [
      { idx: 0, txt: 1006201, page: () => TuJianHeroPanel },
      { idx: 1, txt: 1006203, page: () => TuJianEquipPanel },
    ];
    this.topUi.title.source = 'wz_json.05';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    addOrnament(this);
  }
}
