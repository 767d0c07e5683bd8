import { mvcEvent } from '../core/mvc/MvcEvent';

/** Whether to ask before a reroll: 0 yes, 1 no. */
export class ShenBingChxEvent1 extends mvcEvent('ShenBingChxEvent1') {
  constructor(readonly id: 0 | 1) {
    super();
  }
}
