import type { Dispatcher } from '../../engine';
import { only } from '../util/only';
import type { CommandClass } from './ICommand';
import type { EventClass, MvcEvent } from './MvcEvent';
import { MvcEventDispatcher } from './MvcEventDispatcher';

/**
 * Runs a new command for each event that it knows, before the dispatch of the event returns. A feature's window
 * calls `EmailController.listen()` in its constructor.
 *
 *     export class EmailController extends FrontController {
 *       constructor() {
 *         super(Constants.UI_ID_EMAIL);
 *         this.addCommand(EmailInfoEvent, EmailInfoCommand);
 *       }
 *     }
 */
export class FrontController {
  /** Starts listening for the events. Further calls change nothing. */
  static listen(): void {
    only(this as unknown as new () => FrontController);
  }

  private readonly _commands = new Map<string, CommandClass>();
  private readonly _eventDispatcher: Dispatcher;

  /** @param id of the dispatcher to listen on. Several controllers may share one. */
  constructor(id: string) {
    this._eventDispatcher = MvcEventDispatcher.getInstance(id);
  }

  /** Sets the command of an event. An event has only one: a later call replaces the earlier one. */
  addCommand<E extends MvcEvent>(event: EventClass<E>, command: CommandClass<E>): void {
    this._commands.set(event.EVENT_ID, command as CommandClass);
    this._eventDispatcher.on(event.EVENT_ID, this.executeCommand, this);
  }

  private executeCommand(event: MvcEvent): void {
    const Command = this._commands.get(event.type);
    if (Command) new Command().execute(event);
  }
}
