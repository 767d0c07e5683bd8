import type { IncomingMessage, ServerResponse } from 'node:http';
import { normalize } from 'node:path';

/**
 * The path that a request asks for. It stays below the folder, whatever ".." it contains, and also if the request
 * names a whole address.
 */
export function pathOf({ url = '/' }: Pick<IncomingMessage, 'url'>): string {
  return normalize(decodeURIComponent(new URL(url, 'http://localhost').pathname));
}

/**
 * Whether a page of another site sends the request. Any site that a developer visits could otherwise give orders to
 * the server on their machine.
 */
export function isForeign({ headers: { origin, host } }: IncomingMessage): boolean {
  return origin !== undefined && origin.replace(/^https?:\/\//, '') !== host;
}

/** Passes on the body of a request once all of it is there. If `take` fails, the answer is 400. */
export function takeBody(
  request: IncomingMessage,
  response: ServerResponse,
  take: (body: string) => void,
): void {
  let body = '';
  request.setEncoding('utf8');
  request.on('data', (text: string) => {
    body += text;
  });
  request.on('end', () => {
    try {
      take(body);
    } catch (error) {
      console.error('sandbox:', request.url, error);
      if (!response.headersSent) response.writeHead(400);
      response.end();
    }
  });
}
