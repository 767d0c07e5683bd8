/*
 * Draws one hall of the list: its scene, name, level and workers, and the state of the player's
 * job. The record is just the hall's number; texts and places come from JOBS, and the changing
 * values from CountryData and CountryWorkData. The job part can also redraw itself, when its
 * countdown ends.
 */
import { later, whileOnStage } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { tint } from '../../ui/kit';
import { HALL_LOOKS } from '../affairs/halls';
import { CountryData, type Hall } from '../CountryData';
import { CountryWorkData, JobState } from './CountryWorkData';
import { JOBS } from './jobs';
import { CountryWorkRenderSkin } from './skins';

const work = () => CountryWorkData.instance;

export interface CountryWorkRender extends Parts<typeof CountryWorkRenderSkin> {}

/** A hall with its workers, and the player's own job there. */
export class CountryWorkRender extends ListRenderer<Hall> {
  static override readonly skin = CountryWorkRenderSkin;

  /**
   * Filled right after the base constructor, so the skin's parts must exist by then. The order
   * matches that of places in JOBS.
   */
  private readonly workers = [this.worker0, this.worker1, this.worker2];

  override childrenCreated(): void {
    super.childrenCreated();
    whileOnStage(this, () => this.begin());
  }

  /** Starts the workers one after the other, so that no two strike at the same time. */
  private begin(): void {
    // The first worker waits too: with 400 ms apart they start after 400, 800 and 1200 ms. A cell
    // that has no record yet takes the timing of hall 1.
    for (const [i, part] of this.workers.entries())
      later(this, (i + 1) * JOBS[this.vo ?? 1].apart, () => part.play('daiji'));
  }

  protected override draw(hall: Hall): void {
    const { name, workers, place } = JOBS[hall];
    this.bg.source = HALL_LOOKS[hall].scene;
    this.nameLb.runs = [
      { text: `【${lang(name)}】`, size: 22, color: tint.gold },
      { text: lang(workers, work().workersIn(hall)), size: 16 },
    ];
    this.lv.text = `${lang(place)} Lv.${CountryData.instance.hall(hall).level}`;
    this.hp.showHall(hall);
    this.showWorkers(hall);
    this.showJob(hall);
  }

  private showWorkers(hall: Hall): void {
    const { figure, places } = JOBS[hall];
    for (const [i, part] of this.workers.entries()) {
      // Each hall in JOBS needs a place for each of the three figures. The default of false turns
      // a figure back if the cell showed a mirrored one before.
      const [x, y, mirrored = false] = places[i]!;
      // workersIn counts two more than the members, so two figures stand even in a hall without
      // members. One member brings the third, and further ones change just the number in the
      // title.
      part.show(i < work().workersIn(hall) ? figure : '');
      Object.assign(part, { x, y, mirrored });
    }
  }

  private showJob(hall: Hall): void {
    const state = work().stateOf(hall);
    const isRunning = state === JobState.running;
    // Only an idle hall can be recommended, so the ribbon doesn't meet the countdown, which lies
    // in the same area.
    const isBest = work().recommended === hall;
    // At the end of the countdown the job is drawn again. stateOf then gives done, and the button
    // for the pay replaces the other one without news from the server.
    countdown(this.time, isRunning ? work().endOf(hall) : 0, { onEnd: () => this.showJob(hall) });
    this.running.visible = isRunning;
    this.hourglass.show(isRunning ? 'hourglass' : '');
    this.btn.visible = state !== JobState.done;
    this.btn.label = lang(isRunning ? JOBS[hall].running : JOBS[hall].name);
    this.btn0.visible = this.btn0.note.visible = state === JobState.done;
    this.tag.visible = this.tagLb.visible = this.btn.note.visible = isBest;
  }
}
