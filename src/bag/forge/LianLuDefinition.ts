import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What a thing gives when it is taken apart, and what it costs to reset it to level 1. */
export class LianLuVo extends record({
  id: num(),
  /** The kind of thing, as in requests: "hero", "equip", "star", "treasure", "pet", "item". */
  coding: text(),
  quality: num(),
  reward: text(),
  /** The price in gold for resetting it. */
  price: text(),
  /** The stage of a piece of equipment, or the table id of a blueprint. */
  value: num(),
}) {}

type Key = Partial<Pick<LianLuVo, 'quality' | 'value'>>;

/** The rows of the forge table. */
export class LianLuDefinition extends table('forge', LianLuVo, 'id') {
  declare static readonly instance: LianLuDefinition;

  /** The row for a kind with this quality or `value`, or both. An empty record if there is none. */
  find(coding: string, { quality, value }: Key): Readonly<LianLuVo> {
    const fits = (row: LianLuVo) =>
      (quality === undefined || row.quality === quality) && (value === undefined || row.value === value);
    return this.by('coding', coding).filter(fits).pop() ?? new LianLuVo();
  }
}
