import { hear } from '../../../core/mvc/life';
import type { Popup } from '../../../ui/popups/Popup';
import { MiJingData } from '../MiJingData';

/** What waits on the map is gone when the run ends: the popup closes. */
export const endsWithRun = (popup: Popup): void =>
  hear(popup, MiJingData.instance, 'startNum', () => popup.close());
