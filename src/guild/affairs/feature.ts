/*
 * Registers the window of the halls, its controller and the condition for its dot. The dot needs
 * the guild function to be open and either a guild level's reward, a chest or a gift to be
 * waiting.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { hallFirst } from '../hallFirst';
import { CountryJxController } from './CountryJxController';
import { CountryJxData } from './CountryJxData';

/** Gifts for the guild's halls, and rewards for the levels of the halls and the guild. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_COUNTRY_DATING]: {
      fun: Fun.guild,
      // The import runs when load is called, so this entry does not pull in the window's code at
      // startup.
      load: () => import('./CountryDaTModule').then((m) => m.CountryDaTModule),
    },
  },
  links: { [Constants.UI_ID_COUNTRY_DATING]: hallFirst },
  controllers: [CountryJxController],
  dots: [
    [
      'city.siege',
      () =>
        FunVo.isOpen(Fun.guild) && (CountryJxData.instance.setNote1() || CountryJxData.instance.setNote3()),
    ],
  ],
};
