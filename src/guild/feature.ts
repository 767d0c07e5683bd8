import { Constants } from '../core/Constants';
import { type Keeper, keptIn } from '../core/config/keepers';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { CountryData } from './CountryData';

const guild = () => CountryData.instance;

/** A workshop's goods raise its level. */
const workshop = (name: 'medicine' | 'fish' | 'wood'): Keeper => ({
  count: () => guild()[`${name}Exp`],
  change({ itemId = 0, number }) {
    guild()[`${name}Lv`] = itemId;
    guild()[`${name}Exp`] = number;
    guild().ziyunUpdate++;
  },
});

/** The guild (`Country…`): only state so far. */
export const feature: Feature = {
  tries: [
    // The trial: revivals, and its bosses.
    { of: 109, changed: () => guild().numChange++ },
    { of: 110, gate: Fun.guildTrial, changed: () => guild().numChange++ },
    // Work: what is bought is strength, not attempts.
    {
      of: { vip: 22 },
      bought(gained) {
        guild().work += gained;
      },
    },
    { of: { vip: 23 }, changed: () => guild().trailUpdate++ },
  ],
  buildings: {
    siege: { gate: Fun.guild, scene: Constants.SCENE_ID_COUNTRY },
  },
  keepers: {
    contry_exp: {
      count: () => guild().exp,
      change({ itemId = 0, number }) {
        guild().countrylv = itemId;
        guild().exp = number;
      },
    },
    honour: {
      count: () => guild().totalHonour,
      last: () => guild().honourToday,
      change({ itemId = 0, number }) {
        guild().honourToday = number;
        guild().totalHonour = itemId;
      },
    },
    devote: keptIn(guild, 'devote'),
    work: keptIn(guild, 'work'),
    medicine: workshop('medicine'),
    fish: workshop('fish'),
    wood: workshop('wood'),
  },
};
