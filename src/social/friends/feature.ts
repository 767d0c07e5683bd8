/*
 * Registers friends with the rest of the game: the window, the controller, the first requests, the
 * daily reset and the red dots. Requests and the dot for applications depend on `Fun.friends`
 * being open.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { MaoXianData } from '../../expedition/adventure/MaoXianData';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { FriendController } from './FriendController';
import { FriendData } from './FriendData';
import { FriendChaXEvent, FriendEvent } from './FriendEvents';

/** Friends: gifts, applications and invitations. */
export const feature: Feature = {
  // The counter of friends' gifts.
  tries: [{ of: { vip: 21 }, told: () => MaoXianData.instance.liwupdate++ }],
  windows: {
    [Constants.UI_ID_FRIEND]: {
      fun: Fun.friends,
      // The dynamic import loads the window's code on demand, not together with this registration.
      load: () => import('./FriendModule').then((m) => m.FriendModule),
    },
  },
  controllers: [FriendController],
  queries: [
    { gate: Fun.friends, ask: () => dispatch(new FriendEvent()) },
    { gate: Fun.friends, ask: () => dispatch(new FriendChaXEvent()) },
  ],
  // Gifts are counted by day. They are loaded again after midnight.
  resets: [() => HongDianData.instance.delHongdian(RedDot.friendGifts)],
  dots: [
    [
      'main.friends',
      () => FunVo.isOpen(Fun.friends) && HongDianData.instance.getState(RedDot.friendRequests),
    ],
    ['main.friends', () => FriendData.instance.getLingq2()],
  ],
  onRedDot: {
    // The answer to this request removes the `friendLog` dot again, so the dot serves as a signal
    // to reload the gifts.
    [RedDot.friendLog]() {
      if (FunVo.isOpen(Fun.friends)) dispatch(new FriendChaXEvent());
    },
    // Only raises the counter and requests nothing. Whoever watches `applied` decides whether to
    // load the applications.
    [RedDot.friendRequests]: () => void FriendData.instance.applied++,
  },
};
