import { hear } from '../../../core/mvc/life';
import type { Popup } from '../../../ui/popups/Popup';
import { MiJingData } from '../MiJingData';

/** Closes the popup when the run ends, because its point on the map is gone. */
export const endsWithRun = (popup: Popup): void =>
  hear(popup, MiJingData.instance, 'startNum', () => popup.close());
