import { withPanel } from '../../core/panels';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Tells the player once that the run has ended. */
    MiJingEndTip: { show(): void };
  }
}

export const tellEnd = (): void => withPanel('MiJingEndTip', (tip) => tip.show());
