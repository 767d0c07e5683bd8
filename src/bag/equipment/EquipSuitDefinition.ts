import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getAttributesArray } from '../../core/tables/attributes';
import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import { lang } from '../../core/text/lang';

/** What so many pieces of a set give the hero who wears them. */
export class EquipSuitVo extends record({
  /** The set. */
  type: num(),
  suit_name: text(),
  suit_num: num(),
  effect: text(),
  /** All pieces of the set, separated by ";". */
  suit_equip: text(),
}) {}

/** Sets of equipment by set and number of pieces. */
export class EquipSuitDefinition extends table('equip_suit', EquipSuitVo, 'type', 'suit_num') {}

/** "2件：攻击+300 生命+2400"; empty when so many pieces of a set wake no power. */
export function suitPower(suit: number, pieces: number): string {
  const { effect } = EquipSuitDefinition.instance.row(suit, pieces);
  if (!suit || !effect) return '';
  const gains = getAttributesArray(effect).map(([code, value]) =>
    AttributeDefinition.instance.getNameAtt(code, value),
  );
  return [lang(1001727, pieces), ...gains].join(' ');
}
