import { allFeatures, type Feature, setFeatures } from '../src/core/features';
import type { PanelClass } from '../src/core/panels';

/** Replaces panels that the features offer, or adds others. Each is a class, or `{ instance: … }`. */
export function registerPanels(panels: Readonly<Record<string, PanelClass<unknown>>>): void {
  const others = allFeatures().map((feature) => {
    const left = Object.entries(feature.panels ?? {}).filter(([name]) => !(name in panels));
    return { ...feature, panels: Object.fromEntries(left) };
  });
  const offers = Object.entries(panels).map(([name, type]) => [name, either(type)]);
  setFeatures([...others, { panels: Object.fromEntries(offers) } as Feature]);
}

/** Serves both ways to open a panel: `panel` takes a class, `withPanel` a function that returns it. */
const either = (type: PanelClass<unknown>) =>
  Object.defineProperty(() => type, 'instance', { get: () => type.instance });
