import { Figure } from '../../ui/anim/Figure';

/** The clips of busy people in the town, and where they are. */
const FOLK: readonly [clip: string, x: number, y: number][] = [
  ['zhuanmaishangdui', 306, 916],
  ['zahuoshangren', 573, 792],
  ['shuaijiao', 1133, 603],
  ['jishidonghua01', 460, 283],
  ['jishidonghua02', 1316, 236],
  ['jishidonghua03', 1221, 1149],
];

export const townsfolk = (): Figure[] =>
  FOLK.map(([clip, x, y]) => Object.assign(new Figure(clip), { x, y }));
