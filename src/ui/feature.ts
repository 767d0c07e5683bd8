import type { Feature } from '../core/features';
import { EffectUtil } from './anim/EffectUtil';
import { MovieClip } from './anim/MovieClip';
import { ShopBuyShowPanel } from './anim/ShopBuyShowPanel';
import { Alert } from './dialogs/Alert';
import { Alert1 } from './dialogs/Alert1';
import { Alert2 } from './dialogs/Alert2';
import { Alert3 } from './dialogs/Alert3';
import { AlertNotePanel } from './dialogs/AlertNotePanel';
import { GoldAlertPanel } from './dialogs/GoldAlertPanel';
import { Consoles } from './log/Consoles';
import { ConsoleCommand, RecordCommand } from './log/logCommands';
import { ConsoleEvent, RecordEvent } from './log/RecordEvents';
import { RecordPanel } from './log/RecordPanel';
import { GuideManager } from './managers/GuideManager';
import { BuyTimesPanel } from './popups/BuyTimesPanel';
import { GetFromPanel } from './popups/GetFromPanel';
import { RulePanel } from './popups/RulePanel';
import { ShowRewardPanel } from './popups/ShowRewardPanel';
import { ShowRewardPanel1 } from './popups/ShowRewardPanel1';
import { ShowRwPanel } from './popups/ShowRwPanel';
import { FunOpenPanel } from './prompts/FunOpenPanel';
import { FunOpenPanel1 } from './prompts/FunOpenPanel1';
import { GetGameTishiPanel } from './prompts/GetGameTishiPanel';
import { SoundManager } from './sound/SoundManager';
import { ErrorCode } from './text/ErrorCode';

export const feature: Feature = {
  commands: [
    [RecordEvent, RecordCommand],
    [ConsoleEvent, ConsoleCommand],
  ],
  panels: {
    Alert,
    Alert1,
    Alert2,
    Alert3,
    AlertNotePanel,
    BuyTimesPanel,
    Consoles,
    EffectUtil,
    ErrorCode,
    FunOpenPanel,
    FunOpenPanel1,
    GetFromPanel,
    GetGameTishiPanel,
    GoldAlertPanel,
    GuideManager: { instance: GuideManager },
    MovieClip: { instance: MovieClip },
    RecordPanel,
    RulePanel,
    ShopBuyShowPanel,
    ShowRewardPanel,
    ShowRewardPanel1,
    ShowRwPanel,
    SoundManager,
  },
};
