import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What the forge gives for a thing that is taken apart, and what it takes to make one as new. */
export class LianLuVo extends record({
  id: num(),
  /** The kind of thing, as requests name it: "hero", "equip", "star", "treasure", "pet", "item". */
  coding: text(),
  quality: num(),
  reward: text(),
  /** In gold, for making it as new. */
  price: text(),
  /** The stage of equipment, or which blueprint. */
  value: num(),
}) {}

type Key = Partial<Pick<LianLuVo, 'quality' | 'value'>>;

/** What the forge gives for things, by their kind. */
export class LianLuDefinition extends table('forge', LianLuVo, 'id') {
  declare static readonly instance: LianLuDefinition;

  /** The row for a kind and a quality, a stage or a blueprint, or both; an empty one if there is none. */
  find(coding: string, { quality, value }: Key): Readonly<LianLuVo> {
    const fits = (row: LianLuVo) =>
      (quality === undefined || row.quality === quality) && (value === undefined || row.value === value);
    return this.by('coding', coding).filter(fits).pop() ?? new LianLuVo();
  }
}
