import { MINUTE } from '../../../src/core/time/units';
import { findRow, type Row, readRows } from '../../tables/pack';
import { shared } from '../allOrNothing';
import { attempt } from '../attempts';
import { beginFight, duel, fight, lordOf } from '../battle/fight';
import { type Fighter, wavesOf } from '../battle/fighters';
import { guardsOf, lineUpOf, saveLineUp, teamOf } from '../battle/lineups';
import { atMidnight, now } from '../clock';
import { type Feature, refuse } from '../Feature';
import { gain, spend, times } from '../goods';
import { strengthOf } from '../heroes/power';
import { type Hero, heroes } from '../heroes/roster';
import { log, logNews } from '../log';
import { neighbours } from '../neighbours';
import { type Player, playerState } from '../Player';
import { rankings } from '../rankings';
import { sendMail } from '../social/mail';
import { tuning } from '../tuning';

const TOWERS = [1, 2, 3, 4];
/**
 * Battle types for a floor, for a lord's seat, and for the team that defends it. The tower's number is added to each.
 */
const [FLOOR, CHALLENGE, DEFENCE] = [100, 104, 108];
const MILESTONE = 5;
const GIFTS = '20';
const ATTEMPTS = 101;

/** Tuning values: how many heroes fight for a seat, and how many of them must be of the tower's country. */
const [TEAM, QUOTA] = [412, 411];
const PAUSE = 10 * MINUTE;
const PRICE_OF_A_MINUTE = 17;

const [NOT_REACHED, CLAIMED, RESTS, UNDEFENDED, TAKEN] = [100207, 100277, 1757, 100279, 100402];
/** The tower's log, and its lines: a player has taken a seat, or has lost one. */
const LOG = 27;
const [SEATED, LOST] = [1, 2];
const SEAT_MAIL = 271;

const number = (row: Row | undefined, field: string) => Number(row?.[field] ?? 0);
const floorOf = (type: number, level: number) => findRow('stage_tower', { type, level });

const climbs = playerState(() => ({
  /** The highest floor cleared in each tower. */
  cleared: { 1: 0, 2: 0, 3: 0, 4: 0 } as Record<number, number>,
  chests: { 1: [], 2: [], 3: [], 4: [] } as Record<number, number[]>,
  gifts: [] as number[],
  /** Until when the player can't challenge a lord, in ms. */
  pause: 0,
}));

/** The highest floor that the player has cleared. For neighbours it depends on their level. */
rankings.tower = (player) =>
  Math.max(
    neighbours.includes(player) ? Math.floor(player.level / 2) : 0,
    ...Object.values(climbs(player).cleared),
  );

/** The lords of each tower by floor. A player has at most one seat in each tower. */
const seats = shared(new Map(TOWERS.map((tower) => [tower, firstLords(tower)])));

/** At first neighbours hold most of the seats, the stronger ones higher up. Their teams meet the tower's rules. */
function firstLords(tower: number): Map<number, Player> {
  const floors = readRows('stage_tower_lord').filter((row) => number(row, 'type') === tower);
  const taken = floors.map((row) => number(row, 'need_level')).filter((_, i) => i % 4 !== tower - 1);
  const isOfTower = ({ heroId }: Hero) => number(findRow('hero_list', { id: heroId }), 'country') === tower;
  const canHold = (one: Player) => heroes(one).filter(isOfTower).length >= tuning(QUOTA);
  return new Map(
    taken.map((floor, i) => {
      const lord = neighbours.slice((taken.length - i) * 7 + tower).find(canHold)!;
      const team = [...heroes(lord)].sort((a, b) => Number(isOfTower(b)) - Number(isOfTower(a)));
      const guards = team.slice(0, tuning(TEAM)).map(({ id }, k) => [k + 1, id]);
      saveLineUp(lord, DEFENCE + tower, Object.fromEntries(guards));
      return [floor, lord];
    }),
  );
}

const seatOf = (player: Player, tower: number) =>
  [...seats.get(tower)!].find(([, lord]) => lord === player)?.[0] ?? 0;

function seat(player: Player, tower: number, floor: number): void {
  const lords = seats.get(tower)!;
  lords.delete(seatOf(player, tower));
  lords.set(floor, player);
}

const totalOf = (player: Player) => TOWERS.reduce((sum, tower) => sum + climbs(player).cleared[tower]!, 0);

const faceOf = ({ name, pid, pictureId, level, titleId }: Player) => ({
  occupyName: name,
  occupyPid: pid,
  pictureId,
  grade: level,
  title: titleId,
});

/** The card of a tower: how far the player has come, and who the highest lord is. */
function overview(player: Player, tower: number) {
  const [floor, lord] = [...seats.get(tower)!].sort(([a], [b]) => b - a)[0] ?? [];
  const myLevel = climbs(player).cleared[tower];
  if (!lord) return { myLevel };
  const { occupyPid, ...face } = faceOf(lord);
  return { myLevel, occupyLevel: floor, ...face };
}

/** How many fighters of the team are of the tower's country. */
const natives = (team: readonly Fighter[], tower: number) =>
  team.filter(({ country }) => country === tower).length;

const defenders = (player: Player, tower: number) =>
  Object.entries(lineUpOf(player, DEFENCE + tower)).flatMap(([place, id]) => {
    const hero = heroes(player).find((one) => one.id === id);
    return hero ? [[Number(place), hero] as const] : [];
  });

const powerOf = (player: Player, tower: number) =>
  defenders(player, tower).reduce((sum, [, hero]) => sum + strengthOf(player, hero).fighting, 0);

function occupation(tower: number, floor: number, lord: Player) {
  const team = defenders(lord, tower).map(([place, { heroId, model }]) => [
    place,
    { heroId, modelId: model },
  ]);
  return {
    level: floor,
    pid: lord.pid,
    roleName: lord.name,
    fighting: powerOf(lord, tower),
    grade: lord.level,
    posHeroIdMap: Object.fromEntries(team),
  };
}

interface Floor {
  bossType: number;
  level: number;
}

atMidnight(() => {
  for (const [type, lords] of seats) {
    for (const [need_level, lord] of lords)
      if (!neighbours.includes(lord))
        sendMail(lord, SEAT_MAIL, findRow('stage_tower_lord', { type, need_level })?.reward, `${need_level}`);
  }
});

/** Four towers to climb floor by floor. Players who are high enough can become the lord of a floor. */
export const feature: Feature = {
  veteran(player) {
    const state = climbs(player);
    Object.assign(state, {
      cleared: { 1: 50, 2: 24, 3: 7, 4: 0 },
      chests: { 1: [5, 10, 15, 20, 25, 30, 35, 40, 45, 50], 2: [5, 10, 15], 3: [5], 4: [] },
      gifts: [1],
    });
    // The veteran takes no seat from anybody who plays.
    const floor = [20, 25, 30, 35, 40].find((one) => !seats.get(1)?.get(one)?.lastLogin);
    if (floor) seat(player, 1, floor);
    const defence = heroes(player).filter(
      ({ heroId }) => number(findRow('hero_list', { id: heroId }), 'country') === 1,
    );
    saveLineUp(player, DEFENCE + 1, Object.fromEntries(defence.slice(0, 5).map(({ id }, i) => [i + 1, id])));
  },
  replies: {
    WAR_STAGETOWERMAIN(player) {
      const towers = Object.fromEntries(TOWERS.map((tower) => [tower, overview(player, tower)]));
      return { totalLevel: totalOf(player), boxLvs: climbs(player).gifts, towers };
    },
    WAR_STAGETOWER(player, { bossType }: Floor) {
      const lords = [...(seats.get(bossType) ?? [])].map(([floor, lord]) => [floor, faceOf(lord)]);
      const { cleared, chests } = climbs(player);
      return {
        level: cleared[bossType],
        rewardList: chests[bossType],
        towerMap: Object.fromEntries(lords),
      };
    },
    WAR_STAGESTART(player, { bossType, level }: Floor) {
      const { cleared } = climbs(player);
      const row = floorOf(bossType, level);
      if (!row || level !== cleared[bossType]! + 1 || number(row, 'need_floor') > totalOf(player))
        refuse(NOT_REACHED);
      const team = teamOf(player, FLOOR + bossType);
      if (natives(team, bossType) < number(row, 'country_num')) refuse(NOT_REACHED);
      const battle = fight(team, wavesOf(row.monster_group ?? ''), [lordOf(player)]);
      beginFight(player, FLOOR + bossType, battle, {
        prize: row.reward,
        seen(won) {
          if (won) cleared[bossType] = level;
        },
      });
      return {};
    },
    WAR_STAGELINGQU(player, { bossType, level }: Floor) {
      const { cleared, chests } = climbs(player);
      const taken = chests[bossType] ?? refuse(NOT_REACHED);
      if (level % MILESTONE || level > cleared[bossType]! || taken.includes(level)) refuse(CLAIMED);
      taken.push(level);
      gain(player, floorOf(bossType, level)?.boss_reward ?? '');
      return {};
    },
    WAR_STAGECLEAN(player, { bossType, level, sdCnt }: Floor & { sdCnt: number }) {
      const reward = floorOf(bossType, level)?.sd_reward;
      if (!reward || level > climbs(player).cleared[bossType]!) refuse(NOT_REACHED);
      for (let i = 0; i < sdCnt; i++) attempt(player, 'permission', ATTEMPTS);
      gain(player, times(reward, sdCnt));
      return {};
    },
    WAR_STAGERECGIFT(player, { level }: { level: number }) {
      const { gifts } = climbs(player);
      const gift = findRow('task_box', { type: GIFTS, level });
      if (!gift || gifts.includes(level) || totalOf(player) < number(gift, 'value')) refuse(CLAIMED);
      gifts.push(level);
      gain(player, gift.reward ?? '');
      return {};
    },
    WAR_STAGEBAZHU(player, { bossType }: Floor) {
      return {
        fightCd: Math.floor(climbs(player).pause / 1000),
        fightingScore: powerOf(player, bossType),
        occupyLevel: seatOf(player, bossType),
        battleArr: defenders(player, bossType).length > 0 ? 1 : 0,
        occupyList: [...(seats.get(bossType) ?? [])].map(([floor, lord]) =>
          occupation(bossType, floor, lord),
        ),
      };
    },
    WAR_STAGEBAZHUSTART(player, { bossType, level, targetPid }: Floor & { targetPid: number }) {
      const state = climbs(player);
      const lords = seats.get(bossType) ?? refuse(NOT_REACHED);
      if (!findRow('stage_tower_lord', { type: bossType, need_level: level })) refuse(NOT_REACHED);
      if (level > state.cleared[bossType]!) refuse(NOT_REACHED);
      if (state.pause > now()) refuse(RESTS);
      if (defenders(player, bossType).length === 0) refuse(UNDEFENDED);
      const lord = lords.get(level);
      // Another player has taken the seat meanwhile.
      if ((lord?.pid ?? 0) !== targetPid || lord === player) refuse(TAKEN);
      if (!lord) {
        seat(player, bossType, level);
        return {};
      }
      const team = teamOf(player, CHALLENGE + bossType);
      if (natives(team, bossType) < tuning(QUOTA)) refuse(NOT_REACHED);
      const battle = duel(
        { lord: lordOf(player), teams: [team] },
        { lord: lordOf(lord), teams: [guardsOf(lord, DEFENCE + bossType)] },
      );
      state.pause = now() + PAUSE;
      // The winner gets the seat before watching the battle. Otherwise another player could fight for it meanwhile.
      if (battle.won) {
        seat(player, bossType, level);
        log(player, LOG, SEATED, player.name, lord.name, level);
        logNews(lord, LOG, LOST, player.name, level);
      }
      beginFight(player, CHALLENGE + bossType, battle);
      return {};
    },
    WAR_STAGEBAZHUCD(player) {
      const state = climbs(player);
      const minutes = Math.ceil((state.pause - now()) / MINUTE);
      if (minutes > 0) spend(player, `[gold:0:${minutes * tuning(PRICE_OF_A_MINUTE)}]`);
      state.pause = 0;
      return {};
    },
  },
};
