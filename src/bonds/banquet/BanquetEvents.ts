import { mvcEvent } from '../../core/mvc/MvcEvent';
import { pushEvent } from '../../core/net/pushes';
import type { BanquetReply } from './banquetCommands';

/** The host's player id, or 0 for the player's own banquet. */
interface AtBanquet {
  pid: number;
}

/** Requests the seats of a banquet. */
export class JiBanYhEvent extends mvcEvent<AtBanquet>('war.JiBanYhEvent') {}

/** Invites heroes. `heroPids` are their table ids. */
export class JiBanYhEvent1 extends mvcEvent<{ heroPids: readonly number[] }>('war.JiBanYhEvent1') {}

/** Gives a guest a gift. */
export class JiBanYhEvent2 extends mvcEvent<AtBanquet & { heroId: number; itemId: number }>(
  'war.JiBanYhEvent2',
) {}

/** Claims a present of a guest. */
export class JiBanYhEvent3 extends mvcEvent<{ heroId: number }>('war.JiBanYhEvent3') {}

/** Opens the next chest. */
export class JiBanYhEvent4 extends mvcEvent<AtBanquet>('war.JiBanYhEvent4') {}

/** Requests the friends who have a banquet. */
export class JiBanYhEvent5 extends mvcEvent('war.JiBanYhEvent5') {}

/** Requests a page of the guest book: 0 or 1. */
export class JiBanYhEvent6 extends mvcEvent<{ type: number }>('war.JiBanYhEvent6') {}

/** Says goodbye to a guest, which frees the seat. */
export class JiBanYhEvent7 extends mvcEvent<{ heroId: number }>('war.JiBanYhEvent7') {}

/** The player's own banquet has changed, for example because a friend has given a gift. */
export class JiBanchargeEvent1 extends pushEvent<BanquetReply & { snedPid?: number }>(
  'war.JiBanchargeEvent1',
) {}
