import type { End, Lord, ReportItem } from '../../../src/battle/report/reportItems';
import { afterAnswer } from '../allOrNothing';
import { did } from '../deeds';
import type { Feature } from '../Feature';
import { gain } from '../goods';
import { type Player, playerState } from '../Player';
import { Field } from './Field';
import type { Fighter } from './fighters';
import { Unit } from './Unit';

/** How a fighter came out of a battle. */
export interface Standing extends Pick<Unit, 'fighter' | 'before' | 'most' | 'damage' | 'healing'> {
  after: number;
}

export interface Battle {
  won: boolean;
  wavesWon: number;
  /** In a duel, whether each of the first side's teams has won. */
  rounds: boolean[];
  /** What the client plays, except the end. */
  report: ReportItem[];
  /** The player's side comes first. */
  sides: [Standing[], Standing[]];
}

/** A team against one wave of enemies after another. */
export function fight(
  team: readonly Fighter[],
  waves: readonly (readonly Fighter[])[],
  lords?: Partial<Lord>[],
): Battle {
  const own = team.map((fighter) => new Unit(fighter, 0));
  const enemies = waves.map((wave) => wave.map((fighter) => new Unit(fighter, 1)));
  const field = new Field(own, lords);
  const lost = enemies.findIndex((wave) => !field.meet(wave));
  const won = lost < 0;
  const sides = [own, enemies.flat()].map((units) => units.map(standing)) as Battle['sides'];
  return { won, wavesWon: won ? waves.length : lost, rounds: [won], report: field.report, sides };
}

function standing({ fighter, before, hp, most, damage, healing }: Unit): Standing {
  return { fighter, before, after: hp, most, damage, healing };
}

/** One side of a duel, with one to three teams. */
export interface Duellist {
  lord: Lord;
  teams: Fighter[][];
}

/** Player against player: first team against first team, and so on. The side that wins more of these rounds wins. */
export function duel(a: Duellist, b: Duellist): Battle {
  const rounds = a.teams.map((team, i) => fight(team, [b.teams[i] ?? []], [a.lord, b.lord]));
  const wins = rounds.filter(({ won }) => won).length;
  return {
    won: wins * 2 > rounds.length,
    wavesWon: wins,
    rounds: rounds.map(({ won }) => won),
    report: rounds.flatMap(({ report }) => report),
    sides: [rounds.flatMap(({ sides }) => sides[0]), rounds.flatMap(({ sides }) => sides[1])],
  };
}

/** The end of a battle, for the client to play. Only battles of several teams have `points`. */
export function endOf({ won, rounds }: Battle, rewards = '', points = 0): End {
  const extData = [points, ...rounds.map((one) => (one ? 0 : 1))].join(';');
  return { type: 3, result: won ? 0 : 1, rewards: won ? rewards : '', extData };
}

export function lordOf({ pid, name, level, pictureId, titleId }: Player): Lord {
  return { roleid: pid, name, level, pictureId, titleId };
}

/** What a player gets after watching a battle. */
interface Outcome {
  /** Reward string for a victory. */
  prize?: string;
  /** Reward string for taking part, won or lost. It takes the place of `prize`. */
  pay?: string;
  points?: number;
  /**
   * Runs when the player has seen the end. What only one player can hold must be given out before that, because
   * others fight meanwhile.
   */
  seen?(won: boolean): void;
}

/**
 * The battle that a player is watching. Its rewards are given when the player has seen the end, however long that
 * takes, or when the connection breaks.
 */
interface Watched {
  end: End;
  finish(): void;
}

const watched = playerState(() => ({ battle: undefined as Watched | undefined, speed: 1 }));

/**
 * Answers the request that starts a battle:
 *
 *     WAR_BOSS(player) {
 *       const battle = fight(teamOf(player, 1), wavesOf(stage.monster_group), [lordOf(player)]);
 *       beginFight(player, 1, battle, { prize: stage.exp_reward, seen: (won) => won && player.dungeonId++ });
 *       return {};
 *     }
 *
 * The function that it returns tells whether the player is still watching.
 */
export function beginFight(
  player: Player,
  type: number,
  battle: Battle,
  outcome: Outcome = {},
): () => boolean {
  const { prize = '', pay, points, seen } = outcome;
  const end = { ...endOf(battle, prize, points), ...(pay && { rewards: pay }) };
  const state = watched(player);
  const here: Watched = {
    end,
    finish() {
      state.battle = undefined;
      if (end.rewards) gain(player, end.rewards.replace('#', ';'));
      if (battle.won) did(player, `win.${type}`);
      seen?.(battle.won);
    },
  };
  state.battle = here;
  afterAnswer(() => player.push(1100, [...battle.report, end]));
  return () => state.battle === here;
}

/** How players watch their battles. */
export const feature: Feature = {
  left: (player) => watched(player).battle?.finish(),
  replies: {
    /** The player skips to the end. */
    WAR_PASS(player) {
      const { battle } = watched(player);
      battle?.finish();
      if (battle) player.push(1102, battle.end);
    },
    /** The client is showing the result. */
    WAR_ZHANBAOEND(player) {
      watched(player).battle?.finish();
      return {};
    },
    /** The player leaves. Before the end this brings nothing. */
    WAR_EXIT(player) {
      watched(player).battle = undefined;
      player.push(6024, [{ type: 'dungeonId', number: player.dungeonId }]);
      return {};
    },
    WAR_ZHDBEISUCHAX: (player) => ({ quick: watched(player).speed }),
    WAR_ZHDBEISUBAOCUN(player, { quick }: { quick: number }) {
      watched(player).speed = Math.min(3, Math.max(1, Math.floor(quick) || 1));
      return {};
    },
    /** The client makes up its own idle battles. */
    WAR_HANG_UP: () => [],
  },
};
