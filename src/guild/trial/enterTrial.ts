import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { openWindow } from '../../ui/window/openWindow';
import { CountryTrialData } from './CountryTrialData';
import { CountryTrial5533Event } from './CountryTrialEvents';

/**
 * Opens the trial. If the client knows of no chosen difficulty, it first asks the server. The answer then opens the
 * trial, or the choice of the difficulty.
 */
export function enterTrial(): void {
  if (CountryTrialData.instance.trialDiff) openWindow(Constants.UI_ID_COUNTRY_TRIAL);
  else dispatch(new CountryTrial5533Event({ enter: true }));
}
