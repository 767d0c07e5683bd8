import { table } from './Definition';
import { num, record, text } from './record';

/** A chest that opens when a count reaches its value. */
export class TaskBoxVo extends record({
  id: num(),
  /** Which feature and track it belongs to. */
  type: num(),
  reward: text(),
  pic: text(),
  /** The count that opens it. */
  value: num(),
  /** Its place among the chests of its type. */
  level: num(),
  tab: num(),
}) {}

/** The gift packs for reached levels. */
const GIFTS = 20;
/** A fund's chests have ids of one hundred. */
const FUND = 100;

/** The chests and fund rewards of all features, by place and type. */
export class TaskBoxDefinition extends table('task_box', TaskBoxVo, 'level', 'type') {
  declare static readonly instance: TaskBoxDefinition;

  /** How many rows each type has in the table last read. */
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

  /** The stored chests of a fund, by the id of its first. */
  getJijinList(firstId: number): TaskBoxVo[] {
    return this.rows.filter((vo) => vo.id >= firstId && vo.id < Number(firstId) + FUND);
  }

  /** Whether a gift pack is reached that the player has not claimed. */
  getGiftList(count: number, claimed: number[]): boolean {
    return this.by('type', GIFTS).some((vo) => vo.value <= count && !claimed.includes(vo.level));
  }

  /** How many chests a type has, or nothing for a type without any. */
  getLength(type: number): number | undefined {
    return this.lengthList[type];
  }
}
