import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** How a buff looks, and with a battle's report who carries it. */
export class BuffVo extends record({
  buffId: num('id'),
  /** 1: strengthens, 2: weakens. */
  type: num('state_type'),
  /** Picture that loops while it lasts, and the effects at its beginning and end. */
  pic: text('continue_pic'),
  pic_num: num(),
  startPic: text('start_pic'),
  endPic: text('end_pic'),
  /** 0 and 1: over the head, 2: in the middle, 3: at the feet. */
  buff_pos: num(),
  /** 1: `startPic` is an effect, else a word. */
  pic_type: num(),
}) {
  fid = 0;
  /** ms that it still lasts. */
  round = 0;
  /** Who has laid it. */
  rid = 0;
}

export class BuffDefinition extends table('buff_list', BuffVo, 'buffId') {}
