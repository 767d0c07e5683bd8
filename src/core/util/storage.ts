type Kind = 'localStorage' | 'sessionStorage';

/**
 * What the browser keeps for the game. Some phones have it switched off or full: then the game remembers by itself,
 * for as long as it runs.
 */
class Store {
  private readonly unkept = new Map<string, string>();

  constructor(private readonly kind: Kind) {}

  get(key: string): string | null {
    return this.unkept.get(key) ?? this.ask((browser) => browser.getItem(key)) ?? null;
  }

  /** Whether it will still be there when the page has loaded anew. */
  set(key: string, value: string): boolean {
    const kept = this.ask((browser) => {
      browser.setItem(key, value);
      return true;
    });
    if (kept) this.unkept.delete(key);
    else this.unkept.set(key, value);
    return !!kept;
  }

  remove(key: string): void {
    this.unkept.delete(key);
    this.ask((browser) => browser.removeItem(key));
  }

  /** Where it is blocked, the mere mention of it throws. */
  private ask<T>(question: (browser: Storage) => T): T | undefined {
    try {
      return question(globalThis[this.kind]);
    } catch {
      return undefined;
    }
  }
}

/** From one day to the next. */
export const storage = new Store('localStorage');
/** Until the app is closed, also when the page loads anew. */
export const sessionMemory = new Store('sessionStorage');
