/*
 * Runs SocketService, its outbox and the commands above it against a fake WebSocket, with no
 * network and no real waiting. The tests send requests, read the tokens back out of the recorded
 * frames, and answer with frames built by `replyFrame`. Two clocks matter: `now` is what
 * `performance.now` returns and decides about repeats and pauses, while `clock.run` fires the
 * reconnect timers and leaves `now` alone. LoginData, Common and the session storage outlive a
 * test, so `beforeEach` resets what decides between a new login, a resumed session and a message
 * to the player.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { replyFrame, State } from '../../../sandbox/server/wire';
import { registerPanels } from '../../../test/registerPanels';
import { install } from '../../app/install';
import { clock } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { GuidePanel1 } from '../../mainscreen/guide/GuidePanel1';
import { Channel } from '../boot/Channel';
import { endGame } from '../boot/verdict';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { TimeInfoEvent } from '../CoreEvents';
import { mvcEvent } from '../mvc/MvcEvent';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { LoginData } from './LoginData';
import { type CommandNumber, RmList } from './RmList';
import { ServerCommand } from './ServerCommand';
import { SocketService } from './SocketService';

/** A socket whose events the test triggers. */
class FakeSocket {
  static last: FakeSocket;
  readonly OPEN = 1;
  readyState = 0;
  sent: Uint8Array[] = [];
  onopen = () => {};
  onmessage = (_event: { data: ArrayBuffer }) => {};
  onclose = () => {};
  onerror = () => {};

  constructor(readonly url: string) {
    FakeSocket.last = this;
  }
  send(frame: Uint8Array) {
    this.sent.push(frame);
  }
  /**
   * Only changes the state; `onclose` is left to `lose`. So a test can see whether the client
   * treats the connection as lost without waiting for the event.
   */
  close() {
    this.readyState = 3;
  }

  open() {
    this.readyState = 1;
    this.onopen();
  }
  lose() {
    this.readyState = 3;
    this.onclose();
  }
  /**
   * Joins the frames into one message. The copy gives `data` an ArrayBuffer of its own with
   * exactly these bytes; a Buffer may be a view into a larger shared one.
   */
  receive(...frames: Buffer[]) {
    const data = Uint8Array.from(Buffer.concat(frames)).buffer;
    this.onmessage({ data });
  }
  /**
   * In a sent frame the token is at byte 4, the command number at byte 8 and the JSON payload from
   * byte 10.
   */
  get commands() {
    return this.sent.map((frame) => Buffer.from(frame).readInt16BE(8));
  }
}

const reply = (token: number, state: State, data?: unknown, command: number = RmList.WAR_TIME) =>
  replyFrame({ token, command, state, data }, 1000);

let now = 0;
let refresh: MockInstance;
const showScene = vi.fn();
const networkLost = { show: vi.fn(), destroy: vi.fn() };

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  refresh = vi.spyOn(Common, 'refresh').mockImplementation(() => {});
  install();
  Common.scene.showScene = showScene;
  registerPanels({ Alert2: { instance: networkLost } });
  // With `duanxianNum` at 0 the next loss calls `Common.refresh`; from 1 on it starts the
  // one-second timer. Clearing the session storage makes a loss on the way into the game count as
  // the first.
  const session = { duanxianNum: 0, isInGame: false, mustLogIn: false, url: 'ws://game/websocket' };
  Object.assign(LoginData.instance, session);
  sessionStorage.clear();
});

afterEach(() => {
  vi.restoreAllMocks();
  showScene.mockReset();
  networkLost.show.mockReset();
});

function connect(): FakeSocket {
  now += 1000;
  Common.service.connectByURL('ws://game/websocket');
  FakeSocket.last.open();
  return FakeSocket.last;
}

/** Sends a request and returns its token. */
function send(
  callback?: (ok: boolean, data?: unknown) => void,
  command: CommandNumber = RmList.WAR_TIME,
): number {
  // 200 ms is more than the outbox's pause of 160, so an equal request is no repeat and is written
  // during the call. That makes the last recorded frame this request's own.
  now += 200;
  Common.service.send(command, {}, callback);
  return Buffer.from(FakeSocket.last.sent.at(-1) ?? []).readInt32BE(4);
}

test('requests before the first connection are dropped, and so are repeats within 160 ms, even under another name', () => {
  Common.service.send(RmList.WAR_TIME);
  const socket = connect();
  const { service } = Common;
  service.send(RmList.WAR_LIMITHDQUERY);
  now += 100;
  service.send(RmList.WAR_GOODLUCKCHOUJTWO);
  service.send(RmList.WAR_TIME);
  // Now exactly 160 ms have passed since the first request. The dropped one was not noted as a
  // wish, so it doesn't prolong the pause.
  now += 60;
  service.send(RmList.WAR_GOODLUCKCHOUJTWO);
  expect(socket.commands).toEqual([4362, 2250, 4362]);
});

test('answers find their requests by token, in any order; pushes and ignored frames find none', () => {
  const socket = connect();
  const heard: unknown[] = [];
  const first = send((ok, data) => heard.push(['first', ok, data]));
  const second = send((ok, data) => heard.push(['second', ok, data]));
  // An ignored request stays in the outbox's list, so the late refusal still finds the first
  // sender. The second sender's entry goes with its first answer, so the 8 reaches nobody.
  socket.receive(
    reply(first, State.push, 'news'),
    reply(first, State.ignored),
    reply(second, State.success, 7),
    reply(second, State.success, 8),
    reply(first, State.refused, { errorCode: 3 }),
  );
  expect(heard).toEqual([
    ['second', true, 7],
    ['first', false, { errorCode: 3 }],
  ]);
});

test("the player reads why their own request was refused, but not why one of the client's was", () => {
  const socket = connect();
  const addCode = vi.fn();
  registerPanels({ ErrorCode: { instance: { addCode } } });
  let unasked = 0;
  // The refusal arrives after `quietly` has returned, so the mark must have been stored with the
  // request when it was sent.
  Common.service.quietly(() => {
    unasked = send();
  });
  const asked = send();
  socket.receive(
    reply(unasked, State.refused, { errorCode: 3 }),
    reply(asked, State.refused, { errorCode: 4 }),
  );
  expect(addCode.mock.calls.map(([code]) => code)).toEqual([4]);
});

test('answers reach their requests wherever the network cuts the stream', () => {
  const socket = connect();
  const long = 'compressed '.repeat(100);
  // `length` starts at 2 only to let the loop begin; the first round sets the real size, and then
  // every cut from 1 to `length - 1` is tried. The second answer is `at` itself, so that one from
  // an earlier round can't pass.
  for (let at = 1, length = 2; at < length; at++) {
    const heard: unknown[] = [];
    const tokens = [1, 2].map(() => send((_ok, data) => heard.push(data)));
    const frames = [reply(tokens[0]!, State.success, long), reply(tokens[1]!, State.success, at)];
    const stream = Buffer.concat(frames);
    length = stream.length;
    socket.receive(stream.subarray(0, at));
    socket.receive(stream.subarray(at));
    if (heard[0] !== long || heard[1] !== at) expect.fail(`cut at ${at}: ${heard}`);
  }
});

test('a callback has its sender as `this`, and gets the payload that was sent', () => {
  const socket = connect();
  const sender = {
    result(ok: boolean, _data: unknown, request: { sendData: unknown }) {
      expect([this, ok, request.sendData]).toEqual([sender, true, { id: 5 }]);
    },
  };
  const result = vi.spyOn(sender, 'result');
  Common.service.send(RmList.WAR_SHOP, { id: 5 }, sender.result, sender);
  const token = Buffer.from(socket.sent[0]!).readInt32BE(4);
  socket.receive(reply(token, State.success, 1, RmList.WAR_SHOP));
  expect(result).toHaveBeenCalledOnce();
});

class LockEvent extends mvcEvent('test.LockEvent') {
  /**
   * The id is a field and not event data, which is why LockCommand needs its own `payload`.
   */
  constructor(readonly id: number) {
    super();
  }
}

class LockCommand extends ServerCommand<LockEvent, string> {
  static heard: unknown[] = [];
  command = RmList.WAR_SHOPEXCHANGE;
  override payload({ id }: LockEvent) {
    return { id };
  }
  done(reply: string, { id }: LockEvent) {
    LockCommand.heard.push([id, reply]);
  }
  override refused({ id }: LockEvent) {
    LockCommand.heard.push([id, 'undone']);
  }
}

test('a command gets its event with the answer; a refusal, an unreadable answer and a loss call `refused`', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const socket = connect();
  const ask = (id: number) => {
    now += 200;
    new LockCommand().execute(new LockEvent(id));
    return Buffer.from(socket.sent.at(-1)!).readInt32BE(4);
  };
  const [first, second, third] = [ask(1), ask(2), ask(3)];
  const unreadable = reply(third, State.success, 'x', RmList.WAR_SHOPEXCHANGE);
  // This spoils the body but not the head, so the token can still be read and the request given
  // up.
  unreadable.write('?', 12);
  socket.receive(
    reply(second, State.success, 'sword', RmList.WAR_SHOPEXCHANGE),
    reply(first, State.refused, { errorCode: 3 }, RmList.WAR_SHOPEXCHANGE),
    unreadable,
  );
  expect(Common.service.isWaiting(RmList.WAR_SHOPEXCHANGE)).toBe(false);
  ask(4);
  expect(Common.service.isWaiting(RmList.WAR_SHOPEXCHANGE)).toBe(true);
  socket.lose();
  // The socket is closed, so `lost` runs at once and nothing is sent. The token that `ask` returns
  // here is still that of request 4.
  ask(5);
  expect(Common.service.isWaiting(RmList.WAR_SHOPEXCHANGE)).toBe(false);
  expect(LockCommand.heard).toEqual([[2, 'sword'], ...[1, 3, 4, 5].map((id) => [id, 'undone'])]);
});

test('a bad frame, or an error in a command, does not hold up the frames behind it', () => {
  const socket = connect();
  const report = vi.spyOn(clock, 'onError').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const done = vi.fn();
  const broken = send(() => {
    throw new Error('in a command');
  });
  const good = send(done);
  const noJson = reply(good, State.success, 'x');
  noJson.write('?', 12);
  // The unreadable frame carries the token of `good` and marks that request as ignored. Its proper
  // answer, two frames later, must still find it.
  socket.receive(noJson, reply(broken, State.success), reply(good, State.success));
  expect(report).toHaveBeenCalledOnce();
  expect(done).toHaveBeenCalledOnce();
});

test('a new connection forgets the requests of the old one, and sends its greeting first', () => {
  connect();
  const lost = vi.fn();
  const token = send(lost);
  const greet = () => send(undefined, RmList.CMD_LOGIN);
  SocketService.connectFun = greet;
  const socket = connect();
  socket.receive(reply(token, State.success));
  expect(socket.commands).toEqual([RmList.CMD_LOGIN]);
  SocketService.connectFun = greet;
  expect(connect().commands).toEqual([RmList.CMD_LOGIN]);
  expect(lost).not.toHaveBeenCalled();
});

test("before entering the game, the player is told if the server can't be reached, or if the connection is lost twice", () => {
  const login = LoginData.instance;
  Common.service.connectByURL('ws://game/websocket');
  // No `onopen` came before, so this is a failed attempt and not a loss. As `isDisconnect` is
  // false, the player is told and nothing is retried.
  FakeSocket.last.onerror();
  expect(networkLost.show).toHaveBeenCalledOnce();
  expect(refresh).not.toHaveBeenCalled();

  connect().lose();
  expect([showScene.mock.calls, login.isDisconnect]).toEqual([[], true]);
  expect(refresh).toHaveBeenCalledOnce();
  // As if the page had been reloaded in between.
  LoginData.instance.duanxianNum = 0;
  connect().lose();
  expect([refresh.mock.calls.length, networkLost.show.mock.calls.length]).toEqual([1, 2]);
  // `arrived` removes the stored loss, so the next one counts as the first again. `duanxianNum` is
  // still 0, because the second loss ended in the message before it was counted; that is why
  // `refresh` runs.
  SocketService.arrived();
  connect().lose();
  expect(refresh).toHaveBeenCalledTimes(2);
  connect();
});

test('after a loss that needs a new login, each connection asks for one until it succeeds', () => {
  refresh.mockRestore();
  Channel.loginVars = { pf: Channel.PF_VESK };
  const login = LoginData.instance;
  login.curVo = { id: 5 };
  LoginData.instance.isInGame = true;
  connect().lose();
  const greeting = () => {
    FakeSocket.last.open();
    const [sent] = FakeSocket.last.sent;
    return [FakeSocket.last.commands, JSON.parse(Buffer.from(sent!).toString('utf8', 10)).sid];
  };
  FakeSocket.last.onerror(); // no network yet
  for (let tries = 0; tries < 2; tries++) {
    clock.run(1100);
    expect(greeting()).toEqual([[RmList.CMD_LOGIN], 5]);
    FakeSocket.last.lose();
  }
  // The login has succeeded. After the next loss the client takes up its session.
  login.mustLogIn = false;
  SocketService.arrived();
  // The timer has been running since the last loss. What to send is decided only when the new
  // socket opens, so `mustLogIn` may change until then.
  clock.run(1100);
  expect(greeting()).toEqual([[RmList.CHONGXING_LOGIN], undefined]);
  Channel.loginVars = {};
});

test('the first lost connection leads to a new login; after the next one the client tries each second to resume the session', () => {
  const login = LoginData.instance;
  Object.assign(login, { isInGame: true, reconntionToken: 'secret' });

  connect().lose();
  expect(showScene).toHaveBeenCalledWith('2');
  expect(refresh).toHaveBeenCalledOnce();

  const second = connect();
  const lesson = Common.stage.addChild(GuidePanel1.instance);
  second.lose();
  expect(lesson.parent).toBeNull();
  clock.run(900);
  expect(FakeSocket.last).toBe(second);
  clock.run(200);
  const failed = FakeSocket.last;
  expect(failed).not.toBe(second);
  failed.onerror(); // no connection yet
  clock.run(1100);
  const back = FakeSocket.last;
  expect(back).not.toBe(failed);
  now += 200;
  back.open();

  expect(Buffer.from(back.sent[0]!).toString('utf8', 10)).toBe('{"reconntionToken":"secret"}');
  // Counted up by the first loss, the second loss and the failed attempt: 0, 1, 2, 3. The resumed
  // session sets it back to 0.
  expect(login.duanxianNum).toBe(3);
  const token = Buffer.from(back.sent[0]!).readInt32BE(4);
  const offered = GuideData.instance.update1;
  back.receive(reply(token, State.success, { pid: '7', level: 30 }, RmList.CHONGXING_LOGIN));
  expect([login.duanxianNum, RoleData.instance.level]).toEqual([0, 30]);
  expect(GuideData.instance.update1).toBe(offered + 1);
  expect(refresh).toHaveBeenCalledOnce();
});

test('a loss during a battle ends in a new login, because only that tells what the battle has brought', () => {
  Object.assign(LoginData.instance, { duanxianNum: 1, isInGame: true });
  Object.assign(Common.scene, { nowSceneId: Constants.SCENE_ID_WAR });
  connect().lose();
  // The battle scene is gone before the client reconnects, so the need for a login must have been
  // noted at the time of the loss.
  Object.assign(Common.scene, { nowSceneId: '' });
  clock.run(1100);
  FakeSocket.last.open();
  expect(FakeSocket.last.commands).toEqual([RmList.CMD_LOGIN]);
});

test('a loss in the background waits for the return; after a kick or its own close the client stays away', () => {
  LoginData.instance.isInGame = true;
  Common.active = false;
  connect().lose();
  expect(refresh).not.toHaveBeenCalled();
  Common.active = true;
  SocketService.toReconnect();
  expect(refresh).toHaveBeenCalledOnce();

  const closed = connect();
  Common.service.close();
  // `close` has set `isAutoClose` to false, so this event is no loss. Handling it sets the flag
  // back to true for the next connection.
  closed.lose();
  const kicked = connect();
  kicked.receive(reply(0, State.push, undefined, 1003));
  kicked.lose();
  SocketService.connectFun = undefined;
  expect(refresh).toHaveBeenCalledOnce();
  expect(showScene).toHaveBeenCalledOnce();
  expect(LoginData.instance.isDisconnect).toBe(true);
});

test('a player who is thrown out while the client connects is not logged in', () => {
  const greet = vi.fn();
  SocketService.connectUrl(greet);
  endGame('time is up');
  FakeSocket.last.open();
  const last = FakeSocket.last;
  SocketService.connectUrl(greet);
  expect([greet.mock.calls, FakeSocket.last]).toEqual([[], last]);
  LoginData.instance.needRelogin = false;
  // The greeting was never used up and would otherwise run at the next test's connection.
  SocketService.connectFun = undefined;
});

test('a connection without answers counts as lost, even if the socket reports nothing', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  LoginData.instance.isInGame = true;
  const socket = connect();
  const askClock = (times: number) => {
    for (let i = 0; i < times; i++) {
      now += 6000;
      dispatch(new TimeInfoEvent());
    }
  };
  // `checkLine` counts the open questions before a new one is added. It finds 0 to 4 in these five
  // rounds, so the limit of 5 is first met in the sixth.
  askClock(5);
  expect([socket.readyState, socket.commands.length]).toEqual([1, 5]);
  askClock(1);
  expect([socket.readyState, refresh.mock.calls.length]).toEqual([3, 1]);
});

test('an impossible frame length closes the connection, and the client reconnects', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  LoginData.instance.duanxianNum = 1;
  const socket = connect();
  // The first four bytes announce a length of 3, too short for a token and a command number.
  socket.receive(Buffer.from([0, 0, 0, 3, 1, 2, 3]));
  expect(socket.readyState).toBe(3);
  clock.run(1100);
  expect(FakeSocket.last).not.toBe(socket);
  const done = vi.fn();
  FakeSocket.last.open();
  FakeSocket.last.receive(reply(send(done), State.success));
  expect(done).toHaveBeenCalledOnce();
});
