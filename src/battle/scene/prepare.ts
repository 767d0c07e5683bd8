import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { resources } from '../../engine';
import type { FighterVo } from '../report/WarReportVo';

/** Loads what a fighter's skills look like while he comes onto the field: a blow is over before it could be fetched. */
export function prepare({ pic, skill, skill_hero }: FighterVo): void {
  if (skill_hero) for (const part of [5, 6]) load(`${pic}_${part}_png`);
  for (const id of [skill, skill_hero]) {
    if (!id) continue;
    const { pic, hit_eff } = SkillDefinition.instance.row(id);
    for (const name of [pic, hit_eff]) {
      const keys = [`${name}_json`, `${name}_png`, `${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`];
      if (name) keys.forEach(load);
    }
  }
}

function load(key: string): void {
  if (resources.has(key)) resources.load(key, () => {});
}
