import type { Feature } from '../../core/features';
import { Consoles } from './Consoles';
import { ConsoleCommand, RecordCommand } from './logCommands';
import { ConsoleEvent, RecordEvent } from './RecordEvents';

export const feature: Feature = {
  commands: [
    [RecordEvent, RecordCommand],
    [ConsoleEvent, ConsoleCommand],
  ],
  panels: { Consoles },
};
