import { Definition, reader } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A level of the player. */
export class LordVo extends record({
  id: num(),
  level: num(),
  /** Experience needed to leave the level. */
  exp: num(),
  /** What a minute of idling brings at this level. */
  lord_exp_reward: text(),
}) {}

/** The player's levels. */
export class LordDefinition extends Definition<LordVo> {
  static get instance(): LordDefinition {
    return reader(LordDefinition);
  }

  constructor() {
    super('lord', LordVo, 'level');
  }
}
