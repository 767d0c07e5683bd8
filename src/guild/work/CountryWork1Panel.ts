/*
 * Lets the player pick one job of a hall and start it. The hall's first job is chosen when the
 * popup opens, and a tap on another length takes the same path through choose, so lengths, rewards
 * and cost describe one job. The main button checks the energy, then asks for gold if another job
 * is running, and dispatches the event last. Energy and jobs stay untouched here; they change when
 * the server has answered.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { HOUR, SECOND } from '../../core/time/units';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ask } from '../../ui/dialogs/ask';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap } from '../../ui/records';
import { showCentredRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CountryData, type Hall } from '../CountryData';
import { CountryNumRender, type JobChoice, showChoice } from './CountryNumRender';
import { amountOfCost, CountryWorkData } from './CountryWorkData';
import { type CountryWorkVo, jobsOf } from './CountryWorkDefinition';
import { CountryWorkEvent } from './CountryWorkEvents';
import { JOBS, sellEnergy } from './jobs';
import { CountryWork1PanelSkin, REWARDS } from './skins';

const [TOO_WEAK, TOO_LITTLE_GOLD] = [100193, 100105];

export interface CountryWork1Panel extends Parts<typeof CountryWork1PanelSkin> {}

/** Starts a job. Shows how long it takes, what it brings, and how much energy it costs. */
export class CountryWork1Panel extends Popup {
  static override readonly skin = CountryWork1PanelSkin;

  static get instance(): CountryWork1Panel {
    return only(CountryWork1Panel);
  }

  private hall: Hall = 1;
  private job: CountryWorkVo | undefined;

  constructor() {
    super();
    this.list0.cellClass = CountryNumRender;
    this.btn1.on('tap', this.begin, this);
    sellEnergy(this.addBtn);
  }

  protected override childrenCreated(): void {
    onRecordTap(this.list0, ({ job }: JobChoice) => this.choose(job));
    watch(this, CountryData.instance, 'work', this.showEnergy);
  }

  show(hall: Hall): void {
    // The hall must be set before choose runs, because choose lists the jobs of this.hall.
    this.hall = hall;
    this.tetle.text = lang(1006421, lang(JOBS[hall].name));
    this.choose(jobsOf(hall)[0]);
    this.open();
  }

  private choose(job: CountryWorkVo | undefined): void {
    this.job = job;
    // Without a job the id is undefined, so showChoice falls back to its default of 0.
    showChoice(this.list0, this.hall, job?.workId);
    showCentredRewards(this.list, job?.client_reward, REWARDS);
    this.showEnergy();
  }

  private showEnergy(): void {
    if (this.job)
      this.num.runs = AutoUtil.getCountStr1(CountryData.instance.work, amountOfCost(this.job.work));
  }

  private begin(): void {
    // Both are copied before the popup closes. If it is shown again for another hall while a
    // question is open, send still starts the job that was tapped.
    const { hall, job } = this;
    this.close();
    if (!job) return;
    const send = () => dispatch(new CountryWorkEvent({ workType: hall, param: job.workId }));
    // Energy is checked first, so a player who lacks it isn't asked for gold. Exactly the cost is
    // enough.
    if (CountryData.instance.work < amountOfCost(job.work)) ErrorCode.addCode(TOO_WEAK);
    else if (CountryWorkData.instance.isBusy) askForGold(job, send);
    else send();
  }
}

/** While another job is running, a new one also costs gold. */
function askForGold({ time, special_cost }: CountryWorkVo, send: () => void): void {
  const price = amountOfCost(special_cost);
  // The price is fixed when the question opens, but the gold is compared when the player agrees. A
  // time of 14400 seconds appears as 4 hours.
  ask(lang(1006420, (time * SECOND) / HOUR, price), {
    ok: () => (RoleData.instance.gold < price ? ErrorCode.addCode(TOO_LITTLE_GOLD) : send()),
  });
}
