import { offered } from '../../core/features';

declare module '../../core/features' {
  interface Feature {
    /**
     * Runs when the player has seen newly won heroes, with the quality of the last one. For cards it is called only if
     * there is a famed hero among them.
     */
    heroesSeen?: readonly ((quality: number) => void)[];
  }
}

export function heroesSeen(quality: number): void {
  for (const hear of offered('heroesSeen')) hear(quality);
}
