/*
 * Turns dice throws into steps along a numbered track and pays out what each stop holds. A throw,
 * random or made with a die item, only moves the player and notes whether the new square has
 * something to give. A separate request then settles that square, so whatever is still unclaimed
 * there is lost with the next throw. Position lasts from day to day, while the throw count, opened
 * boxes and found shops are kept per day.
 */
import { WarType } from '../../../src/battle/WarType';
import { findRow, findRows, readRows } from '../../tables/pack';
import { attempt, attemptsLeft } from '../attempts';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { gain, openDrops, spend } from '../goods';
import { dailyState, type Player, playerState } from '../Player';

const SQUARES = 100;
const THROWS = 10;
/** Id in the table `permission` of the throws that can be bought. */
const MORE = 1;
/** The item that is a die showing one. The next five items show two to six. */
const DIE = 11901;
const BOXES = 10;
const [NONE_LEFT, NOT_REACHED, NOTHING] = [100125, 109003, 100141];
const Kind = { item: 1, fight: 2, shop: 3, box: 4 } as const;

const places = playerState(() => ({ pos: 1, isDone: true }));
const today = dailyState(() => ({ thrown: 0, free: THROWS, boxes: [] as number[], shops: [] as number[] }));

const rowOf = (id: number) => findRow('wf_destiny', { id }) ?? {};

function walk(player: Player, steps: number): void {
  const place = places(player);
  // Squares count from 1, so the sum is shifted down before the remainder and up again after it.
  // From 98, five steps give (102 % 100) + 1 = 3.
  place.pos = ((place.pos + steps - 1) % SQUARES) + 1;
  place.isDone = !Number(rowOf(place.pos).type);
  // Throws made with die items count here too, and the boxes are earned by this number.
  today(player).thrown++;
  did(player, 'destiny.throw');
}

function happen(player: Player): { eventType: number; reward: string } {
  const place = places(player);
  const { type, item = '', drop_id, consume = '', shop_id } = rowOf(place.pos);
  const kind = Number(type);
  // The square is empty, or has given its thing already.
  if (place.isDone) refuse(NOTHING);
  if (kind === Kind.box) spend(player, consume);
  // Set before the fight, so a lost battle uses up the square as well.
  place.isDone = true;
  if (kind === Kind.shop) {
    const { shops } = today(player);
    if (!shops.includes(Number(shop_id))) shops.push(Number(shop_id));
    return { eventType: kind, reward: '' };
  }
  const reward = kind === Kind.item ? item : openDrops(`[drop:${drop_id}:1]`);
  if (kind === Kind.fight) {
    const all = readRows('monster_group').filter(({ id }) => id?.startsWith('2700'));
    // Spreads the monster groups evenly over the ring, in table order. With 20 groups, square 1
    // meets index 0, square 51 index 10 and square 100 index 19, so the index stays inside the
    // list.
    const enemies = wavesOf(all[Math.floor(((place.pos - 1) * all.length) / SQUARES)]?.id ?? '');
    const battle = fight(teamOf(player, WarType.TYPE1), enemies, [lordOf(player)]);
    beginFight(player, WarType.TYPE22, battle, { prize: reward });
  } else gain(player, reward);
  return { eventType: kind, reward };
}

/** The board of destiny: a ring of a hundred squares, on which the player moves by throwing a die. */
export const feature: Feature = {
  veteran(player) {
    Object.assign(places(player), { pos: 92 });
    const shop = readRows('wf_destiny').find(({ type }) => type === String(Kind.shop))?.shop_id;
    Object.assign(today(player), { thrown: 6, free: 4, boxes: [1], shops: [Number(shop)] });
    gain(player, '[item:11901:2];[item:11903:1];[item:11906:2];[item:12001:2];[item:12002:1]');
  },
  replies: {
    DESTINY_INFO(player) {
      const { pos, isDone } = places(player);
      const { thrown, boxes, shops } = today(player);
      return { pos, goNum: thrown, posStatus: isDone ? 1 : 0, takedBox: boxes, shopType: shops };
    },
    DESTINY_RANDOM(player) {
      const own = today(player);
      if (own.free > 0) own.free--;
      else if (attemptsLeft(player, 'permission', MORE) > 0) attempt(player, 'permission', MORE);
      else refuse(NONE_LEFT);
      const stepNum = 1 + Math.floor(6 * Math.random());
      walk(player, stepNum);
      return { stepNum };
    },
    DESTINY_SELECT(player, { stepNum }: { stepNum: number }) {
      // The client sends the id of the item, not the face: 11903 - 11901 + 1 = 3.
      const face = Number(stepNum) - DIE + 1;
      // Written as a negation so that NaN, from a missing or malformed number, is refused too.
      if (!(face >= 1 && face <= 6)) refuse(NOTHING);
      spend(player, `[item:${stepNum}:1]`);
      walk(player, face);
      return {};
    },
    DESTINY_RESULT: happen,
    DESTINY_DRAW(player, { id }: { id: number }) {
      const own = today(player);
      const row = findRows('task_box', { type: BOXES }).find(({ level }) => Number(level) === Number(id));
      // The value of a box is the number of throws it needs today, and each box opens once a day.
      if (!row || Number(row.value) > own.thrown || own.boxes.includes(Number(id)))
        return refuse(NOT_REACHED);
      own.boxes.push(Number(id));
      gain(player, row.reward ?? '');
      return {};
    },
  },
};
