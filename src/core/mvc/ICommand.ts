import type { MvcEvent } from './MvcEvent';

/**
 * Does what one event asks for, usually by sending a request and taking in its reply. Each event gets a new command
 * object, so a command may keep in its fields what `result` will need.
 */
export interface ICommand<E extends MvcEvent = MvcEvent> {
  execute(event: E): void;
  /** Takes in the server's reply. `ok` is true only for a success. */
  result?(ok: boolean, data?: unknown): void;
}

export type CommandClass<E extends MvcEvent = MvcEvent> = new () => ICommand<E>;
