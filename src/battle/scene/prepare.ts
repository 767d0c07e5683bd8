import { SkillDefinition } from '../../core/tables/SkillDefinition';
import { resources } from '../../engine';
import type { FighterVo } from '../report/WarReportVo';

/** Loads what a fighter's skills look like while he comes onto the field: a blow is over before it could be fetched. */
export function prepare({ skill, skill_hero }: FighterVo): void {
  for (const id of [skill, skill_hero]) {
    if (!id) continue;
    const { pic, hit_eff } = SkillDefinition.instance.row(id);
    for (const name of [pic, hit_eff]) {
      const keys = [`${name}_json`, `${name}_png`, `${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`];
      for (const key of keys) if (name && resources.has(key)) resources.load(key, () => {});
    }
  }
}
