/*
 * Shows the tavern's seats and its two buttons, and turns touches into recruit events. show keeps
 * the pool and rebuilds the page from RecruitData; until it has run, no recruit event can leave
 * the page, because each handler checks for the pool first. Guests decide what the first button
 * means: with at least one it hurries them, with none it fills the empty seats.
 */
import { Wait } from '../../bag/inventory/BagData';
import { speedUp } from '../../bag/speedUp';
import { Common } from '../../core/Common';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { panel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { Component, closest, type Parts, type TouchInput } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { openFund } from '../../shop/vip/openFund';
import { showRecords } from '../../ui/records';
import { canPayDraw, draw } from './drawing';
import { TavernPageSkin } from './pageSkins';
import { patience } from './patience';
import { FUND, RecruitData, SEATS } from './RecruitData';
import type { RecruitVo } from './RecruitDefinition';
import { RecruitAllEvent, RecruitEndAllEvent, RecruitEndEvent, RecruitLingjEvent } from './RecruitEvents';
import { RecruitRender, type Seat } from './RecruitRender';

const NOBODY_WAITS = 100304;
const NEEDS_FUND = 1479;
/** Tuning value: how many seats single draws can fill. */
const MOST_GUESTS = 306;

export interface TavernPage extends Parts<typeof TavernPageSkin> {}

/** The tavern. Invited heroes sit down as guests, and are ready to join the player after a while. */
export class TavernPage extends Component {
  static override readonly skin = TavernPageSkin;

  private pool: RecruitVo | undefined;

  constructor() {
    super();
    this.touchThrough = true;
    this.list.cellClass = RecruitRender;
    // A seat reacts when the finger touches it, not when it lifts.
    this.list.on('begin', this.touchSeat, this);
    this.all.btn.on('tap', this.forAll, this);
    this.one.btn.on('tap', this.invite, this);
    hear(this, RecruitData.instance, 'effupdate', this.showHurried);
  }

  show(pool: RecruitVo): void {
    this.pool = pool;
    const data = RecruitData.instance;
    // Seat numbers start at 1 and array positions at 0, so seat 2 reads heroAllist[1]. An empty
    // seat gets null.
    const seats = SEATS.map((seat): Seat => [seat, data.heroAllist[seat - 1] ?? null]);
    // Both groups keep their order, so with seats 1 and 4 empty the list reads 2, 3, 1, 4. A
    // cell's position therefore says nothing about its seat, and handlers must take the number
    // from the record.
    showRecords(this.list, [...seats.filter(([, hero]) => hero), ...seats.filter(([, hero]) => !hero)]);
    this.note1.runs = patience(data.num2);
    this.noteBg.visible = data.num2 > 0;
    // forAll repeats this test, and the two must agree, or the button would do something other
    // than it shows.
    if (this.guests > 0) this.all.show('9');
    else this.all.show('24', pool, data.emptySeats.length);
    this.one.show('one', pool, 1);
    this.one.btn.enabled = this.guests < tuning(MOST_GUESTS);
    // The button stays enabled while grey: a tap then tells how to get a free seat.
    this.one.btn.grey = data.emptySeats.length === 0;
  }

  private get guests(): number {
    return RecruitData.instance.heroAllist.filter(Boolean).length;
  }

  private showHurried(): void {
    const data = RecruitData.instance;
    for (const cell of this.list.cellsOf(RecruitRender))
      if (cell.vo && data.numlist1.includes(cell.vo[0])) cell.showEff();
    // Emptied after use, so the next event does not play the effect again for the same seats.
    data.numlist1 = [];
  }

  private forAll(): void {
    if (this.guests > 0) {
      this.hurryAll();
      return;
    }
    const { pool } = this;
    const seats = RecruitData.instance.emptySeats.length;
    if (pool && canPayDraw(pool, seats)) dispatch(new RecruitAllEvent());
  }

  private invite(): void {
    tutorial.did('recruit.once');
    const { pool, guests } = this;
    const most = tuning(MOST_GUESTS);
    if (!pool || !canPayDraw(pool, 1)) return;
    // Applies to the last guest that the limit allows: with a limit of 4, the check matters when 3
    // guests are seated.
    if (guests === most - 1 && !RecruitData.instance.isOpen(4)) panel('ErrorCode')?.addCode(NEEDS_FUND);
    else draw(pool, 1);
  }

  // Hurrying

  private hurryAll(): void {
    // Guests that are ready have nothing left to hurry: [600, 0] becomes [600].
    const waits = RecruitData.instance.timelist.filter((left) => left > 0);
    if (waits.length === 0) panel('ErrorCode')?.addCode(NOBODY_WAITS);
    else
      speedUp(Wait.recruiting, waits, () => {
        if (this.pool) dispatch(new RecruitEndAllEvent({ shopHallId: this.pool.shop_hall_id }));
      });
  }

  /**
   * An empty seat answers only if it is the closed seat 4. A guest with time left can be hurried,
   * and one at 0 or below joins at once.
   */
  private touchSeat({ target }: TouchInput): void {
    const cell = closest(target, RecruitRender);
    const { pool } = this;
    if (!cell?.vo || !pool) return;
    const [seat, hero] = cell.vo;
    const id = pool.shop_hall_id;
    if (!hero) {
      if (seat === 4 && cell.isClosed) openFund(FUND);
    } else if (cell.left > 0) {
      // The callback may run after the list has changed, so it uses the seat and pool noted at the
      // touch instead of reading the cell again.
      speedUp(Wait.recruiting, [cell.left], () =>
        dispatch(new RecruitEndEvent({ type: seat, shopHallId: id })),
      );
    } else {
      // Clears the list of new heroes, unless a reply that needs it is still on its way.
      if (!Common.service.isWaiting(RmList.RECRUITLINGQ)) RecruitData.instance.herosList2 = [];
      dispatch(new RecruitLingjEvent({ type: seat, shopHallId: id }));
    }
  }
}
