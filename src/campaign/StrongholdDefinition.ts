import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';
import { RoleData } from '../heroes/RoleData';
import { BattleDefinition, PlaceKind } from './BattleDefinition';
import { Hold } from './HoldVo';

/** A stronghold with its building at one level, and what the next level needs. */
export class StrongholdVo extends record({
  id: num('stronghold_id'),
  chapter_id: num(),
  level: num(),
  /** Output every `reward_time` minutes. */
  reward: text(),
  reward_time: num(),
  /** Price of the next level, and how many minutes it takes to build. */
  consume: text(),
  time: num(),
  /** Development points for the chapter. */
  reward_fzd: num(),
  /** Not 0: this is the highest level. */
  max: num(),
  /** Not 0: a warehouse. The player can store `upper_limit` more. */
  cangku: num(),
  upper_limit: num(),
}) {
  status = Hold.enemy;
  /** When the next level is finished, in seconds of the server's clock; 0: nothing is being built. */
  upTime = 0;

  /** Name and picture of the building. */
  get name(): string {
    return this.place?.name ?? '';
  }
  get pic(): string {
    return this.place?.pic ?? '';
  }
  /** Name and picture while the enemy holds the stronghold. */
  get name1(): string {
    return this.place?.name1 ?? '';
  }
  get pic1(): string {
    return this.place?.pic1 ?? '';
  }
  private get place() {
    return BattleDefinition.instance.list1[PlaceKind.building]?.[this.id];
  }

  /** 0 if the player may attack the stronghold, or else the player level that it needs. */
  canFight(): number {
    const [first] = BattleDefinition.instance.by('stronghold_id', this.id);
    return first && RoleData.instance.level < first.player_level ? first.player_level : 0;
  }
}

/** All strongholds at all levels of their buildings. */
export class StrongholdDefinition extends table('battle_stronghold_reward', StrongholdVo, 'id', 'level') {
  declare static readonly instance: StrongholdDefinition;

  /** A new record. A level without a row gets the row of the level below. */
  override getVo(strongholdId: number, level: number): StrongholdVo {
    const isKnown = this.row(strongholdId, level).id > 0;
    return super.getVo(strongholdId, isKnown ? level : level - 1);
  }

  /** A stronghold at its highest level. */
  highest(strongholdId: number): Readonly<StrongholdVo> {
    const levels = this.by('id', strongholdId);
    return levels.reduce((best, one) => (one.level > best.level ? one : best), this.row(strongholdId, 0));
  }

  /** Development points of a chapter in which everything is built. */
  getTotalFzd(chapterId: number): number {
    const most = new Map<number, number>();
    for (const { id, reward_fzd } of this.by('chapter_id', chapterId))
      most.set(id, Math.max(reward_fzd, most.get(id) ?? 0));
    return [...most.values()].reduce((sum, points) => sum + points, 0);
  }

  /** New records of a chapter's strongholds at a certain level. */
  getChpeterVos(chapterId: number, level: number): StrongholdVo[] {
    return this.by('chapter_id', chapterId)
      .filter((vo) => vo.level === level)
      .map((vo) => this.getVo(vo.id, level));
  }
}
