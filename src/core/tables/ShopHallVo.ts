import { num, record, text } from './record';

/** A shop or a timed event. */
export class ShopHallVo extends record({
  id: num(),
  name: text(),
  /** Shops of one kind are listed together. */
  s_type: num(),
  /** 1: stays open, so it shows no countdown. */
  type: num(),
  run_day: num(),
  /** Day of the server on which it opens; 1 is the first. */
  open_day: num(),
  reset_day: num(),
  sort: num(),
  intro: text(),
  open_limit: text(),
}) {}
