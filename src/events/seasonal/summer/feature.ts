import { keptIn } from '../../../core/config/keepers';
import type { Feature } from '../../../core/features';
import { SummerHdData } from './SummerHdData';

/** Goods of the event. */
const ITEMS = ['hd_item1', 'hd_item2', 'hd_item3', 'hd_item4', 'hd_item5', 'hd_zhuanpan'] as const;

/** The summer event: only what the player has of its goods so far. */
export const feature: Feature = {
  tries: [{ of: { vip: 24 }, changed: () => SummerHdData.instance.buzhNum++ }],
  keepers: Object.fromEntries(ITEMS.map((code) => [code, keptIn(() => SummerHdData.instance, code)])),
};
