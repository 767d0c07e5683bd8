import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { CountryData } from './CountryData';

/**
 * For links to places that are only for members. A player without a guild comes to the hall instead, and can join one
 * there.
 */
export function hallFirst(): 'done' | undefined {
  if (!CountryData.instance.addGhBol) return undefined;
  Common.scene.showScene(Constants.SCENE_ID_COUNTRY);
  return 'done';
}
