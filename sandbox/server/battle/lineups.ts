import { TEAMS, WarType } from '../../../src/battle/WarType';
import { findRow } from '../../tables/pack';
import { type Feature, refuse } from '../Feature';
import { type Hero, heroes } from '../heroes/roster';
import { type Player, playerState } from '../Player';
import { type Fighter, heroFighter, spotOf } from './fighters';

/** Hero ids by place, 1 to 10. In the realm they are the ids of the hero table, elsewhere the heroes' own ids. */
export type LineUp = Record<number, number>;

const NOBODY = 1457;
const NOT_HIS = 100325;
const CAPTURES = 12;
const REALM = [9, 10];
const BOSS_ROOM = 28;
/** Until the player has lined up a team for these battles, the campaign's team fights them. */
const LIKE_CAMPAIGN: readonly number[] = [WarType.TYPE4, WarType.TYPE6];

/** There are two columns of five places, in a boss room of six. */
export const isPlace = (place: number, type = 0) =>
  Number.isInteger(place) && place > 0 && place <= (type === BOSS_ROOM ? 12 : 10);

/** The places of a player's first six heroes. */
const PLACES = [3, 1, 5, 7, 9, 2];

const saved = playerState(() => new Map<string, LineUp>());

/**
 * Each battle type has one team. Some types have several, one for each `num`: a stage, a post, a team or the size of
 * the room. In all others `num` is only the number of places.
 */
function key(type: number, num = 0): string {
  return [CAPTURES, BOSS_ROOM, ...REALM, ...TEAMS].includes(type) ? `${type} ${num}` : `${type}`;
}

/**
 * Some battles at sea and in the woods have fewer places than others. Heroes who find no place drop out of the team.
 */
function cutDown(player: Player, type: number, num: number): void {
  const team = Object.entries(lineUpOf(player, type));
  if ([WarType.TYPE14, WarType.TYPE29].includes(type) && team.length > num)
    saveLineUp(player, type, Object.fromEntries(team.slice(0, num)));
}

/** The team for the campaign before the player has lined up any: the best heroes, as many as the stage has places. */
function firstLineUp(player: Player): LineUp {
  const places = Number(findRow('battle', { id: player.dungeonId })?.pre_type ?? PLACES.length);
  const team = [...heroes(player)].sort((a, b) => b.quality - a.quality);
  return Object.fromEntries(
    PLACES.slice(0, places).flatMap((place, i) => (team[i] ? [[place, team[i].id]] : [])),
  );
}

export function lineUpOf(player: Player, type: number, num?: number): LineUp {
  const own = saved(player).get(key(type, num));
  if (own) return own;
  if (type === WarType.TYPE1) return firstLineUp(player);
  return LIKE_CAMPAIGN.includes(type) ? lineUpOf(player, WarType.TYPE1) : {};
}

export function saveLineUp(player: Player, type: number, lineUp: LineUp, num?: number): void {
  saved(player).set(key(type, num), lineUp);
}

function heroesOf(player: Player, type: number, lineUp: LineUp): [place: number, hero: Hero][] {
  const id = REALM.includes(type) ? 'heroId' : 'id';
  return Object.entries(lineUp).flatMap(([place, wanted]) => {
    const hero = heroes(player).find((one) => one[id] === wanted);
    return hero ? [[Number(place), hero] as [number, Hero]] : [];
  });
}

/**
 * Notes each hero's place in the campaign's team. Other players see this team on the player's card. If it is empty,
 * they still see the last one.
 */
export function keepTeam(player: Player): void {
  const team = heroesOf(player, WarType.TYPE1, lineUpOf(player, WarType.TYPE1)).map(([, hero]) => hero);
  if (team.length === 0) return;
  for (const hero of heroes(player)) hero.teamPos = team.indexOf(hero) + 1;
}

/** The team that the player has lined up for a battle, ready to fight. Refuses an empty one. */
export function teamOf(player: Player, type: number, num?: number): Fighter[] {
  const team = heroesOf(player, type, lineUpOf(player, type, num));
  if (team.length === 0) refuse(NOBODY);
  return team.map(([place, hero]) => heroFighter(player, hero, spotOf(place, type === BOSS_ROOM ? 6 : 5)));
}

/** The heroes who fight attackers: the player's team for defence, or else the campaign's, or else the best heroes. */
export function guards(player: Player, type: number): [place: number, hero: Hero][] {
  const teams = [lineUpOf(player, type), lineUpOf(player, WarType.TYPE1), firstLineUp(player)];
  return teams.map((team) => heroesOf(player, type, team)).find((team) => team.length > 0) ?? [];
}

/** Like `guards`, but ready to fight. */
export const guardsOf = (player: Player, type: number): Fighter[] =>
  guards(player, type).map(([place, hero]) => heroFighter(player, hero, spotOf(place)));

/** Takes heroes that the player no longer has out of all teams. */
export function tidyTeams(player: Player): void {
  for (const [name, lineUp] of saved(player)) {
    const left = heroesOf(player, Number.parseInt(name, 10), lineUp).map(([place]) => [place, lineUp[place]]);
    saved(player).set(name, Object.fromEntries(left));
  }
}

/**
 * Functions that add to what a line-up screen is told, such as the enemy. The feature that owns the battle type adds
 * its own.
 */
export const lineUpNotes: Partial<
  Record<number, (player: Player, num: number, params: unknown[]) => object>
> = {};

/**
 * Functions that run before a new line-up is saved, and can refuse it. The feature that owns the battle type adds its
 * own.
 */
export const lineUpTakers: Partial<Record<number, (player: Player, lineUp: LineUp, asked: Asked) => void>> =
  {};

interface Asked {
  type: number;
  num: number;
  /** Hired troops by place, in the realm. */
  npcArmy?: LineUp;
}

/** Where heroes stand in each kind of battle. */
export const feature: Feature = {
  veteran(player) {
    const team = heroes(player).filter(({ teamPos }) => teamPos > 0);
    saveLineUp(player, WarType.TYPE1, Object.fromEntries(team.map(({ id }, i) => [PLACES[i], id])));
  },
  replies: {
    FORMATION_INFO(player, { type, num, params = [] }: Asked & { params?: unknown[] }) {
      cutDown(player, type, num);
      if (type === WarType.TYPE1) keepTeam(player);
      const hasTeams = TEAMS.includes(type);
      const teams = hasTeams ? [1, 2, 3].map((team) => lineUpOf(player, type, team)) : [];
      const elsewhere = teams.filter((_, i) => i !== num - 1);
      return {
        army: lineUpOf(player, type, num),
        armyState: teams.map((team) => (Object.keys(team).length > 0 ? 1 : 0)),
        useHeroIds: elsewhere.flatMap((team) => heroesOf(player, type, team).map(([, { heroId }]) => heroId)),
        ...lineUpNotes[type]?.(player, num, params),
      };
    },
    FORMATION_ON(player, { army, ...asked }: Asked & { army: LineUp }) {
      const { type, num } = asked;
      const placed = Object.values(army);
      const isHis = heroesOf(player, type, army).length === placed.length;
      // Other players can meet this team, even while its owner is away. So all its places must exist.
      const stands = Object.keys({ ...army, ...asked.npcArmy }).every((place) =>
        isPlace(Number(place), type),
      );
      if (!isHis || !stands || new Set(placed).size < placed.length) refuse(NOT_HIS);
      lineUpTakers[type]?.(player, army, asked);
      saveLineUp(player, type, army, num);
      if (type === WarType.TYPE1) keepTeam(player);
      return {};
    },
    FORMATION_CHANGE_TEAM(player, { type, num1, num2 }: { type: number; num1: number; num2: number }) {
      const [one, other] = [lineUpOf(player, type, num1), lineUpOf(player, type, num2)];
      saveLineUp(player, type, other, num1);
      saveLineUp(player, type, one, num2);
      return {};
    },
  },
};
