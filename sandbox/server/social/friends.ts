/*
 * Keeps who is friends with whom, who has asked whom and which gifts were sent today, and answers
 * the client's requests about them. A friendship stands in the circles of both players, so it is
 * made and ended on both sides together, while a request stands only with the player who was
 * asked. A gift passes through two steps: sending records it for giver and receiver, and the
 * points come only when the receiver takes it. Neighbours take part without a client: they accept
 * a request at once and return a gift at once.
 */
import { now } from '../clock';
import { commands } from '../console';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { powerOf } from '../heroes/power';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState, players } from '../Player';
import { awaySince } from '../presence';
import { tuning } from '../tuning';

const [NOBODY_ASKS, LIST_FULL, HIS_LIST_FULL, TOO_MANY_ASK] = [100144, 100145, 100146, 100147];
const [GIFTS_DONE, NO_GIFT, HAS_ONE, NO_FRIEND] = [100258, 100347, 100141, 100419];
const [FRIENDS, APPLICATIONS, GIFTS] = [95, 96, 275];
/** Friendship points that a gift brings. */
const POINTS = 10;
const RECOMMENDED = 8;
const RED_DOT = 6006;
const [GIFT_WAITS, SOMEBODY_ASKS, GIFTS_CHANGED] = [7, 18, 21];

/**
 * `asking` holds the players who want to befriend the owner of the circle, not those whom the
 * owner has asked.
 */
const circle = playerState(() => ({
  friends: new Set<Player>(),
  asking: new Set<Player>(),
  /** How many recommended players were shown before. The next request shows others. */
  shown: 0,
}));
/**
 * Today's gifts: who has sent this player one, to whom this player has sent one, and whose gift this player has
 * taken.
 */
const gifts = dailyState(() => ({
  from: new Set<Player>(),
  to: new Set<Player>(),
  received: new Set<Player>(),
}));

export function friendEntry(player: Player) {
  const offlineTime = awaySince(player);
  return {
    pid: player.pid,
    sid: player.msid,
    isOnline: offlineTime === 0,
    offlineTime,
    roleBaseInfoDto: {
      nickname: player.name,
      level: player.level,
      fightingScore: powerOf(player),
      openid: player.account,
    },
  };
}

/**
 * Like `friendEntry`, but `offlineTime` is how long the player has been away. The client expects that in other lists.
 */
function stranger(player: Player) {
  const one = friendEntry(player);
  // `friendEntry` gives 0 for a player who is online. Without the check, the subtraction would
  // turn that 0 into an absence as long as the whole clock.
  return { ...one, offlineTime: one.isOnline ? 0 : now() - one.offlineTime };
}

export const areFriends = (a: Player, b: Player) => circle(a).friends.has(b);
export const friendsOf = (player: Player): readonly Player[] => [...circle(player).friends];

/**
 * Checks no limits, so callers must do that first. It drops the requests in both directions,
 * because two new friends may have asked each other.
 */
function befriend(a: Player, b: Player): void {
  circle(a).friends.add(b);
  circle(b).friends.add(a);
  circle(a).asking.delete(b);
  circle(b).asking.delete(a);
  did(a, 'friends.made');
  did(b, 'friends.made');
}

/** Asks a player to become friends. Returns an error code if that is not possible. */
function apply(from: Player, to: Player): number | undefined {
  const mine = circle(from);
  const his = circle(to);
  // Asking oneself, a friend, or somebody who was already asked changes nothing and counts as
  // success, so a repeated request does no harm.
  if (from === to || mine.friends.has(to) || his.asking.has(from)) return undefined;
  // If the other player has asked already, both are friends at once. Neighbours always agree.
  if (mine.asking.has(to) || neighbours.includes(to)) {
    // Both limits are checked before either circle changes, so a full list cannot leave a
    // friendship that only one side knows.
    if (mine.friends.size >= tuning(FRIENDS)) return LIST_FULL;
    if (his.friends.size >= tuning(FRIENDS)) return HIS_LIST_FULL;
    befriend(from, to);
    return undefined;
  }
  if (his.asking.size >= tuning(APPLICATIONS)) return TOO_MANY_ASK;
  his.asking.add(from);
  to.push(RED_DOT, [SOMEBODY_ASKS]);
  return undefined;
}

function give(from: Player, to: Player): void {
  gifts(from).to.add(to);
  gifts(to).from.add(from);
  to.push(RED_DOT, [GIFT_WAITS, GIFTS_CHANGED]);
}

/** Neighbours send a gift in return. */
function thank(player: Player, friends: readonly Player[]): void {
  // `from` is a set, so a neighbour who has already sent a gift today does not bring a second one.
  for (const one of friends) if (neighbours.includes(one)) gifts(player).from.add(one);
  player.push(RED_DOT, [GIFTS_CHANGED]);
}

function receive(player: Player, from: Player): void {
  const today = gifts(player);
  today.received.add(from);
  gain(player, `[friendly:0:${POINTS}]`);
}

/**
 * Only gifts of current friends count. When a friendship ends, its gift stays in `from` but can no
 * longer be taken, and `received` still prevents taking it twice if the two become friends again
 * that day.
 */
const waiting = (player: Player) =>
  friendsOf(player).filter((one) => gifts(player).from.has(one) && !gifts(player).received.has(one));

const pids = (some: Iterable<Player>) => [...some].map(({ pid }) => pid);
const byPid = (pid: number) => players.find((one) => one.pid === Number(pid)) ?? refuse(NOBODY_ASKS);

/** "asked|5": five neighbours ask the player to become friends. */
commands.asked = (player, count) => {
  const free = neighbours.filter((one) => !areFriends(player, one));
  for (const one of free.slice(0, Number(count) || 1)) circle(player).asking.add(one);
  player.push(RED_DOT, [SOMEBODY_ASKS]);
};

function tellNews(player: Player): void {
  const dots = [];
  if (circle(player).asking.size > 0) dots.push(SOMEBODY_ASKS);
  if (waiting(player).length > 0) dots.push(GIFT_WAITS);
  if (dots.length > 0) player.push(RED_DOT, dots);
}

/** Friends, requests to become one, and a daily gift for each. */
export const feature: Feature = {
  tell: tellNews,
  newDay: (player) => player.push(RED_DOT, [GIFTS_CHANGED]),
  veteran(player) {
    // The ranges fit together: the givers at 4 to 13 are among the 40 new friends, as `waiting`
    // demands, and the 12 who ask come after them.
    for (const one of neighbours.slice(0, 40)) befriend(player, one);
    for (const one of neighbours.slice(4, 14)) gifts(player).from.add(one);
    for (const one of neighbours.slice(40, 52)) circle(player).asking.add(one);
  },
  replies: {
    FRIEND_INFO: (player) => friendsOf(player).map(friendEntry),
    FRIEND_INTRO(player) {
      const mine = circle(player);
      const others = neighbours.filter((one) => !mine.friends.has(one) && !mine.asking.has(one));
      // The list is doubled so that a page can run past its end. With 20 others and `shown` at 16,
      // the page is the last four and the first four, and the next one starts at 24 % 20 = 4. The
      // smaller of both lengths keeps a short list from showing anybody twice, and `Math.max`
      // avoids a remainder by zero.
      const first = mine.shown % Math.max(1, others.length);
      mine.shown = first + RECOMMENDED;
      return [...others, ...others].slice(first, first + Math.min(RECOMMENDED, others.length)).map(stranger);
    },
    FRIEND_FIND: (player, { roleName }: { roleName: string }) =>
      players
        .others(player)
        .filter(({ name }) => name.includes(roleName))
        .slice(0, 20)
        .map(stranger),
    FRIEND_APPLY(player, { pidArr }: { pidArr: number[] }) {
      // `code` is the result for the first player. For a single id `others` is empty, and `every`
      // is then true, so its code alone decides.
      const [code, ...others] = pidArr.map((pid) => apply(player, byPid(pid)));
      // A request to several players only fails if none of them can be asked.
      if (code && others.every(Boolean)) refuse(code);
      return {};
    },
    /** The latest request comes first. */
    FRIEND_APPLY_LIST: (player) => [...circle(player).asking].reverse().map(stranger),
    FRIEND_OPERATE(player, { type, pidArr }: { type: number; pidArr: number[] }) {
      const mine = circle(player);
      // Ids of players who have not asked are dropped, so the client cannot force a friendship on
      // anybody.
      const asking = pidArr.map(byPid).filter((one) => mine.asking.has(one));
      if (asking.length === 0) refuse(NOBODY_ASKS);
      if (type === 1) {
        // The whole group must fit before anyone is accepted: with a limit of 50 and 48 friends,
        // accepting three is refused and all three requests stay.
        if (mine.friends.size + asking.length > tuning(FRIENDS)) refuse(LIST_FULL);
        if (asking.some((one) => circle(one).friends.size >= tuning(FRIENDS))) refuse(HIS_LIST_FULL);
      }
      for (const one of asking)
        if (type === 1) befriend(player, one);
        else mine.asking.delete(one);
      return {};
    },
    FRIEND_DEL(player, { pidArr }: { pidArr: number[] }) {
      for (const one of pidArr.map(byPid)) {
        circle(player).friends.delete(one);
        circle(one).friends.delete(player);
      }
      return {};
    },
    FRIEND_CHAXUN(player) {
      const { from, to, received } = gifts(player);
      return { pp: 0, log: pids(from), sendPids: pids(to), aw: pids(received) };
    },
    FRIEND_ZENGSONG(player, { id }: { id: number }) {
      const to = byPid(id);
      // The other player may have ended the friendship meanwhile.
      if (!areFriends(player, to)) refuse(NO_FRIEND);
      if (gifts(player).to.has(to)) refuse(HAS_ONE);
      give(player, to);
      thank(player, [to]);
      did(player, 'friends.gift');
      return {};
    },
    FRIEND_ONEZENGS(player) {
      // Friends who already got a gift today are left out. If nobody remains, the request still
      // succeeds and counts zero gifts.
      const left = friendsOf(player).filter((one) => !gifts(player).to.has(one));
      for (const one of left) give(player, one);
      thank(player, left);
      did(player, 'friends.gift', left.length);
      return {};
    },
    FRIEND_LINGQU(player, { id }: { id: number }) {
      const from = byPid(id);
      if (!areFriends(player, from)) refuse(NO_FRIEND);
      if (!waiting(player).includes(from)) refuse(NO_GIFT);
      if (gifts(player).received.size >= tuning(GIFTS)) refuse(GIFTS_DONE);
      receive(player, from);
      return {};
    },
    FRIEND_ONELINGQ(player) {
      const left = tuning(GIFTS) - gifts(player).received.size;
      // With a limit of 30, 28 taken and five waiting, two are taken and three keep waiting.
      // `Math.max` matters because a negative end would make `slice` count from the back and still
      // return gifts.
      const some = waiting(player).slice(0, Math.max(0, left));
      if (some.length === 0) refuse(NO_GIFT);
      for (const one of some) receive(player, one);
      return {};
    },
  },
};
