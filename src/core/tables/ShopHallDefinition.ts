import { lineBreaks } from '../text/LanguageManager';
import { table } from './Definition';
import { num, record, text } from './record';

/** The `type` of shops and events that stay open, and show no countdown. */
const ENDLESS = 1;

/** A shop or a timed event. */
export class ShopHallVo extends record({
  id: num(),
  name: text(),
  /** Shops of one kind are listed together. */
  s_type: num(),
  type: num(),
  run_day: num(),
  /** The day on which it opens, counted from the server's opening. The first day is 1. */
  open_day: num(),
  reset_day: num(),
  sort: num(),
  intro: text(),
  open_limit: text(),
}) {
  get isEndless(): boolean {
    return this.type === ENDLESS;
  }
}

/** Shops that have screens of their own, and so are not in the list of their kind. */
const UNLISTED = [18, 28, 29, 30, 31];

/** All shops and timed events by id. */
export class ShopHallDefinition extends table('shop_hall', ShopHallVo, 'id') {
  declare static readonly instance: ShopHallDefinition;

  protected override add(hall: ShopHallVo): void {
    hall.intro = lineBreaks(hall.intro);
    super.add(hall);
  }

  /** The ids of the shops of one kind, without those that have screens of their own. */
  getShopBuyType(kind: number): number[] {
    const ids = this.by('s_type', Number(kind)).map((vo) => vo.id);
    return ids.filter((id) => !UNLISTED.includes(id));
  }
}
