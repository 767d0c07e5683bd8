import { registerPanel } from '../core/panels';
import { BuyTimesPanel } from '../core/time/BuyTimesPanel';
import { EffectUtil } from '../ui/anim/EffectUtil';
import { MovieClip } from '../ui/anim/MovieClip';
import { Alert } from '../ui/dialogs/Alert';
import { Alert2 } from '../ui/dialogs/Alert2';
import { GuideManager } from '../ui/managers/GuideManager';
import { SoundManager } from '../ui/sound/SoundManager';
import { ErrorCode } from '../ui/text/ErrorCode';

/** What lower floors and tables reach by name. */
export function installPanels(): void {
  registerPanel('Alert', Alert);
  registerPanel('Alert2', Alert2);
  registerPanel('BuyTimesPanel', BuyTimesPanel);
  registerPanel('EffectUtil', EffectUtil);
  registerPanel('ErrorCode', ErrorCode);
  registerPanel('GuideManager', { instance: GuideManager });
  registerPanel('MovieClip', { instance: MovieClip });
  registerPanel('SoundManager', SoundManager);
}
