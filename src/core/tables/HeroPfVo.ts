import { RewardVo } from './RewardVo';
import { num, record, text } from './record';

/** A look that a hero can wear. */
export class HeroPfVo extends record(
  {
    id: num(),
    hero_id: num(),
    pic: text(),
    /** 1: the look that the hero comes with. */
    initial: num(),
    /** Attributes that the skin grants. */
    effect: text(),
    background: text(),
  },
  RewardVo,
) {
  override get mergeId() {
    return this.id;
  }
}
