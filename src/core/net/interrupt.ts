import { offered } from '../features';

declare module '../features' {
  interface Feature {
    /** What ends when the line is lost or another login begins, such as a lesson that covers the screen. */
    interruptions?: readonly (() => void)[];
  }
}

/** The game that the player was in the middle of does not go on as it was. */
export function interrupt(): void {
  for (const end of offered('interruptions')) end();
}
