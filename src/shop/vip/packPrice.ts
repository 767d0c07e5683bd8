import { lang } from '../../core/text/lang';
import type { Button, Picture } from '../../engine';
import { showPrice } from '../realMoney';
import type { ShopVo } from '../ShopDefinition';

const FREE = 1008613;

/** Writes the price of a pack on its button, or that it is free. */
export function showPackPrice(button: Button & { xb: Picture }, { rmb }: ShopVo): void {
  showPrice(button, rmb);
  if (rmb > 0) return;
  button.xb.visible = false;
  button.label = lang(FREE);
}
