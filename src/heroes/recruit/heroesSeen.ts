import { offered } from '../../core/features';

declare module '../../core/features' {
  interface Feature {
    /** What happens when the player has seen the heroes that he won, by the quality of the last one, or a famed one. */
    heroesSeen?: readonly ((quality: number) => void)[];
  }
}

export function heroesSeen(quality: number): void {
  for (const hear of offered('heroesSeen')) hear(quality);
}
