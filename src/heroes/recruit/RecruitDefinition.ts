import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A pool that heroes are drawn from. Its id is the id of an activity. */
export class RecruitVo extends record({
  id: num(),
  shop_hall_id: num(),
  /** The price and the extra reward of one draw. Each reward string names one thing. */
  cost: text(),
  reward: text(),
  /** Pools are sorted by this, the highest first. */
  slot: num(),
  /** The background of the pool's page; empty for the common one. */
  background: text(),
}) {}

export class RecruitDefinition extends table('recruit_main', RecruitVo, 'shop_hall_id') {}

/** A hero that can be drawn from a pool. */
export class RecruitBoxVo extends record({
  id: num(),
  shop_hall_id: num(),
  /** 1: the pool's page shows the hero. */
  up_hero: num(),
  hero_id: num(),
}) {}

export class RecruitBoxDefinition extends table('recruit_box', RecruitBoxVo, 'id') {
  declare static readonly instance: RecruitBoxDefinition;

  /** The heroes that the page of a pool shows. */
  getAllVo(pool: number): readonly RecruitBoxVo[] {
    return this.by('shop_hall_id', pool).filter(({ up_hero }) => up_hero !== 0);
  }
}
