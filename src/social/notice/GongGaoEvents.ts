import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { GongGaoInfo } from './GongGaoData';

/** The server sends an announcement. */
export class GongGaoChangeEvent extends pushEvent<GongGaoInfo & { rewardedId?: number }>(
  'core.GongGaoChangeEvent',
) {}

/** Claims the reward of an announcement. */
export class GongGaoEvent extends mvcEvent<{ id: number }>('GongGaoEvent') {}

/** Asks the account service for the latest announcement. The game server sends none before the login. */
export class GongGaoReqEvent extends mvcEvent('GongGaoReqEvent') {}
