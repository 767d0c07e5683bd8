import { BagData } from '../../bag/inventory/BagData';
import { Data, watched } from '../../core/mvc/Data';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { only } from '../../core/util/only';
import { CountryData, HALLS, type Hall } from '../CountryData';
import { CountryDefinition, type CountryMainVo } from './CountryDefinition';

/** The halls' number in `TaskBoxDefinition`, which has the chests of all features. */
const CHESTS = 8;
/** The highest level of a hall, and the number of chests. */
export const HIGHEST = 5;
const GIFTS = { first: 1201, each: 4 };

/** A row of the ranking by honour. */
export interface HonourRow {
  rank: number;
  pid: number;
  name: string;
  value: number;
}

export interface HallProgress {
  /** Experience towards the next level that all halls reach together, and how much it takes. */
  have: number;
  need: number;
  /** Whether the hall is at its highest level. */
  full: boolean;
}

const guild = () => CountryData.instance;
const levelOf = (hall: Hall) => guild().hall(hall).level;

/** The level that all three halls have reached. */
const commonLevel = () => Math.min(...HALLS.map(levelOf));

/** The chest for a level that all halls have reached. Undefined above the highest level. */
export const chestOf = (level: number): TaskBoxVo | undefined =>
  TaskBoxDefinition.instance.list[`${level}_${CHESTS}`];

/** The ids of the items that can be given to a hall. */
export const giftsOf = (hall: Hall): number[] =>
  Array.from({ length: GIFTS.each }, (_, i) => GIFTS.first + (hall - 1) * GIFTS.each + i);

/** The hall that an item is for. */
export const hallOf = (itemId: number) => HALLS.find((hall) => giftsOf(hall).includes(itemId)) ?? HALLS[0];

/**
 * The progress of a hall. Chests need all three halls at a level, so a lead over the lowest hall counts as progress:
 * with two halls at level 3 and one at 2, the first two are full on the way to level 3.
 */
export function hallProgress(hall: Hall): HallProgress {
  const { level, exp } = guild().hall(hall);
  const common = commonLevel();
  let have = exp;
  for (let passed = common + 1; passed <= level; passed++) have += chestOf(passed)?.value ?? 0;
  const need = chestOf(common + 1)?.value ?? 0;
  return { have, need, full: level >= HIGHEST || need === 0 };
}

/** The progress of all three halls together towards the highest level, from 0 to 1. */
export function commonProgress(): number {
  const parts = HALLS.map((hall) => {
    const { have, need, full } = hallProgress(hall);
    return full ? 1 : Math.min(1, have / need);
  });
  const sum = parts.reduce((all, one) => all + one, 0);
  return Math.min(1, (commonLevel() + sum / HALLS.length) / HIGHEST);
}

/** The guild's halls and levels: rewards that the player has taken, gifts, and the ranking by honour. */
export class CountryJxData extends Data {
  static get instance(): CountryJxData {
    return only(CountryJxData);
  }

  /** The levels whose rewards the player has taken: of the halls, and of the guild. */
  signReward: readonly number[] = [];
  countryLvRewarded: readonly number[] = [];
  /**
   * `jxianUpdate` rises when the halls or their rewards have changed, `lingQupdate` when the rewards of the guild's
   * levels have.
   */
  @watched jxianUpdate = 0;
  @watched lingQupdate = 0;

  /** The hall that got the player's last gift, and a counter that rises with each gift. */
  given?: Hall;
  @watched gifts = 0;

  /** The ranking by honour, and the player's place in it. -1 is no place. */
  listAll: HonourRow[] = [];
  myRank = -1;
  @watched rongyUpdate = 0;

  /** The guild's levels with a reward. Those whose reward was taken come last. */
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

  /** Whether the player can open the chest for a level of the halls. */
  canOpen(level: number): boolean {
    return !guild().addGhBol && level <= commonLevel() && !this.getJuanXReward(level);
  }

  /** Everything that the player can give to a hall: amounts by the items' ids in the bag. */
  getAllItem(hall: Hall): Record<number, number> {
    const held = giftsOf(hall).map((id) => BagData.instance.itemList.find(({ itemId }) => itemId === id));
    return Object.fromEntries(held.flatMap((item) => (item && item.num > 0 ? [[item.id, item.num]] : [])));
  }

  hasGifts(hall: Hall): boolean {
    return giftsOf(hall).some((id) => BagData.instance.getCount(id) > 0);
  }

  /** Whether a reward for the guild's level waits. */
  setNote1(): boolean {
    const { addGhBol, countrylv } = guild();
    if (addGhBol) return false;
    return CountryDefinition.instance.rows.some(
      ({ id }) => id > 1 && id <= countrylv && !this.getrewardBol(id),
    );
  }

  /** Whether a chest of the halls waits, or the player has something to give. */
  setNote3(): boolean {
    const { addGhBol, countryInfo } = guild();
    if (addGhBol || !countryInfo) return false;
    for (let level = 1; level <= HIGHEST; level++) if (this.canOpen(level)) return true;
    return HALLS.some((hall) => this.hasGifts(hall));
  }
}
