import { WarType } from '../../../src/battle/WarType';
import type { CopyGloryRankVo, CopyState } from '../../../src/campaign/dungeon/CopyData';
import { SECOND } from '../../../src/core/time/units';
import { findRow, type Row, readRows } from '../../tables/pack';
import { attempt } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState } from '../Player';

const NO_TRIES = 100003;
const NOT_REACHED = 100207;
const STAGES = 10;
const GLORY = 26;

/** The highest step of each daily dungeon that a player has cleared. */
const cleared = playerState(() => new Map<string, number>());
/** How often the player has fought in each daily dungeon today. */
const fought = dailyState(() => new Map<string, number>());
/** The highest stage of the glory dungeon that the player has cleared. */
const glory = playerState(({ dungeonId }) => ({ stage: Math.floor(dungeonId / 10) }));

const number = (row: Row, field: string) => Number(row[field]);

/**
 * The step of each daily dungeon that the player can fight now: the highest open one, but at most one above the last
 * cleared.
 */
function steps(player: Player): Row[] {
  const rows = readRows('stage_daily');
  const types = [...new Set(rows.map(({ type }) => type))];
  return types.flatMap((type = ''): Row[] => {
    const reached = (cleared(player).get(type) ?? 0) + 1;
    return rows
      .filter((row) => row.type === type && number(row, 'stage') <= reached)
      .filter((row) => number(row, 'open_level') < player.dungeonId)
      .slice(-1);
  });
}

function state(player: Player, row: Row): CopyState {
  const { type = '' } = row;
  return {
    id: number(row, 'id'),
    atkTimes: number(row, 'times') - (fought(player).get(type) ?? 0),
    pass: (cleared(player).get(type) ?? 0) >= number(row, 'stage'),
  };
}

/** The step with its attempts left. Refuses when the player can't fight it now. */
function ready(player: Player, id: number): { row: Row; left: number; type: string } {
  const row = steps(player).find((one) => number(one, 'id') === id) ?? refuse(NOT_REACHED);
  const { atkTimes: left } = state(player, row);
  if (left <= 0) refuse(NO_TRIES);
  return { row, left, type: row.type ?? '' };
}

const use = (player: Player, type: string, times: number) =>
  fought(player).set(type, (fought(player).get(type) ?? 0) + times);

/** Dungeons have no enemies of their own: these are from a stage of the campaign that is about as hard. */
const enemies = (stage: number) => wavesOf(findRow('battle', { id: stage })?.monster_group ?? '11');

function best(chapter: number): CopyGloryRankVo[] {
  return neighbours.slice(chapter * 3 - 3, chapter * 3).map(({ pid, name, pictureId }, i) => ({
    pid,
    name,
    rank: i + 1,
    stageId: chapter * STAGES - i,
    runTime: (310 + 47 * i * chapter) * SECOND,
    picId: pictureId,
  }));
}

const chapterOf = (stage: number) => Math.min(3, Math.ceil((stage + 1) / STAGES));

/** Dungeons: three to be fought every day, and a ladder of stages. */
export const feature: Feature = {
  replies: {
    COPY_INFO: (player) => steps(player).map((row) => state(player, row)),
    COPY_CHALLEGE(player, { id }: { id: number }) {
      const { row, type } = ready(player, id);
      const team = teamOf(player, WarType.TYPE1);
      use(player, type, 1);
      const battle = fight(team, enemies(number(row, 'open_level')), [lordOf(player)]);
      beginFight(player, WarType.TYPE5, battle, {
        prize: row.reward,
        seen(won) {
          const before = cleared(player).get(type) ?? 0;
          if (won) cleared(player).set(type, Math.max(before, number(row, 'stage')));
        },
      });
      return {};
    },
    COPY_SWEEP(player, { id }: { id: number }) {
      const { row, left, type } = ready(player, id);
      const { pass } = state(player, row);
      const swept = pass ? row : (findRow('stage_daily', { id: id - 1, type }) ?? refuse(NOT_REACHED));
      use(player, type, left);
      for (let i = 0; i < left; i++) gain(player, swept.reward ?? '');
      return {};
    },
    COPY_GLORY_INFO(player) {
      const { stage } = glory(player);
      return { stageId: stage, ranks: best(chapterOf(stage)) };
    },
    COPY_GLORY_SELECT: (_, { chapterId }: { chapterId: number }) => ({ ranks: best(chapterId) }),
    COPY_GLORY_FIRE(player, { chapterId }: { chapterId: number }) {
      const reached = glory(player);
      const row = findRow('stage_expedition', { id: reached.stage + 1 });
      if (!row || number(row, 'stage') !== chapterId) refuse(NOT_REACHED);
      const team = teamOf(player, WarType.TYPE1);
      attempt(player, 'vip_permission', GLORY);
      const battle = fight(team, enemies(4 * (reached.stage + 1)), [lordOf(player)]);
      beginFight(player, WarType.TYPE20, battle, {
        prize: row?.reward,
        seen(won) {
          if (won) reached.stage++;
        },
      });
      return {};
    },
  },
};
