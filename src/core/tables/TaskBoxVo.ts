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
