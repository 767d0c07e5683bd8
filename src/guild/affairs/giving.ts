import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { ask } from '../../ui/dialogs/ask';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CountryData, type Hall } from '../CountryData';
import { HIGHEST } from './CountryJxData';
import { CountryJxRWEvent } from './CountryJxEvents';

const NOTHING_TO_GIVE = 13610;

/**
 * Gives things to a hall. `itemMap` has the amounts by the items' ids in the bag. At the highest level gifts no
 * longer help the hall, so the player is asked first.
 */
export function give(hall: Hall, itemMap: Record<number, number>): void {
  const send = () => dispatch(new CountryJxRWEvent({ hall, itemMap }));
  if (Object.keys(itemMap).length === 0) ErrorCode.addCode(NOTHING_TO_GIVE);
  else if (CountryData.instance.hall(hall).level >= HIGHEST) ask(lang(1006478), { ok: send });
  else send();
}
