import { mvcEvent } from '../core/mvc/MvcEvent';
import { pushEvent } from '../core/net/pushes';
import type { HeroVo } from './HeroVo';

/** Heroes that the player now has, or has in another state. */
export class HeroInfoEvent extends pushEvent<{
  heroIdList?: (Partial<HeroVo> & { id: number; heroId: number })[];
  /** Heroes that the player never had before, by their id in the table. */
  newAdd?: number[];
}>('core.HeroInfoEvent') {}

/** Heroes to be shown as won. */
export class HeroInfoEvent1 extends pushEvent<{ heroId: number[] }>('core.HeroInfoEvent1') {}

/** Which heroes get red dots: those of these qualities, from a level on. */
export interface DotFilter {
  level?: number;
  quality?: number[];
}
export class HeroInfoEvent2 extends pushEvent<DotFilter>('core.HeroInfoEvent2') {}

/** The player chooses them. */
export class HeroInfoEvent3 extends mvcEvent('war.HeroInfoEvent3') {
  constructor(
    readonly lv: number,
    readonly quality: number[],
  ) {
    super();
  }
}
