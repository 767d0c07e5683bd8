import { lang } from '../../core/text/lang';
import { HOUR, SECOND } from '../../core/time/units';
import type { List, Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRecords } from '../../ui/records';
import type { Hall } from '../CountryData';
import { type CountryWorkVo, jobsOf } from './CountryWorkDefinition';
import { CountryNumRenderSkin } from './skins';

/** How much more the two longest jobs bring, in percent. */
const MORE = [10, 5];

export interface JobChoice {
  job: CountryWorkVo;
  isChosen: boolean;
}

/** Lists how long the jobs of a hall take, and marks the chosen one. */
export function showChoice(list: List, hall: Hall, chosen = 0): void {
  showRecords(
    list,
    jobsOf(hall).map((job): JobChoice => ({ job, isChosen: job.workId === chosen })),
  );
}

export interface CountryNumRender extends Parts<typeof CountryNumRenderSkin> {}

/** The button for a job of one length. */
export class CountryNumRender extends ListRenderer<JobChoice> {
  static override readonly skin = CountryNumRenderSkin;

  protected override draw({ job, isChosen }: JobChoice): void {
    const more = MORE[this.itemIndex];
    this.btn.label = lang(1006424, (job.time * SECOND) / HOUR);
    this.btn.selected = isChosen;
    this.tag.visible = this.lb.visible = !!more;
    this.lb.text = more ? lang(1006472, more) : '';
  }
}
