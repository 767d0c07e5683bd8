import { WarType } from '../../../src/battle/WarType';
import { DAY, HOUR, MINUTE } from '../../../src/core/time/units';
import { findRow, findRows, type Row, readRows } from '../../tables/pack';
import { sendForgotten, starts } from '../activities';
import { shared } from '../allOrNothing';
import { attempt } from '../attempts';
import { beginFight, duel, fight, lordOf } from '../battle/fight';
import { type Fighter, monsterFighter, spotOf, wavesOf } from '../battle/fighters';
import { type LineUp, lineUpNotes, lineUpOf, lineUpTakers, saveLineUp, teamOf } from '../battle/lineups';
import { at, midnight, now } from '../clock';
import { commands } from '../console';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, spend } from '../goods';
import { guildOf } from '../guild/guild';
import { strengthOf } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { log, logOwn } from '../log';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { payPlace, prizeOf } from '../prizes';
import { rankings, standings } from '../rankings';
import { seasons } from '../seasons';
import { tuning } from '../tuning';

const SEASON = 282;
/** The event that sells the season's packs. */
const PACKS = 283;
/** The first season is in its fourth day when the server starts. */
const PASSED = 3;
let begun = midnight(-PASSED);
starts[SEASON] = () => ({ startTime: begun });
/** The ranking that pays at the end of the season, by its number. */
const PRIZES = 1000;

const ATTACKS = 112;
const [HIRE, PAUSE] = [553, 554];
const [SAFE_FOR, REST] = [30 * MINUTE, 10 * MINUTE];
/** How many hourly incomes are kept for a player who does not collect them. */
const KEPT = 12;
/** `city_type` of villages. Each player takes them for themselves, and nobody attacks them there. */
const VILLAGE = '1';
const LORD = '1';
const LOG = 18;
const Line = { conquered: 1, appointed: 2, lost: 3, held: 4, failed: 5 };
const [CLOSED, SAFE, TOO_SOON, TIRED, NO_TROOPS, CHANGED] = [2811, 2810, 100413, 100414, 1358, 2812];
const { TYPE8: SIEGE, TYPE9: ATTACK, TYPE10: DEFENCE } = WarType;

interface Post {
  holder: Player;
  safeUntil: number;
}

/** The map is the same for all players: which cities are open, and who holds which post. */
const open = shared(new Set<number>());
const posts = shared(new Map<number, Post>());

const realm = playerState(() => ({
  villages: new Set<number>(),
  /** The city whose posts the player is looking at, and the posts that were defended when the client was last told. */
  viewed: 0,
  defended: new Set<number>(),
  /** Hired troops that wait, and those in the player's teams, by battle type and post. */
  stock: {} as Record<number, number>,
  troops: new Map<string, LineUp>(),
  tiredUntil: new Map<number, number>(),
  leftAt: new Map<number, number>(),
  incomes: 0,
  /** The renown that cities and posts have brought in this season. The ranking goes by it. */
  won: 0,
}));

const cityRow = (id: number | string = 0): Row => findRow('city_main', { id }) ?? refuse(CLOSED);
const postRow = (id: number): Row => findRow('city_official', { id }) ?? refuse(CLOSED);
const cityOf = (post: number) => Number(postRow(post).city_id);
const postsOf = (city: number) => findRows('city_official', { city_id: city }).map(({ id }) => Number(id));
const lordPost = (city: number) =>
  Number(findRow('city_official', { city_id: city, official_type: LORD })?.id);
const isVillage = (city: number) => cityRow(city).city_type === VILLAGE;
const isOpenTo = (player: Player, city: number) => open.has(city) || realm(player).villages.has(city);

/** Gives the player what the realm brings. Renown from elsewhere, such as the arena, does not count in the ranking. */
function reward(player: Player, goods: string): void {
  noteRenown(player, goods);
  gain(player, goods);
}

function noteRenown(player: Player, goods: string): void {
  realm(player).won += Number(/\[renown:0:(\d+)/.exec(goods)?.[1] ?? 0);
}

const isPlayed = (player?: Player) => !!player?.lastLogin;

/** The player's posts, including those in villages. */
function heldBy(player: Player): number[] {
  const held = [...posts].filter(([, { holder }]) => holder === player).map(([id]) => id);
  return [...held, ...[...realm(player).villages].map(lordPost)];
}

// Teams of heroes and hired troops

const troopsOf = (player: Player, type: number, post: number): LineUp =>
  realm(player).troops.get(`${type} ${post}`) ?? {};

/** Troops can also hold a post without heroes. */
const hasTeam = (player: Player, type: number, post: number) =>
  Object.keys({ ...lineUpOf(player, type, post), ...troopsOf(player, type, post) }).length > 0;

function armyOf(player: Player, type: number, post: number): Fighter[] {
  const level = Number(cityRow(cityOf(post)).npc_level);
  const hired = Object.entries(troopsOf(player, type, post)).map(([place, id]) =>
    monsterFighter(id, spotOf(Number(place)), level),
  );
  const hasHeroes = Object.keys(lineUpOf(player, type, post)).length > 0;
  return [...(hasHeroes || hired.length === 0 ? teamOf(player, type, post) : []), ...hired];
}

/** The power of hired troops, as the client works it out: without `m_def`. */
function troopPower(id: number, level: number): number {
  const { attributes } = monsterFighter(id, spotOf(1), level);
  const weights = readRows('fighting').filter(({ effect }) => effect !== 'm_def');
  return Math.floor(
    weights.reduce((sum, row) => sum + Number(row.fighting) * (attributes[row.effect ?? ''] ?? 0), 0),
  );
}

function powerOf(player: Player, type: number, post: number): number {
  const placed = Object.values(lineUpOf(player, type, post));
  const own = heroes(player).filter(({ heroId }) => placed.includes(heroId));
  const hired = Object.values(troopsOf(player, type, post));
  return (
    own.reduce((sum, hero) => sum + strengthOf(player, hero).fighting, 0) +
    hired.reduce((sum, id) => sum + troopPower(id, Number(cityRow(cityOf(post)).npc_level)), 0)
  );
}

const idsIn = (troops: LineUp) => Object.values(troops);

function dismiss(player: Player, type: number, post: number): void {
  const { stock, troops } = realm(player);
  for (const id of idsIn(troopsOf(player, type, post))) stock[id] = (stock[id] ?? 0) + 1;
  troops.delete(`${type} ${post}`);
  player.push(2808, { npcNum: stock });
}

/** Takes heroes who are needed at this post out of the teams at others. A hero can stand in one city only. */
function callFrom(player: Player, heroIds: number[], post: number): void {
  for (const other of heldBy(player)) {
    if (other === post) continue;
    const team = Object.entries(lineUpOf(player, DEFENCE, other));
    const stays = team.filter(([, id]) => !heroIds.includes(id));
    if (stays.length < team.length) saveLineUp(player, DEFENCE, Object.fromEntries(stays), other);
  }
}

for (const type of [ATTACK, DEFENCE]) {
  lineUpTakers[type] = (player, army, { num: post, npcArmy = {} }) => {
    // Another player may have taken the post meanwhile.
    if (type === DEFENCE && posts.get(post)?.holder !== player) refuse(CHANGED);
    const { stock, troops } = realm(player);
    const placed = idsIn(npcArmy);
    const left = { ...stock };
    for (const id of idsIn(troopsOf(player, type, post))) left[id] = (left[id] ?? 0) + 1;
    for (const id of placed) left[id] = (left[id] ?? 0) - 1;
    if (Object.values(left).some((num) => num < 0)) refuse(NO_TROOPS);
    Object.assign(stock, left);
    troops.set(`${type} ${post}`, npcArmy);
    callFrom(player, Object.values(army), post);
  };
  lineUpNotes[type] = (player, post) => {
    const holder = type === ATTACK ? posts.get(post)?.holder : undefined;
    const defenders = holder ? Object.entries(lineUpOf(holder, DEFENCE, post)) : [];
    const model = (id: number) => heroes(holder!).find(({ heroId }) => heroId === id)?.model;
    const busy = heldBy(player).flatMap((id) =>
      Object.values(lineUpOf(player, DEFENCE, id)).map((hero) => [hero, cityOf(id)]),
    );
    const tired = [...realm(player).tiredUntil].filter(([, until]) => until > now());
    return {
      npcArmy: troopsOf(player, type, post),
      useHeroIds: Object.fromEntries(busy),
      tiredHeroIds: Object.fromEntries(tired.map(([id, until]) => [id, until - now()])),
      fighting: powerOf(player, type, post),
      defInfo: Object.fromEntries(defenders.map(([place, id]) => [place, { id, model: model(id) }])),
    };
  };
}

// What the client is told

function officer(id: number, { holder, safeUntil }: Post) {
  const { pid, name, level, pictureId, titleId } = holder;
  const guild = guildOf(holder);
  return {
    officialId: id,
    rolePid: pid,
    roleName: name,
    rolePic: pictureId || 1,
    roleLevel: level,
    titleId,
    countryId: guild?.id ?? 0,
    countryName: guild?.name ?? '',
    ...{
      fighting: hasTeam(holder, DEFENCE, id) ? powerOf(holder, DEFENCE, id) : 0,
      defendEndTime: safeUntil,
    },
  };
}

const officersOf = (city: number) =>
  postsOf(city).flatMap((id) => {
    const post = posts.get(id);
    return post ? officer(id, post) : [];
  });

function cityState(city: number) {
  return { cityId: city, roleName: posts.get(lordPost(city))?.holder.name ?? '', officers: officersOf(city) };
}

/**
 * Notes which posts of a city are defended, as the client is told at the same time. The player acts on this: they
 * fight for a defended post, but simply take one without defenders.
 */
function noteDefences(player: Player, city: number): void {
  const { defended } = realm(player);
  for (const id of postsOf(city)) {
    const holder = posts.get(id)?.holder;
    if (holder && hasTeam(holder, DEFENCE, id)) defended.add(id);
    else defended.delete(id);
  }
}

/** Tells players about a city. All learn who its lord is, but only those who look at it learn of the other officers. */
function tellCity(city: number, isForAll: boolean): void {
  const cityVo = cityState(city);
  for (const player of players.all()) {
    if (isForAll || cityVo.officers.length === 0) player.push(2801, { cityVo });
    else if (realm(player).viewed === city) player.push(2811, cityVo.officers);
    else continue;
    noteDefences(player, city);
  }
}

const nextIncome = () => (Math.floor(now() / HOUR) + 1) * HOUR;
const tellIncome = (player: Player) =>
  player.push(2805, { rewards: realm(player).incomes, subTime: nextIncome() });

// Posts change hands

function leave(player: Player, id: number): void {
  posts.delete(id);
  dismiss(player, DEFENCE, id);
  saveLineUp(player, DEFENCE, {}, id);
}

/** Gives the player a post at once, with a team if there is one. */
function take(player: Player, id: number, team: LineUp = {}): void {
  const city = cityOf(id);
  const lord = () => posts.get(lordPost(city))?.holder;
  const [before, former] = [lord(), posts.get(id)];
  if (former) {
    leave(former.holder, id);
    // The last parameter is the city to which the line in the log leads.
    logOwn(former.holder, LOG, Line.lost, player.name, city, id, city);
  }
  // A player has only one post in each city.
  for (const other of postsOf(city)) if (posts.get(other)?.holder === player) leave(player, other);
  posts.set(id, { holder: player, safeUntil: now() + SAFE_FOR });
  saveLineUp(player, DEFENCE, team, id);
  log(player, LOG, Line.appointed, player.name, city, id);
  tellCity(city, lord() !== before);
}

function attack(player: Player, id: number): void {
  const post = posts.get(id);
  const city = cityOf(id);
  const { leftAt, defended } = realm(player);
  if (!open.has(city) || post?.holder === player) refuse(CLOSED);
  if (post && post.safeUntil > now()) refuse(SAFE);
  if ((leftAt.get(city) ?? 0) + tuning(PAUSE) * MINUTE > now()) refuse(TOO_SOON);
  const isDefended = !!post && hasTeam(post.holder, DEFENCE, id);
  if (isDefended !== defended.has(id)) refuse(CHANGED);
  if (!isDefended) {
    attempt(player, 'permission', ATTACKS);
    take(player, id);
    return;
  }
  storm(player, id, post.holder);
}

function storm(player: Player, id: number, holder: Player): void {
  const { tiredUntil } = realm(player);
  const sent = Object.values(lineUpOf(player, ATTACK, id));
  if (sent.some((hero) => (tiredUntil.get(hero) ?? 0) > now())) refuse(TIRED);
  const [own, theirs] = [armyOf(player, ATTACK, id), armyOf(holder, DEFENCE, id)];
  attempt(player, 'permission', ATTACKS);
  const battle = duel({ lord: lordOf(player), teams: [own] }, { lord: lordOf(holder), teams: [theirs] });
  for (const hero of sent) tiredUntil.set(hero, now() + REST);
  dismiss(player, ATTACK, id);
  // The winner gets the post before watching the battle. Otherwise another player could fight for it meanwhile.
  if (battle.won) take(player, id);
  else {
    logOwn(player, LOG, Line.failed, holder.name, cityOf(id), id);
    logOwn(holder, LOG, Line.held, player.name, cityOf(id), id);
  }
  beginFight(player, ATTACK, battle);
}

function dayOfSeason(): number {
  return Math.ceil((now() - begun) / DAY);
}

function besiege(player: Player, city: number): void {
  const { area_id, monster_group = '', monster_reward = '' } = cityRow(city);
  const isEarly =
    area_id !== '1' && Number(findRow('city_area', { id: area_id ?? '' })?.open_day) > dayOfSeason();
  if (isEarly || isOpenTo(player, city)) refuse(CLOSED);
  const team = teamOf(player, SIEGE);
  attempt(player, 'permission', ATTACKS);
  const battle = fight(team, wavesOf(monster_group), [lordOf(player)]);
  if (battle.won) conquer(player, city);
  const season = begun;
  // If the next season begins while the player watches the battle, its renown no longer counts in the ranking.
  const seen = (won: boolean) => won && begun === season && noteRenown(player, monster_reward);
  beginFight(player, SIEGE, battle, { prize: monster_reward, seen });
}

function conquer(player: Player, city: number): void {
  log(player, LOG, Line.conquered, player.name, city);
  if (!isVillage(city)) {
    open.add(city);
    tellCity(city, true);
    return;
  }
  realm(player).villages.add(city);
  player.push(2801, { cityVo: villageState(player, city) });
}

const villageState = (player: Player, city: number) => ({
  cityId: city,
  roleName: player.name,
  officers: [officer(lordPost(city), { holder: player, safeUntil: 0 })],
});

/** Takes all incomes that wait at the player's posts. Members of a guild in the same city raise each other's. */
function collect(player: Player): string {
  const { incomes } = realm(player);
  const sums = new Map<string, number>();
  for (const id of heldBy(player)) {
    const city = cityOf(id);
    const guild = guildOf(player);
    const friends = postsOf(city).filter((other) => {
      const holder = posts.get(other)?.holder;
      return guild && holder && guildOf(holder) === guild;
    }).length;
    const more = Number(/:(\d+)\]/.exec(cityRow(city).reward_add ?? '')?.[1] ?? 0);
    for (const [i, [, thing = '', num]] of [
      ...(postRow(id).reward ?? '').matchAll(/\[(\w+:\d+):(\d+)\]/g),
    ].entries()) {
      const bonus = i === 0 ? Math.max(0, friends - 1) * more : 0;
      sums.set(thing, (sums.get(thing) ?? 0) + incomes * (Number(num) + bonus));
    }
  }
  realm(player).incomes = 0;
  return [...sums].map(([thing, num]) => `[${thing}:${num}]`).join(';');
}

/** Each hour the posts pay, and a neighbour takes one that nobody defends. */
function passHour(): void {
  for (const player of players.all()) {
    if (heldBy(player).length === 0) continue;
    const own = realm(player);
    own.incomes = Math.min(KEPT, own.incomes + 1);
    if (isPlayed(player)) tellIncome(player);
    else reward(player, collect(player));
  }
  raid();
  at(nextIncome(), passHour);
}
at(nextIncome(), passHour);

function raid(victim?: Player): void {
  const free = [...open].flatMap(postsOf).filter((id) => {
    const post = posts.get(id);
    if (victim) return post?.holder === victim;
    return !post || (post.safeUntil < now() && !hasTeam(post.holder, DEFENCE, id));
  });
  const raider = pick(neighbours);
  if (free.length > 0) settle(raider, pick(free));
}

/** "raid": a neighbour takes one of the player's posts, even a defended one. */
commands.raid = (player) => raid(player);

function settle(neighbour: Player, id: number): void {
  const team = heroes(neighbour).slice(0, 5);
  take(neighbour, id, Object.fromEntries(team.map(({ heroId }, i) => [i + 1, heroId])));
}

/** When a season begins, the middle of the realm is open, and neighbours hold most posts there. */
function beginCampaign(): void {
  for (const { id, area_id, city_type } of readRows('city_main')) {
    const [city, area] = [Number(id), Number(area_id)];
    if (city_type === VILLAGE || area > 2 || (area === 2 && city % 2 === 0)) continue;
    open.add(city);
    for (const [i, post] of postsOf(city).entries())
      if ((city + i) % 3 !== 0) settle(neighbours[(city * 5 + i * 7) % neighbours.length]!, post);
    for (const post of postsOf(city)) Object.assign(posts.get(post) ?? {}, { safeUntil: 0 });
  }
}
beginCampaign();
for (const neighbour of neighbours) {
  realm(neighbour).incomes = 24 * PASSED;
  reward(neighbour, collect(neighbour));
}

/** Ends the season. All posts become free, and income that nobody has collected comes by mail. */
function endCampaign(): void {
  for (const { player, rank } of standings('realm'))
    payPlace(player, '一统天下', rank, prizeOf(PRIZES, rank));
  for (const player of players.all()) {
    const own = realm(player);
    const waiting = own.incomes > 0 && collect(player);
    if (waiting) sendForgotten(player, SEASON, [waiting]);
    own.villages.clear();
    own.leftAt.clear();
    own.won = 0;
  }
  for (const [id, { holder }] of posts) leave(holder, id);
  open.clear();
}

seasons(PACKS, undefined, PASSED);
seasons(
  SEASON,
  () => {
    endCampaign();
    begun = midnight();
    beginCampaign();
    for (const player of players.all()) if (player.connection) tellRealm(player);
  },
  PASSED,
);

rankings.realm = (player) => realm(player).won;

function tellRealm(player: Player): void {
  const own = realm(player);
  for (const city of open) noteDefences(player, city);
  const villages = [...own.villages].map((city) => villageState(player, city));
  player.push(2800, { cityVos: [...[...open].map(cityState), ...villages] });
  player.push(2808, { npcNum: own.stock });
  tellIncome(player);
}

/** The campaign for the realm: cities that open for everybody, and posts in them that players take from one another. */
export const feature: Feature = {
  enter(player) {
    realm(player).viewed = 0;
  },
  tell: tellRealm,
  veteran(player) {
    const own = realm(player);
    const cities = [...open].slice(0, 5);
    for (const [i, city] of cities.entries()) {
      // The veteran is lord of the first city, without a team. Nobody who plays loses a post to them.
      const all = postsOf(city);
      const post = [...all.slice(i), ...all.slice(0, i)].find((id) => !isPlayed(posts.get(id)?.holder));
      if (!post) continue;
      take(player, post);
      const team = heroes(player).slice(i * 4 + 5, i * 4 + 9);
      const lineUp = Object.fromEntries(team.map(({ heroId }, k) => [k + 1, heroId]));
      if (i === 1 || i === 2) saveLineUp(player, DEFENCE, lineUp, post);
    }
    const village = readRows('city_main').find(({ city_type }) => city_type === VILLAGE);
    if (village) own.villages.add(Number(village.id));
    own.incomes = 4;
    reward(player, '[renown:0:1260]');
    const [troop = ''] = (cityRow(cities[0]).npc ?? '').split(';');
    own.stock[Number(troop)] = 2;
  },
  replies: {
    WAR_YTTXJHUOCHCH(player, { cityId }: { cityId: number }) {
      besiege(player, Number(cityId));
      return {};
    },
    WAR_YTTXZHLINGGZH(player, { officialId }: { officialId: number }) {
      attack(player, Number(officialId));
      return {};
    },
    WAR_YTTXENTQEH(player, { officialId }: { officialId: number }) {
      const id = Number(officialId);
      const city = cityOf(id);
      if (posts.get(id)?.holder !== player) refuse(CLOSED);
      leave(player, id);
      realm(player).leftAt.set(city, now());
      tellCity(city, id === lordPost(city));
      return {};
    },
    WAR_YTTXLINGQRW(player) {
      const rewards = collect(player);
      reward(player, rewards);
      return { rewards };
    },
    WAR_YTTXSHOPNPC(player, { npcId, num }: { npcId: number; num: number }) {
      const { stock } = realm(player);
      if (!findRow('monster_list', { id: npcId }) || num !== 1) refuse(CLOSED);
      spend(player, `[gold:0:${tuning(HIRE)}]`);
      stock[npcId] = (stock[npcId] ?? 0) + 1;
      return {};
    },
    WAR_YTTXCHXGZH(player, { cityId }: { cityId: number }) {
      realm(player).viewed = Number(cityId);
      noteDefences(player, Number(cityId));
      return cityState(Number(cityId));
    },
    WAR_YTTXLIKAI(player) {
      realm(player).viewed = 0;
      return {};
    },
    WAR_YTTXCHAXCITYS: (player) => ({
      officers: heldBy(player).map((id) => officer(id, posts.get(id) ?? { holder: player, safeUntil: 0 })),
    }),
  },
};
