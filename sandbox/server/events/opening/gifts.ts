/*
 * Unlocks one more gift on each day after the player was created, in the order of the table. A
 * missed day loses nothing, since an unlocked gift stays open until it is in `claimed`.
 */
import { findRow, findRows } from '../../../tables/pack';
import { day, midnight } from '../../clock';
import { type Feature, refuse } from '../../Feature';
import { gain } from '../../goods';
import { type Player, playerState } from '../../Player';

const SHOP = 11;
const NOT_REACHED = 109003;

const claimed = playerState(() => new Set<number>());
const gifts = () => findRows('shop_list', { shop_id: SHOP });

/** How many daily gifts the player could have claimed so far. */
const daysOf = (player: Player) => Math.min(gifts().length, day() - day(player.createdAt * 1000) + 1);

/** The gifts of the first seven days. */
export const feature: Feature = {
  veteran(player) {
    for (const { id } of gifts()) claimed(player).add(Number(id));
  },
  replies: {
    WAR_DEMGLULIBAO: (player) => ({
      signDays: daysOf(player),
      signGiftUpdateTime: midnight(1),
      signGiftReward: [...claimed(player)],
    }),
    WAR_DEMGLULIBAOLQ(player, { id }: { id: number }) {
      // The shop is part of the search, so the id of goods from another shop is refused.
      const gift = findRow('shop_list', { id, shop_id: SHOP }) ?? refuse(NOT_REACHED);
      const place = gifts().findIndex((row) => row.id === gift.id);
      // `place` counts from 0: on the first day `daysOf` is 1 and only place 0 is open.
      if (place >= daysOf(player) || claimed(player).has(id)) refuse(NOT_REACHED);
      claimed(player).add(id);
      gain(player, gift.reward ?? '');
    },
  },
};
