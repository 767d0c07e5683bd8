import type { IncomingMessage, ServerResponse } from 'node:http';
import { normalize } from 'node:path';

/**
 * What a request asks for. Some name a whole address; it is a path below the folder all the same, whatever ".." stands in
 * it.
 */
export function pathOf({ url = '/' }: Pick<IncomingMessage, 'url'>): string {
  return normalize(decodeURIComponent(new URL(url, 'http://localhost').pathname));
}

/**
 * Whether a page from elsewhere sends this. Whatever site a developer looks at could otherwise give orders to the
 * server on his machine.
 */
export function isForeign({ headers: { origin, host } }: IncomingMessage): boolean {
  return origin !== undefined && origin.replace(/^https?:\/\//, '') !== host;
}

/** Hands on what a request carries, once all of it is there. One that makes no sense is answered with 400. */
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
