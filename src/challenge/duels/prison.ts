import { coloured, lang } from '../../core/text/lang';
import type { Label } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { YqdxData } from './YqdxData';
import { YqdxChapterDefinition } from './YqdxDefinition';

/** The first text of the prison's rules, and how many follow it. */
export const PRISON_RULES = { text: 1006141, parts: 10 };

const PRESTIGE = 1006124;
const [FULL, USUAL] = ['#d34334', '#ece5d8'];

/** Shows the player's prestige beside the chapter's mark, in red once it has reached the mark. */
export function showPrestige(label: Label): void {
  const { prestige } = RoleData.instance;
  const { prestige_limit } = YqdxChapterDefinition.instance.row(YqdxData.instance.maxChapter);
  const color = prestige >= prestige_limit ? FULL : USUAL;
  label.html = lang(PRESTIGE, coloured(color, prestige), prestige_limit);
}
