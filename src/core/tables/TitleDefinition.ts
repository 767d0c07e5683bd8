import { TargetData } from '../../tasks/TargetData';
import { Definition, reader } from './Definition';
import { TitleVo } from './TitleVo';

/** All titles by id. */
export class TitleDefinition extends Definition<TitleVo> {
  static get instance() {
    return reader(TitleDefinition);
  }

  constructor() {
    super('title', TitleVo, 'id');
  }

  protected override add(vo: TitleVo): void {
    super.add(vo);
    TargetData.instance.titles.push(vo);
  }
}
