/*
 * Plays treasures against the sandbox server with a real login and real requests, and checks the
 * client's data and the picture popup. All tests share one game, one player and the single
 * BaoWuData, so what one test restores or spends is still there in the next. They have to run in
 * the order written: the later ones work on the third tier, which the first one opens.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { count, gain, spend } from '../../../sandbox/server/goods';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { FunVo } from '../../core/tables/FunVo';
import { clock } from '../../engine';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BaoWuController } from './BaoWuController';
import { BaoWuData } from './BaoWuData';
import { BaoWuDefinition } from './BaoWuDefinition';
import { BaoWuChaxEvent, BaoWuChaxEvent2, BaoWuFuyEvent } from './BaoWuEvents';
import { BaoWuPanel2, BaoWuRender3 } from './BaoWuPanel2';

const [RELIC, SECOND_TIER, THIRD_TIER] = [1121, 2, 3];

let game: TestGame;
let player: Player;
const says = vi.spyOn(ErrorCode, 'addCode');
const treasures = BaoWuData.instance;

/**
 * Sends the event and then a second request. The tests read the data as soon as the second is
 * answered, relying on the first reply having been handled by then.
 */
async function tell(event: BaoWuChaxEvent | BaoWuChaxEvent2 | BaoWuFuyEvent) {
  dispatch(event);
  await game.ask(RmList.WAR_TIME);
}

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  // The controller has to listen before the first event is dispatched, or nobody would send it.
  BaoWuController.listen();
  await tell(new BaoWuChaxEvent());
});

afterAll(() => game.stop());

test('the next tier opens when every piece of this one is restored', async () => {
  expect(treasures.type).toBe(SECOND_TIER);
  await tell(new BaoWuChaxEvent2({ type: THIRD_TIER }));
  const [closed] = treasures.typeList;
  // The third tier is still closed, so this attempt has to end in one message.
  await tell(new BaoWuFuyEvent({ treasureId: closed!.treasureId }));
  expect(says).toHaveBeenCalledTimes(1);

  // `typeList` holds the treasures of the tier asked for last, so the second tier is asked for
  // again before the loop reads it.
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
    // Piece numbers repeat between treasures, so the key contains both.
    drawn.add(`${open}:${treasures.suiNum}`);
  }
  // Each piece comes only once.
  expect(drawn.size).toBe(treasureSunNum - treasureNum);
  expect([treasures.type, treasures.baowuNum1 - before]).toEqual([THIRD_TIER, drawn.size]);
});

test('without enough items nothing is restored or paid', async () => {
  // Spends all but one of the items, which leaves too few for a piece.
  spend(player, `[item:${RELIC}:${count(player, 'item', RELIC) - 1}]`);
  await tell(new BaoWuChaxEvent2({ type: THIRD_TIER }));
  const before = treasures.baowuNum1;
  // The spy still counts the message from the first test.
  says.mockClear();
  await tell(new BaoWuFuyEvent({ treasureId: treasures.typeList[0]!.treasureId }));
  expect(says).toHaveBeenCalledTimes(1);
  expect([count(player, 'item', RELIC), treasures.baowuNum1 - before]).toEqual([1, 0]);
});

test('turning to another treasure shows nothing of the last one', async () => {
  vi.spyOn(FunVo, 'isOpen').mockReturnValue(true);
  vi.spyOn(FunVo, 'checkCondition').mockReturnValue(true);
  await game.open(Constants.UI_ID_BAOWU);
  const panel = BaoWuPanel2.instance;
  const [one, other] = BaoWuDefinition.instance.getType(THIRD_TIER);
  gain(player, `[item:${RELIC}:100]`);
  panel.show(one!);
  // No reply has arrived yet, so the popup shows neither the button nor the progress.
  expect([panel.btn.visible, panel.num.text]).toEqual([false, '']);
  await game.ask(RmList.WAR_TIME);
  expect(panel.btn.visible).toBe(true);
  await tell(new BaoWuFuyEvent({ treasureId: one!.baowuId }));
  // The new piece is still fading in.
  const covers = () => panel.list.cellsOf(BaoWuRender3).map(({ img }) => img.alpha);
  // 300 ms lie well inside the flash of 1500 ms, so a cover is partly faded when the other
  // treasure is shown.
  clock.run(300);
  expect(Math.min(...covers())).toBeLessThan(1);
  panel.show(other!);
  await game.ask(RmList.WAR_TIME);
  // Long enough for the flash to have ended, so a fade that was not stopped would show in the
  // covers.
  clock.run(2000);
  expect(Math.min(...covers())).toBe(1);
});
