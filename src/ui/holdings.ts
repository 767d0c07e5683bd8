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

/** Whether the player has the amount that a thing names, or `times` that amount. */
export const isHeld = (thing: Thing | undefined, { times = 1 } = {}): boolean =>
  !!thing && holdingOf(thing) >= amountOf(thing) * times;

/**
 * A price as "3/10", for a label's `runs`: what the player has, and what is needed. The first number stands out if it
 * is too low.
 */
export function haveAndNeed(price: Thing, need = amountOf(price)): TextRun[] {
  return getCountStr1(holdingOf(price), need);
}

/** Like `haveAndNeed`, but for dark grounds. */
export function haveAndNeedOnDark(price: Thing): TextRun[] {
  return getCountStr(holdingOf(price), amountOf(price));
}

/** Shows the player where to get more of a thing, if there is such a place. */
export function showWaysTo(thing: Thing): void {
  panel('GetFromPanel')?.show(thing instanceof GoodsVo ? thing.guide_2 : thing.guide, thing.name);
}

/**
 * Whether the player can pay a price, given as things or as a reward string. If not, the player reads `error`: words,
 * a code, or a function that chooses the code by the thing that is short. The player also sees where to get more of
 * it, unless `ways` is false.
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
