import { after, cancel, clock } from '../../engine';
import { Channel } from '../boot/Channel';
import { LoadingComponent } from '../boot/LoadingComponent';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { LoginChlianEvent, SocketDataProcessEvent } from '../CoreEvents';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { panel } from '../panels';
import { isAccountMode } from '../tables/loadXml';
import { sessionMemory } from '../util/storage';
import { forgetEarlyPushes } from './earlyPushes';
import { type Frame, FrameReader, FrameState, readFrame, readHead } from './frames';
import { interrupt } from './interrupt';
import { LoginData } from './LoginData';
import { LoginEvent } from './LoginEvents';
import { Outbox, type Reply, type Request } from './Outbox';
import { type CommandNumber, RmList } from './RmList';
import { LoginErrorCommand } from './sessionCommands';

const RECONNECT_AFTER = 1000;

/** Session storage: the connection was lost before the player was in the game. */
const LOST_ON_THE_WAY = 'lostOnTheWay';

/** By then half a minute has passed without a word. */
const MOST_UNANSWERED = 5;

/** After so many attempts the player is told that the network is gone. The attempts go on. */
const MANY_ATTEMPTS = 10;

/** The connection to the game server: sends requests, finds the sender of each answer, and comes back when lost. */
export class SocketService {
  /** Runs once, at the next successful connection. */
  static connectFun: (() => void) | undefined;
  /** When each command was last sent. */
  static readonly cdtimeList = new Map<number, number>();
  /** Connections made again since the player was last in the game, or told that the network is gone. */
  static reconnects = 0;

  private static _token = 0;
  private static current: SocketService | undefined;

  /** Ask for it at each use: after an error another object takes its place. */
  static getInstance(): SocketService {
    SocketService.current ??= new SocketService();
    return SocketService.current;
  }

  /** There has been a connection. Stays true when it is lost: what is sent then is lost too. */
  connected = false;
  /** False while a close is under way that the client itself asked for. */
  isAutoClose = true;

  private socket: WebSocket | undefined;
  private reader = new FrameReader();
  /** The tokens of what no player has asked for. */
  private readonly unasked = new Set<number>();
  private isUnasked = false;
  private readonly outbox = new Outbox((frame) => this.socket?.send(frame), SocketService.cdtimeList);

  connectByURL(url: string): void {
    this.close();
    this.leave();
    this.isAutoClose = true;

    const socket = new WebSocket(url);
    socket.binaryType = 'arraybuffer';
    this.socket = socket;
    let opened = false;
    // A connection that has been left may still have something to say.
    const hear = <E>(handle: (event: E) => void) => {
      return (event: E) => {
        if (this.socket === socket) handle(event);
      };
    };
    socket.onopen = hear(() => {
      opened = true;
      this.connectHandler();
    });
    socket.onmessage = hear(({ data }: MessageEvent) => {
      if (data instanceof ArrayBuffer) this.socketDataHandler(new Uint8Array(data));
    });
    socket.onclose = hear(() => this.closeHandler());
    // An open connection that breaks is told twice, as an error and as closed. It is the latter: a loss.
    socket.onerror = hear(() => {
      if (!opened) this.ioErrorHandler();
    });
  }

  /** Ends the connection on purpose, also one that is still being made: nothing brings it back. */
  close(): void {
    const { socket } = this;
    if (socket && socket.readyState === socket.OPEN) {
      this.isAutoClose = false;
      socket.close();
    } else this.leave();
  }

  /**
   * Sends a request. Requests of one number go out one after the other, with 160 ms between them; only the same
   * once more within that time is dropped. The callback never runs for such a repeat, nor without a connection.
   */
  send<S = undefined>(command: CommandNumber, payload?: object | null, callback?: Reply<S>, self?: S): void {
    const sendData = payload ?? undefined;
    this.request({ command, sendData, callback: callback as Reply<unknown> | undefined, thisObj: self });
  }

  /** The same for who must hear more than the answer. */
  request(request: Omit<Request, 'token'>): void {
    const { socket } = this;
    const silenced = LoginData.instance.duanxianBol && request.command !== RmList.CHONGXING_LOGIN;
    if (!silenced && !this.connected) console.log('SocketService.send:还未连接');
    if (silenced || !socket || socket.readyState !== socket.OPEN) request.lost?.();
    else {
      const token = ++SocketService._token;
      if (this.isUnasked) this.unasked.add(token);
      this.outbox.add({ ...request, token });
    }
  }

  /** Sends what no player has asked for, as after a login. He does not read why it is refused, either. */
  quietly(ask: () => void): void {
    const was = this.isUnasked;
    this.isUnasked = true;
    try {
      ask();
    } finally {
      this.isUnasked = was;
    }
  }

  /** Whether an answer to such a request is still out. */
  isWaiting(...commands: CommandNumber[]): boolean {
    return this.awaited(...commands).length > 0;
  }

  /** The same, for who must know what was asked: the data of those requests, the oldest first. */
  awaited<T extends object>(...commands: CommandNumber[]): T[] {
    return this.outbox.awaited(...commands) as T[];
  }

  /**
   * Runs whenever the server's clock is asked. Where a signal reaches nothing the phone may take a quarter of an hour
   * to tell of the loss; questions without an answer tell it sooner.
   */
  checkLine(): void {
    if (this.outbox.awaited(RmList.WAR_TIME).length >= MOST_UNANSWERED) this.drop('no answers');
  }

  /** Hands an answer to the sender of its request. */
  callback(ok: boolean, data: unknown, command: number, token: number): void {
    const request = this.outbox.answered(command, token);
    request?.callback?.call(request.thisObj, ok, data, request);
  }

  /** No answer will come. */
  ignored(command: number, token: number): void {
    this.outbox.ignored(command, token);
  }

  private connectHandler(): void {
    const login = LoginData.instance;
    if (isAccountMode()) LoadingComponent.instance.state = 2;
    this.connected = true;
    console.log('服务器连接成功！');
    forgetEarlyPushes();
    LoadingComponent.instance.hide();

    const greet = SocketService.connectFun;
    SocketService.connectFun = undefined;
    greet?.();

    login.isDisconnect = false;
    LoginErrorCommand.isError = false;
    login.needRelogin = false;
    cancel(login.tid);
  }

  private socketDataHandler(bytes: Uint8Array): void {
    const { reader } = this;
    reader.add(bytes);
    for (let frame = reader.next(); frame; frame = reader.next()) {
      this.process(frame);
      // Its command has left this connection.
      if (reader !== this.reader) return;
    }
    if (reader.broken) this.drop('impossible frame length');
    else if (reader.lacks === 'length') console.log('SocketService socketDataHandler:读取字符长度失败');
    else if (reader.lacks === 'rest') console.log('SocketService socketDataHandler:传输未完成');
  }

  /** Whatever goes wrong with one frame, those behind it must get through. */
  private process(bytes: Uint8Array): void {
    let frame: Frame;
    try {
      frame = readFrame(bytes);
    } catch (error) {
      console.warn('SocketService socketDataHandler:', error);
      const { commond, token, state } = readHead(bytes);
      if (state !== FrameState.push) this.ignored(commond, token);
      return;
    }
    try {
      dispatch(new SocketDataProcessEvent(frame));
    } catch (error) {
      clock.onError(error);
    }
    const wasUnasked = this.unasked.delete(frame.token);
    if (frame.state !== FrameState.refused || wasUnasked) return;
    const { errorCode } = (frame.data?.data ?? {}) as { errorCode?: number };
    if (errorCode !== undefined) panel('ErrorCode')?.addCode(errorCode, '', true, 0xffcc00);
  }

  /** Nothing more will be heard on this connection. A new one helps. */
  private drop(why: string): void {
    console.warn('SocketService:', why);
    this.leave();
    this.closeHandler();
  }

  /** Turns away from the connection; it is not heard any more. */
  private leave(): void {
    const { socket } = this;
    this.socket = undefined;
    this.reader = new FrameReader();
    socket?.close();
    this.loseAnswers();
  }

  /** What the server did meanwhile only a login tells: a session that is taken up again does not. */
  private loseAnswers(): void {
    const login = LoginData.instance;
    // A battle counts, too, though he has not seen its end.
    const isFighting = Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
    if (this.outbox.mayHaveActed || login.mayHavePaid || isFighting) login.mustLogIn = true;
    this.outbox.clear();
  }

  private closeHandler(): void {
    console.log('socket close isAutoClose', this.isAutoClose);
    console.log('isError', LoginErrorCommand.isError);
    this.loseAnswers();
    if (this.isAutoClose) {
      LoginData.instance.isDisconnect = true;
      // After a kick, its dialog says how to go on.
      if (!LoginErrorCommand.isError) {
        // Who has not entered the game yet has no main screen.
        if (LoginData.instance.isInGame) Common.scene.showScene(Constants.SCENE_ID_MAIN);
        if (Common.active) SocketService.toReconnect();
      }
    }
    this.isAutoClose = true;
    LoginErrorCommand.isError = false;
  }

  /** No connection could be made. */
  private ioErrorHandler(): void {
    const login = LoginData.instance;
    this.destory();
    console.log('socket io error');
    if (Channel.isVeskType()) {
      login.isDisconnect = true;
      console.log('ioError', login.needRelogin);
    }
    if (!login.isDisconnect) SocketService.tellUnreachable();
    else if (Common.active) SocketService.toReconnect();
  }

  /** The server has let the player in, or back in. */
  static arrived(): void {
    sessionMemory.remove(LOST_ON_THE_WAY);
    // The attempts count anew. Only a session that was taken up again lets the next loss begin with a login.
    const login = LoginData.instance;
    login.duanxianNum = Math.min(login.duanxianNum, 1);
    SocketService.reconnects = 0;
    panel('Alert2')?.destroy();
  }

  /**
   * On the way into the game the second loss is told to the player, also when the page has loaded anew in between:
   * it would do so for ever. Where nothing is kept the first loss counts.
   */
  private static isLostAgain(): boolean {
    if (LoginData.instance.isInGame) return false;
    const again = sessionMemory.get(LOST_ON_THE_WAY) !== null;
    const isKept = sessionMemory.set(LOST_ON_THE_WAY, '1');
    return again || !isKept;
  }

  /** On the way into the game nobody tries again by himself: the player is asked. */
  private static tellUnreachable(): void {
    LoadingComponent.instance.hide();
    panel('Alert2')?.show();
  }

  /** Makes way for a new service object. */
  private destory(): void {
    cancel(LoginData.instance.tid);
    this.leave();
    SocketService.current = new SocketService();
  }

  /**
   * The way back after a loss, also when the app returns to the foreground: the first time a new login, from
   * then on a new connection each second until one holds.
   */
  static toReconnect(): void {
    const login = LoginData.instance;
    cancel(login.tid);
    if (!login.isDisconnect || login.needRelogin) return;
    console.log('网络断开，重连...');
    interrupt();
    if (SocketService.isLostAgain()) {
      SocketService.tellUnreachable();
      return;
    }
    if (login.duanxianNum === 0) Common.refresh();
    else login.tid = after(RECONNECT_AFTER, SocketService.Chaangeupdate);
    login.duanxianNum++;
    if (login.duanxianNum > MANY_ATTEMPTS) panel('Alert2')?.show();
  }

  static Chaangeupdate(): void {
    cancel(LoginData.instance.tid);
    SocketService.connectUrl(() => {
      const { mustLogIn, account } = LoginData.instance;
      const greeting = mustLogIn ? new LoginEvent(account) : new LoginChlianEvent();
      dispatch(greeting);
      SocketService.reconnects++;
      if (SocketService.reconnects <= MANY_ATTEMPTS) return;
      panel('Alert2')?.destroy();
      panel('Alert2')?.show();
    });
  }

  /** Connects to the chosen server. `greet` runs once connected and says who is there. */
  static connectUrl(greet: () => void): void {
    const { url, needRelogin } = LoginData.instance;
    if (!url || needRelogin) return;
    LoadingComponent.instance.state = 2;
    SocketService.connectFun = greet;
    Common.service.connectByURL(url);
    Channel.startFun('clickServerChooseLog');
  }
}
