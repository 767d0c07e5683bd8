import { Definition, reader } from './Definition';
import { DropVo } from './DropVo';

/** All random rewards by id. */
export class DropDefinition extends Definition<DropVo> {
  static get instance() {
    return reader(DropDefinition);
  }

  constructor() {
    super('drop_list', DropVo, 'id');
  }
}
