import { ConfigDefinition } from '../../../core/tables/ConfigDefinition';
import { ShopDefinition } from '../../../core/tables/ShopDefinition';
import { LanguageManager } from '../../../core/text/LanguageManager';
import { HuoDongData } from '../../../events/panels/HuoDongData';
import type { Tiers } from '../../offers/TierPage';
import { TimeHdData } from '../../TimeHdData';

/** How much more the player gets than he pays for. */
const BONUS = 445;

/** Rewards for what the player tops up on his best day. */
export const TimeHd1 = (kind: number, hero: string): Tiers => ({
  banner: 'daily',
  hero,
  activity: () => TimeHdData.instance.getBol(kind),
  reached: ({ dayMaxNum = 0 }) => dayMaxNum,
  shown: ({ dayNum = 0 }) => dayNum,
  total: 1006369,
  intro: (text) =>
    LanguageManager.getInstance().getReplaceString(text, ConfigDefinition.instance.getValueById(BONUS) ?? ''),
});

/** Rewards for all that he tops up while it runs. What he has claimed comes last. */
export const TimeHdAdd2: Tiers = {
  banner: 'tiers',
  hero: 'dongzhuo',
  activity: () => TimeHdData.instance.getBol(50),
  reached: ({ payAmount = 0 }) => payAmount,
  total: 1004842,
  wait: 1004846,
  steps: (id, activity) =>
    ShopDefinition.instance.getShopBuyType1(id, activity?.group ?? 1).sort(HuoDongData.instance.sort),
};
