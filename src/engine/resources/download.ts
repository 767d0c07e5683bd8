import { TextureSource } from 'pixi.js';
import { PictureSource, type Pixels } from './PictureSource';
import { pictureSize } from './pictureSize';

const PARALLEL = 6;
const TRIES = 3;
const RETRY_AFTER = 500;

/** The server's answer to a request that it refused. Asking again would not help. */
export class Refused extends Error {
  constructor(
    url: string,
    readonly status: number,
  ) {
    super(`${url}: ${status}`);
  }
}

/** The network failed more than once. Later it may work again. */
export class Unreachable extends Error {}

/** How files come into the client. Tests put their own in its place. */
export interface Network {
  /** `anew`: what the browser has kept of it is old. */
  fetch(url: string, anew?: boolean): Promise<Uint8Array>;
  openPicture(data: Uint8Array, pixelsPerPoint: number): Promise<TextureSource>;
}

export const browserNetwork: Network = {
  async fetch(url, anew) {
    const answer = await fetch(url, { cache: anew ? 'reload' : 'default' });
    if (answer.status >= 400 && answer.status < 500) throw new Refused(url, answer.status);
    if (!answer.ok) throw new Error(`${url}: ${answer.status}`);
    return new Uint8Array(await answer.arrayBuffer());
  },

  async openPicture(data, resolution) {
    const size = pictureSize(data);
    // Without a browser nothing is drawn, but the layout still needs the size.
    if (typeof document === 'undefined') {
      const [width, height] = size ?? [1, 1];
      return new TextureSource({ width: width / resolution, height: height / resolution, resolution });
    }
    const blob = new Blob([data as Uint8Array<ArrayBuffer>]);
    const decode = (): Promise<Pixels> =>
      'createImageBitmap' in window ? createImageBitmap(blob) : decodeElement(blob);
    if (size) return new PictureSource(...size, resolution, decode);
    const pixels = await decode();
    return new PictureSource(pixels.width, pixels.height, resolution, decode);
  },
};

let busy = 0;
const queue: { go: () => void; canWait: () => boolean }[] = [];
/** Between a sheet and its picture there is a moment in which nothing is on its way. */
const MOMENT = 100;
/** Those who wait until all others have got their files. */
const patient: (() => void)[] = [];

/** Nothing is on its way. */
export async function quiet(): Promise<void> {
  while (busy > 0) {
    await new Promise<void>((go) => patient.push(go));
    await new Promise((go) => setTimeout(go, MOMENT));
  }
}

const never = () => false;

/**
 * Gets a file, a few at a time: first what somebody waits for, then what can wait. What the network lost is asked for
 * again.
 */
export async function download(
  network: Network,
  url: string,
  canWait = never,
  anew = false,
): Promise<Uint8Array> {
  for (let tries = 1; ; tries++) {
    if (busy >= PARALLEL) await new Promise<void>((go) => queue.push({ go, canWait }));
    else busy++;
    try {
      return await network.fetch(url, anew);
    } catch (error) {
      if (error instanceof Refused) throw error;
      if (tries === TRIES) throw new Unreachable(`${url}: ${error}`);
    } finally {
      // The place goes straight to the next in the queue.
      const urgent = queue.findIndex((one) => !one.canWait());
      const [next] = queue.splice(Math.max(0, urgent), 1);
      if (next) next.go();
      else busy--;
      if (busy === 0) for (const go of patient.splice(0)) go();
    }
    await new Promise((go) => setTimeout(go, RETRY_AFTER * tries));
    await online();
  }
}

/** In a tunnel there is no use in trying. */
function online(): Promise<unknown> | undefined {
  if (globalThis.navigator?.onLine !== false) return undefined;
  return new Promise((go) => addEventListener('online', go, { once: true }));
}

/** For web views that cannot decode beside the page. */
async function decodeElement(blob: Blob): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = URL.createObjectURL(blob);
  try {
    await image.decode();
    return image;
  } finally {
    URL.revokeObjectURL(image.src);
  }
}
