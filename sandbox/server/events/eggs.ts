import { findRows } from '../../tables/pack';
import { activity, roundState } from '../activities';
import { now } from '../clock';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend } from '../goods';
import { log } from '../log';
import { neighbours } from '../neighbours';
import { dailyState, type Player, players } from '../Player';
import { tuning } from '../tuning';

const EGGS = 10;
/** Tuning value: the gold that a smash costs without a hammer. */
const PRICE = 196;
const [NOT_RUNNING, BROKEN] = [100225, 109003];
/** For great prizes: the message that everybody reads, its type, and the log. */
const [NEWS, NEWS_TYPE, LOG] = [170, 2, 41];
const RARITY = 9;

/**
 * A board of ten eggs. One smash a day is free, the others cost hammers, and then gold. Each event has a board of its
 * own.
 */
class Board {
  private readonly eggs: (player: Player) => number[];
  private readonly today = dailyState(() => ({ used: false }));

  constructor(
    private readonly shop: number,
    private readonly hammer: number,
  ) {
    this.eggs = roundState({ activity: shop }, () => Array<number>(EGGS).fill(0));
  }

  isFree = (player: Player): boolean => !this.today(player).used;
  of = (player: Player): number[] => [...this.eggs(player)];

  /** Breaks one egg, or all that are left. A finished board begins anew. */
  smash(player: Player, position?: number): string {
    if (!activity(player, this.shop)) refuse(NOT_RUNNING);
    const eggs = this.eggs(player);
    const before = eggs.every(Boolean) ? Array<number>(EGGS).fill(0) : [...eggs];
    const wanted = position === undefined ? before.flatMap((egg, i) => (egg ? [] : [i])) : [position];
    if (wanted.some((i) => before[i] !== 0)) refuse(BROKEN);
    const paid = wanted.length - (this.isFree(player) ? 1 : 0);
    const hammers = Math.min(paid, count(player, 'item', this.hammer));
    const gold = (paid - hammers) * tuning(PRICE);
    const cost = [hammers && `[item:${this.hammer}:${hammers}]`, gold && `[gold:0:${gold}]`].filter(Boolean);
    if (cost.length > 0) spend(player, cost.join(';'));
    this.today(player).used = true;
    const prizes = findRows('shop_list', { shop_id: this.shop });
    const won = wanted.map((i) => {
      const prize = pick(prizes, ({ group }) => (group === '1' ? 1 : RARITY));
      before[i] = Number(prize.id);
      if (prize.group === '1') tell(player, prize.reward ?? '');
      return prize.reward;
    });
    eggs.splice(0, EGGS, ...before);
    const award = won.join(';');
    gain(player, award);
    return award;
  }
}

function tell(winner: Player, reward: string): void {
  log(winner, LOG, 1, winner.name, reward);
  const news = { id: NEWS, params: [winner.name, reward].join('#'), type: NEWS_TYPE };
  for (const player of players.all()) if (player !== winner) player.push(6013, news);
}

// The log begins with neighbours who have won before.
findRows('shop_list', { shop_id: 20, group: 1 })
  .slice(0, 3)
  .forEach(({ reward = '' }, i) => {
    const winner = neighbours[7 * (3 - i)]!;
    log(winner, LOG, 1, winner.name, reward);
  });

const hub = new Board(20, 108);
const edition = new Board(55, 106);

/** Golden eggs, on the pages of two events. */
export const feature: Feature = {
  veteran(player) {
    gain(player, '[item:108:6];[item:106:4]');
  },
  replies: {
    WAR_HUODONGWUCHUXUN: (player) => ({
      freeUpdate: hub.isFree(player) ? 0 : now(),
      goodsRewarded: hub.of(player),
    }),
    WAR_HUODONGWUFRIST(player, { position }: { position: number }) {
      hub.smash(player, Number(position));
      return hub.of(player);
    },
    WAR_HUODONGWUFIVE(player) {
      hub.smash(player);
      return hub.of(player);
    },
    WAR_ZAJINDANCHUXUN: (player) => ({
      freeUpdate: edition.isFree(player) ? 0 : 1,
      goodsRewarded: edition.of(player),
    }),
    WAR_ZAJINDANFRIST(player, { position }: { position: number }) {
      const award = edition.smash(player, Number(position));
      return { award, goods: edition.of(player) };
    },
  },
};
