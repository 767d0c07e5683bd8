import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CountryData } from '../CountryData';
import { hallFirst } from '../hallFirst';
import { CountryTrialController } from './CountryTrialController';
import { BOSS_FIGHTS, CountryTrialData } from './CountryTrialData';
import { CountryTrial5533Event } from './CountryTrialEvents';
import { trialBattles } from './trialBattles';

/** From anywhere into the trial: who has not chosen a difficulty yet does so first. */
function link(): 'done' | undefined {
  if (hallFirst()) return 'done';
  if (CountryTrialData.instance.trialDiff) return undefined;
  withPanel('CountryTip', (popup) => popup.show());
  return 'done';
}

/** The guild's trial: bosses of the player's own, against whom wounds last, and those of the whole guild. */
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
        // Who has no guild would only be refused. At the login nobody knows: the answer about his guild asks then.
        if (CountryData.instance.post) dispatch(new CountryTrial5533Event());
      },
    },
  ],
  tries: [{ of: BOSS_FIGHTS, gate: Fun.guildTrial }],
  dots: [['city.siege', () => FunVo.isOpen(Fun.guildTrial) && CountryTrialData.instance.setNoteTrialBtn()]],
};
