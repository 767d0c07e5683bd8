import type { Page, Request } from 'playwright-core';
import { type Client, type ClientOptions, closeClients, openClient } from '../browser/harness';

/** Measures what the whole game asks of a phone: memory for its pictures, and time until the main screen shows. */

const PHONE = { width: 390, height: 844, account: 'veteran', draws: true };
/** A cheap phone with a bad connection. */
const SLOWER = 4;
const BYTES_A_SECOND = 4e6 / 8;
const LATENCY = 40;

/** Megabytes, decoded and on the graphics card together. */
export interface PictureMemory {
  mainScreen: number;
  /** After each window was opened once and closed again. */
  afterWindows: number;
}

/** Runs in the page before its scripts. Adds up the pictures that they decode and those on the graphics card. */
function countPictures(): void {
  const world = window as unknown as { pictureBytes: { decoded: number; textures: number } };
  const bytes = { decoded: 0, textures: 0 };
  world.pictureBytes = bytes;
  const sizes = new WeakMap<ImageBitmap, number>();
  const lost = new FinalizationRegistry<number>((size) => {
    bytes.decoded -= size;
  });
  const decode = window.createImageBitmap as (...how: unknown[]) => Promise<ImageBitmap>;
  Object.assign(window, {
    async createImageBitmap(...how: unknown[]) {
      const bitmap = await decode.apply(window, how);
      const size = bitmap.width * bitmap.height * 4;
      sizes.set(bitmap, size);
      lost.register(bitmap, size, bitmap);
      bytes.decoded += size;
      return bitmap;
    },
  });
  const close = ImageBitmap.prototype.close;
  ImageBitmap.prototype.close = function () {
    bytes.decoded -= sizes.get(this) ?? 0;
    sizes.delete(this);
    lost.unregister(this);
    close.call(this);
  };

  const gl = WebGL2RenderingContext.prototype;
  const { bindTexture, texImage2D, deleteTexture } = gl;
  const textures = new WeakMap<WebGLTexture, number>();
  const changes = (texture: WebGLTexture | null, size: number) => {
    if (!texture) return;
    bytes.textures += size - (textures.get(texture) ?? 0);
    textures.set(texture, size);
  };
  let bound: WebGLTexture | null = null;
  gl.bindTexture = function (target, texture) {
    bound = texture;
    bindTexture.call(this, target, texture);
  };
  Object.assign(gl, {
    texImage2D(this: WebGL2RenderingContext, ...how: unknown[]) {
      const [, , , width, height] = how as number[];
      const picture = how[5] as { width: number; height: number };
      changes(bound, how.length > 6 ? width! * height! * 4 : picture.width * picture.height * 4);
      (texImage2D as (...how: unknown[]) => void).apply(this, how);
    },
  });
  gl.deleteTexture = function (texture) {
    changes(texture, 0);
    deleteTexture.call(this, texture);
  };
}

export async function pictureMemory(): Promise<PictureMemory> {
  const client = await openClient({ ...PHONE, prepare: (page) => page.addInitScript(countPictures) });
  const { page } = client;
  await arrive(client);
  const measure = async () => {
    await page.waitForTimeout(3000);
    const { decoded, textures } = await page.evaluate<{ decoded: number; textures: number }>('pictureBytes');
    return (decoded + textures) / 1e6;
  };
  // Waits until the screens that players open most have been loaded.
  await page.waitForTimeout(10_000);
  const mainScreen = await measure();
  const ids = await page.evaluate<string[]>(
    `Object.entries(offered('windows')).flatMap(([id, { load }]) => load && !['201', '202'].includes(id) ? id : [])`,
  );
  for (const id of ids) {
    await page.evaluate(`openWindow('${id}')`);
    await page.waitForTimeout(1500);
    await page.evaluate('Common.ui.hideAll()');
  }
  const afterWindows = await measure();
  await closeClients();
  return { mainScreen, afterWindows };
}

/** What a returning player waits for when nothing of the game is on their phone. */
export interface WayIn {
  kilobytes: number;
  /** How many times as long it takes as a bare page that fetches, decodes and shows the same files. */
  ratio: number;
}

/** Measures the way from the address to a main screen that answers, on a slow phone. */
export async function wayIn(): Promise<WayIn> {
  // The sandbox draws each picture when it is first asked for it. This visit makes it draw them all.
  await arrive(await openClient(PHONE));
  await closeClients();
  const ways: WayIn[] = [];
  for (let turn = 0; turn < 3; turn++) {
    const game = await follow(PHONE, arrive);
    const bare = await follow({ ...PHONE, path: 'version.js' }, ({ page }) =>
      page.evaluate(showAll, game.urls),
    );
    ways.push({ kilobytes: game.bytes / 1000, ratio: game.ms / bare.ms });
  }
  return ways.sort((a, b) => a.ratio - b.ratio)[1]!;
}

/** Measures how long something takes on a slow phone, from the address on, and what was loaded by then. */
async function follow(options: ClientOptions, finish: (client: Client) => Promise<unknown>) {
  let start = 0;
  const requests: Request[] = [];
  const client = await openClient({
    ...options,
    async prepare(page) {
      page.on('requestfinished', (request) => requests.push(request));
      await slowDown(page);
      start = performance.now();
    },
  });
  await finish(client);
  const ms = performance.now() - start;
  const urls = requests.map((request) => request.url());
  const sizes = await Promise.all(requests.map((request) => request.sizes()));
  await closeClients();
  const bytes = sizes.reduce((sum, size) => sum + size.responseHeadersSize + size.responseBodySize, 0);
  return { ms, urls, bytes };
}

/** Runs in the bare page: fetches, decodes and shows all these files. */
async function showAll(urls: string[]): Promise<void> {
  await Promise.all(
    urls.map(async (url) => {
      const file = await (await fetch(url)).blob();
      if (!file.type.startsWith('image/')) return;
      const picture = await createImageBitmap(file);
      const canvas = document.createElement('canvas');
      Object.assign(canvas, { width: picture.width, height: picture.height });
      canvas.getContext('2d')?.drawImage(picture, 0, 0);
      document.body.append(canvas);
    }),
  );
  await new Promise(requestAnimationFrame);
}

const arrive = ({ page }: Client) =>
  page.waitForFunction(
    `(() => {
      const { app } = window.Main ?? {};
      const names = [];
      for (let part = app?.stage.objectAt(320, 560); part; part = part.parent) names.push(part.constructor.name);
      return names.includes('MainScenePanel');
    })()`,
    undefined,
    { timeout: 120_000, polling: 50 },
  );

async function slowDown(page: Page): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await phone.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: LATENCY,
    downloadThroughput: BYTES_A_SECOND,
    uploadThroughput: BYTES_A_SECOND,
  });
}
