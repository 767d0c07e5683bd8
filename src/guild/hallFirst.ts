import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { CountryData } from './CountryData';

/** For jump links to what only members have: whoever is in no guild comes to the hall, where he can join one. */
export function hallFirst(): 'done' | undefined {
  if (!CountryData.instance.addGhBol) return undefined;
  Common.scene.showScene(Constants.SCENE_ID_COUNTRY);
  return 'done';
}
