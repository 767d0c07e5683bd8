import type { ShopVo } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import type { Button, Picture } from '../../engine';
import { showPrice } from '../realMoney';

const FREE = 1008613;

/** The price of a pack on its button. What is free has a button of another colour. */
export function showPackPrice(button: Button & { xb: Picture }, { rmb }: ShopVo): void {
  button.icon = rmb > 0 ? 'btn_json.red' : 'btn_json.jade';
  showPrice(button, rmb);
  if (rmb > 0) return;
  button.xb.visible = false;
  button.label = lang(FREE);
}
