/*
 * Shows the hall of fame and the player's own standing. create dispatches the request, and its
 * reply raises hallUpdate, which runs showHall; a change in the likes left runs it again. Seats
 * are kept by index between runs, so a run refills them, adds missing ones and drops those left
 * over.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { CountryWarData } from './CountryWarData';
import { CountryWarHallEvent } from './CountryWarEvents';
import { CountryWarHallRener } from './CountryWarHallRener';
import { CountryWarHallSkin } from './skins';

/** Tuning values: the last place that is shown to its player, and the number of players who get into the hall. */
const [COUNTED, SEATS] = [155, 157];
const [WIDTH, STEP] = [580, 226];

export interface CountryWarHall extends Parts<typeof CountryWarHallSkin> {}

/** The best players of the war: the first one alone, the others in pairs. */
export class CountryWarHall extends UIComponent {
  static override readonly skin = CountryWarHallSkin;

  private readonly seats: CountryWarHallRener[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    watch(this, CountryWarData.instance, ['hallUpdate', 'like'], this.showHall);
  }

  override create(): void {
    super.create();
    dispatch(new CountryWarHallEvent());
  }

  private showHall(): void {
    const { hallList, myRank, myMvp } = CountryWarData.instance;
    // A rank of 0 means no place, so it is ruled out before the limit is compared.
    const isCounted = myRank > 0 && myRank <= tuning(COUNTED);
    this.note0.text = lang(isCounted ? 1006571 : 1006548, myMvp);
    this.note1.text = isCounted ? lang(1006549, myRank) : lang(1006574, tuning(SEATS));
    for (const [i, player] of hallList.entries()) {
      const seat = this.seats[i] ?? new CountryWarHallRener();
      this.seats[i] = seat;
      // Seat 0 is in row 0 at the middle, 290. Seats 1 and 2 share row 1 at 145 and 435, and seat
      // 3 begins row 2.
      const row = Math.ceil(i / 2);
      const middle = i === 0 ? WIDTH / 2 : i % 2 ? WIDTH / 4 : (3 * WIDTH) / 4;
      Object.assign(seat, { x: middle - 108, y: row * STEP, data: player });
      this.hall.addChild(seat);
    }
    for (const seat of this.seats.splice(hallList.length)) this.hall.removeChild(seat);
    // Five seats make two rows below the first: 2 * 226 + 240 = 692.
    this.hall.height = Math.ceil((hallList.length - 1) / 2) * STEP + 240;
  }
}
