import { LoginErrorEvent, UpdateEvent, VerifiedOutEvent } from '../CoreEvents';
import type { Feature } from '../features';
import { LoginErrorCommand, VerifiedOutCommand } from './sessionCommands';
import { UpdateCommand } from './UpdateCommand';

/** The connection: pushes on their way to their features, and what begins and ends a session. */
export const feature: Feature = {
  commands: [
    [UpdateEvent, UpdateCommand],
    [LoginErrorEvent, LoginErrorCommand],
    [VerifiedOutEvent, VerifiedOutCommand],
  ],
};
