/*
 * Supplies the equipment page with its cells, count and groups, while the base class decides when
 * to draw. `ask` sends the request, and the answer raises `useupdate`, which runs `update` again,
 * now with `isKnown` true.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { type EquipGroup, TuJianData } from './TuJianData';
import { TuJianEquipRender } from './TuJianEquipRender';
import { TuJianEquipInfoEvent } from './TuJianEvents';
import { TuJianPanel } from './TuJianPanel';

/** The kinds of heroes that the sub-tabs filter by; 0 for all. */
const MOLDS = [0, 3, 2, 1];

/** All equipment of the game, the newest first. */
export class TuJianEquipPanel extends TuJianPanel {
  /**
   * Each label belongs to the entry of `MOLDS` at the same place, so both lists must keep one
   * order: the second tab filters by 3.
   */
  protected override readonly subTabs = [1001194, 1001733, 1001732, 1001731];

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = TuJianEquipRender;
    hear(this, TuJianData.instance, 'useupdate', this.update);
  }

  protected override get isKnown() {
    return !!TuJianData.instance.equipList;
  }

  protected override get count() {
    return TuJianData.instance.equipCount;
  }

  protected override groups(): EquipGroup[] {
    return TuJianData.instance.getEquip(MOLDS[this.selected] ?? 0);
  }

  protected override ask(): void {
    dispatch(new TuJianEquipInfoEvent());
  }
}
