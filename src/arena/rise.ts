import { withPanel } from '../core/panels';
import { after } from '../engine';
import { ArenaData, type RankRise } from './ArenaData';

declare module '../core/panels' {
  interface LazyPanels {
    ArenaUpPanel: { show(rise: RankRise): void };
  }
}

/** ms until the player reads about the rise. */
const TO_RISE = 1200;

/** Tells the player about their best place so far, once. `turn` waits for the right moment. */
export function tellRise(turn = (show: () => void) => show()): void {
  const { zhlDate } = ArenaData.instance;
  if (!zhlDate) return;
  ArenaData.instance.zhlDate = undefined;
  after(TO_RISE, () => turn(() => withPanel('ArenaUpPanel', (panel) => panel.show(zhlDate))));
}
