import { reader, Table } from './Definition';
import { RecordVo } from './RecordVo';

/** The texts of all log lines, by feature and event. */
export class RecordDefinition extends Table<RecordVo> {
  static get instance() {
    return reader(RecordDefinition);
  }

  constructor() {
    super('wf_log', RecordVo, 'funid', 'type');
  }

  /** The stored text. */
  getVo(feature: number | string, event: number | string): RecordVo | undefined {
    return this.list[`${feature}_${event}`];
  }

  /** The stored text with that id. */
  getRecordVo(id: number): RecordVo | undefined {
    return this.rows.find((vo) => vo.id === Number(id));
  }
}
