/*
 * Lists the heroes that the recruiting can bring, taken from the shop table each time the popup is
 * shown. A tap on a hero opens its details.
 */
import { withPanel } from '../../core/panels';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { HeroVo } from '../../heroes/HeroVo';
import { RolePic2 } from '../../ui/cells/RolePic1';
import { thingsOf } from '../../ui/cells/things';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { ShopDefinition } from '../ShopDefinition';
import { DRAGON_RECRUITING } from './ShenMiShopData';
import { ShenMiRolePanel1Skin } from './skins';

export interface ShenMiRolePanel1 extends Parts<typeof ShenMiRolePanel1Skin> {}

/** The heroes that can be recruited for dragon coins. */
export class ShenMiRolePanel1 extends Popup {
  static override readonly skin = ShenMiRolePanel1Skin;

  static get instance(): ShenMiRolePanel1 {
    // One shared popup, so the constructor sets up the cells and the tap listener once and `show`
    // merely refills the list.
    return only(ShenMiRolePanel1);
  }

  constructor() {
    super();
    this.list.cellClass = RolePic2;
    onRecordTap(this.list, (hero: HeroVo) => withPanel('RoleTip', (tip) => tip.show(hero)));
  }

  show(): void {
    const prizes = ShopDefinition.instance.getShopBuyType(DRAGON_RECRUITING).flatMap(({ reward }) => {
      const [hero] = thingsOf(reward);
      // An empty array disappears in `flatMap`, so goods whose first reward is no hero are
      // skipped.
      return hero instanceof HeroVo ? UnitDefinition.instance.getHero(hero.heroId) : [];
    });
    // Highest quality first, then lowest id: heroes 1010 and 1003 of quality 5 come as 1003, 1010,
    // before any of quality 4. Sorting in place is harmless to the table, as `flatMap` made a new
    // array.
    showRecords(
      this.list,
      prizes.sort((a, b) => b.quality - a.quality || a.heroId - b.heroId),
    );
    this.open();
  }
}
