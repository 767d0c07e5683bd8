import type { GoodsChange } from '../core/CoreEvents';
import { offered } from '../core/features';
import { RoleData } from '../heroes/RoleData';

/** Reads and changes what the player has of one kind of thing, wherever the count is stored. */
export interface Keeper {
  /** How many the player has. `id` is the thing's id in the table of its kind; kinds with a single thing ignore it. */
  count(id: number): number;
  /** The number to which the server's new number is compared, to find the gain. Left out if that is `count`. */
  last?(): number;
  /** Stores a new count. Kinds whose counts come in another message have no `change`. */
  change?(change: GoodsChange): void;
}

declare module '../core/features' {
  interface Feature {
    /**
     * Keepers by goods code, which is also the `kind` of their records. Items, fragments and fields of `RoleData`
     * that are named after their code need none. Read them with `keeperOf`.
     */
    keepers?: Readonly<Record<string, Keeper>>;
  }
}

/** Finds the keeper for a goods code: the one that a feature offers, or else the field of `RoleData` with that name. */
export function keeperOf(code: string): Keeper {
  return (
    offered('keepers')[code] ?? keptIn(() => RoleData.instance as unknown as Record<string, number>, code)
  );
}

/** A keeper that stores the count in a field of a feature's state. */
export function keptIn<K extends string>(state: () => Record<K, number>, field: K): Keeper {
  return {
    count: () => Number(state()[field]) || 0,
    change: ({ number }) => void Object.assign(state(), { [field]: number }),
  };
}
