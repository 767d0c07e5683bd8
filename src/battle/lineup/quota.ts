import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { FormationData } from '../FormationData';

/** "At least so many heroes of …", one text for each country. */
const QUOTA = 1003353;

/** How many heroes of a country the battle asks for, if it does. */
export function quotaText(): string {
  const quota = FormationData.instance.rules.quota?.();
  return quota ? lang(QUOTA + quota.country, quota.need) : '';
}

/** Whether too few of them are placed; the player reads how many it needs. */
export function isShort(): boolean {
  if (FormationData.instance.missing === 0) return false;
  panel('ErrorCode')?.addLanguage(quotaText());
  return true;
}
