import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A pool from which heroes are drawn. Its id is that of an activity. */
export class RecruitVo extends record({
  id: num(),
  shop_hall_id: num(),
  /** Of one draw, and what comes with it: reward strings of one thing each. */
  cost: text(),
  reward: text(),
  /** The pools show in this order, the highest first. */
  slot: num(),
  /** The picture behind its page, if it has one of its own. */
  background: text(),
}) {}

export class RecruitDefinition extends table('recruit_main', RecruitVo, 'shop_hall_id') {}

/** A hero of a pool. */
export class RecruitBoxVo extends record({
  id: num(),
  shop_hall_id: num(),
  /** 1: the pool's page shows him. */
  up_hero: num(),
  hero_id: num(),
}) {}

export class RecruitBoxDefinition extends table('recruit_box', RecruitBoxVo, 'id') {
  declare static readonly instance: RecruitBoxDefinition;

  /** The heroes that a pool's page shows. */
  getAllVo(pool: number): readonly RecruitBoxVo[] {
    return this.by('shop_hall_id', pool).filter(({ up_hero }) => up_hero !== 0);
  }
}
