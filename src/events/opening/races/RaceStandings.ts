/*
 * Requests and shows the standings of the one race given to the constructor. Creating the page
 * sends a request unless recent standings are stored. The list is drawn from `KaifuHdData` through
 * a watch on `timeUpdate1`, so the page keeps no standings of its own.
 */
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { serverNow } from '../../../core/time/serverNow';
import type { Parts } from '../../../engine';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { showRecords } from '../../../ui/records';
import { KaifuHdData } from '../KaifuHdData';
import { KaifuHd2rankEvent } from '../KaifuHdEvents';
import { KaifuHd2Render1 } from './KaifuHd2Render1';
import type { RaceRow } from './races';
import { RaceStandingsSkin } from './standingsSkin';

/** How long standings count as fresh, in ms. Until then they are not requested again. */
const FRESH = 60_000;

export interface RaceStandings extends Parts<typeof RaceStandingsSkin> {}

/** The standings of a race, with the player's own rank below. */
export class RaceStandings extends UIComponent {
  static override readonly skin = RaceStandingsSkin;

  constructor(private readonly row: RaceRow) {
    super();
    this.list.cellClass = KaifuHd2Render1;
  }

  protected override childrenCreated(): void {
    watch(this, KaifuHdData.instance, 'timeUpdate1', this.showRace);
  }

  override create(): void {
    this.bar.scrollV = 0;
    const { race: type } = this.row;
    const standing = KaifuHdData.instance.raceOf(type);
    // An empty list never counts as fresh, so a race without racers is requested at each creation.
    const isFresh = !!standing?.list.length && serverNow() - standing.at <= FRESH;
    if (!isFresh) dispatch(new KaifuHd2rankEvent({ type }));
  }

  private showRace(): void {
    const { row } = this;
    const standing = KaifuHdData.instance.raceOf(row.race);
    const { list = [], own } = standing ?? {};
    // Each racer gets the race's row, from which the cell takes the value text and the reward
    // bands. The `none` note is passed only once standings exist, so a pending request is not
    // shown as an empty race.
    showRecords(
      this.list,
      list.map((racer) => ({ ...racer, row })),
      standing && this.none,
    );
    this.own.visible = this.line.visible = !!own;
    if (own) this.own.data = { ...own, row };
  }
}
