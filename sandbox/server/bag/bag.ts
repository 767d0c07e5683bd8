/*
 * Tells the client which stacks a player holds, and answers its requests to use, compose, choose
 * or take apart things. Prices and rewards are texts such as `[item:210:5]`, and a handler that
 * takes and gives calls `spend` before `gain`. A refusal throws, so a price that cannot be paid
 * ends the request before anything is given. Items with an entry in `uses` are paid for and then
 * handed to their own function.
 */
import { findRow } from '../../tables/pack';
import { type Feature, refuse } from '../Feature';
import { count, counts, gain, inStack, newItems, purse, spend, stackId, times } from '../goods';
import { giveSkin, wearerOf } from '../heroes/skins';
import type { Player } from '../Player';

/**
 * The names must stay equal to the codes `item` and `chip`, because `tell` looks the numbers up by
 * code. Requests send the same numbers as `type`.
 */
enum BagType {
  item = 1,
  chip = 2,
}

const NOTHING_TO_USE = 100117;
const NOTHING_CHOSEN = 100904;
/** What each decomposed item gives. */
const REMAINS = '[item:210:5]';

/** Opens choice boxes for the thing that the player has chosen. `test` finds it among the choices. */
function choose(player: Player, box: number, boxes: number, test: (choice: string, i: number) => boolean) {
  const choices = findRow('item', { id: box })?.reward?.split(';') ?? [];
  // Settled before the boxes are paid for, so an unknown choice, or a box without a row or reward,
  // costs nothing.
  const choice = choices.find(test) ?? refuse(NOTHING_TO_USE);
  spend(player, `[item:${box}:${boxes}]`);
  // Each hero is listed separately, because the client ignores the count of a hero.
  const reward = choice.startsWith('[hero') ? Array(boxes).fill(choice).join(';') : times(choice, boxes);
  gain(player, reward);
  return reward;
}

/**
 * Items that do something other than give the reward in their row, by id:
 * `uses[21006] = (player, times) => heal(player)`.
 */
export const uses: Partial<Record<number, (player: Player, times: number) => void>> = {};

/** The bag. All that the player holds is pushed at each login. */
export const feature: Feature = {
  order: 2,
  veteran(player) {
    gain(player, '[item:154:2];[item:21101:3]');
  },
  tell(player) {
    player.push(
      6024,
      Object.entries(purse(player)).map(([type, number]) => ({ type, number })),
    );
    const things = (['item', 'chip'] as const).flatMap((code) =>
      counts(player, code).map(([itemId, num]) => ({
        tableType: BagType[code],
        id: stackId(code, itemId),
        itemId,
        num,
        redStatus: code === 'item' && newItems(player).has(itemId) ? 1 : 0,
        bagType: BagType[code],
      })),
    );
    player.push(6001, things);
  },
  replies: {
    WAR_BAGUSE(player, { pid, cnt, type }: { pid: number; cnt: number; type: BagType }) {
      const isChip = type === BagType.chip;
      const id = inStack(pid);
      const row = findRow(isChip ? 'item_chip' : 'item', { id });
      const use = uses[id];
      if (use && !isChip && cnt > 0) {
        spend(player, `[item:${id}:${cnt}]`);
        use(player, cnt);
        return '';
      }
      // Written as `!(cnt > 0)` so that a missing count or NaN is refused too.
      if (!row?.reward || !(cnt > 0)) refuse(NOTHING_TO_USE);
      const skin = Number(/\[hero_skin:(\d+)/.exec(row.reward)?.[1]);
      // The result is not used. The call stands before `spend`, so that a refusal here would cost
      // nothing.
      if (skin) wearerOf(player, skin);
      // `cnt` counts results, not fragments: 2 with a requirement of 20 take 40 fragments.
      const needed = cnt * (isChip ? Number(row.requirement) : 1);
      spend(player, `[${isChip ? 'chip' : 'item'}:${id}:${needed}]`);
      if (skin) {
        giveSkin(player, skin, cnt * Number(row.skin_time));
        return '';
      }
      const reward = times(row.reward, cnt);
      gain(player, reward, isChip);
      return isChip ? '' : reward;
    },
    WAR_BAGUSEALL(player, { useMap }: { useMap: Record<string, number>; type: BagType }) {
      const stacks = Object.entries(useMap).flatMap(([pid, n]) =>
        n > 0 ? [[inStack(pid), n] as const] : [],
      );
      const rowOf = (id: number) => findRow('item_chip', { id }) ?? refuse(NOTHING_TO_USE);
      if (stacks.length === 0) refuse(NOTHING_TO_USE);
      // The rows of all stacks are looked up before `spend` runs, so an unknown fragment stops the
      // request before anything is taken.
      spend(player, stacks.map(([id, n]) => `[chip:${id}:${n * Number(rowOf(id).requirement)}]`).join(';'));
      for (const [id, n] of stacks) gain(player, times(rowOf(id).reward, n), true);
      return {};
    },
    WAR_BAGUSEALL_ONE(player, { itemId, exItemId, num }: { itemId: number; exItemId: number; num: number }) {
      // The colons on both sides keep 21 from matching `[item:210:5]`.
      const award = choose(player, itemId, num, (choice) => choice.includes(`:${exItemId}:`));
      return { award };
    },
    WAR_BAGUSEALL_TWO(player, { itemId, index, num }: { itemId: number; index: number; num: number }) {
      return choose(player, itemId, num, (_, i) => i === index);
    },
    WAR_BAGWUHFENJ(player, { itemIds }: { itemIds: number[] }) {
      const things = itemIds.map((id) => [id, count(player, 'item', id)]);
      if (things.length === 0) refuse(NOTHING_CHOSEN);
      // An id named twice is priced at twice its stack, more than the player holds, so `spend`
      // refuses it.
      spend(player, things.map(([id, held]) => `[item:${id}:${held}]`).join(';'));
      const remains = times(
        REMAINS,
        things.reduce((sum, [, held = 0]) => sum + held, 0),
      );
      // Stacks of 3 and 2 make 5 things, which give 25 of item 210.
      gain(player, remains);
      return remains;
    },
    WAR_BAGHONGDIANEND(player, { itemPid }: { itemPid: number }) {
      // Marks are kept by item id, while the client names the stack.
      newItems(player).delete(inStack(itemPid));
      return {};
    },
  },
};
