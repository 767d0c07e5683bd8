/*
 * Looks up the command number of a push in a table of targets and dispatches the event named
 * there, at once or after a delay.
 */
import { after } from '../../engine';
import type { UpdateEvent } from '../CoreEvents';
import type { ICommand } from '../mvc/ICommand';
import { MvcEvent } from '../mvc/MvcEvent';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { PUSHES } from './pushes';

const targets: Partial<Record<string, readonly [dispatcher: string, eventId: string, delay?: number]>> =
  PUSHES;

/** Turns a push into the event of the feature that takes it in. Unknown pushes are ignored. */
export class UpdateCommand implements ICommand<UpdateEvent> {
  execute({ data, command }: UpdateEvent): void {
    const target = targets[command];
    if (!target) return;
    const [dispatcher, eventId, delay] = target;
    const payload = data || {};
    // The number is written into the payload object itself, so listeners read it beside the data.
    // A text payload goes on without it, and a missing one becomes { command }.
    if (typeof payload === 'object') Object.assign(payload, { command });

    const event = new MvcEvent(eventId, payload);
    if (delay) after(delay, () => MvcEventDispatcher.dispatch(dispatcher, event));
    else MvcEventDispatcher.dispatch(dispatcher, event);
  }
}
