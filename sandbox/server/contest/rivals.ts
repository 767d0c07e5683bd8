import { WarType } from '../../../src/battle/WarType';
import { type Duellist, lordOf } from '../battle/fight';
import { guardsOf, type LineUp, lineUpOf, teamOf } from '../battle/lineups';
import { heroRecord, strengthOf } from '../heroes/power';
import { heroes } from '../heroes/roster';
import type { Player } from '../Player';

const TEAMS = [1, 2, 3];

/** The player's heroes in each of the three teams, with their places. */
function teamsOf(player: Player, type: number) {
  return TEAMS.map((num) => placedIn(player, lineUpOf(player, type, num)));
}

function placedIn(player: Player, lineUp: LineUp) {
  return Object.entries(lineUp).flatMap(([place, id]) => {
    const hero = heroes(player).find((one) => one.id === id);
    return hero ? [{ place: Number(place), hero }] : [];
  });
}

/** A player's side in a duel of three teams. With `needsAll` a missing team is refused, otherwise it is left out. */
export function armed(player: Player, type: number, needsAll = true): Duellist {
  const nums = TEAMS.filter((num) => needsAll || Object.keys(lineUpOf(player, type, num)).length > 0);
  const teams = nums.map((num) => teamOf(player, type, num));
  return { lord: lordOf(player), teams: teams.length > 0 ? teams : [guardsOf(player, WarType.TYPE1)] };
}

export const powerIn = (player: Player, type: number) =>
  teamsOf(player, type)
    .flat()
    .reduce((sum, { hero }) => sum + strengthOf(player, hero).fighting, 0);

/** The enemy's half of a line-up screen: one of the rival's teams. */
export function rivalNotes(rival: Player, type: number, num: number) {
  const team = teamsOf(rival, type)[num - 1] ?? [];
  return {
    defInfo: Object.fromEntries(
      team.map(({ place, hero }) => [place, { id: hero.heroId, model: hero.model }]),
    ),
    fighting: powerIn(rival, type),
  };
}

/** All three teams, for the popup that lists them. */
export const teamInfo = (player: Player, type: number) =>
  Object.fromEntries(
    teamsOf(player, type).map((team, i) => [
      i + 1,
      team.map(({ place, hero }) => ({ ...heroRecord(player, hero), teamPos: place })),
    ]),
  );

/** How many servers make a zone. */
export const SERVERS = 20;

/**
 * How a player shows in contests between servers. Neighbours stand in for the players of other zones, where servers
 * have higher numbers.
 */
export const faceOf = ({ pid, name, msid, level, pictureId, titleId }: Player, zone = 1) => ({
  pid,
  name,
  sid: msid + (zone - 1) * SERVERS,
  level,
  pictureId,
  titleId,
});
