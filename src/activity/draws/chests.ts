import { Huodong2Definition, type Huodong2Vo } from '../../events/Huodong2Definition';
import { ActivityData } from '../ActivityData';

/** A chest that opens after a number of draws, with its state. */
export interface Chest {
  chest: Huodong2Vo;
  isOpened: boolean;
  waits: boolean;
}

/** The chests of a group, with their state for the draws in this activity. */
export function chestsOf(group: number, activity: number): Chest[] {
  const activities = ActivityData.instance;
  const { useCnt = 0 } = activities.actList[activity] ?? {};
  return Huodong2Definition.instance.getShopBuyType(group).map((chest) => {
    const isOpened = activities.getState(activity, chest.id) === 1;
    return { chest, isOpened, waits: !isOpened && useCnt >= chest.times };
  });
}
