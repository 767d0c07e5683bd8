/*
 * Drives real windows on a bare stage with simulated touches and a clock that the tests move by
 * hand. `TestModule` records each page it shows, `open` brings a window to rest, and `tap` goes
 * through the stage, so a part lying above can catch the touch. Pictures come from fake sources
 * whose loading a test can hold back. With these the tests check tabs, backgrounds, closing, and
 * the cover that hides a window until it can be drawn.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { LoadingComponent, LoadingState } from '../../core/boot/LoadingComponent';
import { Common } from '../../core/Common';
import { forgetAll } from '../../core/util/only';
import { clock, Group, List, Picture, resources, Stage } from '../../engine';
import { PictureSource, type Pixels } from '../../engine/resources/PictureSource';
import { RoleData } from '../../heroes/RoleData';
import { MovieClip } from '../anim/MovieClip';
import { UIComponent } from '../managers/UIComponent';
import { Module } from './Module';
import type { TabRender } from './TabRender';

/**
 * Receives the messages that would float over the screen, such as the reason why a tab is locked.
 */
const floated = vi.fn();
let stage: Stage;

/** A window with three tabs, the last of them locked. */
class TestModule extends Module {
  /**
   * Gets one entry for each `showPanel`, so a test sees both which tab was shown and whether it
   * was shown twice.
   */
  readonly pages: (number | undefined)[] = [];
  readonly list = new List();

  constructor() {
    super();
    this.dataList = [
      { idx: 0, txt: 1 },
      { idx: 1, txt: 2 },
      { idx: 2, txt: 3, fun: 9 },
    ];
    this.addChild(this.list);
  }

  override showPanel() {
    this.pages.push(this.tab);
  }

  get tabs() {
    return this.tabList.cells as readonly TabRender[];
  }
  /**
   * Lists every selected tab instead of the first, so that two selected at once, or none, would
   * fail a test.
   */
  get current() {
    return this.tabs.filter((tab) => tab.btn.selected).map(({ idx }) => idx);
  }
}

function open(tab = 0, window = new TestModule()): TestModule {
  // The tab must be set before `create`, which shows it.
  window.openFor({ tab, page: 0 });
  stage.addChildAt(window, 0);
  window.create();
  // Outlasts the cover's fade of 800, so tests start with a window at rest.
  clock.run(900);
  return window;
}

function tap(window: TestModule, tab: number) {
  // The point (50, 30) lies well inside a tab of 108 by 72.
  const { x, y } = window.tabs[tab]!.toStage(50, 30);
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
}

beforeEach(() => {
  forgetAll();
  floated.mockClear();
  // The language rows label the three tabs. Function 9 is the one that the third tab asks for, and
  // its `note` is the message expected on a tap.
  useTables({
    client_language: [1, 2, 3].map((id) => ({ id, value: `第${id}页` })),
    function: [{ id: 9, name: '神兵', condition: '1_20', note: '20级开放' }],
  });
  stage = new Stage();
  // `cover` adds its picture to `Common.stage`, so this must be the same stage that the tests look
  // at.
  Common.stage = stage;
  LoadingComponent.instance.state = LoadingState.screen;
  registerPanels({ ErrorCode: { instance: { addLanguage: floated } } });
});

/** Opens a window whose picture was unloaded to make room for others. `bring` loads the picture again. */
async function openFaded(): Promise<{ window: TestModule; bring(): void }> {
  let bring = () => {};
  const pixels = { close() {} } as unknown as Pixels;
  // Each load puts a new function into `bring`, and the pixels arrive only when that function is
  // called.
  const source = new PictureSource(10, 10, 1, () => new Promise((done) => (bring = () => done(pixels))));
  resources.network = { fetch: async () => new Uint8Array(), openPicture: async () => source };
  resources.configure({ groups: [], resources: [{ name: 'land_png', type: 'image', url: 'land' }] });
  const window = open();
  resources.load('land_png');
  await vi.waitFor(() => expect(resources.has('land_png')).toBe(true));
  await new Promise((done) => setTimeout(done));
  bring();
  await vi.waitFor(() => expect(resources.isLoaded('land_png')).toBe(true));
  window.addChild(new Picture('land_png'));
  // Drops the pixels while the resource stays known, so drawing the picture has to load it a
  // second time.
  Object.assign(source, { resource: null });
  // The wrapper reads `bring` when it is called. Returning the variable itself would hand out the
  // function of the first load, which is already done.
  return { window, bring: () => bring() };
}

describe('a window that closes', () => {
  test.each([
    ['stays until what it covered can be drawn again', true],
    ['stays no longer than a moment', false],
  ])('%s', async (_, comes) => {
    const { bring } = await openFaded();
    const above = open();
    stage.addChild(above);
    above.hide();
    clock.run(900);
    // After 900 the closing window is still opaque, because the one below lacks its picture.
    expect([above.parent, above.alpha]).toEqual([stage, 1]);
    if (comes) {
      bring();
      await new Promise((done) => setTimeout(done));
      clock.run(500);
    } else clock.run(2600);
    expect(above.parent).toBeNull();
  });
});

describe('tabs', () => {
  test('a tab that the window lacks becomes the first', () => {
    const window = open(5);
    expect([window.tab, window.current, window.pages]).toEqual([0, [0], [0]]);
  });

  test('a tap changes the page and keeps the red dots', () => {
    const window = open();
    // Lit by hand, not through a `dot` in the tab's data. Assigning `data` alone would put it out
    // again.
    window.tabs[0]!.show(true);
    tap(window, 1);
    expect([window.current, window.pages]).toEqual([[1], [0, 1]]);
    expect(window.tabs.map((tab) => tab.dotted)).toEqual([true, false, false]);
  });

  test('a locked tab says why and stays closed; once unlocked, it loses its lock at the next refresh', () => {
    const window = open(1);
    // The pair is the open button, then the locked one.
    const looks = () => [window.tabs[2]!.btn.visible, window.tabs[2]!.btn0.visible];
    tap(window, 2);
    expect([window.current, window.pages, floated.mock.calls]).toEqual([[1], [1], [['20级开放']]]);
    expect(looks()).toEqual([false, true]);
    RoleData.instance.level = 20;
    // This tap serves as the refresh after the level has risen.
    tap(window, 0);
    expect(looks()).toEqual([true, false]);
    tap(window, 2);
    expect(window.current).toEqual([2]);
  });

  test('each window has its own tab, and a window without a list of tabs takes any number', () => {
    const above = open(0);
    // `open` inserts at the bottom of the stage, so the second window lies under the first.
    const below = open(2, new TestModule());
    tap(above, 1);
    // Runs after the other window has changed its tab. A tab number shared between windows would
    // turn this 2 into 1.
    below.onList();
    expect([below.tab, above.tab]).toEqual([2, 1]);

    const hub = new TestModule();
    hub.dataList = [];
    // With three tabs 5 fell back to 0, but here 47 stays, as there is no list to check it
    // against.
    expect(open(47, hub).tab).toBe(47);
  });

  test('a tab brings its page and background, and a page that comes late does not cover the next one', async () => {
    const shown: string[] = [];
    const page = (name: string) =>
      class extends UIComponent {
        override create() {
          shown.push(name);
        }
      };
    const First = page('first');
    const Late = page('late');
    const window = new TestModule();
    let busy = true;
    window.dataList = [
      { idx: 0, txt: 1, page: () => First, background: 'uibg2_jpg' },
      { idx: 1, txt: 2, page: () => Promise.resolve(Late), refuse: () => busy },
    ];
    const pages = () => window.children.filter((part) => part instanceof First || part instanceof Late);
    open(0, window);
    tap(window, 1);
    expect([window.bg.source, window.tab, pages()]).toEqual(['uibg2_jpg', 0, [expect.any(First)]]);
    busy = false;
    tap(window, 1);
    // The late page is still on its way, and the tab has no background of its own, so the usual
    // one returns.
    expect([window.bg.source, pages()]).toEqual(['uibg1_jpg', []]);
    tap(window, 0);
    // Lets the late page arrive while the first tab is current. It must neither run `create` nor
    // join the window.
    await Promise.resolve();
    expect([shown, pages()]).toEqual([['first', 'first'], [expect.any(First)]]);
    // No wait follows this tap: the class has loaded by now, so its page must show at once.
    tap(window, 1);
    expect([shown.at(-1), pages()]).toEqual(['late', [expect.any(Late)]]);
  });
});

test.each([
  ['that fills a tall phone', 1348, false],
  ['that is lower', 1136, true],
  ['that fails to load', 0, true],
])('a background %s (height %i) shows the underlay below it: %s', async (_, height, isThere) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const openPicture = async () => {
    if (height === 0) throw new Error('broken');
    return new PictureSource(640, height, 1, async () => ({ close() {} }) as unknown as Pixels);
  };
  resources.network = { fetch: async () => new Uint8Array([1]), openPicture };
  resources.configure({ groups: [], resources: [{ name: 'uibg1_jpg', type: 'image', url: 'room' }] });
  const window = open();
  await new Promise((done) => setTimeout(done, 10));
  // The underlay is the window's lowest child. A failed picture leaves the background at height 0,
  // so the underlay has to show.
  expect([window.bg.height, window.childAt(0)?.visible]).toEqual([height, isThere]);
});

test('a low screen shows a whole window, from its header to its tabs', () => {
  vi.stubGlobal('isDacePfWidth', true);
  Common.stageHeight = 960;
  const window = open();
  expect(window.topUi.toStage(0, 0).y).toBe(0);
  expect(window.toStage(0, 1136).y).toBeCloseTo(960);
  // `Common` is shared, so later tests would otherwise run on the low screen.
  Common.stageHeight = 1136;
  vi.unstubAllGlobals();
});

describe('closing', () => {
  test('takes time but catches no touches, and stops if the window is opened again', () => {
    const below = stage.addChild(Object.assign(new Group(), { width: 640, height: 1136 }));
    const window = open();
    // Lifts the window above `below`, since `open` had put it at the bottom.
    stage.addChildAt(window, 1);
    window.hide();
    clock.run(300);
    // At 300 the window is still on the stage, yet a touch in its middle reaches the group
    // beneath.
    expect([window.parent, stage.objectAt(320, 500)]).toEqual([stage, below]);
    window.create();
    clock.run(900);
    expect([window.parent, window.alpha, window.contains(stage.objectAt(320, 500))]).toEqual([
      stage,
      1,
      true,
    ]);
    window.hide();
    clock.run(500);
    // Alpha is back at 1 once the window is gone, so it is not left transparent for its next
    // opening.
    expect([window.parent, window.alpha]).toEqual([null, 1]);
  });

  test('removes the clips from the lists at once, because they would stand out over the fading page', () => {
    const window = open();
    window.list.addChild(new MovieClip('congliang'));
    window.hide();
    // Checked without moving the clock, so the clip must go within `hide` itself.
    expect(window.list.numChildren).toBe(0);
  });
});

test('a window appears from under a cover that fades and lets touches through', () => {
  const window = new TestModule();
  stage.addChild(window);
  window.create();
  const cover = stage.childAt(stage.numChildren - 1) as Picture;
  clock.run(400);
  // Halfway through the 800, `quartOut` has done 1 - 0.5^4 = 0.9375 of the fade, which leaves an
  // alpha of about 0.06.
  expect([cover.source, cover.alpha]).toEqual(['uibg13_jpg', expect.closeTo(0.06, 1)]);
  expect(window.contains(stage.objectAt(320, 500))).toBe(true);
  clock.run(500);
  expect(cover.parent).toBeNull();
});

describe('the cover', () => {
  /** Opens a window of which one part comes late, when `bring` is called. */
  function openLate(late: string) {
    let bring = () => {};
    const coming = new Promise<void>((done) => {
      bring = done;
    });
    const pixels = { close() {} } as unknown as Pixels;
    resources.network = {
      fetch: () => coming.then(() => new Uint8Array()),
      openPicture: async () => new PictureSource(10, 10, 1, async () => pixels),
    };
    resources.configure({ groups: [], resources: [{ name: 'late_jpg', type: 'image', url: 'late' }] });
    // Only the part named by `late` gets the picture that waits for `bring`.
    const land = (owner: string) => (owner === late ? 'late_jpg' : '');
    class Page extends UIComponent {
      readonly land = this.addChild(new Picture(land('the picture on its page')));
    }
    const page = () => (late === 'its page' ? coming.then(() => Page) : Page);
    const window = new TestModule();
    window.dataList = [{ idx: 0, txt: 1, page, background: land('its background') }];
    stage.addChild(window);
    window.create();
    // The cover is the only picture directly on the stage; the window's own pictures lie inside
    // it.
    return { window, bring, cover: stage.children.find((part) => part instanceof Picture)! };
  }

  test.each(['its background', 'its page', 'the picture on its page'])(
    'stays until %s has come',
    async (late) => {
      const { bring, cover } = openLate(late);
      clock.run(1000);
      // An undelayed fade would be over by 1000, so a full alpha shows that it has not begun.
      expect([cover.source, cover.alpha]).toEqual(['uibg13_jpg', 1]);
      bring();
      await vi.waitFor(() => {
        // Many small steps stay far below the time after which the cover goes anyway.
        clock.run(10);
        expect(cover.alpha).toBeLessThan(1);
      });
    },
  );

  test('does not keep a window from closing', () => {
    const { window } = openLate('the picture on its page');
    // `bring` is never called, so the window must close while its picture is still missing.
    window.hide();
    clock.run(500);
    expect(window.parent).toBeNull();
  });

  test('goes after a while, whatever is missing', () => {
    const { cover } = openLate('its background');
    // The fade takes 800 of these 3000, so the waiting must end by about 2200.
    clock.run(3000);
    expect(cover.parent).toBeNull();
  });
});
