import type { Feature } from '../../core/features';
import { ShopBuyShowPanel } from '../anim/ShopBuyShowPanel';
import { GuideManager } from '../managers/GuideManager';
import { FunOpenPanel1 } from '../prompts/FunOpenPanel1';
import { GetFromPanel } from './GetFromPanel';
import { ShowRewardPanel } from './ShowRewardPanel';

/** Popups that all features share. */
export const feature: Feature = {
  panels: {
    FunOpenPanel1,
    GetFromPanel,
    GuideManager: { instance: GuideManager },
    ShopBuyShowPanel,
    ShowRewardPanel,
  },
};
