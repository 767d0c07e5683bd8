import { SkillDefinition } from '../../core/tables/SkillDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { resources } from '../../engine';
import { clipFiles, loadAll } from '../../ui/anim/loadAll';
import { BuffDefinition } from '../report/BuffDefinition';
import { WarData } from '../WarData';

/** Clips of every battle: dust, hits, death, and the ground behind a great skill's name. */
const CLIPS = ['out', 'xiaoshi', 'shouji', 'die', 'heidi'];
/** Clips that introduce two players, or the first of several teams. */
const introOf = ({ isType13, isPvp }: WarData) => (isType13 ? ['fight1'] : isPvp ? ['zhandou', 'vsmc'] : []);
const FONTS = [1, 2, 3, 4, 6, 7];

/**
 * Loads the clips that every battle needs while the map is loading. Dust that arrives after the fighters have landed
 * would never be seen.
 */
export function prepareField(): void {
  for (const name of CLIPS) loadClip(name);
  for (const name of introOf(WarData.instance)) loadClip(name);
  if (WarData.instance.isType13) for (const fight of [2, 3]) loadClip(`fight${fight}`);
  for (const font of FONTS) load(`font${font}_fnt`);
}

type Fighter = Pick<UnitVo, 'pic' | 'skill' | 'skill_hero'>;

/** Runs `then` once the fighters' figures and their introduction have loaded. Their skills load after that. */
export function gather(fighters: readonly Fighter[], then: () => void): void {
  const intro = introOf(WarData.instance).flatMap(filesOf);
  loadAll([...fighters.flatMap(({ pic }) => clipFiles(pic)), ...intro], then, true);
  prepare(...fighters);
}

/**
 * Loads the figures and skills of fighters, while they enter the field or the player still lines up. A blow is over
 * too soon for its pictures to load during the battle. Great skills come last.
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

/** Files of a clip. A figure shares its name with a portrait, which is not needed here. */
const filesOf = (name: string) =>
  resources.has(`${name}_ske_json`) ? clipFiles(name) : [`${name}_json`, `${name}_png`];

function loadClip(name: string): void {
  if (name) for (const key of filesOf(name)) load(key);
}

function load(key: string): void {
  if (resources.has(key)) resources.load(key, () => {});
}
