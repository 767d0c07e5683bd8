import { lang } from '../../../core/text/lang';
import type { Label, Rect } from '../../../engine';
import type { Island } from '../IslandVo';

const [NOW, THEN, WHOLLY] = [1008163, 1008164, 1008113];
const WHOLE = 100;

interface ProgressParts {
  lb2: Label;
  lb5: Label;
  reach: { width: number };
  reachMask: Rect;
  doneMask: Rect;
}

/** How far an island is explored, as texts: now, and when the heroes on it are done. */
export function progressOf({ percentage, oldPercentage }: Island): [now: string, then: string] {
  const then = oldPercentage >= WHOLE ? lang(WHOLLY) : lang(THEN, oldPercentage);
  return [lang(NOW, Math.min(WHOLE, percentage)), oldPercentage > percentage ? then : ''];
}

/** Shows the texts of `progressOf`, and the same progress as a bar. */
export function showProgress(parts: ProgressParts, island: Island): void {
  const share = (percent: number) => (parts.reach.width * Math.min(WHOLE, percent)) / WHOLE;
  const [now, then] = progressOf(island);
  parts.lb2.text = now;
  parts.lb5.text = then;
  parts.doneMask.width = share(island.percentage);
  parts.reachMask.width = share(Math.max(island.percentage, island.oldPercentage));
}
