import { offered } from '../features';

declare module '../features' {
  interface Feature {
    /**
     * Functions that end what must not go on after a lost connection or another login, such as a tutorial step that
     * covers the screen.
     */
    interruptions?: readonly (() => void)[];
  }
}

/** Ends what the player was in the middle of, because the connection is lost or another login begins. */
export function interrupt(): void {
  for (const end of offered('interruptions')) end();
}
