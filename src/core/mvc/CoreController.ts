import { Constants } from '../Constants';
import { offered } from '../features';
import { FrontController } from './FrontController';
import type { CommandClass } from './ICommand';
import type { EventClass } from './MvcEvent';

declare module '../features' {
  interface Feature {
    /**
     * The commands of events that cross features: most pushes, the login, claims and purchases. Events that only a
     * feature's own window dispatches belong to that feature's controller.
     */
    commands?: readonly (readonly [EventClass, CommandClass])[];
    /** Controllers that must listen before their window is first opened. */
    controllers?: readonly { listen(): void }[];
  }
}

/** Runs the commands of events that cross features. They are dispatched on `Constants.CORE`. */
export class CoreController extends FrontController {
  constructor() {
    super(Constants.CORE);
  }

  /** Takes in the commands and controllers of all features. Call it again after features have been added. */
  hear(): void {
    for (const [event, command] of offered('commands')) this.addCommand(event, command);
    for (const controller of offered('controllers')) controller.listen();
  }
}
