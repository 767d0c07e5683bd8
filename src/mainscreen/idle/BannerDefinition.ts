import { reader, Table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A banner for something that the player can still get. */
export class BannerVo extends record({
  /** The place of the banner, from 1 to 6, and which of the banners for that place it is. */
  group: num(),
  group_type: num(),
  /** Name of its clip. The clip is skeletal, or with `pic_type` 1 a frame clip whose name ends in the quality. */
  pic: text(),
  pic_type: num(),
  quality: num(),
  /** The jump link that a tap follows. */
  guide: text(),
}) {}

/** The main screen's banners, by place and kind. Dormant, like `MainGetRewardPanel`. */
export class BannerDefinition extends Table<BannerVo> {
  static get instance(): BannerDefinition {
    return reader(BannerDefinition);
  }

  constructor() {
    super('banner', BannerVo, ['group', 'group_type']);
  }

  /** Returns the stored record, not a copy. */
  getVo(place: number, kind: number): BannerVo | undefined {
    return this.list[`${place}_${kind}`];
  }
}
