/*
 * Lists the three halls and leads from each to the step its job needs next. Opening the popup also
 * dispatches a CountryEvent. Changes in CountryData and CountryWorkData come back through
 * showJobs, which refreshes the energy and hands the hall numbers to the list, whose cells look up
 * the rest themselves.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { CountryData, HALLS, type Hall } from '../CountryData';
import { CountryEvent } from '../CountryEvents';
import { CountryWork1Panel } from './CountryWork1Panel';
import { CountryWork2Panel } from './CountryWork2Panel';
import { CountryWorkData, JobState } from './CountryWorkData';
import { CountryWorkRwEvent } from './CountryWorkEvents';
import { CountryWorkRender } from './CountryWorkRender';
import { sellEnergy } from './jobs';
import { CountryWorkPanelSkin } from './skins';

/** Tuning value: the energy for guild work on a new day. */
const ENERGY = 147;
const work = () => CountryWorkData.instance;

export interface CountryWorkPanel extends Parts<typeof CountryWorkPanelSkin> {}

/** The player's jobs in the three halls. */
export class CountryWorkPanel extends Popup {
  static override readonly skin = CountryWorkPanelSkin;

  static get instance(): CountryWorkPanel {
    return only(CountryWorkPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CountryWorkRender;
  }

  protected override childrenCreated(): void {
    onRecordTap(this.list, openJob);
    sellEnergy(this.addBtn);
    watch(this, CountryData.instance, ['work', 'ziyunUpdate'], this.showJobs);
    hear(this, work(), 'workUpdate', this.showJobs);
    // This counter rises in CountryWorkData.begin and nowhere else there, so the effect plays for
    // a new job, but not when a job ends or the server sends the jobs.
    hear(this, work(), 'effupdate', () => EffectUtil.playMc('shiwu', 320, 500, this));
  }

  show(): void {
    this.open();
    dispatch(new CountryEvent());
  }

  private showJobs(): void {
    this.num.text = `${CountryData.instance.work}/${tuning(ENERGY)}`;
    // The records are bare hall numbers, the same at each call. What has changed is read by
    // CountryWorkRender while it draws.
    showRecords(this.list, HALLS);
  }
}

/**
 * An idle hall opens the choice of jobs, and a running job opens its progress. A finished job
 * needs no popup: the tap claims its pay directly.
 */
function openJob(hall: Hall): void {
  const state = work().stateOf(hall);
  if (state === JobState.idle) CountryWork1Panel.instance.show(hall);
  else if (state === JobState.running) CountryWork2Panel.instance.show(hall);
  else dispatch(new CountryWorkRwEvent({ workType: hall, param: work().jobOf(hall)!.workId }));
}
