import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { FormationData } from '../FormationData';

/** The first of the texts "At least so many heroes of …". There is one for each country. */
const QUOTA = 1003353;

/** Says how many heroes of which country the battle needs. Empty if it needs none. */
export function quotaText(): string {
  const quota = FormationData.instance.rules.quota?.();
  return quota ? lang(QUOTA + quota.country, quota.need) : '';
}

/** Whether too few heroes of the required country are placed. If so, a message says how many are needed. */
export function isShort(): boolean {
  if (FormationData.instance.missing === 0) return false;
  panel('ErrorCode')?.addLanguage(quotaText());
  return true;
}
