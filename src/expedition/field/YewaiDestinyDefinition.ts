import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What can be on a place of the board. */
export const PlaceKind = { nothing: 0, thing: 1, battle: 2, shop: 3, box: 4 } as const;

/** A place of the board. */
export class YewaiDestinyVo extends record({
  id: num(),
  /** The monster model that stands there. */
  pic: num(),
  type: num(),
  shopId: num('shop_id'),
  /** What a box may contain, and the key that it needs. */
  drop_id: num(),
  consume: text(),
  item: text(),
}) {}

export class YewaiDestinyDefinition extends table('wf_destiny', YewaiDestinyVo, 'id') {}
