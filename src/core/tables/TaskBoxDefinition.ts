import { reader, Table } from './Definition';
import { TaskBoxVo } from './TaskBoxVo';

/** The gift packs for reached levels. */
const GIFTS = 20;
/** A fund's chests have ids of one hundred. */
const FUND = 100;

/** The chests and fund rewards of all features, by place and type. */
export class TaskBoxDefinition extends Table<TaskBoxVo> {
  static get instance() {
    return reader(TaskBoxDefinition);
  }

  /** How many rows each type has in the table last read. */
  lengthList: Record<number, number | undefined> = {};

  constructor() {
    super('task_box', TaskBoxVo, 'level', 'type');
  }

  override show(): void {
    this.lengthList = {};
    super.show();
  }

  protected override add(vo: TaskBoxVo): void {
    super.add(vo);
    this.lengthList[vo.type] = (this.lengthList[vo.type] ?? 0) + 1;
  }

  getVo(level: number | string, type: number | string): TaskBoxVo {
    return this.copy(`${level}_${type}`);
  }

  /** The stored chest with that id. */
  getVo1(id: number): TaskBoxVo | undefined {
    return this.rows.find((vo) => vo.id === Number(id));
  }

  /** The stored chests of a type. */
  getVosByType(type: number): TaskBoxVo[] {
    return this.rows.filter((vo) => vo.type === Number(type)).sort((a, b) => a.id - b.id);
  }

  /** The stored chests of a fund, by the id of its first. */
  getJijinList(firstId: number): TaskBoxVo[] {
    return this.rows.filter((vo) => vo.id >= firstId && vo.id < Number(firstId) + FUND);
  }

  /** Whether a gift pack is reached that the player has not claimed. */
  getGiftList(count: number, claimed: number[]): boolean {
    return this.rows.some((vo) => vo.type === GIFTS && vo.value <= count && !claimed.includes(vo.level));
  }

  /** How many chests a type has, or nothing for a type without any. */
  getLength(type: number): number | undefined {
    return this.lengthList[type];
  }
}
