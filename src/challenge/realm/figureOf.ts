import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { type MiJingWfVo, PointKind } from './MiJingWfDefinition';

const CITIES = ['city_wei', 'city_shu', 'city_wu', 'city_qun'];
/** It sleeps where a boss can be summoned. */
const STONE_DRAGON = 'shilong';
/** Monsters stand there themselves. */
export const MONSTERS: readonly number[] = [PointKind.general, PointKind.monster, PointKind.boss];

/** The clip of who or what stands on a point. */
export function figureOf({ id, monsterId = '', pic, showBoss }: MiJingWfVo): string {
  // Whoever defends a city holds it.
  if (id === PointKind.city) return CITIES[leaderOf(monsterId).country - 1] ?? CITIES[0]!;
  if (MONSTERS.includes(id) || showBoss) return leaderOf(monsterId).pic;
  return id === PointKind.summons ? STONE_DRAGON : pic;
}
