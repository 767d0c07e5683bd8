import type { IncomingMessage, ServerResponse } from 'node:http';

/** The channel's account service: who a player is, and which servers there are. */

const BASE = '/account/openapi/';
const TOKEN = 'sandbox_';

type Form = URLSearchParams;

const answers: [RegExp, (form: Form, host: string) => unknown][] = [
  [/^(user_info\/\w+\/|auth\/1)$/, (form) => ({ openid: accountOf(form) })],
  [/^zones\/1\/\w+$/, (_form, host) => zones(host)],
  [/^get_sign\/\w+\/$/, () => ({ sign: 'sandbox', timestamp: Math.floor(Date.now() / 1000) })],
  [/^proclamation\/1\/$/, () => ({})],
];

function accountOf(form: Form): string {
  const token = form.get('token') ?? form.get('code') ?? '';
  return token.startsWith(TOKEN) ? token.slice(TOKEN.length) : token || 'guest';
}

/** One game server, which is this one. */
function zones(host: string) {
  const { hostname, port } = new URL(`http://${host}`);
  return { server_list: [{ id: 1, state: 1, ip: hostname, port: port || '80' }] };
}

/** Answers what is asked of the service; tells whether the request was for it. */
export function account(request: IncomingMessage, response: ServerResponse): boolean {
  const [path = ''] = (request.url ?? '').split('?');
  if (!path.startsWith(BASE)) return false;
  const answer = answers.find(([pattern]) => pattern.test(path.slice(BASE.length)))?.[1];
  let body = '';
  request.setEncoding('utf8');
  request.on('data', (text: string) => {
    body += text;
  });
  request.on('end', () => {
    if (!answer) {
      response.writeHead(404).end();
      return;
    }
    response.setHeader('Content-Type', 'application/json;charset=UTF-8');
    response.end(JSON.stringify(answer(new URLSearchParams(body), request.headers.host ?? 'localhost')));
  });
  return true;
}
