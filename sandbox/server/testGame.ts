import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect } from 'vitest';
import { WebSocket } from 'ws';
import { install } from '../../src/app/install';
import { Channel } from '../../src/core/boot/Channel';
import { Common } from '../../src/core/Common';
import { TimeInfoEvent } from '../../src/core/CoreEvents';
import { beginAnew } from '../../src/core/mvc/Data';
import type { MvcEvent } from '../../src/core/mvc/MvcEvent';
import { dispatch, homeOf } from '../../src/core/mvc/MvcEventDispatcher';
import { takeEarlyPushes } from '../../src/core/net/earlyPushes';
import { LoginData } from '../../src/core/net/LoginData';
import { LoginEvent } from '../../src/core/net/LoginEvents';
import { type CommandNumber, RmList } from '../../src/core/net/RmList';
import { SocketService } from '../../src/core/net/SocketService';
import { openFile } from '../../src/core/tables/dataFiles';
import { ServerClock } from '../../src/core/time/serverNow';
import { clock, Stage } from '../../src/engine';
import { askAll } from '../../src/mainscreen/scene/queries';
import { isAwaiting } from '../../src/ui/managers/awaited';
import type { UIComponent } from '../../src/ui/managers/UIComponent';
import { UIManager } from '../../src/ui/managers/UIManager';
import { openWindow } from '../../src/ui/window/openWindow';
import { useTables } from '../tables/useTables';
import { letPass, now } from './clock';
import { control } from './control';
import { attachGameServer, type GameServer } from './GameServer';
import { players } from './Player';

/**
 * For tests in Node: the client with its own connection, over a real socket, to a game server in the same process.
 * It also sets up tables and the stage, unless the test has some of its own.
 *
 *     const test = await TestGame.start();
 *     await test.login();
 *     await test.tell(new EmailInfoEvent()); // the mail is there now
 *
 * For another player who is online at the same time, use `OtherPlayer`.
 */
export class TestGame {
  static async start(): Promise<TestGame> {
    Object.assign(globalThis, { WebSocket });
    if (!Common.getXML('config')) useTables();
    if (!(Common.stage instanceof Stage)) Common.stage = new Stage();
    for (const layer of [Common.sceneLayer, Common.uiLayer, Common.popLayer]) Common.stage.addChild(layer);
    install();
    const http = createServer((request, response) => {
      if (!control(game, request, response)) response.writeHead(404).end();
    });
    const game = attachGameServer(http);
    await new Promise<void>((done) => http.listen(0, done));
    const test = new TestGame(game, `localhost:${(http.address() as AddressInfo).port}`, () => {
      Common.service.close();
      http.close();
    });
    await test.connect();
    return test;
  }

  private constructor(
    readonly server: GameServer,
    readonly address: string,
    readonly stop: () => void,
  ) {}

  connect(): Promise<void> {
    return new Promise((done) => {
      SocketService.connectFun = done;
      Common.service.connectByURL(`ws://${this.address}/websocket`);
    });
  }

  /** Sends a request and waits for its answer. It need not keep the usual pause after the last request. */
  ask<T = unknown>(command: CommandNumber, payload: object = {}): Promise<[ok: boolean, data: T]> {
    SocketService.cdtimeList.clear();
    return new Promise((done) => {
      Common.service.send(command, payload, (ok, data) => done([ok, data as T]));
    });
  }

  /** The server's answer to a request. The test fails if it is refused. */
  async value<T = unknown>(name: keyof typeof RmList, payload: object = {}): Promise<T> {
    const [ok, data] = await this.ask<T>(RmList[name], payload);
    expect(ok, `${name} ${JSON.stringify(payload)} ${JSON.stringify(data)}`).toBe(true);
    return data;
  }

  /** Dispatches an event, and waits until the server has answered it. */
  async tell(event: MvcEvent): Promise<void> {
    if (!homeOf(event)) throw new Error(`Nobody hears ${event.type}: its controller must "listen" first`);
    SocketService.cdtimeList.clear();
    dispatch(event);
    await this.ask(RmList.WAR_TIME);
  }

  /**
   * Waits for open answers, and for the answers to what the client then asks. Each of the `times` rounds lets a
   * second pass.
   */
  async settle(times = 2): Promise<void> {
    ServerClock.instance.mvcTime = now();
    for (let i = 0; i < times; i++) {
      await this.ask(RmList.WAR_TIME);
      clock.run(1000);
    }
  }

  /** Lets one day or more pass while the player has the game open. */
  async nextDay(days = 1): Promise<void> {
    letPass({ days });
    await this.settle();
  }

  /** Logs in as a player does, up to the main screen, and waits for all that the client asks for then. */
  async enter(openid: string): Promise<void> {
    for (const file of [2, 3]) openFile(file, '<root><tables/></root>');
    const [{ msid } = players.add(openid)] = players.of(openid);
    Channel.loginVars = { openid };
    LoginData.instance.curVo = { id: msid };
    await this.tell(new LoginEvent());
    while (Common.sceneLayer.numChildren === 0) await new Promise((done) => setTimeout(done));
    await this.settle();
    askAll();
    await this.settle(4);
    await this.tell(new TimeInfoEvent());
  }

  /** Opens a feature's window and waits until it is there. */
  async open<W extends UIComponent>(id: string, tab = 0): Promise<W> {
    openWindow(id, tab);
    while (isAwaiting() || !Common.ui.hasModule(id)) await new Promise((done) => setTimeout(done));
    clock.run(1000);
    return UIManager.uiList[id] as W;
  }

  /** Logs in without the screens that follow. The client forgets what it knew of the last player. */
  login<T extends object>(openid = 'test'): Promise<T> {
    const [{ msid } = players.add(openid)] = players.of(openid);
    SocketService.cdtimeList.clear();
    return new Promise((done) => {
      Common.service.send(RmList.CMD_LOGIN, { openid, sid: msid }, (_, role) => {
        beginAnew(() => {});
        LoginData.instance.mustLogIn = false;
        takeEarlyPushes();
        done(role as T);
      });
    });
  }
}
