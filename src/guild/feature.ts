import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { Fun } from '../core/tables/Fun';
import { FunVo } from '../core/tables/FunVo';
import { type Keeper, keptIn } from '../ui/keepers';
import { CountryController, CountryGhGgChangeCommand } from './CountryController';
import { CountryData } from './CountryData';
import { CountryEvent, CountryGhGgChangeEvent } from './CountryEvents';
import { CountryMembersController } from './members/CountryMembersController';

const guild = () => CountryData.instance;

/** Keeps the state of a hall. A change has the hall's level in `itemId` and its experience in `number`. */
const workshop = (name: 'medicine' | 'fish' | 'wood'): Keeper => ({
  count: () => guild()[`${name}Exp`],
  change({ itemId = 0, number }) {
    guild()[`${name}Lv`] = itemId;
    guild()[`${name}Exp`] = number;
    guild().ziyunUpdate++;
  },
});

/** Whether something waits in the hall itself: the gift of the day, applications, or the shop. */
function hallWaits(): boolean {
  const { addGhBol, countryInfo, qiandaoRW, jrghList, shopCalls } = guild();
  if (!FunVo.isOpen(Fun.guild) || addGhBol || !countryInfo) return false;
  return !qiandaoRW || jrghList.length > 0 || (shopCalls && FunVo.isOpen(Fun.guildShop));
}

/** The guild (`Country…`): its hall, its members, and how players join it. */
export const feature: Feature = {
  scenes: {
    [Constants.SCENE_ID_COUNTRY]: { load: () => import('./hall/CountryScene').then((m) => m.CountryScene) },
  },
  controllers: [CountryController, CountryMembersController],
  queries: [{ gate: Fun.guild, ask: () => dispatch(new CountryEvent()) }],
  commands: [[CountryGhGgChangeEvent, CountryGhGgChangeCommand]],
  dots: [['city.siege', hallWaits]],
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
