import { activityRules } from './activity';
import { barRules } from './bars';
import { battleRules } from './battle';
import { campaignRules } from './campaign';
import { cityRules } from './city';
import { equipmentRules } from './equipment';
import { forgeRules } from './forge';
import { friendRules } from './friends';
import { gemRules } from './gems';
import { guideRules } from './guide';
import { heroRules } from './heroes';
import { idleRules } from './idle';
import { loginRules } from './login';
import { mailRules } from './mail';
import { mainRules } from './mainScreen';
import { recordRules } from './records';
import { recruitRules } from './recruit';
import type { Rule } from './rule';
import { sceneRules } from './scenes';
import { uiRules } from './shared';
import { specialShopRules } from './specialShops';
import { vipShopRules } from './vipShop';
import { worldBossRules } from './worldBoss';

/** The first rule that fits a key draws it; what none knows is drawn by the part that shows it. */
export const rules: readonly Rule[] = [
  ...activityRules,
  ...battleRules,
  ...campaignRules,
  ...cityRules,
  ...friendRules,
  ...forgeRules,
  ...gemRules,
  ...equipmentRules,
  ...guideRules,
  ...barRules,
  ...heroRules,
  ...idleRules,
  ...loginRules,
  ...mailRules,
  ...recruitRules,
  ...specialShopRules,
  ...vipShopRules,
  ...worldBossRules,
  ...mainRules,
  ...uiRules,
  ...recordRules,
  ...sceneRules,
];

export function ruleFor(key: string): { rule: Rule; found: RegExpMatchArray } | undefined {
  for (const rule of rules) {
    const found = key.match(rule.match);
    if (found && (!rule.fits || rule.fits(found))) return { rule, found };
  }
  return undefined;
}
