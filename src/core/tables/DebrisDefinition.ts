import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** Fragments that compose a hero, an item or a piece of equipment. */
export class DebrisVo extends record(
  {
    itemId: num('id'),
    name: text(),
    intro: text(),
    quality: num(),
    chiptype: num('type'),
    pic: text(),
    /** Where-to-get list. */
    guide: text(),
    /** Fragments needed to compose. */
    requirement: num(),
    reward: text(),
    page: num(),
  },
  RewardVo,
) {
  override get mergeId() {
    return this.itemId;
  }
}

/** All fragments by id. */
export class DebrisDefinition extends table('item_chip', DebrisVo, 'itemId') {}
