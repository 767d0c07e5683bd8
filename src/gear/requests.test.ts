/*
 * Tests what the requests for gear carry and how replies change the stores, without a server. A
 * spy takes the place of `Common.service.request` and collects each request in `sent`. A test
 * dispatches an event, takes the request from `sent` and calls its `callback` with `thisObj` to
 * play the reply.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { install } from '../app/install';
import { Common } from '../core/Common';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import type { Request } from '../core/net/Outbox';
import { HeroVo } from '../heroes/HeroVo';
import { RoleData } from '../heroes/RoleData';
import { JadeController } from './jades/JadeController';
import { JadeData } from './jades/JadeData';
import { Gem1232Event } from './jades/JadeEvents';
import { ShenChongEvent } from './pets/ShenChongEvents';
import { BaoWuController } from './treasures/BaoWuController';
import { BaoWuChaxEvent, BaoWuShxEvent } from './treasures/BaoWuEvents';
import { ShenBingController } from './weapons/ShenBingController';
import { locksIn, pendingIn } from './weapons/ShenBingData';
import {
  ShenBingBaoCEvent,
  ShenBingChxEvent,
  ShenBingEvent,
  ShenBingSuoEvent,
} from './weapons/ShenBingEvents';

const sent: Omit<Request, 'token'>[] = [];

beforeEach(() => {
  useTables();
  install();
  // Emptied in place, because the spy pushes to this same array.
  sent.length = 0;
  // The spy never calls `callback`, so no reply arrives until a test plays one.
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request));
  JadeController.listen();
  BaoWuController.listen();
});

test('requests without details send an empty payload or none, as the server expects for each', () => {
  for (const Event of [ShenBingEvent, ShenBingChxEvent, ShenChongEvent, BaoWuChaxEvent, BaoWuShxEvent])
    dispatch(new Event());
  // `toEqual` tells `undefined` from `{}` inside a list, so the treasure requests must really have
  // no payload. The order also shows that requests go out in the order of the events.
  expect(sent.map(({ command, sendData }) => [command, sendData])).toEqual([
    [3200, {}],
    [6424, {}],
    [5400, {}],
    [5011, undefined],
    [5014, undefined],
  ]);
});

test('moved jades may arrive as a record instead of a list', () => {
  const jade = { id: 7, itemId: 6011, level: 1, levelExp: 0, starLv: 0, belongPid: 3, lockState: 0, num: 1 };
  JadeData.instance.updateJadeInfos([jade]);
  dispatch(new Gem1232Event({ heroPid: 3, jadePids: [7] }));
  // If nothing was sent, `callback` is undefined and the call is skipped. The jade then keeps
  // owner 3 and the expectation fails.
  const [{ callback, thisObj } = {} as Request] = sent;
  callback?.call(thisObj, true, { 7: { ...jade, belongPid: 0 } }, undefined as never);
  expect(JadeData.instance.getJade(7)?.belongPid).toBe(0);
});

test('kept lines and opened locks are cleared, even if the reply leaves them out', () => {
  const hero = Object.assign(new HeroVo(), {
    id: 3,
    changeOutfitEffect: { 1: [101, 102, 103, 104] },
    outfitLockList: { 1: [0] },
  });
  RoleData.instance.addHero(hero);
  ShenBingController.listen();
  dispatch(new ShenBingBaoCEvent({ heroId: 3, hole: 1 }));
  dispatch(new ShenBingSuoEvent({ heroId: 3, hole: 1, lock: 0 }));
  const [kept, unlocked] = sent;
  // The reply has the current lines, but neither `changeOutfitEffect` nor `outfitLockList`, so the
  // commands must clear these by themselves.
  const answer = { id: 3, outfitEffect: { 1: [101, 102, 103, 104] } };
  expect([pendingIn(hero, 1)[0]?.id, locksIn(hero, 1)]).toEqual([101, [0]]);
  kept?.callback?.call(kept.thisObj, true, answer, undefined as never);
  // The reply to keeping clears the waiting lines of hole 1 and must leave lock 0 alone. Just the
  // second reply opens it.
  expect([pendingIn(hero, 1)[0]?.id, locksIn(hero, 1)]).toEqual([undefined, [0]]);
  unlocked?.callback?.call(unlocked.thisObj, true, answer, undefined as never);
  expect(locksIn(hero, 1)).toEqual([]);
});
