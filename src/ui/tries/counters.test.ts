/*
 * Checks the daily counters from the question to the server through to the prices, mostly by
 * writing counters into the data objects and reading back the results. Requests are observed as
 * events on the core dispatcher, answers come in through a command or straight into `timesList`,
 * and features are told through their `tries` entries. The data objects and the feature list are
 * shared between tests, so a test that changes them for its own use puts them back.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { openFile } from '../../core/tables/dataFiles';
import { beginNewDay } from '../../core/time/newDay';
import { clock } from '../../engine';
import { gainOf, priceOf } from './buying';
import { triesBought, triesTold } from './counters';
import { feature } from './feature';
import { WanjNumCommand } from './triesCommands';
import { WanjNumEvent } from './triesEvents';
import { VipData } from './VipData';
import { VipPowerDefinition } from './VipPowerDefinition';
import { WanjNumDefinition } from './WanjNumDefinition';

/**
 * Row 100 lists its prices step by step, row 6 gets dearer by 10 with each unit, and row 22 sells
 * energy instead of attempts.
 */
const TABLES = `<r><t>
  <permission>
    <row><id>100</id><base_num>3</base_num><param1>1,[gold:0:10];2,[gold:0:20];3,[gold:0:50]</param1></row>
  </permission>
  <vip_permission>
    <row><id>6</id><base_num>5</base_num><price>20</price><price_add>10</price_add><vip_0_num>2</vip_0_num></row>
    <row><id>22</id><price>10</price><price_add>5</price_add><base_reward>[work:0:10]</base_reward></row>
  </vip_permission>
  <function/><shop_hall/>
</t></r>`;

beforeEach(() => openFile(1, TABLES));

describe('daily attempts', () => {
  test('a question right after another one goes out in the next second', () => {
    const asked: number[][] = [];
    const boss = BossData.instance;
    const ask = (event: WanjNumEvent) => asked.push(event.type1);
    const core = MvcEventDispatcher.getInstance(Constants.CORE).on(WanjNumEvent.EVENT_ID, ask);
    // The first question goes out at once. The other two come within the pause after it, so they
    // wait and leave together as one.
    for (const id of [100, 101, 104]) boss.reqNum([id]);
    clock.run(1000);
    expect(asked).toEqual([[100], [101, 104]]);
    // The last question is now at least 200 ms old, more than the pause of 120 ms, so the next one
    // need not wait.
    clock.run(200);
    boss.reqNum([106]);
    expect(asked[2]).toEqual([106]);
    core.off(WanjNumEvent.EVENT_ID, ask);
  });

  test('known counters are asked for again on a new day', () => {
    const boss = BossData.instance;
    const ask = vi.spyOn(boss, 'reqNum').mockImplementation(() => {});
    // An entry in `timesList` is what makes a counter known; the reset asks for the ids it finds
    // there.
    boss.timesList[100] = [0, 0, 3];
    setFeatures([feature]);
    beginNewDay();
    expect(ask.mock.calls).toEqual([[[100]]]);
    ask.mockRestore();
    delete boss.timesList[100];
    setFeatures([]);
  });

  test('the attempts that are left, and the price of more', () => {
    const boss = BossData.instance;
    const row = WanjNumDefinition.instance.getVo(100);
    expect(boss.getWanjNum(100)).toBe(3);
    // The list has three prices, and the last one holds for the fourth purchase as well.
    expect(priceOf(row, 4)).toBe(10 + 20 + 50 + 50);
    // Here `num` is what is left, so the two bought attempts are not added to it. They do move the
    // price on: three more cost 3 × 50 = 150.
    new WanjNumCommand().done([{ id: 100, num: 1, buyNum: 2, timeplateBaseNum: 3 }]);
    expect(boss.getWanjNum(100)).toBe(1);
    expect(priceOf(row, 3)).toBe(150);

    const vip = VipData.instance;
    expect(vip.getMaxBuyTimes(6)).toBe(0);
    // In this table the first number is what was used: 5 + 1 - 4 = 2 left. One of the two
    // purchases at VIP 0 is gone.
    vip.timesList[6] = [4, 1];
    expect(vip.getLastTimeString(6)).toBe('2/5');
    expect(vip.getMaxBuyTimes(6)).toBe(1);
    // 20 + 30 + 40. The purchase made earlier today does not count, because this counter is not
    // one of energy.
    expect(priceOf(VipPowerDefinition.instance.getVo(6), 3)).toBe(90);
    const energy = VipPowerDefinition.instance.getVo(22);
    // For energy the two earlier purchases do count, so the first unit costs 10 + 2 × 5 = 20.
    vip.timesList[22] = [0, 2];
    expect([priceOf(energy, 3), gainOf(energy, 3)]).toEqual([20 + 25 + 30, 30]);
  });

  test('a feature hears once of several counters that come together, and of what a purchase brings', () => {
    const dungeons = vi.fn();
    const bought = vi.fn();
    const other = vi.fn();
    setFeatures([
      { tries: [1, 2].map((vip) => ({ of: { vip }, changed: dungeons })) },
      {
        tries: [
          { of: { vip: 2 }, bought },
          { of: 2, changed: other },
        ],
      },
    ]);
    // Both counters share one callback, which runs once for the batch. News from the server is no
    // purchase, so `bought` stays silent.
    triesTold([{ vip: 1 }, { vip: 2 }]);
    expect([dungeons.mock.calls.length, bought.mock.calls.length]).toEqual([1, 0]);
    triesBought({ vip: 2 }, 30);
    expect([dungeons.mock.calls.length, bought.mock.calls]).toEqual([2, [[30]]]);
    // The plain number 2 and `{ vip: 2 }` belong to different tables and must not be mixed up.
    expect(other).not.toHaveBeenCalled();
    setFeatures([]);
  });
});
