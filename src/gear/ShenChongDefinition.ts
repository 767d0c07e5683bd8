import { Definition, reader } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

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
export class ShenChongDefinition extends Definition<PetVo> {
  static get instance(): ShenChongDefinition {
    return reader(ShenChongDefinition);
  }

  constructor() {
    super('pet_main', PetVo, 'id');
  }

  /** The groups of pets that belong together, with their names. */
  getGroup(): [id: number, name: string][] {
    return [...new Map(this.rows.map((pet) => [pet.group, pet.group_name]))];
  }
}
