import { Common } from '../../core/Common';
import { resources } from '../../engine';

/** Runs at once, or when the resources that belong to a screen's id have come. */
export function whenGroupLoaded(id: string, show: () => void): void {
  if (resources.groupKeys(id).length > 0) Common.loadManager.loadGroup(id, show);
  else show();
}
