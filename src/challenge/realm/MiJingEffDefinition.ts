import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A buff that makes all heroes stronger until the run ends. */
export class MiJingEffVo extends record({
  id: num(),
  /** The colour in the list of the player's buffs, from 1 to 3. */
  type: num(),
  /** The frame and the colour of the name, from 1 to 4. */
  quality: num(),
  quality_name: text(),
  name: text(),
  intro: text(),
  pic: text(),
}) {}

export class MiJingEffDefinition extends table('secret_effect', MiJingEffVo, 'id') {}
