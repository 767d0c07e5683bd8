import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CountryTrialController } from './CountryTrialController';
import { BOSS_FIGHTS, CountryTrialData } from './CountryTrialData';
import { CountryTrial5533Event } from './CountryTrialEvents';

/** The guild's trial: only state so far. */
export const feature: Feature = {
  controllers: [CountryTrialController],
  queries: [{ gate: Fun.guildTrial, ask: () => dispatch(new CountryTrial5533Event()) }],
  tries: [{ of: BOSS_FIGHTS, gate: Fun.guildTrial }],
  dots: [['city.siege', () => FunVo.isOpen(Fun.guildTrial) && CountryTrialData.instance.setNoteTrialBtn()]],
};
