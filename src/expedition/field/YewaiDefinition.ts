import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';
import { getRewardNum } from '../../core/tables/rewards';

/** How many kinds of mines each layer has, from copper to gold. */
const KINDS = 4;

/** The picture of a mine, by its place in the layer. */
export const oreOf = (place: number) => `217_json.217_${place}`;

/** A kind of mine. */
export class YewaiVo extends record({
  id: num(),
  name: text(),
  base_reward: text(),
  price: text(),
  /** What a plunder of the mine brings, and how often the mine can be plundered. */
  plunder_reward: text(),
  plunder: num(),
  level_mine: num(),
  /** The player's level that opens the layer. Only the part before the ";" counts. */
  level_lord: text(),
}) {
  /** The mine's place in its layer, from 1 to 4. It also decides the picture. */
  get place(): number {
    return this.id % KINDS || KINDS;
  }

  /** Whether nobody can plunder the mine. That is so for the best one of a layer. */
  get isSafe(): boolean {
    return this.place === KINDS;
  }

  /** The price in gold, or 0. */
  get gold(): number {
    return getRewardNum(this.price);
  }
}

export class YewaiDefinition extends table('wf_yewai', YewaiVo, 'id') {
  declare static readonly instance: YewaiDefinition;

  /** The player's level that opens a layer. */
  levelOf(layer: number): string {
    return this.by('level_mine', layer)[0]?.level_lord.split(';')[0] ?? '';
  }
}
