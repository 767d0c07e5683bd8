import type { MvcEvent } from '../core/mvc/MvcEvent';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { CountryEvent } from './CountryEvents';

/**
 * Loads the guild again after a refusal, because the client's state is outdated: an answer was lost, another member
 * was faster, or the player was accepted or removed meanwhile.
 */
const recheck = () => new CountryEvent();

/** A command about the player's guild, or about joining one. */
export abstract class MemberCommand<E extends MvcEvent = MvcEvent, R = unknown> extends ServerCommand<E, R> {
  override recheck = recheck;
}

/** A query that only members can make. */
export abstract class MemberQuery<E extends MvcEvent = MvcEvent, R = unknown> extends ServerQuery<E, R> {
  override recheck = recheck;
}
