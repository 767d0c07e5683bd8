import { WarType } from '../../src/battle/WarType';
import { REGION } from '../account/servers';
import { readRows } from '../tables/pack';
import { saveLineUp } from './battle/lineups';
import { grownHero, type Hero, heroes } from './heroes/roster';
import { FOREVER } from './heroes/skins';
import { type Player, players } from './Player';

const COUNT = 60;
const HEROES = 15;
const TEAM = 5;
const GUILDS = ['青龙会', '白虎堂', '朱雀阁', '玄武营', ''];
/** Battles for which three teams are lined up in defence, and those with one team. */
const TEAMS = [WarType.TYPE13, WarType.TYPE23];
const DEFENCES = [WarType.TYPE10, WarType.TYPE30, 113];

const names = readRows('namedata');
const lords = readRows('hero_list');
const skins = readRows('hero_skin');

/** Makes one of the neighbours. All about them follows from the number `i`, so it is the same at each start. */
function neighbour(i: number): Player {
  const player = players.add(`neighbour${i + 1}`);
  const isLady = i % 3 === 1;
  const given = (at: number) => names[at % names.length]?.[isLady ? 'female' : 'male'] ?? '';
  const level = 80 - i;
  Object.assign(player, {
    name: `${names[(i * 7) % names.length]?.lastname}${given(i)}${given(i + 5 + Math.floor(i / 30))}`,
    level,
    vip: (i * 5) % 9,
    dungeonId: Math.max(1, Math.floor(1.85 * level) - (i % 4)),
    roleid: isLady ? 1 : 0,
    msid: REGION[i % REGION.length]!,
    guild: GUILDS[i % GUILDS.length],
    titleId: i < 12 ? 6 - Math.floor(i / 2) : 0,
  });
  arm(player, i);
  // One in eight has their own portrait, and all others that of one of their heroes.
  if (i % 8 !== 5) player.portrait = dressed(heroes(player)[(i * 4) % HEROES], i);
  return player;
}

/** Every second neighbour's hero gets the best skin that there is for it. Returns the skin that the hero wears. */
function dressed(hero: Hero | undefined, i: number): number {
  if (!hero) return 0;
  const skin = Number(skins.filter(({ hero_id }) => Number(hero_id) === hero.heroId).at(-1)?.id);
  if (i % 2) Object.assign(hero, { model: skin, skinTimeMap: { ...hero.skinTimeMap, [skin]: FOREVER } });
  return hero.model;
}

/** Gives a player fifteen heroes in three teams. They are stronger for players of a higher level. */
function arm(player: Player, i: number): void {
  const star = Math.max(1, 6 - Math.floor(i / 12));
  const own = Array.from({ length: HEROES }, (_, k) => {
    const heroId = Number(lords[(i * 3 + k * 7) % lords.length]?.id);
    return grownHero(heroId, Math.max(1, player.level - k), star, k < TEAM ? k + 1 : 0);
  });
  heroes(player).splice(0, Infinity, ...own);
  const team = (num: number) =>
    Object.fromEntries(own.slice((num - 1) * TEAM, num * TEAM).map(({ id }, k) => [k + 1, id]));
  for (const type of DEFENCES) saveLineUp(player, type, team(1));
  for (const type of TEAMS) for (const num of [1, 2, 3]) saveLineUp(player, type, team(num), num);
}

/**
 * Made-up players for friends, guilds, rankings and contests, the strongest first. They are like all other players,
 * but never online. Log in as "neighbour1" to see the game as one of them does.
 */
export const neighbours: readonly Player[] = Array.from({ length: COUNT }, (_, i) => neighbour(i));
