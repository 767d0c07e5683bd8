import { findRows } from '../../tables/pack';
import { activityOf, claims, roundState } from '../activities';
import { pick } from '../dice';
import { type Answer, type Feature, refuse, when } from '../Feature';
import { amountIn, gain, spend } from '../goods';
import type { Player } from '../Player';
import { tuningText } from '../tuning';

const [NOT_RUNNING, NONE_LEFT, NOT_YET] = [100225, 100116, 100152];

/**
 * A lucky draw. The player prays, which costs more each time, and then turns one of ten cards. Each prize can be won
 * only so often.
 */
class LuckyDraw {
  /** `prize` is the id of the prize under the card that waits to be turned, or 0. */
  private readonly state: (player: Player) => { prize: number; prayers: number; won: Record<number, number> };

  constructor(
    readonly kind: number,
    /** Id of the tuning value with the prices. */
    private readonly prices: number,
  ) {
    this.state = roundState(this, () => ({ prize: 0, prayers: 0, won: {} }));
    // A player who has paid for a card and not turned it gets its prize when the event ends.
    claims.push({
      kind,
      claim: (player, _, { id }) => {
        if (Number(id) !== this.state(player).prize) refuse(NOT_YET);
        this.take(player);
      },
    });
  }

  private goods(player: Player) {
    const { shopId } = activityOf(player, this) ?? refuse(NOT_RUNNING);
    return findRows('shop_list', { shop_id: shopId });
  }

  private left(player: Player) {
    const { won } = this.state(player);
    return this.goods(player).filter(({ id, buy_number }) => (won[Number(id)] ?? 0) < Number(buy_number));
  }

  see = (player: Player) => {
    const { prize, prayers, won } = this.state(player);
    return { num: prize ? 1 : 0, prayNum: prayers, goodsMap: won };
  };

  pray = (player: Player) => {
    const own = this.state(player);
    if (own.prize || this.left(player).length === 0) refuse(NONE_LEFT);
    const prices = tuningText(this.prices).split(';');
    const price = prices[Math.min(own.prayers, prices.length - 1)] ?? '';
    if (amountIn(price) > 0) spend(player, price);
    this.deal(player);
    return {};
  };

  private deal(player: Player): void {
    const prize = pick(this.left(player), ({ group }) => 4 - Math.min(3, Number(group)) + 1);
    this.state(player).prize = Number(prize.id);
  }

  /** Counts the prize under the card as won. */
  private take(player: Player): { id: number; num: number } {
    const own = this.state(player);
    const id = own.prize;
    const num = (own.won[id] ?? 0) + 1;
    own.won[id] = num;
    own.prize = 0;
    own.prayers++;
    return { id, num };
  }

  draw = (player: Player) => {
    const prize = this.goods(player).find(({ id }) => Number(id) === this.state(player).prize);
    gain(player, (prize ?? refuse(NOT_YET)).reward ?? '');
    return this.take(player);
  };

  /** Leaves the player with a card that waits to be turned. */
  leaveWaiting(player: Player): void {
    this.deal(player);
    this.state(player).prayers = 2;
  }
}

const first = new LuckyDraw(32, 162);
const second = new LuckyDraw(27, 404);
const third = new LuckyDraw(92, 162);

/** Answers only requests without a payload. Other requests have the same numbers, but come with one. */
const alone = (answer: (player: Player) => unknown): Answer =>
  when((payload: object) => Object.keys(payload ?? {}).length === 0, answer);

/** Three lucky draws that work alike. */
export const feature: Feature = {
  veteran: (player) => first.leaveWaiting(player),
  replies: {
    WAR_GOODLUCKCHAK: first.pray,
    WAR_GOODLUCKCHOUJ: first.draw,
    WAR_GOODLUCKCHAKCHAKAN: first.see,
    WAR_GOODLUCKCHAKONE: second.pray,
    WAR_GOODLUCKCHOUJONE: second.draw,
    WAR_GOODLUCKCHAKCHAKANONE: second.see,
    WAR_GOODLUCKCHAKTWO: alone(third.pray),
    WAR_GOODLUCKCHOUJTWO: alone(third.draw),
    WAR_GOODLUCKCHAKCHAKATWO: alone(third.see),
  },
};
