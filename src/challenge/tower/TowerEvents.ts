import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Of which of the four towers it is. */
interface InTower {
  bossType: number;
}

interface OnFloor extends InTower {
  level: number;
}

/** Asks how all towers stand. */
export class TowerMainEvent extends mvcEvent('war.TowerMainEvent') {}

/** Asks how far the player is in one of them. */
export class TowerEvent extends mvcEvent<InTower>('war.TowerEvent') {}

/** Opens the chest of a milestone. */
export class TowerBossRWEvent extends mvcEvent<OnFloor>('war.TowerBossRWEvent') {}

/** Claims a gift for the floors of all towers. */
export class TowerBaZHRecGiftEvent extends mvcEvent<{ level: number }>('war.TowerBaZHRecGiftEvent') {}

/** Wins a cleared floor again, so many times, without a fight. */
export class TowerBaZHCleanEvent extends mvcEvent<OnFloor & { sdCnt: number }>('war.TowerBaZHCleanEvent') {}

/** Asks who the lords of a tower are. */
export class TowerBaZHEvent extends mvcEvent<InTower>('war.TowerBaZHEvent') {}

/** Takes a free seat. */
export class TowerBaZHStartEvent extends mvcEvent<OnFloor>('war.TowerBaZHStartEvent') {}

/** Ends the pause after a challenge, for gold. */
export class TowerBaZHCdEvent extends mvcEvent<InTower>('war.TowerBaZHCdEvent') {}
