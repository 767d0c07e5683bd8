/*
 * Shows how long the last battle took and what each fighter did, with one list for each side. The
 * figures come from MoniZhdData: when `told` rises, `showRows` fills both lists, while `show` just
 * scrolls to the top and opens the popup. One button closes the popup, and another also starts a
 * new battle.
 */
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { watch } from '../../core/mvc/life';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { MoniZhdData, type MoniZhdInfoVo1 } from './MoniZhdData';
import { MoniZhdRender1Skin, MoniZhdTip1Skin } from './skins';

const MAP = 2;

export interface MoniZhdRender1 extends Parts<typeof MoniZhdRender1Skin> {}

/** What a fighter did in the battle. */
export class MoniZhdRender1 extends ListRenderer<MoniZhdInfoVo1> {
  static override readonly skin = MoniZhdRender1Skin;

  protected override draw({ heroId, type, dmg, dmgSec, rehp }: MoniZhdInfoVo1): void {
    const units = UnitDefinition.instance;
    // Heroes and monsters are looked up in different ways, so the type has to decide before the id
    // means anyone.
    this.lb1.text = (type ? units.getMonster(heroId) : units.getHero(heroId)).name;
    this.lb2.text = dmg;
    this.lb3.text = dmgSec;
    this.lb4.text = rehp;
  }
}

export interface MoniZhdTip1 extends Parts<typeof MoniZhdTip1Skin> {}

/** The result of a simulated battle: what each fighter on both sides did. */
export class MoniZhdTip1 extends Popup {
  static override readonly skin = MoniZhdTip1Skin;

  static get instance(): MoniZhdTip1 {
    return only(MoniZhdTip1);
  }

  constructor() {
    super();
    this.list.cellClass = this.list0.cellClass = MoniZhdRender1;
    this.btn0.on('tap', this.close, this);
    this.btn.on('tap', () => {
      this.close();
      // The sides are not mustered again here; their info keeps the fighters written by the last
      // muster.
      startBattle(WarType.TYPE31, { map: MAP });
    });
    watch(this, MoniZhdData.instance, 'told', this.showRows);
  }

  show(): void {
    this.bar.scrollV = this.bar0.scrollV = 0;
    this.open();
  }

  private showRows(): void {
    const { zhdTime, zhdList, zhdList1 } = MoniZhdData.instance;
    this.title.text = `战斗总时长：${zhdTime}秒`;
    showRecords(this.list, zhdList);
    showRecords(this.list0, zhdList1);
  }
}
