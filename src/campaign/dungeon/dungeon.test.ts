/*
 * Plays the dungeons through the real controller and data against a sandbox server. One login and
 * one `CopyController.listen()` serve the whole file, so the server's state carries on from step
 * to step and the order inside the sweep test matters. Events go out through `tell`, and battles
 * are asked for directly.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { count } from '../../../sandbox/server/goods';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { CopyController } from './CopyController';
import { CopyData } from './CopyData';
import { CopyEvent, type CopyGloryEvent, CopySweepEvent } from './CopyEvents';
import { CopyGloryDefinition } from './CopyGloryDefinition';

let play: TestGame;
const copies = CopyData.instance;

/**
 * The request after the event gives the event's own exchange time to finish before the test reads
 * `copies`.
 */
async function tell(event: CopyEvent | CopySweepEvent | CopyGloryEvent) {
  dispatch(event);
  await play.ask(RmList.WAR_TIME);
}

beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  CopyController.listen();
});

afterAll(() => play.stop());

// The rows sit on the edge of a chapter: 9 cleared stages still mean chapter 1, the tenth leads to
// chapter 2.
test.each([
  [0, 1],
  [9, 1],
  [10, 2],
  [30, 3],
])('after %i cleared stages of the glory dungeon the player is in chapter %i', (cleared, chapter) => {
  expect(CopyGloryDefinition.instance.chapterAfter(cleared)).toBe(chapter);
});

test('a daily dungeon can be swept once a day, with the reward of the cleared step', async () => {
  const player = players.of('veteran')[0]!;
  await tell(new CopyEvent());
  expect(copies.list.map(({ type }) => type)).toEqual([2, 3, 1]);

  const [books] = copies.list;
  // The first step has to be fought.
  await tell(new CopySweepEvent({ id: books!.id }));
  // Still 2, so the refused sweep has cost no attempt.
  expect(books!.atkTimes).toBe(2);
  expect((await play.ask(RmList.COPY_CHALLEGE, { id: books!.id }))[0]).toBe(true);
  await play.ask(RmList.WAR_ZHANBAOEND);
  await play.ask(RmList.WAR_EXIT);
  await tell(new CopyEvent());
  expect(copies.list[0]).toMatchObject({ stage: 2, atkTimes: 1, pass: false });

  const held = count(player, 'item', 112);
  // Read again, because the list was refreshed after the fight.
  const swept = copies.list[0]!;
  await tell(new CopySweepEvent({ id: swept.id }));
  // The fight left one attempt and the sweep uses it up: 1 - 1 = 0.
  expect([swept.atkTimes, count(player, 'item', 112) - held]).toEqual([0, 3]);
});
