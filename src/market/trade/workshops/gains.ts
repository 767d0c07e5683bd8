import { lang } from '../../../core/text/lang';
import { firstOf } from '../../../ui/cells/things';
import { ShiChangDefinition, type ShiChangVo } from '../../ShiChangDefinition';

const [NEW_WARE, BETTER_CHANCE] = [1008935, 1008934];
/** Each level up to this one brings a new product, each later one a better chance. */
export const NEW_WARES = 3;

/** Turns hundredths of a percent into percent. */
export const percent = (probability: number): number => probability / 100;

/** The chance of the rare product before this level. */
export function chanceBefore({ build, type, level }: ShiChangVo): number {
  const rows = ShiChangDefinition.instance.by('build', build);
  const before = rows.filter((row) => row.type === type && row.level < level);
  return before.sort((a, b) => b.level - a.level)[0]?.probability ?? 0;
}

/** Reads like "制作牛乳时获得奶酪的几率提高". */
export const chanceText = ({ reward, rare_reward }: ShiChangVo): string =>
  lang(BETTER_CHANCE, firstOf(reward)?.name ?? '', firstOf(rare_reward)?.name ?? '');

/** What the next level of a workshop brings. */
export function gainText(next: ShiChangVo): string {
  if (next.level <= NEW_WARES) return lang(NEW_WARE, next.level, firstOf(next.reward)?.name ?? '');
  return `${chanceText(next)}${percent(next.probability - chanceBefore(next))}%`;
}
