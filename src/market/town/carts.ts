import type { Point } from '../../engine';
import { pointOn } from '../../ui/anim/path';
import type { ShiChangTaskVo } from '../ShiChangTaskDefinition';
import { Facing, facingOf, macheMovePosList } from './roads';

const CLIPS: Readonly<Record<number, string>> = {
  1: 'nongyongmache_man',
  2: 'shangyongmache_man',
  3: 'junyongmache_man',
};

/** The clip of an escort's cart, by its difficulty. */
export const getTaskMacheMC = (difficulty: number): string => CLIPS[difficulty] ?? '';

export interface CartPlace extends Point {
  facing: Facing;
}

/**
 * Where the cart of an escort is at a moment of the server's clock. Before and after the drive it waits at the ends
 * of its road.
 */
export function cartAt(task: ShiChangTaskVo, now: number): CartPlace {
  const road = macheMovePosList[task.difficulty] ?? [];
  const share = task.isOnRoad ? 1 - (task.taskEndTime - now) / (task.time * 1000) : Number(task.isDone);
  const { segment, ...at } = pointOn(road, share);
  const [from, to] = [road[segment], road[segment + 1]];
  return { ...at, facing: from && to ? facingOf(from, to) : Facing.southEast };
}
