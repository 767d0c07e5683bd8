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

/** How soon a file is wanted. */
export enum Want {
  /** When nothing else is on its way. */
  last = 0,
  soon = 1,
  /** Somebody waits for it. */
  now = 2,
  /** A screen does not open before. */
  first = 3,
}

export interface Wish {
  /** It may be wanted sooner by the time that its turn comes. */
  want?: () => Want;
  /** What the browser has kept of it is old. */
  anew?: boolean;
  /** The other half is there already, and of no use without it. */
  isRest?: boolean;
}

interface Request {
  want: () => Want;
  go: () => void;
}

const running = new Set<Request>();
const queue: Request[] = [];
/** What comes last leaves places free for who taps meanwhile. */
const MOST_LAST = 3;
/** Between two steps of a screen that opens there is a moment in which nothing is on its way. */
const MOMENT = 100;
let moment: ReturnType<typeof setTimeout> | undefined;

const isLast = ({ want }: Request) => want() === Want.last;

/** Nothing is on its way. */
export const isQuiet = () => running.size === 0 && !moment;

function hasPlace(request: Request): boolean {
  if (!isLast(request)) return running.size < PARALLEL;
  return !moment && running.size < MOST_LAST && [...running].every(isLast);
}

/** Gives the free places to what is wanted first. Runs whenever one is free, or something is wanted sooner. */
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

/** Gets a file, a few at a time: first what somebody waits for. What the network lost is asked for again. */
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
