import type { BattleKind } from '../battle/BattleKindVo';
import { WarType } from '../battle/WarType';
import type { Feature } from '../core/features';
import { tuning } from '../core/tables/ConfigDefinition';
import { Fun } from '../core/tables/Fun';
import { lang } from '../core/text/lang';
import { TowerData } from './TowerData';

const TOWERS = [1, 2, 3, 4];
/** The first of the four defences; each asks for heroes of its tower's country. */
const DEFENCE = WarType.TYPE109;

const defence = (tower: number): BattleKind => ({
  preview: () => ({ title: lang(1003339 + tower) }),
  team: {
    size: () => tuning(412),
    quota: () => ({ country: tower, need: tuning(411) }),
    saved() {
      TowerData.instance.baocBol1 = 1;
    },
  },
});

/** Towers and dungeons: only state so far, and who defends the seats of the towers' lords. */
export const feature: Feature = {
  battles: Object.fromEntries(TOWERS.map((tower) => [DEFENCE + tower - 1, defence(tower)])),
  tries: [{ of: 101, gate: Fun.tower, changed: () => TowerData.instance.numUpdate++ }],
};
