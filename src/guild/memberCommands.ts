import type { MvcEvent } from '../core/mvc/MvcEvent';
import { ServerCommand, ServerQuery } from '../core/net/ServerCommand';
import { CountryEvent } from './CountryEvents';

/**
 * Who is refused knows too little: an answer was lost on its way, another member was faster, or he has been taken in or
 * sent away meanwhile. The next answer about the guild tells him.
 */
const recheck = () => new CountryEvent();

/** What members do in their guild, and others to get into one. */
export abstract class MemberCommand<E extends MvcEvent = MvcEvent, R = unknown> extends ServerCommand<E, R> {
  override recheck = recheck;
}

/** What only members are told. */
export abstract class MemberQuery<E extends MvcEvent = MvcEvent, R = unknown> extends ServerQuery<E, R> {
  override recheck = recheck;
}
