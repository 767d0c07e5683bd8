import { barRules } from './barRules';
import { cityRules } from './cityRules';
import { guideRules } from './guideRules';
import { idleRules } from './idleRules';
import { loginRules } from './loginRules';
import { mainRules } from './mainRules';
import { recordRules } from './recordRules';
import type { Rule } from './rule';
import { sceneRules } from './sceneRules';
import { uiRules } from './uiRules';

/** The first rule that fits a key draws it; what none knows is drawn by the part that shows it. */
export const rules: readonly Rule[] = [
  ...cityRules,
  ...guideRules,
  ...barRules,
  ...idleRules,
  ...loginRules,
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
