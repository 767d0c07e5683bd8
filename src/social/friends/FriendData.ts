import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';

/** The player's friends. */
export class FriendData extends Data {
  static get instance(): FriendData {
    return only(FriendData);
  }

  /** Whether a friend's gift waits to be received. */
  getLingq2(): boolean {
    return HongDianData.instance.getState(RedDot.friendGifts);
  }
}
