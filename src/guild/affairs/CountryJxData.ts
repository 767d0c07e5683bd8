import { BagData } from '../../bag/inventory/BagData';
import { Data, watched } from '../../core/mvc/Data';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { only } from '../../core/util/only';
import { CountryData, HALLS, type Hall } from '../CountryData';
import { CountryDefinition, type CountryMainVo } from './CountryDefinition';

/** The chests of the halls, among those of all features. */
const CHESTS = 8;
/** No hall gets higher, and so many chests there are. */
export const HIGHEST = 5;
const GIFTS = { first: 1201, each: 4 };

/** A place in the ranking by honour. */
export interface HonourRow {
  rank: number;
  pid: number;
  name: string;
  value: number;
}

export interface HallProgress {
  /** Experience on the way to the level that all halls get to next, and what it takes. */
  have: number;
  need: number;
  /** The hall is at its highest level. */
  full: boolean;
}

const guild = () => CountryData.instance;
const levelOf = (hall: Hall) => guild().hall(hall).level;

/** The level that all three halls have reached. */
const commonLevel = () => Math.min(...HALLS.map(levelOf));

/** The chest for who brought all halls to a level; nothing above the highest. */
export const chestOf = (level: number): TaskBoxVo | undefined =>
  TaskBoxDefinition.instance.list[`${level}_${CHESTS}`];

/** What can be given to a hall, by the ids of the items. */
export const giftsOf = (hall: Hall): number[] =>
  Array.from({ length: GIFTS.each }, (_, i) => GIFTS.first + (hall - 1) * GIFTS.each + i);

/** The hall that an item is for. */
export const hallOf = (itemId: number) => HALLS.find((hall) => giftsOf(hall).includes(itemId)) ?? HALLS[0];

/**
 * How far a hall is. Chests ask for all three, so what a hall is ahead of the lowest counts as its progress: of two
 * halls at level 3 and one at 2, those two are full on the way to level 3.
 */
export function hallProgress(hall: Hall): HallProgress {
  const { level, exp } = guild().hall(hall);
  const common = commonLevel();
  let have = exp;
  for (let passed = common + 1; passed <= level; passed++) have += chestOf(passed)?.value ?? 0;
  const need = chestOf(common + 1)?.value ?? 0;
  return { have, need, full: level >= HIGHEST || need === 0 };
}

/** How far all three halls are together on the way to the highest level, from 0 to 1. */
export function commonProgress(): number {
  const parts = HALLS.map((hall) => {
    const { have, need, full } = hallProgress(hall);
    return full ? 1 : Math.min(1, have / need);
  });
  const sum = parts.reduce((all, one) => all + one, 0);
  return Math.min(1, (commonLevel() + sum / HALLS.length) / HIGHEST);
}

/** What the player has and has had of the guild's levels and halls. */
export class CountryJxData extends Data {
  static get instance(): CountryJxData {
    return only(CountryJxData);
  }

  /** Levels of the halls, and of the guild, whose rewards he has taken. */
  signReward: readonly number[] = [];
  countryLvRewarded: readonly number[] = [];
  /** Rise when one of them has been taken, or the server has told of them. */
  @watched jxianUpdate = 0;
  @watched lingQupdate = 0;

  /** The hall that he has given something to, and a counter that rises each time. */
  given?: Hall;
  @watched gifts = 0;

  /** The ranking by honour, and his own place; -1: none. */
  listAll: HonourRow[] = [];
  myRank = -1;
  @watched rongyUpdate = 0;

  /** The levels that bring something; those whose reward he has taken come last. */
  getList(): CountryMainVo[] {
    const taken = ({ id }: CountryMainVo) => Number(this.getrewardBol(id));
    const levels = CountryDefinition.instance.rows.filter(({ id }) => id > 1);
    return levels.sort((a, b) => taken(a) - taken(b) || a.id - b.id);
  }

  getrewardBol(level: number): boolean {
    return this.countryLvRewarded.includes(level);
  }

  getJuanXReward(level: number): boolean {
    return this.signReward.includes(level);
  }

  /** The chest of a level of the halls waits for him. */
  canOpen(level: number): boolean {
    return !guild().addGhBol && level <= commonLevel() && !this.getJuanXReward(level);
  }

  /** All he can give to a hall: how many of each, by their ids in the bag. */
  getAllItem(hall: Hall): Record<number, number> {
    const held = giftsOf(hall).map((id) => BagData.instance.itemList.find(({ itemId }) => itemId === id));
    return Object.fromEntries(held.flatMap((item) => (item && item.num > 0 ? [[item.id, item.num]] : [])));
  }

  hasGifts(hall: Hall): boolean {
    return giftsOf(hall).some((id) => BagData.instance.getCount(id) > 0);
  }

  /** The reward of a level of the guild waits for him. */
  setNote1(): boolean {
    const { addGhBol, countrylv } = guild();
    if (addGhBol) return false;
    return CountryDefinition.instance.rows.some(
      ({ id }) => id > 1 && id <= countrylv && !this.getrewardBol(id),
    );
  }

  /** A chest of the halls waits, or he has something to give. */
  setNote3(): boolean {
    const { addGhBol, countryInfo } = guild();
    if (addGhBol || !countryInfo) return false;
    for (let level = 1; level <= HIGHEST; level++) if (this.canOpen(level)) return true;
    return HALLS.some((hall) => this.hasGifts(hall));
  }
}
