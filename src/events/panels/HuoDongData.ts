import { ActivityData } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { hasPanel, withPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { doneToday, noteToday } from '../../core/time/memo';
import { only } from '../../core/util/only';
import { after } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { ShopData } from '../../shop/ShopData';

declare module '../../core/panels' {
  interface LazyPanels {
    HuoDongPanel: { show(): void };
  }
}

const DRAGON = 72;
/** The event that runs through the month, and its exchange shop. */
const MONTHLY = 17;
/** Local storage: when it last greeted. */
const MEMO = 'HuoDong17Time';

/** What the event pages share. */
export class HuoDongData extends Data {
  static get instance(): HuoDongData {
    return only(HuoDongData);
  }

  /** Holds an entry while a popup of the day is open, so that no other one opens over it. */
  readonly huodongArr: unknown[] = [];
  /** The hub's own popups of the day have had their turn. */
  huodong3Bol = false;
  /** Seconds left of the event on the screen. */
  time = 0;
  /** The same for the popup of the day. */
  dangQianTime = 0;

  /** The player gained much gold at once. */
  @watched time6Update = 0;

  /** The egg board: place and state of each egg. */
  shopList20: [place: number, broken: number][] = [];
  freeUpdate = 0;
  bool = false;

  /** A new day puts whole eggs on the board. */
  getJiCHushuJu(eggs = 8): void {
    this.shopList20 = Array.from({ length: eggs }, (_, place) => [place, 0]);
    this.freeUpdate = 0;
    this.bool = true;
  }

  /** Whether the player has bought all that he may of these goods of the exchange shop. */
  getBol(goodsId: number): boolean {
    const goods = ShopData.instance.goodsOf(MONTHLY).find(({ id }) => id === goodsId);
    return !!goods && ShopData.instance.left(goods) <= 0;
  }

  /** The dragon event runs. */
  getLongBol(): boolean {
    const dragon = ActivityData.instance.actList[DRAGON];
    return !!dragon && FunVo.isOpen(Fun.dragonTreasure) && dragon.endTime * 1000 > ShopData.instance.now;
  }

  /** Greets the player once a day with the event that runs through the month. */
  gethuodong3(): void {
    const left = ActivityData.instance.getTime(MONTHLY);
    if (!hasPanel('HuoDongPanel') || !left || !FunVo.isOpen(Fun.eggs)) return;
    if (this.huodongArr.length > 0 || !GuideData.instance.isEnd()) return;
    this.time = Number(left);
    if (doneToday(MEMO)) return;
    noteToday(MEMO);
    after(360, () => withPanel('HuoDongPanel', (page) => page.show()));
  }
}
