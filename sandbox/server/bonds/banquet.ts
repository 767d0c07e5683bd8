/*
 * Answers the requests about banquets, where heroes sit as guests, gifts fill their hearts, and
 * full hearts and the points of the day bring rewards. Seats and logs last in `party`, while
 * `today` starts afresh each day with the heroes who have left, the points, the opened chests and
 * the gifts to others. The tables of neighbours are not stored in `party` but worked out for the
 * day by `theirs`, and `seatsOf` hides the difference. A request about a guest finds the table
 * with `hostOf` if it may be another player's, then the guest with `guestOf`. Checks that can
 * refuse come before the changes they protect.
 */
import type { BanquetLog, Invited, JiBanRoles } from '../../../src/bonds/banquet/BanquetData';
import type { BanquetReply } from '../../../src/bonds/banquet/banquetCommands';
import { findRow, readRows } from '../../tables/pack';
import { attempt } from '../attempts';
import { day, now } from '../clock';
import { commands } from '../console';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { amountIn, count, gain, openDrops, spend } from '../goods';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { dailyState, type Player, playerState, players } from '../Player';
import { areFriends, friendEntry, friendsOf } from '../social/friends';
import { tuning } from '../tuning';
import { tend } from './bonds';

/**
 * `noGuest` also answers a gift of the wrong kind and a guest who cannot leave yet.
 */
enum Refused {
  seated = 100310,
  full = 100311,
  friendLimit = 100313,
  oneFriendLimit = 100314,
  pleased = 100315,
  noGuest = 100325,
  noFriend = 100419,
  hasLeft = 100420,
  attended = 100344,
  noChest = 109003,
}

const SEATS = 4;
const INVITATIONS = 108;
const BOXES = 18;
const PRESENT = 186;
/**
 * Item types, as text because table cells are text. The first kind counts at the player's own
 * table, the second at the tables of others.
 */
const [OWN_GIFT, FRIENDS_GIFT] = ['7', '9'];
/** A gift from a friend pleases a guest this many times as much. */
const FROM_AFAR = 10;
/**
 * Both pages of the log share this limit.
 */
const KEPT = 100;
/** Lines of the log: a friend has brought a gift; a friend's table is full. */
const [GAVE, FULL_HOUSE] = [701, 702];

/**
 * The value at which a heart is full.
 */
const most = () => tuning(386);
/**
 * How much of the heart earns one present. If a full heart were 100 and the step 20, a guest would
 * give five.
 */
const step = () => tuning(388);

interface Party {
  seats: JiBanRoles[];
  /**
   * `page` is 0 for gifts received and 1 for full tables. The client asks for one page at a time.
   */
  logs: (BanquetLog & { page: number })[];
}

const party = playerState((): Party => ({ seats: [], logs: [] }));
const today = dailyState(() => ({
  attended: new Set<number>(),
  points: 0,
  opened: [] as number[],
  /** What the player's gifts to each friend were worth. */
  given: new Map<Player, number>(),
}));

/**
 * `skinId` becomes 0 if the player does not have the hero. The invitation uses that to refuse
 * unknown heroes.
 */
const seat = (player: Player, heroId: number, heartBeat = 0): JiBanRoles => {
  const skinId = heroes(player).find((hero) => hero.heroId === heroId)?.model ?? 0;
  return { heroId, skinId, heartBeat, heartBeatAward: 0 };
};

/** The guests of neighbours: up to four, and different ones each day. */
const theirs = dailyState((player) => {
  // For pid 14 on day 3 with 20 heroes, the start is (98 + 3) % 20 = 1. There are 14 % 5 = 4
  // guests, from positions 1, 4, 7 and 10, and their hearts start at 0, 30, 60 and 0.
  const from = (player.pid * 7 + day()) % heroes(player).length;
  return Array.from({ length: player.pid % (SEATS + 1) }, (_, i) => {
    const hero = heroes(player)[(from + i * 3) % heroes(player).length]!;
    return seat(player, hero.heroId, (i * 30) % 90);
  });
});
const seatsOf = (host: Player) => (neighbours.includes(host) ? theirs(host) : party(host).seats);

/**
 * A `pid` of 0 means the player's own table. Any other host must be a neighbour or a friend.
 */
const hostOf = (player: Player, pid: number): Player => {
  const host = pid ? players.find((one) => one.pid === Number(pid)) : player;
  return host && (host === player || neighbours.includes(host) || areFriends(player, host))
    ? host
    : refuse(Refused.noFriend);
};

/**
 * The guests are those of `host`, but the points and chests are the player's own, even during a
 * visit.
 */
function told(player: Player, host = player): BanquetReply {
  const { opened, points } = today(player);
  return { heroInfos: seatsOf(host), sendAwards: opened, sendValue: points };
}

/**
 * Returns the seat itself and not a copy, so callers change the table by changing the guest.
 */
const guestOf = (host: Player, heroId: number) =>
  seatsOf(host).find((one) => one.heroId === heroId) ?? refuse(Refused.hasLeft);

const worthOf = (item: Record<string, string>) => amountIn(item.reward);

function note(player: Player, id: number, params: string, about: Player): void {
  const page = id === GAVE ? 0 : 1;
  const { logs } = party(player);
  logs.push({ id, params, timeSec: Math.floor(now() / 1000), pid: about.pid, page });
  // The oldest line goes first, whichever page it is on.
  if (logs.length > KEPT) logs.shift();
}

const givenSum = (player: Player) => [...today(player).given.values()].reduce((sum, one) => sum + one, 0);

/** Counts a gift to another player's guest, or refuses it when the limit of the day is reached. */
function giveAway(player: Player, host: Player, worth: number): void {
  const { given } = today(player);
  const before = given.get(host) ?? 0;
  // Both limits look at what was given before this gift, so the last one may go beyond them. With
  // a limit of 50 and gifts worth 20, the third still passes at 40 and brings the sum to 60, and
  // the fourth is refused.
  if (givenSum(player) >= tuning(395)) refuse(Refused.friendLimit);
  if (before >= tuning(394)) refuse(Refused.oneFriendLimit);
  given.set(host, before + worth);
}

/** Tells the host what a friend has brought. */
function thank(host: Player, friend: Player, itemId: number): void {
  note(host, GAVE, `${friend.name}#[item:${itemId}:1]`, friend);
  host.push(6421, { ...told(host), snedPid: friend.pid });
}

/**
 * Caps the heart at full, which also caps the number of presents.
 */
function please(guest: JiBanRoles, by: number): void {
  guest.heartBeat = Math.min(most(), guest.heartBeat + by);
}

/** "guest": a friend brings a gift. */
commands.guest = (player) => {
  const [guest] = party(player).seats.filter(({ heartBeat }) => heartBeat < most());
  // The length of the log picks the friend, so that repeated calls go round. `Math.max` avoids a
  // remainder by zero: without friends the index is 0, nothing is found, and the command does
  // nothing.
  const friend = friendsOf(player)[party(player).logs.length % Math.max(1, friendsOf(player).length)];
  if (!guest || !friend) return;
  please(guest, FROM_AFAR);
  thank(player, friend, 1521);
};

/** Banquets, with heroes as guests: up to four at the player's own table, and those at the tables of friends. */
export const feature: Feature = {
  // After the friends feature: `veteran` needs the player's friends.
  order: 101,
  veteran(player) {
    gain(
      player,
      readRows('item')
        .filter(({ type, id }) => type === OWN_GIFT || (type === FRIENDS_GIFT && Number(id) > 1500))
        .map(({ id }) => `[item:${id}:12]`)
        .join(';'),
    );
    const [first, second, third] = [203, 402, 308].map((heroId, i) =>
      seat(player, heroId, [most(), 46, 10][i]),
    );
    // The first guest has a full heart and has given every present, so this one can be sent off at
    // once.
    party(player).seats.push({ ...first!, heartBeatAward: Math.floor(most() / step()) }, second!, third!);
    today(player).attended.add(204);
    today(player).points = 70;
    for (const [i, friend] of friendsOf(player).slice(0, 5).entries())
      note(player, i % 2 ? FULL_HOUSE : GAVE, i % 2 ? friend.name : `${friend.name}#[item:1521:1]`, friend);
  },
  replies: {
    WAR_JIBANYANHCHAX(player, { pid }: { pid: number }) {
      const host = hostOf(player, pid);
      // The map is about the player's own heroes, whichever table is shown: 1 for those who have
      // left today, -1 for those who are seated now.
      const map: Record<number, Invited> = {};
      for (const heroId of today(player).attended) map[heroId] = 1;
      for (const { heroId } of party(player).seats) map[heroId] = -1;
      return { ...told(player, host), banquetHeroIdNumMap: map };
    },
    WAR_JIBANYANHROLE(player, { heroPids }: { heroPids: number[] }) {
      const { seats } = party(player);
      const { attended } = today(player);
      if (seats.length + heroPids.length > SEATS) refuse(Refused.full);
      // All heroes are checked before the first sits down, so a single bad id leaves the table as
      // it was.
      for (const heroId of heroPids) {
        if (attended.has(heroId)) refuse(Refused.attended);
        if (seats.some((one) => one.heroId === heroId)) refuse(Refused.seated);
        if (!seat(player, heroId).skinId) refuse(Refused.noGuest);
      }
      // The set seats a hero who is named twice only once, though the check for free seats has
      // counted both.
      for (const heroId of new Set(heroPids)) {
        attempt(player, 'permission', INVITATIONS);
        seats.push(seat(player, heroId));
        did(player, 'banquet.invite');
      }
      if (seats.length === SEATS)
        for (const friend of friendsOf(player)) note(friend, FULL_HOUSE, player.name, player);
      return told(player);
    },
    WAR_JIBANYANHROLERW(player, { heroId, itemId, pid }: { heroId: number; itemId: number; pid: number }) {
      const host = hostOf(player, pid);
      const guest = guestOf(host, heroId);
      const item = findRow('item', { id: itemId }) ?? refuse(Refused.noGuest);
      if (item.type !== (host === player ? OWN_GIFT : FRIENDS_GIFT)) refuse(Refused.noGuest);
      if (guest.heartBeat >= most()) refuse(Refused.pleased);
      const worth = worthOf(item);
      const own = count(player, 'item', itemId);
      // `giveAway` books the gift before `spend` can refuse it. Without the check of `own`, a gift
      // that the player does not have would use up the daily limit.
      if (own > 0 && host !== player) giveAway(player, host, worth);
      spend(player, `[item:${itemId}:1]`);
      // The colons on both sides keep an id from matching part of a longer one: 150 is not found
      // in ":1502:".
      const likes = findRow('hero_list', { id: heroId })?.gift?.includes(`:${itemId}:`);
      // A gift worth 10 counts 10 at the player's own table, 20 if the guest likes it, and 100 at
      // another's. The daily limits count the plain 10.
      const pleased = host === player ? worth * (likes ? 2 : 1) : worth * FROM_AFAR;
      please(guest, pleased);
      // Comes after `please`, so the news to the host already shows the fuller heart.
      if (host !== player) thank(host, player, itemId);
      // The points get the whole amount, even where the heart was nearly full and took only part
      // of it.
      today(player).points += pleased;
      tend(player, 1);
      did(player, 'banquet.gift');
      return told(player, host);
    },
    WAR_JIBANYANHREWARD(player, { heroId }: { heroId: number }) {
      const guest = guestOf(player, heroId);
      // With a heart of 46 and a step of 20, two presents are due, and a third request is refused.
      if (guest.heartBeatAward >= Math.floor(guest.heartBeat / step())) refuse(Refused.noChest);
      guest.heartBeatAward++;
      // The count has already gone up, so the first present holds 5 hearts, the second 10 and the
      // fifth 25.
      const award = `[heart:0:${5 * guest.heartBeatAward}];${openDrops(`[drop:${PRESENT}:1]`)}`;
      gain(player, award);
      return { ...told(player), award };
    },
    WAR_JIBANYANHREWARDLQ(player, { pid }: { pid: number }) {
      // Chests open in order of their level. Only the lowest unopened one is considered, and the
      // points are compared with its value but not used up.
      const { opened, points } = today(player);
      const box = readRows('task_box')
        .filter(({ type, id }) => type === `${BOXES}` && !opened.includes(Number(id)))
        .sort((a, b) => Number(a.level) - Number(b.level))[0];
      if (!box || Number(box.value) > points) refuse(Refused.noChest);
      opened.push(Number(box?.id));
      const award = openDrops(box?.reward);
      gain(player, award);
      return { ...told(player, hostOf(player, pid)), award };
    },
    WAR_JIBANYANHFRIEND(player) {
      return {
        valueSum: givenSum(player),
        FetterBanquetFriendInfo: friendsOf(player).map((friend) => ({
          heroNum: seatsOf(friend).length,
          value: today(player).given.get(friend) ?? 0,
          friendInfo: friendEntry(friend),
        })),
      };
    },
    WAR_JIBANYANHRZH: (player, { type }: { type: number }) => ({
      logs: party(player).logs.filter(({ page }) => page === type),
    }),
    WAR_JIBANYANHEEND(player, { heroId }: { heroId: number }) {
      const { seats } = party(player);
      const guest = guestOf(player, heroId);
      // A guest may leave only after giving all the presents of a full heart.
      if (guest.heartBeatAward < Math.floor(most() / step())) refuse(Refused.noGuest);
      seats.splice(seats.indexOf(guest), 1);
      // Keeps the hero from being invited again today.
      today(player).attended.add(heroId);
      return {};
    },
  },
};
