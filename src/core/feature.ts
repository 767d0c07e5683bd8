import { MvcDatasEvent, TimeInfoEvent, VerifiedEvent } from './CoreEvents';
import type { Feature } from './features';
import { VerifiedCommand } from './net/sessionCommands';
import { MvcDatasCommand } from './tables/MvcDatasCommand';
import { TimeInfoCommand } from './time/TimeInfoCommand';

/** The core's own commands. Those that work before the login are in `net/feature.ts`. */
export const feature: Feature = {
  commands: [
    [VerifiedEvent, VerifiedCommand],
    [MvcDatasEvent, MvcDatasCommand],
    [TimeInfoEvent, TimeInfoCommand],
  ],
};
