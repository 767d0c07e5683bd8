/*
 * Shows the job in one hall and lets the player claim it, stop it or pay to end it now. The popup
 * remembers just the hall and reads the job afresh from CountryWorkData, so a change of the jobs
 * redraws it through showJob. The buttons are also redrawn every second, because a job turns from
 * running to done by the clock alone. Both buttons close the popup before they send an event or
 * ask.
 */
import { endsFree } from '../../bag/speedUp';
import { everySecond, hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { centreRow } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import type { Hall } from '../CountryData';
import { CountryNumRender, showChoice } from './CountryNumRender';
import { CountryWorkData, JobState } from './CountryWorkData';
import { CountryWorkRwEvent, CountryWorkRwEvent1 } from './CountryWorkEvents';
import { JOBS } from './jobs';
import { CountryWork2PanelSkin, REWARDS } from './skins';

/** Tuning value: gold for each minute by which a job ends earlier. */
const MINUTE_PRICE = 369;
/**
 * A function, so the instance is looked up at each call and not while the module loads.
 */
const work = () => CountryWorkData.instance;

export interface CountryWork2Panel extends Parts<typeof CountryWork2PanelSkin> {}

/** A running job: its reward, the time left, and a button that ends it at once. */
export class CountryWork2Panel extends Popup {
  static override readonly skin = CountryWork2PanelSkin;

  static get instance(): CountryWork2Panel {
    return only(CountryWork2Panel);
  }

  private hall: Hall = 1;

  constructor() {
    super();
    this.list0.cellClass = CountryNumRender;
    this.btn1.on('tap', this.claim, this);
    this.btn0.on('tap', this.hurry, this);
    hear(this, work(), 'workUpdate', this.showJob);
    everySecond(this, this.showButtons);
  }

  show(hall: Hall): void {
    this.hall = hall;
    this.tetle.text = lang(1006422, lang(JOBS[hall].progress));
    this.showJob();
    this.open();
  }

  private get left(): number {
    // Milliseconds until the end. A job that is over gives 0, and so does a hall without a job,
    // whose end is 0.
    return Math.max(0, work().endOf(this.hall) - serverNow());
  }

  private showJob(): void {
    const { hall } = this;
    const job = work().jobOf(hall);
    showChoice(this.list0, hall, job?.workId);
    showCentredRewards(this.list, job?.reward, REWARDS);
    // A missing job, a missing reward and an empty reward string all bring up this text, which
    // covers the area of the rewards.
    this.none.visible = !job?.reward;
    countdown(this.time, work().endOf(hall));
    this.showButtons();
  }

  private showButtons(): void {
    const isRunning = work().stateOf(this.hall) === JobState.running;
    this.hourglass.show(isRunning ? 'hourglass' : '');
    this.btn0.visible = isRunning;
    this.btn0.label = lang(endsFree(this.left) ? 1008157 : 1008121);
    this.btn1.label = lang(isRunning ? 1006429 : 1006419);
    centreRow([this.btn1, this.btn0]);
  }

  private claim(): void {
    const { hall } = this;
    const job = work().jobOf(hall);
    this.close();
    if (!job) return;
    const send = () => dispatch(new CountryWorkRwEvent({ workType: hall, param: job.workId }));
    // Stopping a running job forfeits its pay, so the player must agree. A finished job is claimed
    // without a question.
    if (work().stateOf(hall) === JobState.running) ask(lang(1006428), { ok: send });
    else send();
  }

  private hurry(): void {
    // The time left is read once, so the choice between free and paid and the price in the
    // question rest on the same moment.
    const { hall, left } = this;
    const send = () => dispatch(new CountryWorkRwEvent1({ workType: hall }));
    this.close();
    // Started minutes count in part, and the sum is rounded up: with 90 seconds left and a price
    // of 1 a minute, 1.5 becomes 2 gold. The event carries the hall but no price.
    if (endsFree(left)) send();
    else ask(lang(1008158, Math.ceil((left / MINUTE) * tuning(MINUTE_PRICE))), { ok: send });
  }
}
