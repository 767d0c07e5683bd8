import type { Feature } from '../../core/features';
import { Consoles } from './Consoles';
import { ConsoleCommand, RecordCommand } from './logCommands';
import { ConsoleEvent, RecordEvent } from './RecordEvents';

/** Logs of what has happened in a feature, and the developers' console. */
export const feature: Feature = {
  commands: [
    [RecordEvent, RecordCommand],
    [ConsoleEvent, ConsoleCommand],
  ],
  panels: { Consoles },
};
