import { WarType } from '../../../src/battle/WarType';
import { readRows } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { attempt } from '../attempts';
import { beginFight, duel, lordOf } from '../battle/fight';
import { guards, guardsOf, lineUpOf, saveLineUp, teamOf } from '../battle/lineups';
import { atMidnight, day } from '../clock';
import { type Feature, refuse, when } from '../Feature';
import { gain } from '../goods';
import { strengthOf } from '../heroes/power';
import { grownHero, heroes } from '../heroes/roster';
import { log, logNews, logOwn } from '../log';
import { neighbours } from '../neighbours';
import { Player, playerState } from '../Player';
import { billOf, type Ranked } from '../rankings';
import { sendMail } from '../social/mail';
import { profileParts } from '../social/profiles';
import { earned } from '../tasks/titles';

const ATTEMPTS = 10;
const RANKING = 2;
/** Newcomers start here. Places beyond `LAST` are not listed. */
const START = 2400;
const LAST = 2000;
const BETTER = 3;
const VETERAN = 37;

const LOG = 25;
/** Lines of the log. The first two are for everybody, the others for the player who was attacked. */
const Line = { won: 1, lost: 2, beaten: 3, defended: 4 };
const REWARD_MAIL = 251;
const MOVED = 100403;

const names = readRows('namedata');
const lords = readRows('hero_list');

/** Players by place. An empty place belongs to a made-up player, who is created when the place is first needed. */
const ladder = shared(new Map<number, Player>());
const places = shared(new Map<Player, number>());
const state = playerState(() => ({
  best: 0,
  /** The opponents that the player has been shown since the last fight, with their places at that time. */
  offered: new Map<Player, number>(),
}));

function put(player: Player, place: number): void {
  ladder.set(place, player);
  places.set(player, place);
}
for (const [i, player] of neighbours.entries()) put(player, i + 1);

const STRONGEST = 40;
/**
 * Level of the last players in the ladder. Newcomers bring heroes of level 6, and should beat some of those before
 * them.
 */
const WEAKEST = 3;

/** A made-up player with five heroes. They get weaker down the ladder, but hardly any weaker near its end. */
function filler(place: number): Player {
  const player = new Player(100_000 + place, '');
  const height = (START - place) / (START - neighbours.length);
  const level = Math.round(WEAKEST + (STRONGEST - WEAKEST) * Math.max(0, height) ** 2);
  const given = (at: number) => names[at % names.length]?.[place % 3 ? 'male' : 'female'];
  const name = `${names[(place * 7) % names.length]?.lastname}${given(place)}${given(Math.floor(place / 5))}`;
  Object.assign(player, { level, name });
  const own = Array.from({ length: 5 }, (_, k) => {
    const heroId = Number(lords[(place * 3 + k * 7) % lords.length]?.id);
    return grownHero(heroId, Math.max(1, level - k), level > 25 ? 2 : 1, k + 1);
  });
  heroes(player).splice(0, Infinity, ...own);
  // One in six shows a portrait of their own, the others one of their heroes.
  if (place % 6) player.portrait = own[place % own.length]!.model;
  saveLineUp(player, WarType.TYPE30, Object.fromEntries(own.map(({ id }, k) => [k + 1, id])));
  put(player, place);
  return player;
}

const playerAt = (place: number) => ladder.get(place) ?? filler(place);

export function placeOf(player: Player): number {
  const known = places.get(player);
  if (known) return known;
  let place = START;
  while (ladder.has(place)) place++;
  put(player, place);
  return place;
}

function swap(player: Player, place: number): void {
  const other = playerAt(place);
  const before = placeOf(player);
  put(player, place);
  put(other, before);
}

const defenders = (player: Player) => guards(player, WarType.TYPE30);

export const defencePower = (player: Player) =>
  defenders(player).reduce((sum, [, hero]) => sum + strengthOf(player, hero).fighting, 0);

function gladiator(player: Player) {
  const { pid, name, pictureId, level, titleId } = player;
  const rank = placeOf(player);
  const team = defenders(player).map(([place, { heroId, model }]) => [place, { heroId, modelId: model }]);
  return {
    pid,
    name,
    rank,
    pictureId,
    level,
    title: titleId,
    fighting: defencePower(player),
    // One opponent in ten does not fight today, and can only be swept.
    lable: (pid + day()) % 10 === 3,
    posHeroIdMap: Object.fromEntries(team),
  };
}

/** Three random players who stand better, and the next one behind the player. */
function opponents(player: Player): Player[] {
  const place = placeOf(player);
  const chosen = new Set<number>();
  const least = Math.max(1, Math.floor(place * 0.7));
  const most = Math.max(least, Math.min(place - 1, Math.floor(place * 0.95)));
  for (let i = 0; i < 20 && chosen.size < BETTER; i++)
    chosen.add(least + Math.floor(Math.random() * (most - least + 1)));
  for (let next = place - 1; next > 0 && chosen.size < BETTER; next--) chosen.add(next);
  chosen.delete(place);
  for (let next = place + 1; chosen.size <= BETTER; next++) chosen.add(next);
  return [...chosen].map(playerAt);
}

const bandOf = (place: number) =>
  readRows('wf_jjc_tt').find((row) => Number(row.grade_min) <= place && Number(row.grade_max) >= place);

/** Gold for a climb: the more places, and the higher up, the more. */
const goldFor = (from: number, to: number) => Math.min(500, Math.ceil((30 * (from - to)) / Math.sqrt(from)));

/**
 * Gives the player the new place and its gold before they watch the battle. Otherwise another player could take the
 * place meanwhile.
 */
function climb(player: Player, place: number): void {
  const own = state(player);
  const best = own.best || placeOf(player);
  swap(player, place);
  if (place >= best) return;
  own.best = place;
  const gold = goldFor(best, place);
  gain(player, `[gold:0:${gold}]`);
  // The result page shows the climb.
  player.push(2506, { curRank: place, hrank: best, gold });
}

for (const [title, place] of [
  [9, 1],
  [10, 10],
  [11, 50],
] as const)
  earned[title] = (player) => placeOf(player) <= place;

atMidnight(() => {
  for (const [player, place] of places) {
    const band = player.account && !neighbours.includes(player) && bandOf(place);
    if (band) sendMail(player, REWARD_MAIL, band.reward, `${place}`);
  }
});

profileParts.push((player) => {
  const place = placeOf(player);
  return { arena: place > LAST ? 0 : place };
});

function ranking(player: Player) {
  const ranked = (one: Player): Ranked => ({ player: one, rank: placeOf(one), value: defencePower(one) });
  const own = ranked(player);
  const ranks = Array.from({ length: 50 }, (_, i) => billOf(ranked(playerAt(i + 1))));
  return { ranks, rankUser: billOf({ ...own, rank: own.rank > LAST ? 0 : own.rank }) };
}

/** The arena: one ladder for everybody. Beating a better player swaps the two places. */
export const feature: Feature = {
  veteran(player) {
    // The veteran only pushes down made-up players. Nobody who plays loses a place.
    let mover: Player | undefined = player;
    for (let place = VETERAN; mover; place++) {
      const holder = ladder.get(place);
      if (holder?.lastLogin) continue;
      put(mover, place);
      mover = holder;
    }
    state(player).best = placeOf(player);
    for (const _ of [1, 2]) attempt(player, 'vip_permission', ATTEMPTS);
  },
  replies: {
    ARENA_INFO(player) {
      const isReady = Object.keys(lineUpOf(player, WarType.TYPE30)).length > 0;
      const offered = opponents(player);
      // The player may still prepare a fight against somebody shown before.
      for (const one of offered) state(player).offered.set(one, placeOf(one));
      return {
        firstName: playerAt(1).name,
        curRank: placeOf(player),
        battleStatusType: isReady ? 1 : 0,
        fighting: isReady ? defencePower(player) : 0,
        gladiators: offered.map(gladiator),
      };
    },
    ARENA_CHALLEGE(player, { rank, pid }: { rank: number; pid: number }) {
      const other = playerAt(rank);
      const before = placeOf(player);
      const isOffered = other.pid === Number(pid) && state(player).offered.get(other) === rank;
      // One of the two may have moved since the opponent was shown.
      if (!isOffered || rank >= before) refuse(MOVED);
      state(player).offered.clear();
      const own = { lord: lordOf(player), teams: [teamOf(player, WarType.TYPE6)] };
      const battle = duel(own, { lord: lordOf(other), teams: [guardsOf(other, WarType.TYPE30)] });
      attempt(player, 'vip_permission', ATTEMPTS);
      log(player, LOG, battle.won ? Line.won : Line.lost, player.name, other.name, rank);
      if (battle.won) {
        climb(player, rank);
        logNews(other, LOG, Line.beaten, player.name, before);
      } else logOwn(other, LOG, Line.defended, player.name);
      beginFight(player, WarType.TYPE6, battle, { prize: '[renown:0:40]' });
      return {};
    },
    ARENA_SWEEP(player) {
      attempt(player, 'vip_permission', ATTEMPTS);
      const award = '[renown:0:20];[copper:0:3000]';
      gain(player, award);
      return { award };
    },
    WAR_RANK: when(
      ({ type }: { type: number }) => type === RANKING,
      (player) => ranking(player),
    ),
  },
};
