import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { hallFirst } from '../hallFirst';

/** The guild's shop, where members spend their contribution. `shop/` has the code that all shops share. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_COUNTRY_SHOP]: {
      fun: Fun.guildShop,
      load: () => import('./CountryShopModule').then((m) => m.CountryShopModule),
    },
  },
  links: { [Constants.UI_ID_COUNTRY_SHOP]: hallFirst },
};
