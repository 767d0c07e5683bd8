import { SkillDefinition } from '../../core/tables/SkillDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { resources } from '../../engine';

/**
 * Loads what a fighter and his skills look like, while he comes onto the field or the player still lines up: a blow is
 * over before it could be fetched.
 */
export function prepare({ pic, skill, skill_hero }: Pick<UnitVo, 'pic' | 'skill' | 'skill_hero'>): void {
  loadClip(pic);
  if (skill_hero) for (const part of [5, 6]) load(`${pic}_${part}_png`);
  for (const id of [skill, skill_hero]) {
    if (!id) continue;
    const look = SkillDefinition.instance.row(id);
    loadClip(look.pic);
    loadClip(look.hit_eff);
  }
}

function loadClip(name: string): void {
  if (!name) return;
  for (const part of ['json', 'png', 'ske_json', 'tex_json', 'tex_png']) load(`${name}_${part}`);
}

function load(key: string): void {
  if (resources.has(key)) resources.load(key, () => {});
}
