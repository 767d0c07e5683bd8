import type { RequestName } from '../../src/core/net/RmList';
import type { Player } from './Player';

/** What an answer may need beside the player: the connection over which he asked. */
export interface Session {
  /** A guest until he logs in. */
  readonly player: Player;
  /** From now on the connection is this player's, who has just logged in. */
  enter(player: Player): void;
  /** The same for one who only lost his connection. */
  resume(player: Player): void;
}

/** Name the payload's type as the client sends it. What is returned becomes the reply's payload. */
export type Answer = {
  answer(player: Player, payload: object, session: Session): unknown;
}['answer'] & {
  /** Answers only such requests; see `when`. */
  fits?(payload: object): boolean;
};

/**
 * Several features can answer one request, each what is its own. Whoever answers without a `when` gets the rest:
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
 * What one part of the game answers and pushes. The server finds the `feature` of each file: what is about a folder of
 * `src/` stands in the one of that name, and here what all of them use.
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
 * Numbers in a request are whole by then and not negative, and words are words; who needs something else names the field in
 * fields.ts. **A request that is refused changes nothing**, whatever was done before `refuse`, as long as all that changes
 * is kept in a `playerState` or is `shared`, and what comes later is set with `at`.
 *
 * What else there is:
 * - state: `playerState`, and `dailyState`, `weeklyState`, `monthlyState` that begin anew; everybody is in `players`
 *   (Player.ts); `shared` for what belongs to no single player (allOrNothing.ts)
 * - time: `now`, `at(time, act)`, `atMidnight`, `atMonday`, `day`, `midnight(1)`, `calendar`, and `Turn` for what
 *   must come before something else at the same moment (clock.ts); nothing here asks the machine's clock
 * - tables: `findRow`, `findRows`, `readRows` (tables/pack.ts), `tuning` (tuning.ts)
 * - goods: `gain`, `spend`, `times`, `openDrops`, `makers` (goods.ts), `attempt` (attempts.ts), `speedUp` (speedUp.ts),
 *   `pick` (dice.ts), `melts` for what can be taken apart (bag/forge.ts)
 * - what happened: `did(player, 'mail.read')`, and `hearDeeds` for who counts it (deeds.ts); `log` for what everybody may
 *   read, `logOwn` for what only he reads, `logNews` for what others have done to him (log.ts)
 * - heroes: `shares`, `strengthOf` and `tellHeroes` (heroes/power.ts)
 * - battles: `fight` against `wavesOf` monsters (battle/fighters.ts), or `duel`, then `beginFight` (battle/fight.ts);
 *   `teamOf` (battle/lineups.ts)
 * - others: `neighbours`, 60 of them (neighbours.ts), `friendsOf` (social/friends.ts), `guildOf` (guild/guild.ts),
 *   `awaySince` and `isComputer` (presence.ts), `ranking('power', player)` and `rankings` (rankings.ts)
 * - mails: `sendMail(player, 7, '[gold:0:50]')` (social/mail.ts); prizes for places:
 *   `payPlace(player, name, place, prizeOf(701, place))` (prizes.ts)
 * - events: `beginActivity`, `activity`, `activityOf`, `tellActivities`; `starts` and `roundState` for what each round
 *   begins with; `claims` and `claimGoods` for what can be claimed, and comes by mail in the end; `contests` for places
 *   (activities.ts). Those that never stop: `seasons` (seasons.ts)
 * - real money: `sellers` (shop/payments.ts), `holdsCard`, `ownsFund` (activities.ts). Shops that give something else
 *   than their table says, or don't sell to everybody: `deals` and `gates` (shop/shops.ts)
 * - a request that others answer too, for another type: `when` (below)
 * - icons of the main screen that come and go: `icons[6] = () => isThere()` and `tellIcons` (icons.ts)
 * - orders of developers and tests: `commands.stage`, typed as "stage|149" (console.ts)
 *
 * An answer of the type in which the client takes it in, `(): ShopReply`, tells when a field has got another name.
 * Pushes go out before the answer; `afterAnswer(() => player.push(…))` comes after it. What opens by itself on the
 * client's screen comes only on an order, or it would cover everybody's.
 */
export interface Feature {
  /** Who pushes what others build on comes first: 1 heroes, 2 the bag. Without it the order is that of the files. */
  order?: number;
  replies?: Partial<Record<RequestName, Answer>>;
  /**
   * Runs after a login, and when he takes up his session again after a lost line: push how things stand, as far as his
   * client never asks for it.
   */
  tell?(player: Player): void;
  /** Before that, and only after a login. */
  enter?(player: Player): void;
  /** Before that, and only when he takes up his session again. */
  back?(player: Player): void;
  /** Gives a player what he has after months; his level and the goods that he needs are there already. */
  veteran?(player: Player): void;
  /** Runs when he is gone, or has lost his line. */
  left?(player: Player): void;
  /** Runs at midnight for those who are there, and for all others when they come back: once, however long that was. */
  newDay?(player: Player): void;
}

export class Refusal extends Error {
  constructor(readonly code: number) {
    super(`refused with error ${code}`);
  }
}

/** Ends the answer: the client gets the error code and shows its text. */
export function refuse(code: number): never {
  throw new Refusal(code);
}
