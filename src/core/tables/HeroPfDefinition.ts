import { Definition, reader } from './Definition';
import { HeroPfVo } from './HeroPfVo';

/** All looks of the heroes by skin id. */
export class HeroPfDefinition extends Definition<HeroPfVo> {
  static get instance() {
    return reader(HeroPfDefinition);
  }

  constructor() {
    super('hero_skin', HeroPfVo, 'id');
  }

  /** The stored look that a hero comes with. */
  getVo1(heroId: number): HeroPfVo | undefined {
    return this.getAll(heroId).find((skin) => skin.initial === 1);
  }

  /** The stored looks of a hero. */
  getAll(heroId: number): HeroPfVo[] {
    return this.rows.filter((skin) => skin.hero_id === Number(heroId));
  }
}
