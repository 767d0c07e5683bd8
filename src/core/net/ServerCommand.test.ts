/*
 * Runs PageQuery against a mocked `Common.service.request` that only records each request, so the
 * test can call the callbacks in its own order and with its own outcomes.
 */
import { expect, test, vi } from 'vitest';
import { Common } from '../Common';
import { mvcEvent } from '../mvc/MvcEvent';
import type { Request } from './Outbox';
import { RmList } from './RmList';
import { PageQuery } from './ServerCommand';

class CardEvent extends mvcEvent<{ pid: number }>('test.CardEvent') {}

test('PageQuery takes in only the answer to the last question, also when that one is refused', () => {
  const sent: Request[] = [];
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request as Request));
  const shown: string[] = [];
  class CardQuery extends PageQuery<CardEvent, string> {
    command = RmList.WAR_SINGLEROLE;
    done(name: string) {
      shown.push(name);
    }
  }
  const answer = (i: number, ok: boolean, reply: string) => {
    const request = sent[i]!;
    request.callback?.call(request.thisObj, ok, reply, request);
  };
  for (const pid of [1, 2]) new CardQuery().execute(new CardEvent({ pid }));
  // The question for pid 2 has replaced pid 1 in `wanted`, so this success is dropped. The refusal
  // then ends before `done`, which leaves `shown` empty.
  answer(0, true, '甲');
  answer(1, false, '');
  expect(shown).toEqual([]);
  new CardQuery().execute(new CardEvent({ pid: 1 }));
  answer(2, true, '甲');
  expect(shown).toEqual(['甲']);
  vi.restoreAllMocks();
});
