import { table } from '../../core/tables/Definition';
import { type Column, num, record, text } from '../../core/tables/record';

const HIGHEST_VIP = 29;
type VipColumn = `vip_${number}_num`;

const vipColumns: Record<VipColumn, Column<number>> = {};
for (let vip = 0; vip <= HIGHEST_VIP; vip++) vipColumns[`vip_${vip}_num`] = num();

/** Something that the player may do a number of times a day, and more often with a higher VIP level. */
export class VipPowerVo extends record({
  id: num(),
  /** Price of the first attempt in a purchase. Each further one costs `price_add` more. */
  price: num(),
  price_add: num(),
  base_num: num(),
  /** What one purchased unit gives if it is not an attempt, but an amount of energy. */
  base_reward: text(),
  ...vipColumns,
}) {
  /** Attempts that a player of each VIP level may buy in a day. */
  readonly [column: VipColumn]: number;
}

export class VipPowerDefinition extends table('vip_permission', VipPowerVo, 'id') {}
