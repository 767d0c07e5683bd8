import { table } from './Definition';
import { num, record, text } from './record';

/** A shop or a timed event. */
export class ShopHallVo extends record({
  id: num(),
  name: text(),
  /** Shops of one kind are listed together. */
  s_type: num(),
  /** 1: stays open, so it shows no countdown. */
  type: num(),
  run_day: num(),
  /** Day of the server on which it opens; 1 is the first. */
  open_day: num(),
  reset_day: num(),
  sort: num(),
  intro: text(),
  open_limit: text(),
}) {}

/** Shops that screens of their own show. */
const UNLISTED = [18, 28, 29, 30, 31];

/** All shops and timed events by id. */
export class ShopHallDefinition extends table('shop_hall', ShopHallVo, 'id') {
  declare static readonly instance: ShopHallDefinition;

  /** The ids of the shops of one kind. */
  getShopBuyType(kind: number): number[] {
    const ids = this.by('s_type', Number(kind)).map((vo) => vo.id);
    return ids.filter((id) => !UNLISTED.includes(id));
  }
}
