/*
 * Takes heroes, equipment and pets apart, resets them or stars, and returns what was spent on
 * them. The entries added to `melts` are called by the forge's request for taking things apart,
 * while `renew` serves the reset request here. Heroes leave through `dismiss`, whether they are
 * melted down or exchanged. Refunds are worked out from the current level, so they must be
 * computed before anything is reset or removed.
 */
import { findRow } from '../../tables/pack';
import { tidyTeams } from '../battle/lineups';
import { type Feature, refuse } from '../Feature';
import { amountIn, count, gain, spend, times } from '../goods';
import { dustIn, starOf, rowOf as starRow } from '../heroes/lifeStars';
import { tellHeroes } from '../heroes/power';
import { type Hero, heroes, heroOf } from '../heroes/roster';
import { type Player, playerState } from '../Player';
import { type Equipment, equipment, pieceOf, remove, spentOn } from './equipment';
import { melts } from './forge';

const NOT_POSSIBLE = 100141;
/** The item that gives back the experience spent on equipment. */
const STONE = 201;

/** Stages of blueprints that the player takes apart without choosing them one by one. */
const stages = playerState(() => [] as number[]);

function spentOnHero({ level, quality }: Hero): string {
  let exp = 0;
  // Adds up the levels already completed: a hero at level 4 gets back the experience of levels 1,
  // 2 and 3, and one at level 1 nothing.
  for (let i = 1; i < level; i++) exp += Number(findRow('hero_level_exp', { level: i, quality })?.exp);
  return exp ? `[hero_exp:0:${exp}]` : '';
}

function spentOnPiece(piece: Equipment): string {
  // Only whole stones are returned. If a stone held 100 and 250 had been spent, 2 would come back.
  const stones = Math.floor(spentOn(piece) / amountIn(findRow('item', { id: STONE })?.reward));
  return stones ? `[item:${STONE}:${stones}]` : '';
}

const rowOf = ({ itemId }: Equipment) => findRow('equip', { id: itemId }) ?? refuse(NOT_POSSIBLE);

melts.equip = (player, ids) => {
  const pieces = ids.map((id) => pieceOf(player, id));
  // A single piece that is worn or locked stops the whole request before any piece is removed.
  if (pieces.some(({ belongPid, lockState }) => belongPid || lockState)) refuse(NOT_POSSIBLE);
  const rewards = pieces.map((piece) => {
    const { quality = 0, stage = 0 } = rowOf(piece);
    return `${findRow('forge', { coding: 'equip', quality, value: stage })?.reward};${spentOnPiece(piece)}`;
  });
  remove(player, pieces);
  gain(player, rewards.join(';'), true);
};

function dismiss(player: Player, leaving: Hero[]): void {
  const left = heroes(player).filter((hero) => !leaving.includes(hero));
  // At least one hero must stay. A hero named twice is refused too, because the rewards are added
  // up per name.
  if (left.length === 0 || new Set(leaving).size < leaving.length) refuse(NOT_POSSIBLE);
  // Changes the list in place, since it is the player's stored state. The teams are tidied only
  // after the heroes have left it.
  heroes(player).splice(0, Infinity, ...left);
  tidyTeams(player);
  // Equipment of the leaving heroes stays with the player and is free to be worn again.
  for (const piece of equipment(player))
    if (leaving.some(({ id }) => id === piece.belongPid)) piece.belongPid = 0;
  player.push(
    6000,
    leaving.map(({ id, heroId }) => ({ type: 'hero', pid: id, itemId: heroId, number: 0, show: 1 })),
  );
}

melts.hero = (player, ids) => {
  const leaving = ids.map((id) => heroOf(player, id));
  const rewards = leaving.map(
    (hero) => `${findRow('forge', { coding: 'hero', quality: hero.quality })?.reward};${spentOnHero(hero)}`,
  );
  // Comes before the reward, so that nothing is paid out if the heroes may not leave.
  dismiss(player, leaving);
  gain(player, rewards.join(';'), true);
};

/** Takes apart all copies of these pets. */
melts.pet = (player, ids) => {
  for (const id of ids) {
    const copies = count(player, 'pet', id);
    const reward = findRow('forge', {
      coding: 'pet',
      quality: findRow('pet_main', { id })?.quality ?? '',
    })?.reward;
    if (!copies) refuse(NOT_POSSIBLE);
    // Removes all copies at once and pays the reward once for each of them: 3 copies bring three
    // times the reward.
    spend(player, `[pet:${id}:${copies}]`);
    gain(player, times(reward, copies), true);
  }
};

/** Resets a hero, a piece of equipment or a star for a price, and gives back what was spent on it. */
const renew: Record<string, (player: Player, id: number, pay: (quality?: string | number) => void) => void> =
  {
    hero(player, id, pay) {
      const hero = heroOf(player, id);
      // Payment comes first, so if it is refused, the hero keeps its level and nothing is given
      // back.
      pay(hero.quality);
      gain(player, spentOnHero(hero), true);
      Object.assign(hero, { level: 1, heroExp: 0, stageList: [], star: 1 });
      tellHeroes(player, [hero]);
    },
    equip(player, id, pay) {
      const piece = pieceOf(player, id);
      pay(rowOf(piece).quality);
      gain(player, spentOnPiece(piece), true);
      Object.assign(piece, { enhanceLv: 1, enhanceLvExp: 0 });
    },
    star(player, id, pay) {
      const star = starOf(player, id);
      pay(starRow(star).quality);
      gain(player, `[stardust:0:${dustIn(star)}]`, true);
      star.level = 1;
    },
  };

/** The half of the forge that takes things apart, resets them, and improves or converts them. */
export const feature: Feature = {
  replies: {
    WAR_TUXZHIFJCHAX: (player) => stages(player),
    WAR_TUZHIFENGJ(player, { ids }: { ids: number[] }) {
      stages(player).splice(0, Infinity, ...ids);
      return ids;
    },
    WAR_FORGECHSH(player, { type, targetPid }: { type: string; targetPid: number }) {
      const make = renew[type] ?? refuse(NOT_POSSIBLE);
      // The price depends on the kind of thing and its quality, which only the reset itself knows.
      // It therefore gets this function to call.
      make(player, targetPid, (quality = 0) =>
        spend(player, findRow('forge', { coding: type, quality })?.price ?? ''),
      );
      return {};
    },
    WAR_ROLEAWAKEN(player, { targetPid }: { targetPid: number }) {
      const hero = heroOf(player, targetPid);
      const reward = findRow('hero_list', { id: hero.heroId })?.exchange_awaken_item;
      // Only heroes still at level 1 can be exchanged, so there is no experience to give back.
      if (!reward || hero.level > 1) return refuse(NOT_POSSIBLE);
      dismiss(player, [hero]);
      gain(player, reward);
      return {};
    },
    WAR_EQUIPHECHENG(player, { targetPid }: { targetPid: number }) {
      const piece = pieceOf(player, targetPid);
      const { cast_id, cast_cost = '', cast_pro, cast_max } = rowOf(piece);
      if (!Number(cast_id) || cast_max === '1') refuse(NOT_POSSIBLE);
      // The cost is due whether or not the attempt succeeds.
      spend(player, cast_cost);
      // `cast_pro` is a percentage: 30 succeeds if the roll from 0 up to 100 is below 30, and 100
      // cannot fail. Success changes only the kind of the piece, and failure leaves it as it was.
      const succeeds = Math.random() * 100 < Number(cast_pro);
      if (succeeds) piece.itemId = Number(cast_id);
      return succeeds;
    },
  },
};
