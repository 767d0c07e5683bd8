import { TextureSource } from 'pixi.js';
import { PictureSource, type Pixels } from './PictureSource';
import { pictureSize } from './pictureSize';

const PARALLEL = 6;
const TRIES = 3;
const RETRY_AFTER = 500;

/** The server refused a request. Asking again would not help. */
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

/** How files reach the client. Tests put their own network in its place. */
export interface Network {
  /** With `anew`, the file comes from the server even if the browser has a copy, which is old. */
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

/** How soon a file is wanted. */
export enum Want {
  /** When nothing else is being fetched. */
  last = 0,
  soon = 1,
  /** Something on the screen waits for it. */
  now = 2,
  /** A screen cannot open without it. */
  first = 3,
}

export interface Wish {
  /** Asked whenever a place is free. By then the file may be wanted sooner. */
  want?: () => Want;
  /** Whether the browser's copy is old. */
  anew?: boolean;
  /** Whether this is the second file of two, such as a sheet's picture. The first one is of no use without it. */
  isRest?: boolean;
}

interface Request {
  want: () => Want;
  go: () => void;
}

const running = new Set<Request>();
const queue: Request[] = [];
/** How many files wanted `last` are fetched at a time. The other places stay free for a player who taps meanwhile. */
const MOST_LAST = 3;
/**
 * How long nothing must have been fetched, in ms, before files wanted `last` begin. A screen that opens pauses
 * between its steps.
 */
const MOMENT = 100;
let moment: ReturnType<typeof setTimeout> | undefined;

const isLast = ({ want }: Request) => want() === Want.last;

/** Whether nothing is being fetched, or was a moment ago. */
export const isQuiet = () => running.size === 0 && !moment;

function hasPlace(request: Request): boolean {
  if (!isLast(request)) return running.size < PARALLEL;
  return !moment && running.size < MOST_LAST && [...running].every(isLast);
}

/** Gives the free places to what is wanted first. To be called when a place gets free, or a file is wanted sooner. */
export function hurry(): void {
  while (queue.length > 0) {
    const next = queue.reduce((first, one) => (one.want() > first.want() ? one : first));
    if (!hasPlace(next)) return;
    queue.splice(queue.indexOf(next), 1);
    running.add(next);
    next.go();
  }
}

async function inTurn<T>({ want = () => Want.now, isRest }: Wish, get: () => Promise<T>): Promise<T> {
  const request: Request = { want, go: () => {} };
  if (hasPlace(request)) running.add(request);
  else
    await new Promise<void>((go) => {
      request.go = go;
      if (isRest) queue.unshift(request);
      else queue.push(request);
    });
  try {
    return await get();
  } finally {
    running.delete(request);
    if (!isLast(request)) waitForMore();
    hurry();
  }
}

function waitForMore(): void {
  clearTimeout(moment);
  moment = setTimeout(() => {
    moment = undefined;
    hurry();
  }, MOMENT);
}

/**
 * Fetches a file. Only a few are fetched at a time, those wanted first before others. When the network fails, it
 * tries again.
 */
export async function download(network: Network, url: string, wish: Wish = {}): Promise<Uint8Array> {
  for (let tries = 1; ; tries++) {
    try {
      return await inTurn(wish, () => network.fetch(url, wish.anew));
    } catch (error) {
      if (error instanceof Refused) throw error;
      if (tries === TRIES) throw new Unreachable(`${url}: ${error}`);
    }
    await new Promise((go) => setTimeout(go, RETRY_AFTER * tries));
    await online();
  }
}

/** Waits until the device is online: in a tunnel there is no use in trying. */
function online(): Promise<unknown> | undefined {
  if (globalThis.navigator?.onLine !== false) return undefined;
  return new Promise((go) => addEventListener('online', go, { once: true }));
}

/** For web views without `createImageBitmap`. */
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
