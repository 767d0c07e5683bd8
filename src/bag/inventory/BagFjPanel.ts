/*
 * Shows the spare items of one bag page, lets the player mark some and asks the server to
 * decompose them. The marks are table ids in `BagData.xuanzhong1`, outside the panel. When
 * `BagData.update` rises, the marks are cleared and the list is filled again, so a choice does not
 * outlive a change of the bag.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { thingsOf } from '../../ui/cells/things';
import { onRecordTap } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BagData, type HeldItem, ItemPage } from './BagData';
import { BagFjEvent } from './BagEvents';
import { BagFjRender } from './BagFjRender';
import { GridPopup } from './GridPopup';
import { BagFjPanelSkin } from './skins';

const STARS_NEEDED = 373;
const TOO_FEW_STARS = 100303;
const ROW = 106;
const MOST_ROWS = 4;

/** Decomposes items for heroes that no longer need them. */
export class BagFjPanel extends GridPopup {
  static override readonly skin = BagFjPanelSkin;

  static get instance(): BagFjPanel {
    return only(BagFjPanel);
  }

  constructor() {
    super();
    this.list.cellClass = BagFjRender;
    onRecordTap(this.list, this.choose, this);
    this.btn.on('tap', this.decompose, this);
    watch(this, BagData.instance, 'update', this.update);
  }

  show(): void {
    this.open();
  }

  private update(): void {
    const bag = BagData.instance;
    // Emptied in place, because the array belongs to `BagData` and is never replaced.
    bag.xuanzhong1.length = 0;
    this.fill(bag.getitem1(ItemPage.others).filter(isSpare), ROW, MOST_ROWS);
  }

  private choose(item: HeldItem): void {
    const { xuanzhong1 } = BagData.instance;
    const at = xuanzhong1.indexOf(item.itemId);
    // A second tap removes the mark. This comes before the check of the stars, so a marked item
    // can be unmarked in any case.
    if (at >= 0) xuanzhong1.splice(at, 1);
    else if (isSpare(item)) xuanzhong1.push(item.itemId);
    else ErrorCode.addCode(TOO_FEW_STARS);
    this.list.refresh();
  }

  private decompose(): void {
    // The event gets a copy, since `update` empties the shared array and would otherwise empty the
    // event's list too.
    const chosen = [...BagData.instance.xuanzhong1];
    dispatch(new BagFjEvent(chosen));
  }
}

/** Whether the hero that the item is for has so many stars that it no longer needs the item. */
function isSpare({ hero }: HeldItem): boolean {
  // Just the first thing named in `hero` counts. If it is not a hero, or the player does not own
  // that hero, the item is not spare.
  const [named] = thingsOf(hero);
  const owned = named instanceof HeroVo ? RoleData.instance.getHeroByHeroId(named.heroId) : undefined;
  // The limit itself is enough: if it were 5, a hero with 5 stars would make the item spare, and
  // one with 4 would not.
  return !!owned && owned.star >= tuning(STARS_NEEDED);
}
