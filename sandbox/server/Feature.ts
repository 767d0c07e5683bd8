import type { RequestName } from '../../src/core/net/RmList';
import type { Player } from './Player';

/** The connection over which a request came. Some answers need it besides the player. */
export interface Session {
  /** A guest until the login. */
  readonly player: Player;
  /** Gives the connection to a player who has just logged in. */
  enter(player: Player): void;
  /** Gives the connection to a player who takes up their session after a lost connection. */
  resume(player: Player): void;
}

/**
 * Answers a request. Declare the type of the payload as the client sends it. The returned value is the payload of the
 * reply.
 */
export type Answer = {
  answer(player: Player, payload: object, session: Session): unknown;
}['answer'] & {
  /** Whether this answer takes the given payload; see `when`. */
  fits?(payload: object): boolean;
};

/**
 * An answer for some payloads only, so that several features can answer the same request. An answer without `when`
 * gets all others:
 *
 *     WAR_RANK: when(({ type }: { type: number }) => type === ARENA, (player) => ladder(player)),
 */
export function when<P extends object>(
  fits: (payload: P) => boolean,
  answer: (player: Player, payload: P, session: Session) => unknown,
): Answer {
  return Object.assign(
    (player: Player, payload: object, session: Session) => answer(player, payload as P, session),
    {
      fits: (payload: object) => fits(payload as P),
    },
  );
}

/**
 * A feature answers the requests of one part of the game, and pushes its news. Export it as `feature`, and the
 * server finds it. The files for a folder of `src/` are in the folder with the same name here. What all features use
 * is directly in `sandbox/server/`.
 *
 *     const mailbox = playerState(() => ({ mails: [welcome()] }));
 *
 *     export const feature: Feature = {
 *       replies: {
 *         WAR_EMAIL: (player) => mailbox(player).mails,
 *         WAR_EMAILREAD(player, { emailIdList }: { emailIdList: number[] }) {
 *           const read = mailbox(player).mails.filter((one) => emailIdList.includes(one.id));
 *           if (read.length === 0) refuse(100140);
 *           gain(player, read.map((one) => one.reward).join(';'));
 *           did(player, 'mail.read', read.length);
 *           return { emailList: read.map((one) => one.id) };
 *         },
 *       },
 *     };
 *
 * **A refused request changes nothing**, whatever the answer did before `refuse`. This works if all that changes is
 * kept in a `playerState` or is `shared`, and if what happens later is set with `at`.
 *
 * Payloads are checked before the answer runs: numbers are whole and not negative, and fields for text hold text. If
 * a field needs something else, add it to a list in fields.ts.
 *
 * Your tools:
 * - state: `playerState`; `dailyState`, `weeklyState` and `monthlyState`, which start anew with each period;
 *   `players` for all players (Player.ts); `shared` for what belongs to no single player (allOrNothing.ts)
 * - time: `now`, `at(time, act)`, `atMidnight`, `atMonday`, `day`, `midnight(1)`, `calendar`; `Turn` for the order
 *   of things that are due at the same moment (clock.ts). Never use the machine's own clock
 * - tables: `findRow`, `findRows`, `readRows` (tables/pack.ts), `tuning` (tuning.ts)
 * - goods: `gain`, `spend`, `times`, `openDrops`, `makers` (goods.ts), `attempt` (attempts.ts), `speedUp`
 *   (speedUp.ts), `pick` (dice.ts), `melts` for what can be taken apart (bag/forge.ts)
 * - deeds: `did(player, 'mail.read')` reports one, and `hearDeeds` counts them (deeds.ts)
 * - logs: `log` for what everybody may read, `logOwn` for the player alone, `logNews` for what others have done to
 *   them (log.ts)
 * - heroes: `shares`, `strengthOf` and `tellHeroes` (heroes/power.ts)
 * - battles: `fight` against `wavesOf` monsters (battle/fighters.ts), or `duel`, then `beginFight`
 *   (battle/fight.ts); `teamOf` (battle/lineups.ts)
 * - other players: 60 `neighbours` (neighbours.ts), `friendsOf` (social/friends.ts), `guildOf` (guild/guild.ts),
 *   `awaySince` and `isComputer` (presence.ts), `ranking('power', player)` and `rankings` (rankings.ts)
 * - mails: `sendMail(player, 7, '[gold:0:50]')` (social/mail.ts); prizes for places:
 *   `payPlace(player, name, place, prizeOf(701, place))` (prizes.ts)
 * - events: `beginActivity`, `activity`, `activityOf`, `tellActivities`; `starts` and `roundState` for the state at
 *   the start of each round; `claims` and `claimGoods` for rewards, which come by mail if nobody claims them;
 *   `contests` for places (activities.ts). `seasons` for events that never stop (seasons.ts)
 * - real money: `sellers` (shop/payments.ts), `holdsCard`, `ownsFund` (activities.ts)
 * - shops: `deals` for goods that differ from their table, and `gates` for shops that don't sell to everybody
 *   (shop/shops.ts)
 * - icons of the main screen that come and go: `icons[6] = () => isThere()` and `tellIcons` (icons.ts)
 * - commands for developers and tests: `commands.stage`, typed as "stage|149" (console.ts)
 *
 * Give an answer the type that the client expects, `(): ShopReply`. The compiler then finds fields that were
 * renamed.
 *
 * Pushes go out before the answer. For one that must follow it, use `afterAnswer(() => player.push(…))`. A push that
 * opens something on the client's screen must wait for a console command, or it would cover everybody's screen.
 */
export interface Feature {
  /**
   * Features with a lower number are told first, because others build on what they push: 1 is heroes, 2 the bag.
   * Those without a number follow in the order of their files.
   */
  order?: number;
  replies?: Partial<Record<RequestName, Answer>>;
  /**
   * Runs after a login, and when a player takes up their session after a lost connection. Push the state here that
   * the client never asks for.
   */
  tell?(player: Player): void;
  /** Runs before `tell`, but only after a login. */
  enter?(player: Player): void;
  /** Runs before `tell`, but only when a player takes up their session. */
  back?(player: Player): void;
  /**
   * Gives a player what they would have after months of play. Their level, gold and copper are set before this runs.
   */
  veteran?(player: Player): void;
  /** Runs when a player has left, or has lost their connection. */
  left?(player: Player): void;
  /**
   * Runs at midnight for players who are online. For all others it runs when they return: once, however long they
   * were away.
   */
  newDay?(player: Player): void;
}

export class Refusal extends Error {
  constructor(readonly code: number) {
    super(`refused with error ${code}`);
  }
}

/** Refuses the request. The client gets the error code and shows its text. */
export function refuse(code: number): never {
  throw new Refusal(code);
}
