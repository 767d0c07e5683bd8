import { BagData } from '../bag/inventory/BagData';
import { offered } from '../core/features';
import { panel } from '../core/panels';
import { DebrisVo } from '../core/tables/DebrisDefinition';
import { GoodsVo } from '../core/tables/GoodsDefinition';
import { NO_GOLD } from '../core/text/errorTexts';
import { getCountStr, getCountStr1 } from '../core/util/numbers';
import type { TextRun, Words } from '../engine';
import { amountOf, type Thing, thingsOf } from './cells/things';
import { keeperOf } from './keepers';

/** How much of a thing the player has. */
export function holdingOf(thing: Thing): number {
  if (thing instanceof GoodsVo) return keeperOf(thing.coding).count(thing.biaoId ?? 0);
  const keeper = thing.kind && offered('keepers')[thing.kind];
  if (keeper) return keeper.count(thing.itemId ?? 0);
  if (thing instanceof DebrisVo) return BagData.instance.getDebrisCount(thing.itemId);
  return BagData.instance.getCount(thing.itemId ?? 0);
}

/** Whether the player has as much of a thing as it says, or so many times that. */
export const isHeld = (thing: Thing | undefined, { times = 1 } = {}): boolean =>
  !!thing && holdingOf(thing) >= amountOf(thing) * times;

/** "3/10" for a price: what the player has stands out when it is too little. Give it to a label's `runs`. */
export function haveAndNeed(price: Thing, need = amountOf(price)): TextRun[] {
  return getCountStr1(holdingOf(price), need);
}

/** The same on a dark ground. */
export function haveAndNeedOnDark(price: Thing): TextRun[] {
  return getCountStr(holdingOf(price), amountOf(price));
}

/** Opens where to get more of a thing, when there is such a place. */
export function showWaysTo(thing: Thing): void {
  panel('GetFromPanel')?.show(thing instanceof GoodsVo ? thing.guide_2 : thing.guide, thing.name);
}

/**
 * Whether the player can pay a price: a list of things, or their reward string. When he cannot, he reads `error` (a
 * code, which can depend on what is short, or words) and, unless `ways` is off, sees where to get what is short.
 */
export function canPay(
  price: string | readonly Thing[],
  error?: Words | ((short: Thing) => number),
  { times = 1, ways = true }: { times?: number; ways?: boolean } = {},
): boolean {
  const things = typeof price === 'string' ? thingsOf(price) : price;
  const short = things.find((thing) => !isHeld(thing, { times }));
  if (!short) return true;
  const said = typeof error === 'function' ? error(short) : error;
  if (typeof said === 'string') panel('ErrorCode')?.addLanguage(said);
  else if (said) panel('ErrorCode')?.addCode(said);
  if (ways && said !== NO_GOLD) showWaysTo(short);
  return false;
}
