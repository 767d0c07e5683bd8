import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { BanquetReply } from './banquetCommands';

/** Whose banquet: a player's id, or 0 for one's own. */
interface AtBanquet {
  pid: number;
}

/** Looks at a banquet. */
export class JiBanYhEvent extends mvcEvent<AtBanquet>('war.JiBanYhEvent') {}

/** Invites heroes, by their ids in the table. */
export class JiBanYhEvent1 extends mvcEvent<{ heroPids: readonly number[] }>('war.JiBanYhEvent1') {}

/** Gives a guest a gift. */
export class JiBanYhEvent2 extends mvcEvent<AtBanquet & { heroId: number; itemId: number }>(
  'war.JiBanYhEvent2',
) {}

/** Takes the present of a guest. */
export class JiBanYhEvent3 extends mvcEvent<{ heroId: number }>('war.JiBanYhEvent3') {}

/** Opens the next chest. */
export class JiBanYhEvent4 extends mvcEvent<AtBanquet>('war.JiBanYhEvent4') {}

/** Asks which friends give a banquet. */
export class JiBanYhEvent5 extends mvcEvent('war.JiBanYhEvent5') {}

/** Reads a page of the guest book: 0 or 1. */
export class JiBanYhEvent6 extends mvcEvent<{ type: number }>('war.JiBanYhEvent6') {}

/** Sees a guest off. */
export class JiBanYhEvent7 extends mvcEvent<{ heroId: number }>('war.JiBanYhEvent7') {}

/** The player's own banquet has changed, for instance since a friend has brought something. */
export class JiBanchargeEvent1 extends pushEvent<BanquetReply & { snedPid?: number }>(
  'war.JiBanchargeEvent1',
) {}
