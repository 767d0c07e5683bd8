import { registerPanel } from '../core/panels';
import { BuyTimesPanel } from '../core/time/BuyTimesPanel';
import { ChooseServerList } from '../login/ChooseServerList';
import { UserAgreement } from '../login/UserAgreement';
import { GuidePanel } from '../mainscreen/guide/GuidePanel';
import { GuidePanel1 } from '../mainscreen/guide/GuidePanel1';
import { GuidePanel2 } from '../mainscreen/guide/GuidePanel2';
import { GuajiPanel1 } from '../mainscreen/idle/GuajiPanel1';
import { GuajiRwPanel } from '../mainscreen/idle/GuajiRwPanel';
import { QuickFightPanel } from '../mainscreen/idle/QuickFightPanel';
import { EffectUtil } from '../ui/anim/EffectUtil';
import { MovieClip } from '../ui/anim/MovieClip';
import { Alert } from '../ui/dialogs/Alert';
import { Alert2 } from '../ui/dialogs/Alert2';
import { GuideManager } from '../ui/managers/GuideManager';
import { GetFromPanel } from '../ui/popups/GetFromPanel';
import { RulePanel } from '../ui/popups/RulePanel';
import { ShowRewardPanel } from '../ui/popups/ShowRewardPanel';
import { ShowRewardPanel1 } from '../ui/popups/ShowRewardPanel1';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { SoundManager } from '../ui/sound/SoundManager';
import { ErrorCode } from '../ui/text/ErrorCode';

/** What lower floors and tables reach by name. */
export function installPanels(): void {
  registerPanel('Alert', Alert);
  registerPanel('Alert2', Alert2);
  registerPanel('BuyTimesPanel', BuyTimesPanel);
  registerPanel('ChooseServerList', ChooseServerList);
  registerPanel('EffectUtil', EffectUtil);
  registerPanel('ErrorCode', ErrorCode);
  registerPanel('GetFromPanel', GetFromPanel);
  registerPanel('GuajiPanel1', GuajiPanel1);
  registerPanel('GuajiRwPanel', GuajiRwPanel);
  registerPanel('GuidePanel', GuidePanel);
  registerPanel('GuidePanel1', GuidePanel1);
  registerPanel('GuidePanel2', GuidePanel2);
  registerPanel('GuideManager', { instance: GuideManager });
  registerPanel('MovieClip', { instance: MovieClip });
  registerPanel('QuickFightPanel', QuickFightPanel);
  registerPanel('RulePanel', RulePanel);
  registerPanel('ShowRewardPanel', ShowRewardPanel);
  registerPanel('ShowRewardPanel1', ShowRewardPanel1);
  registerPanel('ShowRwPanel', ShowRwPanel);
  registerPanel('SoundManager', SoundManager);
  registerPanel('UserAgreement', UserAgreement);
}
