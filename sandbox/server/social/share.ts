/*
 * Keeps count of a player's shares and one-time deeds and pays a reward for each. SHARE_UPDATE
 * records that something was done, SHARE_DRAW turns what waits into goods, and both work on the
 * same two states: shares begin anew each day, deeds stay.
 */
import { findRow } from '../../tables/pack';
import { now } from '../clock';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { dailyState, type Player, playerState } from '../Player';

const NOTHING_WAITS = 109010;
const SHARES = 5;
const PAUSE = 10 * 60_000;
const [SHARE, SHARED_OFTEN, FOLLOW, CLIENT, REAL_NAME] = [1, 2, 3, 4, 5];
const [NOT_DONE, DONE, REWARDED] = [0, 1, 2];

const today = dailyState(() => ({ shares: 0, last: 0, waiting: 0, bonus: 0 }));
/** What a player can do once, and whether it is not done, done or rewarded. */
const deeds = playerState<Record<number, number>>(() => ({
  [FOLLOW]: NOT_DONE,
  [CLIENT]: NOT_DONE,
  [REAL_NAME]: NOT_DONE,
}));

function stateOf(player: Player) {
  const { shares, last, waiting, bonus } = today(player);
  const done = deeds(player);
  // The pause is told in whole seconds, rounded up: 1500 ms left become 2.
  return {
    shareNum: shares,
    shareCd: Math.max(0, Math.ceil((last + PAUSE - now()) / 1000)),
    shareCanTakeNum: waiting,
    shareExtTakeNum: bonus,
    attentionState: done[FOLLOW],
    microEndState: done[CLIENT],
    verifyRealNameState: done[REAL_NAME],
  };
}

/** A share counts once the pause after the last one is over. */
function share(player: Player): void {
  const day = today(player);
  // Shares that are too early or too many are ignored without an error. As last begins at 0, the
  // first share of a day need not wait.
  if (day.shares >= SHARES || now() < day.last + PAUSE) return;
  day.last = now();
  day.shares++;
  day.waiting++;
  // Equality grants the bonus once, with the fifth share.
  if (day.shares === SHARES) day.bonus++;
}

function take(player: Player, type: number): void {
  const day = today(player);
  const done = deeds(player);
  if (type === SHARE && day.waiting > 0) day.waiting--;
  else if (type === SHARED_OFTEN && day.bonus > 0) day.bonus--;
  else if (done[type] === DONE) done[type] = REWARDED;
  else refuse(NOTHING_WAITS);
  gain(player, findRow('share', { id: type })?.reward ?? '');
}

/** Rewards for what players do with the phone app. */
export const feature: Feature = {
  replies: {
    SHARE_INFO: stateOf,
    SHARE_UPDATE(player, { type }: { type: number }) {
      if (type === SHARE) share(player);
      else if (deeds(player)[type] === NOT_DONE) deeds(player)[type] = DONE;
      return stateOf(player);
    },
    SHARE_DRAW(player, { type }: { type: number }) {
      take(player, type);
      return {};
    },
    VERIFIED_NAME: (_, { realName, idCard }: { realName: string; idCard: string }) => ({
      status: /\d/.test(realName) ? 1 : /^\d{15,17}[\dXx]?$/.test(idCard) ? 0 : 2,
    }),
  },
};
