import { mvcEvent } from '../../core/mvc/MvcEvent';

/** The player has done a step of the tutorial. */
export class GuideEvent extends mvcEvent('war.GuideEvent') {
  constructor(
    readonly id: number,
    readonly step: number,
  ) {
    super();
  }
}
