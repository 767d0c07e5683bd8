/*
 * Shows one pack for each place and lets the player step through the others that share its shop
 * and group. `showOther` stores the choice in `chosen` and redraws, and `offers` puts it in place
 * of the first pack.
 */
import { ShopDefinition, type ShopVo } from '../../../core/tables/ShopDefinition';
import { HuoDongData } from '../../../events/panels/HuoDongData';
import { Can, type Offer, packOffer } from '../../offers/Offer';
import { TimeHdAdd } from '../../offers/TimeHdAdd';
import { TimeHdData } from '../../TimeHdData';

/** Packs for real money. Some have others beside them that can be had in their place. */
export class TimeHd4 extends TimeHdAdd {
  /** What the player has chosen, by place. */
  private readonly chosen = new Map<number, ShopVo>();

  protected override offers(): Offer[] {
    return TimeHdData.instance.getHuoDong5List(this.event.kind).map((first) => {
      // A claim waiting on the first pack goes before the player's choice, which would otherwise
      // hide it.
      const waiting = this.offer(first);
      return waiting.can === Can.claim ? waiting : this.offer(this.chosen.get(first.group) ?? first);
    });
  }

  private offer(goods: ShopVo): Offer {
    const hasOthers = this.placeOf(goods).length > 1;
    return { ...packOffer(goods, HuoDongData.instance.getState1(goods)), hasOthers };
  }

  private placeOf = ({ shopId, group }: ShopVo) => ShopDefinition.instance.getShopBuyType1(shopId, group);

  protected override showOther(goods: ShopVo): void {
    const all = this.placeOf(goods);
    // Steps on and wraps round: from index 2 of 3 it goes to 0. A pack that is not found gives -1
    // and so leads to the first.
    const next = all[(all.findIndex(({ id }) => id === goods.id) + 1) % all.length];
    if (next) this.chosen.set(goods.group, next);
    this.show();
  }
}
