import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A pet that can be collected. */
export class PetVo extends record({
  id: num(),
  name: text(),
  quality: num(),
  group: num(),
  group_name: text(),
  pic: text(),
  guide: text(),
  intro: text(),
}) {}

/** All pets, by id. */
export class ShenChongDefinition extends table('pet_main', PetVo, 'id') {
  declare static readonly instance: ShenChongDefinition;

  /** The groups of pets that belong together, with their names. */
  getGroup(): [id: number, name: string][] {
    return [...new Map(this.rows.map((pet) => [pet.group, pet.group_name]))];
  }
}
