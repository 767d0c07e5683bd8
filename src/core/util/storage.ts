type Kind = 'localStorage' | 'sessionStorage';

/**
 * Keeps texts in the browser's storage. Some phones have that switched off or full. Then the texts are kept in
 * memory, as long as the game runs.
 */
class Store {
  private readonly unkept = new Map<string, string>();

  constructor(private readonly kind: Kind) {}

  get(key: string): string | null {
    return this.unkept.get(key) ?? this.ask((browser) => browser.getItem(key)) ?? null;
  }

  /** Returns whether the text will still be there after a reload of the page. */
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

  /** Where the storage is blocked, even reading its name throws. */
  private ask<T>(question: (browser: Storage) => T): T | undefined {
    try {
      return question(globalThis[this.kind]);
    } catch {
      return undefined;
    }
  }
}

/** Keeps texts from one day to the next. */
export const storage = new Store('localStorage');
/** Keeps texts until the app is closed, also when the page reloads. */
export const sessionMemory = new Store('sessionStorage');
