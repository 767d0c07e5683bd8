import { BagData } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { loadAhead } from '../../core/load';
import { resources } from '../../engine';
import { iconOf } from '../cells/things';

/** The screens that players open most, in the usual order, and the notices that come by themselves. */
const SCREENS = [
  'prompts',
  Constants.UI_ID_ROLE_ALL,
  Constants.UI_ID_TARGET,
  Constants.UI_ID_BACKPACK,
  Constants.UI_ID_ROLE,
  Constants.UI_ID_BATTLE,
  Constants.UI_ID_FORMATION,
  Constants.SCENE_ID_WAR,
  Constants.POP_ID_WARRESULT,
  Constants.SCENE_ID_HOME,
  Constants.UI_ID_RECRUIT,
  Constants.UI_ID_VIPSHOP,
];
/** Pictures of the things in the bag. Without them it would open full of empty frames. */
const inBag = () => BagData.instance.itemList.map(iconOf);

/** The sounds of those screens. A sound that has yet to be fetched comes too late. */
const SOUNDS = ['drop', 'lv', 'strength', 'atk__daobing', 'atk_fashubing', 'die', 'win', 'lose'];

let hasBegun = false;

/**
 * Loads the most used screens ahead, so that they open at once. Their pictures are decoded only when they open. The
 * screens load one by one, and only while nothing else is loading.
 */
export async function fetchScreens(): Promise<void> {
  if (hasBegun) return;
  hasBegun = true;
  for (const id of SCREENS) {
    const offer = offered('windows')[id] ?? offered('scenes')[id] ?? offered('popups')[id];
    const things = id === Constants.UI_ID_BACKPACK ? inBag() : [];
    await Promise.all([...resources.groupKeys(id), ...things].map(loaded));
    if (offer?.load) await loadAhead(offer.load);
  }
  for (const name of SOUNDS) loaded(`${name}_mp3`);
}

const loaded = (key: string) => new Promise<unknown>((done) => resources.loadLast(key, done));
