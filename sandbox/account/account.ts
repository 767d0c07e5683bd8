import type { IncomingMessage, ServerResponse } from 'node:http';
import { takeBody } from '../server/httpRequests';
import { players } from '../server/Player';
import { announcement } from '../server/social/announcement';
import { NEWEST, serverState } from './servers';

/** The channel's account service: who a player is, and which servers there are. */

const BASE = '/account/openapi/';
const TOKEN = 'sandbox_';

type Form = URLSearchParams;

const answers: [RegExp, (form: Form, host: string) => unknown][] = [
  [/^(user_info\/\w+\/|auth\/1)$/, (form) => ({ openid: accountOf(tokenIn(form)) })],
  [/^zones\/1\/\w+$/, zones],
  [/^get_sign\/\w+\/$/, () => ({ sign: 'sandbox', timestamp: Math.floor(Date.now() / 1000) })],
  [/^proclamation\/1\/$/, () => ({ latestGameProclamation: announcement() })],
];

/** Each channel has its own name for the token. */
const tokenIn = (form: Form) =>
  ['token', 'code', 'access_token', 'userId'].map((name) => form.get(name)).find(Boolean);

/** The account to which a token of the phone app belongs, or nothing if it is no such token. */
export function accountOf(token: string | null | undefined): string | undefined {
  return token?.startsWith(TOKEN) ? token.slice(TOKEN.length) : undefined;
}

/** The list of game servers, which all lead to this one, and the servers on which the account has played. */
function zones(form: Form, host: string) {
  const { hostname, port } = new URL(`http://${host}`);
  const server_list = Array.from({ length: NEWEST }, (_, i) => ({
    id: i + 1,
    state: serverState(i + 1),
    ip: hostname,
    port: port || '80',
  }));
  const account = form.get('openid') || accountOf(form.get('token'));
  const mine = players.of(account).sort((a, b) => b.lastLogin - a.lastLogin);
  const played = mine.filter((player) => player.lastLogin > 0).map(({ msid }) => msid);
  // A new player is offered the newest server, and can choose another one.
  const recent = mine.length === 0 ? [NEWEST] : played;
  return { server_list, last_server_list: recent.join(';') };
}

/** Answers requests to the account service. Returns whether the request was one. */
export function account(request: IncomingMessage, response: ServerResponse): boolean {
  const [path = ''] = (request.url ?? '').split('?');
  if (!path.startsWith(BASE)) return false;
  const answer = answers.find(([pattern]) => pattern.test(path.slice(BASE.length)))?.[1];
  takeBody(request, response, (body) => {
    if (!answer) {
      response.writeHead(404).end();
      return;
    }
    const reply = answer(new URLSearchParams(body), request.headers.host ?? 'localhost');
    response.setHeader('Content-Type', 'application/json;charset=UTF-8');
    response.end(JSON.stringify(reply));
  });
  return true;
}
