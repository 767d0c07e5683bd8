import { table } from './Definition';
import { num, record, text } from './record';

/** A chest that opens when a count reaches its value. */
export class TaskBoxVo extends record({
  id: num(),
  /** Tells which feature, and which track within it, the chest belongs to. */
  type: num(),
  reward: text(),
  pic: text(),
  /** The count at which the chest opens. */
  value: num(),
  /** The chest's place among those of its type. */
  level: num(),
  tab: num(),
}) {}

/** The type of the gift packs for reaching a level. */
const GIFTS = 20;
/** How many ids belong to each fund. */
const FUND = 100;

/** The chests and fund rewards of all features, by place and type. */
export class TaskBoxDefinition extends table('task_box', TaskBoxVo, 'level', 'type') {
  declare static readonly instance: TaskBoxDefinition;

  /** How many chests each type has in the table as it was last read. */
  lengthList: Record<number, number | undefined> = {};

  override show(): void {
    this.lengthList = {};
    super.show();
  }

  protected override add(vo: TaskBoxVo): void {
    super.add(vo);
    this.lengthList[vo.type] = (this.lengthList[vo.type] ?? 0) + 1;
  }

  /** The stored chest with that id. */
  getVo1(id: number): TaskBoxVo | undefined {
    return this.by('id', Number(id))[0];
  }

  /** The stored chests of a type. */
  getVosByType(type: number): TaskBoxVo[] {
    return [...this.by('type', Number(type))].sort((a, b) => a.id - b.id);
  }

  /** The stored chests of a fund, given the id of its first one. */
  getJijinList(firstId: number): TaskBoxVo[] {
    return this.rows.filter((vo) => vo.id >= firstId && vo.id < Number(firstId) + FUND);
  }

  /** Whether the player has reached a gift pack and not claimed it yet. */
  getGiftList(count: number, claimed: number[]): boolean {
    return this.by('type', GIFTS).some((vo) => vo.value <= count && !claimed.includes(vo.level));
  }

  /** How many chests a type has; undefined if it has none. */
  getLength(type: number): number | undefined {
    return this.lengthList[type];
  }
}
