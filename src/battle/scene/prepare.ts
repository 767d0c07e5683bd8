import { SkillDefinition } from '../../core/tables/SkillDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { resources } from '../../engine';
import { BuffDefinition } from '../report/BuffDefinition';
import { WarData } from '../WarData';

/** Dust, blows and the ground of a great skill's name. */
const CLIPS = ['out', 'xiaoshi', 'shouji', 'die', 'heidi'];
/** Players meet. */
const INTRO = ['zhandou', 'vsmc'];
const FONTS = [1, 2, 3, 4, 6, 7];

/** Loads what every battle shows, while the land comes: dust that rises when everybody stands is none. */
export function prepareField(): void {
  for (const name of CLIPS) loadClip(name);
  if (WarData.instance.isType13) for (const fight of [1, 2, 3]) loadClip(`fight${fight}`);
  else if (WarData.instance.isPvp) for (const name of INTRO) loadClip(name);
  for (const font of FONTS) load(`font${font}_fnt`);
}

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
    const buff = BuffDefinition.instance.row(look.buff_id);
    for (const clip of [look.pic, look.hit_eff, look.start_eff, buff.pic]) loadClip(clip);
  }
}

function loadClip(name: string): void {
  if (!name) return;
  for (const part of ['json', 'png', 'ske_json', 'tex_json', 'tex_png']) load(`${name}_${part}`);
}

function load(key: string): void {
  if (resources.has(key)) resources.load(key, () => {});
}
