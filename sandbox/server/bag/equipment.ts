import { findRow, readRows } from '../../tables/pack';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, inStack, makers, spend } from '../goods';
import { type Attributes, addEffect, shares, tellHeroes } from '../heroes/power';
import { type Hero, heroes, heroOf } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { type Player, playerState, players } from '../Player';
import { tuning, tuningText } from '../tuning';

/** One piece of equipment; the client knows the rest from its tables. */
export interface Equipment {
  id: number;
  itemId: number;
  /** Id of the hero who wears it, or 0 while it lies in the bag. */
  belongPid: number;
  enhanceLv: number;
  enhanceLvExp: number;
  lockState: 0 | 1;
  rdmAttr: Attributes;
}

enum Refused {
  topLevel = 1501,
  noPiece = 100901,
  notHis = 100902,
  kept = 100903,
}

/** The weapon, helmet, armour and boots that a new player has. */
const FIRST_SET = [1111, 1121, 1131, 1141];
const SLOTS = ['1', '2', '3', '4'];
/** Pieces with this `mold` fit every hero. */
const ANY = '4';
const MOST_ATTRIBUTES = 4;

const rowOf = ({ itemId }: { itemId: number }) => findRow('equip', { id: itemId }) ?? refuse(Refused.noPiece);

let latest = 5000;

/** A new piece. The better it is, the more random attributes it has. */
function forge(itemId: number): Equipment {
  const { stage, quality } = rowOf({ itemId });
  const kinds = readRows('equip_attribute').filter((row) => row.stage === stage);
  const rdmAttr: Attributes = {};
  for (let i = 1; i < Number(quality) && i <= MOST_ATTRIBUTES; i++) {
    const left = kinds.filter(({ effect = '' }) => !(effect in rdmAttr));
    const { effect = '', value1, value2 } = pick(left);
    rdmAttr[effect] = Math.round(Number(value1) + Math.random() * (Number(value2) - Number(value1)));
  }
  return { id: ++latest, itemId, belongPid: 0, enhanceLv: 1, enhanceLvExp: 0, lockState: 0, rdmAttr };
}

/** The equipment that a player has. */
export const equipment = playerState((player) =>
  neighbours.includes(player) ? dressed(player) : FIRST_SET.map(forge),
);

/** One of a player's pieces by its own id, as requests name it. */
export const pieceOf = (player: Player, id: number): Equipment =>
  equipment(player).find((piece) => piece.id === id) ?? refuse(Refused.noPiece);

/** Gives the player new pieces, and tells the client. */
function give(player: Player, itemId: number, count: number): Equipment[] {
  const pieces = Array.from({ length: count }, () => forge(itemId));
  equipment(player).push(...pieces);
  player.push(6003, pieces);
  return pieces;
}

/** Takes these pieces away, and tells the client. Refuses a list that names one twice. */
export function remove(player: Player, pieces: Equipment[]): void {
  if (new Set(pieces).size < pieces.length) refuse(Refused.noPiece);
  const left = equipment(player).filter((piece) => !pieces.includes(piece));
  equipment(player).splice(0, Infinity, ...left);
  const gone = pieces.map(({ id, itemId }) => ({ type: 'equip', pid: id, itemId, number: 0, show: 1 }));
  player.push(6000, gone);
}

makers.equip = (player, itemId, count) => {
  if (count > 0) {
    give(player, itemId, count);
    return;
  }
  const spare = equipment(player).filter(
    (piece) => piece.itemId === itemId && !piece.belongPid && !piece.lockState,
  );
  if (spare.length < -count) refuse(Refused.noPiece);
  // The pieces on which the least was spent go first.
  spare.sort((a, b) => spentOn(a) - spentOn(b));
  remove(player, spare.slice(0, -count));
};

const moldOf = (hero?: Hero) => findRow('hero_list', { id: hero?.heroId ?? 0 })?.e_mold;
const fits = (piece: Equipment, hero?: Hero) => [moldOf(hero), ANY].includes(rowOf(piece).mold);

/**
 * Puts a piece on a hero. If another hero wore it, that one gets the old piece in return, if it fits. Returns the
 * heroes who have changed.
 */
function wear(player: Player, piece: Equipment, hero: Hero): Hero[] {
  if (!fits(piece, hero)) refuse(Refused.notHis);
  const before = heroes(player).find(({ id }) => id === piece.belongPid);
  const { type } = rowOf(piece);
  for (const other of equipment(player)) {
    if (other.belongPid === hero.id && rowOf(other).type === type)
      other.belongPid = before && fits(other, before) ? before.id : 0;
  }
  piece.belongPid = hero.id;
  return before && before !== hero ? [hero, before] : [hero];
}

const wornBy = (player: Player, { id }: Hero) => equipment(player).filter((piece) => piece.belongPid === id);

/** A hero gets what the worn pieces give, and a bonus for two or four pieces of the same set. */
shares.push((player, hero) => {
  const sums: Attributes = {};
  const sets = new Map<string, number>();
  for (const piece of wornBy(player, hero)) {
    const { effect, level_effect = '', suit_id = '0' } = rowOf(piece);
    addEffect(sums, effect);
    const gained: Attributes = {};
    addEffect(gained, level_effect, piece.enhanceLv - 1);
    for (const [code, value] of [...Object.entries(gained), ...Object.entries(piece.rdmAttr)])
      sums[code] = (sums[code] ?? 0) + Math.ceil(value);
    if (suit_id !== '0') sets.set(suit_id, (sets.get(suit_id) ?? 0) + 1);
  }
  for (const { type = '', suit_num, effect } of readRows('equip_suit')) {
    if ((sets.get(type) ?? 0) >= Number(suit_num)) addEffect(sums, effect);
  }
  return Object.entries(sums)
    .map(([code, value]) => `[${code}:${value}]`)
    .join(';');
});

/** The copper that it costs to feed this item, from "201;[copper:0:100]|202;[copper:0:500]". */
function priceOf(item: number): number {
  const entry = tuningText(378)
    .split('|')
    .find((one) => one.startsWith(`${item};`));
  return amountIn(entry);
}

const needOf = (row: Record<string, string | undefined>, level: number) =>
  Number(row.level_exp) * level + Number(row.level_base_exp);

/** The experience that was spent on a piece. */
export function spentOn(piece: Equipment): number {
  let spent = piece.enhanceLvExp;
  for (let level = 1; level < piece.enhanceLv; level++) spent += needOf(rowOf(piece), level);
  return spent;
}

/** The experience that a piece gives when it is fed: its own, and a part of what was spent on it. */
function expOf(piece: Equipment): number {
  const row = rowOf(piece);
  const spent = spentOn(piece) - (piece.enhanceLv === Number(row.level_max) ? piece.enhanceLvExp : 0);
  return Number(row.base_exp) + Math.floor((spent * tuning(506)) / 100);
}

/**
 * Adds experience to a piece. To pass a level it needs more than that level's experience, not just as much. Returns
 * what is left over at the top level.
 */
function raise(piece: Equipment, exp: number): number {
  const row = rowOf(piece);
  piece.enhanceLvExp += exp;
  while (piece.enhanceLv < Number(row.level_max) && piece.enhanceLvExp > needOf(row, piece.enhanceLv)) {
    piece.enhanceLvExp -= needOf(row, piece.enhanceLv);
    piece.enhanceLv++;
  }
  if (piece.enhanceLv < Number(row.level_max)) return 0;
  const left = piece.enhanceLvExp;
  piece.enhanceLvExp = 0;
  return left;
}

const LEAST_STONE = 201;
const STONES = [201, 202, 203, 204];
type Fodder = [id: number, isItem: 0 | 1, count: number];

/** How many heroes of a player wear equipment, and how many pieces a veteran has in the bag. */
const DRESSED = 12;
const LOOSE = 300;

/** A set for each of the best heroes. Stronger heroes and players of a higher level have better ones. */
function dressed(player: Player): Equipment[] {
  const best = Math.min(5, Math.ceil(player.level / 12));
  const team = [...heroes(player)].sort((a, b) => (a.teamPos || 99) - (b.teamPos || 99)).slice(0, DRESSED);
  return team.flatMap((hero, i) =>
    SLOTS.map((type) => {
      const stage = String(Math.max(1, best - Math.ceil(i / 3)));
      const row = findRow('equip', { type, stage, mold: moldOf(hero) ?? '1' });
      const piece = forge(Number(row?.id));
      return Object.assign(piece, {
        belongPid: hero.id,
        enhanceLv: Math.max(1, Math.round(player.level / 1.5) - 4 * i),
      });
    }),
  );
}

/** Equipment: heroes wear it, and players improve it. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    const pieces = dressed(player);
    const kinds = readRows('equip').filter(({ stage }) => Number(stage) < 6);
    for (let i = 0; i < LOOSE; i++) {
      // Most pieces are plain ones.
      const piece = forge(Number(kinds[Math.floor((i / LOOSE) ** 2 * kinds.length)]?.id));
      pieces.push(
        Object.assign(piece, { lockState: i % 25 === 24 ? 1 : 0, enhanceLv: i % 10 === 9 ? 5 : 1 }),
      );
    }
    equipment(player).splice(0, Infinity, ...pieces);
    gain(player, '[item:201:300];[item:202:60];[item:203:20];[item:204:3]');
  },
  tell(player) {
    player.push(6003, equipment(player));
  },
  replies: {
    WAR_SINGLEROLE_EQUIP(_, { pid, heroPid }: { pid: number; heroPid: number }) {
      const owner = players.find((one) => one.pid === Number(pid)) ?? refuse(Refused.noPiece);
      return { equips: equipment(owner).filter(({ belongPid }) => belongPid === Number(heroPid)) };
    },
    EQUIP_ON(player, { equiptPid, heroPid }: { equiptPid: number; heroPid: number }) {
      const changed = wear(player, pieceOf(player, equiptPid), heroOf(player, heroPid));
      tellHeroes(player, changed);
      did(player, 'equip.wear');
      return {};
    },
    EQUIP_OFF(player, { equiptPid, heroPid }: { equiptPid: number; heroPid: number }) {
      pieceOf(player, equiptPid).belongPid = 0;
      tellHeroes(player, [heroOf(player, heroPid)]);
      return {};
    },
    EQUIP_ON_ALL(player, { equipts, heroPid }: { equipts: number[]; heroPid: number }) {
      const hero = heroOf(player, heroPid);
      const changed = equipts.flatMap((id) => wear(player, pieceOf(player, id), hero));
      tellHeroes(player, [...new Set(changed)]);
      did(player, 'equip.wear', equipts.length);
      return {};
    },
    EQUIP_OFF_ALL(player, { heroPid }: { heroPid: number }) {
      const hero = heroOf(player, heroPid);
      for (const piece of wornBy(player, hero)) piece.belongPid = 0;
      tellHeroes(player, [hero]);
      return {};
    },
    EQUIP_JIASUO(player, { id, lockState }: { id: number; lockState: 0 | 1 }) {
      pieceOf(player, id).lockState = lockState;
      return {};
    },
    EQUIP_UP(player, { equiptPid, pengulEuqips }: { equiptPid: number; pengulEuqips: Fodder[] }) {
      const piece = pieceOf(player, equiptPid);
      if (piece.enhanceLv >= Number(rowOf(piece).level_max)) refuse(Refused.topLevel);
      const fed = pengulEuqips.filter(([, isItem]) => !isItem).map(([id]) => pieceOf(player, Number(id)));
      if (fed.some((one) => one === piece || one.belongPid || one.lockState)) refuse(Refused.kept);
      const stones = pengulEuqips
        .filter(([, isItem]) => isItem)
        .map(([pid, , count]) => [inStack(pid), count] as const)
        .filter(([id]) => STONES.includes(id));
      if (fed.length + stones.length === 0) refuse(Refused.noPiece);
      const base = fed.reduce((sum, one) => sum + Number(rowOf(one).base_exp), 0);
      let copper = Math.ceil((base * tuning(295)) / 10000);
      let exp = fed.reduce((sum, one) => sum + expOf(one), 0);
      for (const [id, count] of stones) {
        copper += priceOf(Number(id)) * count;
        exp += amountIn(findRow('item', { id })?.reward) * count;
      }
      spend(player, [`[copper:0:${copper}]`, ...stones.map(([id, n]) => `[item:${id}:${n}]`)].join(';'));
      if (fed.length > 0) remove(player, fed);
      const level = piece.enhanceLv;
      const back = Math.floor(raise(piece, exp) / amountIn(findRow('item', { id: LEAST_STONE })?.reward));
      if (back > 0) gain(player, `[item:${LEAST_STONE}:${back}]`);
      tellHeroes(
        player,
        heroes(player).filter(({ id }) => id === piece.belongPid),
      );
      did(player, 'equip.level', piece.enhanceLv - level);
      return piece;
    },
  },
};
