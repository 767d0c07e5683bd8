/*
 * Lists the prizes of one activity in a popup, split by their `group`. `show` builds one entry per
 * group, and `HuoDong5Render3` draws each entry with its title and note.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { HuoDong5Render3, type Prizes } from './HuoDong5Render3';
import { HuoDong5Panel1Skin } from './skins';

/**
 * Matched to the groups by position, not by the value of `group`. A fourth group would get an
 * empty title.
 */
const TITLES = [1004869, 1004870, 1004871];
/** The note below the grand prizes. */
const NOTE = 1004872;

export interface HuoDong5Panel1 extends Parts<typeof HuoDong5Panel1Skin> {}

/** All prizes that the eggs of an event can hold. */
export class HuoDong5Panel1 extends Popup {
  static override readonly skin = HuoDong5Panel1Skin;

  static get instance(): HuoDong5Panel1 {
    return only(HuoDong5Panel1);
  }

  constructor() {
    super();
    this.list.cellClass = HuoDong5Render3;
    this.btn.on('tap', this.back, this);
  }

  show(activity: number): void {
    const goods = ShopDefinition.instance.getShopBuyType(activity);
    // A Set keeps the order of first appearance, so the order of the goods decides which group
    // comes first and gets the note.
    const groups = [...new Set(goods.map(({ group }) => group))];
    showRecords(
      this.list,
      groups.map(
        (group, i): Prizes => ({
          goods: goods.filter((one) => one.group === group),
          title: TITLES[i] ? lang(TITLES[i]) : '',
          note: i === 0 ? lang(NOTE) : '',
        }),
      ),
    );
    this.bar.scrollV = 0;
    this.open();
  }
}
