import type { GoodsChange } from '../core/CoreEvents';
import { offered } from '../core/features';
import { RoleData } from '../heroes/RoleData';

/** Where a value of the player is kept, for reading and for changing it. */
export interface Keeper {
  /** How many the player has to give; of most kinds there are several, each with an id in its table. */
  count(id: number): number;
  /** What its changes count on from, where that is not the count. */
  last?(): number;
  /** Takes in a new count. Some kinds are told in another way. */
  change?(change: GoodsChange): void;
}

declare module '../core/features' {
  interface Feature {
    /**
     * Who keeps what is neither item nor fragment, nor a field of `RoleData` with the name of its goods code: by that
     * code, which is the `kind` of its records too. Read them with `keeperOf`.
     */
    keepers?: Readonly<Record<string, Keeper>>;
  }
}

/** The one place that says where a value is kept: a feature's own, or else the field of `RoleData` named after its code. */
export function keeperOf(code: string): Keeper {
  return (
    offered('keepers')[code] ?? keptIn(() => RoleData.instance as unknown as Record<string, number>, code)
  );
}

/** Keeps the count in a field of the feature's state. */
export function keptIn<K extends string>(state: () => Record<K, number>, field: K): Keeper {
  return {
    count: () => Number(state()[field]) || 0,
    change: ({ number }) => void Object.assign(state(), { [field]: number }),
  };
}
