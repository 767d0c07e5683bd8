import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { type MiJingWfVo, PointKind } from './MiJingWfDefinition';

const CITIES = ['city_wei', 'city_shu', 'city_wu', 'city_qun'];
/** The figure at a point where the player can summon a boss. */
const STONE_DRAGON = 'shilong';
/** The kinds of points where the monsters themselves stand. */
export const MONSTERS: readonly number[] = [PointKind.general, PointKind.monster, PointKind.boss];

/** The clip of the figure on a point. */
export function figureOf({ id, monsterId = '', pic, showBoss }: MiJingWfVo): string {
  // A city looks like the country of its defenders.
  if (id === PointKind.city) return CITIES[leaderOf(monsterId).country - 1] ?? CITIES[0]!;
  if (MONSTERS.includes(id) || showBoss) return leaderOf(monsterId).pic;
  return id === PointKind.summons ? STONE_DRAGON : pic;
}
