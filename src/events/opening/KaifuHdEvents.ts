import { mvcEvent } from '../../core/mvc/MvcEvent';

/** What races are ranked by, as the server numbers it. */
export enum Race {
  power = 1,
  campaign = 110,
  tower,
}

/** Asks how a race stands. */
export class KaifuHd2rankEvent extends mvcEvent<{ type: Race }>('KaifuHd2rankEvent') {}

/** Asks who recruits most, by the number of the ranking's bands. */
export class KaifuHd3PHEvent extends mvcEvent<{ type: number }>('KaifuHd3PHEvent') {}

/** Claims what enough recruits have brought. */
export class KaifuHd3RwEvent extends mvcEvent('KaifuHd3RwEvent') {
  constructor(
    readonly shopId: number,
    readonly goodsId: number,
  ) {
    super();
  }
}
