import type { IncomingMessage, ServerResponse } from 'node:http';
import type { RequestName } from '../../src/core/net/RmList';
import { letPass, moveTo, type Span } from './clock';
import { command } from './console';
import type { GameServer, Kick, Network } from './GameServer';
import { isForeign, takeBody } from './httpRequests';
import { type PushNumber, players } from './Player';
import { lastOrder, pay } from './shop/payments';

/** What browser tests can order, each as a POST with JSON: /sandbox/push {"command": 6024, "data": []} */
const orders = {
  network: (game: GameServer, network: Partial<Network>) => Object.assign(game.network, network),
  drop: (game: GameServer) => game.drop(),
  push: (game: GameServer, { command, data }: { command: PushNumber; data?: unknown }) =>
    game.push(command, data),
  kick: (game: GameServer, { command }: { command?: Kick }) => game.kick(command),
  fail: (game: GameServer, { request, code }: { request: RequestName; code: number }) =>
    game.fail(request, code),
  dropAt: (game: GameServer, { request }: { request: RequestName }) => game.dropAt(request),
  /** Any command of the developers' console: { "account": "tester", "line": "stage|30" } */
  console: (_: GameServer, { account, line }: { account: string; line: string }) => {
    for (const player of players.of(account)) command(player, line);
  },
  /** Acts as if the phone had taken the money for an order: this one, or the last one of the account. */
  pay: (_: GameServer, { order, account = '' }: { order?: string; account?: string }) =>
    pay(order ?? lastOrder(account) ?? ''),
  /** Moves the clock: { "hours": 3 }, or { "weekday": 6, "time": "20:59" } for the next such moment. */
  clock: (_: GameServer, { weekday, time = '0:00', ...span }: Span & { weekday?: number; time?: string }) =>
    weekday === undefined ? letPass(span) : moveTo(weekday, time),
} satisfies Record<string, (game: GameServer, order: never) => unknown>;

/**
 * Carries out an order. Returns false if the request is not one, so call it before all else that answers HTTP
 * requests.
 */
export function control(game: GameServer, request: IncomingMessage, response: ServerResponse): boolean {
  const name = /^\/sandbox\/(\w+)$/.exec(request.url ?? '')?.[1];
  if (request.method !== 'POST' || !name || !Object.hasOwn(orders, name)) return false;
  const carryOut = orders[name as keyof typeof orders] as (game: GameServer, order: object) => unknown;
  if (isForeign(request)) response.writeHead(403).end();
  else
    takeBody(request, response, (json) => {
      carryOut(game, json ? JSON.parse(json) : {});
      response.writeHead(204).end();
    });
  return true;
}
