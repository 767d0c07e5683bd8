/*
 * Shows the seats as two pages of cards and leads a tap to its result. A tap passes the checks in
 * `tap`, then `turn` shows the card if it is still face down, and `act` asks `SeatData.tapOf`
 * whether to send a request, start a battle or show a message. The cards come from `roleList`, and
 * those turned over are kept in `numList`, which `turn` extends before the server confirms
 * anything. `pause` blocks further taps while this runs.
 */
import { startWar } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { everySecond, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { Component, cancel, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { LiaoTianWordPanel } from '../../social/chat/LiaoTianWordPanel';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CrossAllRoleRener } from './CrossAllRoleRener';
import { type CrossAllRoleVo, SEATS, SeatData, SeatPhase } from './SeatData';
import { CrossAllZhDEvent } from './SeatEvents';
import { SeatTableSkin } from './tableSkins';

const TEAM = 5;
/**
 * The page buttons and `showSeats` rely on `SEATS / PAGE` being 2. Another size needs changes
 * there too.
 */
const PAGE = 12;
const NO_TEAM = 100309;
/** ms in which a card turns, ms for the player to read whose seat it is, and ms until the next tap counts. */
const [TURN, READ, PAUSE] = [300, 500, 1000];

export interface SeatTable extends Parts<typeof SeatTableSkin> {}

/** The seats as cards, twelve on a page. A tap turns a card over, and takes the seat or challenges its holder. */
export class SeatTable extends Component {
  static override readonly skin = SeatTableSkin;

  private readonly seats = SeatData.instance;
  private page = 0;
  private isBusy = false;
  /**
   * Handle of the timer that ends the current pause, kept so that a new pause can cancel it.
   */
  private free = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CrossAllRoleRener;
    onRecordTap(this.list, this.tap, this);
    this.leftBtn.on('tap', () => this.turnTo(0));
    this.rightBtn.on('tap', () => this.turnTo(1));
    watch(this, this.seats, ['allUpdate', 'endTime'], this.showSeats);
    this.chat.addChild(LiaoTianWordPanel.instance);
    // The turn of a card ends when the screen closes.
    this.on('removed', () => {
      this.isBusy = false;
    });
    // Refreshes just the times on the visible cards, without filling the list again.
    everySecond(this, () => {
      for (const cell of this.list.cellsOf(CrossAllRoleRener)) cell.showTime();
    });
  }

  private turnTo(page: number): void {
    this.page = page;
    this.showSeats();
  }

  private showSeats(): void {
    const { seats, page } = this;
    const { allType, roleList, numList, loc, endTime, phaseEnd, cdTime, isWaiting } = seats;
    this.waiting.visible = isWaiting;
    this.facts.visible = allType === SeatPhase.fighting;
    // While waiting there are no seats to show, so twelve blank cards fill the page. Their numbers
    // run from -1 to -12, which can't match a real card in `numList`, so they count as face down.
    const blank = Array.from({ length: PAGE }, (_, i): CrossAllRoleVo => ({ lo: -i - 1, rank: 0, pid: 0 }));
    // Page 0 takes entries 0 to 11 and page 1 takes 12 to 23. Outside the waiting and fighting
    // phases `roleList` is empty, and so is the list.
    showRecords(this.list, isWaiting ? blank : roleList.slice(page * PAGE, (page + 1) * PAGE));
    this.openLb.text = `${lang(1007406)}${numList.size}/${SEATS}`;
    this.ownLb.text = lang(1007407) + (loc || lang(1007412));
    this.pageLb.text = `${page + 1}/${SEATS / PAGE}`;
    this.leftBtn.enabled = page > 0;
    this.rightBtn.enabled = page === 0;
    countdown(this.beginLb, endTime);
    countdown(this.endLb, phaseEnd, { before: 1007424 });
    countdown(this.restLb, cdTime, { before: 1007429, ended: '', endedAlone: true });
  }

  private tap(seat: CrossAllRoleVo): void {
    const { seats } = this;
    if (seats.allType !== SeatPhase.fighting || this.isBusy) return;
    if (!seats.zhrBol) {
      ErrorCode.addCode(NO_TEAM);
      return;
    }
    // Comes before the checks below, so a tap that ends in a message also starts the pause.
    this.pause();
    const rest = seats.cdTime - serverNow();
    // Rounded up, so 1200 ms left reads as 2 seconds and the message does not say 0 while time
    // remains.
    if (rest > 0) ErrorCode.addLanguage(lang(1007415, Math.ceil(rest / 1000)));
    else if (seats.baohTime > serverNow()) ask(lang(1007416), { ok: () => this.turn(seat) });
    else this.turn(seat);
  }

  /** Ignores taps for a moment, so that the player acts on one seat after the other. */
  private pause(): void {
    // `tap` and `turn` both start a pause. If the player confirms the question 600 ms after the
    // tap, the first timer would free the screen at 1000 ms, in the middle of the turn; now it is
    // freed at 1600 ms.
    cancel(this.free);
    this.isBusy = true;
    this.free = later(this, PAUSE, () => {
      this.isBusy = false;
    });
  }

  /** Acts on a seat. If its card lies face down, it is turned over first. */
  private turn(seat: CrossAllRoleVo): void {
    // The pause of 1000 ms must outlast `TURN` plus `READ`, 800 ms, so that `act` has run before
    // the next tap counts.
    this.pause();
    if (this.seats.isOpen(seat)) {
      this.act(seat, true);
      return;
    }
    this.list
      .cellsOf(CrossAllRoleRener)
      .find(({ vo }) => vo?.lo === seat.lo)
      ?.turn(TURN);
    later(this, TURN, () => {
      // Must come before `showSeats`, which counts the open cards from this set.
      this.seats.numList.add(seat.lo);
      this.showSeats();
      // The card is open by now, but `wasOpen` stays false: the first look at a seat worse than
      // the player's own is reported to the server, while a later tap gets a message.
      later(this, READ, () => this.act(seat, false));
    });
  }

  private act(seat: CrossAllRoleVo, wasOpen: boolean): void {
    const tap = this.seats.tapOf(seat, wasOpen, RoleData.instance.pid ?? 0);
    if (tap === 'take') dispatch(new CrossAllZhDEvent({ lo: seat.lo }));
    else if (tap === 'fight')
      startWar(WarType.TYPE23, TEAM, seat.lo, () => {
        // feature.ts reads this seat for the name of the rival, the preview and the parameters of
        // the team.
        this.seats.xuanZhvo = seat;
      });
    else ErrorCode.addCode(tap.error);
  }
}
