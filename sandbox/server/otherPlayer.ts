import { expect } from 'vitest';
import { WebSocket } from 'ws';
import { type Frame, FrameReader, FrameState, readFrame, requestFrame } from '../../src/core/net/frames';
import { type RequestName, RmList } from '../../src/core/net/RmList';
import { type Player, type PushNumber, players } from './Player';
import type { TestGame } from './testGame';

/**
 * Another player who is online at the same time, for tests. They have a connection of their own, and no screens:
 *
 *     const other = await OtherPlayer.join(game, 'second');
 *     await other.value('WAR_CHAT', { type: 0, recvPid: player.pid, message: '在吗' });
 *     expect(other.told(6011)).toEqual([…]);
 */
export class OtherPlayer {
  private readonly frames = new FrameReader();
  private readonly waiting = new Map<number, (frame: Frame) => void>();
  private readonly pushes: Frame[] = [];
  private token = 0;

  static async join({ address }: Pick<TestGame, 'address'>, account: string): Promise<OtherPlayer> {
    const [player = players.add(account)] = players.of(account);
    const socket = new WebSocket(`ws://${address}/websocket`);
    const other = new OtherPlayer(player, socket);
    await new Promise((done) => socket.once('open', done));
    await other.value('CMD_LOGIN', { openid: account, sid: player.msid });
    return other;
  }

  private constructor(
    readonly player: Player,
    private readonly socket: WebSocket,
  ) {
    socket.on('message', (bytes: Buffer) => {
      this.frames.add(bytes);
      for (let next = this.frames.next(); next; next = this.frames.next()) this.hear(readFrame(next));
    });
  }

  private hear(frame: Frame): void {
    if (frame.state === FrameState.push) this.pushes.push(frame);
    else this.waiting.get(frame.token)?.(frame);
    this.waiting.delete(frame.token);
  }

  async ask<T = unknown>(name: RequestName, payload: object = {}): Promise<[ok: boolean, data: T]> {
    const token = ++this.token;
    const answer = new Promise<Frame>((done) => this.waiting.set(token, done));
    this.socket.send(requestFrame(token, RmList[name], payload));
    const { state, data } = await answer;
    return [state === FrameState.success, data?.data as T];
  }

  /** The server's answer to a request. The test fails if it is refused. */
  async value<T = unknown>(name: RequestName, payload: object = {}): Promise<T> {
    const [ok, data] = await this.ask<T>(name, payload);
    expect(ok, `${name} ${JSON.stringify(payload)} ${JSON.stringify(data)}`).toBe(true);
    return data;
  }

  /**
   * The payloads of the pushes with this number since the last call. Await an answer first: the pushes before it are
   * there then.
   */
  told<T = unknown>(command: PushNumber): T[] {
    const heard = this.pushes.filter(({ commond }) => commond === command);
    for (const one of heard) this.pushes.splice(this.pushes.indexOf(one), 1);
    return heard.map(({ data }) => data?.data as T);
  }

  /** Closes the connection, and waits until the server knows it. */
  async leave(): Promise<void> {
    this.socket.close();
    while (this.player.connection) await new Promise((done) => setTimeout(done));
  }
}
