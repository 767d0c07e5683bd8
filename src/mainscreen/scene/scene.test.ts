/*
 * Tests the main scene and the modules behind it with small hand-made tables, a clock that moves
 * only when told to, and recorders in place of server and host. The list in asked collects, in
 * order, what the features' queries and arrivals, the shop listener and the mocked VIP counter
 * report; other recorders keep scene changes, host calls, floating notes and opened function
 * panels. beforeEach empties the recorders and sets the spies again, and tests that depend on
 * tables or the player's progress then set these themselves.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { ActivityData } from '../../activity/ActivityData';
import { FormationData } from '../../battle/FormationData';
import { WarData } from '../../battle/WarData';
import { BattleData } from '../../campaign/BattleData';
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { LoginData } from '../../core/net/LoginData';
import { ServerClock } from '../../core/time/serverNow';
import { forgetAll } from '../../core/util/only';
import { clock, Picture, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopInfoEvent } from '../../shop/ShopEvents';
import { LiaoTianData } from '../../social/chat/LiaoTianData';
import { TargetData } from '../../tasks/TargetData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { Popup } from '../../ui/popups/Popup';
import { VipData } from '../../ui/tries/VipData';
import { isCovered } from '../../ui/window/cover';
import { GuideData } from '../guide/GuideData';
import { GuideDefinition } from '../guide/GuideDefinition';
import { postSystemLine } from './chatLines';
import { CHESTS, chestKind } from './chest';
import { Landscape } from './Landscape';
import { MainScene } from './MainScene';
import { askAll, askOpened } from './queries';
import { announceFunctions, fightNext, mayBegin, offerTutorials, stageWon } from './stage';

type Rows = Record<string, string | number>[];

const toHost = vi.fn();
/**
 * Takes the place of both addCode and addLanguage, so a note counts whichever way it is raised.
 */
const floated = vi.fn();
const opened = vi.fn();
const scenes: string[] = [];
/**
 * Tests replace this array to start a fresh record. The recorders read the variable at each call,
 * so they follow.
 */
let asked: string[] = [];

// Registered once for all tests. Gates 5 and 6 open or stay shut according to the function table
// of the test at hand, while the two queries without a gate always go out.
setFeatures([
  {
    queries: [
      { ask: () => asked.push('always') },
      { gate: 5, ask: () => asked.push('bag') },
      { ask: () => brokenQuery() },
      { gate: 6, ask: () => asked.push('mail') },
    ],
    tries: [
      { of: 101, gate: 5 },
      { of: { vip: 6 }, gate: 6 },
    ],
    arrivals: [() => asked.push('arrival')],
  },
]);
/**
 * Does nothing unless a test gives it an error to throw. The query above wraps it in an arrow
 * function because this const is not yet set when setFeatures runs.
 */
const brokenQuery = vi.fn();
MvcEventDispatcher.getInstance(Constants.UI_ID_SHOP).on(ShopInfoEvent.EVENT_ID, ({ id }: ShopInfoEvent) =>
  asked.push(`shop ${id}`),
);

/**
 * The fields in more come last and win: stage(3, { follow_id: 0 }) has no follower, where the
 * default would be 4.
 */
const stage = (id: number, more = {}) => ({ id, chapter_id: 1, follow_id: id + 1, level: 1, ...more });

/**
 * Passing undefined for battle keeps the two default stages, which lets a test reach the third
 * parameter.
 */
function world(functions: Rows, battle: Rows = [stage(1), stage(2)], more: Record<string, Rows> = {}) {
  useTables({ function: functions, battle, ...more });
}

beforeEach(() => {
  forgetAll();
  // Has to come before the spies below, or it would take them off again.
  vi.restoreAllMocks();
  vi.clearAllMocks();
  vi.spyOn(Channel, 'startFun').mockImplementation(toHost);
  // The ids are joined into the text: [6] gives 'counter 6', and an empty list gives 'counter '
  // with nothing after the space.
  vi.spyOn(VipData.prototype, 'reqNum').mockImplementation((ids) => void asked.push(`counter ${ids}`));
  vi.spyOn(Common.config, 'getConfig').mockReturnValue(1 as never);
  const float = { addCode: floated, addLanguage: floated };
  registerPanels({ ErrorCode: { instance: float } });
  registerPanels({ FunOpenPanel1: { instance: { show: opened } } });
  asked = [];
  scenes.length = 0;
  // Only records the id. nowSceneId stays at the main screen, however many scenes are asked for.
  Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_MAIN, showScene: (id) => scenes.push(id) };
});

describe('what features ask the server for', () => {
  // A condition 3_n is met once stage n is won, that is when dungeonId is past n: at 5 function 5
  // is open and 6 is shut, at 10 both are open.
  const fromStage = (dungeonId: number) => {
    world([
      { id: 5, condition: '3_4' },
      { id: 6, condition: '3_9' },
    ]);
    RoleData.instance.dungeonId = dungeonId;
  };

  test('is asked for once, as soon as its function is open', () => {
    fromStage(5);
    askAll();
    // Gate 6 is shut, so neither 'mail' nor a counter id appears. The broken query has run too,
    // but it leaves no line.
    expect(asked).toEqual(['counter ', 'always', 'bag']);
    asked = [];
    askOpened();
    RoleData.instance.dungeonId = 10;
    askOpened();
    askOpened();
    // Three calls give one line: the first finds nothing new, the second finds gate 6 open, and
    // the third finds the query already marked as asked. No counter appears, since askOpened does
    // not request them.
    expect(asked).toEqual(['mail']);
    asked = [];
    askAll();
    // askAll forgets what was asked, so everything goes out again, now with the counter behind
    // gate 6.
    expect(asked).toEqual(['counter 6', 'always', 'bag', 'mail']);
  });

  test('is asked for even if the request of another feature fails', () => {
    fromStage(10);
    // Keeps the error out of the test output and counts it.
    const report = vi.spyOn(clock, 'onError').mockImplementation(() => {});
    brokenQuery.mockImplementationOnce(() => {
      throw new Error('in a feature');
    });
    askAll();
    expect(report).toHaveBeenCalledOnce();
    // 'mail' stands after the broken query in the list, so its presence shows that the loop went
    // on.
    expect(asked).toContain('mail');
  });
});

describe('the campaign goes on by itself', () => {
  const boss = { monster_group: '11;12;13', map: 4, pre_type: 3, boss_hp: 3005 };
  beforeEach(() =>
    world([], [stage(1, { ...boss, boss_pic: 1 }), stage(2, { level: 9 }), stage(3, { follow_id: 0 })]),
  );

  // The columns after the title are the stage, whether a battle begins, and the number of notes.
  // At level 5 the player may fight stage 1, falls short of level 9 for stage 2, and finds no
  // follower after stage 3.
  test.each([
    ['to the next stage', 1, true, 0],
    ['not to a stage above the player’s level', 2, false, 1],
    ['not past the last stage', 3, false, 1],
  ])('%s', (_what, dungeonId, goesOn, notes) => {
    const role = Object.assign(RoleData.instance, { level: 5, dungeonId, autoFight: true });
    fightNext();
    // goesOn is expected twice because a refused battle must also switch autoFight off.
    expect([scenes.length > 0, role.autoFight, floated.mock.calls.length]).toEqual([goesOn, goesOn, notes]);
  });

  test('into a battle as the stage describes it', () => {
    Object.assign(RoleData.instance, { level: 5, dungeonId: 1, autoFight: true });
    fightNext();
    expect(scenes).toEqual([Constants.SCENE_ID_WAR]);
    expect(WarData.instance).toMatchObject({ mapId: 4, totalWarRound: 3, warType: 1 });
    expect(FormationData.instance.num).toBe(3);
    // Both fields are expected to hold the stage's boss_hp; its boss_pic of 1 must not show up
    // here.
    expect(BattleData.instance).toMatchObject({ boss_hp: 3005, boss_pic: 3005 });
  });

  test('unless the player has stopped it meanwhile', () => {
    // autoFight is left unset here, and without it fightNext must not open a scene.
    RoleData.instance.dungeonId = 1;
    fightNext();
    expect(scenes).toEqual([]);
  });
});

describe('a won stage', () => {
  // Function 23 opens when stage 5 is won, which puts the first case at dungeonId 6. That case
  // also has level 26, which alone brings 'counter 6' in the second case; the line is absent from
  // the first because an earlier row has matched.
  const functions = [{ id: 23, condition: '3_5' }];
  test.each([
    ['opens a function: only the first matching row of requests counts', 6, 26, ['counter 8', 'shop 17'], 0],
    ['brings a level', 7, 26, ['counter 6'], 0],
    ['is a milestone', 10, 1, [], 1],
    ['is an ordinary one', 9, 1, [], 0],
  ])('%s', (_what, dungeonId, level, asks, reports) => {
    // These functions ask for level 999, which no case reaches, so they add no requests of their
    // own.
    const shut = [19, 24, 25, 26, 32, 33, 36, 38, 44, 211].map((id) => ({ id, condition: '1_999' }));
    world(
      [...functions, ...shut],
      [dungeonId].map((id) => stage(id)),
    );
    Object.assign(RoleData.instance, { dungeonId, level });
    // Uses up the queries that are already open, so that what is recorded afterwards comes from
    // stageWon.
    askAll();
    asked = [];
    toHost.mockClear();
    stageWon();
    expect(asked).toEqual([]);
    TargetData.instance.dungeonChange = true;
    // The first call must use up dungeonChange, so that the second adds neither requests nor
    // reports.
    stageWon();
    stageWon();
    expect([asked, toHost.mock.calls.length]).toEqual([asks, reports]);
  });
});

test('new functions are announced once, even if the player has skipped their level', () => {
  world([
    { id: 1, condition: '1_7', win_type: 1, level: 1 },
    { id: 2, condition: '3_4', win_type: 2, level: 1 },
    { id: 3, condition: '3_4', win_type: 0, level: 1 },
    { id: 4, condition: '3_3', win_type: 1, level: 1 },
    { id: 5, condition: '1_8', win_type: 1, level: 1 },
  ]);
  // Level 5 and stage 4 count as announced already. Function 4 with its condition 3_3 was open by
  // then and must not turn up.
  const guide = Object.assign(GuideData.instance, { level: 5, dungeonId: 4 });
  const reach = (level: number, dungeonId: number) => {
    Object.assign(RoleData.instance, { autoFight: true, level, dungeonId });
    opened.mockClear();
    announceFunctions();
    // splice empties the lists in place, so the next call of reach sees only what is new.
    const lists = [guide.funList.splice(0), guide.funList1.splice(0)];
    return [...lists.map((list) => list.map(({ id }) => id)), ...opened.mock.calls.flat()];
  };
  // Going from level 5 to 8 passes both 7 and 8, which brings functions 1 and 5. Function 2 goes
  // to the second list by its win_type of 2, function 3 with 0 to neither, and the panel opens for
  // the first one only.
  expect(reach(8, 5)).toEqual([[1, 5], [2], 1]);
  expect(reach(8, 6)).toEqual([[], []]);
  // With nothing to announce, the autoFight that reach has just set must stay on.
  expect(RoleData.instance.autoFight).toBe(true);
});

test('the tutorials of the first stages wait while another one is running', () => {
  const step = (group: number, at = 1) => ({ type: 1, group, step: at });
  world([], undefined, { guide_main: [step(1), step(101)] });
  // Sets isTrue as a running tutorial would. The second offer then has to hold back group 101.
  const play = vi.fn(() => Object.assign(GuideData.instance, { isTrue: true }));
  registerPanels({ GuidePanel1: { instance: { play, hide() {} } } });
  vi.spyOn(Common.config, 'getConfig').mockReturnValue(1 as never);
  RoleData.instance.dungeonId = 1;
  offerTutorials();
  offerTutorials();
  expect(play.mock.calls).toEqual([[expect.objectContaining({ group: 1 })]]);
});

test('tutorials begin at their stage, and count as done once the player is past it', () => {
  const step = (group: number, more = {}) => ({ type: 1, group, step: 1, ...more });
  world(
    [
      { id: 25, condition: '3_4' },
      { id: 26, condition: '3_2' },
    ],
    [5].map((id) => stage(id)),
    { guide_main: [step(101), step(104), step(110, { function_id: 25 }), step(111, { function_id: 26 })] },
  );
  RoleData.instance.dungeonId = 5;
  // Function 25 opens exactly at dungeonId 5, so group 110 may begin; function 26 opened at 3, so
  // group 111 is too late. Group 999 has no rows and is not held back.
  expect([101, 110, 111, 999].map(mayBegin)).toEqual([false, true, false, true]);
  expect([101, 110, 111].map((group) => GuideDefinition.instance.isGuideComplete(group))).toEqual([
    true,
    false,
    true,
  ]);
});

// The bands overlap from 100 to 120 minutes, where the first one wins. 29:59 is rounded down to 29
// minutes and misses it, 121 fits only the second, and 300 fits neither and falls back to 0.
test.each([
  [0, 0],
  [29 * 60 + 59, 0],
  [30 * 60, 1],
  [120 * 60, 1],
  [121 * 60, 2],
  [300 * 60, 0],
])('the chest after %i seconds', (seconds, kind) => {
  useTables({
    game_config: [
      { id: 353, value: '30;120' },
      { id: 354, value: '100;200' },
    ],
  });
  expect(chestKind(seconds)).toBe(kind);
});

test('the land passes without a gap, and the road twice as fast as the hills', () => {
  const tile = () => new Picture();
  const far = [tile(), tile()] as const;
  const near = [tile(), tile()] as const;
  const land = new Landscape(far, near);
  const places = (tiles: readonly Picture[]) => tiles.map(({ x }) => Math.round(x));
  /** Whether one tile fills the screen, or the two meet on it. */
  const isWhole = ([a, b]: readonly [Picture, Picture]) =>
    [a, b].some(({ x }) => x <= 0 && x >= -640) || Math.abs(Math.abs(a.x - b.x) - 1280) < 0.01;

  land.start(1);
  clock.run(15_000);
  expect([places(far), places(near)]).toEqual([
    [-640, 640],
    [-960, 320],
  ]);
  // These are the three places that Road picks from at random.
  for (const place of [0, 1, 2]) {
    land.start(place);
    // 400 steps of 470 ms follow the land for 188 seconds from each place, catching the tiles at
    // many points of their way.
    for (let i = 0; i < 400; i++) {
      clock.run(470);
      expect([far, near].map(isWhole)).toEqual([true, true]);
    }
  }
  land.stop();
  expect([far[0].x, near[0].x]).toEqual([0, 0]);
});

describe('the scene', () => {
  // Tables and dungeonId are set before the scene is made, and the scene is already on stage when
  // this returns. Requests go nowhere, as send does nothing.
  function build(functions: Rows = []) {
    world(
      functions,
      [1, 2, 3].map((id) => stage(id, { monster_group: '11', times: 9 })),
    );
    Common.stage = new Stage();
    Common.service.send = () => {};
    RoleData.instance.dungeonId = 1;
    const scene = new MainScene();
    const { panel } = scene;
    // Serves for the first visit and, after leave, for each return of the same scene.
    const show = () => {
      Common.stage.addChild(scene);
      scene.create();
    };
    show();
    return { scene, panel, show };
  }
  const leave = (scene: MainScene) => scene.detach();
  // The query behind 'always' has no gate, so its lines count the rounds of askAll.
  const queries = () => asked.filter((line) => line === 'always').length;

  test('sends the queries of the features once, and again on a new day, wherever the player is', () => {
    const { scene, show } = build();
    clock.run(1000);
    expect(queries()).toBe(1);
    leave(scene);
    show();
    clock.run(1000);
    expect(queries()).toBe(1);
    leave(scene);
    // The scene is off the stage at this point, so the new round must not depend on its being
    // shown.
    LoginData.instance.updateInfo++;
    expect(queries()).toBe(2);
  });

  test('tells the features of each visit, even on the way to the next chapter', () => {
    const { scene, show } = build();
    leave(scene);
    TargetData.instance.areaChange = true;
    show();
    expect(asked.filter((line) => line === 'arrival')).toHaveLength(2);
  });

  test('shows a new stage when the player comes back', () => {
    const { scene, panel, show } = build();
    const shown = () => panel.campaign.fireNum.text;
    const first = shown();
    leave(scene);
    RoleData.instance.dungeonId = 3;
    // Off the stage the label keeps its old text; only the return brings it up to date.
    expect(shown()).toBe(first);
    show();
    // replace with a string changes just the first '1', so the rest of the label has to be the
    // same as before.
    expect(shown()).toBe(String(first).replace('1', '3'));
  });

  test('does not flash up between two battles, but shows if the next one does not come', () => {
    const { scene, show } = build();
    clock.run(2000);
    leave(scene);
    Object.assign(RoleData.instance, { level: 9, autoFight: true });
    show();
    // Each call moves the clock on by 500 ms, so the two results belong to 500 and 1000 ms after
    // the return.
    const isHidden = () => {
      clock.run(500);
      return isCovered();
    };
    expect([isHidden(), isHidden()]).toEqual([true, false]);
  });

  test('fights on when the player closes a popup, even if there was news meanwhile', () => {
    build();
    class News extends Popup {
      override readonly above = true;
    }
    const popup = Common.stage.addChild(new News());
    // Unlike the recorder in beforeEach, this one also changes nowSceneId, so whoever reads it
    // later finds the player in battle.
    const showScene = vi.fn((nowSceneId: string) => Object.assign(Common.scene, { nowSceneId }));
    Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_MAIN, showScene };
    Object.assign(RoleData.instance, { level: 9, autoFight: true, dungeonId: 2 });
    clock.run(2000);
    // The news arrives while the popup is still open; autoFight has to survive it.
    ActivityData.instance.update++;
    clock.run(2000);
    popup.detach();
    clock.run(2000);
    expect([showScene.mock.calls, RoleData.instance.autoFight]).toEqual([[[Constants.SCENE_ID_WAR]], true]);
  });

  test('still fights one battle after another if news comes while the line-up is open', () => {
    build();
    Common.stage.addChild(Common.uiLayer).addChild(new UIComponent());
    RoleData.instance.autoFight = true;
    ActivityData.instance.update++;
    clock.run(2000);
    expect(RoleData.instance.autoFight).toBe(true);
    // beforeEach does not replace the layer in Common, so the window has to be taken out here.
    Common.uiLayer.removeChildren();
  });

  test('keeps the number of the last known stage once all are won', () => {
    const { panel } = build();
    // Stage 3 now has no follower, so standing there means that all is won, and the label must
    // stay at 2.
    world([], [stage(1), stage(2), stage(3, { follow_id: 0 })]);
    RoleData.instance.dungeonId = 3;
    expect(panel.campaign.fireNum.text).toMatch(/ 2$/);
  });

  test.each([
    ['stands still, without a chest, as long as idling brings nothing', '1_999', false],
    ['moves once it does', '', true],
  ])('%s', (_what, condition, moves) => {
    const { panel } = build([{ id: 71, condition }]);
    // Reads the position before the clock moves; the land passes to the left, so a smaller x
    // afterwards means that it runs.
    const { x } = panel.road.map3;
    clock.run(100);
    expect([!!panel.road.chest.source, panel.road.map3.x < x]).toEqual([moves, moves]);
  });
});

test('the chest fills while the player looks on, without a word from the server', () => {
  world([{ id: 71, condition: '' }], undefined, {
    game_config: [
      { id: 107, value: 2 },
      { id: 353, value: '30;119' },
      { id: 354, value: '120;120' },
    ],
  });
  Common.stage = new Stage();
  Common.service.send = () => {};
  const time = Object.assign(ServerClock.instance, { mvcTime: 1000 });
  Object.assign(RoleData.instance, { offlineTime: 60, offlineTold: 1000 });
  const scene = Common.stage.addChild(new MainScene());
  scene.create();
  const after = (minutes: number) => {
    // Counted from the start and not added up, so the three values are 0, 40 and 500 minutes after
    // it. The second on the clock then lets the road look at the chest again.
    time.mvcTime = 1000 + minutes * 60_000;
    clock.run(1000);
    return scene.panel.road.chest.source;
  };
  // The last band is '120;120', so 500 minutes can show the full chest only if the idle time is
  // held at 120 minutes.
  expect([0, 40, 500].map(after)).toEqual([...CHESTS]);
});

test('the system posts its lines one after another', () => {
  useTables({
    game_config: [{ id: 271, value: 2 }],
    wf_log: [200, 201].map((id) => ({ id, function: 0, type: id, txt: `line ${id}` })),
  });
  const chat = LiaoTianData.instance;
  const texts = () => chat.chuanwenList.map((line) => 'text' in line && line.text);
  // Posts the next line whenever chat reports timeChange; postSystemLine itself only starts the
  // wait.
  chat.on('valueChange', ({ valueName }: { valueName: string } & never) => {
    if (valueName === 'timeChange') postSystemLine();
  });
  postSystemLine();
  clock.run(600_500);
  // After 600.5 seconds the second line is not yet due.
  expect(texts()).toEqual(['line 200']);
  clock.run(1000);
  clock.run(601_000);
  expect(texts()).toEqual(['line 200', 'line 201', 'line 200']);
  // The next player has logged in, and has yet to choose a look.
  chat.renew();
  clock.run(10_000);
  // After renew the list is empty, and ten seconds must not bring a line by themselves.
  expect(texts()).toEqual([]);
});
