/** What the page and the phone app put on `window` for the client. */
export interface Page {
  /** Channel id, as number or text. */
  pf?: number | string;
  device?: string;
  /** Whether the app runs against test servers. */
  isCalderTest?: boolean;
  /** Whether the client runs in a browser, without an app around it. */
  isH5?: boolean;
  /** Whether the channel's own login library is ready. */
  hasInitSdk?: boolean;
  sysdata?: { system?: string };
  /** Whether a portal shows the game in a low frame of 640 × 960. Many screens lie higher there. */
  isDacePfWidth?: boolean;
  /** Added after "?v=" to the address of every resource. */
  versionId?: string | number;
  language?: string;
  JPpf?: string;
}

export const page = globalThis as unknown as Page;

export function isDacePfWidth(): boolean {
  return !!page.isDacePfWidth;
}
