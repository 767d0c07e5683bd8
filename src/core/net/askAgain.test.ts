/*
 * Checks which questions askAgain dispatches again when two screens have asked the same ones.
 */
import { expect, test } from 'vitest';
import { Container } from '../../engine';
import { Constants } from '../Constants';
import { mvcEvent } from '../mvc/MvcEvent';
import { dispatch, MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { askAgain, keepAsking, noteQuestion } from './askAgain';

class CardEvent extends mvcEvent<{ pid: number }>('test.CardEvent') {}

test('at midnight each question of the open screens is repeated once, unless it was asked just now anyway', async () => {
  const asked: number[] = [];
  MvcEventDispatcher.getInstance(Constants.CORE).on(CardEvent.EVENT_ID, (event: CardEvent) => {
    asked.push(event.data.pid);
    noteQuestion(event);
  });
  for (const screen of [new Container(), new Container()]) {
    keepAsking(screen);
    for (const pid of [1, 2]) dispatch(new CardEvent({ pid }));
    // Lets the queued microtask end this moment; otherwise both screens would share one set of
    // questions.
    await Promise.resolve();
  }
  asked.length = 0;
  dispatch(new CardEvent({ pid: 1 }));
  // Question 1 belongs to the current moment and is left out, so only 2 is repeated.
  askAgain();
  expect(asked).toEqual([1, 2]);
});
