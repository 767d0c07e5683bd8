import { Huodong2Definition, type Huodong2Vo } from '../../events/Huodong2Definition';
import { ActivityData } from '../ActivityData';

/** A chest for many draws, and how it stands. */
export interface Chest {
  chest: Huodong2Vo;
  isOpened: boolean;
  waits: boolean;
}

/** The chests of a group, for who draws in an activity. */
export function chestsOf(group: number, activity: number): Chest[] {
  const activities = ActivityData.instance;
  const { useCnt = 0 } = activities.actList[activity] ?? {};
  return Huodong2Definition.instance.getShopBuyType(group).map((chest) => {
    const isOpened = activities.getState(activity, chest.id) === 1;
    return { chest, isOpened, waits: !isOpened && useCnt >= chest.times };
  });
}
