import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import { lang } from '../../core/text/lang';

/** The bonus for wearing `suit_num` pieces of a set. */
export class EquipSuitVo extends record({
  /** The number of the set. */
  type: num(),
  suit_name: text(),
  suit_num: num(),
  effect: text(),
  /** The table ids of all pieces of the set, separated by ";". */
  suit_equip: text(),
}) {}

/** Bonuses by set and number of pieces. */
export class EquipSuitDefinition extends table('equip_suit', EquipSuitVo, 'type', 'suit_num') {}

/** The bonus as text: "2件：攻击+300 生命+2400". Empty if this number of pieces has none. */
export function suitPower(suit: number, pieces: number): string {
  const { effect } = EquipSuitDefinition.instance.row(suit, pieces);
  if (!suit || !effect) return '';
  const gains = getAttributesArray(effect).map(([code, value]) =>
    AttributeDefinition.instance.getNameAtt(code, value),
  );
  return [lang(1001727, pieces), ...gains].join(' ');
}
