import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** How a buff looks. In a battle's report also whom it affects. */
export class BuffVo extends record({
  buffId: num('id'),
  /** 1: strengthens, 2: weakens. */
  type: num('state_type'),
  /** Clip that loops while the buff lasts, then the effects at its start and end. */
  pic: text('continue_pic'),
  pic_num: num(),
  startPic: text('start_pic'),
  endPic: text('end_pic'),
  /** 0 and 1: over the head, 2: in the middle, 3: at the feet. */
  buff_pos: num(),
  /** 1: `startPic` is an effect. Otherwise it is a word. */
  pic_type: num(),
}) {
  fid = 0;
  /** How long the buff still lasts, in ms. */
  round = 0;
  /** `fid` of the fighter who cast it. */
  rid = 0;
}

export class BuffDefinition extends table('buff_list', BuffVo, 'buffId') {}
