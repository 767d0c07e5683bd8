import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { FormationData } from '../FormationData';

/** "At least so many heroes of …", one text for each country. */
const QUOTA = 1003353;

/** Whether too few heroes of the country are placed that the battle asks for; the player reads how many it needs. */
export function isShort(): boolean {
  const { missing, rules } = FormationData.instance;
  const quota = rules.quota?.();
  if (!quota || missing === 0) return false;
  panel('ErrorCode')?.addLanguage(lang(QUOTA + quota.country, quota.need));
  return true;
}
