/*
 * Drives the scene, window and popup managers on a bare stage and checks what is open, drawn,
 * closed or at rest after each step. Test screens and `note` callbacks write into the shared list
 * `seen`, so tests can compare the order of events. `offers` turns the test classes into features
 * that the managers load by id, and `slowGroup` holds a screen's resources back until the test
 * lets them arrive. Fades and timers move on with `clock.run`. The layers and the managers' lists
 * outlive a test, so the setup empties them each time.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { goBack } from '../../battle/leaving';
import { WarData } from '../../battle/WarData';
import { WarEndEvent1 } from '../../battle/WarEvents';
import { LoadingData } from '../../core/boot/LoadingData';
import { Main } from '../../core/boot/Main';
import { isSpinning, spin } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import { Data, watched } from '../../core/mvc/Data';
import { hear, later } from '../../core/mvc/life';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { forgetAll } from '../../core/util/only';
import { cancel, clock, type DisplayObject, Group, resources, Stage } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { Figure } from '../anim/Figure';
import { AlertNotePanelSkin } from '../dialogs/skins';
import { Popup } from '../popups/Popup';
import { SoundManager } from '../sound/SoundManager';
import { ErrorCodeUnit } from '../text/ErrorCodeUnit';
import { isCovered } from '../window/cover';
import { Module } from '../window/Module';
import { openWindow } from '../window/openWindow';
import { isAwaiting } from './awaited';
import { PopUpManager } from './PopUpManager';
import { Scene } from './Scene';
import { SceneManager } from './SceneManager';
import { UIComponent } from './UIComponent';
import { UIManager } from './UIManager';

/** Everything that has happened, in order. */
let seen: string[];
const note = (text: string) => () => void seen.push(text);

class TestScene extends Scene {
  constructor(private readonly id: string) {
    super();
    seen.push(`build ${id}`);
  }
  override create() {
    seen.push(`create ${this.id}`);
  }
  override reset() {
    seen.push(`reset ${this.id}`);
  }
}

/**
 * Serves as window, bar and battle popup alike. For the ids in `BARS` it holds no popups, and by
 * that `onTop.ts` tells a bar from a window.
 */
class TestWindow extends UIComponent {
  override readonly holdsPopups = !BARS.includes(this.id);

  constructor(private readonly id: string) {
    super();
    seen.push(`build ${id}`);
  }
  override create() {
    seen.push(`create ${this.id}`);
  }
}

/** Offers the class under each id. Its constructor gets that id. */
function offers<T extends object>(ids: string[], Type: new (id: string) => T) {
  // `new` on a bound class ignores the bound `this` but keeps the bound arguments. A manager can
  // therefore build the class without arguments, and the constructor still gets its id.
  return Object.fromEntries(ids.map((id) => [id, { load: () => Type.bind(null, id) as new () => T }]));
}

const BARS = ['201', '202'];
const layers = [Common.sceneLayer, Common.uiLayer, Common.popLayer];
const scenes = () => SceneManager.getInstance();
const ui = () => UIManager.getInstance();
const popups = () => PopUpManager.getInstance();
/**
 * The ids look like whole numbers, so `Object.keys` gives them in ascending order, whatever the
 * order in which the windows opened. That is why tests can compare with '201,202'.
 */
const openWindows = () => Object.keys(UIManager.uiList).filter((id) => ui().hasModule(id));
/**
 * Both must hold: the manager's own flag, and the visibility of the current scene's object. A
 * scene that is missing from the list counts as not shown.
 */
const sceneShows = () => SceneManager.sceneVisible && !!SceneManager.sceneList[scenes().nowSceneId]?.visible;
const clear = (list: Record<string, unknown>) => {
  for (const id of Object.keys(list)) delete list[id];
};

/** Makes the resources of a screen load slowly. Each call of the returned function lets them arrive. */
function slowGroup(id: string): () => Promise<void> {
  // Does nothing until a fetch begins. Each fetch then puts its own resolver here, so the returned
  // function completes the latest one.
  let arrive = () => {};
  resources.configure({
    groups: [{ name: id, keys: ['a_txt'] }],
    resources: [{ name: 'a_txt', type: 'text', url: 'a' }],
  });
  const fetch = () => new Promise<Uint8Array>((done) => (arrive = () => done(new Uint8Array([1]))));
  resources.network = { ...resources.network, fetch };
  return async () => {
    arrive();
    // A timer runs only after all pending promise callbacks, so the loader has handled the bytes
    // before the test goes on.
    await new Promise((done) => setTimeout(done));
  };
}

beforeEach(() => {
  forgetAll();
  seen = [];
  useTables({
    client_language: [{ id: 1000008, value: '离开游戏？' }],
    function: [{ id: 17, name: '布阵', condition: '1_99', note: '99级开放' }],
  });
  resources.configure({ groups: [], resources: [] });
  for (const list of [SceneManager.sceneList, UIManager.uiList, PopUpManager.popUpList]) clear(list);
  Common.stage = new Stage();
  for (const layer of layers) {
    layer.removeChildren();
    Common.stage.addChild(layer);
  }
  Object.assign(Common, { scene: scenes(), ui: ui(), popUp: popups() });
  // Function 17 stays locked in these tests, so window 204 does not open. Function 88 has no row
  // in the table above and does not hold window 245 back. Windows 245 and 243 only run a callback
  // and have no class to load.
  setFeatures([
    {
      scenes: offers(['1', '2', '3', '5'], TestScene),
      windows: {
        ...offers([...BARS, '205', '211', '225'], TestWindow),
        204: { fun: 17 },
        245: { fun: [17, 88], open: note('pets') },
        243: { open: note('announcement') },
      },
      popups: offers(['101', '102'], TestWindow),
    },
  ]);
});

describe('scenes', () => {
  test('the bars and the last scene follow the current scene', () => {
    const states = ['2', '5', '2', '3'].map((id) => {
      scenes().showScene(id);
      return [openWindows().join(), scenes().lastSceneId];
    });
    // Each row holds the open bars and the scene before. Scene 2 has both bars, scene 5 only 202,
    // and scene 3 none. The first row has no earlier scene, hence the empty string.
    expect(states).toEqual([
      ['201,202', ''],
      ['202', '2'],
      ['201,202', '5'],
      ['', '2'],
    ]);
    expect(Common.sceneLayer.children).toEqual([SceneManager.sceneList['3']]);
  });

  test('scenes are kept, except for the login, and each is told when it comes and goes', () => {
    for (const id of ['1', '2', '1', '2']) scenes().showScene(id);
    // Keeps lines such as 'build 1' and drops those of the bars, such as 'create 201', which also
    // end in 1 or 2.
    const told = seen.filter((line) => /[12]$/.test(line) && !/20[12]/.test(line));
    // `reset` comes when a scene is left. On the second visit scene 1 is built again, while scene
    // 2 only gets another `create`. The last line has no `reset` after it because scene 2 is still
    // showing.
    expect(told).toEqual([
      ...['build 1', 'create 1', 'reset 1', 'build 2', 'create 2', 'reset 2'],
      ...['build 1', 'create 1', 'reset 1', 'create 2'],
    ]);
  });

  // Each row names the scene before, the one that fails, and the one that shows in the end.
  // Normally the player stays where they were. A battle, scene 3, is not returned to, so scene 2
  // takes its place, and if scene 2 is the one that fails, the login does.
  test.each([
    ['2', '5', '2'],
    ['3', '5', '2'],
    ['1', '2', '1'],
    ['3', '2', '1'],
  ])(
    'from scene %s to scene %s, which cannot be loaded, the player gets to scene %s',
    async (from, to, end) => {
      vi.spyOn(console, 'error').mockImplementation(() => {});
      const load = () => Promise.reject(new Error('offline'));
      const others = offers(
        ['1', '2', '3', '5'].filter((id) => id !== to),
        TestScene,
      );
      setFeatures([{ scenes: { ...others, [to]: { load } }, windows: offers(BARS, TestWindow) }]);
      scenes().showScene(from);
      scenes().showScene(to);
      // The loader's promise is rejected only after `showScene` has returned, so the way back can
      // be checked no earlier than this.
      await new Promise((done) => setTimeout(done));
      expect([scenes().nowSceneId, sceneShows()]).toEqual([end, true]);
    },
  );

  test('showing the current scene again only closes the windows', () => {
    const play = vi.spyOn(SoundManager.instance, 'play');
    scenes().showScene('2');
    ui().showUI('205');
    const before = [scenes().lastSceneId, seen.length, play.mock.calls.length];
    scenes().showScene('2');
    // An unchanged length of `seen` means that the scene got neither `create` nor `reset`. The
    // last scene must not become scene 2 itself either, or the way back would lead nowhere.
    expect([scenes().lastSceneId, seen.length, play.mock.calls.length]).toEqual(before);
    expect([ui().hasModule('205'), sceneShows()]).toEqual([false, true]);
  });

  // The battle is skipped even when another scene came after it: from 2, 3, 0 the way back leads
  // to 2. With nothing before the battle, scene 2 is the default.
  test.each([
    [['5', '3'], '5'],
    [['2', '3', '0'], '2'],
    [['3'], '2'],
  ])('back from %s leads to %s, never into a battle that is over', (way, back) => {
    for (const id of way) scenes().showScene(id);
    scenes().showLastScene();
    expect(scenes().nowSceneId).toBe(back);
  });

  test('a scene that is left while it loads stays off the screen', async () => {
    const arrive = slowGroup('5');
    const backdrop = new Group();
    scenes().backdrop = backdrop;
    scenes().showScene('5');
    expect(backdrop.visible).toBe(true);
    scenes().showScene('2');
    await arrive();
    expect(Common.sceneLayer.children).toEqual([SceneManager.sceneList['2']]);
    expect(backdrop.visible).toBe(false);
    scenes().showScene('5');
    // The abandoned attempt built nothing, so there is one `build` in all. This time the resources
    // are there already, and the scene opens without waiting.
    expect(seen.filter((line) => line.endsWith(' 5'))).toEqual(['build 5', 'create 5']);
  });
});

describe('windows', () => {
  test('are built once, open on top, and hide the scene with its bars', () => {
    scenes().showScene('2');
    ui().showUI('205', undefined, note('shown'));
    ui().showUI('211');
    ui().showUI('205', undefined, note('shown'));
    // The first time, the callback follows `create`. When a window that was kept opens again, the
    // callback comes before `create`, and there is no second `build`.
    expect(seen.slice(-6)).toEqual(['create 205', 'shown', 'build 211', 'create 211', 'shown', 'create 205']);
    expect(Common.uiLayer.children.at(-1)).toBe(UIManager.uiList['205']);
    expect(sceneShows()).toBe(false);
    const drawn = () => [...BARS, '205', '211'].filter((id) => UIManager.uiList[id]!.visible);
    expect(drawn()).toEqual(['205']);
    ui().hideUI('205');
    expect([drawn().includes('211'), sceneShows()]).toEqual([true, false]);
    ui().hideAll();
    // Looks only at the first two entries, the bars, because the `visible` flag of a closed window
    // says nothing about whether it is open. The next line checks that.
    expect([drawn().slice(0, 2), sceneShows()]).toEqual([BARS, true]);
    expect(openWindows()).toEqual(BARS);
  });

  test('are forgotten some time after they close, and are then built anew', () => {
    const ids = Array.from({ length: 20 }, (_, i) => `${500 + i}`);
    setFeatures([{ windows: offers(ids, TestWindow) }]);
    for (const id of [...ids, '519', '500']) {
      ui().showUI(id);
      ui().hideUI(id);
    }
    // The first 20 builds are those of 500 to 519. Opening 519 again finds it still kept, while
    // 500 has been forgotten by then, so it alone is built a 21st time.
    expect(seen.filter((line) => line.startsWith('build')).slice(20)).toEqual(['build 500']);
    expect(Object.keys(UIManager.uiList).length).toBeLessThan(15);
  });

  test('a window that closes itself as it opens leaves the scene visible', () => {
    // The window is hidden from within its own `create`, while `showUI` is still at work. The
    // steps that follow must not hide the scene for a window that has already gone.
    vi.spyOn(TestWindow.prototype, 'create').mockImplementation(() => ui().hideUI('211'));
    scenes().showScene('2');
    ui().showUI('211');
    expect([ui().hasModule('211'), sceneShows()]).toEqual([false, true]);
    vi.restoreAllMocks();
  });

  test('a window whose function is locked says so, and leaves everything as it is', () => {
    const addLanguage = vi.fn();
    registerPanels({ ErrorCode: { instance: { addLanguage } } });
    scenes().showScene('2');
    ui().showUI('204');
    expect([UIManager.uiList['204'], sceneShows(), addLanguage.mock.calls]).toEqual([
      undefined,
      true,
      [['99级开放']],
    ]);
    // A window whose tabs unlock one by one opens as soon as one is unlocked.
    ui().showUI('245');
    expect([seen.includes('pets'), addLanguage.mock.calls.length]).toEqual([true, 1]);
  });

  test('the chat lies above battle popups but below a window opened from it, and windows about other players ask for them anew', () => {
    const somebody = { pid: 7, pictureId: 1, titleId: 2 };
    SingleRoleData.instance.addPaly(somebody);
    ui().showUI('225');
    popups().showPopUp('101');
    // The chat lies directly on the stage, above the layer of the battle's popups. As soon as
    // another window opens from it, it is found in the window layer, just below that window.
    expect(Common.stage.children.at(-1)).toBe(UIManager.uiList['225']);
    expect(SingleRoleData.instance.singlist).toEqual({ 7: somebody });
    ui().showUI('211');
    expect(SingleRoleData.instance.singlist).toEqual({});
    // The window lies above the chat from which it was opened, and leads back to it.
    expect(Common.uiLayer.children.slice(-2)).toEqual([UIManager.uiList['225'], UIManager.uiList['211']]);
  });

  test('an id may stand for a panel that lies over the scene', () => {
    scenes().showScene('2');
    ui().showUI('243');
    expect([seen.at(-1), ui().hasModule('243'), sceneShows()]).toEqual(['announcement', false, true]);
  });

  test('wait for their pictures: a second tap changes nothing, and a window that is given up does not open', async () => {
    const arrive = slowGroup('205');
    ui().showUI('205', undefined, note('shown'));
    ui().showUI('205', undefined, note('shown'));
    expect(seen).toEqual([]);
    await arrive();
    // Two taps during one load give a single `build` and a single 'shown': the second request adds
    // no callback of its own.
    expect([ui().hasModule('205'), seen]).toEqual([true, ['build 205', 'create 205', 'shown']]);

    // Asking `hasOtherModule` here already gives up the window that is loading, and its answer is
    // true although 205 stays open. The other ways are closing the awaited window by id, closing
    // all, and opening another one.
    const back = () => expect([ui().hasOtherModule(), ui().hasModule('205')]).toEqual([true, true]);
    for (const giveUp of [back, () => ui().hideUI('211'), () => ui().hideAll(), () => ui().showUI('205')]) {
      const late = slowGroup('211');
      ui().showUI('211');
      giveUp();
      await late();
      expect(ui().hasModule('211')).toBe(false);
    }
  });

  test('wait for what they begin with, but not for long', async () => {
    let bring = () => {};
    class Furnished extends UIComponent {
      /**
       * Tab 0 needs nothing and returns no promise, so the window opens within the call. For
       * another tab the window waits until the test calls `bring`.
       */
      override furnish = (tab?: number) =>
        tab === 0 ? undefined : new Promise<void>((done) => (bring = done));
    }
    setFeatures([{ windows: { '300': { load: () => Furnished } } }]);
    openWindow('300', 1);
    expect(ui().hasModule('300')).toBe(false);
    bring();
    await vi.waitFor(() => expect(ui().hasModule('300')).toBe(true));

    ui().hideAll();
    openWindow('300', 0);
    expect(ui().hasModule('300')).toBe(true);

    ui().hideAll();
    openWindow('300', 1);
    expect(ui().hasModule('300')).toBe(false);
    // Nobody calls `bring` this time, so only the time limit can open the window. It must lie
    // within 3500 ms.
    clock.run(3500);
    expect(ui().hasModule('300')).toBe(true);
  });

  test('a window that fails as it is built or opened leaves no spinner behind', () => {
    const fail = () => {
      throw new Error('broken');
    };
    class Unbuilt extends UIComponent {
      override furnish = fail;
    }
    class Unopened extends UIComponent {
      override create = fail;
    }
    setFeatures([{ windows: { '300': { load: () => Unbuilt }, '301': { load: () => Unopened } } }]);
    // The test holds a spinner of its own through both failures. Once it is stopped, `isSpinning`
    // can be true only if a failed window left one running.
    const stop = spin();
    expect(() => ui().showUI('300')).toThrow('broken');
    expect(isAwaiting()).toBe(false);
    expect(() => ui().showUI('301')).toThrow('broken');
    stop();
    expect(isSpinning()).toBe(false);
  });
});

/**
 * With `above` set, the popup belongs to no screen and lies over all windows. Otherwise it belongs
 * to the window or scene on top and closes with it.
 */
class TestPopup extends Popup {
  static override readonly skin = AlertNotePanelSkin;

  constructor(override readonly above = false) {
    super();
  }
  /**
   * An arrow function keeps its `this`, so a test can take `show` off the popup and pass it on as
   * a step.
   */
  show = () => this.open();
}

test('the back button closes one thing at a time from the top, then leaves the city, then asks whether to quit', () => {
  const ask = vi.fn();
  registerPanels({ Alert: { instance: { show: ask } } });
  const [first, second] = [new TestPopup(), new TestPopup(true)];
  scenes().showScene('5');
  ui().showUI('205');
  ui().showUI('211');
  first.show();
  second.show();
  const states = Array.from({ length: 6 }, () => {
    Main.onBackPressed();
    // Lets the popup or window finish fading out before the state is read and the button is
    // pressed again.
    clock.run(500);
    const popups = [second, first].map(({ isOpen }) => isOpen);
    return [...popups, openWindows().length, scenes().nowSceneId, ask.mock.calls.length];
  });
  // The columns are the upper popup, the lower popup, the number of open windows, the scene and
  // the number of questions. The 3 stands for 205, 211 and bar 202. After both windows have
  // closed, bar 202 remains, and scene 2 then brings the second bar.
  expect(states).toEqual([
    [false, true, 3, '5', 0],
    [false, false, 3, '5', 0],
    [false, false, 2, '5', 0],
    [false, false, 1, '5', 0],
    [false, false, 2, '2', 0],
    [false, false, 2, '2', 1],
  ]);
  expect(ask.mock.calls[0]?.[0]).toBe('离开游戏？');
});

test('the back button leads from the arenas to the city, like their own button', () => {
  // No scene came before this one, so the 5 expected below is a fixed target and not the last
  // scene.
  scenes().showScene('8');
  Main.onBackPressed();
  expect(scenes().nowSceneId).toBe('5');
});

test('a window that opens again has lost its earlier popups', () => {
  const popup = new TestPopup();
  ui().showUI('205');
  popup.show();
  ui().hideAll();
  clock.run(500);
  ui().showUI('205');
  expect([ui().hasModule('205'), popup.isOpen]).toEqual([true, false]);
});

test('in the tutorial the back button closes only what lies above all screens, or asks whether to leave', () => {
  const ask = vi.fn();
  registerPanels({ Alert: { instance: { show: ask } as never } });
  const [popup, reward] = [new TestPopup(), new TestPopup(true)];
  ui().showUI('205');
  popup.show();
  reward.show();
  // Set only after the popups have opened, because in the tutorial even an ordinary popup is put
  // directly on the stage. Here it has to lie inside window 205, where the back button must not
  // reach it.
  GuideData.instance.isTrue = true;
  Main.onBackPressed();
  Main.onBackPressed();
  expect([reward.isOpen, popup.isOpen, ui().hasModule('205'), ask.mock.calls.length]).toEqual([
    false,
    true,
    true,
    1,
  ]);
});

test('a window whose `leaves` returns false stays open when the back button is pressed', () => {
  ui().showUI('205');
  // Only the first call is answered with false. The second press reaches the real `leaves`, and
  // the window closes.
  const leaves = vi.spyOn(UIManager.uiList['205']!, 'leaves').mockReturnValueOnce(false);
  Main.onBackPressed();
  expect([ui().hasModule('205'), leaves.mock.calls]).toEqual([true, [['back']]]);
  Main.onBackPressed();
  expect(ui().hasModule('205')).toBe(false);
});

describe('popups', () => {
  const place = (popup: Popup) => popup.parent;

  test('open inside the window on top, or above the bars of the scene, and close with it', () => {
    const popup = new TestPopup();
    scenes().showScene('2');
    popup.show();
    // The two bars of scene 2 take places 0 and 1 in the layer, so the popup above them is at 2.
    expect(Common.uiLayer.children.indexOf(popup)).toBe(2);
    scenes().showScene('3');
    clock.run(500);
    expect(place(popup)).toBeNull();

    ui().showUI('205');
    popup.show();
    const window = UIManager.uiList['205']!;
    // Added after the popup, and yet it has to end up beneath it: an open popup stays the last
    // child of its window.
    const later = window.addChild(new Group());
    expect(window.children.slice(-2).map((part) => [part === later, part === popup])).toEqual([
      [true, false],
      [false, true],
    ]);
    ui().hideUI('205');
    ui().showUI('205');
    // No time has passed since the window was hidden, so the popup must go at once and not wait
    // for its fade. Otherwise it would come back with the window.
    expect(place(popup)).toBeNull();
  });

  test('open above a popup that belongs to no screen, and only that one stays when the screen closes', () => {
    const [above, next] = [new TestPopup(true), new TestPopup()];
    ui().showUI('205');
    above.show();
    next.show();
    // An ordinary popup would open inside window 205 and be covered by `above`. It is therefore
    // put on the stage too, but it still belongs to the window and closes with it.
    expect(Common.stage.children.slice(-2)).toEqual([above, next]);
    ui().hideAll();
    expect([above.isOpen, next.isOpen]).toEqual([true, false]);
  });

  test('above all windows close when the player follows a link in them, but not when a window opens by itself', () => {
    const [won, details] = [new TestPopup(true), new TestPopup()];
    // Opens both popups and follows a link as if `tapped` had been touched. `details` lies on the
    // stage because `won` does, so a tap in it closes both. Without a tap nothing gives way.
    const openAfter = (follow: () => void, tapped: DisplayObject | null = details) => {
      won.show();
      details.show();
      Stage.tapped = tapped;
      follow();
      Stage.tapped = null;
      return [won.isOpen, details.isOpen];
    };
    ui().showUI('205');
    expect(openAfter(() => ui().showUI('211'), null)).toEqual([true, true]);
    expect(openAfter(() => ui().showUI('205'))).toEqual([false, false]);
    expect(openAfter(() => scenes().showScene('5'))).toEqual([false, false]);
    // Window 204 stays closed, and says why.
    expect(openAfter(() => ui().showUI('204'))).toEqual([true, true]);
  });

  test('close with the scene over which they opened, even in the tutorial', () => {
    const popup = new TestPopup();
    scenes().showScene('2');
    GuideData.instance.isTrue = true;
    popup.show();
    expect(place(popup)).toBe(Common.stage);
    ui().showUI('205');
    // A window over the scene does not close the popup, since scene 2 is still the current one.
    // Only the change to scene 3 takes its screen away.
    expect(popup.isOpen).toBe(true);
    scenes().showScene('3');
    expect(popup.isOpen).toBe(false);
  });

  test('open above the chat from which they are opened, and below a floating message', () => {
    const popup = new TestPopup(true);
    const message = Common.stage.addChild(new ErrorCodeUnit());
    ui().showUI('225');
    popup.show();
    // The message was added first but stays last, so a popup that opens later does not cover it.
    expect(Common.stage.children.slice(-3)).toEqual([UIManager.uiList['225'], popup, message]);
  });

  test('can be shown again while they fade out, and can be closed twice', () => {
    const popup = new TestPopup();
    const { show } = popup;
    const close = () => popup.close();
    // One wait ends in the middle of the fade, and two outlast it. In the last case the second
    // `close` must not start the fade again, or the popup would still be on the stage.
    const wait = () => clock.run(300);
    const state = (...steps: (() => void)[]) => {
      for (const step of steps) step();
      return [popup.isOpen, !!popup.parent, popup.alpha];
    };
    expect(state(show, show, wait)).toEqual([true, true, 1]);
    expect(state(close, wait, show, wait, wait)).toEqual([true, true, 1]);
    expect(state(close, wait, close, wait)).toEqual([false, false, 0]);
  });
});

test('`whereabouts` tells whether the player still looks at the same screen, tab and popup, and no battle has begun', async () => {
  const isAfter = async (change: () => void, tapped: DisplayObject | null = popup) => {
    popup.show();
    Stage.tapped = tapped;
    const isThere = ui().whereabouts();
    Stage.tapped = null;
    // `whereabouts` notes the screen in a microtask. This pause lets that happen, so `change`
    // comes after the snapshot.
    await Promise.resolve();
    change();
    clock.run(1000);
    return isThere();
  };
  const popup = new TestPopup();
  ui().showUI('205');
  const window = UIManager.uiList['205'] as TestWindow & { tab?: number };
  expect(await isAfter(() => {})).toBe(true);
  // A plain property is enough, because the screen's `tab` is read directly from the window. It
  // goes from undefined to 2.
  expect(await isAfter(() => Object.assign(window, { tab: 2 }))).toBe(false);
  expect(await isAfter(() => popup.close())).toBe(false);
  // Without a tap the screen itself has asked, for example for the fight that begins.
  expect(await isAfter(() => popup.close(), null)).toBe(true);
  expect(await isAfter(() => WarData.instance.begun++)).toBe(false);
  expect(await isAfter(() => ui().showUI('211'))).toBe(false);
  // The tap that asks may close the popup in which it was made.
  popup.show();
  Stage.tapped = popup;
  const isThere = ui().whereabouts();
  // Closes the popup before the microtask runs. The snapshot then contains no popup, and closing
  // it does not count as a change, unlike in the case above.
  popup.close();
  Stage.tapped = null;
  await Promise.resolve();
  expect(isThere()).toBe(true);
});

test('a page below another window does nothing by itself, from the moment the player asks for that window', async () => {
  class Counter extends Data {
    @watched news = 0;
  }
  const counter = new Counter();
  ui().showUI('205');
  const page = UIManager.uiList['205']!.addChild(new Figure());
  let did: string[] = [];
  // Starts the three things a page may do by itself: a timer, a walking figure, and two changes of
  // watched data. `did` is emptied only here, so later outcomes add to earlier ones.
  const begin = () => {
    did = [];
    later(page, 100, () => did.push('waited'));
    page.walk({ x: page.x + 10, y: 0 }, 100, () => did.push('arrived'));
    counter.news++;
    counter.news++;
  };
  const outcome = () => {
    clock.run(1000);
    return did.sort();
  };
  hear(page, counter, 'news', (news) => did.push(`heard ${news}`));
  begin();
  expect([ui().shows('205'), outcome()]).toEqual([true, ['arrived', 'heard 1', 'heard 2', 'waited']]);

  const arrive = slowGroup('211');
  ui().showUI('211');
  // Window 211 is still loading, but the page already rests. The data goes to 3 and 4 unheard, and
  // a timer that is cancelled during the rest must not run later.
  begin();
  const dropped = later(page, 100, () => did.push('dropped'));
  expect(outcome()).toEqual([]);
  cancel(dropped);
  await arrive();
  expect([ui().shows('211'), ui().shows('205'), outcome()]).toEqual([true, false, []]);
  // One tap may close a window and open the next.
  ui().hideUI('211');
  // Page 205 is on top for a moment between these two calls, yet nothing that waits may slip
  // through.
  ui().showUI('225');
  expect(outcome()).toEqual([]);
  ui().hideUI('225');
  // Two changes were missed, but the listener is called once, with the latest value, 4.
  expect(outcome()).toEqual(['arrived', 'heard 4', 'waited']);

  // The first callback that has waited opens another window. The others wait until the player is back from that one
  // too.
  ui().showUI('211');
  let next = '225';
  hear(page, counter, 'news', () => {
    if (next) ui().showUI(next);
    next = '';
  });
  hear(page, counter, 'news', () => did.push('heard too'));
  begin();
  ui().hideUI('211');
  // The first listener runs, and the second opens window 225. From then on the page rests again,
  // so the third listener, the timer and the figure keep waiting.
  expect(outcome()).toEqual(['heard 6']);
  ui().hideUI('225');
  // 'heard 6' is the entry from before and not a second call, because `did` has not been emptied
  // since.
  expect(outcome()).toEqual(['arrived', 'heard 6', 'heard too', 'waited']);

  ui().showUI('211');
  begin();
  // Closes page 205 itself, so whatever was waiting on it is dropped and does not run when the
  // window opens again.
  ui().hideAll();
  ui().showUI('205');
  expect(outcome()).toEqual([]);
});

test('windows do nothing by themselves while they fade out after a tap on the home button', () => {
  setFeatures([{ windows: offers(['205', '211'], Module) }]);
  const popup = new TestPopup();
  popup.show();
  const act = vi.fn();
  for (const id of ['205', '211']) {
    ui().showUI(id);
    // Window 211 is on top and has 100 ms left after the 600 that follow. Its timer would run out
    // during the fade if closing did not stop it.
    later(UIManager.uiList[id]!, 700, act);
  }
  later(popup, 100, act);
  clock.run(600);
  const { topUi } = UIManager.uiList['211'] as Module;
  topUi.leave('main');
  clock.run(200);
  // Window 205 is still on the stage, so the fade is not over. The popup's timer of 100 ms has not
  // run either, because the popup lay below the windows.
  expect([UIManager.uiList['205']!.stage, act.mock.calls.length]).toEqual([Common.stage, 0]);
  // The popup goes on because it is shown again. The windows are closed for good.
  popup.show();
  clock.run(1000);
  expect(act).toHaveBeenCalledOnce();
});

test('a popup of the scene does nothing by itself below a window', () => {
  scenes().showScene('5');
  const popup = new TestPopup();
  popup.show();
  ui().showUI('205');
  const act = vi.fn();
  later(popup, 100, act);
  clock.run(1000);
  expect(act).not.toHaveBeenCalled();
  ui().hideUI('205');
  clock.run(1000);
  expect(act).toHaveBeenCalledOnce();
});

// The dispatcher is the one of scene 3, the battle. Popup 102 is shown twice, so both counts grow
// by 2. Popup 103 is not offered and adds nothing, neither to the counts nor to the layer.
test('a battle popup reports the end of the battle and updates the loading screen each time it shows', () => {
  const ended = vi.fn();
  MvcEventDispatcher.getInstance('3').on(WarEndEvent1.EVENT_ID, ended);
  const { update } = LoadingData.getInstance();
  popups().showPopUp('102', undefined, note('shown'));
  popups().hidePopUp('102', note('hidden'));
  popups().showPopUp('102', undefined, note('shown'));
  popups().showPopUp('103');
  expect(seen).toEqual(['build 102', 'create 102', 'shown', 'hidden', 'shown', 'create 102']);
  expect([ended.mock.calls.length, LoadingData.getInstance().update - update]).toEqual([2, 2]);
  expect(Common.popLayer.numChildren).toBe(1);
});

test('on the way from a battle to a window that is still loading, the scene below does not flash up', async () => {
  scenes().showScene('2');
  scenes().showScene('3');
  const arrive = slowGroup('205');
  goBack(() => openWindow('205'));
  clock.run(500);
  // The scene below is already the current one while window 205 still loads, so a cover has to lie
  // over it. It goes once the window is open.
  expect([scenes().nowSceneId, isCovered()]).toEqual(['2', true]);
  await arrive();
  clock.run(1000);
  expect([ui().hasModule('205'), isCovered()]).toEqual([true, false]);
});
