import type { Feature } from '../core/features';
import { EffectUtil } from './anim/EffectUtil';
import { Alert } from './dialogs/Alert';
import { Alert2 } from './dialogs/Alert2';
import { SoundManager } from './sound/SoundManager';
import { ErrorCode } from './text/ErrorCode';

/**
 * What all screens are made of. The panels named here are those that the login needs too: questions, messages, sounds
 * and effects.
 */
export const feature: Feature = {
  panels: {
    Alert,
    Alert2,
    EffectUtil,
    ErrorCode,
    SoundManager,
  },
};
