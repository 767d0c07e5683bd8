import { BagData, type HeldItem, ItemPage } from '../../../bag/inventory/BagData';
import { tuning, tuningText } from '../../../core/tables/ConfigDefinition';
import { amountOf, firstOf, type Thing, thingsOf } from '../../../ui/cells/things';

/** Items with this `fold` take one place for each stack of `fold2`. */
const STACKED = 2;
/**
 * Tuning values: room at the first level, extra room for each further one, price of the first raise, extra price for
 * each further one, and the last level.
 */
const [ROOM, MORE_ROOM, PRICE, MORE_PRICE, TOP] = [457, 458, 459, 460, 461];

/** The warehouse's pages: materials that workshops take, and goods that they make. */
export const PAGES = [ItemPage.marketMaterials, ItemPage.marketWares] as const;

/** The stacks of an item in the warehouse: 120 of it in stacks of 50 take three places. */
export function stacksOf(item: HeldItem): HeldItem[] {
  const { fold, fold2, num } = item;
  if (fold !== STACKED || !(fold2 > 0)) return [item];
  return Array.from({ length: Math.ceil(num / fold2) }, (_, i) =>
    Object.assign(Object.create(item) as HeldItem, { num: Math.min(fold2, num - i * fold2) }),
  );
}

export const stacksOn = (page: ItemPage): HeldItem[] =>
  BagData.instance.getitem1(page).flatMap((item) => stacksOf(item));

/** How many places are taken. */
export const taken = (): number => PAGES.reduce((sum, page) => sum + stacksOn(page).length, 0);

/** How much more room each level brings. */
export const moreRoom = (): number => tuning(MORE_ROOM);
export const roomAt = (level: number): number => tuning(ROOM) + (level - 1) * moreRoom();
export const isHighest = (level: number): boolean => level >= tuning(TOP);

/** What it costs to raise the warehouse from this level. */
export function raisePrice(level: number): Thing | undefined {
  const [price] = thingsOf(tuningText(PRICE));
  const more = firstOf(tuningText(MORE_PRICE));
  if (price && more) price.num = amountOf(price) + amountOf(more) * (level - 1);
  return price;
}
