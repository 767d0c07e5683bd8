import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** A skin that a hero can wear. */
export class HeroPfVo extends record(
  {
    id: num(),
    hero_id: num(),
    pic: text(),
    /** 1: the skin that the hero comes with. */
    initial: num(),
    /** Attributes that the skin grants. */
    effect: text(),
    background: text(),
  },
  RewardVo,
) {
  override get mergeId() {
    return this.id;
  }
}

/** All skins of the heroes by id. */
export class HeroPfDefinition extends table('hero_skin', HeroPfVo, 'id') {
  declare static readonly instance: HeroPfDefinition;

  /** The stored skin that the hero comes with. */
  getVo1(heroId: number): HeroPfVo | undefined {
    return this.getAll(heroId).find((skin) => skin.initial === 1);
  }

  /** The background for a skin. Empty for a skin without one, which stands in the hall of the heroes. */
  landOf(look: number): string {
    const background = look && this.row(look).background;
    return background ? `${background}_jpg` : '';
  }

  /** The stored skins of a hero. */
  getAll(heroId: number): readonly HeroPfVo[] {
    return this.by('hero_id', Number(heroId));
  }
}
