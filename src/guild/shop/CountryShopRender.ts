import { lang } from '../../core/text/lang';
import type { ShopVo } from '../../shop/ShopDefinition';
import { UnlockCell } from '../../shop/UnlockCell';
import { CountryData } from '../CountryData';
import { isLocked } from './goods';

const FROM_LEVEL = 1006442;

/** Goods in the guild's shop. They are locked until the guild has the right level. */
export class CountryShopRender extends UnlockCell {
  protected override lock(goods: ShopVo): string | undefined {
    return isLocked(goods, CountryData.instance.countrylv) ? lang(FROM_LEVEL, goods.group) : undefined;
  }
}
