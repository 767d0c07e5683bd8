/*
 * Records which pieces of each treasure a player has restored and answers the requests to view and
 * restore them. A piece can be bought, which draws one of those still missing, or the whole
 * treasure can come in as a reward through `makers`. Both ways change the same lists, and the
 * totals, the current tier and the strength for heroes are worked out from these lists on demand,
 * so there are no counters to keep in step. Only whole treasures make heroes stronger and move the
 * player on to the next tier.
 */
import { type Row, readRows } from '../../tables/pack';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, makers, spend } from '../goods';
import { shares, tellHeroes } from '../heroes/power';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { type Player, playerState } from '../Player';

/**
 * The first code answers an unknown treasure or a tier not yet reached, the second a treasure with
 * nothing left to restore.
 */
const [CLOSED, WHOLE] = [100287, 109071];

const treasures = () => readRows('treasure_main');
const tierOf = (row: Row) => Number(row.type);
const size = (row: Row) => Number(row.chip_num);
/** The numbers of all pieces of a treasure. */
const allPieces = (row: Row) => Array.from({ length: size(row) }, (_, i) => i + 1);
/**
 * The explicit comparison is needed because a plain `sort` compares as text and would put 10
 * before 2.
 */
const tiers = () => [...new Set(treasures().map(tierOf))].sort((a, b) => a - b);

/** The pieces that the player has restored, by treasure. */
const restored = playerState((player) => {
  // A neighbour of level 67 gets floor(22 / 10) = 2, so tiers 1 and 2 are whole. Below level 45
  // the number is negative and nothing matches.
  const tiers = neighbours.includes(player) ? Math.floor((player.level - 45) / 10) : 0;
  const whole = treasures().filter((row) => tierOf(row) <= tiers);
  return new Map(whole.map((row) => [Number(row.id), allPieces(row)]));
});
/**
 * Stores the empty list on first use, so callers can change the returned array and the change
 * lasts.
 */
const piecesOf = (player: Player, id: number) => {
  const pieces = restored(player).get(id) ?? [];
  restored(player).set(id, pieces);
  return pieces;
};
/**
 * Compares lengths alone, so a list must never hold the same piece twice.
 */
const isWhole = (player: Player, row: Row) => piecesOf(player, Number(row.id)).length >= size(row);

/** The first tier that is not complete. When all are, it is the number after the last. */
const tierNow = (player: Player) =>
  tiers().find((tier) => treasures().some((row) => tierOf(row) === tier && !isWhole(player, row))) ??
  tiers().length + 1;

// Whole treasures make all heroes stronger.
shares.push((player) =>
  treasures()
    .filter((row) => restored(player).has(Number(row.id)) && isWhole(player, row))
    .map(({ effect }) => effect)
    .join(';'),
);

/**
 * A treasure that is won as a whole is restored at once. If the player already had it, it turns into fragments for
 * restoring others.
 */
makers.treasure = (player, id, count) => {
  const row = treasures().find((one) => Number(one.id) === id);
  if (!row || count < 1) return;
  // This has to be read before the list is filled. Three wins of a 9-piece treasure leave 2 spare,
  // or 18 fragments, if it was not whole, and 27 if it was. Pieces restored earlier are not paid
  // back.
  const spare = isWhole(player, row) ? count : count - 1;
  // Replaces the contents in place, which keeps the array in the map and cannot leave duplicates.
  piecesOf(player, id).splice(0, Infinity, ...allPieces(row));
  // The client only shows the treasure itself, so the fragments need a message of their own.
  if (spare) gain(player, `[item:1121:${spare * size(row)}]`, true);
  tellHeroes(player, heroes(player));
};

const sum = (rows: readonly Row[], of: (row: Row) => number) => rows.reduce((all, row) => all + of(row), 0);
const done = (player: Player) => (row: Row) => piecesOf(player, Number(row.id)).length;

/**
 * The same count runs over all treasures and over each tier. Two treasures of 9 and 12 pieces with
 * 9 and 3 restored give 12 of 21.
 */
function overview(player: Player) {
  const counts = (rows: readonly Row[]) => ({
    treasureNum: sum(rows, done(player)),
    treasureSunNum: sum(rows, size),
  });
  const byTier = tiers().map((tier) => [tier, counts(treasures().filter((row) => tierOf(row) === tier))]);
  return {
    ...counts(treasures()),
    type: tierNow(player),
    typeTreasureInfoMap: Object.fromEntries(byTier),
  };
}

const tier = (player: Player, type: number) => ({
  typeInfoMap: Object.fromEntries(
    treasures()
      .filter((row) => tierOf(row) === type)
      .map((row) => [row.id, { typeTreasureNum: done(player)(row) }]),
  ),
});

function treasure(player: Player, id: number) {
  const list = piecesOf(player, id);
  return { treasureId: id, typeTreasureNum: list.length, list };
}

function restore(player: Player, id: number) {
  const row = treasures().find((one) => Number(one.id) === id);
  // Earlier tiers pass this check too, so the player can still finish anything there that is not
  // whole.
  if (!row || tierOf(row) > tierNow(player)) return refuse(CLOSED);
  if (isWhole(player, row)) refuse(WHOLE);
  spend(player, row.cost ?? '');
  const pieces = piecesOf(player, id);
  // Since whole treasures were refused above, at least one number is left. With 4 pieces of which
  // 2 and 4 are restored, the draw is between 1 and 3.
  const left = allPieces(row).filter((n) => !pieces.includes(n));
  const random = pick(left);
  pieces.push(random);
  did(player, 'treasure.piece');
  // Single pieces add no strength, so the heroes change only with the last one.
  if (isWhole(player, row)) tellHeroes(player, heroes(player));
  return {
    random,
    typeTreasureInfoMap: overview(player),
    typeTreasureInfo: tier(player, tierOf(row)),
    treasureInfo: treasure(player, id),
  };
}

/** The treasures of the world, which the player restores piece by piece. */
export const feature: Feature = {
  veteran(player) {
    for (const row of treasures()) {
      // Tier 1 is whole. In tier 2 the 9-piece treasures are whole and the others lack their last
      // piece, while higher tiers stay empty. The pieces are appended, so the lists must be empty
      // before.
      const whole = tierOf(row) === 1 || (tierOf(row) === 2 && size(row) === 9);
      const count = whole ? size(row) : tierOf(row) === 2 ? size(row) - 1 : 0;
      piecesOf(player, Number(row.id)).push(...Array.from({ length: count }, (_, i) => i + 1));
    }
    // Cuts the first 9-piece treasure of tier 2 back to pieces 1 to 5.
    const [last] = treasures().filter((row) => tierOf(row) === 2 && size(row) === 9);
    piecesOf(player, Number(last?.id)).splice(5);
    gain(player, '[item:1121:60]');
  },
  replies: {
    WAR_BAOWUZHUCHAX: overview,
    WAR_BAOWUCHAXONE: (player, { treasureId }: { treasureId: number }) => treasure(player, treasureId),
    WAR_BAOWUCHAXTYPE: (player, { type }: { type: number }) => tier(player, type),
    WAR_BAOWUZHUFUYUAN: (player, { treasureId }: { treasureId: number }) => restore(player, treasureId),
    WAR_BAOWUCHAXSHX(player) {
      const lines: Record<string, { country_effect: string }> = {};
      for (const row of treasures().filter((one) => isWhole(player, one))) {
        const [, code = '', value] = /\[(\w+):(\d+)\]/.exec(row.effect ?? '') ?? [];
        // `amountIn` gives 0 when the type has no line yet, so the first treasure starts the sum.
        // Effects of 100 and then 50 in one `intro_type` end as 150.
        const known = amountIn(lines[row.intro_type!]?.country_effect);
        lines[row.intro_type!] = { country_effect: `[${code}:${known + Number(value)}]` };
      }
      return lines;
    },
  },
};
