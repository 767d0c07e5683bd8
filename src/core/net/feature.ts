import { LoginErrorEvent, UpdateEvent, VerifiedOutEvent } from '../CoreEvents';
import type { Feature } from '../features';
import { LoginErrorCommand, VerifiedOutCommand } from './sessionCommands';
import { UpdateCommand } from './UpdateCommand';

/** Hands pushes to their features, and ends a session that the server no longer allows. */
export const feature: Feature = {
  commands: [
    [UpdateEvent, UpdateCommand],
    [LoginErrorEvent, LoginErrorCommand],
    [VerifiedOutEvent, VerifiedOutCommand],
  ],
};
