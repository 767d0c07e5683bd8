import { Definition, reader } from './Definition';
import { ShopHallVo } from './ShopHallVo';

/** Shops that screens of their own show. */
const UNLISTED = [18, 28, 29, 30, 31];

/** All shops and timed events by id. */
export class ShopHallDefinition extends Definition<ShopHallVo> {
  static get instance() {
    return reader(ShopHallDefinition);
  }

  constructor() {
    super('shop_hall', ShopHallVo, 'id');
  }

  /** The ids of the shops of one kind. */
  getShopBuyType(kind: number): number[] {
    return this.rows
      .filter((vo) => vo.s_type === Number(kind) && !UNLISTED.includes(vo.id))
      .map((vo) => vo.id);
  }
}
