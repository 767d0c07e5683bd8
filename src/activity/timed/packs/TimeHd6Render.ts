import type { Parts } from '../../../engine';
import { showPrice } from '../../../shop/realMoney';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { thingsOf } from '../../../ui/cells/things';
import { Can, type Offer } from '../../offers/Offer';
import { PackCardSkin } from '../../offers/skins';

const PLACE = { x: 18, y: 54 };

export interface TimeHd6Render extends Parts<typeof PackCardSkin> {}

/** A pack with a picture of its own. A tap on what lies on top, or on the glass beside it, shows all of it. */
export class TimeHd6Render extends ListRenderer<Offer> {
  static override readonly skin = PackCardSkin;

  readonly rw = Object.assign(new BossRWRender(), PLACE);

  constructor() {
    super();
    this.addChild(this.rw);
  }

  protected override draw({ goods, can, count = '' }: Offer): void {
    this.bg.source = `247a_json.247_7_${Number(goods.intro2) || 1}`;
    this.nameLb.text = goods.name;
    this.rw.data = thingsOf(goods.reward)[0];
    this.num.text = can === Can.soldOut ? '' : count;
    this.btn.visible = can === Can.buy;
    this.btn0.visible = can === Can.claim;
    this.bg0.visible = can === Can.soldOut;
    showPrice(this.btn, goods.rmb);
  }
}
