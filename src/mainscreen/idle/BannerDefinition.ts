import { reader, Table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** Advertises something that the player can still get. */
export class BannerVo extends record({
  /** The place, 1 to 6, and what stands there now. */
  group: num(),
  group_type: num(),
  /** The clip: a skeletal one, or with `pic_type` 1 a film whose name ends in the quality. */
  pic: text(),
  pic_type: num(),
  quality: num(),
  /** Jump link. */
  guide: text(),
}) {}

/** The main screen's banners, by place and kind. Dormant. */
export class BannerDefinition extends Table<BannerVo> {
  static get instance(): BannerDefinition {
    return reader(BannerDefinition);
  }

  constructor() {
    super('banner', BannerVo, ['group', 'group_type']);
  }

  /** The stored record. */
  getVo(place: number, kind: number): BannerVo | undefined {
    return this.list[`${place}_${kind}`];
  }
}
