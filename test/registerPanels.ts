import { allFeatures, type Feature, setFeatures } from '../src/core/features';
import type { PanelClass } from '../src/core/panels';

/** Puts panels in the place of those that the features offer, or adds them: classes, or `{ instance: … }`. */
export function registerPanels(panels: Readonly<Record<string, PanelClass<unknown>>>): void {
  const others = allFeatures().map((feature) => {
    const left = Object.entries(feature.panels ?? {}).filter(([name]) => !(name in panels));
    return { ...feature, panels: Object.fromEntries(left) };
  });
  const offers = Object.entries(panels).map(([name, type]) => [name, either(type)]);
  setFeatures([...others, { panels: Object.fromEntries(offers) } as Feature]);
}

/** For `panel` a class, for `withPanel` a function that gives it. */
const either = (type: PanelClass<unknown>) =>
  Object.defineProperty(() => type, 'instance', { get: () => type.instance });
