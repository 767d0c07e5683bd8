import { mvcEvent } from '../../core/mvc/MvcEvent';

/** The number of the tower. */
interface InTower {
  bossType: number;
}

interface OnFloor extends InTower {
  level: number;
}

/** Requests the overview of all towers. */
export class TowerMainEvent extends mvcEvent('war.TowerMainEvent') {}

/** Requests the floors of a tower. */
export class TowerEvent extends mvcEvent<InTower>('war.TowerEvent') {}

/** Opens the chest of a milestone. */
export class TowerBossRWEvent extends mvcEvent<OnFloor>('war.TowerBossRWEvent') {}

/** Claims a gift for the floors of all towers. */
export class TowerBaZHRecGiftEvent extends mvcEvent<{ level: number }>('war.TowerBaZHRecGiftEvent') {}

/** Sweeps a cleared floor `sdCnt` times, without a fight. */
export class TowerBaZHCleanEvent extends mvcEvent<OnFloor & { sdCnt: number }>('war.TowerBaZHCleanEvent') {}

/** Requests the lords of a tower. */
export class TowerBaZHEvent extends mvcEvent<InTower>('war.TowerBaZHEvent') {}

/** Takes a free seat. */
export class TowerBaZHStartEvent extends mvcEvent<OnFloor>('war.TowerBaZHStartEvent') {}

/** Ends the pause after a challenge, for gold. */
export class TowerBaZHCdEvent extends mvcEvent<InTower>('war.TowerBaZHCdEvent') {}
