import { table } from './Definition';
import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** Fragments of a hero, an item or a piece of equipment. Enough of them make the whole thing. */
export class DebrisVo extends record(
  {
    itemId: num('id'),
    name: text(),
    intro: text(),
    quality: num(),
    chiptype: num('type'),
    pic: text(),
    /** Lists where the player can get them. */
    guide: text(),
    /** How many fragments make the whole thing. */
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
