/*
 * Draws a pack as a picture card and splits its surface into two tap areas. `actAt` replaces the
 * button-only rule of the base class: the item and the magnifying glass open the contents, and the
 * rest of the card runs the offer's action, which is a claim once the pack is paid for.
 */
import { lang } from '../../core/text/lang';
import type { DisplayObject, Parts } from '../../engine';
import { showPrice } from '../../shop/realMoney';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { thingsOf } from '../../ui/cells/things';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { Can, type GoodsOffer } from './Offer';
import { OfferCell } from './OfferCell';
import { PackCardSkin } from './skins';

const CONTENTS = 1006309;
const PLACE = { x: 18, y: 54 };

export interface TimeHd6Render extends Parts<typeof PackCardSkin> {}

/**
 * A pack with its own picture. A tap on the top item or the magnifying glass shows the contents, a tap anywhere else
 * buys the pack.
 */
export class TimeHd6Render extends OfferCell<GoodsOffer> {
  static override readonly skin = PackCardSkin;

  readonly rw = Object.assign(new BossRWRender(), PLACE);

  constructor() {
    super();
    this.addChild(this.rw);
  }

  override actAt(target: DisplayObject): (() => void) | undefined {
    const { vo, btn1, rw } = this;
    const looks = btn1.contains(target) || rw.contains(target);
    // Looking at the contents works for sold-out packs too, whose `act` is undefined. Before the
    // cell has an offer, a tap does nothing.
    return looks && vo ? () => ShowRwPanel1.instance.show(vo.reward, lang(CONTENTS)) : vo?.act;
  }

  protected override draw({ goods, can, count = '' }: GoodsOffer): void {
    // An `intro2` that is not a number, or is 0, selects picture 1.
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
