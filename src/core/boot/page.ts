/** What the page and the host app put on the window for the client. */
export interface Page {
  /** Channel id, as number or text. */
  pf?: number | string;
  device?: string;
  /** The host runs against test servers. */
  isCalderTest?: boolean;
  /** A build in a browser, without an app around it. */
  isH5?: boolean;
  /** The channel's own kit is ready for a login. */
  hasInitSdk?: boolean;
  sysdata?: { system?: string };
  /** A portal with a narrow frame: 640 × 960, and many screens lie higher. */
  isDacePfWidth?: boolean;
  /** Comes after "?v=" in the address of every resource. */
  versionId?: string | number;
  language?: string;
  JPpf?: string;
}

export const page = globalThis as unknown as Page;

export function isDacePfWidth(): boolean {
  return !!page.isDacePfWidth;
}

/** Calls a function of the page by its name; nothing happens when the page has none. */
export function callPage(name: string, arg?: unknown): void {
  const fn = (globalThis as Record<string, unknown>)[name];
  if (typeof fn !== 'function') return;
  if (arg === undefined || arg === null) fn();
  else fn(arg);
}
