/*
 * Puts a hero's attack, defence and health into one fixed order and writes those values and their
 * names to labels. Position 0 is attack in both the tuple and the label array.
 */
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import type { Label } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import type { HeroVo } from '../HeroVo';

/** Attack, defence and health. */
export type Stats = readonly [attack: number, defence: number, health: number];

export const statsOf = ({ atk, def, hp }: Pick<HeroVo, 'atk' | 'def' | 'hp'>): Stats => [atk, def, hp];

interface StatLabels {
  att: Label;
  def: Label;
  hp: Label;
}

export function writeStats({ att, def, hp }: StatLabels, values: readonly number[]): void {
  [att, def, hp].forEach((label, i) => {
    const value = values[i];
    // Fractions are cut before formatting, so 12.9 is formatted as 12. A missing value clears the
    // label, so no earlier number stays behind.
    label.text = value === undefined ? '' : AutoUtil.getNumberStr(Math.floor(value));
  });
}

export function nameStats(labels: { attName: Label; defName: Label; hpName: Label }): void {
  for (const code of ['att', 'def', 'hp'] as const)
    labels[`${code}Name`].text = AttributeDefinition.instance.getName(code);
}
