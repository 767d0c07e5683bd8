/*
 * Runs the panel against a test game server and expects goods in its list once the answer is in.
 */
import { afterAll, expect, test } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Stage } from '../../engine';
import { BattleData } from '../BattleData';
import { TotalRewardPanel } from './TotalRewardPanel';

let game: TestGame | undefined;
afterAll(() => game?.stop());

test('the output shows from the idle rewards, even before the first visit to the campaign', async () => {
  useTables();
  Common.stage = new Stage();
  game = await TestGame.start();
  await game.login('veteran');
  await game.settle();
  // Drops whatever the login may have loaded, so the goods can only come from the answer to the
  // request that show() sends.
  BattleData.instance.allOutput = {};
  TotalRewardPanel.instance.show();
  await game.settle();
  expect(TotalRewardPanel.instance.list.collection?.length).toBeGreaterThan(0);
});
