import type { Feature } from '../../core/features';
import { PaiHangEvent } from './PaiHangEvents';
import { PaiHangCommand } from './rankingCommands';

/** The rankings of the server. */
export const feature: Feature = {
  commands: [[PaiHangEvent, PaiHangCommand]],
};
