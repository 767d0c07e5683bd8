import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { FriendData } from './FriendData';

export const feature: Feature = {
  dots: [
    [
      'main.friends',
      () => FunVo.isOpen(Fun.friends) && HongDianData.instance.getState(RedDot.friendRequests),
    ],
    ['main.friends', () => FriendData.instance.getLingq2()],
  ],
  windows: {
    [Constants.UI_ID_FRIEND]: { fun: Fun.friends },
  },
};
