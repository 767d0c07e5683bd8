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
}
