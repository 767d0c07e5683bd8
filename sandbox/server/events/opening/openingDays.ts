import { findRow } from '../../../tables/pack';
import { sendForgotten, separate } from '../../activities';
import { afterAnswer } from '../../allOrNothing';
import { day, midnight, now } from '../../clock';
import { commands } from '../../console';
import { type Feature, refuse } from '../../Feature';
import { gain } from '../../goods';
import { type Player, playerState } from '../../Player';
import { sellers } from '../../shop/payments';
import { forgetPurchases } from '../../shop/purchases';

const SHOP = 48;
const DAYS = 7;
const DAY = 24 * 3600;
const [CLAIMED, WAITS] = [0, 1];
const NOT_REACHED = 109003;

/** The player's state in the event. All of it is empty while the event does not run. */
const opening = playerState(() => ({
  begun: 0,
  buy: {} as Record<number, number>,
  limitNum: {} as Record<number, number>,
}));

/** The current day of the event, or 0 when it does not run. */
function today(player: Player): number {
  const { begun } = opening(player);
  const count = begun && day() - day(begun * 1000) + 1;
  return count <= DAYS ? count : 0;
}

function tell(player: Player): void {
  const { begun, ...bought } = opening(player);
  const openServerDay = today(player);
  const endTime = midnight(DAYS, begun * 1000) / 1000;
  if (openServerDay) player.push(6025, [{ shopid: SHOP, openServerDay, endTime, ...bought }]);
  else if (begun) end(player);
}

/** Ends the event. Packs that are paid for and not claimed come by mail, and all can be bought again next time. */
function end(player: Player): void {
  const { buy } = opening(player);
  const paid = Object.keys(buy).filter((id) => buy[Number(id)] === WAITS);
  sendForgotten(
    player,
    SHOP,
    paid.map((id) => findRow('shop_list', { id })?.reward ?? ''),
  );
  forgetPurchases(player, SHOP, true);
  Object.assign(opening(player), { begun: 0, buy: {}, limitNum: {} });
  player.push(4310, [SHOP]);
}

sellers[SHOP] = (player, goods) => {
  const { buy, limitNum } = opening(player);
  const id = Number(goods.id);
  buy[id] = WAITS;
  limitNum[id] = (limitNum[id] ?? 0) + 1;
  tell(player);
};

/** Functions that run when a developer moves the player to another day of a new server. */
export const movers: ((player: Player, today: number) => void)[] = [];

/** "opening|3" starts the event on its third day. */
function open(player: Player, on: string): void {
  opening(player).begun = Math.floor(now() / 1000) - (Number(on) - 1) * DAY;
  tell(player);
  for (const move of movers) move(player, Number(on));
}
commands.opening = open;

separate[SHOP] = {
  begin(player) {
    end(player);
    open(player, '1');
  },
  end,
  runs: (player) => today(player) > 0,
};

/** Packs for the server's first days. */
export const feature: Feature = {
  enter: tell,
  newDay: tell,
  replies: {
    ACTIVE_DRAWTWO(player, { goodsId }: { goodsId: number }) {
      const { buy } = opening(player);
      if (buy[goodsId] !== WAITS) refuse(NOT_REACHED);
      buy[goodsId] = CLAIMED;
      gain(player, findRow('shop_list', { id: goodsId })?.reward ?? '');
      afterAnswer(() => tell(player));
      return {};
    },
  },
};
