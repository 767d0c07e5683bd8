import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { Constants } from '../../src/core/Constants';
import { type RequestName, RmList } from '../../src/core/net/RmList';
import { Fun } from '../../src/core/tables/Fun';
import { expectApart } from '../tables/pack';
import { allOrNothing, whenGranted } from './allOrNothing';
import { atMidnight, day, Turn } from './clock';
import { type Answer, type Feature, Refusal, refuse, type Session } from './Feature';
import { features } from './features';
import { readFields } from './fields';
import { newItems } from './goods';
import { isForeign } from './httpRequests';
import { type Client, Player, type PushNumber, VETERAN } from './Player';
import { type Reply, type Request, readRequest, replyFrame, State } from './wire';

const PATH = '/websocket';
/** Command numbers that two requests have in common. */
const SHARED: readonly number[] = [1205, 1206, 4361, 4362, 4363];

/** How the network between server and client behaves. Tests make it worse. */
export interface Network {
  /** Whether new connections fail. Existing ones stay. */
  down: boolean;
  /** Delay of all that the server sends, in ms. */
  delay: number;
  /** Cuts all that is sent into messages of this many bytes; 0 leaves it whole. */
  cut: number;
  /** Whether all that is sent within `delay` is joined into one message. */
  join: boolean;
  /** Bodies of at least this many bytes are compressed. */
  compressFrom: number;
}

/** The pushes that throw a player out. 1003 to 1005 tell them why, 1006 does not. */
export type Kick = 1003 | 1004 | 1005 | 1006;

/** Adds the game server to an HTTP server, at /websocket. */
export function attachGameServer(http: Server): GameServer {
  const game = new GameServer(features);
  const sockets = new WebSocketServer({ noServer: true });
  http.on('upgrade', (request, socket, head) => {
    if (request.url?.split('?')[0] !== PATH) return;
    if (game.network.down || isForeign(request)) {
      socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, (client) => game.connect(client));
  });
  return game;
}

/** Answers the client through its features. Tests can make it fail in many ways. */
export class GameServer {
  readonly network: Network = { down: false, delay: 0, cut: 0, join: false, compressFrom: 1000 };
  private readonly connections = new Set<Connection>();
  /** The answers for each command number. Answers that fit only some payloads come first. */
  private readonly answers = new Map<number, Answer[]>();
  private readonly once = new Map<number, Answer>();

  constructor(private readonly features: readonly Feature[]) {
    expectApart(
      'RmList',
      Object.values(RmList).filter((command) => !SHARED.includes(command)),
    );
    // `Constants` also holds the names of dispatchers. They are no numbers, and are left out.
    expectApart('Constants', Object.values(Constants).map(Number).filter(Boolean));
    expectApart('Fun', Object.values(Fun));
    for (const { replies = {} } of features) {
      for (const [name, answer] of Object.entries(replies)) {
        const command = RmList[name as RequestName];
        const known = this.answers.get(command) ?? [];
        if (!answer.fits && known.some(({ fits }) => !fits))
          throw new Error(`${name}: command ${command} has an answer already`);
        this.answers.set(command, answer.fits ? [answer, ...known] : [...known, answer]);
      }
    }
    atMidnight(() => {
      for (const { player } of this.connections) this.beginDay(player);
    }, Turn.tells);
  }

  connect(socket: WebSocket): void {
    const connection = new Connection(socket, this);
    this.connections.add(connection);
    socket.on('close', () => {
      this.connections.delete(connection);
      connection.left();
    });
    socket.on('error', console.error);
    socket.on('message', (bytes: Buffer) => {
      try {
        this.answer(connection, readRequest(bytes));
      } catch (error) {
        console.error('sandbox:', error);
        socket.close();
      }
    });
  }

  private answer(connection: Connection, { token, command, payload }: Request): void {
    const reply = (state: State, data?: unknown) => connection.write({ token, command, state, data });
    try {
      // A request that no feature answers may have any payload, such as the phone app's record of the player.
      const fields = this.answers.has(command) ? readFields(payload) : payload;
      const answer = this.once.get(command) ?? this.answerTo(command, fields) ?? unknown(command);
      this.once.delete(command);
      allOrNothing(() => reply(State.success, answer(connection.player, fields, connection)));
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(`sandbox: ${nameOf(command)}`, error);
      reply(State.refused, error instanceof Refusal ? { errorCode: error.code } : undefined);
      return;
    }
    // If the player was away at midnight, their new day begins now.
    this.beginDay(connection.player);
    const { arrival } = connection;
    connection.arrival = undefined;
    if (!arrival) return;
    for (const feature of this.features) {
      feature[arrival]?.(connection.player);
      feature.tell?.(connection.player);
    }
  }

  private answerTo(command: number, payload: object): Answer | undefined {
    return this.answers.get(command)?.find(({ fits }) => !fits || fits(payload));
  }

  /** Gives a veteran what they would have after months of play, before the client hears of it. */
  develop(player: Player): void {
    player.isVeteran = true;
    for (const feature of this.features) feature.veteran?.(player);
    // A veteran's items count as seen, not as new.
    newItems(player).clear();
  }

  /** Tells the features that nobody plays this player any more. */
  left(player: Player): void {
    if (player.pid) for (const feature of this.features) feature.left?.(player);
  }

  /** Begins a new day for a player: once, however many days they have missed. */
  private beginDay(player: Player): void {
    if (!player.pid || player.today === day()) return;
    player.today = day();
    for (const feature of this.features) feature.newDay?.(player);
  }

  /** Cuts all connections, as a tunnel would. */
  drop(): void {
    for (const connection of this.connections) connection.cut();
  }

  /** Sends a push to everybody who is online. */
  push(command: PushNumber, data?: unknown): void {
    for (const { player } of this.connections) player.push(command, data);
  }

  /** Throws everybody out. */
  kick(command: Kick = 1003): void {
    for (const connection of this.connections) connection.kick(command);
  }

  /** Answers the next request with this name in another way. */
  next(request: RequestName, answer: Answer): void {
    this.once.set(RmList[request], answer);
  }

  /** Refuses the next request with this name. */
  fail(request: RequestName, code: number): void {
    this.next(request, () => refuse(code));
  }

  /** Cuts all connections instead of answering the next request with this name. */
  dropAt(request: RequestName): void {
    this.next(request, () => this.drop());
  }
}

/** The connection of one client. */
class Connection implements Session, Client {
  /** A guest until the login. */
  player = new Player(0, '');
  /**
   * Set when the player has logged in or taken up their session, until the features have told the client how things
   * stand.
   */
  arrival: 'enter' | 'back' | undefined;
  private outbox: Buffer[] = [];
  /** The callbacks for the next ping. `arriving` holds those of the pings that are not answered yet. */
  private told: (() => void)[] = [];
  private readonly arriving: (() => void)[][] = [];

  constructor(
    private readonly socket: WebSocket,
    private readonly game: GameServer,
  ) {
    this.player.connection = this;
    socket.on('pong', () => {
      for (const then of this.arriving.shift() ?? []) then();
    });
  }

  enter(player: Player): void {
    if (VETERAN.test(player.account) && !player.isVeteran) this.game.develop(player);
    this.resume(player);
    this.arrival = 'enter';
  }

  resume(player: Player): void {
    if (player.connection && player.connection !== this) {
      player.connection.kick(1004);
      // The old connection may have been dead for long, and never report its end.
      this.game.left(player);
    }
    this.player.connection = undefined;
    this.player = player;
    player.connection = this;
    this.arrival = 'back';
  }

  left(): void {
    if (this.player.connection !== this) return;
    this.player.connection = undefined;
    this.game.left(this.player);
  }

  push(command: PushNumber, data?: unknown): void {
    this.write({ token: 0, command, state: State.push, data });
  }

  /** Sends one ping for all that is pushed at once, because some clients hang up when they get too many. */
  whenArrived(then: () => void): void {
    whenGranted(() => this.pingAfter(then));
  }

  private pingAfter(then: () => void): void {
    if (this.told.push(then) > 1) return;
    setImmediate(() => {
      const { told } = this;
      this.told = [];
      // The ping must come after what waits in the outbox. Callbacks that are added from now on get a ping of their
      // own.
      setTimeout(() => {
        this.arriving.push(told);
        this.socket.ping();
      }, this.game.network.delay);
    });
  }

  kick(command: PushNumber): void {
    this.push(command);
    whenGranted(() => {
      this.flush();
      this.socket.close();
    });
  }

  cut(): void {
    this.outbox = [];
    this.socket.terminate();
  }

  write(reply: Reply): void {
    const frame = replyFrame(reply, this.game.network.compressFrom);
    whenGranted(() => this.send(frame));
  }

  private send(frame: Buffer): void {
    const { delay, join } = this.game.network;
    this.outbox.push(frame);
    if (delay === 0 && !join) this.flush();
    else if (this.outbox.length === 1) setTimeout(() => this.flush(), delay);
  }

  private flush(): void {
    const { cut, join } = this.game.network;
    const messages = join ? [Buffer.concat(this.outbox)] : this.outbox;
    this.outbox = [];
    for (const message of messages) {
      const size = cut || message.length;
      for (let at = 0; at < message.length; at += size) this.socket.send(message.subarray(at, at + size));
    }
  }
}

function nameOf(command: number): string {
  const names = Object.entries(RmList).filter(([, number]) => number === command);
  return `${names.map(([name]) => name).join(' or ')} ${command}`;
}

/** Answers a request that no feature knows, with success and no data, so that the client goes on. */
function unknown(command: number): Answer {
  return () => console.log(`sandbox: ${nameOf(command)} has no answer yet`);
}
