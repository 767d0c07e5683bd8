import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import { getRewardNum } from '../../core/tables/rewards';

/** Each layer has so many kinds of mines, from copper to gold. */
const KINDS = 4;

/** What the mine at a place of each layer looks like. */
export const oreOf = (place: number) => `217_json.217_${place}`;

/** A kind of mine. */
export class YewaiVo extends record({
  id: num(),
  name: text(),
  base_reward: text(),
  price: text(),
  /** What who plunders it gets, and how often it may be plundered. */
  plunder_reward: text(),
  plunder: num(),
  level_mine: num(),
  /** The player's level that opens its layer, before a ";". */
  level_lord: text(),
}) {
  /** Its place in the layer, 1 to 4, which is also what it looks like. */
  get place(): number {
    return this.id % KINDS || KINDS;
  }

  /** Nobody may plunder the best one. */
  get isSafe(): boolean {
    return this.place === KINDS;
  }

  /** What it costs, in gold; 0: nothing. */
  get gold(): number {
    return getRewardNum(this.price);
  }
}

export class YewaiDefinition extends table('wf_yewai', YewaiVo, 'id') {
  declare static readonly instance: YewaiDefinition;

  /** The level that opens a layer. */
  levelOf(layer: number): string {
    return this.by('level_mine', layer)[0]?.level_lord.split(';')[0] ?? '';
  }
}
