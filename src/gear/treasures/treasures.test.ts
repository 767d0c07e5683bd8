import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { count, gain, spend } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BaoWuController } from './BaoWuController';
import { BaoWuData } from './BaoWuData';
import { BaoWuDefinition } from './BaoWuDefinition';
import { BaoWuChaxEvent, BaoWuChaxEvent2, BaoWuFuyEvent } from './BaoWuEvents';

const [RELIC, SECOND_TIER, THIRD_TIER] = [1201, 2, 3];

let game: TestGame;
let player: Player;
const says = vi.spyOn(ErrorCode, 'addCode');
const treasures = BaoWuData.instance;

async function tell(event: BaoWuChaxEvent | BaoWuChaxEvent2 | BaoWuFuyEvent) {
  MvcEventDispatcher.dispatch(Constants.UI_ID_BAOWU, event);
  await game.ask(RmList.WAR_TIME);
}

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  useTables();
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  BaoWuController.instance;
  await tell(new BaoWuChaxEvent());
});

afterAll(() => game.stop());

test('the next tier opens once every piece of this one is restored', async () => {
  expect(treasures.type).toBe(SECOND_TIER);
  await tell(new BaoWuChaxEvent2({ type: THIRD_TIER }));
  const [closed] = treasures.typeList;
  await tell(new BaoWuFuyEvent({ treasureId: closed!.treasureId }));
  expect(says).toHaveBeenCalledTimes(1);

  await tell(new BaoWuChaxEvent2({ type: SECOND_TIER }));
  gain(player, `[item:${RELIC}:100];[copper:0:9999999]`);
  const { treasureNum, treasureSunNum } = treasures.tier(SECOND_TIER)!;
  const before = treasures.baowuNum1;
  const drawn = new Set<string>();
  for (let left = treasureSunNum - treasureNum; left > 0; left--) {
    const open = treasures.typeList.find(
      ({ treasureId, typeTreasureNum }) =>
        typeTreasureNum < BaoWuDefinition.instance.getVo(treasureId)!.chip_num,
    )?.treasureId;
    await tell(new BaoWuFuyEvent({ treasureId: open! }));
    expect(treasures.baowVo!.list).toContain(treasures.suiNum);
    drawn.add(`${open}:${treasures.suiNum}`);
  }
  // No piece comes twice.
  expect(drawn.size).toBe(treasureSunNum - treasureNum);
  expect([treasures.type, treasures.baowuNum1 - before]).toEqual([THIRD_TIER, drawn.size]);
});

test('without enough pieces nothing is restored and nothing paid', async () => {
  spend(player, `[item:${RELIC}:${count(player, 'item', RELIC) - 1}]`);
  await tell(new BaoWuChaxEvent2({ type: THIRD_TIER }));
  const before = treasures.baowuNum1;
  says.mockClear();
  await tell(new BaoWuFuyEvent({ treasureId: treasures.typeList[0]!.treasureId }));
  expect(says).toHaveBeenCalledTimes(1);
  expect([count(player, 'item', RELIC), treasures.baowuNum1 - before]).toEqual([1, 0]);
});
