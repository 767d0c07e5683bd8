/*
 * Tests the start of the client with a fake network and a stage that never gets ready: how groups
 * load and what the phone app hears of it, how a channel begins its login, and how `Main` answers
 * the app's calls. The outcome is read from mocked page functions and from the requests made.
 * `page`, `Main` and the singletons live on from test to test, so the values a test depends on are
 * set again before it.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { registerPanels } from '../../../test/registerPanels';
import { clock, Refused, resources, Stage } from '../../engine';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { CheckLoginEvent, GetMainServiceEvent } from '../net/LoginEvents';
import { openFile } from '../tables/dataFiles';
import { expectFeatures } from '../wholeGame';
import { Channel } from './Channel';
import { LoadingComponent } from './LoadingComponent';
import { LoadManager } from './LoadManager';
import { Main } from './Main';
import { page } from './page';
import { holdTaps } from './spinner';

// `Main.onBackPressed` returns early while `isOpen(1)` is false, so the back button tests need the
// tables opened first.
for (const file of [1, 2, 3]) openFile(file, '<root><tables/></root>');

/** In these tests the stage is never ready. */
vi.mock('../../engine', async (original) => ({
  ...(await original<object>()),
  App: class {
    /**
     * A promise that never settles holds `loadResource` inside `openStage`, so `Common.initGame`
     * is not reached from there.
     */
    start = () => new Promise(() => {});
  },
}));

const toHost = vi.fn();
const toLogin = vi.fn();
const refreshed = vi.fn();

// The mocks are shared by the whole file. Without the reset, the call counts of one test would run
// on into the next.
beforeEach(() => {
  vi.resetAllMocks();
  for (const line of ['log', 'warn'] as const) vi.spyOn(console, line).mockImplementation(() => {});
  vi.stubGlobal('getNativeFun', toHost);
  vi.stubGlobal('loginPf', toLogin);
  vi.stubGlobal('torefresh', refreshed);
  page.pf = '20002';
  Main.loginVars = { pf: 20002 };
  Common.stage = new Stage();
});

/** A network that the test controls: each call lets some more files arrive. */
function slowNetwork() {
  // One entry for each file asked for and not yet delivered, oldest first.
  const waiting: (() => void)[] = [];
  resources.network = {
    ...resources.network,
    fetch: (url) => {
      // Only names with `_txt` join the queue. The picture of the loading screen fails at once, so
      // it cannot use up an arrival that a test counts.
      if (!url.includes('_txt')) return Promise.reject(new Refused(url, 404));
      return new Promise((done) => waiting.push(() => done(new Uint8Array([1]))));
    },
  };
  return async (files: number) => {
    // `splice` takes the entries out before the first one is answered. A file asked for as a
    // result waits for the next call, and asking for more than are waiting is harmless.
    for (const arrive of waiting.splice(0, files)) arrive();
    // A timer runs after the pending promise callbacks, so what follows from an arrival is done
    // before the test goes on.
    await new Promise((done) => setTimeout(done));
  };
}

/**
 * Makes matching entries for `resources.configure`: `group('init', 3)` has the keys `init0_txt`,
 * `init1_txt` and `init2_txt`, each its own address.
 */
function group(name: string, files: number) {
  const keys = Array.from({ length: files }, (_, i) => `${name}${i}_txt`);
  return { name, keys, resources: keys.map((key) => ({ name: key, type: 'text' as const, url: key })) };
}

describe('loading groups', () => {
  test('the app is told of the first load even if all of it was fetched ahead', async () => {
    const init = group('init', 3);
    resources.configure({ groups: [init], resources: init.resources });
    const arrive = slowNetwork();
    for (const key of init.keys) resources.load(key, () => {});
    await arrive(3);
    // A new manager starts its count of tenths at 0 and leaves that of the shared one, which the
    // next test uses, untouched. The group is already loaded, so progress 1 is reported in one go,
    // as ten calls.
    new LoadManager().loadGroup('init');
    expect(toHost).toHaveBeenCalledTimes(10);
  });

  test('the app is told of each tenth of the first load once, and only the last callback for a group runs', async () => {
    const [init, later] = [group('init', 6), group('203', 1)];
    resources.configure({
      groups: [init, later],
      resources: [...init.resources, ...later.resources],
    });
    const arrive = slowNetwork();
    const [first, second] = [vi.fn(), vi.fn()];
    const { loadManager } = Common;

    loadManager.loadGroup('init', first);
    loadManager.loadGroup('init', second);
    expect(LoadingComponent.instance.parent).toBe(Common.stage);
    await arrive(2);
    // Two files of six give 10 * 2 / 6 = 3.33, rounded down to 3 tenths. The first file alone
    // gives 1.67 and so one call, and the second adds the other two.
    expect(toHost.mock.calls.flat()).toEqual(['loadPro_10', 'loadPro_20', 'loadPro_30']);
    // Only four files are left, so this finishes the group.
    await arrive(6);
    expect(toHost).toHaveBeenCalledTimes(10);
    expect(toHost).toHaveBeenLastCalledWith('loadPro_100');
    expect([first, second].map((fn) => fn.mock.calls.length)).toEqual([0, 1]);
    // The login goes on beneath the loading screen.
    expect(LoadingComponent.instance.parent).toBe(Common.stage);

    // This group is not among those that keep the loading screen up, so its end hides the screen.
    loadManager.loadGroup('203', first);
    await arrive(1);
    expect(LoadingComponent.instance.parent).toBeNull();
    loadManager.loadGroup('203', first);
    loadManager.loadGroup('no such group', first);
    // One call came when the file arrived, one because the group was loaded by then, and one
    // because an unknown group has no keys. The last two return before `show`, so the screen stays
    // away.
    expect(first).toHaveBeenCalledTimes(3);
    expect(LoadingComponent.instance.parent).toBeNull();
  });
});

test('the tables and the rest of the game are fetched while the stage is still being built', async () => {
  // `load_txt` has no content below, so its request never ends. The start must get past it with
  // `config_json` alone.
  const groups = { preload1: ['config_json', 'load_txt'], init: ['data1_zip'] };
  const files: Record<string, unknown> = {
    'resource/default.res.json': {
      groups: Object.entries(groups).map(([name, keys]) => ({ name, keys })),
      resources: Object.values(groups)
        .flat()
        .map((name) => ({ name, url: name, type: name === 'config_json' ? 'json' : 'binary' })),
    },
    'resource/config_json': { versionId: 'b' },
  };
  const asked: string[] = [];
  resources.network = {
    ...resources.network,
    fetch(url) {
      asked.push(url);
      const file = files[url.split('?')[0]!];
      return file ? Promise.resolve(new TextEncoder().encode(JSON.stringify(file))) : new Promise(() => {});
    },
  };
  const game = vi.fn();
  expectFeatures(game);
  page.versionId = 'a';
  Main.start({} as HTMLElement);
  // The version joins the page's `a` and the `b` from `config_json`, so this request can only
  // follow the config. The stage never gets ready, so the request did not wait for it either.
  await vi.waitFor(() => expect(asked.at(-1)).toBe('resource/data1_zip?v=ab'));
  expect(game).toHaveBeenCalledOnce();
});

describe('channels', () => {
  const began = vi.fn((event: object) => event.constructor);
  const core = MvcEventDispatcher.getInstance(Constants.CORE);
  // These listeners stay for the rest of the file. They record which login event was dispatched,
  // if there was one.
  core.on(CheckLoginEvent.EVENT_ID, began).on(GetMainServiceEvent.EVENT_ID, began);

  test.each([
    [20002, {}, GetMainServiceEvent],
    [Main.PF_TARN, {}, CheckLoginEvent],
    [Main.PF_YN, {}, 'own'],
    [Main.PF_YN, { hasInitSdk: true }, CheckLoginEvent],
    [Main.PF_JP, {}, 'own'],
    [Main.PF_JP, { isH5: true }, CheckLoginEvent],
    [Main.PF_WEND, {}, 'waits'],
    [Main.PF_CALDER, { isH5: true }, 'own'],
  ])('channel %i with %o starts the login in its own way', (channel, flags, way) => {
    page.pf = channel;
    // A `pf` in `loginVars` would count before `page.pf`, so the one from `beforeEach` has to go.
    Main.loginVars = {};
    // Both flags are cleared before the row's own are set. Otherwise `hasInitSdk` from the fourth
    // row would still hold in later ones.
    Object.assign(page, { hasInitSdk: undefined, isH5: undefined }, flags);
    Common.startLogin();
    clock.run(2000);
    expect(toLogin).toHaveBeenCalledTimes(way === 'own' ? 1 : 0);
    expect(began.mock.calls.map(([event]) => event.constructor)).toEqual(
      typeof way === 'string' ? [] : [way],
    );
  });

  test('a restart reloads the page', () => {
    Common.refresh();
    expect(refreshed).toHaveBeenCalledOnce();
  });

  test.each(['before', 'after'])('the game starts once if the app logs in %s the page is ready', (when) => {
    page.pf = Main.PF_CALDER;
    Object.assign(page, { isH5: undefined });
    // An element left by an earlier test would make `login` run the game at once in the `before`
    // case, and `start` would then run it a second time.
    Object.assign(Main, { isRun: false, player: undefined });
    const run = vi.spyOn(Main, 'runGame').mockImplementation(() => {});
    if (when === 'before') Main.login();
    Main.start({} as HTMLElement);
    if (when === 'after') Main.login();
    expect(run).toHaveBeenCalledOnce();
  });

  test('the default channel has none of the special features', () => {
    for (const pf of ['20002', 20002]) {
      page.pf = pf;
      expect(Main.VERSION(20002)).toBe(true);
    }
    const { is_jp, is_YN, is_sh, showGold, rmbRate } = Main;
    expect({ is_jp, is_YN, is_sh, showGold, rmbRate }).toEqual({
      is_jp: false,
      is_YN: false,
      is_sh: false,
      showGold: true,
      rmbRate: 1,
    });
  });
});

describe('the bridge to the phone app', () => {
  test('what the page sets on `Main` holds for the whole client', () => {
    const offers = { has_micro_client: 0, is_focus: 0, is_share: 1, is_realverify: 0 };
    // `Object.assign` makes plain assignments, so setters inherited from `Channel` run. Reading
    // through `Channel` shows that the values did not end up as separate properties of `Main`.
    Object.assign(Main, { loginVars: { pf: Main.PF_JP }, gameSettingData: offers });
    expect([Channel.is_jp, Channel.gameSettingData]).toEqual([true, offers]);
  });

  test("the verdict on a player's real name opens only web pages", () => {
    // With a plain object in place of `location`, setting `href` just stores a string that the
    // test can read.
    vi.stubGlobal('location', { href: 'here' });
    for (const address of ['javascript:alert(1)', 'intent://x', '']) Main.verifiedInfo(3, address);
    expect(location.href).toBe('here');
    Main.verifiedInfo(3, 'https://example.com/');
    expect(location.href).toBe('https://example.com/');
  });

  test('the back button closes what is open before it asks to leave', () => {
    // `onBackPressed` asks this before it reaches the panel, and a true answer ends it there.
    const close = vi.spyOn(Common.ui, 'hasOtherModule').mockReturnValue(true);
    Main.onBackPressed();
    expect(close).toHaveBeenCalledOnce();
    expect(toHost).not.toHaveBeenCalled();
  });

  test('the back button does not ask to leave while the next screen is loading', () => {
    const show = vi.fn();
    registerPanels({ Alert: { instance: { show } } });
    // With nothing else open, the held taps are the one thing that can stop the first press.
    vi.spyOn(Common.ui, 'hasOtherModule').mockReturnValue(false);
    const release = holdTaps();
    Main.onBackPressed();
    expect(show).not.toHaveBeenCalled();
    release();
    // The same press gets through after the release, so it was the hold that stopped the first.
    Main.onBackPressed();
    expect(show).toHaveBeenCalledOnce();
  });
});
