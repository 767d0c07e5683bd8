import type { GoodsChange } from '../CoreEvents';

/** A feature that keeps a kind of thing by itself. */
export interface Keeper {
  /** How many the player has to give; of most kinds there are several, each with an id in its table. */
  count(id: number): number;
  /** Takes in a new count. Some kinds are told in another way. */
  change?(change: GoodsChange): void;
}

declare module '../features' {
  interface Feature {
    /**
     * Who keeps what is neither item nor fragment, nor a field of `RoleData`: by its goods code, which is the
     * `kind` of its records too.
     */
    keepers?: Readonly<Record<string, Keeper>>;
  }
}

/** Keeps the count in a field of the feature's state. */
export function keptIn<K extends string>(state: () => Record<K, number>, field: K): Keeper {
  return {
    count: () => state()[field],
    change: ({ number }) => void Object.assign(state(), { [field]: number }),
  };
}
