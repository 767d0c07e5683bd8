import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** An icon of the main screen whose feature the server switches on and off. */
export interface IconInfo {
  id: number;
  /** −1 if the feature does not run. */
  status: number;
}

/** Numbers of the red dots that the server sets. */
export const RedDot = {
  mail: 1,
  arena: 2,
  towerReward: 3,
  tower: 4,
  towerRecords: 5,
  friendGifts: 7,
  welfareShop: 8,
  wilds: 9,
  wildsRecords: 10,
  signIn: 11,
  levelRewards: 12,
  welfare: 13,
  friendRequests: 18,
  friendLog: 21,
  firstTopUp: 22,
  duelCapture: 23,
  duelPrison: 24,
  idleCampaign: 25,
  marketLog: 26,
} as const;

/**
 * The red dots that the server sets. `update` rises when any red dot may have changed, including those that the
 * client works out. Screens then work out all of their dots again.
 */
export class HongDianData extends Data {
  static get instance(): HongDianData {
    return only(HongDianData);
  }

  readonly hongDianList: number[] = [];
  list: IconInfo[] = [];
  @watched update = 0;
  @watched iconUpdate = 0;

  getState(id: number): boolean {
    return this.hongDianList.includes(Number(id));
  }

  addHongdian(id: number): void {
    if (this.getState(id)) return;
    this.hongDianList.push(Number(id));
    this.update++;
  }

  delHongdian(id: number): void {
    const at = this.hongDianList.indexOf(Number(id));
    if (at < 0) return;
    this.hongDianList.splice(at, 1);
    this.update++;
  }

  getIconInfo(id = 0): IconInfo | undefined {
    return id === 0 ? undefined : this.list.find((icon) => Number(icon.id) === id);
  }
}
