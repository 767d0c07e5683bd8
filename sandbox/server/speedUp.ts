import { MINUTE } from '../../src/core/time/units';
import { findRow } from '../tables/pack';
import { amountIn, count, spend } from './goods';
import type { Player } from './Player';
import { tuning } from './tuning';

/** The tuning value with the number of minutes that are free. */
const FREE = 370;

/** For each kind of waiting, the item that shortens it and the row of the shop that sells it. */
const KINDS = {
  building: { item: 135, goods: 137 },
  recruiting: { item: 136, goods: 138 },
  forging: { item: 138, goods: 140 },
  sailing: { item: 137, goods: 139 },
};

/**
 * Takes the price for finishing at once what still needs `left` ms: items, and gold for those that the player lacks.
 */
export function speedUp(player: Player, kind: keyof typeof KINDS, ...left: number[]): void {
  const { item, goods } = KINDS[kind];
  const perItem = Number(findRow('item', { id: item })?.param1);
  const free = tuning(FREE);
  const needed = left
    .map((ms) => ms / MINUTE)
    .filter((minutes) => minutes > free)
    .reduce((sum, minutes) => sum + Math.ceil(minutes / perItem), 0);
  const held = Math.min(needed, count(player, 'item', item));
  const price = amountIn(findRow('shop_list', { id: goods })?.price);
  const costs = [held && `[item:${item}:${held}]`, needed > held && `[gold:0:${(needed - held) * price}]`];
  const due = costs.filter(Boolean).join(';');
  if (due) spend(player, due);
}
