import { Definition, reader } from './Definition';
import { GoodsVo } from './GoodsVo';

/** Currencies and the kinds of things that can be won, by code. */
export class GoodsDefinition extends Definition<GoodsVo> {
  static get instance() {
    return reader(GoodsDefinition);
  }

  constructor() {
    super('goods', GoodsVo, 'coding');
  }

  /** The stored record, if it has that variant number. */
  getVo1(coding: string, showType: number | string): GoodsVo | undefined {
    const vo = this.list[coding];
    return vo?.show_type === Number(showType) ? vo : undefined;
  }
}
