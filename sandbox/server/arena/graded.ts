/*
 * Runs a contest in which a player fights three drawn neighbours for points, apart from the places
 * of the arena ladder. ARENA_STEP_INFO draws the rivals when none is left to fight, and a
 * challenge is accepted only against one of them who is still `ahead`. The battle is decided
 * during the request, but the rival's status, the streak and the points change in the `seen`
 * callback. All of this lives in each player's `state`, which also supplies the grades shown for
 * neighbours.
 */
import { WarType } from '../../../src/battle/WarType';
import { findRow } from '../../tables/pack';
import { attempt } from '../attempts';
import { beginFight, duel, lordOf } from '../battle/fight';
import { guardsOf, teamOf } from '../battle/lineups';
import { type Feature, refuse } from '../Feature';
import { spend } from '../goods';
import { neighbours } from '../neighbours';
import { type Player, playerState } from '../Player';
import { profileParts } from '../social/profiles';
import { defencePower } from './arena';

const ATTEMPTS = 11;
const HIGHEST = 24;
const RIVALS = 3;
const POINTS = { won: 60, lost: 30 };
const REFRESH = '[gold:0:20]';
const MOVED = 100403;
/** The highest power in each zone. */
const ZONES = [50_000, 200_000, 500_000, 1_000_000, 99_999_999];

enum Status {
  ahead,
  beaten,
  lost,
}

interface Rival {
  player: Player;
  status: Status;
}

const state = playerState((player) => ({ ...begun(player), score: 0, streak: 0, rivals: [] as Rival[] }));

/** Neighbours are spread over all grades, the strongest in the highest. */
function begun(player: Player): { grade: number; star: number } {
  const i = neighbours.indexOf(player);
  // The index is below the number of neighbours, so the grade stays within 1 to 24, and index 0
  // gets 24. Everybody else starts at the bottom.
  return i < 0
    ? { grade: 1, star: 0 }
    : { grade: HIGHEST - Math.floor((i * HIGHEST) / neighbours.length), star: i % 3 };
}

const row = (grade: number) => findRow('wf_jjc_dw', { id: grade });

/**
 * Adds points, or takes them if negative. Enough points make a star, enough stars a grade. Below zero points the
 * player loses a star, or falls to the grade below.
 */
function score(player: Player, points: number): void {
  const own = state(player);
  own.score += points;
  // Read before the grade can change, so both branches below count with the limit of the old
  // grade. If it is 100, then 80 points and a win make 140, which leaves 40 and one more star.
  const most = Number(row(own.grade)?.point_max);
  if (own.score >= most) {
    own.score -= most;
    own.star++;
    // A star beyond the grade's number becomes the first star of the next grade. In the highest
    // grade there is no next one, so stars go on adding up.
    if (own.star > Number(row(own.grade)?.star) && own.grade < HIGHEST)
      Object.assign(own, { grade: own.grade + 1, star: 1 });
  } else if (own.score < 0) {
    // Must come before the star or grade is taken, because it asks whether there is anything left
    // to lose. With a limit of 100, 10 points and a defeat make -20, which becomes 80. At grade 1
    // without stars the score stops at 0.
    own.score = own.star > 0 || own.grade > 1 ? own.score + most : 0;
    if (own.star > 0) own.star--;
    else if (own.grade > 1) {
      own.grade--;
      // `row` now reads the lower grade, since the line above has already changed it.
      own.star = Number(row(own.grade)?.star) - 1;
    }
  }
}

/**
 * A limit belongs to its own zone: a power of exactly 50,000 gives index 0, and 50,001 gives 1.
 */
const zoneOf = (player: Player) => ZONES.findIndex((most) => defencePower(player) <= most);

/** Finds three opponents of about the player's power. */
function meet(player: Player): void {
  const own = defencePower(player);
  // The twelve nearest in power are put in random order and the first three taken, so that a new
  // draw can bring other rivals at the same power.
  const near = neighbours
    .filter((one) => one !== player)
    .map((one) => ({ one, gap: Math.abs(defencePower(one) - own) }))
    .sort((a, b) => a.gap - b.gap)
    .slice(0, 4 * RIVALS)
    .sort(() => Math.random() - 0.5);
  state(player).rivals = near.slice(0, RIVALS).map(({ one }) => ({ player: one, status: Status.ahead }));
}

function gladiator(player: Player) {
  const { grade, star } = state(player);
  const { pid, name, level, pictureId } = player;
  return { pid, name, level, pictureId, fighting: defencePower(player), gradingId: grade, star };
}

const challenges = (player: Player) =>
  state(player).rivals.map(({ player: rival, status }) => ({ ...gladiator(rival), status }));

profileParts.push((player) => {
  const { grade, star, score: points } = state(player);
  return { dan: grade > 1 || star > 0 || points > 0 ? grade : 0 };
});

/** Battles for stars, which add up to grades. A defeat costs points. */
export const feature: Feature = {
  veteran(player) {
    Object.assign(state(player), { grade: 11, star: 3, score: 250 });
  },
  replies: {
    ARENA_STEP_INFO(player) {
      const own = state(player);
      // `every` is also true for an empty list, so the first visit draws rivals too.
      if (own.rivals.every(({ status }) => status !== Status.ahead)) meet(player);
      // The index counts from 0, the answer from 1: a power of 120,000 gives zone 2 with the range
      // 50000;200000.
      const zone = zoneOf(player);
      return {
        gradingId: own.grade,
        star: own.star,
        starScore: own.score,
        start: 0,
        winStreakCnt: own.streak,
        zone: zone + 1,
        zoneRange: `${ZONES[zone - 1] ?? 0};${ZONES[zone]}`,
        ranks: neighbours.slice(0, RIVALS).map((one, i) => ({ ...gladiator(one), rank: i + 1 })),
        challenges: challenges(player),
      };
    },
    ARENA_STEP_CHALLEGE(player, { pid }: { pid: number }) {
      const rival = state(player).rivals.find((one) => one.player.pid === Number(pid));
      // A rival who was beaten or has won cannot be challenged again until a new draw.
      if (!rival || rival.status !== Status.ahead) refuse(MOVED);
      const teams = [teamOf(player, WarType.TYPE1)];
      const other = { lord: lordOf(rival.player), teams: [guardsOf(rival.player, WarType.TYPE30)] };
      const battle = duel({ lord: lordOf(player), teams }, other);
      attempt(player, 'vip_permission', ATTEMPTS);
      beginFight(player, WarType.TYPE7, battle, {
        prize: '[renown:0:20]',
        // Keeps hold of the rival found above instead of searching the list again. A win adds 60
        // points, a defeat takes 30 and ends the streak.
        seen(won) {
          rival.status = won ? Status.beaten : Status.lost;
          state(player).streak = won ? state(player).streak + 1 : 0;
          score(player, won ? POINTS.won : -POINTS.lost);
        },
      });
      return {};
    },
    // Replaces all three rivals, including those already fought, and keeps score and streak.
    ARENA_STEP_REFRESH(player) {
      spend(player, REFRESH);
      meet(player);
      return challenges(player);
    },
  },
};
