import { Common } from '../../core/Common';
import { resources } from '../../engine';

/** Screens whose resources are on their way. */
const awaited = new Set<string>();

/** Runs at once, or when the resources that belong to a screen's id have come. */
export function whenGroupLoaded(id: string, show: () => void): void {
  if (resources.groupKeys(id).length === 0) {
    show();
    return;
  }
  awaited.add(id);
  Common.loadManager.loadGroup(id, () => {
    if (awaited.delete(id)) show();
  });
}

/** The screen shows already: what comes late must not open it again. */
export function stopAwaiting(id: string): void {
  awaited.delete(id);
}
