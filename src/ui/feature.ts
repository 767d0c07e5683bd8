import type { Feature } from '../core/features';
import { EffectUtil } from './anim/EffectUtil';
import { MovieClip } from './anim/MovieClip';
import { ShopBuyShowPanel } from './anim/ShopBuyShowPanel';
import { Alert } from './dialogs/Alert';
import { Alert2 } from './dialogs/Alert2';
import { Consoles } from './log/Consoles';
import { ConsoleCommand, RecordCommand } from './log/logCommands';
import { ConsoleEvent, RecordEvent } from './log/RecordEvents';
import { GuideManager } from './managers/GuideManager';
import { GetFromPanel } from './popups/GetFromPanel';
import { ShowRewardPanel } from './popups/ShowRewardPanel';
import { FunOpenPanel1 } from './prompts/FunOpenPanel1';
import { SoundManager } from './sound/SoundManager';
import { ErrorCode } from './text/ErrorCode';

export const feature: Feature = {
  commands: [
    [RecordEvent, RecordCommand],
    [ConsoleEvent, ConsoleCommand],
  ],
  panels: {
    Alert,
    Alert2,
    Consoles,
    EffectUtil,
    ErrorCode,
    FunOpenPanel1,
    GetFromPanel,
    GuideManager: { instance: GuideManager },
    MovieClip: { instance: MovieClip },
    ShopBuyShowPanel,
    ShowRewardPanel,
    SoundManager,
  },
};
