import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A level of a building: what it opens or improves, and what the next one costs. */
export class BackyardDefVo extends record({
  id: num(),
  group: num(),
  group_name: text(),
  /** The service. Its first digit is its building. */
  type: num(),
  type_name: text(),
  level: num(),
  level_cost: text(),
  reward: text(),
  effect_value: num('effect_vlaue'),
  client_intro: text(),
}) {}

/** The buildings of the courtyard with their services. */
export class BackyardDefinition extends table('yoke_backyard', BackyardDefVo, 'id') {
  declare static readonly instance: BackyardDefinition;

  /** The row of a building's level. Undefined when there is no such level. */
  getBuffInfo2(group: number, level: number): Readonly<BackyardDefVo> | undefined {
    return this.by('group', group)[level - 1];
  }

  /** The levels that improve all services of a building. */
  getBuffInfoListVoByGrp(group: number): readonly BackyardDefVo[] {
    const rows = this.by('group', group).filter(({ effect_value }) => effect_value !== 0);
    return rows.filter((row, i) => rows.findIndex((one) => one.effect_value === row.effect_value) === i);
  }

  /** The level of the building at which a service opens. */
  getunclocklvLimit(type: number): number {
    return this.by('type', type)[0]?.level ?? 0;
  }

  /** What a service can bring. */
  getRewardByType(type: number): string {
    return this.by('type', type)[0]?.reward ?? '';
  }

  getNameByType(type: number): string {
    return this.by('type', type)[0]?.type_name ?? '';
  }

  getNameByGroup(group: number): string {
    return this.by('group', group)[0]?.group_name ?? '';
  }
}

/** A task: serving a number of guests in one building brings a reward. */
export class BackyardTaskDefVo extends record({
  id: num(),
  group: num(),
  /** The service; 0 for any. */
  type: num(),
  value: num(),
  reward1: text(),
}) {}

/** The tasks of the courtyard. */
export class BackyardTaskDefinition extends table('yoke_mission', BackyardTaskDefVo, 'id') {}
