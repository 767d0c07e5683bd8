import { DropVo } from './DropDefinition';
import { GoodsDefinition, type GoodsVo } from './GoodsDefinition';
import type { Reward } from './RewardVo';
import { counted, type RewardEntry, rewardMaker } from './rewardKinds';
import { UnitDefinition } from './UnitDefinition';

/** The words for badges in reward strings. Badge 1 is the first. */
const BADGES = ['gl', 'sj', 'zd'];
/** The `goods_type` of resources that are only counted. */
const RESOURCE = 1;

interface Entry {
  code: string;
  id: string;
  count: number;
  /** How many equal entries were merged into this one. */
  times: number;
  badge: number;
  /** "atk=5#def=3" */
  attributes: string;
}

function parse(rewards: string | undefined): Entry[] {
  const entries: Entry[] = [];
  for (const text of (rewards ?? '').split(';')) {
    const [thing = '', ...attributes] = text.split('|');
    const inside = thing.slice(thing.indexOf('[') + 1).split(']')[0] ?? '';
    const [code = '', id = '', count] = inside.split(text.includes(':') ? ':' : ',');
    if (count === undefined) continue;
    const badge = BADGES.findIndex((word) => text.includes(word)) + 1;
    const more = { times: 1, badge, attributes: attributes.join('|') };
    entries.push({ code: code.trim(), id, count: Number(count), ...more });
  }
  return entries;
}

function merge(entries: Entry[]): Entry[] {
  const merged = new Map<string, Entry>();
  for (const entry of entries) {
    const key = [entry.code, entry.id, entry.badge, entry.attributes].join(':');
    const known = merged.get(key);
    if (known) {
      known.count += entry.count;
      known.times += entry.times;
    } else merged.set(key, entry);
  }
  return [...merged.values()];
}

function write({ code, id, count, badge, attributes }: Entry): string {
  const mark = badge ? `,${BADGES[badge - 1]}` : '';
  return `[${code}:${id}:${count}]${mark}${attributes && `|${attributes}`}`;
}

function readAttributes(text: string): Record<string, number> {
  const pairs = text.split('#').map((pair) => pair.split('='));
  return Object.fromEntries(pairs.filter(([name]) => name).map(([name, value]) => [name, Number(value)]));
}

function make(code: string, entry: RewardEntry): Reward | undefined {
  const goods = GoodsDefinition.instance;
  const type = goods.list[code]?.goods_type;
  if (type === undefined) return undefined;
  if (type !== RESOURCE) return rewardMaker(code)?.(entry);
  if (code === 'ploy_res' && !goods.getVo1(code, entry.id)) return undefined;
  const vo = counted(goods.getVo(code), entry);
  if (code === 'npc') showMonster(vo, entry.id);
  return vo;
}

function showMonster(vo: GoodsVo, id: number): void {
  const monster = UnitDefinition.instance.getMonster(id);
  vo.quality = monster.quality;
  vo.pic = monster.pic;
  vo.biaoId = monster.heroId;
}

/**
 * The records of a reward string such as "[gold:0:100];[item:7:3],gl". They are new ones, which the caller may
 * change. Equal entries are merged unless `merged` is off. For a random drop the list has what the client shows for
 * it.
 */
export function getRewards(
  rewards: string | undefined,
  multiplier = 1,
  isBox = false,
  merged = true,
): Reward[] {
  const entries = parse(rewards);
  const list: Reward[] = [];
  for (const { code, id, count, times, badge, attributes } of merged ? merge(entries) : entries) {
    const num = Math.floor(Math.floor(count) * multiplier);
    const reward = make(code, { id: Number(id), num, times, badge, attributes: readAttributes(attributes) });
    if (!reward) continue;
    reward.isBox = isBox;
    list.push(reward);
  }
  return list.some((reward) => reward instanceof DropVo) ? getDrop(list) : list;
}

/** Replaces each random drop with what the client shows for it, and merges equal records. */
export function getDrop(rewards: Reward[]): Reward[] {
  const list: Reward[] = [];
  for (const reward of rewards) {
    if (!(reward instanceof DropVo)) getDrop1(list, reward);
    else for (const inside of getRewards(reward.client_reward)) getDrop1(list, inside);
  }
  return list;
}

/** Adds a record to the list. If an equal one is there, only the count grows. */
export function getDrop1(list: Reward[], reward: Reward): void {
  const equal = list.find(
    (one) =>
      one.constructor === reward.constructor &&
      one.mergeId !== undefined &&
      one.mergeId === reward.mergeId &&
      one.rwbg === reward.rwbg,
  );
  if (equal) equal.num += reward.num;
  else list.push(reward);
}

/** Merges equal entries of a reward string. */
export function addAllRewards(rewards: string | undefined): string {
  return merge(parse(rewards)).map(write).join(';');
}

/** The count of the first entry; 0 if there is none. */
export function getRewardNum(rewards: string | undefined): number {
  return merge(parse(rewards))[0]?.count ?? 0;
}

/** "元宝x100 铜钱x5000 " */
export function getRewardsString(rewards: string | undefined, multiplier = 1): string {
  return getRewards(rewards, multiplier)
    .map(({ name, num }) => `${name}x${num} `)
    .join('');
}
