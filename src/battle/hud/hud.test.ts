/*
 * Checks the battle's overlay through `WarData`, with the story and boss introduction panels
 * replaced by mocks. `beforeEach` renews the tables, mocks and stage, and `begin` then starts a
 * battle and puts a `WarPanel` on that stage. The tests drive it with reports, health changes,
 * taps and `clock.run`, and read the outcome from labels, widths and recorded calls.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { BattleData } from '../../campaign/BattleData';
import { BattleDefinition } from '../../campaign/BattleDefinition';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { feature } from '../feature';
import type { Header } from '../report/reportItems';
import type { FighterVo } from '../report/WarReportVo';
import { WarData } from '../WarData';
import { WarBeisuEvent1, WarExitEvent } from '../WarEvents';
import { WarType } from '../WarType';
import { BAR } from './skins';
import { linesOf, WarBossHp } from './WarBossHp';
import { WarPanel } from './WarPanel';

const story = vi.fn();
const intro = vi.fn();
/**
 * The feature gets this very object, so a test can see `on` change after a tap.
 */
const repeat = { on: true };

beforeEach(() => {
  forgetAll();
  useTables();
  story.mockClear();
  intro.mockClear();
  // Replaces the feature's battles with a single entry, so TYPE101 is the one kind here that has a
  // series to end.
  setFeatures([{ ...feature, battles: { [WarType.TYPE101]: { repeat } } }]);
  registerPanels({
    GuidePanel2: { instance: { play: story } },
    BattleZhdPanel: { instance: { show: intro } },
  });
  Common.stage = new Stage(640, 1136);
  Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_WAR };
  RoleData.instance.dungeonId = 9;
});

/**
 * `WarData` begins before the panel does, so that the panel finds the battle's type and setup in
 * place.
 */
function begin(type: WarType, setup: Parameters<WarData['begin']>[1] = {}): WarPanel {
  WarData.instance.begin(type, setup);
  const panel = Common.stage.addChild(new WarPanel());
  panel.begin();
  return panel;
}

/**
 * The attacker stands at 400 of 700, which tells its share apart from a full bar. Only the
 * defender's health varies.
 */
const wave = (curHp: number): Header => ({
  type: 1,
  time: 90_000,
  modeType: 1,
  totalNum: 3,
  atkInfo: { hp: 700, curHp: 400 },
  defInfo: { hp: 300, curHp },
});
const second = { type: 2, reportId: 0 };

// Each line holds 100 health, and a started line counts as one: 600 is six full lines, 599 is
// still six with the front one at 0.99, and 1 is one line at 0.01.
test.each([
  [700, 7, 1],
  [600, 6, 1],
  [599, 6, 0.99],
  [1, 1, 0.01],
  [0, 0, 0],
])(
  'a boss with %i of 700 health has %i of seven lines left, the front one filled to %d',
  (hp, left, part) => {
    const lines = linesOf(hp, 700, 7);
    expect(lines.left).toBe(left);
    expect(lines.part).toBeCloseTo(part);
  },
);

test('the bar of a dead boss is empty', () => {
  const bar = Common.stage.addChild(new WarBossHp());
  const boss = { pic: 'x', name: '张宝', maxHp: 700, curHp: 700, boss_hp_line: 7, quality: 1 } as FighterVo;
  bar.update(boss);
  expect([bar.rate.text, bar.front.width]).toEqual(['x7', BAR.line]);
  boss.curHp = 0;
  bar.update(boss);
  // The widths are read after a second, which leaves the bars time to shrink.
  clock.run(1000);
  expect([bar.rate.text, bar.front.width, bar.hp5.width]).toEqual(['x0', 0, 0]);
});

test('a defender starts unharmed unless the report says otherwise, and health stays between none and all', () => {
  const war = WarData.instance;
  // The defender's `curHp` of 0 counts as not told at the start, so that side shows 100%, while
  // the attacker shows 400 / 700 = 57.14%.
  const panel = begin(WarType.TYPE7, { report: [wave(0), second] });
  war.nextReport();
  clock.run(200);
  expect([panel.rate0.text, panel.rate1.text, panel.hp1.width]).toEqual(['57.14%', '100%', BAR.side]);
  // Both changes exceed the health that there is, so the sides must stop at 100% and 0%.
  war.changeSide(0, 9999);
  war.changeSide(1, -9999);
  clock.run(200);
  expect([panel.rate0.text, panel.rate1.text, panel.hp1.width]).toEqual(['100%', '0%', 0]);
});

test('the speed button goes through all speeds, and is hidden where the speed is fixed', () => {
  const told: number[] = [];
  // The mock notes the speeds and passes no event on, so nothing else reacts to the taps.
  const dispatch = vi.spyOn(MvcEventDispatcher, 'dispatch').mockImplementation((_, event) => {
    if (event instanceof WarBeisuEvent1) told.push(event.num);
  });
  RoleData.instance.dungeonId = 700;
  RoleData.instance.level = 99;
  const panel = begin(WarType.TYPE101);
  const shown = () => [panel.jiasuBtn1, panel.jiasuBtn2, panel.jiasuBtn3].filter(({ visible }) => visible);
  // `shown` is called again for every tap, because each tap puts another button in place. From
  // speed 1, three taps ask for 2, 3 and then 1.
  for (let i = 0; i < 3; i++) shown()[0]?.emit('tap');
  expect([told, shown().length]).toEqual([[2, 3, 1], 1]);
  expect(begin(WarType.TYPE4).jiasuBtn1.visible).toBe(false);
  dispatch.mockRestore();
});

test('leaving a battle ends the series', () => {
  const left: unknown[] = [];
  const dispatch = vi.spyOn(MvcEventDispatcher, 'dispatch').mockImplementation((_, event) => {
    if (event instanceof WarExitEvent) left.push(event.way);
  });
  // `beforeEach` does not reset this flag, so the test sets it itself.
  repeat.on = true;
  begin(WarType.TYPE101).exitBtn.emit('tap');
  expect([repeat.on, left]).toEqual([false, [undefined]]);
  dispatch.mockRestore();
});

test('a stage tells its story at the start, and introduces its boss with the last wave', () => {
  const war = WarData.instance;
  const stage = { ...BattleDefinition.instance.row(5), story: 101 };
  BattleData.instance.boss_pic = 104;
  // The story pauses the battle at once, so the test clears `pause` before it goes on. The first
  // `nextReport` brings no introduction; the second reaches the last of the two waves, calls it
  // once and pauses again.
  begin(WarType.TYPE1, { stage, waves: 2, report: [wave(0), second, wave(0), second] });
  expect([story.mock.calls, war.pause]).toEqual([[[stage]], true]);
  war.pause = false;
  war.nextReport();
  expect(intro).not.toHaveBeenCalled();
  war.nextReport();
  expect([intro.mock.calls.length, war.pause]).toEqual([1, true]);
});
