/*
 * Tests the way from the server list and the account check to the entry into the game, mostly by
 * running the commands directly. Web requests, the socket, scenes, dialogs and the functions of
 * the phone app are replaced by mocks that record what reaches them. `beforeEach` sets up this
 * surrounding anew, and `answer` decides what the next web requests return. Tests of web requests
 * then wait with `settled` before they look at the records.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { registerPanels } from '../../test/registerPanels';
import { LoadingComponent } from '../core/boot/LoadingComponent';
import { Main } from '../core/boot/Main';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { UpdateEvent } from '../core/CoreEvents';
import { MvcEventDispatcher } from '../core/mvc/MvcEventDispatcher';
import { takePush } from '../core/net/earlyPushes';
import { LoginData } from '../core/net/LoginData';
import { CreateRoleEvent, GetMainServiceEvent, GetSignEvent, LoginEvent } from '../core/net/LoginEvents';
import { openFile } from '../core/tables/dataFiles';
import { forgetAll } from '../core/util/only';
import { clock, Stage } from '../engine';
import { CountryData } from '../guild/CountryData';
import { RoleData } from '../heroes/RoleData';
import { GuideData } from '../mainscreen/guide/GuideData';
import { MovieClip } from '../ui/anim/MovieClip';
import { Alert } from '../ui/dialogs/Alert';
import { CheckLoginCommand, GetSignCommand } from './accountCheck';
import { CreateRole } from './character/CreateRoleScene';
import { CreateRoleCommand, type EnterReply, LoginCommand } from './character/enterGame';
import { GetMainServiceCommand } from './serverList';

// `enterGame` calls `loadXml` for files 2 and 3 outside account mode, so both are opened here with
// empty tables.
for (const file of [2, 3]) openFile(file, '<root><tables/></root>');

/**
 * Gets the URL and the decoded form of each web request.
 */
const asked = vi.fn();
const toHost = vi.fn();
/**
 * Records both the connection to a server, with its URL, and each command sent over it, with its
 * data.
 */
const sent = vi.fn();
const dialog = vi.fn();
const scenes: string[] = [];

beforeEach(() => {
  forgetAll();
  // Has to come before the spies below, because a reset afterwards would take their
  // implementations away again.
  vi.resetAllMocks();
  useTables();
  // The token holds characters that have a meaning of their own in a form, so a missing or doubled
  // encoding shows up.
  Main.loginVars = { pf: 20002, token: 'a+b&c=d %' };
  Common.stage = new Stage();
  scenes.length = 0;
  Common.scene = {
    nowSceneId: '',
    lastSceneId: '',
    // Notes the id but leaves `nowSceneId` empty. So the code under test never finds the scene it
    // wants to open already there.
    showScene: (id) => scenes.push(id),
    hideNowScene() {},
    showNowScene() {},
    showLastScene() {},
  };
  // Every setting except the account service's address is undefined.
  vi.spyOn(Common.config, 'getConfig').mockImplementation((key) =>
    key === 'mainServer' ? ('https://account/' as never) : undefined,
  );
  vi.spyOn(Common.service, 'connectByURL').mockImplementation(sent);
  vi.spyOn(Common.service, 'request').mockImplementation(({ command, sendData }) => sent(command, sendData));
  vi.spyOn(Alert.prototype, 'show').mockImplementation(dialog);
  registerPanels({ Alert: { instance: { show: dialog } } });
  // One mock serves all hooks, so the name of the hook goes in front of its argument.
  for (const hook of ['uprole', 'createRole', 'loginWithServerId', 'createRoleLog', 'loginRole'])
    vi.stubGlobal(hook, (arg: unknown) => toHost(hook, arg));
});

/**
 * Text is returned as it stands, which allows answers that are not JSON. Anything else is encoded
 * first.
 */
function answer(body: unknown, status = 200): void {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  vi.stubGlobal('fetch', (url: string, request: RequestInit) => {
    // Turns the form back into fields, so that the tests compare values and not their encoding.
    asked(url, Object.fromEntries(new URLSearchParams(String(request.body))));
    // A `Response` made by hand has an empty, read-only `url`. It is defined anew here because the
    // error message in `http.ts` is built from it.
    return Promise.resolve(Object.defineProperty(new Response(text, { status }), 'url', { value: url }));
  });
}

/**
 * A timer fires after the promise steps that are already waiting, so the mocked answers have been
 * worked through by then.
 */
const settled = () => new Promise((done) => setTimeout(done));

describe('the list of servers', () => {
  const servers = (count: number, closed: (id: number) => boolean = () => false) =>
    Array.from({ length: count }, (_, i) => {
      // The newest server comes first: `servers(17)` runs from 17 down to 1.
      const id = count - i;
      // The port contains the id, so a URL shows which server was chosen.
      return { id, state: closed(id) ? 0 : 1, ip: '10.0.0.1', port: 8000 + id };
    });

  // Each row gives the answer, the id of the server chosen and where the player ends up. In these
  // rows the client connects by itself if the player has no last server and an open one exists.
  // With ids above 15 closed, that is 15.
  test.each([
    ['never played: the newest server', { server_list: servers(17) }, 17, 'connected'],
    ['the newest is closed', { server_list: servers(17, (id) => id > 15) }, 15, 'connected'],
    ['all are closed', { server_list: servers(3, () => true) }, 1, 'login screen'],
    [
      'played before: the last server',
      { server_list: servers(17), last_server_list: '5;9' },
      5,
      'login screen',
    ],
    [
      'ids that come as text',
      { server_list: [{ id: '5' }, { id: '12' }], last_server_list: '5' },
      5,
      'login screen',
    ],
    [
      'played on one server, given as a number',
      { server_list: servers(17), last_server_list: 5 },
      5,
      'login screen',
    ],
    [
      'a list with a gap',
      { server_list: [null, ...servers(17)], last_server_list: [5, 9] },
      5,
      'login screen',
    ],
    ['the last server is gone', { server_list: servers(17), last_server_list: '99' }, 17, 'login screen'],
    ['no servers', { server_list: [] }, undefined, 'dialog'],
    ['an unreadable answer', '<html>', undefined, 'dialog'],
  ])('%s', async (_, reply, chosen, end) => {
    answer(reply);
    new GetMainServiceCommand().execute();
    await settled();
    const login = LoginData.instance;
    expect(login.curVo?.id).toBe(chosen);
    // Exactly one of the three outcomes has to happen, and once. 'login screen', for example,
    // expects 0, 1 and 0.
    expect([sent.mock.calls.length, scenes.length, dialog.mock.calls.length]).toEqual(
      ['connected', 'login screen', 'dialog'].map((one) => (one === end ? 1 : 0)),
    );
    if (end === 'connected') expect(sent).toHaveBeenCalledWith(`ws://10.0.0.1:${8000 + chosen!}/websocket`);
  });

  test('is asked for once, as soon as the phone app has a player', async () => {
    answer({ server_list: servers(17), last_server_list: '5' });
    // There is no token yet, so the first attempt must not send a request.
    Main.loginVars = { pf: 20002 };
    new GetMainServiceCommand().execute();
    expect(asked).not.toHaveBeenCalled();
    const core = MvcEventDispatcher.getInstance(Constants.CORE);
    const ask = () => new GetMainServiceCommand().execute();
    // Runs the command on its event, because the test does not register the feature's commands.
    core.on(GetMainServiceEvent.EVENT_ID, ask);
    Main.loginVars.token = 't';
    Main.ondraLoginPanel(1);
    await settled();
    // The app may report the player twice. The second report must not lead to a second request.
    Main.ondraLoginPanel(1);
    core.off(GetMainServiceEvent.EVENT_ID, ask);
    expect(asked.mock.calls).toEqual([['https://account/openapi/zones/1/20002', { openid: '', token: 't' }]]);
  });

  test('is asked for anew when the next player logs in on the same page, under their own name', async () => {
    answer({ server_list: servers(17), last_server_list: '5' });
    Main.loginVars = { pf: Main.PF_TARN_PLUME };
    for (const open_id of ['anna', 'berta']) {
      // The record stays the same for both players, so Anna's `openid` is still in it when Berta
      // arrives. The request must go by the new `open_id` and replace the old value.
      Main.loginVars.open_id = open_id;
      new GetMainServiceCommand().execute();
      await settled();
      expect([asked.mock.lastCall![1], Main.loginVars.openid]).toEqual([{ openid: open_id }, open_id]);
    }
  });

  test('has eight servers a page, the newest page first, and calls servers without a name by their number', async () => {
    answer({ server_list: servers(20), last_server_list: '5;9;77' });
    new GetMainServiceCommand().execute();
    await settled();
    const login = LoginData.instance;
    const page = (idx: number) => {
      // The list is built for the page that `nowIdx` names at the time of the call, so the index
      // is set first.
      login.nowIdx = idx;
      login.setServiceList();
      return login.list;
    };
    // Page 0 holds the servers played on last. Twenty servers at eight a page make three more, and
    // page 3 has the remaining 17 to 20.
    expect(login.areaArray).toEqual([0, 3, 2, 1]);
    expect([page(0), page(3), page(1)]).toEqual([
      ['5', '9', '77'],
      [17, 18, 19, 20],
      [1, 2, 3, 4, 5, 6, 7, 8],
    ]);
    // The answer names no server. Number 20 therefore falls back to 's20', and an id given as text
    // finds its server too.
    expect([login.getServer('5')?.name, login.getServer(20)?.name]).toEqual(['定军山下', 's20']);
  });

  test('a token reaches the account service unchanged', async () => {
    answer({ server_list: servers(1) });
    new GetMainServiceCommand().execute();
    new CheckLoginCommand().execute();
    await settled();
    // Sent without encoding, the '+' would come back as a space and the '&' would split the token
    // into two fields.
    expect(asked.mock.calls.slice(0, 2)).toEqual([
      ['https://account/openapi/zones/1/20002', { openid: '', token: 'a+b&c=d %' }],
      ['https://account/openapi/user_info/20002/', { token: 'a+b&c=d %' }],
    ]);
  });
});

test('the account check stores the account, and what the portal offers it', async () => {
  Main.loginVars = { pf: 311, token: 't', focus: 1, verify: 0 };
  // Written as text because `__proto__` in an object literal would set the prototype and be lost
  // in `JSON.stringify`. `JSON.parse` makes it an ordinary field.
  answer('{"uid": "u7", "usertype": 1, "__proto__": {"isAdmin": true}}');
  new CheckLoginCommand().execute();
  await settled();
  expect(Main.loginVars).toMatchObject({ openid: 'u7', open_id: 'u7' });
  expect(Main.loginVars.isAdmin).toBeUndefined();
  expect(Main.gameSettingData).toMatchObject({ is_focus: 2, is_share: 1, is_realverify: 1 });
});

test('the account check waits for the player, and only the last check counts', async () => {
  Main.loginVars = { pf: Main.PF_JP };
  answer({});
  new CheckLoginCommand().execute();
  expect(asked).not.toHaveBeenCalled();

  Main.loginVars.token = 'old';
  // Not awaited, so that the next check starts while this one is still open.
  new CheckLoginCommand().execute();
  answer({ openid: 'u7' });
  Main.loginVars.token = 'new';
  new CheckLoginCommand().execute();
  await settled();
  // Both requests have gone out, but the empty answer to the first must neither raise a dialog nor
  // replace the account.
  expect([asked.mock.calls.length, dialog.mock.calls.length, Main.loginVars.openid]).toEqual([2, 0, 'u7']);
});

test('a report is signed with all its fields except `new`, which only the client needs', async () => {
  answer({ sign: 's', timestamp: 5 });
  new GetSignCommand().execute(new GetSignEvent({ rolename: '张&三', level: 3, new: false }));
  await settled();
  const [[url]] = asked.mock.calls as [[string]];
  // The '&' in the name has to be encoded, or it would end the field. For these characters
  // `encodeURIComponent` gives the same result as `URLSearchParams`.
  expect(url).toBe(`https://account/openapi/get_sign/20002/?rolename=${encodeURIComponent('张&三')}&level=3`);
  expect(toHost).toHaveBeenCalledWith('loginRole', { rolename: '张&三', level: 3, sign: 's', timestamp: 5 });
});

test('when a service fails, the console names the service but not the account', async () => {
  const said = vi.spyOn(console, 'log').mockImplementation(() => {});
  answer('', 500);
  // The channel id becomes part of the query, which the message must leave out.
  new GetSignCommand().execute(new GetSignEvent({ channelid: 'secret' }));
  await settled();
  expect(String(said.mock.lastCall?.[1])).toBe('Error: https://account/openapi/get_sign/20002/: 500');
});

describe('entering the game', () => {
  // The least that counts as an existing character: `done` enters the game because `pid` is set.
  // Fields in `more` take precedence.
  const role = (more: object) =>
    ({ pid: 7, nickname: '赵云', level: 3, dungeonId: 1, gold: 5, vip: 0, ...more }) as EnterReply;

  test('takes over the fields that the server sends, but never overwrites methods', () => {
    const { on, addHero } = RoleData.instance;
    // `on` and `addHero` are methods of the record, and parsing keeps `__proto__` as a field of
    // its own. `copyData` has to skip all three.
    const resData = JSON.parse(
      '{"gold": 9, "stones": 4, "devote": 3, "loginDay": 8, "on": 1, "addHero": 0, "__proto__": {"vip": 9}}',
    );
    new LoginCommand().done(role({ resData, msid: 2 }));
    const player = RoleData.instance;
    // `resData` is copied after the named fields, so its gold of 9 replaces the 5. The 9 for `vip`
    // sits under `__proto__` and must have no effect.
    expect(player).toMatchObject({ pid: 7, nickName: '赵云', gold: 9, stones: 4, vip: 0 });
    expect([player.on, player.addHero, player instanceof RoleData]).toEqual([on, addHero, true]);
    expect(CountryData.instance).toMatchObject({ devote: 3, msid: 2 });
  });

  test('sets to 0 what the server leaves out, also after a richer player', () => {
    new LoginCommand().done(role({ vip: 12, heroSoul: 80, titleId: 3 }));
    // `copyData` passes over undefined values, so the 12 of the first player would stay if
    // `beginAnew` did not start from fresh data.
    new LoginCommand().done(role({ pid: 8, vip: undefined }));
    expect(RoleData.instance).toMatchObject({ pid: 8, vip: 0, hero_soul: 0, titleId: 0, dragon_coin: 0 });
  });

  test('holds pushes back until the player has entered, but not a kick', () => {
    const heard: string[] = [];
    const take = ({ command, data }: UpdateEvent) => {
      heard.push(command);
      Object.assign(RoleData.instance, data);
    };
    const core = MvcEventDispatcher.getInstance(Constants.CORE).on(UpdateEvent.EVENT_ID, take);
    // This push comes before the login and has to wait, while 1003 goes through at once.
    takePush(6024, { iron: 4 });
    takePush(1003, {});
    expect(heard).toEqual(['1003']);
    new LoginCommand().done(role({ iron: 1 }));
    takePush(6002, {});
    // The held push is delivered at the end of `enterGame`, after the role has been stored. So its
    // iron of 4 replaces the 1 from the login, and it is heard before 6002.
    expect([heard, RoleData.instance.iron]).toEqual([['1003', '6024', '6002'], 4]);
    core.off(UpdateEvent.EVENT_ID, take);
  });

  // The columns are the state, `is_new`, the argument of `uprole` and the hooks for a new
  // character. The state may come as a number or as text, and a missing one counts as a returning
  // player.
  test.each([
    [0, 1, 1, ['createRoleLog', 'createRole']],
    ['0', 1, 1, ['createRoleLog', 'createRole']],
    [1, 0, 2, []],
    [undefined, 0, 2, []],
  ])('state %s tells the phone app whether the player is new', (state, isNew, uprole, hooks) => {
    new LoginCommand().done({ ...role({}), state });
    expect(Main.loginVars.is_new).toBe(isNew);
    expect(toHost).toHaveBeenCalledWith('uprole', uprole);
    const told = toHost.mock.calls.map(([hook]) => hook);
    expect(told.filter((hook) => /^createRole/.test(hook))).toEqual(hooks);
    expect(scenes).toEqual(['2']);
  });

  // The group goes on while its last step is above 0 and below 7. So 6 resumes group 101, and 7
  // means that it is finished.
  test.each([
    [6, 101],
    [7, 0],
    [0, 0],
  ])('with the first tutorial done up to step %i, goes on with group %i', (step, group) => {
    new LoginCommand().done(role({ guide: { 101: step } }));
    expect(GuideData.instance.guideId).toBe(group);
  });

  test.each([true, false])('loads the tutorial only if the player still needs it (over: %s)', (over) => {
    const load = vi.spyOn(Common.loadManager, 'loadGroup');
    // Calls back at once, so the whole chain of groups up to the main screen runs within `done`.
    load.mockImplementation((_name, done) => done?.call(undefined as never));
    vi.spyOn(GuideData.instance, 'isEnd').mockReturnValue(over);
    new LoginCommand().done(role({}));
    expect(load.mock.calls.some(([group]) => group === 'guide')).toBe(!over);
    expect(scenes).toEqual(['2']);
  });

  test('lets a player who is turned away try again, wherever they are', () => {
    const login = LoginData.instance;
    // The second argument marks a real refusal. Without it the command would merely end the
    // spinner and leave the player where they are.
    new LoginCommand().refused(new LoginEvent(), {});
    expect([scenes, login.loginBtnChange]).toEqual([['1'], 1]);
    expect(LoadingComponent.instance.parent).toBeNull();
  });

  test('leads back to the login if that has expired while the player creates a character, but not if the name is refused', () => {
    const event = new CreateRoleEvent('赵云', 0);
    // A refused name leaves the player on the screen to try another. Only 1002, the expired login,
    // leads away from it.
    new CreateRoleCommand().refused(event, { errorCode: 1004 });
    expect(scenes).toEqual([]);
    new CreateRoleCommand().refused(event, { errorCode: 1002 });
    expect(scenes).toEqual(['1']);
  });

  test('shows a spinner while the login has no answer, and lets the player try again after a while', () => {
    new LoginCommand().execute(new LoginEvent());
    expect(LoadingComponent.instance.parent).not.toBeNull();
    // Moves the engine's clock on by exactly `LONGEST_WAIT`, so the limit runs out without real
    // waiting.
    clock.run(20_000);
    expect([scenes, LoadingComponent.instance.parent]).toEqual([['1'], null]);
  });

  test("keeps the server's token while the player creates a character", () => {
    // Without a `pid` the player has no character yet. The token must be stored all the same,
    // because `CreateRoleCommand` sends it along.
    new LoginCommand().done({ state: 0, resData: { token: 't' } as object });
    expect([scenes, RoleData.instance.token]).toEqual([['4'], 't']);
  });

  test('sends all that is known of the account with the login', () => {
    LoginData.instance.curVo = { id: 12 };
    new LoginCommand().execute(new LoginEvent());
    // `sid` is the id of the chosen server, and `date` carries the whole login record.
    expect(sent.mock.calls[0]?.slice(0, 2)).toEqual([
      1000,
      { openid: undefined, pf: 20002, sid: 12, date: Main.loginVars },
    ]);
  });

  test('shows the figures to choose from in front of their room', () => {
    const scene = Common.stage.addChild(new CreateRole());
    // The glow is a `FrameMovieClip` and is not among the two clips expected here.
    const figures = scene.children.filter((child) => child instanceof MovieClip);
    expect(figures).toHaveLength(2);
    // Children with a higher index are drawn later, so a figure below the background's index would
    // be hidden by it.
    for (const figure of figures) expect(scene.indexOf(figure)).toBeGreaterThan(scene.indexOf(scene.bg));
  });
});
