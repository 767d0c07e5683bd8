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
 * For tests in Node: the client's own connection, over a real socket, to a game server in the same process.
 * Tables and stage come with it, unless the test has some of its own.
 *
 *     const test = await TestGame.start();
 *     await test.login();
 *     await test.tell(new EmailInfoEvent()); // the mail is there now
 *
 * Who else is there at the same time: `OtherPlayer`.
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

  /** Sends a request, however soon after the last one, and waits for its answer. */
  ask<T = unknown>(command: CommandNumber, payload: object = {}): Promise<[ok: boolean, data: T]> {
    SocketService.cdtimeList.clear();
    return new Promise((done) => {
      Common.service.send(command, payload, (ok, data) => done([ok, data as T]));
    });
  }

  /** What the server answers to a request that it has to grant. */
  async value<T = unknown>(name: keyof typeof RmList, payload: object = {}): Promise<T> {
    const [ok, data] = await this.ask<T>(RmList[name], payload);
    expect(ok, `${name} ${JSON.stringify(payload)} ${JSON.stringify(data)}`).toBe(true);
    return data;
  }

  /** Dispatches an event, and waits until the server has answered it. Answers come in order. */
  async tell(event: MvcEvent): Promise<void> {
    if (!homeOf(event)) throw new Error(`Nobody hears ${event.type}: its controller must "listen" first`);
    SocketService.cdtimeList.clear();
    dispatch(event);
    await this.ask(RmList.WAR_TIME);
  }

  /** Waits for answers and for what they ask in turn, so many times over; a second passes each time. */
  async settle(times = 2): Promise<void> {
    ServerClock.instance.mvcTime = now();
    for (let i = 0; i < times; i++) {
      await this.ask(RmList.WAR_TIME);
      clock.run(1000);
    }
  }

  /** Lets a day pass, or more, for a player who has the game open at midnight. */
  async nextDay(days = 1): Promise<void> {
    letPass({ days });
    await this.settle();
  }

  /** Logs in as a player does, up to the main screen, with all that the client asks for then. */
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

  /** Opens a feature window and waits until it is there. */
  async open<W extends UIComponent>(id: string, tab = 0): Promise<W> {
    openWindow(id, tab);
    while (isAwaiting() || !Common.ui.hasModule(id)) await new Promise((done) => setTimeout(done));
    clock.run(1000);
    return UIManager.uiList[id] as W;
  }

  /** Logs in without the screens that follow. What the client knew of the last player is gone. */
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
