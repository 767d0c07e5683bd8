import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What makes all heroes stronger as long as the run lasts. */
export class MiJingEffVo extends record({
  id: num(),
  /** 1 to 3: the colour in the list of those that are held. */
  type: num(),
  /** 1 to 4: the frame, and the colour of the name. */
  quality: num(),
  quality_name: text(),
  name: text(),
  intro: text(),
  pic: text(),
}) {}

export class MiJingEffDefinition extends table('secret_effect', MiJingEffVo, 'id') {}
