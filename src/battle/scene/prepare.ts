import { SkillDefinition } from '../../core/tables/SkillDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { resources } from '../../engine';
import { clipFiles, loadAll } from '../../ui/anim/loadAll';
import { BuffDefinition } from '../report/BuffDefinition';
import { WarData } from '../WarData';

/** Dust, blows and the ground of a great skill's name. */
const CLIPS = ['out', 'xiaoshi', 'shouji', 'die', 'heidi'];
/** What announces players who meet, or the first of their teams. */
const introOf = ({ isType13, isPvp }: WarData) => (isType13 ? ['fight1'] : isPvp ? ['zhandou', 'vsmc'] : []);
const FONTS = [1, 2, 3, 4, 6, 7];

/** Loads what every battle shows, while the land comes: dust that rises when everybody stands is none. */
export function prepareField(): void {
  for (const name of CLIPS) loadClip(name);
  for (const name of introOf(WarData.instance)) loadClip(name);
  if (WarData.instance.isType13) for (const fight of [2, 3]) loadClip(`fight${fight}`);
  for (const font of FONTS) load(`font${font}_fnt`);
}

type Fighter = Pick<UnitVo, 'pic' | 'skill' | 'skill_hero'>;

/** Runs `then` when the figures of those who come can be seen, and what announces them. What they do comes after that. */
export function gather(fighters: readonly Fighter[], then: () => void): void {
  const intro = introOf(WarData.instance).flatMap(filesOf);
  loadAll([...fighters.flatMap(({ pic }) => clipFiles(pic)), ...intro], then, true);
  prepare(...fighters);
}

/**
 * Loads what fighters and their skills look like, while they come onto the field or the player still lines up: a blow is
 * over before it could be fetched. The great skills come last.
 */
export function prepare(...fighters: readonly Fighter[]): void {
  for (const { pic } of fighters) loadClip(pic);
  for (const { skill } of fighters) loadSkill(skill);
  for (const { pic, skill_hero } of fighters) {
    if (!skill_hero) continue;
    loadSkill(skill_hero);
    for (const part of [5, 6]) load(`${pic}_${part}_png`);
  }
}

function loadSkill(id: number): void {
  if (!id) return;
  const look = SkillDefinition.instance.row(id);
  const buff = BuffDefinition.instance.row(look.buff_id);
  for (const clip of [look.pic, look.hit_eff, look.start_eff, buff.pic]) loadClip(clip);
}

/** A figure's name is also that of a portrait, which does not show here. */
const filesOf = (name: string) =>
  resources.has(`${name}_ske_json`) ? clipFiles(name) : [`${name}_json`, `${name}_png`];

function loadClip(name: string): void {
  if (name) for (const key of filesOf(name)) load(key);
}

function load(key: string): void {
  if (resources.has(key)) resources.load(key, () => {});
}
