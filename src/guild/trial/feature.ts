import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CountryData } from '../CountryData';
import { hallFirst } from '../hallFirst';
import { CountryTrialController } from './CountryTrialController';
import { BOSS_FIGHTS, CountryTrialData } from './CountryTrialData';
import { CountryTrial5533Event } from './CountryTrialEvents';
import { enterTrial } from './enterTrial';
import { trialBattles } from './trialBattles';

/** Follows a link to the trial. */
function link(): 'done' {
  if (!hallFirst() && FunVo.checkCondition(Fun.guildTrial)) enterTrial();
  return 'done';
}

/**
 * The guild's trial. Heroes keep their wounds against the player's own bosses. The guild's bosses are fought by all
 * members.
 */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_COUNTRY_TRIAL]: {
      fun: Fun.guildTrial,
      load: () => import('./CountryTrialModule').then((m) => m.CountryTrialModule),
    },
  },
  panels: {
    CountryTip: () => import('./CountryTip').then((m) => m.CountryTip),
    CountryRebornAlert: () => import('./CountryRebornAlert').then((m) => m.CountryRebornAlert),
  },
  links: { [Constants.UI_ID_COUNTRY_TRIAL]: link },
  battles: trialBattles,
  controllers: [CountryTrialController],
  queries: [
    {
      gate: Fun.guildTrial,
      ask() {
        // The server refuses players without a guild. At the login the client does not know yet: the answer about the
        // guild then asks for the trial.
        if (CountryData.instance.post) dispatch(new CountryTrial5533Event());
      },
    },
  ],
  tries: [{ of: BOSS_FIGHTS, gate: Fun.guildTrial }],
  dots: [['city.siege', () => FunVo.isOpen(Fun.guildTrial) && CountryTrialData.instance.setNoteTrialBtn()]],
};
