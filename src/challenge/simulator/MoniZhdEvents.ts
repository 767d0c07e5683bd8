import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { Extras, MoniZhdInfoVo1 } from './MoniZhdData';

interface Unit {
  heroId: number;
  lv: number;
  starLv: number | undefined;
  qmLv: number | undefined;
  jbLv: number | undefined;
  ext: Extras;
  /** 0 is a hero. */
  type1: number;
}

/** Requests the attributes of a fighter. */
export class MoniZhdHeroEvent extends mvcEvent<Unit>('war.MoniZhdHeroEvent') {}

export interface Outcome {
  totalTime: number;
  atkResInfo?: MoniZhdInfoVo1[];
  defResInfo?: MoniZhdInfoVo1[];
}

/** What each fighter did in the battle. */
export class MoniZhdChangeEvent extends pushEvent<Outcome>('war.MoniZhdChangeEvent') {}
