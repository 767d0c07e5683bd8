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

/** Key in the session storage: the connection was lost before the player was in the game. */
const LOST_ON_THE_WAY = 'lostOnTheWay';

/** Unanswered questions for the server's time after which the connection counts as lost. That takes half a minute. */
const MOST_UNANSWERED = 5;

/** After this many attempts the player is told that the network is gone. The attempts go on. */
const MANY_ATTEMPTS = 10;

/**
 * The connection to the game server. It sends requests, hands each answer to its sender, and reconnects after a loss.
 */
export class SocketService {
  /** Runs once, at the next successful connection. */
  static connectFun: (() => void) | undefined;
  /** When each command was last sent. */
  static readonly cdtimeList = new Map<number, number>();
  /**
   * How often the client has reconnected since the player was last in the game, or last told that the network is
   * gone.
   */
  static reconnects = 0;

  private static _token = 0;
  private static current: SocketService | undefined;

  /** The present connection. Don't keep the object: after an error a new one replaces it. */
  static getInstance(): SocketService {
    SocketService.current ??= new SocketService();
    return SocketService.current;
  }

  /** Whether there has been a connection, even if it is lost by now. */
  connected = false;
  /** Whether a closed socket counts as a loss. It does not if the client itself closes the connection. */
  isAutoClose = true;

  private socket: WebSocket | undefined;
  private reader = new FrameReader();
  /** Whether `quietly` is running. */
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
    // A socket that has been replaced may still emit events. They are ignored.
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
    // When an open connection breaks, the browser emits both `error` and `close`. Only `close` counts as a loss.
    socket.onerror = hear(() => {
      if (!opened) this.ioErrorHandler();
    });
  }

  /** Closes the connection on purpose, also one that is still being made. The client does not reconnect by itself. */
  close(): void {
    const { socket } = this;
    if (socket && socket.readyState === socket.OPEN) {
      this.isAutoClose = false;
      socket.close();
    } else this.leave();
  }

  /**
   * Sends a request. Requests with the same command number go out one after the other, 160 ms apart. The same request
   * again within that time is dropped. The callback runs neither for a dropped request nor without a connection.
   */
  send<S = undefined>(command: CommandNumber, payload?: object | null, callback?: Reply<S>, self?: S): void {
    const sendData = payload ?? undefined;
    this.request({ command, sendData, callback: callback as Reply<unknown> | undefined, thisObj: self });
  }

  /** Like `send`, with all options of a `Request`, such as a function for the case that no answer comes. */
  request(request: Omit<Request, 'token' | 'isUnasked'>): void {
    const { socket } = this;
    const silenced = LoginData.instance.duanxianBol && request.command !== RmList.CHONGXING_LOGIN;
    if (!silenced && !this.connected) console.log('SocketService.send:还未连接');
    if (silenced || !socket || socket.readyState !== socket.OPEN) request.lost?.();
    else this.outbox.add({ ...request, token: ++SocketService._token, isUnasked: this.isUnasked });
  }

  /**
   * Marks the requests that `ask` sends as the client's own, such as those after a login. If the server refuses one
   * of them, the player gets no message.
   */
  quietly(ask: () => void): void {
    const was = this.isUnasked;
    this.isUnasked = true;
    try {
      ask();
    } finally {
      this.isUnasked = was;
    }
  }

  /** Whether a request with one of these commands is still unanswered. */
  isWaiting(...commands: CommandNumber[]): boolean {
    return this.awaited(...commands).length > 0;
  }

  /** The payloads of the unanswered requests with these commands, the oldest first. */
  awaited<T extends object>(...commands: CommandNumber[]): T[] {
    return this.outbox.awaited(...commands) as T[];
  }

  /**
   * Ends a connection that no longer answers. It runs whenever the server's time is asked for. The phone itself may
   * take a quarter of an hour to report that the network is gone.
   */
  checkLine(): void {
    if (this.outbox.awaited(RmList.WAR_TIME).length >= MOST_UNANSWERED) this.drop('no answers');
  }

  /** Hands an answer to the sender of its request. */
  callback(ok: boolean, data: unknown, command: number, token: number): void {
    const request = this.outbox.answered(command, token);
    request?.callback?.call(request.thisObj, ok, data, request);
  }

  /** Tells the sender of a request that no answer will come. */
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
      // The frame's command may have closed this connection. The frames behind it are then dropped.
      if (reader !== this.reader) return;
    }
    if (reader.broken) this.drop('impossible frame length');
    else if (reader.lacks === 'length') console.log('SocketService socketDataHandler:读取字符长度失败');
    else if (reader.lacks === 'rest') console.log('SocketService socketDataHandler:传输未完成');
  }

  /** Handles one frame. Whatever goes wrong with it, the frames behind it must get through. */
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
    // This must be read before the dispatch, which takes the request out of the outbox.
    const isUnasked = this.outbox.isUnasked(frame.commond, frame.token);
    try {
      dispatch(new SocketDataProcessEvent(frame));
    } catch (error) {
      clock.onError(error);
    }
    if (frame.state !== FrameState.refused || isUnasked) return;
    const { errorCode } = (frame.data?.data ?? {}) as { errorCode?: number };
    if (errorCode !== undefined) panel('ErrorCode')?.addCode(errorCode, '', true, 0xffcc00);
  }

  /** Treats the connection as lost, because nothing more can be heard on it. The client then reconnects. */
  private drop(why: string): void {
    console.warn('SocketService:', why);
    this.leave();
    this.closeHandler();
  }

  /** Closes the socket and no longer listens to it. */
  private leave(): void {
    const { socket } = this;
    this.socket = undefined;
    this.reader = new FrameReader();
    socket?.close();
    this.loseAnswers();
  }

  /**
   * Gives up all unanswered requests. If the server may have acted on one of them, the next connection needs a full
   * login: only that tells what has changed.
   */
  private loseAnswers(): void {
    const login = LoginData.instance;
    // The server counts a battle even if the player has not seen its end.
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
      // After a kick, the kick's own dialog says how to go on.
      if (!LoginErrorCommand.isError) {
        // Before the player has entered the game, there is no main screen.
        if (LoginData.instance.isInGame) Common.scene.showScene(Constants.SCENE_ID_MAIN);
        if (Common.active) SocketService.toReconnect();
      }
    }
    this.isAutoClose = true;
    LoginErrorCommand.isError = false;
  }

  /** Runs when no connection could be made. */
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

  /** Runs when the server has let the player in, or back in. */
  static arrived(): void {
    sessionMemory.remove(LOST_ON_THE_WAY);
    // The attempts are counted anew, from 1. With 0, which only `LoginChlianCommand` sets, the next loss would begin
    // with a new login.
    const login = LoginData.instance;
    login.duanxianNum = Math.min(login.duanxianNum, 1);
    SocketService.reconnects = 0;
    panel('Alert2')?.destroy();
  }

  /**
   * Whether the connection was lost for the second time on the way into the game, even if the page was reloaded in
   * between. The player is told then, because the client would otherwise reload for ever. If the browser stores
   * nothing, the first loss counts.
   */
  private static isLostAgain(): boolean {
    if (LoginData.instance.isInGame) return false;
    const again = sessionMemory.get(LOST_ON_THE_WAY) !== null;
    const isKept = sessionMemory.set(LOST_ON_THE_WAY, '1');
    return again || !isKept;
  }

  /**
   * Tells the player that the server can't be reached. On the way into the game the client does not try again by
   * itself.
   */
  private static tellUnreachable(): void {
    LoadingComponent.instance.hide();
    panel('Alert2')?.show();
  }

  /** Closes the connection and replaces this object with a new one. */
  private destory(): void {
    cancel(LoginData.instance.tid);
    this.leave();
    SocketService.current = new SocketService();
  }

  /**
   * Reconnects after a loss, also when the app returns to the foreground. The first time it starts a new login. After
   * that it makes a new connection each second until one holds.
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

  /** Connects to the chosen server. `greet` runs once connected, and sends the login. */
  static connectUrl(greet: () => void): void {
    const { url, needRelogin } = LoginData.instance;
    if (!url || needRelogin) return;
    LoadingComponent.instance.state = 2;
    SocketService.connectFun = greet;
    Common.service.connectByURL(url);
    Channel.startFun('clickServerChooseLog');
  }
}
