/*
 * Lays the packs out in two columns and splits a tap in two: on the glass or the top item it shows
 * the contents, elsewhere it goes to `take` like a tap on a button.
 */
import { lang } from '../../../core/text/lang';
import type { DisplayObject } from '../../../engine';
import type { ListRenderer } from '../../../ui/cells/ListRenderer';
import { ShowRwPanel1 } from '../../../ui/popups/ShowRwPanel1';
import type { Offer } from '../../offers/Offer';
import type { Look } from '../../offers/OfferPage';
import { TimeHdAdd } from '../../offers/TimeHdAdd';
import { TimeHd6Render } from './TimeHd6Render';

const CONTENTS = 1006309;

/** Packs that stand side by side with their pictures. A tap anywhere on one buys it. */
export class TimeHd6 extends TimeHdAdd {
  constructor(event: Look & { kind: number }) {
    super(event);
    this.list.cellClass = TimeHd6Render;
    this.list.layout = { type: 'tile', columns: 2, gapX: 12, gapY: 10 };
  }

  protected override tapped(offer: Offer, target: DisplayObject, cell: ListRenderer<Offer>): void {
    // The cast holds because the constructor sets this cell class; another class would need both
    // parts too.
    const { btn1, rw } = cell as TimeHd6Render;
    if (btn1.contains(target) || rw.contains(target))
      ShowRwPanel1.instance.show(offer.goods.reward, lang(CONTENTS));
    else this.take(offer);
  }
}
