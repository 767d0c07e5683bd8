import { findRow, readRows } from '../../tables/pack';
import type { Player } from '../Player';
import { type Hero, heroes } from './roster';

/** Values by attribute code. Percentages are times 100. */
export type Attributes = Record<string, number>;

/**
 * What features give a hero, as an attribute string: "[att:100];[hp_percent:500]". Each adds its own:
 *
 *     shares.push((player, hero) => wornBy(player, hero).map(({ effect }) => effect).join(';'));
 *
 * and calls `tellHeroes` when it has changed, before it answers.
 */
export const shares: ((player: Player, hero: Hero) => string | undefined)[] = [
  (_, { quality, star }) => findRow('hero_star', { quality, star })?.effect,
  (_, { quality, stageList }) =>
    stageList.map((level) => findRow('hero_level_exp', { quality, level })?.evolve_effect).join(';'),
  (_, { model }) => findRow('hero_skin', { id: model })?.effect,
];

export function addEffect(sums: Attributes, effect = '', factor = 1): void {
  for (const [, code = '', value] of effect.matchAll(/\[(\w+):(-?[\d.]+)\]/g)) {
    sums[code] = (sums[code] ?? 0) + factor * Number(value);
  }
}

/** All attributes with which a hero fights, and the power that they add up to. */
export function strengthOf(player: Player, hero: Hero): { attributes: Attributes; fighting: number } {
  const row = findRow('hero_list', { id: hero.heroId });
  const born: Attributes = {};
  addEffect(born, row?.effect);
  const attributes = { ...born };
  // The table's values already include the first level.
  addEffect(attributes, levelEffect(hero.quality, hero.level));
  addEffect(attributes, levelEffect(Number(row?.quality), 1), -1);
  for (const share of shares) addEffect(attributes, share(player, hero));
  let fighting = 0;
  for (const { effect: code = '', fighting: weight, percent } of readRows('fighting')) {
    const value = Math.round((attributes[code] ?? 0) * (1 + (attributes[`${code}_percent`] ?? 0) / 10000));
    attributes[code] = value;
    // Rates that all heroes of this kind are born with do not count, because the power is to show what the player has
    // made of them.
    if (!code.endsWith('_percent'))
      fighting += Number(weight) * (value - (percent === '1' ? (born[code] ?? 0) : 0));
  }
  return { attributes, fighting: Math.floor(fighting) };
}

const levelEffect = (quality: number, level: number) =>
  findRow('hero_level_exp', { quality, level })?.level_effect;

/** The power of all heroes of a player, as the client adds it up. */
export function powerOf(player: Player): number {
  return heroes(player).reduce((sum, hero) => sum + strengthOf(player, hero).fighting, 0);
}

/** The client's fields for rates, with the attribute code of each. */
const RATES = {
  hitRate: 'hit',
  missRate: 'miss',
  crtRate: 'crt',
  crtDmgRate: 'cdmg',
  blockRate: 'block',
  blockDrRate: 'block_res',
  skillAddRate: 'skill_add',
  skillResRate: 'skill_res',
  leechRate: 'leech',
  healRate: 'heal',
  drRate: 'prd',
  mdrRate: 'mrd',
};

/** A hero as the client knows it. */
export function heroRecord(player: Player, hero: Hero) {
  const { attributes, fighting } = strengthOf(player, hero);
  const { att: atk, def, m_def, hp } = attributes;
  const awakenLv = hero.quality - Number(findRow('hero_list', { id: hero.heroId })?.quality);
  const rates = Object.fromEntries(
    Object.entries(RATES).map(([field, code]) => [field, attributes[code] ?? 0]),
  );
  return { ...hero, stages: hero.stageList.length, awakenLv, fighting, atk, def, m_def, hp, ...rates };
}

/**
 * Tells the client about heroes who are new or have changed. Call it before the answer, because the client looks them
 * up then.
 */
export function tellHeroes(player: Player, changed: readonly Hero[], newAdd: number[] = []): void {
  player.push(6002, { heroIdList: changed.map((hero) => heroRecord(player, hero)), newAdd });
}
