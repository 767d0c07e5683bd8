/*
 * Registers panels under their names, so that code can reach one through panel() without importing
 * its class. This keeps lower modules free of imports from the features above them. Importing this
 * module loads the panel classes, but they are registered only when installPanels() runs, so a
 * lookup by name must come after that call. panels.test.ts compares the names in the closing
 * modules with what is registered after the start.
 */
import { BagFjPanel } from '../bag/inventory/BagFjPanel';
import { BagTip } from '../bag/inventory/BagTip';
import { BagUseData } from '../bag/inventory/BagUseData';
import { PromptPanel } from '../bag/inventory/PromptPanel';
import { registerPanels } from '../core/panels';
import { BuyTimesPanel } from '../core/time/BuyTimesPanel';
import { RoleAllSkillTip } from '../heroes/RoleAllSkillTip';
import { RoleAllSkillTip1 } from '../heroes/RoleAllSkillTip1';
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
import { ShopBuyShowPanel } from '../ui/anim/ShopBuyShowPanel';
import { Alert } from '../ui/dialogs/Alert';
import { Alert1 } from '../ui/dialogs/Alert1';
import { Alert2 } from '../ui/dialogs/Alert2';
import { Alert3 } from '../ui/dialogs/Alert3';
import { AlertNotePanel } from '../ui/dialogs/AlertNotePanel';
import { GoldAlertPanel } from '../ui/dialogs/GoldAlertPanel';
import { Consoles } from '../ui/log/Consoles';
import { RecordPanel } from '../ui/log/RecordPanel';
import { GuideManager } from '../ui/managers/GuideManager';
import { GetFromPanel } from '../ui/popups/GetFromPanel';
import { RulePanel } from '../ui/popups/RulePanel';
import { ShowRewardPanel } from '../ui/popups/ShowRewardPanel';
import { ShowRewardPanel1 } from '../ui/popups/ShowRewardPanel1';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { FunOpenPanel } from '../ui/prompts/FunOpenPanel';
import { FunOpenPanel1 } from '../ui/prompts/FunOpenPanel1';
import { GetGameTishiPanel } from '../ui/prompts/GetGameTishiPanel';
import { SoundManager } from '../ui/sound/SoundManager';
import { ErrorCode } from '../ui/text/ErrorCode';

/** What lower floors reach by name, and what the back button and other panels close: one line a panel. */
export function installPanels(): void {
  // The shorthand makes the class name the key, so renaming a class also changes the name by which
  // others find it, and the lists of names in the closing modules must follow. GuideManager and
  // MovieClip are wrapped: the class itself stands in as the instance, because it is used through
  // static methods, as in GuideManager.show(link). A new panel that others close needs an import
  // and a line here; a wrapper is needed only if the class itself plays the part of the object.
  registerPanels({
    Alert,
    Alert1,
    Alert2,
    Alert3,
    AlertNotePanel,
    BagFjPanel,
    BagTip,
    BagUseData,
    BuyTimesPanel,
    ChooseServerList,
    Consoles,
    EffectUtil,
    ErrorCode,
    FunOpenPanel,
    FunOpenPanel1,
    GetFromPanel,
    GetGameTishiPanel,
    GoldAlertPanel,
    GuajiPanel1,
    GuajiRwPanel,
    GuideManager: { instance: GuideManager },
    GuidePanel,
    GuidePanel1,
    GuidePanel2,
    MovieClip: { instance: MovieClip },
    PromptPanel,
    QuickFightPanel,
    RecordPanel,
    RoleAllSkillTip,
    RoleAllSkillTip1,
    RulePanel,
    ShopBuyShowPanel,
    ShowRewardPanel,
    ShowRewardPanel1,
    ShowRwPanel,
    SoundManager,
    UserAgreement,
  });
}
