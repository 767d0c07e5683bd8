import { mvcEvent } from '../../core/mvc/MvcEvent';

/** The races, with the server's number for each. */
export enum Race {
  power = 1,
  campaign = 110,
  tower,
}

/** Requests the standings of a race. */
export class KaifuHd2rankEvent extends mvcEvent<{ type: Race }>('KaifuHd2rankEvent') {}

/** Requests the ranking of players by recruited heroes. `type` is the ranking's id in the reward table. */
export class KaifuHd3PHEvent extends mvcEvent<{ type: number }>('KaifuHd3PHEvent') {}

/** Claims a reward for recruiting. */
export class KaifuHd3RwEvent extends mvcEvent('KaifuHd3RwEvent') {
  constructor(
    readonly shopId: number,
    readonly goodsId: number,
  ) {
    super();
  }
}
