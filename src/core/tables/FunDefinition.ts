import { Definition, reader } from './Definition';
import { FunVo } from './FunVo';

/** All functions of the game by id. */
export class FunDefinition extends Definition<FunVo> {
  static get instance() {
    return reader(FunDefinition);
  }

  constructor() {
    super('function', FunVo, 'id');
  }

  /** The functions whose opening is announced, the most important first. */
  getAll(): FunVo[] {
    return this.rows.filter((vo) => vo.win_type).sort((a, b) => b.level - a.level || a.id - b.id);
  }
}
