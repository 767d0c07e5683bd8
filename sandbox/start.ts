import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { ResourceConfig } from '../src/engine/resources/formats';
import { account } from './account/account';
import { draw, resourceConfig } from './art';
import { control } from './server/control';
import { attachGameServer, type GameServer } from './server/GameServer';
import { pathOf } from './server/httpRequests';
import { agreement, clientConfig, type DataFile, dataArchive } from './tables/pack';

/**
 * Starts the world in which the client runs, on one port: the page, its resources, the account service and a game
 * server. With `--built` it serves what `npm run build` has made, otherwise the sources.
 */

const root = join(import.meta.dirname, '..');
const DEFAULT_PORT = 5400;

interface File {
  type: string;
  body: Uint8Array | string;
}

const TYPES: Partial<Record<string, string>> = {
  '.html': 'text/html;charset=UTF-8',
  '.js': 'text/javascript;charset=UTF-8',
  '.json': 'application/json;charset=UTF-8',
};

const json = (value: unknown): File => ({ type: TYPES['.json']!, body: JSON.stringify(value) });
const archive = (file: DataFile): File => ({ type: 'application/zip', body: dataArchive(file) });

/** Three channels have a list of resources of their own, in which the tables have other names. */
const renamedTables = (config: ResourceConfig): ResourceConfig =>
  JSON.parse(JSON.stringify(config).replace(/\bdata(\d)_zip\b/g, 'client_sdata$1_xml'));

/** Files that are made anew for each request, so that a reload shows all edits. */
const made: Partial<Record<string, () => File>> = {
  '/version.js': () => ({ type: TYPES['.js']!, body: `window.versionId = ${Date.now()};` }),
  '/resource/default.res.json': () => json(resourceConfig()),
  '/resource/default2.res.json': () => json(renamedTables(resourceConfig())),
  '/resource/data/config.json': () => json(clientConfig()),
  '/resource/data/UserAgreement.json': () => json(agreement()),
  '/resource/data/UserAgreement1.json': () => json(agreement(1)),
  '/resource/data/data1.zip': () => archive(1),
  '/resource/data/data2.zip': () => archive(2),
  '/resource/data/data3.zip': () => archive(3),
  '/resource/data/data.zip': () => archive('all'),
};

type Pages = (request: IncomingMessage, response: ServerResponse) => Promise<void>;

/** Puts the stand-in for the phone app into the page. */
async function withPhone(html: string): Promise<string> {
  const phone = await readFile(join(import.meta.dirname, 'phone/phone.js'), 'utf8');
  return html.replace('<head>', `<head><script>${phone}</script>`);
}

/** The script that reloads the page when a source changes. */
const RELOADER = /<script type="module" src="[^"]*@vite\/client"><\/script>/;

/** Serves the sources, each file as the browser asks for it. */
async function sources(http: Server, live: boolean): Promise<{ pages: Pages; close(): Promise<void> }> {
  const { createServer: createVite } = await import('vite');
  const vite = await createVite({
    root,
    appType: 'custom',
    logLevel: 'warn',
    server: live
      ? { middlewareMode: true, hmr: { server: http } }
      : { middlewareMode: true, hmr: false, ws: false, watch: null },
  });
  const manifest = json({ initial: ['src/engine/index.ts'], game: ['src/main.ts'] });
  return {
    close: () => vite.close(),
    async pages(request, response) {
      const url = pathOf(request);
      if (url === '/manifest.json') return send(response, manifest);
      // The game itself, and the pages of the tests.
      const file = url.endsWith('/') ? `${url}index.html` : url;
      if (file.endsWith('.html')) {
        const page = await readFile(join(root, file), 'utf8');
        const body = await vite.transformIndexHtml(file, await withPhone(page));
        return send(response, { type: TYPES['.html']!, body: live ? body : body.replace(RELOADER, '') });
      }
      vite.middlewares(request, response, () => response.writeHead(404).end());
    },
  };
}

/** Serves what a build has made. */
function build(folder: string): Pages {
  if (!existsSync(join(root, folder)))
    throw new Error(`There is no ${folder}/ yet: "npm run build" makes it`);
  return async (request, response) => {
    const path = pathOf(request);
    const body = await readFile(join(root, folder, path === '/' ? 'index.html' : path)).catch(
      () => undefined,
    );
    if (!body) response.writeHead(404).end();
    else if (path === '/')
      await send(response, { type: TYPES['.html']!, body: await withPhone(body.toString()) });
    else await send(response, { type: TYPES[extname(path)] ?? 'application/octet-stream', body });
  };
}

/** The highest quality would take 20 times as long, and save only another tenth. */
const BROTLI = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } };
const packers = {
  br: (body: Uint8Array | string) => promisify(brotliCompress)(body, BROTLI),
  gzip: promisify(gzip),
};
const packed = new Map<string, Promise<Uint8Array>>();

/** Compresses texts, as any server does. They are most of what a player waits for. */
async function send(response: ServerResponse, { type, body }: File): Promise<void> {
  const taken = String(response.req.headers['accept-encoding']);
  const isText = /^(text|application)\/(html|javascript|json|zip)/.test(type);
  const packing =
    isText && body.length > 1000 && (['br', 'gzip'] as const).find((one) => taken.includes(one));
  response
    .writeHead(200, {
      'Content-Type': type,
      'Cache-Control': 'no-cache',
      ...(packing && { 'Content-Encoding': packing }),
    })
    .end(packing ? await pack(body, packing) : body);
}

/** Compresses the same text only once. */
function pack(body: Uint8Array | string, packing: keyof typeof packers): Promise<Uint8Array> {
  const id = `${packing} ${createHash('sha1').update(body).digest('hex')}`;
  const known = packed.get(id) ?? packers[packing](body);
  packed.set(id, known);
  return known;
}

const RESOURCES = '/resource/';

async function resource(path: string): Promise<File | undefined> {
  if (made[path]) return made[path]();
  if (!path.startsWith(RESOURCES)) return undefined;
  // Files directly in `assets/` are the page's own backgrounds.
  const name = path
    .slice(RESOURCES.length)
    .replace(/^assets\/(?=[^/]+$)/, 'pictures/')
    .replace(/^assets\//, '');
  return draw(name);
}

export interface Sandbox {
  url: string;
  /** The game server, for tests that want it to behave in some way. */
  game: GameServer;
  close(): Promise<void>;
}

export interface SandboxOptions {
  /** 0 takes any port that is free. */
  port: number;
  /** Serves the build in this folder instead of the sources. */
  built?: string;
  /** Whether the page reloads when a source changes. */
  live?: boolean;
}

export async function startSandbox({ port, built, live = false }: SandboxOptions): Promise<Sandbox> {
  const http = createServer((request, response) => {
    answer(request, response).catch((error) => {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  const game = attachGameServer(http);
  const client = built ? { pages: build(built), close: async () => {} } : await sources(http, live);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    if (control(game, request, response) || account(request, response)) return;
    const file = await resource(pathOf(request));
    if (file) await send(response, file);
    else await client.pages(request, response);
  }

  await new Promise<void>((done, failed) => http.once('error', failed).listen(port, done));
  return {
    game,
    url: `http://localhost:${(http.address() as AddressInfo).port}/`,
    async close() {
      await client.close();
      http.closeAllConnections();
      await new Promise((done) => http.close(done));
    },
  };
}

if (process.argv[1] === import.meta.filename) {
  const port = Number(process.env.PORT) || DEFAULT_PORT;
  const { url } = await startSandbox({
    port,
    built: process.argv.includes('--built') ? 'dist' : undefined,
    live: true,
  });
  console.log(`The game runs at ${url}`);
  // Errors in what happens by itself, such as at midnight, must not end the world for everybody.
  process.on('uncaughtException', (error) => console.error('sandbox:', error));
}
