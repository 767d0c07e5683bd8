/*
 * Runs battles from start to way back without a server or a real screen. Requests land in `sent`
 * and are answered by the tests themselves, while windows, popups and the way back leave their
 * marks in `shown`, in the order in which they come. A test starts a battle, hands `WarData` a
 * report, steps through it, and then leaves or runs the clock by hand to reach what is due later.
 * Both lists start empty for each test.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { registerPanels } from '../../test/registerPanels';
import { BattleData } from '../campaign/BattleData';
import { BattleDefinition } from '../campaign/BattleDefinition';
import { stageBattle } from '../campaign/stageBattle';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { setFeatures } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import type { Request } from '../core/net/Outbox';
import { type CommandNumber, RmList } from '../core/net/RmList';
import { forgetAll } from '../core/util/only';
import { clock } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { UIComponent } from '../ui/managers/UIComponent';
import type { BattleKind } from './BattleKindVo';
import { feature } from './feature';
import type { Header, ReportItem, Step } from './report/reportItems';
import { startBattle } from './startBattle';
import { WarController, WarInfoCommand } from './WarController';
import { type BattleSetup, WarData } from './WarData';
import { WarBeisuEvent, WarEndEvent, WarExitEvent, WarInfoEvent, type WayOut } from './WarEvents';
import { WarType } from './WarType';

let sent: Omit<Request, 'token'>[] = [];
let shown: string[] = [];
const story = vi.fn();
/**
 * A kind of battle made for these tests. Its `back` writes down whether the battle counted as won
 * and which way out was taken, and its `repeat` is one object that all tests share and change.
 */
const tower: BattleKind = {
  start: () => [RmList.WAR_STAGESTART, { level: WarData.instance.warMode }],
  back: (won, way) => shown.push(`tower ${won} ${way}`),
  repeat: { on: true },
};

beforeEach(() => {
  forgetAll();
  useTables();
  vi.restoreAllMocks();
  // `story` is created once for all tests, so its calls have to be cleared here, or they would
  // count in the next test.
  story.mockClear();
  sent = [];
  shown = [];
  const windows = { [Constants.UI_ID_FORMATION]: { load: () => UIComponent } };
  // These two kinds replace all the battles that the feature itself brings. A test that needs one
  // of the feature's own must set the features again.
  setFeatures([{ ...feature, windows, battles: { [WarType.TYPE1]: stageBattle, [WarType.TYPE101]: tower } }]);
  registerPanels({ GuidePanel2: { instance: { play: story } } });
  registerPanels({ BattleGksPanel: { instance: { show: () => shown.push('stage') } } });
  WarController.listen();
  // Nothing is sent. The request is kept together with its callback, so that `answer` can play the
  // server later.
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request));
  const showScene = (nowSceneId: string) => {
    Common.scene = { ...Common.scene, nowSceneId };
  };
  // Both ways of changing the scene just write `nowSceneId`. The last scene is taken to be the
  // main one, so a test can read there whether the battle has led back.
  Common.scene = { ...Common.scene, showScene, showLastScene: () => showScene(Constants.SCENE_ID_MAIN) };
  const showUI = (id: string, _: unknown, done?: () => void) => {
    shown.push(`window ${id}`);
    done?.();
  };
  Common.ui = { ...Common.ui, showUI };
  Common.popUp = { ...Common.popUp, showPopUp: (id: string) => void shown.push(`popup ${id}`) };
});

const header: Header = {
  type: 1,
  time: 90000,
  modeType: 1,
  totalNum: 2,
  atkInfo: { hp: 9, curHp: 9 },
  defInfo: { hp: 5, curHp: 5 },
};
const boss = {
  fid: 7,
  heroId: 104,
  type: 0,
  camp: 1,
  x: 1,
  y: 1,
  level: 8,
  curHp: 5,
  maxHp: 5,
  curFury: 0,
} as const;
const first: Step = { type: 2, reportId: 0, valid: false, addFighters: [boss] };
const second: Step = { type: 2, reportId: 1, valid: true };
/**
 * A result of 0 is a victory and 1 is a defeat, as the stages below show: 0 moves the player from
 * 2 to 3, and 1 leaves him at 2.
 */
const end = (result: number): ReportItem => ({ type: 3, result, rewards: '' });

/** Plays everything that has arrived so far. */
function play(): void {
  while (WarData.instance.nextReport());
}

/**
 * Hands over the whole report at once and plays it to its end. The result's popup is not open yet
 * when this returns, because it needs the clock to run.
 */
function fight(type: WarType, result: number, setup: BattleSetup = {}): void {
  startBattle(type, setup);
  WarData.instance.addReport([header, first, second, end(result)]);
  play();
}

/**
 * Answers the first recorded request with this command. If there is none, nothing happens, so
 * `leave` also works for battles that end without a request.
 */
const answer = (command: CommandNumber, ok: boolean, data?: unknown) =>
  sent.find((request) => request.command === command)?.callback?.(ok, data, undefined as never);

const leave = (way?: WayOut) => {
  dispatch(new WarExitEvent(way));
  answer(RmList.WAR_EXIT, true);
};

/**
 * Also puts the player at this stage, so a test that wants him elsewhere must set `dungeonId`
 * after this call.
 */
const stageOf = (id: number) => {
  RoleData.instance.dungeonId = id;
  return BattleDefinition.instance.getVo(id);
};

describe('a battle', () => {
  test('keeps the data of a side that the next header leaves out', () => {
    const war = WarData.instance;
    startBattle(WarType.TYPE1, { waves: 3 });
    const named = { ...header, atkInfo: { name: '甲', hp: 9, curHp: 4 }, defInfo: { name: '乙', hp: 5 } };
    war.addReport([named, first, { type: 1, time: 0, totalNum: 3 }, first]);
    // Takes just the first header. Its defender has no `curHp`, so the full 5 of `hp` is expected
    // in its place.
    war.nextReport();
    expect(war.defInfo).toEqual({ name: '乙', hp: 5, curHp: 5 });
    play();
    expect([war.atkInfo, war.defInfo.name, war.monsterTotal]).toEqual([
      { name: '甲', hp: 9, curHp: 4 },
      '乙',
      3,
    ]);
  });

  test('asks for its report with the request of its kind, and begins when the report comes', () => {
    const war = WarData.instance;
    startBattle(WarType.TYPE101, { mode: 12 });
    new WarInfoCommand().execute(new WarInfoEvent());
    expect(sent).toMatchObject([{ command: RmList.WAR_STAGESTART, sendData: { level: 12 } }]);
    // Without a report the battle has not begun, and there is nothing to play.
    expect([war.warStart, war.nextReport()]).toEqual([0, undefined]);
    war.addSecond(header);
    war.addSecond(first);
    war.addSecond(second);
    // Three items have come one by one, but the battle has begun once.
    expect(war.warStart).toBe(1);
    play();
    expect(war).toMatchObject({ warRound: 1, monsterTotal: 2, totalTime: 89000, bossVo: { name: '张宝' } });
  });

  test('leads straight back when the server refuses it, and is not repeated', () => {
    // An earlier test may have switched this off, and nothing switches it on again between tests.
    tower.repeat!.on = true;
    startBattle(WarType.TYPE101);
    new WarInfoCommand().execute(new WarInfoEvent());
    answer(RmList.WAR_STAGESTART, false);
    expect([Common.scene.nowSceneId, shown, WarData.instance.warType, tower.repeat?.on]).toEqual([
      '2',
      ['tower false undefined'],
      0,
      false,
    ]);
  });

  test('ends only once, and leaves nothing behind for the next one', () => {
    fight(WarType.TYPE101, 1);
    // A second end, this time a victory. The defeat must stand, and one popup must open, not two.
    dispatch(new WarEndEvent({ type: 3, result: 0 }));
    clock.run(3000);
    expect([WarData.instance.warResult, tower.repeat?.on, shown]).toEqual([false, false, ['popup 102']]);
    startBattle(WarType.TYPE101);
    expect(WarData.instance).toMatchObject({ warEnd: false, resultData: undefined, warRound: 0, title: '' });
  });

  test('shows no result after the player has left', () => {
    fight(WarType.TYPE101, 0);
    // Leaves before the clock has run, while the result is still due. The 3000 ms that follow must
    // not bring it up.
    leave('exit');
    clock.run(3000);
    expect(shown).toEqual(['tower true exit']);
  });

  test('can be left without a request when the player only watches it, and any window can open then', () => {
    startBattle(WarType.TYPE25, { report: [header, first] });
    const open = vi.fn();
    leave(open);
    expect([open.mock.calls.length, sent.length, Common.scene.nowSceneId]).toEqual([1, 0, '2']);
  });

  test('closes by itself without a result when it is an idle replay', () => {
    // Brings back the feature's own battles, as the idle replay closes through its `ended`, which
    // the battles set up before each test lack.
    setFeatures([feature]);
    fight(WarType.TYPEd99, 0);
    clock.run(3000);
    expect([Common.scene.nowSceneId, shown]).toEqual(['2', []]);
  });

  test('merges what several headers say about a side, and counts its enemies when a header has no `modeType`', () => {
    startBattle(WarType.TYPE4);
    const war = WarData.instance;
    const hurt = { type: 1, atkInfo: { curHp: 4 } } as const;
    war.addReport([{ type: 1, atkInfo: { name: '我', hp: 9 }, totalNum: 3 }, first, hurt, first]);
    war.nextReport();
    // The second header has not been played yet. The attacker therefore still has his full 9, and
    // the defender, whom no header has mentioned, has 0. After `play` the attacker is down to 4
    // but keeps his name and `hp`.
    expect([war.atkInfo.curHp, war.monsterTotal, war.defInfo.curHp]).toEqual([9, 3, 0]);
    play();
    expect(war.atkInfo).toEqual({ name: '我', hp: 9, curHp: 4 });
  });

  test('ignores speeds that do not exist', () => {
    // The text '3' must become the number 3. Zero and a missing value must then leave a speed of
    // 3, and the 2 at the end shows that a valid speed still gets through.
    for (const [quick, speed] of [
      ['3', 3],
      [0, 3],
      [undefined, 3],
      [2, 2],
    ]) {
      // `answer` takes the first match, so without this it would use the request of the first
      // round again.
      sent = [];
      dispatch(new WarBeisuEvent());
      answer(RmList.WAR_ZHDBEISUCHAX, true, { quick });
      expect(WarData.instance.jiasuNum).toBe(speed);
    }
  });
});

describe('a stage of the campaign', () => {
  // The columns are the title, the stage fought, the result, the way out, then the expected
  // `dungeonId`, `toId` and marks in `shown`. Winning stage 30 with 'next' gives 31 and a `toId`
  // of 0, whereas winning stage 5 gives 6 and 1.
  test.each([
    [
      'won, leads to the next one of the stronghold',
      2,
      0,
      'next',
      3,
      1,
      ['window 269', 'stage', 'window 204'],
    ],
    ['won, leads to the chapter when the player stops', 2, 0, 'exit', 3, 1, ['window 269']],
    ['won, the last of its stronghold', 5, 0, 'next', 6, 1, ['window 269']],
    ['won, the last of its chapter, leads to the map', 30, 0, 'next', 31, 0, ['window 269']],
    ['lost, can be fought again', 2, 1, 'next', 2, 1, ['window 269', 'stage', 'window 204']],
    ['broken off, leads back to the last screen', 2, 0, undefined, 3, 0, []],
  ] as const)('%s', (_what, id, result, way, dungeonId, chapter, opened) => {
    fight(WarType.TYPE1, result, { stage: stageOf(id) });
    leave(way);
    clock.run(1);
    expect([RoleData.instance.dungeonId, BattleData.instance.toId, shown]).toEqual([
      dungeonId,
      chapter,
      opened,
    ]);
  });

  test('does not count twice if the server has already moved the player on after a lost connection', () => {
    startBattle(WarType.TYPE1, { stage: stageOf(2) });
    // Has to follow `stageOf(2)`, which sets 2. The victory in stage 2 must then leave the 3 alone
    // and not make it 4.
    RoleData.instance.dungeonId = 3;
    WarData.instance.addReport([header, first, end(0)]);
    play();
    leave();
    expect(RoleData.instance.dungeonId).toBe(3);
  });

  test('has a boss of its own, and plays its story before the result', () => {
    const stage = Object.assign(stageOf(5), { story2: 3 });
    BattleData.instance.boss_hp = 0;
    fight(WarType.TYPE1, 0, { stage });
    expect(WarData.instance.bossVo).toBeUndefined();
    clock.run(3000);
    // The story is a mock that never reports its end, so the result stays away even after 3000 ms.
    expect([story.mock.calls, shown]).toEqual([[[stage, 2]], []]);
  });

  test('stops the series of battles after a defeat, and at the end of a chapter or of the campaign', () => {
    const role = RoleData.instance;
    for (const [id, result, goesOn] of [
      [2, 0, true],
      [2, 1, false],
      [30, 0, false],
    ] as const) {
      const stage = stageOf(id);
      // Switched on again for each row, since the row before may have ended the series.
      role.autoFight = true;
      fight(WarType.TYPE1, result, { stage });
      expect([id, role.autoFight]).toEqual([id, goesOn]);
    }
  });
});
