import { DebrisVo } from './DebrisVo';
import { Definition, reader } from './Definition';

/** All fragments by id. */
export class DebrisDefinition extends Definition<DebrisVo> {
  static get instance() {
    return reader(DebrisDefinition);
  }

  constructor() {
    super('item_chip', DebrisVo, 'itemId');
  }

  /** The stored fragments of a kind. */
  getChip(kind: number): DebrisVo[] {
    return this.rows.filter((chip) => chip.chiptype === Number(kind));
  }

  getChip1(kind: number, quality: number): DebrisVo[] {
    return this.getChip(kind).filter((chip) => chip.quality === Number(quality));
  }
}
